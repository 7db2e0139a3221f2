using System.Security.Cryptography;
using Orvane.Practice;

namespace Orvane.Tests;

[Trait("speed", "slow")]
public sealed class AssetsTreeTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void Equal_seeds_give_equal_trees_and_a_finished_one_stays()
    {
        string first = Path.Combine(root, "a"), second = Path.Combine(root, "b");
        var lines = new List<string>();
        // What a killed run left behind does not end up in the tree.
        Directory.CreateDirectory(first + ".nuevo/resto");

        SampleAssets.Make(first, 7, _ => { });
        SampleAssets.Make(second, 7, _ => { });
        SampleAssets.Make(second, 7, lines.Add);

        Assert.Empty(lines);
        Assert.Equal(Digests(first), Digests(second));
        Assert.Equal(["a", "b"], Directory.GetDirectories(root).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void A_folder_with_other_files_is_left_alone()
    {
        File.WriteAllText(Path.Combine(root, "mío.txt"), "");

        Assert.Throws<InvalidOperationException>(() => SampleAssets.Make(root, 7, _ => { }));
        Assert.True(File.Exists(Path.Combine(root, "mío.txt")));
    }

    static SortedDictionary<string, string> Digests(string folder) => new(Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .ToDictionary(file => Path.GetRelativePath(folder, file), file => Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file)))));
}

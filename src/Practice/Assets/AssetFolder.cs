using System.Collections.Concurrent;
using System.Numerics;
using System.Security.Cryptography;

namespace Orvane.Practice;

/// <summary>The folder that is being filled. Several threads may write at once.</summary>
sealed class AssetFolder(string root)
{
    /// <summary>Finer pictures are up to so many times as wide and high, and up to so many pixels.</summary>
    const int FINER = 4, LARGEST = 1024;

    /// <summary>What is to be painted finely, by the content of the plain file: many maps have the same ground.</summary>
    readonly ConcurrentDictionary<string, (Picture Picture, ConcurrentQueue<(string Path, Vector3 Tint)> Files)> finer = [];
    int files;

    public int Files => files;

    /// <summary>
    /// Saves a picture of something in the world, as its ending says. The game shows maps at two thirds of their full light, so all
    /// but lights are saved brighter than they were painted.
    /// </summary>
    public void Paint(string path, Picture picture) => Write(path, Encode(path, path.Contains("_R.") ? picture : picture.Brighter()));

    /// <summary>The same, and beside it a finer one with its normal map: for what players see from near.</summary>
    public void PaintFinely(string path, Picture picture)
    {
        byte[] plain = Encode(path, picture.Brighter());
        Write(path, plain);
        Refine(plain, picture, (Fine(path, "_hd"), Vector3.One));
    }

    /// <summary>Another picture, which the finest levels show in place of the plain one.</summary>
    public void PaintAnew(string path, Picture picture) => Refine(Encode(path, picture), picture, (Fine(path, "_r3"), Vector3.One));

    /// <summary>Walls need a shaded twin, see <see cref="Sculptor.Cover"/>.</summary>
    public void PaintWall(string folder, string name, Picture picture, Vector3 shade)
    {
        string path = folder + name, twin = folder + Sculptor.Shaded(name);
        byte[] plain = Encode(path, picture.Brighter());
        Write(path, plain);
        Write(twin, Encode(twin, picture.Brighter(shade)));
        Refine(plain, picture, (Fine(path, "_hd"), Vector3.One), (Fine(twin, "_hd"), shade));
    }

    public void Write(string path, byte[] content)
    {
        var target = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllBytes(target, content);
        Interlocked.Increment(ref files);
    }

    /// <summary>Finer pictures take longest, so all threads share them when everything else is there.</summary>
    public void Finish() => Parallel.ForEach(Partitioner.Create(finer.Values, EnumerablePartitionerOptions.NoBuffering), one => PaintFiner(one.Picture, one.Files));

    void Refine(byte[] plain, Picture picture, params ReadOnlySpan<(string, Vector3)> files)
    {
        var known = finer.GetOrAdd(Convert.ToHexString(MD5.HashData(plain)), _ => (picture, []));
        foreach (var file in files)
            known.Files.Enqueue(file);
    }

    void PaintFiner(Picture picture, IEnumerable<(string Path, Vector3 Tint)> files)
    {
        if (picture.Larger(Math.Clamp(LARGEST / picture.Width, 1, FINER)) is not { } larger)
            return;
        byte[] bumps = larger.Bumps();
        var tints = files.GroupBy(file => file.Tint).ToArray();
        for (int i = 0; i < tints.Length; i++)
        {
            byte[] fine = Encode(tints[i].First().Path, i < tints.Length - 1 ? larger.Brighter(tints[i].Key) : larger.Brighten(tints[i].Key));
            foreach (var (path, _) in tints[i])
            {
                Write(path, fine);
                Write(Path.ChangeExtension(path, null) + "_n2.png", bumps);
            }
        }
    }

    /// <summary>Leaves have holes, which only one of both kinds can show.</summary>
    static string Fine(string path, string ending) => Path.ChangeExtension(path, null) + ending + (path.EndsWith(".tga") ? ".png" : ".jpg");

    static byte[] Encode(string path, Picture picture) => Path.GetExtension(path) switch
    {
        ".tga" => Tga.WithAlpha(picture),
        ".png" => picture.Png(),
        _ => picture.Jpeg(),
    };
}

/*
 * Checks how the updater reads its list of files, verifies what is on disk, unpacks a ZIP and
 * refuses paths that lead out of its folder. Most tests call one static step of MobileUpdater on a
 * temporary folder, with entries from Write and Entry and archives from Pack. The sizes and MD5
 * sums in the entries are computed from the same texts, so a mismatch is there only where a test
 * makes one. One test runs the whole update against a practice server.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class UpdaterTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance for each test, so each has a folder of its own, which Dispose
    /// removes with all that was unpacked into it.
    /// </summary>
    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void The_list_skips_what_it_cannot_read()
    {
        // A line is sum, size and path, divided by tabs. The mark at the start and the \r are
        // dropped. BB has no number, DD no path, EE a negative size, and FF a size too large to
        // accept; an empty file is valid.
        var list = MobileUpdater.ParseAssetList(
            "\uFEFFAA\t3\tLocal/a b.txt\r\nBB\tx\tbad.txt\nCC\t0\tempty.txt\nDD\t5\nEE\t-1\tless.txt\nFF\t9223372036854775807\tgiant.txt\n");

        Assert.Equal([new("AA", 3, "Local/a b.txt"), new("CC", 0, "empty.txt")], list);
    }

    [Fact]
    public void Only_files_that_nothing_vouches_for_are_read()
    {
        var good = Write("Local/good.txt", "good");
        var wrong = Write("wrong.txt", "evil");
        Write("Other.txt", "case");
        // The second has the right size, 4, but another sum. The third differs from the file on
        // disk only in its case and still counts as there. The last one fails by its size, 99,
        // before anything is read.
        List<MobileUpdater.Entry> list = [good, wrong with { Md5 = good.Md5 }, Entry("other.txt", "case"), Entry("missing.txt", "gone"), good with { Size = 99 }];
        Dictionary<string, MobileUpdater.StateRow> state = [];

        Assert.Equal([list[1], list[3], list[4]], MobileUpdater.VerifyCore(root, list, state, null, null, out int onDisk, out int hashed));
        // Read are good.txt, wrong.txt and Other.txt. The missing file and the one of the wrong
        // size need no reading.
        Assert.Equal((3, 3), (onDisk, hashed));
        // The state filled by the first call now vouches for the two good files, so only the wrong
        // one is read again.
        MobileUpdater.VerifyCore(root, list, state, null, null, out _, out hashed);
        Assert.Equal(1, hashed);
    }

    [Fact]
    public void A_pack_gives_only_what_is_expected_and_proven()
    {
        var old = Write("old.txt", "old");
        // "bad" is as long as "old", so only the sum can give it away. "../out.txt" is among the
        // expected files, which leaves its path as the reason to skip it.
        string pack = Pack(("stored.txt", "abc", 0), ("deep/packed.txt", "abcabc", 8), ("../out.txt", "x", 0), ("C:/out.txt", "x", 0), ("old.txt", "bad", 0), ("stranger.txt", "x", 0));
        var expected = new[] { Entry("stored.txt", "abc"), Entry("deep/packed.txt", "abcabc"), Entry("../out.txt", "x"), old }
            .ToDictionary(entry => entry.Path, entry => (entry.Size, entry.Md5));
        List<string> told = [];

        var result = MobileUpdater.ExtractPack(pack, root, expected, null, (path, _) => told.Add(path));

        // Written are stored.txt and packed.txt, bad is old.txt, and skipped are the two paths
        // that lead outside and the stranger.
        Assert.Equal((2, 1, 3), (result.Ok, result.Bad, result.Skipped));
        Assert.Equal(["stored.txt", "deep/packed.txt"], told);
        Assert.Equal("abcabc", File.ReadAllText(Path.Combine(root, "deep", "packed.txt")));
        // A bad entry leaves the file that was there.
        Assert.Equal("old", File.ReadAllText(Path.Combine(root, "old.txt")));
    }

    /// <summary>
    /// Kind 0 keeps the 30 bytes of the header, the 5 of the name and 3 of the 6 of data. Kind 1
    /// sets bit 3 of the flags at byte 6, by which a ZIP puts its sizes behind the data. Kind 2
    /// spoils the signature at byte 0.
    /// </summary>
    [Theory]
    [InlineData(0, "ZIP cortado")]
    [InlineData(1, "no soportado")]
    [InlineData(2, "firma ZIP inválida en 0")]
    public void A_broken_pack_fails_with_its_reason(int kind, string reason)
    {
        string pack = Pack(("a.txt", "abcdef", 0));
        var bytes = File.ReadAllBytes(pack);
        if (kind == 0)
            bytes = bytes[..(30 + 5 + 3)];
        else
            bytes[kind == 1 ? 6 : 0] = 8;
        File.WriteAllBytes(pack, bytes);

        var error = Assert.ThrowsAny<Exception>(() => MobileUpdater.ExtractPack(pack, root, new() { ["a.txt"] = (6, Entry("", "abcdef").Md5) }));
        Assert.Contains(reason, error.Message);
    }

    /// <summary>Sizes of 64 bits stand behind the name. These would lead backwards through the file, for ever.</summary>
    [Theory]
    [InlineData(-41)]
    [InlineData(long.MaxValue)]
    public void A_size_that_no_file_has_ends_the_pack(long packedSize)
    {
        string pack = Pack(("a.txt", "abcdef", 0));
        byte[] bytes = File.ReadAllBytes(pack), sizes = new byte[20];
        // Both sizes at 18 and 22 become 0xFFFFFFFF, which in a ZIP means that the real ones are
        // in the extra field.
        bytes.AsSpan(18, 8).Fill(0xFF);
        // The extra field has 20 bytes: the id 1, the length 16, then the unpacked size at 4, left
        // at 0, and the packed size at 12. It belongs between the name, which ends at 30 + 5 = 35,
        // and the data.
        bytes[28] = (byte)sizes.Length;
        (sizes[0], sizes[2]) = (1, 16);
        BinaryPrimitives.WriteInt64LittleEndian(sizes.AsSpan(12), packedSize);
        File.WriteAllBytes(pack, [.. bytes[..35], .. sizes, .. bytes[35..]]);

        // The data begins at 35 + 20 = 55. -41 would lead back to 14, and long.MaxValue added to
        // 55 does not fit into a long. Nothing is expected from the pack, so even an entry to be
        // skipped needs a valid size.
        var error = Assert.Throws<InvalidDataException>(() => MobileUpdater.ExtractPack(pack, root, []));
        Assert.Equal("ZIP cortado", error.Message);
    }

    /// <summary>
    /// Null means refused. "x/../../a.txt" starts below the root but climbs one level more than it
    /// went down.
    /// </summary>
    [Theory]
    [InlineData("Local/a.txt", true)]
    [InlineData("../a.txt", false)]
    [InlineData("/a.txt", false)]
    [InlineData("x/../../a.txt", false)]
    [InlineData("C:/a.txt", false)]
    [InlineData("a\0.txt", false)]
    public void Paths_from_outside_stay_below_the_root(string path, bool allowed) =>
        Assert.Equal(allowed, MobileUpdater.PathInside(root, path) is not null);

    [Fact]
    public async Task A_pack_that_is_there_fills_whatever_is_missing_and_goes()
    {
        await using var server = new PracticeServer();
        await server.Listen();
        server.Updates.Publish(Enumerable.Range(0, 10).Select(i => KeyValuePair.Create($"Local/{i}.txt", Encoding.UTF8.GetBytes("file " + i))));
        using var game = new RunningGame("Empty", $"update=http://{server.Authority}/");

        // The unpacking was cut short when two files were left.
        string pack = Path.Combine(game.Folder, "updater", "pack", "assets.zip"), files = Path.Combine(game.Folder, "ConvertedAssets", "Local");
        Directory.CreateDirectory(Path.GetDirectoryName(pack)!);
        Directory.CreateDirectory(files);
        // The server's own pack is laid where the updater keeps its download, as if it had been
        // fetched before.
        File.WriteAllBytes(pack, server.Updates.Find("packs/assets.zip")!);
        for (int i = 0; i < 8; i++)
            File.WriteAllText(Path.Combine(files, i + ".txt"), "file " + i);

        game.Finish(MobileUpdater.RunAsync());
        Assert.Equal("file 9", File.ReadAllText(Path.Combine(files, "9.txt")));
        // The eight files that are complete are skipped, and only 8.txt and 9.txt come out of the
        // pack.
        Assert.Contains(game.Lines, line => line.Contains("2 ok, 0 con error, 8 omitidos"));
        // The pack was used as it lay there, without a new download, and is deleted once all is
        // unpacked.
        Assert.DoesNotContain(game.Lines, line => line.Contains("descarga terminada"));
        Assert.False(File.Exists(pack));
    }

    /// <summary>
    /// Only the last extension counts, so "map.lnk.txt" is a plain text. A name with "_fbx_" counts
    /// for a folder above the file, not for the file itself.
    /// </summary>
    [Theory]
    [InlineData("models/tree.fbx", true)]
    [InlineData("data/map.lnk.txt", false)]
    [InlineData("data/_fbx_x/readme.txt", true)]
    [InlineData("data/_fbx_x", false)]
    public void Tool_files_are_known_by_name(string path, bool isTool) => Assert.Equal(isTool, MobileUpdater.IsEditorOnly(path));

    MobileUpdater.Entry Write(string path, string text)
    {
        string full = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        File.WriteAllText(full, text);
        // WriteAllText writes UTF-8 without a mark, so the size and sum of the text are those of
        // the file.
        return Entry(path, text);
    }

    static MobileUpdater.Entry Entry(string path, string text) =>
        new(MobileUpdater.Md5Hex(Encoding.UTF8.GetBytes(text)), Encoding.UTF8.GetByteCount(text), path);

    /// <summary>A ZIP by hand: local headers with their sizes, and nothing else.</summary>
    string Pack(params (string Name, string Text, int Method)[] entries)
    {
        string path = Path.Combine(root, "pack.zip");
        // Closed when the method returns, so the caller can read the pack or write over it.
        using var file = File.Create(path);
        foreach (var (name, text, method) in entries)
        {
            var raw = Encoding.UTF8.GetBytes(text);
            var data = raw;
            if (method == 8)
            {
                var packed = new MemoryStream();
                // The deflate stream writes its last block only when disposed, so this has to end
                // before ToArray; leaveOpen keeps the memory stream usable.
                using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
                    deflate.Write(raw);
                data = packed.ToArray();
            }
            // What is not set stays zero, among it the flags, the checksum and the length of the
            // extra field.
            var header = new byte[30];
            BinaryPrimitives.WriteUInt32LittleEndian(header, 0x04034B50);
            BinaryPrimitives.WriteUInt16LittleEndian(header.AsSpan(8), (ushort)method);
            // The packed size is at 18 and the unpacked one at 22; they are equal for method 0,
            // where the data is stored as it is.
            BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(18), data.Length);
            BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(22), raw.Length);
            // Characters are counted here but bytes are written below, so names have to be ASCII.
            BinaryPrimitives.WriteUInt16LittleEndian(header.AsSpan(26), (ushort)name.Length);
            file.Write(header);
            file.Write(Encoding.UTF8.GetBytes(name));
            file.Write(data);
        }
        return path;
    }
}

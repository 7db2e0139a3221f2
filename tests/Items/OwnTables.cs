/*
 * Gives tests a game whose assets lie in a temporary folder of their own. Records are collected in
 * memory by Add, and Save writes them as one file and has the game data read again; other files go
 * straight to disk through Write. The static helpers build items and scrambled records without any
 * instance. Dispose ends the game and removes the folder.
 */
using System.Buffers.Binary;
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The running game over data tables that the test writes.</summary>
sealed class OwnTables : IDisposable
{
    const int RECORD = 88;

    readonly RunningGame game = new();
    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;
    /// <summary>
    /// 16 groups of 512 numbers, with a record for each type, so type 30 starts at byte 30 * 88 =
    /// 2640.
    /// </summary>
    readonly byte[] items = new byte[16 * 512 * RECORD];

    public OwnTables()
    {
        game.Expect("[Quest] falta");
        Preferences.Set("zk.assets", root);
        ClientConfig.Reset();
        // Zero scrambled is the key byte itself, so this makes each record blank. The key starts
        // anew with each record, because 88 is not a multiple of 3.
        for (int i = 0; i < items.Length; i++)
            items[i] = OperatorSettings.Xor3[i % RECORD % 3];
    }

    /// <summary>An item as packets bring it.</summary>
    public static StoreItem Item(
        int type, int level = 0, int durability = 0, int exc = 0, int option = 0, bool skill = false, bool luck = false, int ancient = 0, bool has380 = false, int harmony = 0, params byte[] sockets)
    {
        // The number needs nine bits: eight go into the first byte and the ninth into bit 7 of the
        // fourth. Type 300 gives 44 and 128.
        int number = type % 512;
        // The option is split as well: 5 leaves 1 in the second byte and 64 in the fourth. So exc
        // must stay below 64, and more than five sockets make the count for Repeat negative, which
        // throws.
        byte[] record =
        [
            (byte)number, (byte)((skill ? 128 : 0) | level << 3 | (luck ? 4 : 0) | option & 3), (byte)durability, (byte)(number >> 8 << 7 | option >> 2 << 6 | exc), (byte)ancient,
            (byte)(type / 512 << 4 | (has380 ? 8 : 0)), (byte)harmony, .. sockets, .. Enumerable.Repeat((byte)255, 5 - sockets.Length),
        ];
        return StoreItem.ReadClassic(record, 0, 0);
    }

    /// <summary>One record of the item table; fields are offset, width and value.</summary>
    public void Add(int type, string name, params ReadOnlySpan<(int At, int Width, int Value)> fields) =>
        Scrambled(Record(RECORD, name, fields)).CopyTo(items, type * RECORD);

    /// <summary>Writes the item table and makes the game read everything anew.</summary>
    public void Save()
    {
        Write("Eng/item_eng.bmd", items);
        RynGameData.Reset();
    }

    /// <summary>A file below "Local".</summary>
    public void Write(string file, byte[] content)
    {
        string path = Path.Combine(root, "Local", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    /// <summary>Keeps everybody else from reading a file.</summary>
    public IDisposable Hold(string file) => File.Open(Path.Combine(root, "Local", file), FileMode.Open, FileAccess.ReadWrite, FileShare.None);

    public static byte[] Record(int size, string name, params ReadOnlySpan<(int At, int Width, int Value)> fields)
    {
        var record = new byte[size];
        Encoding.Latin1.GetBytes(name, record);
        Span<byte> number = stackalloc byte[4];
        foreach (var (at, width, value) in fields)
        {
            BinaryPrimitives.WriteInt32LittleEndian(number, value);
            // Keeps the low bytes: 1,860,000 becomes A0 61 1C 00, and a width of 2 would cut it to
            // A0 61. A width above 4 throws.
            number[..width].CopyTo(record.AsSpan(at));
        }
        return record;
    }

    /// <summary>
    /// The key starts at the first byte of the block, so blocks that are read separately must be
    /// scrambled separately.
    /// </summary>
    public static byte[] Scrambled(byte[] block) => [.. block.Select((value, i) => (byte)(value ^ OperatorSettings.Xor3[i % 3]))];

    public void Pass(double seconds) => game.Seconds(seconds);

    public int Warnings(string beginning) => game.Lines.Count(line => line.StartsWith(beginning, StringComparison.Ordinal));

    public void Dispose()
    {
        // The game ends before its folder goes. A file from Hold must be released earlier, since
        // on Windows an open file keeps the folder from being deleted.
        game.Dispose();
        Directory.Delete(root, recursive: true);
    }
}

/*
 * Holds the list of warp destinations and packs it into the bytes of the file that the client
 * reads. Write puts the number of entries in front, unscrambled, and then one record for each,
 * scrambled by itself. Map, X and Y are not written, so a change to them alters the list in All
 * but not the file.
 */
using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>Where the warp window leads, for whom and for how much.</summary>
public readonly record struct Warp(int Number, string Name, int Map, int X, int Y, int Level, int Price, int MostLevel = 400);

/// <summary>The destinations of the sample world, and their file "MoveReq_eng.bmd".</summary>
public static class WarpTable
{
    /// <summary>
    /// The record is 4 bytes of number, two texts of 32 and four more numbers: 4 + 64 + 16 = 84.
    /// The offsets in Write follow from this, those from 68 on as plain figures, so they must be
    /// changed together.
    /// </summary>
    const int RECORD = 84, TEXT = 32;

    public static IReadOnlyList<Warp> All { get; } =
    [
        //  number name              map   x    y  level price
        new(1,  "Ziruride",          0,  130, 116, 10,  2000),
        new(2,  "Ziruride 2",        0,   90, 152, 20,  2500),
        new(3,  "Dungeon",           1,  128,  34, 30,  3000),
        new(20, "Noria",             3,  128,  34, 40,  3500),
        new(4,  "Ruzuvo",            2,  128,  34, 60,  4000),
        new(5,  "Rodeda",            7,  128,  34, 80,  5000),
        new(21, "Duruve",            8,  128,  34, 100, 8000),
        new(6,  "Kalima",            24, 128,  34, 120, 10_000),
        new(10, "Zuri",              33, 128,  48, 140, 12_000),
        new(7,  "Fortaleza",         69, 128,  34, 150, 15_000),
        new(22, "Ruvuvu",            10, 128,  32, 180, 18_000),
        new(11, "Zeruvuz",           37, 132,  46, 180, 16_000),
        new(12, "Zeruvuz Relics",    38, 128,  44, 210, 18_000),
        // One that nobody can pay, and one for the greatest.
        new(8,  "Kalima 2",          24, 128,  40, 50,  2_000_000_000),
        new(9,  "Fortaleza 2",       69, 128,  40, 400, 20_000),
    ];

    internal static byte[] Write()
    {
        var file = new MemoryStream();
        Span<byte> count = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(count, All.Count);
        file.Write(count);
        foreach (var warp in All)
        {
            var record = new byte[RECORD];
            void Put(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(at), value);

            Put(0, warp.Number);
            // The name goes into both text fields, and zeros fill the rest. It must stay within 32
            // bytes, or it runs into the next field; the longest, "Zeruvuz Relics", takes 14.
            Encoding.Latin1.GetBytes(warp.Name).CopyTo(record, 4);
            Encoding.Latin1.GetBytes(warp.Name).CopyTo(record, 4 + TEXT);
            Put(68, warp.Level);
            Put(72, warp.MostLevel);
            Put(76, warp.Price);
            Put(80, warp.Number);
            file.Write(DataTable.Scramble(record));
        }
        return file.ToArray();
    }
}

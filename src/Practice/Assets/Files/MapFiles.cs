using System.Buffers.Binary;
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Something placed on a map: x and y on the ground, z up, 100 units to a tile; angles in degrees.</summary>
readonly record struct MapObject(short Type, float X, float Y, float Z, float AngleX, float AngleY, float AngleZ, float Scale);

/// <summary>Writes the grids and the object list of a map. A grid has 256 x 256 cells, cell (x, y) at x + 256 y.</summary>
static class MapFiles
{
    public const int SIDE = 256, CELLS = SIDE * SIDE;

    const int HEIGHT_OFFSET = 500, BITMAP_HEADER = 54, OBJECT_RECORD = 30;

    public static byte[] Layers(ReadOnlySpan<byte> ground, ReadOnlySpan<byte> cover, ReadOnlySpan<byte> opacity) =>
        [0, 1, .. ground[..CELLS], .. cover[..CELLS], .. opacity[..CELLS]];

    public static byte[] Attributes(ReadOnlySpan<ushort> words)
    {
        var file = new byte[4 + CELLS * 2];
        for (int i = 0; i < CELLS; i++)
            BinaryPrimitives.WriteUInt16LittleEndian(file.AsSpan(4 + i * 2), words[i]);
        return file;
    }

    /// <summary>A 24-bit bitmap: the three bytes of a pixel, the highest first, are the height in whole units above -500.</summary>
    public static byte[] Heights(ReadOnlySpan<float> heights)
    {
        var file = new byte[BITMAP_HEADER + CELLS * 3];
        "BM"u8.CopyTo(file);
        Put32(file, 2, file.Length);
        Put32(file, 10, BITMAP_HEADER);
        Put32(file, 14, 40);
        Put32(file, 18, SIDE);
        Put32(file, 22, SIDE);
        file[26] = 1;
        file[28] = 24;
        for (int i = 0; i < CELLS; i++)
        {
            int height = Math.Max((int)MathF.Round(heights[i]) + HEIGHT_OFFSET, 0);
            int at = BITMAP_HEADER + i * 3;
            (file[at], file[at + 1], file[at + 2]) = ((byte)(height >> 16), (byte)(height >> 8), (byte)height);
        }
        return file;
    }

    /// <summary>The coarser form: a grey picture whose 256 steps are 1.5 units each.</summary>
    public static byte[] HeightPicture(float[] heights) => Picture.Paint(SIDE, SIDE, (u, v) =>
        new(new Vector3(heights[(int)(u * SIDE) + (SIDE - 1 - (int)(v * SIDE)) * SIDE] / 1.5f / 255), 1)).Png();

    public static byte[] Objects(IReadOnlyList<MapObject> objects)
    {
        var file = new byte[4 + objects.Count * OBJECT_RECORD];
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(2), checked((short)objects.Count));
        for (int i = 0; i < objects.Count; i++)
        {
            var thing = objects[i];
            var record = file.AsSpan(4 + i * OBJECT_RECORD, OBJECT_RECORD);
            BinaryPrimitives.WriteInt16LittleEndian(record, thing.Type);
            ReadOnlySpan<float> numbers = [thing.X, thing.Y, thing.Z, thing.AngleX, thing.AngleY, thing.AngleZ, thing.Scale];
            for (int n = 0; n < numbers.Length; n++)
                BinaryPrimitives.WriteSingleLittleEndian(record[(2 + n * 4)..], numbers[n]);
        }
        return file;
    }

    static void Put32(byte[] file, int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
}

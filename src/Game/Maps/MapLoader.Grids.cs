using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class MapLoader
{
    /// <summary>A map has 256 x 256 cells; cell x, y has the index x + 256 y.</summary>
    public const int SIZE = 256, CELLS = SIZE * SIZE;

    const int LAYERS = 2 + 3 * CELLS, NO_TILE = 255;

    static float[]? camHeights;

    /// <summary>The light of the loaded map's ground, as the eye sees it; null before the first map.</summary>
    public static Vector4[]? Light { get; private set; }

    /// <summary>What a map's ground is made of.</summary>
    public sealed record Grids(float[] Heights, byte[] Layers)
    {
        public byte Layer1(int cell) => Layers[2 + cell];
        public byte Layer2(int cell) => Layers[2 + CELLS + cell];
        public float Opacity(int cell) => Layers[2 + 2 * CELLS + cell] / 255f;
    }

    /// <summary>Of the ground's corners, row by row; empty before the first map.</summary>
    public static ReadOnlySpan<float> Heights => camHeights;

    /// <summary>The ground's light under a place; white before the first map.</summary>
    public static Color LightAt(Vector3 position)
    {
        if (Light is not { } grid)
            return Color.White;
        int i = Cell(position.X, position.Z, out float tx, out float tz);
        return Vector4.Lerp(Vector4.Lerp(grid[i], grid[i + 1], tx), Vector4.Lerp(grid[i + SIZE], grid[i + SIZE + 1], tx), tz);
    }

    /// <summary>The bare ground's height under a place; false before the first map.</summary>
    public static bool TryHeightAt(float x, float z, out float height)
    {
        height = 0;
        if (camHeights is not { } grid)
            return false;
        int i = Cell(x, z, out float tx, out float tz);
        float near = grid[i] + (grid[i + 1] - grid[i]) * tx, far = grid[i + SIZE] + (grid[i + SIZE + 1] - grid[i + SIZE]) * tx;
        height = near + (far - near) * tz;
        return true;
    }

    /// <summary>The heights of any map's corners; null when its file is missing or too short.</summary>
    public static float[]? ReadHeights(int map)
    {
        const int NO_HEIGHT = 500;
        var heights = new float[CELLS];
        if (FindFile(map, "TerrainHeight.bmp") is { } bitmap)
        {
            byte[] file = File.ReadAllBytes(bitmap);
            if (file.Length >= 30 && BitConverter.ToUInt16(file, 28) == 24)
            {
                int start = BitConverter.ToInt32(file, 10);
                // The rest of a cut file would make spikes of the ground.
                if (start < 0 || (long)start + 3 * CELLS > file.Length)
                    return null;
                for (int i = 0; i < CELLS; i++)
                    heights[i] = (file[start + 3 * i] << 16 | file[start + 3 * i + 1] << 8 | file[start + 3 * i + 2]) - NO_HEIGHT;
                return heights;
            }
            if (file.Length < CELLS)
                return null;
            for (int i = 0; i < CELLS; i++)
                heights[i] = file[file.Length - CELLS + i] * 1.5f;
            return heights;
        }

        if (FindFile(map, "TerrainHeight.png") is not { } picture || Texture.FromFile(picture) is not { } texture)
            return null;
        int channels = texture.IsSingleChannel ? 1 : 4;
        for (int i = 0; i < CELLS && i * channels < texture.Pixels.Length; i++)
            heights[i] = texture.Pixels[i * channels] * 1.5f;
        texture.DestroyNow();
        return heights;
    }

    /// <summary>The base tile of each cell; null when the file is missing or too short.</summary>
    public static byte[]? ReadLayer1(int map) => ReadLayers(map)?[2..(2 + CELLS)];

    /// <summary>The tile that one sees of each cell: the upper one where it covers at least half.</summary>
    public static byte[]? ReadTileIndex(int map)
    {
        if (ReadLayers(map) is not { } layers)
            return null;
        var tiles = new byte[CELLS];
        for (int i = 0; i < CELLS; i++)
        {
            byte upper = layers[2 + CELLS + i];
            tiles[i] = upper != NO_TILE && layers[2 + 2 * CELLS + i] >= 128 ? upper : layers[2 + i];
        }
        return tiles;
    }

    static Grids? ReadGrids(int map) => ReadHeights(map) is { } heights && ReadLayers(map) is { } layers ? new(heights, layers) : null;

    static byte[]? ReadLayers(int map)
    {
        if (FindFile(map, $"EncTerrain{FileIndex(map)}.pam") is not { } path)
            return null;
        byte[] file = File.ReadAllBytes(path);
        return file.Length >= LAYERS ? file : null;
    }

    static Vector4[] ReadLightMap(int map, Grids grids)
    {
        var light = ReadLightPicture(map);
        if (map == MapNumbers.TOWN && ChristmasTown.IsOn)
            MakeWintry(light, grids);
        return light;
    }

    /// <summary>The light as it was painted for the map, of each cell; white where there is no picture of it.</summary>
    public static Vector4[] ReadLightPicture(int map)
    {
        var light = new Vector4[CELLS];
        Array.Fill(light, Vector4.One);
        if (FindFile(map, "TerrainLight.jpg") is not { } path || Texture.FromFile(path) is not { } texture)
            return light;
        byte[] pixels = texture.Pixels;
        for (int i = 0; i < CELLS; i++)
        {
            int at = 4 * (i % SIZE * texture.Width / SIZE + i / SIZE * texture.Height / SIZE * texture.Width);
            light[i] = new Vector4(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) / 255;
        }
        texture.DestroyNow();
        return light;
    }

    /// <summary>Snow takes most of the colour out of the light, but not inside of houses.</summary>
    static void MakeWintry(Vector4[] light, Grids grids)
    {
        for (int i = 0; i < CELLS; i++)
        {
            if (ChristmasTown.IsIndoors(grids, i % SIZE, i / SIZE))
                continue;
            var grey = new Vector4(new Vector3((light[i].X + light[i].Y + light[i].Z) / 3), light[i].W);
            light[i] = Vector4.Lerp(light[i], grey, 0.6f);
        }
    }

    /// <summary>The cell under a place, and where in it the place lies; outside the map the nearest one.</summary>
    static int Cell(float x, float z, out float tx, out float tz)
    {
        float fx = Maths.Clamp(x / RynSpace.TerrainScale, 0, 254.999f), fz = Maths.Clamp(z / RynSpace.TerrainScale, 0, 254.999f);
        int ix = (int)fx, iz = (int)fz;
        tx = fx - ix;
        tz = fz - iz;
        return ix + SIZE * iz;
    }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where on a map grass grows. The same tile always has the same tufts.</summary>
sealed class GrassPlan
{
    /// <summary>Tiles of a square, and how many ground textures are grass.</summary>
    public const int SIDE = 16, KINDS = 3;

    const int SIZE = MapLoader.SIZE, LAST = SIZE - 1;
    const float TILE = 100, CLASSIC = 0.001f, FULL = 0.999f;

    /// <summary>So much of another ground may lie over grass that still grows.</summary>
    const float MOST_COVER = 0.25f;

    /// <summary>The tiles of a square. The first ones lie everywhere in it, so that they also look like a meadow alone.</summary>
    static readonly int[] order = [.. Enumerable.Range(0, SIDE * SIDE).OrderBy(static tile => Chance(tile % SIDE, tile / SIDE))];

    readonly int map, near;
    readonly MapLoader.Grids ground;
    readonly ushort[]? walls;
    readonly float[] heights;
    readonly float jitter, yaw, leastScale, mostScale, extra, density, nearDensity, mostSlope;
    readonly bool sparesSafeZone;
    readonly int[] paths;

    readonly List<Matrix4x4> places = [];
    readonly List<Vector4> colors = [];

    public GrassPlan(int map, MapLoader.Grids ground, Section settings, Section winter, ReadOnlySpan<float> bladeHeights)
    {
        (this.map, this.ground, walls) = (map, ground, MapAttributes.Walls(map));
        float height = settings.Number("height", 1, 0.2f, 3);
        heights = [.. bladeHeights];
        foreach (ref float blades in heights.AsSpan())
            blades *= height;
        jitter = settings.Number("jitter", 1, 0, 1);
        yaw = settings.Number("yaw", 35, 0, 90) * Maths.DegreesToRadians;
        (leastScale, mostScale) = (settings.Number("scaleMin", 0.8f, 0.3f, 2), settings.Number("scaleMax", 1.2f, 0.3f, 2.5f));
        extra = settings.Number("extra", 0.3f, 0, 1);
        density = settings.Number("density", 1, 0, 1);
        mostSlope = settings.Number("maxSlope", 0.6f, 0.05f, 10) * TILE;
        sparesSafeZone = winter.IsOn && winter.Is("noSafe", true);
        nearDensity = winter.IsOn ? winter.Number("nearDensity", 0) : 0;
        near = (int)winter.Number("near", 3, 1, 8);
        paths = winter.Numbers("pathTiles", 2);
    }

    /// <summary>One upright picture on the edge of each tile, all in the same direction.</summary>
    public bool IsClassic => jitter <= CLASSIC;

    /// <summary>Crossed pictures, one tile wide and one unit high, that lean along the first of them.</summary>
    public static Mesh Tuft(int planes, bool isUpsideDown)
    {
        const float PART = 0.25f;
        var (places, normals, uv) = (new Vector3[4 * planes], new Vector3[4 * planes], new Vector2[4 * planes]);
        int[] triangles = new int[6 * planes];
        var lean = new Vector3(-0.5f, 1, 0);
        var (foot, top) = isUpsideDown ? (1, 0) : (0, 1);
        for (int i = 0; i < planes; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / planes);
            var half = new Vector3(cosine, 0, sine) / 2;
            ((ReadOnlySpan<Vector3>)[lean - half, lean + half, half, -half]).CopyTo(places.AsSpan(4 * i));
            ((ReadOnlySpan<Vector2>)[new(0, top), new(PART, top), new(PART, foot), new(0, foot)]).CopyTo(uv.AsSpan(4 * i));
            ((ReadOnlySpan<int>)[4 * i, 4 * i + 1, 4 * i + 2, 4 * i, 4 * i + 2, 4 * i + 3]).CopyTo(triangles.AsSpan(6 * i));
        }
        // Lit like the ground that they stand on.
        Array.Fill(normals, Vector3.UnitY);
        var mesh = new Mesh { Name = "Grass", Vertices = places, Normals = normals, Uv = uv };
        mesh.SetTriangles(triangles);
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>The tufts of one kind in the square that begins at a tile. Their colour is the light there and, as alpha, the part of the picture.</summary>
    public (Matrix4x4[] Places, Vector4[] Colors) Plant(int left, int top, int kind)
    {
        places.Clear();
        colors.Clear();
        foreach (int tile in order)
        {
            var (x, y) = (left + tile % SIDE, top + tile / SIDE);
            if (x < LAST && y < LAST && KindAt(x, y) == kind && MayGrow(x, y))
                PlantTile(x, y, heights[kind]);
        }
        return ([.. places], [.. colors]);
    }

    /// <summary>The grass that one sees on a tile, or -1 where there is none or something else lies over it.</summary>
    int KindAt(int x, int y)
    {
        int tile = x + SIZE * y, under = ground.Layer1(tile), over = ground.Layer2(tile);
        float a = ground.Opacity(tile), b = ground.Opacity(tile + 1), c = ground.Opacity(tile + SIZE), d = ground.Opacity(tile + SIZE + 1);
        if (IsGrass(over) && (a + b + c + d) / 4 > 0.5f)
            return over;
        if (!IsGrass(over) && MathF.Max(MathF.Max(a, b), MathF.Max(c, d)) > MOST_COVER)
            return -1;
        return IsGrass(under) ? under : -1;
    }

    bool IsGrass(int tile) => tile < KINDS && heights[tile] > 0;

    bool MayGrow(int x, int y)
    {
        int tile = x + SIZE * y;
        if (DuelRing.Covers(x, y) || MapAttributes.ShapeOf(walls, x, y, MapLoader.HasCutCorners) != TileShape.Whole || sparesSafeZone && walls is not null && (walls[tile] & MapAttributes.TW_SAFEZONE) != 0)
            return false;
        float a = ground.Heights[tile], b = ground.Heights[tile + 1], c = ground.Heights[tile + SIZE], d = ground.Heights[tile + SIZE + 1];
        if (MathF.Max(MathF.Max(a, b), MathF.Max(c, d)) - MathF.Min(MathF.Min(a, b), MathF.Min(c, d)) > mostSlope)
            return false;
        float share = nearDensity > density && IsBesidePath(x, y) ? nearDensity : density;
        return share >= FULL || Chance(x, y) <= share;
    }

    bool IsBesidePath(int x, int y)
    {
        if (paths.Contains(ground.Layer1(x + SIZE * y)))
            return false;
        for (int v = Math.Max(y - near, 0); v <= Math.Min(y + near, LAST); v++)
        {
            for (int u = Math.Max(x - near, 0); u <= Math.Min(x + near, LAST); u++)
            {
                if (paths.Contains(ground.Layer1(u + SIZE * v)))
                    return true;
            }
        }
        return false;
    }

    void PlantTile(int x, int y, float height)
    {
        if (IsClassic)
        {
            float part = MathF.Floor(Chance(map, y, 0) * 4) * 0.25f;
            Add(x + 0.5f, y + 1, 0, 1, height, Maths.Repeat(0.25f * x + part, 1));
            return;
        }
        int count = Chance(x, y, 11) < extra ? 2 : 1;
        for (uint i = 0; i < count; i++)
        {
            float Draw(uint what) => Chance(x, y, 7 * i + what);
            float size = jitter * (leastScale + Draw(4) * (mostScale - leastScale) - 1) + 1;
            Add(x + 0.5f + (Draw(1) - 0.5f) * jitter, y + 1 + (Draw(2) - 1) * jitter, jitter * (2 * Draw(3) - 1) * yaw, size, height * size,
                MathF.Min(MathF.Floor(4 * Draw(5)), 3) * 0.25f);
        }
    }

    /// <summary>The middle is given in tiles. Its foot follows the slope of the ground.</summary>
    void Add(float x, float y, float turn, float size, float height, float part)
    {
        var (sine, cosine) = MathF.SinCos(turn);
        Vector3 middle = new(x * TILE, 0, y * TILE), along = new Vector3(cosine, 0, sine) * (size * TILE), across = new(-along.Z, 0, along.X);
        float left = HeightAt(middle - along / 2), right = HeightAt(middle + along / 2), front = HeightAt(middle - across / 2), back = HeightAt(middle + across / 2);
        // Rather a little too deep than above the ground.
        middle.Y = MathF.Min(HeightAt(middle), MathF.Min(left + right, front + back) / 2);
        (along.Y, across.Y) = (right - left, back - front);
        places.Add(new(along.X, along.Y, along.Z, 0, 0, height + along.Y / 2, 0, 0, across.X, across.Y, across.Z, 0, middle.X, middle.Y, middle.Z, 1));
        colors.Add((Vector4)MapLoader.LightAt(middle) with { W = part });
    }

    static float HeightAt(Vector3 place) => MapLoader.TryHeightAt(place.X, place.Z, out float height) ? height : 0;

    /// <summary>0 to 1, always the same for a tile.</summary>
    static float Chance(int x, int y)
    {
        int a = x * 73856093 ^ y * 19349663;
        a = (a ^ a >> 13) * 1540483477;
        return ((a ^ a >> 15) & 0xFFFF) / 65535f;
    }

    static float Chance(int x, int y, uint what)
    {
        uint a = (uint)x * 73856093 ^ (uint)y * 19349663 ^ what * 83492791 - 1640531527;
        a = (a ^ a >> 16) * 0x7FEB352D;
        a = (a ^ a >> 15) * 0x846CA68B;
        return ((a ^ a >> 16) & 0xFFFFFF) / 16777215f;
    }
}

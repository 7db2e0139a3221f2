using System.Numerics;

namespace Orvane.Practice;

/// <summary>A map while it is being made: its grids, and what stands on it. Places are in tiles, heights in units of a hundredth tile.</summary>
sealed class Landscape(Dictionary<string, int>? numbers = null)
{
    const int SIDE = MapFiles.SIDE;

    const ushort SAFE = 1, BLOCKED = 4, HOLE = 8;

    readonly float[] heights = new float[MapFiles.CELLS];
    readonly byte[] ground = new byte[MapFiles.CELLS], cover = Enumerable.Repeat(byte.MaxValue, MapFiles.CELLS).ToArray(), opacity = new byte[MapFiles.CELLS];
    readonly ushort[] attributes = new ushort[MapFiles.CELLS];
    readonly Vector3[] light = new Vector3[MapFiles.CELLS];
    readonly float[] shade = new float[MapFiles.CELLS];
    readonly List<MapObject> objects = [];

    // Only the first map has fixed numbers for its models, and files by their names; all others count theirs.
    readonly Dictionary<string, int> types = numbers ?? [];

    // Models that only this map has.
    readonly Dictionary<string, Model> own = [];

    /// <summary>
    /// The game shades the slopes of only that kind of ground which lies in the first corner, and shows all others at half their light.
    /// Usually it is one that nobody sees, so that all others match.
    /// </summary>
    public byte FirstGround { get; init; } = GroundArt.BRICKS;

    /// <summary>Gives a model a number of which the game expects something.</summary>
    public void Number(string model, int type) => types[model] = type;

    public void Heights(Func<float, float, float> height) => Each((x, y, cell) => heights[cell] = height(x, y));

    /// <summary>Where none is laid, grass grows.</summary>
    public void Ground(Func<int, int, byte> tile) => Each((x, y, cell) => ground[cell] = tile(x, y));

    /// <summary>Limits included; nothing covers this ground.</summary>
    public void Ground(int left, int bottom, int right, int top, byte tile) => Each((x, y, cell) =>
    {
        if (x >= left && x <= right && y >= bottom && y <= top)
            (ground[cell], cover[cell]) = (tile, byte.MaxValue);
    });

    /// <summary>Lays a second ground over the first, as thick as the answer for each corner says, from 0 to 1. Where it lies, no earlier one is left.</summary>
    public void Cover(byte tile, Func<int, int, float> thickness)
    {
        var laid = new float[MapFiles.CELLS];
        Each((x, y, cell) => laid[cell] = thickness(x, y));
        float At(int x, int y) => laid[Math.Clamp(x, 0, SIDE - 1) + Math.Clamp(y, 0, SIDE - 1) * SIDE];
        float Most(int x, int y) => MathF.Max(MathF.Max(At(x, y), At(x + 1, y)), MathF.Max(At(x, y + 1), At(x + 1, y + 1)));

        Each((x, y, cell) =>
        {
            if (Most(x, y) > 0)
                cover[cell] = tile;
            // A corner belongs to the four tiles around it.
            if (Most(x, y) + Most(x - 1, y - 1) + Most(x - 1, y) + Most(x, y - 1) > 0)
                opacity[cell] = (byte)Math.Clamp(laid[cell] * 255, 0, 255);
        });
    }

    /// <summary>
    /// Covers a road as wide as the answer for each distance from its middle says. The middle itself lies in the first layer, where the
    /// game looks for roads; no wider, for the game shades such tiles unlike their neighbours.
    /// </summary>
    public void Road(byte tile, Func<float, float, float> toMiddle, Func<float, float> thickness)
    {
        Cover(tile, (x, y) => thickness(toMiddle(x, y)));
        // Roads between two tiles take one of them. Where the cover is thin, the whole tile would be seen.
        Each((x, y, cell) =>
        {
            if (toMiddle(x + 0.51f, y + 0.51f) <= 0.5f && !(Is(x - 1, y) && Is(x, y - 1) && Is(x - 1, y - 1)) && Thick(x, y) && Thick(x + 1, y) && Thick(x, y + 1) && Thick(x + 1, y + 1))
                ground[cell] = tile;
        });

        bool Is(int x, int y) => x >= 0 && y >= 0 && ground[x + y * SIDE] == tile;
        bool Thick(int x, int y) => thickness(toMiddle(x, y)) > 0.9f;
    }

    /// <summary>
    /// Lays lava into the first layer, where the game looks for it, as deep as the answer for each corner says. What was there covers its
    /// edges, so covers must end two tiles before it.
    /// </summary>
    public void Sink(byte tile, Func<int, int, float> depth)
    {
        var sunk = new float[MapFiles.CELLS];
        Each((x, y, cell) => sunk[cell] = depth(x, y));
        Each((x, y, cell) =>
        {
            if (Most(x, y) > 0)
                (ground[cell], cover[cell]) = (tile, ground[cell]);
            // A corner belongs to the four tiles around it.
            if (Most(x, y) + Most(x - 1, y - 1) + Most(x - 1, y) + Most(x, y - 1) > 0)
                opacity[cell] = (byte)Math.Clamp((1 - sunk[cell]) * 255, 0, 255);
        });

        float Most(int x, int y) => MathF.Max(MathF.Max(At(x, y), At(x + 1, y)), MathF.Max(At(x, y + 1), At(x + 1, y + 1)));
        float At(int x, int y) => sunk[Math.Clamp(x, 0, SIDE - 1) + Math.Clamp(y, 0, SIDE - 1) * SIDE];
    }

    public void Light(Func<int, int, Vector3> colour) => Each((x, y, cell) => light[cell] = colour(x, y));

    /// <summary>Limits included.</summary>
    public void Safe(int left, int bottom, int right, int top) => Mark(SAFE, left, bottom, right, top);

    /// <summary>Limits included.</summary>
    public void Block(int left, int bottom, int right, int top) => Mark(BLOCKED, left, bottom, right, top);

    public void Block(Func<int, int, bool> where) => Each((x, y, cell) => attributes[cell] |= where(x, y) ? BLOCKED : (ushort)0);

    /// <summary>No ground at all: nobody can walk there, and one sees through.</summary>
    public void Hole(int left, int bottom, int right, int top) => Mark(HOLE, left, bottom, right, top);

    public void Hole(Func<int, int, bool> where) => Each((x, y, cell) => attributes[cell] |= where(x, y) ? HOLE : (ushort)0);

    public bool IsFree(int x, int y) => attributes[x + y * SIDE] == 0;

    public float HeightAt(float x, float y)
    {
        x = Math.Clamp(x, 0, SIDE - 1.01f);
        y = Math.Clamp(y, 0, SIDE - 1.01f);
        int cell = (int)x + (int)y * SIDE;
        float s = x - (int)x, t = y - (int)y;
        return float.Lerp(float.Lerp(heights[cell], heights[cell + 1], s), float.Lerp(heights[cell + SIDE], heights[cell + SIDE + 1], s), t);
    }

    /// <summary>How much darker it is there, below what stands around: 0 in the open.</summary>
    public float ShadeAt(float x, float y) => shade[Math.Clamp((int)MathF.Round(x), 0, SIDE - 1) + Math.Clamp((int)MathF.Round(y), 0, SIDE - 1) * SIDE];

    /// <summary>Puts something on the ground, with a soft shadow as wide as it is.</summary>
    public void Place(string model, float x, float y, float turn = 0, float scale = 1, float shadow = 0, float lift = 0)
    {
        if (!types.TryGetValue(model, out int type))
            Number(model, type = numbers == null ? Enumerable.Range(0, short.MaxValue).First(free => !types.ContainsValue(free)) : throw new KeyNotFoundException(model));
        objects.Add(new((short)type, x * 100, y * 100, HeightAt(x, y) + lift, 0, 0, turn, scale));
        // The game lights things like the ground below them, so no shadow may be deep, nor two add up.
        const float DEPTH = 0.24f;
        if (shadow > 0)
            Around(x, y, shadow, (cell, near) => shade[cell] = MathF.Max(shade[cell], near * DEPTH));
    }

    /// <summary>Puts something there that was made for this place, in the units of the map.</summary>
    public void Place(string name, int type, Model model, Vector3 at)
    {
        Number(name, type);
        own[name] = model;
        objects.Add(new((short)type, at.X, at.Y, at.Z, 0, 0, 0, 1));
    }

    /// <summary>Puts something on the ground that nobody can walk through, so many tiles wide and deep, turned towards a place.</summary>
    public void Build(string model, Vector2 at, Vector2 towards, float width, float depth, float scale = 1)
    {
        var way = towards - at;
        float turn = MathF.Atan2(way.X, -way.Y);
        Place(model, at.X, at.Y, turn * 180 / MathF.PI, scale, MathF.Max(width, depth) * 0.75f);
        var across = new Vector2(MathF.Cos(turn), MathF.Sin(turn));
        Block((x, y) =>
        {
            var from = new Vector2(x + 0.5f, y + 0.5f) - at;
            return MathF.Abs(Vector2.Dot(from, across)) < width / 2 && MathF.Abs(from.X * across.Y - from.Y * across.X) < depth / 2;
        });
    }

    /// <summary>Lets people walk there again. Limits included.</summary>
    public void Open(int left, int bottom, int right, int top) =>
        Each((x, y, cell) => attributes[cell] &= x >= left && x <= right && y >= bottom && y <= top ? unchecked((ushort)~BLOCKED) : ushort.MaxValue);

    /// <summary>Brightens the ground around a place.</summary>
    public void Glow(float x, float y, float radius, Vector3 colour) => Around(x, y, radius, (cell, near) => light[cell] += colour * near);

    static void Around(float x, float y, float radius, Action<int, float> visit)
    {
        for (int row = Math.Max((int)(y - radius), 0); row <= Math.Min(y + radius + 1, SIDE - 1); row++)
        {
            for (int column = Math.Max((int)(x - radius), 0); column <= Math.Min(x + radius + 1, SIDE - 1); column++)
            {
                float near = 1 - Vector2.Distance(new(x, y), new(column, row)) / (radius + 0.5f);
                if (near > 0)
                    visit(column + row * SIDE, near);
            }
        }
    }

    public void Write(AssetFolder assets, int number, int seed, Func<byte, int, Picture>? paint = null, bool coarse = false)
    {
        string folder = $"World{number}/", name = $"{folder}EncTerrain{number}";
        (ground[0], cover[0]) = (FirstGround, byte.MaxValue);
        assets.Write(name + ".pam", MapFiles.Layers(ground, cover, opacity));
        assets.Write(name + ".tta", MapFiles.Attributes(attributes));
        assets.Write(name + ".jbo", MapFiles.Objects(objects));
        Parallel.ForEach(types, type =>
        {
            string file = numbers == null ? $"Object{type.Value + 1:00}" : type.Key;
            assets.Write($"Object{number}/{file}.smd", ModelFile.Model(own.GetValueOrDefault(type.Key) ?? Scenery.Build(type.Key)));
        });
        assets.Write(folder + (coarse ? "TerrainHeight.png" : "TerrainHeight.bmp"), coarse ? MapFiles.HeightPicture(heights) : MapFiles.Heights(heights));
        var used = ground.Concat(cover).Distinct().Where(tile => tile != byte.MaxValue).Append(GroundArt.GRASS).Distinct();
        var tints = new Vector3[byte.MaxValue + 1];
        Parallel.ForEach(used, tile =>
        {
            // Water flows: nobody sees it any finer.
            Action<string, Picture> save = tile == GroundArt.WATER ? assets.Paint : assets.PaintFinely;
            var picture = (paint ?? GroundArt.Paint)(tile, seed + tile);
            var tint = tints[tile] = TintOf(tile, picture.Mean());
            save($"{folder}{GroundArt.Names[tile]}.jpg", picture.Times((_, _) => new(Vector3.One / tint, 1)));
        });

        // The picture has its top row first, the grid its lowest.
        var colours = Picture.Paint(SIDE, SIDE, (u, v) =>
        {
            int cell = (int)(u * SIDE) + (SIDE - 1 - (int)(v * SIDE)) * SIDE;
            var tint = cover[cell] == byte.MaxValue ? tints[ground[cell]] : Vector3.Lerp(tints[ground[cell]], tints[cover[cell]], opacity[cell] / 255f);
            return new(light[cell] * tint * ((1 - shade[cell]) * Relief(cell)), 1);
        });
        assets.Write(folder + "TerrainLight.jpg", colours.Jpeg(95));
    }

    /// <summary>
    /// The light has a part of the ground's colour, and the ground what is left of it: the game's map shows the light alone, and so has blue
    /// rivers and ochre roads. What stands on other ground takes hardly any colour from it.
    /// </summary>
    static Vector3 TintOf(byte tile, Vector3 mean)
    {
        // Lava shines by itself: what the light has of its colour would be lost.
        if (tile == GroundArt.WATER && mean.X > mean.Z)
            return Vector3.One;
        var colour = mean / MathF.Max(Vector3.Dot(mean, new(0.3f, 0.59f, 0.11f)), 0.01f);
        return Vector3.Lerp(Vector3.One, colour, tile is GroundArt.WATER or GroundArt.EARTH ? 1 : 0.2f);
    }

    /// <summary>How much light a slope gets from the sun in the south-east; 1 on level ground.</summary>
    float Relief(int cell)
    {
        int x = cell % SIDE, y = cell / SIDE;
        float east = HeightAt(x + 1, y) - HeightAt(x - 1, y), north = HeightAt(x, y + 1) - HeightAt(x, y - 1);
        return Math.Clamp(1 + (north - east) / 400, 0.6f, 1.25f);
    }

    void Mark(ushort bits, int left, int bottom, int right, int top)
    {
        for (int y = Math.Max(bottom, 0); y <= Math.Min(top, SIDE - 1); y++)
        {
            for (int x = Math.Max(left, 0); x <= Math.Min(right, SIDE - 1); x++)
                attributes[x + y * SIDE] |= bits;
        }
    }

    static void Each(Action<int, int, int> visit)
    {
        for (int cell = 0; cell < MapFiles.CELLS; cell++)
            visit(cell % SIDE, cell / SIDE, cell);
    }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Textures of the demo, painted in code: a function gives the colour of each place from (0, 0), bottom left, to (1, 1).</summary>
static class PaintedPictures
{
    /// <summary>For the world, where pictures are seen from afar.</summary>
    public static Texture Paint(string name, int size, Func<float, float, Vector4> colorAt)
    {
        var picture = new Texture(size, size, mipmaps: true) { Name = name, Filter = TextureFilter.Trilinear, Anisotropy = 4 };
        Fill(picture, size, colorAt);
        return picture;
    }

    /// <summary>For windows. Small pictures without mipmaps are drawn together in one call.</summary>
    static Texture PaintFlat(string name, int size, Func<float, float, Vector4> colorAt)
    {
        var picture = new Texture(size, size) { Name = name, Wrap = TextureWrap.Clamp };
        Fill(picture, size, colorAt);
        return picture;
    }

    static void Fill(Texture picture, int size, Func<float, float, Vector4> colorAt)
    {
        for (int y = 0; y < size; y++)
        {
            for (int x = 0; x < size; x++)
                BitConverter.TryWriteBytes(picture.Pixels.AsSpan((y * size + x) * 4), ((Color)colorAt((x + 0.5f) / size, (y + 0.5f) / size)).ToRgba());
        }
        picture.Changed();
    }

    public static Texture Grass() => Paint("grass", 128, (u, v) =>
        Shade(0.42f, 0.62f, 0.28f, 0.84f + 0.2f * Noise(u, v, 8) + 0.16f * Noise(u, v, 64)));

    public static Texture Paving() => Paint("paving", 128, (u, v) =>
    {
        var (stone, edge) = Bricks(u, v, 4, 4);
        return Shade(0.80f, 0.73f, 0.62f, (edge < 0.05f ? 0.72f : 0.94f + 0.14f * Random(stone)) + 0.07f * Noise(u, v, 32));
    });

    /// <summary>From the horizon at the bottom to the zenith, with clouds half-way up.</summary>
    public static Texture Sky(Color horizon) => Paint("sky", 256, (u, v) =>
    {
        var blue = Vector4.Lerp(horizon, new(0.32f, 0.58f, 0.88f, 1), MathF.Sqrt(v));
        // The picture goes once around, five times as far as it is high.
        float around = u * 5 % 1, up = v * 3 % 1;
        float cloud = 0.6f * Noise(around, up, 4) + 0.3f * Noise(around, up, 10) + 0.2f * Noise(around, up, 26);
        return Vector4.Lerp(blue, Vector4.One, Maths.SmoothStep(0, 0.9f, (cloud - 0.55f) * 3 * MathF.Sin(MathF.PI * MathF.Sqrt(v))));
    });

    public static Texture Water() => Paint("water", 64, (u, v) =>
        Vector4.Lerp(new(0.20f, 0.50f, 0.68f, 1), new(0.62f, 0.86f, 0.94f, 1), MathF.Pow(Noise(u, v, 6), 2)));

    public static Texture Spark() => Paint("spark", 32, (u, v) =>
        new(new Vector3(MathF.Pow(Maths.Clamp01(1 - 2 * Vector2.Distance(new(u, v), new(0.5f))), 2)), 1));

    /// <summary>Four quarters: plaster and a window below, a door and roof tiles above.</summary>
    public static Texture House(int number, Color wall, Color roof) => Paint("house" + number, 256, (u, v) =>
    {
        float x = u * 2 % 1, y = v * 2 % 1;
        return (u < 0.5f, v < 0.5f) switch
        {
            (true, true) => Plaster(),
            (false, true) => Inside(x, y, 0.3f, 0.25f, 0.7f, 0.8f) ? Window() : Plaster(),
            (true, false) => Inside(x, y, 0.32f, 0, 0.68f, 0.72f) ? Shade(0.45f, 0.28f, 0.17f, x * 12 % 1 < 0.12f ? 0.6f : 1) : Plaster(),
            _ => Tiles(),
        };

        Vector4 Plaster() => x < 0.04f || x > 0.96f || y > 0.95f || y < 0.03f
            ? Shade(0.42f, 0.28f, 0.18f, 0.9f + 0.2f * Noise(x, y, 16))
            : Shade(wall.R, wall.G, wall.B, 0.92f + 0.1f * Noise(x, y, 20));
        Vector4 Window() => !Inside(x, y, 0.34f, 0.3f, 0.66f, 0.75f) || MathF.Abs(x - 0.5f) < 0.015f || MathF.Abs(y - 0.53f) < 0.015f
            ? new(0.96f, 0.93f, 0.86f, 1)
            : Vector4.Lerp(new(0.25f, 0.38f, 0.5f, 1), new(0.65f, 0.8f, 0.88f, 1), y);
        Vector4 Tiles()
        {
            var (tile, edge) = Bricks(x, y, 8, 8);
            return Shade(roof.R, roof.G, roof.B, (edge < 0.08f ? 0.7f : 0.85f) + 0.25f * Random(tile));
        }
    });

    /// <summary>Bark on the left, leaves on the right.</summary>
    public static Texture Tree(string name, Color bark, Color leaves) => Paint(name, 128, (u, v) => u < 0.5f
        ? Shade(bark.R, bark.G, bark.B, 0.75f + 0.4f * Noise(u * 8, v, 8))
        : Shade(leaves.R, leaves.G, leaves.B, 0.7f + 0.35f * Noise(u, v, 12) + 0.25f * Noise(u, v, 40)));

    public static Texture Rock(string name, Color color) => Paint(name, 64, (u, v) =>
        Shade(color.R, color.G, color.B, 0.78f + 0.25f * Noise(u, v, 5) + 0.15f * Noise(u, v, 24)));

    public static Texture Planks(string name, Color color) => Paint(name, 64, (u, v) =>
        Shade(color.R, color.G, color.B, (v * 4 % 1 < 0.1f ? 0.6f : 0.85f) + 0.3f * Noise(u * 0.3f, v * 4, 16)));

    public static Texture Stripes(string name, Color color) => Paint(name, 64, (u, v) =>
        u * 6 % 1 < 0.5f ? new(0.96f, 0.93f, 0.86f, 1) : color);

    /// <summary>A board with a letter that shows at once when something is mirrored.</summary>
    public static Texture Sign()
    {
        // The top row first, as one reads it.
        string[] letter = ["XXXX ", "X   X", "X   X", "XXXX ", "X X  ", "X  X ", "X   X"];
        return Paint("sign", 128, (u, v) =>
        {
            int column = (int)MathF.Floor((u - 0.25f) * 10), row = (int)MathF.Floor((0.85f - v) * 10);
            bool isInk = column is >= 0 and < 5 && row is >= 0 and < 7 && letter[row][column] == 'X';
            return isInk ? new(0.24f, 0.14f, 0.10f, 1) : Shade(0.87f, 0.72f, 0.48f, Inside(u, v, 0.05f, 0.05f, 0.95f, 0.95f) ? 0.9f + 0.2f * Noise(u * 0.2f, v, 20) : 0.6f);
        });
    }

    /// <summary>Small things to carry: five shapes in eight colours, 40 pictures in all.</summary>
    public static Texture Item(int number)
    {
        float turn = number % 8 / 8f;
        var color = new Vector4(Hue(turn), Hue(turn + 0.67f), Hue(turn + 0.33f), 1);
        return PaintFlat("item" + number, 32, (u, v) =>
        {
            float x = u * 2 - 1, y = v * 2 - 1, away = MathF.Sqrt(x * x + y * y);
            float depth = (number / 8) switch
            {
                0 => 0.98f - MathF.Abs(x) - MathF.Abs(y) * 0.9f, // gem
                1 => 0.86f - away, // coin
                2 => MathF.Max(0.72f - MathF.Sqrt(x * x + (y + 0.25f) * (y + 0.25f)), MathF.Min(0.28f - MathF.Abs(x), 0.9f - y)), // bottle
                3 => 0.66f + 0.26f * MathF.Cos(5 * MathF.Atan2(x, y)) - away, // star
                _ => MathF.Min(0.88f - MathF.Abs(y), 0.7f - MathF.Abs(x)), // book
            };
            float light = 0.75f + 0.5f * Maths.Clamp01(depth * 1.6f) + 0.25f * (y - x);
            return depth < 0 ? default : (color * (depth < 0.1f ? 0.45f : light)) with { W = Maths.Clamp01(depth * 24) };
        });

        static float Hue(float t) => 0.62f + 0.30f * MathF.Cos(MathF.Tau * t);
    }

    /// <summary>A panel with round corners for <see cref="Gui.NinePart"/>; the border is 8 wide.</summary>
    public static Texture Panel(Color inside, Color edge) => PaintFlat("panel", 24, (u, v) =>
    {
        // How far inside of the rounded edge a pixel lies.
        var corner = Vector2.Max(Vector2.Abs(new Vector2(u, v) * 24 - new Vector2(12)) - new Vector2(5), Vector2.Zero);
        float depth = 7 - corner.Length();
        return Color.Lerp(edge, inside, depth - 1.2f).WithAlpha((depth < 2 ? edge.A : inside.A) * Maths.Clamp01(depth + 0.5f));
    });

    static Vector4 Shade(float r, float g, float b, float light) => new(r * light, g * light, b * light, 1);

    static bool Inside(float x, float y, float left, float bottom, float right, float top) => x > left && x < right && y > bottom && y < top;

    /// <summary>Which brick a place lies on, and how far it is from the brick's edge, where 0.5 is the middle.</summary>
    static (int Brick, float Edge) Bricks(float u, float v, int columns, int rows)
    {
        int row = (int)(v * rows);
        float x = u * columns + row % 2 * 0.5f, y = v * rows % 1;
        int column = (int)x % columns;
        x %= 1;
        return (row * columns + column, MathF.Min(MathF.Min(x, 1 - x), MathF.Min(y, 1 - y)));
    }

    /// <summary>Soft spots from 0 to 1, so many along each side; the picture's edges fit together.</summary>
    static float Noise(float u, float v, int spots)
    {
        float x = u * spots, y = v * spots;
        int left = (int)x, bottom = (int)y;
        x = Maths.SmoothStep(0, 1, x - left);
        y = Maths.SmoothStep(0, 1, y - bottom);
        return Maths.Lerp(Maths.Lerp(At(0, 0), At(1, 0), x), Maths.Lerp(At(0, 1), At(1, 1), x), y);

        float At(int right, int up) => Random((left + right) % spots * 7919 + (bottom + up) % spots * 104729 + spots);
    }

    static float Random(int number)
    {
        uint mixed = (uint)number * 2654435761;
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return (mixed >> 8) / (float)(1 << 24);
    }
}

/*
 * Paints the ring's textures from formulas and keeps them by name. Each picture hands Picture a
 * function from u and v, both between 0 and 1, to a colour; Paint runs it for all pixels when no
 * living texture has that name. Light is painted in through Shade, so faces that look different
 * ways need pictures of their own. Several formulas repeat measures of DuelRing in tiles, and both
 * sides must change together.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The pictures of the ring, painted when it is first built and lit by a sun of its own.</summary>
static class DuelRingArt
{
    /// <summary>
    /// Has length 1, as the dot product in Shade needs. It points up, west and a little south; a
    /// face turned away from it gets 0.5 / 0.894 = 0.56.
    /// </summary>
    static readonly Vector3 toLight = new(-0.57880956f, -0.20935665f, 0.7881302f);
    static readonly Vector3 gold = new(0.95f, 0.74f, 0.3f);
    static readonly Dictionary<string, Texture> painted = [];

    public static Texture Carpet => Picture("carpet", 512, 512, Weave, repeats: false);
    public static Texture Post => Picture("post", 64, 512, PaintPost);
    public static Texture Ball => Picture("ball", 64, 32, PaintBall);

    /// <summary>
    /// Face and brightness are both in the name, because Picture would otherwise return a texture
    /// painted for another case.
    /// </summary>
    public static Texture Granite(char face, float brightness) => Picture($"gran{face}{brightness}", 128, 128, (u, v) =>
    {
        float grey = (Grain(u, v, 9) * 0.75f + Grain(u, v, 41) * 0.25f) * 0.16f + 0.26f;
        return new Vector3(grey * 1.05f, grey, grey * 0.95f) * Shade(FaceOf(face)) * brightness;
    });

    public static Texture Masonry(char face) => Picture("mas" + face, 128, 64, (u, v) => Bricks(u, v) * Shade(FaceOf(face)));

    public static Texture CarpetEdge(char face) => Picture("cside" + face, 8, 8, (_, _) => new Vector3(0.55f, 0.4f, 0.12f) * Shade(FaceOf(face)));

    /// <summary>
    /// The limits are 27/32 and 5/32: five of the 32 rows at the top and five at the foot are gold.
    /// </summary>
    public static Texture Pedestal(char face) => Picture("ped" + face, 16, 32, (_, v) =>
        (face == 't' || v is > 0.84375f or < 0.15625f ? gold : new Vector3(0.06f, 0.3f, 0.12f)) * Shade(FaceOf(face)));

    public static Texture Rope(bool alongX) => Picture(alongX ? "ropeX" : "ropeY", 32, 32, (u, v) =>
    {
        var (sine, cosine) = MathF.SinCos(u * MathF.Tau);
        // Grooves lie where twist is 0, 0.5 or 1. A twist of 0.54 is 0.04 from one and gets 0.04 /
        // 0.08 * 0.45 + 0.55 = 0.775 of the light.
        float twist = (u + v) % 1, toGroove = MathF.Min(MathF.Min(twist, MathF.Abs(twist - 0.5f)), 1 - twist);
        var strand = twist < 0.5f ? new Vector3(0.78f, 0.05f, 0.06f) : new(0.94f, 0.93f, 0.9f);
        return strand * (MathF.Min(1, toGroove / 0.08f) * 0.45f + 0.55f) * Shade(alongX ? new(0, -cosine, sine) : new(cosine, 0, sine));
    });

    /// <summary>A point of a ball of radius 1: shares of the way around it and from its foot to its top.</summary>
    public static Vector3 OnBall(float around, float up)
    {
        var (sine, cosine) = MathF.SinCos(around * MathF.Tau);
        var (height, width) = MathF.SinCos((up - 0.5f) * MathF.PI);
        return new(cosine * width, sine * width, height);
    }

    /// <summary>1 for what looks up.</summary>
    public static float Shade(Vector3 normal) =>
        (MathF.Max(0, Vector3.Dot(normal, toLight)) * 0.5f + 0.5f) / (toLight.Z * 0.5f + 0.5f);

    static Vector3 FaceOf(char face) => face switch
    {
        't' => Vector3.UnitZ,
        'e' => Vector3.UnitX,
        'w' => -Vector3.UnitX,
        's' => -Vector3.UnitY,
        _ => Vector3.UnitY,
    };

    static Vector3 Bricks(float u, float v)
    {
        // Two bricks by three courses fill the picture. Odd courses shift by half a brick, 0.33.
        const float WIDTH = 1.32f, HEIGHT = 0.36f, BRICK = 0.66f, COURSE = 0.12f;
        int course = (int)(v * HEIGHT / COURSE);
        float up = v * HEIGHT % COURSE, along = (u * WIDTH + course % 2 * BRICK / 2) % BRICK;
        bool isMortar = MathF.Abs(up - COURSE / 2) > 0.053f || MathF.Abs(along - BRICK / 2) > 0.318f;
        float grey = ((Grain(u, v, 10) * 0.7f + Grain(u, v, 30) * 0.3f) * 0.4f + 0.8f) * 0.78f;
        return new Vector3(0.5f, 0.45f, 0.38f) * grey * (isMortar ? 0.45f : 1);
    }

    /// <summary>Dark red diamonds, two rings of gold in the middle, and a golden border.</summary>
    static Vector3 Weave(float u, float v)
    {
        const float HALF = 3;
        // These are tiles of the map around the ring's middle, 141 and 128, and hold only while
        // the carpet is laid from 138, 125 to 144, 131.
        float x = 138 + 6 * u, y = 125 + 6 * v, aside = MathF.Abs(x - 141), ahead = MathF.Abs(y - 128);
        float toSide = HALF - aside, toEnd = HALF - ahead, toEdge = MathF.Min(toSide, toEnd);
        // Tested before the golden border because the dark lines lie within it: 0.23 from the edge
        // is line, 0.1 is gold.
        if (MathF.Abs(toEdge - 0.045f) < 0.018f || MathF.Abs(toEdge - 0.22f) < 0.016f)
            return new(0.36f, 0.2f, 0.05f);
        if (toEdge < 0.26f)
        {
            float stitch = MathF.Cos((toSide < toEnd ? y : x) * MathF.Tau / 0.16f);
            return new Vector3(0.95f, 0.72f, 0.26f) * (((stitch * 0.5f + 0.5f) * 0.22f + 0.78f) * ((Grain(u, v, 54) - 0.5f) * 0.16f + 0.92f));
        }

        // The sum of both distances is equal along a diamond, so the cosine draws one inside the
        // other, 0.75 tiles apart.
        float diamond = MathF.Cos((aside + ahead) * MathF.Tau / 0.75f);
        float light = (Maths.Clamp01(toEdge / 0.9f) * 0.1f + 0.9f) * ((Grain(u, v, 54) - 0.5f) * 0.1f + (diamond * 0.5f + 0.5f) * 0.08f + 0.8f + (Grain(u, v, 240) - 0.5f) * 0.11f);
        var colour = new Vector3(0.4f, 0.03f, 0.038f) * light;
        float away = MathF.Sqrt(aside * aside + ahead * ahead);
        return MathF.Abs(away - 1.05f) < 0.05f || MathF.Abs(away - 0.86f) < 0.022f ? colour * 0.25f + new Vector3(0.589f, 0.4464f, 0.1612f) : colour;
    }

    static Vector3 PaintPost(float u, float v)
    {
        // Height above the floor: 0.16 to 1.62 is POST_FOOT to POST_TOP less FLOOR, so the gold
        // bands below meet the ropes. Two twists go into one turn; a whole number closes the
        // stripes at the seam.
        float height = v * 1.46f + 0.16f, twist = (2 * u + height / 0.22f) % 1;
        var colour = twist >= 0.5f ? new Vector3(0.93f, 0.92f, 0.88f) : new(0.8f, 0.06f, 0.07f);
        if (height is < 0.22f or > 1.42f and < 1.56f)
            colour = new(0.05f, 0.42f, 0.14f);
        foreach (float rope in DuelRing.Ropes)
        {
            if (MathF.Abs(height - rope) < 0.035f)
                colour = new(0.98f, 0.76f, 0.3f);
        }
        var (sine, cosine) = MathF.SinCos(u * MathF.Tau);
        return colour * Shade(new(cosine, sine, 0));
    }

    static Vector3 PaintBall(float u, float v)
    {
        var normal = OnBall(u, v);
        return new Vector3(0.98f, 0.76f, 0.3f) * Shade(normal) + new Vector3(MathF.Pow(MathF.Max(0, Vector3.Dot(normal, toLight)), 24) * 0.5f);
    }

    static float Grain(float u, float v, int fine) => PaintedNoise.Clouds(u, v, fine, 1);

    /// <summary>Asks for the colour of each pixel. It is kept: the next map load needs it again, perhaps before this one has ended.</summary>
    static Texture Picture(string name, int width, int height, Func<float, float, Vector3> colour, bool repeats = true)
    {
        // Painting happens under the lock, so a second caller waits for the texture instead of
        // painting it again. A colour function must not ask for a picture itself: on another
        // thread of Paint's loop it would wait for this lock forever.
        lock (painted)
            return painted.TryGetValue(name, out var known) && known.Alive() ? known : painted[name] = Paint(name, width, height, colour, repeats);
    }

    static Texture Paint(string name, int width, int height, Func<float, float, Vector3> colour, bool repeats)
    {
        var texture = new Texture(width, height, mipmaps: true) { Name = name, WrapX = repeats ? TextureWrap.Repeat : TextureWrap.Clamp, Anisotropy = 2 };
        byte[] pixels = texture.Pixels;
        // Rows run in parallel, which works because each writes only its own bytes and the colour
        // functions share no changing state.
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                var light = colour((x + 0.5f) / width, (y + 0.5f) / height) * 255;
                int at = (x + y * width) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (ToByte(light.X), ToByte(light.Y), ToByte(light.Z), 255);
            }
        });
        return texture;

        // The cast cuts off, so half is added to round: 127.5 becomes 128. Light above 1, as in
        // the ball's highlight, stops at 255.
        static byte ToByte(float light) => (byte)Maths.Clamp(light + 0.5f, 0, 255);
    }
}

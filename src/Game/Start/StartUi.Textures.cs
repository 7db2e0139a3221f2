/*
 * Makes the kit's gradients and white discs in code and keeps them for later calls. Each request
 * first asks whether the kept texture is still Alive and builds it again if not, so callers should
 * ask each time and not hold on to a texture.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class StartUi
{
    static readonly Dictionary<(Color, Color), Texture> gradients = [];
    static Texture? glow, circle;

    public static Texture? Logo => BuiltInPictures.Get("UI/logo_orvane_online_v2");

    /// <summary>White, strongest in the middle.</summary>
    public static Texture Glow() => glow.Alive() ? glow : glow = Disc("glow", d => MathF.Pow(1 - Maths.Clamp01(d / 32), 2.2f));

    /// <summary>A white disc with a soft edge.</summary>
    public static Texture Circle() => circle.Alive() ? circle : circle = Disc("circle", d => Maths.Clamp01(32 - d));

    static Texture Grad(Color top, Color bottom)
    {
        if (gradients.TryGetValue((top, bottom), out var known) && known.Alive())
            return known;

        var texture = new Texture(1, 32) { Name = "gradient", Wrap = TextureWrap.Clamp };
        // Dividing by 31 gives row 0 exactly the bottom colour and row 31 exactly the top one.
        for (int row = 0; row < 32; row++)
            Put(texture, row, Vector4.Lerp(bottom, top, row / 31f));
        return gradients[(top, bottom)] = texture;
    }

    static Texture Disc(string name, Func<float, float> alphaAt)
    {
        var texture = new Texture(64, 64) { Name = name, Wrap = TextureWrap.Clamp };
        for (int y = 0; y < 64; y++)
        {
            // 31.5 is the middle of pixels 0 to 63. The corners lie about 44.5 away, where both
            // alpha functions clamp to 0.
            for (int x = 0; x < 64; x++)
                Put(texture, y * 64 + x, Color.White.WithAlpha(alphaAt(Vector2.Distance(new(x, y), new(31.5f, 31.5f)))));
        }
        return texture;
    }

    static void Put(Texture texture, int pixel, Color color) =>
        BitConverter.TryWriteBytes(texture.Pixels.AsSpan(pixel * 4), color.ToRgba());
}

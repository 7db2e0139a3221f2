/*
 * Gives shaders a repeating grain texture, with its strength, tiling and the distances between
 * which it applies. Enter tells the numbers at once; the texture follows through Prepare if none
 * is alive yet, and is then kept for later entries.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A fine grain on the ground and on things near the eye.</summary>
sealed class Grain : Ambience
{
    static readonly ValueId isOn = "_HasGrain", look = "_Grain", picture = "_GrainTex";

    static Texture? painted;

    /// <summary>
    /// A strength of practically zero counts as not wished for at all.
    /// </summary>
    protected override Section Wish => EnhancedGraphics.Wish("detail") is var wish && StrengthOf(wish) > 0.001f ? wish : Section.None;

    protected override void Enter()
    {
        float near = Settings.Number("near", 1600, 0, 10_000);
        Tell(isOn, 1);
        // Far stays at least 1 beyond near: with near at 5000 and far at 3000, 5001 is told.
        Tell(look, new Vector4(StrengthOf(Settings), Settings.Number("tile", 0.35f, 0.02f, 40), near, MathF.Max(Settings.Number("far", 3000, 1, 20_000), near + 1)));
        if (painted.Alive())
            Tell(picture, painted);
        else
            Prepare(Paint, made => Tell(picture, painted = made));
    }

    static float StrengthOf(Section settings) => settings.Number("strength", 0.45f, 0, 1);

    /// <summary>Grey, lighter and darker than the middle by about as much, in several sizes.</summary>
    static Texture Paint()
    {
        const int SIDE = 256;
        var texture = new Texture(SIDE, SIDE, mipmaps: true, singleChannel: true) { Name = "ryn_detail", Filter = TextureFilter.Trilinear, Anisotropy = 2 };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            float u = (float)(i % SIDE) / SIDE, v = (float)(i / SIDE) / SIDE;
            float grain = PaintedNoise.Clouds(u, v, 24, 4, 7) - 0.5f + 0.35f * (PaintedNoise.Clouds(u, v, 128, 1, 3) - 0.5f);
            // Clouds of 0.7 and 0.5 give 128 + 0.2 * 170 = 162; the clamp keeps the cast to a byte
            // from wrapping.
            texture.Pixels[i] = (byte)Maths.Clamp(128 + grain * 170, 0, 255);
        }
        return texture;
    }
}

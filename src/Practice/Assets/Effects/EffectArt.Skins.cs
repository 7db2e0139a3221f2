/*
 * Paints the textures that wrap effect models: rock and ice, bands of flame and wind, trails,
 * feathers and glowing cracks. EffectModels.Make calls Skins before it writes its models, and
 * GroundMarks refers to several of these files by name. Nearly all are light on black, built from
 * noise that is shaped by Rise and coloured by Heat, Glare or a fixed tint. Save puts bare names
 * under Effect/ and adds the extension, so a name changed here must change in the models too.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>What the models of effects are covered with.</summary>
    public static void Skins(AssetFolder assets, int seed)
    {
        assets.Paint("Effect/pedrusco.jpg", Surfaces.Rock(new(118, 106, 96), seed));
        assets.Write("Effect/hielo.jpg", Picture.Paint(SIDE, SIDE, (u, v) =>
        {
            // Where near and second are equal, Rise(0.1f, 0, ...) gives 1 and the edge lights up;
            // once they differ by 0.1 it gives 0.
            var (near, second, id) = Noise.Cells(u, v, 5, seed);
            // Dark, since most ice is drawn as light; its edges glitter.
            return Palette.Mix(new(10, 40, 92), new(150, 214, 255), 0.1f + 0.3f * id + 0.65f * Rise(0.1f, 0, second - near) - 0.2f * near).ToVector();
        }).Jpeg());
        // The floor of 0.35 is the point where Glare begins to add white, so thin cloud keeps the
        // pure hue.
        Save(assets, "espectro", Shine((x, y) => Glare(new(120, 150, 230), 0.35f + 0.5f * MathF.Pow(Noise.Clouds(x * 0.5f + 0.5f, y * 0.5f + 0.5f, 5, seed, 4), 2))));

        // Bands that go around without a seam: flames above a bright foot, and slanting wind.
        Save(assets, "velo", Picture.Paint(128, SIDE, (u, v) =>
        {
            // A flame ends where high reaches 0.9 * lick: with lick at 0.5 it is gone at 0.45 of
            // the height. The last Rise darkens the lowest 6 percent, so the foot has no hard rim.
            float high = 1 - v, lick = Noise.Clouds(u, v * 0.35f, 8, seed, 4);
            return new(Grey(Rise(0.15f + 0.9f * lick, 0.1f, high + 0.15f) * (0.35f + 0.65f * MathF.Pow(v, 1.5f)) * Rise(1, 0.94f, v)), 1);
        }));
        Save(assets, "velo-fuego", Picture.Paint(128, SIDE, (u, v) =>
        {
            // Warmth peaks at 0.7, which Heat turns into yellow, so this band does not burn out to
            // white.
            float high = 1 - v, lick = Noise.Clouds(u, v * 0.35f, 8, seed + 5, 4);
            return new(Heat(Rise(0.15f + 0.9f * lick, 0.1f, high + 0.15f) * (0.2f + 0.5f * MathF.Pow(v, 1.5f)) * Rise(1, 0.94f, v)), 1);
        }));
        Save(assets, "sello-fuego", Drawn(CIRCLE, canvas => Seal(canvas, new(255, 110, 30), 6, seed)));
        Save(assets, "velo-azul", Picture.Paint(128, SIDE, (u, v) =>
        {
            float lick = Noise.Clouds(u, v * 0.35f, 8, seed + 3, 4);
            return new(new Vector3(0.2f, 0.42f, 0.9f) * (Rise(0.15f + 0.9f * lick, 0.1f, 1.15f - v) * MathF.Pow(v, 1.5f) * Rise(1, 0.94f, v)), 1);
        }));
        Save(assets, "remolino", Picture.Paint(128, 128, (u, v) =>
        {
            // Folding the noise around 0.5 makes threads: 0.5 gives 1, while 0.6 gives 0.8, which
            // the fourth power cuts to 0.41. Adding half of v slants them without changing the
            // period along u.
            float thread = 1 - MathF.Abs(Noise.Clouds(u + v * 0.5f, v * 1.5f, 4, seed + 2, 4) * 2 - 1);
            return new(Glare(new(210, 225, 255), MathF.Pow(thread, 4) * 0.9f * MathF.Sin(v * MathF.PI)), 1);
        }));
        Save(assets, "rafaga", Picture.Paint(SIDE, 128, (u, v) =>
        {
            float thread = 1 - MathF.Abs(Noise.Clouds(u, v * 0.2f, 8, seed + 4, 4) * 2 - 1);
            return new(new Vector3(0.36f, 0.44f, 0.62f) * (MathF.Pow(thread, 5) * MathF.Pow(MathF.Sin(v * MathF.PI), 2)), 1);
        }));
        Save(assets, "llama_R", Shine((x, y) => Heat(Tongue(x, y, 1.05f, seed + 9))));

        Save(assets, "estela-fuego", Tail(new(255, 120, 40)));
        Save(assets, "pluma-fuego", Streak((along, across) =>
        {
            // The outline is about 0.45 wide at the head, widest near along = 0.3, and closes
            // towards the tail. Taking the absolute value of across bends the 14 barbs into a V
            // around the shaft.
            float edge = 0.9f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along * 0.97f + 0.03f, 0.6f)), 0.7f), barb = 0.6f + 0.4f * MathF.Sin((along * 14 + MathF.Abs(across)) * MathF.Tau);
            return Heat((0.16f + 0.12f * barb) * Rise(edge, edge * 0.7f, MathF.Abs(across)) + 0.3f * Core(across, 0.12f) * Rise(0, 0.1f, along));
        }));
        Save(assets, "pluma-hueso", Picture.Paint(SIDE, SIDE, (u, v) => Palette.Mix(new(112, 74, 34), new(236, 190, 104), Noise.Clouds(u, v * 3, 4, seed + 11, 4)).ToVector()));
        Save(assets, "estela-verde", Tail(new(90, 230, 90)));
        Save(assets, "estela-azul", Tail(new(80, 150, 255)));

        // The game lights these up to several times their brightness.
        var ember = new Vector4(0.5f, 0.2f, 0.08f, 1);
        // The cracks are drawn in white so that the multiplication by ember alone sets their
        // colour.
        Save(assets, "grieta", Drawn(128, canvas => Cracks(canvas, SKColors.White, seed)).Times((_, _) => ember));
        Save(assets, "grieta-fuego", Drawn(128, canvas => Cracks(canvas, SKColors.White, seed + 1)).Times((_, _) => ember with { Y = 0.09f, Z = 0.03f }));
        Save(assets, "grieta-larga", Picture.Paint(SIDE, 128, (u, v) =>
        {
            // The bend depends on v only, so a whole row shifts together. The divisor falls from 1
            // in the middle to 0.2 at both ends, which narrows the crack there to a fifth and
            // never reaches 0.
            float bend = (Noise.Smooth(0.5f, v * 0.9f, 9, seed) - 0.5f) * 0.9f, across = (u * 2 - 1 - bend) / (0.2f + 0.8f * MathF.Sin(v * MathF.PI));
            return new(ember.AsVector3() * ((1.1f * Core(across, 0.12f) + 0.3f * Core(across, 0.5f)) * Rise(0, 0.1f, v) * Rise(1, 0.9f, v) * Rise(1, 0.8f, MathF.Abs(u * 2 - 1))), 1);
        }));
    }

    /// <summary>Pointed at its end, with a bright head on the left.</summary>
    static Picture Tail(SKColor colour) => Streak((along, across) =>
        Glare(colour, (1.1f * Core(across, 0.5f * (1 - along) + 0.02f) + 0.4f * Core(across, 0.9f * (1 - along) + 0.02f)) * Rise(0, 0.06f, along) * (1 - along * 0.6f)));
}

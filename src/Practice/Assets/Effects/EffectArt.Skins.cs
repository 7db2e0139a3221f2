using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

static partial class EffectArt
{
    /// <summary>What the models of effects are covered with.</summary>
    public static void Skins(AssetFolder assets, int seed)
    {
        assets.Paint("Effect/pedrusco.jpg", Surfaces.Rock(new(118, 106, 96), seed));
        assets.Paint("Effect/hielo.jpg", Picture.Paint(SIDE, SIDE, (u, v) =>
        {
            var (near, second, id) = Noise.Cells(u, v, 5, seed);
            return Palette.Mix(new(70, 140, 210), new(236, 250, 255), 0.25f + 0.45f * id + 0.5f * Rise(0.12f, 0, second - near) - 0.3f * near).ToVector();
        }));
        Save(assets, "espectro", Shine((x, y) => Glare(new(120, 150, 230), 0.35f + 0.5f * MathF.Pow(Noise.Clouds(x * 0.5f + 0.5f, y * 0.5f + 0.5f, 5, seed, 4), 2))));

        // Bands that go around without a seam: flames above a bright foot, and slanting wind.
        Save(assets, "velo", Picture.Paint(128, SIDE, (u, v) =>
        {
            float high = 1 - v, lick = Noise.Clouds(u, v * 0.35f, 8, seed, 4);
            return new(Grey(Rise(0.15f + 0.9f * lick, 0.1f, high + 0.15f) * (0.35f + 0.65f * MathF.Pow(v, 1.5f)) * Rise(1, 0.94f, v)), 1);
        }));
        Save(assets, "remolino", Picture.Paint(128, 128, (u, v) =>
        {
            float thread = 1 - MathF.Abs(Noise.Clouds(u + v * 0.5f, v * 1.5f, 4, seed + 2, 4) * 2 - 1);
            return new(Glare(new(210, 225, 255), MathF.Pow(thread, 4) * 0.9f * MathF.Sin(v * MathF.PI)), 1);
        }));
        Save(assets, "llama_R", Shine((x, y) => Heat(Tongue(x, y, 1.05f, seed + 9))));

        Save(assets, "estela-fuego", Tail(new(255, 120, 40)));
        Save(assets, "pluma-fuego", Streak((along, across) =>
        {
            float edge = 0.9f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along * 0.97f + 0.03f, 0.6f)), 0.7f), barb = 0.6f + 0.4f * MathF.Sin((along * 14 + MathF.Abs(across)) * MathF.Tau);
            return Heat((0.3f + 0.14f * barb) * Rise(edge, edge * 0.7f, MathF.Abs(across)) + 0.35f * Core(across, 0.12f) * Rise(0, 0.1f, along));
        }));
        Save(assets, "estela-verde", Tail(new(90, 230, 90)));
        Save(assets, "estela-azul", Tail(new(80, 150, 255)));

        Save(assets, "grieta", Drawn(128, canvas => Cracks(canvas, new(200, 190, 220), seed)));
        Save(assets, "grieta-fuego", Drawn(128, canvas => Cracks(canvas, new(255, 90, 30), seed + 1)));
        Save(assets, "grieta-larga", Picture.Paint(SIDE, 128, (u, v) =>
        {
            float bend = (Noise.Smooth(0.5f, v * 0.9f, 9, seed) - 0.5f) * 0.9f, across = (u * 2 - 1 - bend) / (0.2f + 0.8f * MathF.Sin(v * MathF.PI));
            return new(Glare(new(255, 200, 170), (1.3f * Core(across, 0.16f) + 0.35f * Core(across, 0.6f)) * Rise(0, 0.1f, v) * Rise(1, 0.9f, v) * Rise(1, 0.8f, MathF.Abs(u * 2 - 1))), 1);
        }));
    }

    /// <summary>Pointed at its end, with a bright head on the left.</summary>
    static Picture Tail(SKColor colour) => Streak((along, across) =>
        Glare(colour, (1.1f * Core(across, 0.5f * (1 - along) + 0.02f) + 0.4f * Core(across, 0.9f * (1 - along) + 0.02f)) * Rise(0, 0.06f, along) * (1 - along * 0.6f)));
}

/*
 * Emits fading particles singly, as a widening ring or as a rising column. Column scatters its
 * stars and then calls Ring for the glow at its foot; nothing is kept here between calls.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Small clouds, alone or in order.</summary>
static class Puffs
{
    /// <summary>Coloured smoke that rises slowly.</summary>
    public static void Smoke(GamePoint place, Color color, float scale, int life) => Emit(new(Sheets.Smoke, life)
    {
        Place = place, Speed = (Whole(-2, 2), Whole(-2, 2), 1.5f + Whole(3)), Scale = scale, Grows = 0.03f,
        Turn = Whole(360), Spins = 2, Color = color.WithAlpha(1), Fades = true,
    });

    /// <summary>A ring that widens.</summary>
    public static void Ring(GamePoint place, float speed, int count, Sheet sheet, Color color, float scale, int life)
    {
        for (int i = 0; i < count; i++)
        {
            // Even steps around the circle: a count of 10 puts them 36 degrees apart. Place and
            // speed use the same sine and cosine, so the ring stays round as it widens. With a
            // count of 0 the loop never runs.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / count);
            Emit(new(sheet, life)
            {
                Place = place + (sine * 30, cosine * 30, 0), Speed = (sine * speed, cosine * speed, 0),
                Scale = scale, Turn = Whole(360), Color = color, Fades = true,
            });
        }
    }

    /// <summary>Stars that rise around somebody, out of a ring.</summary>
    public static void Column(GamePoint place, Color color, int count, float radius)
    {
        for (int i = 0; i < count; i++)
        {
            // Chance angles here, unlike in Ring, so stars may bunch together.
            var (sine, cosine) = MathF.SinCos(Whole(360) * Maths.DegreesToRadians);
            Emit(new(Sheets.Shiny5, Whole(20, 30))
            {
                Place = place + (sine * radius, cosine * radius, Whole(30)), Speed = (0, 0, Whole(4, 9)),
                FullLife = 30, Scale = 0.5f, Turn = Whole(360), Spins = 6, Color = color, Fades = true,
            });
        }
        // This ring starts 30 units out with 10 lights, whatever radius and count the column has.
        Ring(place + (0, 0, 10), 6, 10, Sheets.Light, color * 0.7f, 0.9f, 14);
    }
}

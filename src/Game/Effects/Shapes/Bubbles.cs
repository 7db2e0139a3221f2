/*
 * Emits bubbles that share one motion, by which Count finds them again among all particles.
 */
using static Orvane.Effect;

namespace Orvane;

/// <summary>Bubbles that dance upwards through water.</summary>
static class Bubbles
{
    static readonly Motion rise = static (ref one) =>
    {
        one.Frame++;
        one.Place += new GamePoint(Whole(-10, 10), Whole(-10, 10), Whole(10, 30)) * (one.Scale * 2.5f);
    };

    /// <summary>
    /// Must stay below rise: static fields are set in the order of the text, and Motion would
    /// otherwise be null.
    /// </summary>
    static readonly Particle bubble = new(Sheets.Drop, 0) { FullLife = 40, Motion = rise };

    /// <summary>How many there are now.</summary>
    public static int Count => Particles.CountOf(rise);

    public static void Let(GamePoint place, float size = 1) => Emit(bubble with { Place = place, Life = Whole(30, 40), Scale = Whole(4, 10) * 0.12f * size });
}

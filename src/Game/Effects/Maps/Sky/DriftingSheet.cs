using Orvane.Engine;

namespace Orvane;

/// <summary>One of many flat clouds that fill a square around the hero. Wherever one leaves it, it comes in again on the other side.</summary>
record struct DriftingSheet(GamePoint Place, float Size, float Turn, float Spin, float Strength)
{
    /// <summary>Somewhere in the square of this half side.</summary>
    public static DriftingSheet Within(float radius, float size, float smallest, float largest) => new(
        View.Focus + (Effect.Real(-radius, radius), Effect.Real(-radius, radius), 0), size * Effect.Real(smallest, largest),
        Effect.Real(0, 360), Effect.Real(-1, 1), Effect.Real(0.6f, 1));

    /// <summary>The wind carries it so far in this tick. The hero's own way doesn't move it.</summary>
    public void Drift(GamePoint way, float radius)
    {
        var offset = Place + way - View.Focus;
        Place = View.Focus + (Maths.Repeat(offset.X + radius, 2 * radius) - radius, Maths.Repeat(offset.Y + radius, 2 * radius) - radius, 0);
    }

    /// <summary>How much of it is left so far from the hero: nothing at the edge.</summary>
    public readonly float Share(float radius) => 1 - Maths.Clamp01((Place.Along(View.Focus) / radius - 0.6f) / 0.4f);
}

using Orvane.Engine;

namespace Orvane;

/// <summary>One of many flat clouds that fill a square around the hero. The wind moves them through it, and on the other side they come in again.</summary>
readonly record struct DriftingSheet(GamePoint Start, float Size, float Turn, float Spin, float Strength)
{
    /// <summary>Somewhere in the square of this half side.</summary>
    public static DriftingSheet Within(float radius, float size, float smallest, float largest) => new(
        (Effect.Real(-radius, radius), Effect.Real(-radius, radius), 0), size * Effect.Real(smallest, largest),
        Effect.Real(0, 360), Effect.Real(-1, 1), Effect.Real(0.6f, 1));

    /// <summary>How far it is from the hero after the wind has carried it so far, and how much of it is left there: nothing at the edge.</summary>
    public (GamePoint Offset, float Share) After(GamePoint way, float radius)
    {
        var offset = new GamePoint(Maths.Repeat(Start.X + way.X + radius, 2 * radius) - radius, Maths.Repeat(Start.Y + way.Y + radius, 2 * radius) - radius, 0);
        return (offset, 1 - Maths.Clamp01((offset.Length / radius - 0.6f) / 0.4f));
    }
}

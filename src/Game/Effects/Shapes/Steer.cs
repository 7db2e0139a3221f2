using Orvane.Engine;

namespace Orvane;

/// <summary>How things turn to where they want to go: only so many degrees at a time.</summary>
static class Steer
{
    /// <summary>Turns a heading, with its pitch, towards a target, and tells how far away that is.</summary>
    public static float Towards(GamePoint from, ref Angles heading, GamePoint target, float most)
    {
        var way = target - from;
        float yaw = MathF.Atan2(way.X, -way.Y) * Maths.RadiansToDegrees;
        float pitch = -MathF.Atan2(way.Z, MathF.Max(from.Along(target), 1)) * Maths.RadiansToDegrees;
        heading.Z = Step(heading.Z, yaw, most);
        heading.X = Step(heading.X, pitch, most);
        return way.Length;
    }

    /// <summary>A single angle, 0 up to 360.</summary>
    public static float Turned(float angle, float wanted, float most) => Maths.Repeat(Step(angle, wanted, most), 360);

    static float Step(float angle, float wanted, float most) =>
        Maths.DeltaAngle(angle, wanted) is var delta && MathF.Abs(delta) <= most ? wanted : angle + MathF.CopySign(most, delta);
}

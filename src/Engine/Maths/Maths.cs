using System.Numerics;

namespace Orvane.Engine;

/// <summary>Small numeric rules that the whole game shares.</summary>
public static class Maths
{
    public const float DegreesToRadians = MathF.PI / 180;
    public const float RadiansToDegrees = 180 / MathF.PI;

    /// <summary>Never throws: with the minimum above the maximum, the minimum wins for what lies below it.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;
    public static float Clamp01(float value) => value < 0 ? 0 : value > 1 ? 1 : value;

    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float InverseLerp(float a, float b, float value) => a == b ? 0 : Clamp01((value - a) / (b - a));

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    public static float SmoothStep(float a, float b, float t)
    {
        t = Clamp01(t);
        return a + (b - a) * (t * t * (3 - 2 * t));
    }

    /// <summary>Wraps into 0 (included) to length (not included), also for negative values.</summary>
    public static float Repeat(float value, float length)
    {
        // Just below a multiple, rounding can give the length itself.
        float rest = value - MathF.Floor(value / length) * length;
        return rest > 0 && rest < length ? rest : 0;
    }

    /// <summary>The shortest way from one angle to another, in degrees from -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float delta = Repeat(to - from, 360);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>Half to even, as everywhere in the game.</summary>
    public static int Round(float value) => (int)MathF.Round(value);

    /// <summary>A vector shorter than 0.00001 has no direction and gives zero.</summary>
    public static Vector3 Normalised(this Vector3 v)
    {
        float length = v.Length();
        return length > 0.00001f ? v / length : Vector3.Zero;
    }

    public static Vector2 Normalised(this Vector2 v)
    {
        float length = v.Length();
        return length > 0.00001f ? v / length : Vector2.Zero;
    }
}

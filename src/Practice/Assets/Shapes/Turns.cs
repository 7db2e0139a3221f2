using System.Numerics;

namespace Orvane.Practice;

/// <summary>Turns as the files write them: three angles, the one about x acting first, then y, then z.</summary>
static class Turns
{
    public static Quaternion Degrees(float x, float y, float z) =>
        About(Vector3.UnitZ, z) * About(Vector3.UnitY, y) * About(Vector3.UnitX, x);

    /// <summary>The three angles in radians.</summary>
    public static Vector3 Angles(Quaternion turn)
    {
        var x = Vector3.Transform(Vector3.UnitX, turn);
        var y = Vector3.Transform(Vector3.UnitY, turn);
        var z = Vector3.Transform(Vector3.UnitZ, turn);
        float pitch = MathF.Asin(Math.Clamp(-x.Z, -1, 1));
        // Straight up or down only the sum of the other two counts.
        return MathF.Abs(x.Z) > 0.99999f
            ? new(MathF.Atan2(-z.Y, y.Y), pitch, 0)
            : new(MathF.Atan2(y.Z, z.Z), pitch, MathF.Atan2(x.Y, x.X));
    }

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}

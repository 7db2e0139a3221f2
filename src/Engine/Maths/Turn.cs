using System.Numerics;

namespace Orvane.Engine;

/// <summary>Makes rotations for the left-handed world: a positive turn about y takes +z towards +x.</summary>
public static class Turn
{
    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(axis.Normalised(), degrees * Maths.DegreesToRadians);

    /// <summary>Angles in degrees, applied about z first, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        About(Vector3.UnitY, y) * About(Vector3.UnitX, x) * About(Vector3.UnitZ, z);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The angles that <see cref="Euler(Vector3)"/> takes, each from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, q);
        var right = Vector3.Transform(Vector3.UnitX, q);
        var up = Vector3.Transform(Vector3.UnitY, q);
        float x = MathF.Asin(Maths.Clamp(-forward.Y, -1, 1));
        float y, z;
        if (MathF.Abs(forward.Y) < 0.9999995f)
        {
            y = MathF.Atan2(forward.X, forward.Z);
            z = MathF.Atan2(right.Y, up.Y);
        }
        else
        {
            // Looking straight up or down: y and z turn about the same line, so all of it goes to y.
            y = MathF.Atan2(-right.Z, right.X);
            z = 0;
        }
        return new(Degrees(x), Degrees(y), Degrees(z));
    }

    /// <summary>Turns +z towards the direction, with +y as close to up as possible.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        var forward = direction.Normalised();
        if (forward == Vector3.Zero)
            return Quaternion.Identity;

        var right = Vector3.Cross(up, forward).Normalised();
        if (right == Vector3.Zero)
            return Between(Vector3.UnitZ, forward);

        var realUp = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            realUp.X, realUp.Y, realUp.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    public static Quaternion Look(Vector3 direction) => Look(direction, Vector3.UnitY);

    /// <summary>The shortest turn from one direction to the other.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = from.Normalised();
        to = to.Normalised();
        float dot = Vector3.Dot(from, to);
        if (dot < -0.99999f)
        {
            var side = Vector3.Cross(Vector3.UnitX, from).Normalised();
            if (side == Vector3.Zero)
                side = Vector3.UnitY;
            return Quaternion.CreateFromAxisAngle(side, MathF.PI);
        }
        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new Quaternion(axis, 1 + dot));
    }

    static float Degrees(float radians) => Maths.Repeat(radians * Maths.RadiansToDegrees, 360);
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A place or a way in the units of the game's data: x and y lie on the ground, z points up, a tile is 100 wide.
/// Three numbers in brackets are one.
/// </summary>
record struct GamePoint(float X, float Y, float Z)
{
    public static implicit operator GamePoint((float X, float Y, float Z) p) => new(p.X, p.Y, p.Z);

    public static GamePoint operator +(GamePoint a, GamePoint b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static GamePoint operator -(GamePoint a, GamePoint b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static GamePoint operator -(GamePoint a) => new(-a.X, -a.Y, -a.Z);
    public static GamePoint operator *(GamePoint a, float factor) => new(a.X * factor, a.Y * factor, a.Z * factor);
    public static GamePoint operator /(GamePoint a, float divisor) => new(a.X / divisor, a.Y / divisor, a.Z / divisor);

    public static GamePoint Of(Vector3 engine) => new(engine.X, engine.Z, engine.Y);
    public static GamePoint Of(SceneObject thing) => Of(thing.Position);

    public readonly Vector3 ToEngine() => new(X, Z, Y);

    public readonly float Length => MathF.Sqrt(X * X + Y * Y + Z * Z);

    /// <summary>How far it is on the ground, whatever the heights.</summary>
    public readonly float Along(GamePoint b) => MathF.Sqrt((b.X - X) * (b.X - X) + (b.Y - Y) * (b.Y - Y));
    public readonly float Distance(GamePoint b) => (b - this).Length;

    /// <summary>The heading of somebody here who looks there, 0 up to 360.</summary>
    public readonly float HeadingTo(GamePoint b) => RynSpace.CreateAngle(X, Y, b.X, b.Y);

    /// <summary>The same way with length 1; nowhere for a way without length.</summary>
    public readonly GamePoint Direction() => Length is > 0.00001f and var length ? this / length : default;

    public readonly GamePoint WithZ(float z) => this with { Z = z };
}

/// <summary>Three degrees, about x first, then y, then z. A single number is a heading, which turns about z.</summary>
record struct Angles(float X, float Y, float Z)
{
    public static implicit operator Angles((float X, float Y, float Z) a) => new(a.X, a.Y, a.Z);
    public static implicit operator Angles(float heading) => new(0, 0, heading);

    public static Angles operator +(Angles a, Angles b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public readonly Quaternion ToEngine() => RynSpace.ToEngine(new(X, Y, Z));

    /// <summary>The way, turned by these angles. Ahead of a figure is (0, -distance, 0).</summary>
    public readonly GamePoint Turned(GamePoint way)
    {
        if (X == 0 && Y == 0)
        {
            var (sine, cosine) = MathF.SinCos(Z * Maths.DegreesToRadians);
            return new(way.X * cosine - way.Y * sine, way.X * sine + way.Y * cosine, way.Z);
        }
        var radians = new Vector3(X, Y, Z) * Maths.DegreesToRadians;
        var turned = Vector3.Transform(new Vector3(way.X, way.Y, way.Z), SmdModelLoader.RynRotation(radians.X, radians.Y, radians.Z));
        return new(turned.X, turned.Y, turned.Z);
    }
}

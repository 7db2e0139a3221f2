using System.Numerics;

namespace Orvane.Engine;

/// <summary>A capsule along the y axis of its object.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Centre { get; set { field = value; Moved(); } }
    public float Radius { get; set { field = value; Moved(); } } = 0.5f;
    /// <summary>The whole height, both round ends included.</summary>
    public float Height { get; set { field = value; Moved(); } } = 2;

    /// <summary>From the centre to the middle of each round end.</summary>
    float Reach => MathF.Max(0, Height / 2 - Radius);

    private protected override Bounds LocalBounds => Bounds.Around(Centre, 2 * new Vector3(Radius, Reach + Radius, Radius));

    private protected override bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = 0;
        origin -= Centre;
        if ((origin - Nearest(origin.Y)).LengthSquared() <= Radius * Radius)
            return false;

        // The endless tube first: whoever misses it misses the capsule.
        if (!Enters(origin with { Y = 0 }, direction with { Y = 0 }, out distance))
            return false;
        float height = origin.Y + direction.Y * distance;
        var middle = Nearest(height);
        if (height != middle.Y && !Enters(origin - middle, direction, out distance))
            return false;
        normal = origin + direction * distance - middle;
        return distance >= 0 && distance <= length;
    }

    /// <summary>The point of the middle line at this height, or its end.</summary>
    Vector3 Nearest(float height) => new(0, Maths.Clamp(height, -Reach, Reach), 0);

    /// <summary>When something at this offset, moving on, comes as near as the radius; the past counts as well.</summary>
    bool Enters(Vector3 offset, Vector3 movement, out float time)
    {
        time = 0;
        float a = movement.LengthSquared(), b = Vector3.Dot(offset, movement), c = offset.LengthSquared() - Radius * Radius;
        if (a == 0)
            return c <= 0;
        float root = b * b - a * c;
        if (root < 0)
            return false;
        time = (-b - MathF.Sqrt(root)) / a;
        return true;
    }
}

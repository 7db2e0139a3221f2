using System.Numerics;

namespace Orvane.Engine;

/// <summary>A ray on its way through many boxes, with what each of them would have to compute again.</summary>
readonly struct RaySearch(Ray ray, float length)
{
    // Along an axis that the ray doesn't follow this is huge, not infinite: infinity times zero is no number.
    readonly Vector3 slowness = Vector3.One / (ray.Direction + new Vector3(1e-20f));

    internal Ray Ray { get; } = ray;
    internal float Length { get; } = length;

    /// <summary>Whether the ray passes through a box within its length.</summary>
    internal bool Touches(Vector3 min, Vector3 max)
    {
        var (a, b) = ((min - Ray.Origin) * slowness, (max - Ray.Origin) * slowness);
        var (enters, leaves) = (Vector3.MinNative(a, b), Vector3.MaxNative(a, b));
        float from = MathF.Max(MathF.Max(enters.X, enters.Y), MathF.Max(enters.Z, 0));
        float to = MathF.Min(MathF.Min(leaves.X, leaves.Y), MathF.Min(leaves.Z, Length));
        return from <= to;
    }
}

using System.Numerics;

namespace Orvane.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Owner;
}

/// <summary>Finds colliders along a ray. Queries see the transforms as they are now.</summary>
public static class Rays
{
    /// <summary>The nearest hit on the layers of the mask.</summary>
    public static bool Cast(Ray ray, float length, uint layerMask, out RayHit hit)
    {
        hit = default;
        return false;
    }

    /// <summary>Fills the buffer with hits, in no order; gives their number.</summary>
    public static int CastAll(Ray ray, float length, uint layerMask, Span<RayHit> hits) => 0;

    /// <summary>Straight down from the point: the common question "how high is the ground here", in constant time.</summary>
    public static bool Down(Vector3 from, float length, uint layerMask, out RayHit hit)
    {
        hit = default;
        return false;
    }
}

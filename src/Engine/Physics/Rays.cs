using System.Numerics;

namespace Orvane.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Owner;
}

/// <summary>Finds colliders along a ray. Queries see the transforms as they are now.</summary>
public static class Rays
{
    static readonly ColliderLayer[] layers = Array.ConvertAll(new int[32], _ => new ColliderLayer());

    /// <summary>The nearest hit on the layers of the mask.</summary>
    public static bool Cast(Ray ray, float length, uint layerMask, out RayHit hit)
    {
        hit = default;
        bool found = false;
        var slowness = SlownessOf(ray);
        for (uint left = layerMask; left != 0; left &= left - 1)
        {
            foreach (ref readonly var entry in layers[BitOperations.TrailingZeroCount(left)].Entries)
            {
                if (!Touches(ray, slowness, length, entry) || !entry.Collider.Meets(ray, length, out float distance, out var normal))
                    continue;
                found = true;
                hit = new(entry.Collider, ray.At(distance), normal, distance);
                length = distance;
            }
        }
        return found;
    }

    /// <summary>Fills the buffer with hits, in no order; gives their number. When there are more, the nearest stay.</summary>
    public static int CastAll(Ray ray, float length, uint layerMask, Span<RayHit> hits)
    {
        int count = 0;
        var slowness = SlownessOf(ray);
        for (uint left = layerMask; left != 0; left &= left - 1)
        {
            foreach (ref readonly var entry in layers[BitOperations.TrailingZeroCount(left)].Entries)
            {
                if (!Touches(ray, slowness, length, entry) || !entry.Collider.Meets(ray, length, out float distance, out var normal))
                    continue;
                if (count == hits.Length && !MakeRoom(hits, distance, ref count))
                    continue;
                hits[count++] = new(entry.Collider, ray.At(distance), normal, distance);
            }
        }
        return count;
    }

    /// <summary>Straight down from the point: the common question "how high is the ground here", in constant time.</summary>
    public static bool Down(Vector3 from, float length, uint layerMask, out RayHit hit)
    {
        hit = default;
        bool found = false;
        for (uint left = layerMask; left != 0; left &= left - 1)
        {
            foreach (ref readonly var entry in layers[BitOperations.TrailingZeroCount(left)].Entries)
            {
                if (from.X < entry.Min.X || from.X > entry.Max.X || from.Z < entry.Min.Z || from.Z > entry.Max.Z ||
                    from.Y < entry.Min.Y || from.Y - length > entry.Max.Y)
                    continue;
                if (!entry.Collider.MeetsBelow(from, length, out float distance, out var normal))
                    continue;
                found = true;
                hit = new(entry.Collider, new(from.X, from.Y - distance, from.Z), normal, distance);
                length = distance;
            }
        }
        return found;
    }

    internal static ReadOnlySpan<ColliderLayer> AllLayers => layers;

    internal static ColliderLayer LayerOf(SceneObject thing) => layers[thing.Layer];

    /// <summary>Along an axis that the ray doesn't follow this is huge, not infinite: infinity times zero is no number.</summary>
    static Vector3 SlownessOf(in Ray ray) => Vector3.One / (ray.Direction + new Vector3(1e-20f));

    /// <summary>Whether the ray passes through the box around a collider within its length.</summary>
    static bool Touches(in Ray ray, Vector3 slowness, float length, in ColliderLayer.Entry entry)
    {
        var (a, b) = ((entry.Min - ray.Origin) * slowness, (entry.Max - ray.Origin) * slowness);
        var (enters, leaves) = (Vector3.MinNative(a, b), Vector3.MaxNative(a, b));
        return MathF.Max(MathF.Max(enters.X, enters.Y), MathF.Max(enters.Z, 0)) <=
            MathF.Min(MathF.Min(leaves.X, leaves.Y), MathF.Min(leaves.Z, length));
    }

    /// <summary>Drops the farthest hit of a full buffer if the new one is nearer.</summary>
    static bool MakeRoom(Span<RayHit> hits, float distance, ref int count)
    {
        int farthest = 0;
        for (int i = 1; i < hits.Length; i++)
        {
            if (hits[i].Distance > hits[farthest].Distance)
                farthest = i;
        }
        if (hits.IsEmpty || hits[farthest].Distance <= distance)
            return false;
        hits[farthest] = hits[--count];
        return true;
    }
}

using System.Numerics;

namespace Orvane.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Owner;
}

/// <summary>Finds colliders along a ray. Queries see the transforms as they are now.</summary>
public static class Rays
{
    static readonly List<Collider>[] layers = Array.ConvertAll(new int[32], _ => new List<Collider>());

    /// <summary>The nearest hit on the layers of the mask.</summary>
    public static bool Cast(Ray ray, float length, uint layerMask, out RayHit hit)
    {
        hit = default;
        bool found = false;
        var search = new RaySearch(ray, length);
        for (uint left = layerMask; left != 0; left &= left - 1)
        {
            foreach (var collider in layers[BitOperations.TrailingZeroCount(left)])
            {
                if (!collider.Meets(search, out float distance, out var normal))
                    continue;
                found = true;
                hit = new(collider, ray.At(distance), normal, distance);
                search = new(ray, distance);
            }
        }
        return found;
    }

    /// <summary>Fills the buffer with hits, in no order; gives their number. When there are more, the nearest stay.</summary>
    public static int CastAll(Ray ray, float length, uint layerMask, Span<RayHit> hits)
    {
        int count = 0;
        var search = new RaySearch(ray, length);
        for (uint left = layerMask; left != 0; left &= left - 1)
        {
            foreach (var collider in layers[BitOperations.TrailingZeroCount(left)])
            {
                if (!collider.Meets(search, out float distance, out var normal))
                    continue;
                if (count == hits.Length && !MakeRoom(hits, distance, ref count))
                    continue;
                hits[count++] = new(collider, ray.At(distance), normal, distance);
            }
        }
        return count;
    }

    /// <summary>Straight down from the point: the common question "how high is the ground here", in constant time.</summary>
    public static bool Down(Vector3 from, float length, uint layerMask, out RayHit hit) =>
        Cast(new(from, -Vector3.UnitY), length, layerMask, out hit);

    internal static void Add(Collider collider)
    {
        var layer = layers[collider.Owner.Layer];
        collider.PlaceInLayer = layer.Count;
        layer.Add(collider);
    }

    internal static void Remove(Collider collider)
    {
        var layer = layers[collider.Owner.Layer];
        var last = layer[^1];
        layer[last.PlaceInLayer = collider.PlaceInLayer] = last;
        layer.RemoveAt(layer.Count - 1);
        collider.PlaceInLayer = -1;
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

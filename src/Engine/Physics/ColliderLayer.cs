using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>The active colliders of one layer with the boxes around them, side by side, so that a ray passes most of them quickly.</summary>
sealed class ColliderLayer
{
    readonly List<Entry> entries = [];
    readonly List<Collider> moved = [];

    internal record struct Entry(Vector3 Min, Vector3 Max, Collider Collider);

    /// <summary>All colliders, each with its box as it stands now.</summary>
    internal ReadOnlySpan<Entry> Entries
    {
        get
        {
            var all = CollectionsMarshal.AsSpan(entries);
            if (moved.Count > 0)
                Follow(all);
            return all;
        }
    }

    internal void Add(Collider collider)
    {
        collider.PlaceInLayer = entries.Count;
        entries.Add(new(default, default, collider));
        moved.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        var last = entries[^1];
        entries[last.Collider.PlaceInLayer = collider.PlaceInLayer] = last;
        entries.RemoveAt(entries.Count - 1);
        collider.PlaceInLayer = -1;
    }

    /// <summary>Its box counts no more. Once is enough until the next look.</summary>
    internal void Moved(Collider collider) => moved.Add(collider);

    void Follow(Span<Entry> all)
    {
        foreach (var collider in moved)
        {
            if (collider.PlaceInLayer < 0 || collider.PlaceInLayer >= all.Length || all[collider.PlaceInLayer].Collider != collider)
                continue;
            var box = collider.FollowOwner();
            all[collider.PlaceInLayer] = new(box.Min, box.Max, collider);
        }
        moved.Clear();
    }
}

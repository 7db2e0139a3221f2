using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>The active colliders of one layer with the boxes around them, side by side, so that a ray passes most of them quickly.</summary>
sealed class ColliderLayer
{
    readonly List<Entry> entries = [];
    bool someMoved;

    internal record struct Entry(Collider Collider, Vector3 Min, Vector3 Max, bool HasMoved);

    /// <summary>All colliders, each with its box as it stands now.</summary>
    internal ReadOnlySpan<Entry> Entries
    {
        get
        {
            var all = CollectionsMarshal.AsSpan(entries);
            if (someMoved)
                Follow(all);
            return all;
        }
    }

    internal void Add(Collider collider)
    {
        collider.PlaceInLayer = entries.Count;
        entries.Add(new(collider, default, default, HasMoved: true));
        someMoved = true;
    }

    internal void Remove(Collider collider)
    {
        var last = entries[^1];
        entries[last.Collider.PlaceInLayer = collider.PlaceInLayer] = last;
        entries.RemoveAt(entries.Count - 1);
    }

    internal void Moved(Collider collider) => CollectionsMarshal.AsSpan(entries)[collider.PlaceInLayer].HasMoved = someMoved = true;

    void Follow(Span<Entry> all)
    {
        someMoved = false;
        foreach (ref var entry in all)
        {
            if (!entry.HasMoved)
                continue;
            var box = entry.Collider.FollowOwner();
            entry = new(entry.Collider, box.Min, box.Max, HasMoved: false);
        }
    }
}

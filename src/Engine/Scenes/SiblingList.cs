namespace Orvane.Engine;

/// <summary>
/// Scene objects in their order. Who leaves makes a gap that stays until the end of the frame, so that a walk over the list
/// neither skips nor repeats anybody, whatever is destroyed, moved or added meanwhile.
/// </summary>
sealed class SiblingList
{
    static readonly List<SiblingList> withGaps = [];

    SceneObject?[] items = new SceneObject?[4];
    int gaps;

    /// <summary>One past the last place in use, gaps included.</summary>
    internal int End { get; private set; }

    internal int Count => End - gaps;

    /// <summary>What stands at a place; null is a gap.</summary>
    internal SceneObject? At(int place) => items[place];

    /// <summary>Counts only who is there.</summary>
    internal SceneObject Get(int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
        if (gaps == 0)
            return items[index]!;
        int place = -1;
        do
        {
            if (items[++place] is not null)
                index--;
        }
        while (index >= 0);
        return items[place]!;
    }

    internal void Add(SceneObject item)
    {
        if (End == items.Length)
            Array.Resize(ref items, End * 2);
        item.PlaceAmongSiblings = End;
        items[End++] = item;
    }

    /// <summary>Does nothing when the object has left already.</summary>
    internal void Remove(SceneObject item)
    {
        int place = item.PlaceAmongSiblings;
        if (place >= End || items[place] != item)
            return;
        items[place] = null;
        if (gaps++ == 0)
            withGaps.Add(this);
    }

    /// <summary>For the end of a frame, when nobody walks over any list.</summary>
    internal static void CloseAllGaps()
    {
        foreach (var list in withGaps)
            list.CloseGaps();
        withGaps.Clear();
    }

    void CloseGaps()
    {
        int kept = 0;
        for (int i = 0; i < End; i++)
        {
            if (items[i] is not { } item)
                continue;
            item.PlaceAmongSiblings = kept;
            items[kept++] = item;
        }
        Array.Clear(items, kept, End - kept);
        End = kept;
        gaps = 0;
    }
}

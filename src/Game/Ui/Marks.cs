using Orvane.Engine;

namespace Orvane;

/// <summary>Spots with a name, for the guided tour and for walkthroughs. Whoever draws something without a text names it here.</summary>
static class Marks
{
    static readonly Dictionary<string, (Rect Area, int Frame)> marks = [];

    /// <summary>The area is in the present units; it counts as long as it is set in each frame.</summary>
    public static void Set(string name, Rect area)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var corner = Gui.ToScreen(new(area.X, area.Y));
        var end = Gui.ToScreen(new(area.Right, area.Bottom));
        marks[name] = (Rect.FromEdges(corner.X, corner.Y, end.X, end.Y), Clock.Frame);
    }

    /// <summary>In pixels; null for what is not on the screen now.</summary>
    public static Rect? Find(string name) =>
        marks.TryGetValue(name, out var mark) && Clock.Frame - mark.Frame <= 1 ? mark.Area : null;

    /// <summary>All that are on the screen now.</summary>
    public static IEnumerable<string> Names => marks.Keys.Where(name => Find(name) is not null);

    public static void Reset() => marks.Clear();
}

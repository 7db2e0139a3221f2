/*
 * Ranks what lies near the hero, gives the best of it free places on the screen and paints a label
 * at each. On the GUI's layout event Build fills entries; the repaint draws them, and ItemAt and
 * TryPick test taps against that same list, so what is painted is what can be tapped. Ensure has
 * to run before any of this, since the static lookups go through the one instance that OnCreate
 * records.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Names above the nearest and most valuable things on the ground. A tap on one picks the thing up.</summary>
sealed class GroundItemLabels : Component
{
    const int MaxLabels = 18;
    const float MaxRange = 1400;

    readonly record struct Entry(GroundItem Item, Rect Area, Color Color, Color Back);

    static readonly Comparison<(GroundItem Item, float Score, ScreenPoint Point)> byScore = (a, b) => b.Score.CompareTo(a.Score);
    /// <summary>
    /// Whole lines, counted upwards: 1 is one line higher, -1 one lower. With letters of size 15 a
    /// label is 21 high and each line moves it by 22, so neighbours keep a pixel apart.
    /// </summary>
    static readonly int[] linesTried = [0, 1, -1, 2, -2, 3, -3];
    static GroundItemLabels? inst;

    readonly List<Entry> entries = [];
    readonly List<(GroundItem Item, float Score, ScreenPoint Point)> cand = [];
    GuiStyle st;

    /// <summary>What stands over the hero: his name and guild, his bars.</summary>
    Rect overHero;

    public static void Ensure()
    {
        if (!inst.Alive())
            new SceneObject("[GroundItemLabels]").Add<GroundItemLabels>();
    }

    /// <summary>True when the point is on a label; the hero then fetches the thing.</summary>
    public static bool TryPick(ScreenPoint point)
    {
        if (ItemAt(point) is not { } item)
            return false;
        // Without a hero nothing is fetched, yet the tap still counts as used.
        Hero.Figure?.PickUp(item);
        return true;
    }

    public static GroundItem? ItemAt(ScreenPoint point)
    {
        if (!inst.Alive())
            return null;
        var at = point.ToGui();
        for (int i = inst.entries.Count - 1; i >= 0; i--)
        {
            // A thing can vanish after the list was built, so it is tested again here.
            if (inst.entries[i].Item.Alive() && inst.entries[i].Area.Contains(at))
                return inst.entries[i].Item;
        }
        return null;
    }

    /// <summary>
    /// Money is decided first, so its Item is not looked at. An excellent +9 sword counts 4, a
    /// plain +9 one 2, a plain +6 one 0.
    /// </summary>
    public static int Value(GroundItem ground) =>
        ground.IsZen ? 3 : ground.Item.Excellent || ground.Item.Ancient ? 4 : GroundItems.IsYellowItem(ground.Item) ? 3 : ground.Item.Level >= 7 ? 2 : 0;

    /// <summary>Labels stay out of the corners where the controls are.</summary>
    public static bool LabelZoneOk(Rect area)
    {
        // Y runs downwards here. On a screen of 1000 by 1000 a label must begin at 160 or lower,
        // and one whose left edge is at 200 must end at 550 or higher up.
        float width = Screen.Width, height = Screen.Height, fromBelow = height - area.Bottom;
        if (area.X < 4 || area.Right > width - 4 || fromBelow < 4 || height - area.Y > 0.84f * height)
            return false;
        if (area.X < 0.3f * width && fromBelow < 0.45f * height || area.Right > 0.62f * width && fromBelow < 0.42f * height)
            return false;
        return !MobileHud.On || !(MobileHud.PointerOver(new(area.X, area.Y)) || MobileHud.PointerOver(new(area.Right, area.Y))
            || MobileHud.PointerOver(new(area.X, area.Bottom)) || MobileHud.PointerOver(new(area.Right, area.Bottom)) || MobileHud.PointerOver(new(area.Centre.X, area.Centre.Y)));
    }

    protected override void OnCreate()
    {
        inst = this;
        GuiDepth = 60;
    }

    protected override void OnGui()
    {
        if (Gui.Event.Kind == GuiEventKind.Layout)
            Build();
        if (!Gui.Event.IsRepaint)
            return;
        foreach (var (item, area, color, back) in entries)
        {
            if (!item.Alive())
                continue;
            bool isHovered = item == ManualPickup.Hover;
            if (isHovered)
                Gui.Fill(area.Inset(-3), new(1, 0.85f, 0.15f));
            Gui.Fill(area, isHovered ? new(0.12f, 0.08f, 0, 0.92f) : back);
            Gui.Label(area, item.Label, st with { TextColor = isHovered ? new(1, 0.9f, 0.3f) : color });
        }
    }

    void Build()
    {
        // Cleared before the checks, so that no old label stays visible or tappable when names are
        // switched off.
        entries.Clear();
        if (Camera.Main is not { } camera || GroundItems.Count == 0 || !GameSettings.ShowItemNames)
            return;
        st = Gui.Skin.Label with { Align = TextAlign.MiddleCentre, Bold = true, Size = Math.Max(13, Screen.Height / 48), Padding = default };
        var from = Hero.Figure?.Owner.Position ?? camera.Owner.Position;

        overHero = Hero.Figure is { Head.IsShown: true } hero ? hero.Head.Area : default;
        cand.Clear();
        foreach (var ground in GroundItems.All)
        {
            // The name of what still falls would hide the number of the blow.
            float distance = ground.Alive() && !ground.IsFalling ? Vector3.Distance(ground.Owner.Position, from) : float.MaxValue;
            // A falling or destroyed thing has the largest distance and drops out here too.
            if (distance > MaxRange)
                continue;
            var (point, depth) = camera.ToScreen(ground.Owner.Position + new Vector3(0, 40, 0));
            // Distance is at most 1400, so it only decides between things of equal value: an
            // excellent one 1400 away scores 38600, money at the hero's feet 30000.
            if (depth > 0 && point.X >= -50 && point.X <= Screen.Width + 50 && point.Y >= 0 && point.Y <= Screen.Height)
                cand.Add((ground, Value(ground) * 10000 - distance, point));
        }
        // Places are given in this order and are not taken back, so the best must come first.
        cand.Sort(byScore);
        foreach (var (item, _, point) in cand)
        {
            // Things that found no place do not count towards the limit.
            if (entries.Count == MaxLabels)
                break;
            if (FindPlace(item, point) is { } area)
                entries.Add(new(item, area, GroundItems.LabelColor(item), GroundItems.LabelBack(item)));
        }
    }

    /// <summary>Over its thing, or up to three lines above or below.</summary>
    Rect? FindPlace(GroundItem item, ScreenPoint point)
    {
        float width = st.WidthOf(item.Label) + 10, height = st.Size + 6;
        foreach (int line in linesTried)
        {
            var area = new Rect(point.X - width / 2, Screen.Height - point.Y - height - line * (height + 1), width, height);
            if (LabelZoneOk(area) && !OverlapsAny(area))
                return area;
        }
        return null;
    }

    bool OverlapsAny(Rect area)
    {
        if (overHero.Overlaps(area))
            return true;
        foreach (var entry in entries)
        {
            if (entry.Area.Overlaps(area))
                return true;
        }
        return false;
    }
}

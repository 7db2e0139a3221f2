/*
 * Draws a row of chips for the invasions under way and lets a tap open or close the list of
 * groups. DrawInvasionChips first ends those whose time ran out, then finds a place clear of other
 * panels, and only then draws and reads the tap. It shares Shown with the window that lists the
 * groups.
 */
using Orvane.Engine;

namespace Orvane;

partial class Invasions
{
    const string CHIPS = "invchips";

    static readonly WindowMemory chipsMemory = new(CHIPS);

    /// <summary>Where the chips lie, in pixels; empty while there are none.</summary>
    public static Rect InvasionChips => Marks.Find(CHIPS) ?? default;

    /// <summary>One chip for each invasion that goes on. A tap tells where the invaders are.</summary>
    public static void DrawInvasionChips()
    {
        int count = 0;
        foreach (var invasion in invasions)
        {
            // The server's reports never end these kinds, so the clock must. Reported ones go on
            // past EndsAt until a report or a text ends them.
            if (invasion is { IsReported: false, IsOn: true } && invasion.EndsAt <= Clock.Unscaled)
                invasion.End();
            count += invasion.IsOn ? 1 : 0;
        }
        if (count == 0)
            return;

        float unit = Screen.Width / 640f, dp = Ui.ScreenDp;
        float width = MathF.Max(22 * unit, 34 * dp), height = MathF.Max(15 * unit, 26 * dp), gap = MathF.Max(4 * unit, 6 * dp), line = MathF.Max(8 * unit, 14 * dp);
        // There is one gap fewer than chips: 3 chips take 3 widths and 2 gaps.
        float right = MathF.Min(604 * unit + width, Ui.SafeArea.Right - 4), total = count * width + (count - 1) * gap;
        var usual = new Rect(right - total, 0.35833332f * Screen.Height, total, height + line);
        if (HudWindows.Now.Shortcuts.ScreenArea is { Width: > 0 } column && column.Overlaps(usual))
            usual.X = column.X - gap - total;
        // Tests the place as already moved beside the shortcuts, so the order of these two steps
        // matters.
        if (Matches.PanelArea is var panel && panel.Overlaps(usual))
            usual.Y = panel.Bottom + gap;
        // Looks where the player has moved the chips to, not at the usual place. Returning here
        // also means that no tap is read.
        if (IsWindowAt(WindowMemory.OnScreen(usual.Moved(chipsMemory.Offset.X, chipsMemory.Offset.Y))))
            return;

        var place = chipsMemory.Follow(usual, out bool tapped);
        Marks.Set(CHIPS, place);
        // The first chip lies at the right end and each further one to its left, in the order of
        // invasions.
        var chip = new Rect(place.Right - width, place.Y, width, height);
        foreach (var invasion in invasions)
        {
            if (!invasion.IsOn)
                continue;
            DrawChip(chip, invasion, gap, line);
            // Only reported kinds get groups to list. A tap on the one already shown closes it.
            if (tapped && invasion.IsReported && chip.Contains(Gui.Event.Position))
                Shown = Shown == invasion ? null : invasion;
            chip.X -= width + gap;
        }
    }

    /// <summary>Where the player works with a list or with items, the chips would lie on top of them.</summary>
    static bool IsWindowAt(Rect area)
    {
        var windows = HudWindows.Now;
        return windows.Warp.ScreenArea.Overlaps(area) || windows.Bag.ScreenArea.Overlaps(area) || windows.Deal.ScreenArea.Overlaps(area);
    }

    static void DrawChip(Rect chip, Invasion invasion, float gap, float line)
    {
        if (!Gui.Event.IsRepaint)
            return;
        Gui.Fill(chip, new(0.05f, 0.04f, 0.06f, invasion == Shown ? 0.85f : 0.6f));
        Flat.Border(chip, invasion.Color, 1.5f);
        Gui.Label(chip, invasion.Letter, EventLook.Text(9, invasion.Color, bold: true));
        // Half a gap wider on each side, so neighbouring labels meet but don't overlap.
        var below = new Rect(chip.X - gap / 2, chip.Bottom, chip.Width + gap, line);
        var style = EventLook.Text(6, invasion.Color, TextAlign.TopCentre) with { Wrap = false };
        if (invasion.Groups.Count > 0)
            EventLook.Shadowed(below, $"{invasion.Alive}", style);
        else
            EventLook.Shadowed(below, $"{invasion.MinutesLeft}m", style);
    }
}

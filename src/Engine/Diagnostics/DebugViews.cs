/*
 * Switches three overlays with keys and draws those that are on through the GUI itself. Draw reads
 * the keys, halts GuiRecord while the overlays draw, then puts it back. The rectangles come from
 * that record, so showing them also turns recording on. Frame times go into a ring that
 * Clock.Frame indexes.
 */
namespace Orvane.Engine;

/// <summary>For whoever builds the game: F10 shows what frames cost, F11 where the GUI draws, F12 the boxes around colliders.</summary>
public static partial class DebugViews
{
    const int FRAMES = 120;
    const float BAR = 2, MILLISECOND = 3;

    // Texts, pictures, and whatever a group cuts.
    static readonly Color text = new(0.4f, 1, 0.4f, 0.8f), picture = new(0.4f, 0.7f, 1, 0.5f), cut = new(1, 0.3f, 0.3f, 0.8f);

    static readonly float[] milliseconds = new float[FRAMES];
    static bool wasRecording;

    public static bool ShowsFrames { get; set; }

    public static bool ShowsRectangles
    {
        get;
        set
        {
            // Saved only on the change from off to on: setting true twice would otherwise save the
            // true that was set here, and recording would stay on afterwards.
            if (value && !field)
                wasRecording = GuiRecord.IsOn;
            if (value != field)
                GuiRecord.IsOn = value || wasRecording;
            field = value;
        }
    }

    /// <summary>Lies over everything else that the GUI drew in this frame.</summary>
    internal static void Draw()
    {
        if (Input.WasPressed(Key.F10))
            ShowsFrames = !ShowsFrames;
        if (Input.WasPressed(Key.F11))
            ShowsRectangles = !ShowsRectangles;
        if (Input.WasPressed(Key.F12))
            ShowsColliders = !ShowsColliders;
        if (!ShowsFrames && !ShowsRectangles && !ShowsColliders)
            return;

        // Read after the keys, so that a switch by F11 in this frame survives the restore below.
        // Recording halts because DrawRectangles walks the list while it fills.
        bool records = GuiRecord.IsOn;
        GuiRecord.IsOn = false;
        if (ShowsColliders)
            DrawColliders();
        if (ShowsRectangles)
            DrawRectangles();
        if (ShowsFrames)
            DrawFrames();
        GuiRecord.IsOn = records;
    }

    /// <summary>
    /// Goes through the setters, so GuiRecord gets back its earlier state too.
    /// </summary>
    internal static void Reset() => ShowsFrames = ShowsRectangles = ShowsColliders = false;

    /// <summary>Those of the frame before, since this one's list isn't complete yet.</summary>
    static void DrawRectangles()
    {
        foreach (ref readonly var item in GuiRecord.Items)
        {
            if (!item.IsVisible)
                continue;
            var (area, color) = (item.Visible, item.Visible != item.Area ? cut : item.Text is null ? picture : text);
            Gui.Fill(area with { Height = 1 }, color);
            Gui.Fill(area with { Y = area.Bottom - 1, Height = 1 }, color);
            Gui.Fill(area with { Width = 1 }, color);
            Gui.Fill(area with { X = area.Right - 1, Width = 1 }, color);
        }
    }

    static void DrawFrames()
    {
        // What waits counts too.
        GuiPainter.Flush();
        float taken = (float)((Clock.RealNow - Clock.Unscaled) * 1000);
        milliseconds[Clock.Frame % FRAMES] = taken;

        var area = new Rect(Screen.Width - FRAMES * BAR - 20, 8, FRAMES * BAR + 12, 70);
        Gui.Box(area);
        Gui.Box(area);
        for (int i = 0; i < FRAMES; i++)
        {
            // Bars run from the oldest slot to the newest: at frame 250, i = 0 reads slot 11 and i
            // = 119 reads slot 10, just written. 10 ms stand 30 high; the cap of 44 is reached
            // near 14.7 ms.
            float height = MathF.Min(milliseconds[(Clock.Frame + 1 + i) % FRAMES] * MILLISECOND, area.Height - 26);
            Gui.Fill(new(area.X + 6 + i * BAR, area.Bottom - 6 - height, BAR, height), text);
        }
        Span<char> line = stackalloc char[64];
        // The floor of 0.001 prevents a division by zero and limits the rate shown to 1000.
        line.TryWrite(Cultures.Player, $"{taken:N1} ms, {1 / Math.Max(Clock.UnscaledStep, 0.001):N0} por segundo, {RenderCounts.Draws} dibujos", out int length);
        Gui.Label(new(area.X + 6, area.Y + 3, area.Width, 16), line[..length], Gui.Skin.Label with { Size = 11 });
    }
}

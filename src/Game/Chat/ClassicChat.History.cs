using Orvane.Engine;

namespace Orvane;

// What was said, above the bar while the player writes. It scrolls by the text itself, by its bar and by the wheel.
partial class ClassicChat
{
    const float MOST_OPACITY = 0.9f;

    // Lines between the newest one and the bottom row.
    static int scrolledBack, scrolledBackBefore;

    static float LineHeight => MathF.Max(11 * LETTERS, LeastLine(0.72f));
    static GuiStyle LineText => Ui.Text(0.72f * LineHeight, Color.White) with { Clip = true };
    static float HistoryHeight => LineHeight * rows + 4;

    static int FurthestBack => Math.Max(0, lines.Count - rows);

    /// <summary>In the present units. The operator's least height is made for dense screens held in the hand; a desktop needs larger letters.</summary>
    static float LeastLine(float letters)
    {
        const float readable = 11;
        return Ui.Dp(Device.IsPhone ? UiConfig.ChatLineMinDp : MathF.Max(UiConfig.ChatLineMinDp, readable / letters));
    }

    static void DrawHistory()
    {
        var box = new Rect(0, -Banner - HistoryHeight, WIDTH, HistoryHeight);
        scrolledBack = Math.Clamp(scrolledBack, 0, FurthestBack);
        if (showsFrame)
        {
            Gui.Fill(box, Color.Black.WithAlpha(opacity));
            DrawOpacityRail(new(box.Right + 4, box.Y - STRIP, 12, box.Height + STRIP));
            DrawScrollBar(box);
        }
        bool isTapped = ScrollText(box);
        if (Gui.Event.IsRepaint || isTapped)
            ShowLines(box, isTapped);
    }

    static void ShowLines(Rect box, bool isTapped)
    {
        float high = LineHeight, width = box.Width - (showsFrame ? 20 : 4);
        var style = LineText;
        int first = Math.Max(0, lines.Count - rows - scrolledBack), end = Math.Min(lines.Count, first + rows);
        for (int i = first; i < end; i++)
        {
            var row = new Rect(box.X + 4, box.Y + 2 + high * (i - first), width, high);
            ShowLine(lines[i], row);
            if (isTapped)
                ChatLinks.Tap(lines[i], lines[i].Labelled, row, style);
        }
    }

    static void DrawScrollBar(Rect box)
    {
        float place = FurthestBack - scrolledBack;
        Classic.ScrollBar(new(box.X + 270, box.Y + 2, 7, box.Height - 4), ref place, FurthestBack);
        scrolledBack = FurthestBack - (int)MathF.Round(place);
    }

    /// <summary>True for a tap.</summary>
    static bool ScrollText(Rect box)
    {
        var press = Press.On(box, still: 4);
        if (press.Began)
            scrolledBackBefore = scrolledBack;
        if (press.Way.Y != 0)
            scrolledBack = Math.Clamp(scrolledBackBefore + (int)MathF.Round(press.Total.Y / LineHeight), 0, FurthestBack);
        if (Gui.Event.Kind == GuiEventKind.Wheel && box.Contains(Gui.Event.Position))
        {
            scrolledBack = Math.Clamp(scrolledBack - MathF.Sign(Gui.Event.Wheel.Y), 0, FurthestBack);
            Gui.Event.Use();
        }
        return press.IsTap;
    }

    /// <summary>Beside the history; its knob is at the bottom for the darkest ground.</summary>
    static void DrawOpacityRail(Rect rail)
    {
        const float end = 4;
        float length = rail.Height - 2 * end;
        Gui.Fill(rail, Color.Black.WithAlpha(0.5f));
        Gui.Fill(new(rail.Centre.X - 1.5f, rail.Y + end, 3, length), new(0.55f, 0.45f, 0.3f, 0.9f));
        Gui.Fill(new(rail.X, rail.Y + end + (1 - opacity / MOST_OPACITY) * length - 4, 12, 8), new(1, 0.55f, 0.1f));
        Gui.Label(new(rail.X - 2, rail.Y - 0.7f * LineHeight, rail.Width, LineHeight), "Transparency Adj", Ui.Text(MathF.Max(Ui.Pixels(9), 0.5f * LineHeight), new(1, 0.85f, 0.4f)));
        float wider = Input.HasTouchscreen ? Ui.Dp(10) : 2;
        if (Press.On(rail with { X = rail.X - wider, Width = rail.Width + 2 * wider }, still: 0).IsHeld)
            opacity = MOST_OPACITY * Maths.Clamp01(1 - (Gui.Event.Position.Y - rail.Y - end) / length);
    }
}

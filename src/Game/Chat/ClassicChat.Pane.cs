/*
 * Shows the latest lines in a movable pane while the player is not writing and UiConfig.PcFrames
 * is on. Draw has Collect fill the shared list of lines first; DrawHistoryPane then finds the
 * room, the number of rows and the place, and passes them to the text, the handle and the grip.
 * Scrolling and height last until Reset, while the offset from the usual place is stored through
 * paneMemory.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// With the frames of the classic windows the history stays on the screen while the player does not write. This pane is drawn in pixels.
partial class ClassicChat
{
    const int LOW_ROWS = 7, TALL_ROWS = 14;

    static readonly WindowMemory paneMemory = new("chathist");
    static readonly Color cream = new(0.97f, 0.9f, 0.7f);

    /// <summary>
    /// Lines hidden below the bottom row, counted apart from the scrolling of the open chat, and
    /// the same count when the drag began.
    /// </summary>
    static int paneBack, paneBackBefore;
    static bool isPaneTall;

    static void DrawHistoryPane()
    {
        // Must come before LeastLine, which answers in the present units; all that follows counts
        // in pixels.
        Gui.Matrix = Matrix4x4.Identity;
        float dp = Ui.ScreenDp, high = MathF.Max(LeastLine(0.62f), 9 * Ui.Scale * UiConfig.ChatScale);
        var space = PaneSpace(dp);
        // With 2 dp of margin above and below: a space of 200 pixels at dp 2 and lines of 24 has
        // room for 8, of which the low pane takes 7.
        int room = (int)((space.Height - 4 * dp) / high), most = Math.Min(isPaneTall ? TALL_ROWS : LOW_ROWS, room);
        // Also catches a space of negative height, left when controls or chips take it all. Handle
        // and grip are then missing too.
        if (lines.Count == 0 || room < 2)
            return;
        // Twenty lines with 7 shown can go back 13. The clamp is repeated each time because the
        // list and the height may have changed since.
        int shown = Math.Min(most, lines.Count), furthest = lines.Count - shown;
        paneBack = Math.Clamp(paneBack, 0, furthest);

        float height = 4 * dp + high * shown;
        var usual = space with { Y = space.Bottom - height, Height = height };
        var pane = WindowMemory.OnScreen(usual.Moved(paneMemory.Offset.X, paneMemory.Offset.Y));
        // Only the text waits for the repaint; handle and grip must see the other events to follow
        // a press.
        if (Gui.Event.IsRepaint)
            ShowPane(pane, high, shown);
        float side = MathF.Max(30 * dp, high);
        DrawPaneHandle(new(pane.Right - side, pane.Y - 2 * dp - side, side, side), high, furthest);
        MovePane(usual, pane, new(pane.X, pane.Y - 24 * dp, MathF.Max(60 * dp, pane.Width - 36 * dp), 24 * dp));
    }

    /// <summary>Between the controls for the left thumb and the middle of the screen, and not over the chips of the invasions.</summary>
    static Rect PaneSpace(float dp)
    {
        float controls = TouchControls.Instance is null ? 200 * dp : TouchControls.LeftClusterTopPx;
        float top = (isPaneTall ? 0.18f : 0.5f) * Screen.Height, bottom = Screen.Height - controls - 6 * dp;
        var space = new Rect(Ui.SafeArea.X + 6 * dp, top, MathF.Max(240 * dp, 0.32f * Screen.Width), bottom - top);
        if (Invasions.InvasionChips is not { Width: > 0 } chips || !chips.Overlaps(space))
            return space;
        // Chips in the upper half push the top down, others push the bottom up.
        return chips.Centre.Y < space.Centre.Y
            ? Rect.FromEdges(space.X, chips.Bottom + 4 * dp, space.Right, bottom)
            : Rect.FromEdges(space.X, top, space.Right, chips.Y - 4 * dp);
    }

    static void ShowPane(Rect pane, float high, int shown)
    {
        float dp = Ui.ScreenDp;
        Gui.Fill(pane, Color.Black.WithAlpha(0.45f));
        var style = Ui.Text(0.62f * high, Color.White, TextAlign.MiddleLeft) with { Clip = true };
        // Of 20 lines, 7 shown and 3 back start at index 10 and end at 16. The caller's clamp of
        // paneBack keeps this from going below 0.
        int first = lines.Count - paneBack - shown;
        for (int i = 0; i < shown; i++)
        {
            var line = lines[first + i];
            var row = new Rect(pane.X + 4 * dp, pane.Y + 2 * dp + high * i, pane.Width - 8 * dp, high);
            var (text, band) = BandColors(line.Kind);
            if (band.A > 0)
            {
                // Measured in the three pieces the label joins, and cut at the row because the
                // text is clipped there.
                float width = style.WidthOf(line.Sender) + style.WidthOf(" : ") + style.WidthOf(line.Text);
                Gui.Fill(new(row.X - 2 * dp, row.Y + 1, MathF.Min(width + 4 * dp, row.Width), high - 2), band);
            }
            else
            {
                // Without a band, a dark copy one pixel off is drawn first, to keep the text
                // readable over the world.
                Gui.Label(row.Moved(1, 1), $"{line.Sender} : {line.Text}", style with { TextColor = Color.Black.WithAlpha(0.9f) });
            }
            Gui.Label(row, $"{line.Sender} : {line.Text}", style with { TextColor = text });
        }
    }

    /// <summary>Of the text, and of the band behind it.</summary>
    static (Color Text, Color Band) BandColors(ChatKind kind) => kind switch
    {
        ChatKind.Party => (Color.Black, new(0, 200 / 255f, 1, 150 / 255f)),
        ChatKind.Guild => (Color.Black, new(0, 1, 150 / 255f, 200 / 255f)),
        ChatKind.Whisper => (Color.Black, new(1, 200 / 255f, 50 / 255f, 150 / 255f)),
        ChatKind.Gens => (Color.Black, new(150 / 255f, 200 / 255f, 100 / 255f, 200 / 255f)),
        ChatKind.System => (ChatLook.SystemBlue, Color.Black.WithAlpha(150 / 255f)),
        _ => (new(205 / 255f, 220 / 255f, 239 / 255f), default),
    };

    /// <summary>Dragged it scrolls. A tap makes the pane higher or lower, or brings the newest lines back.</summary>
    static void DrawPaneHandle(Rect handle, float high, int furthest)
    {
        Pane.Shield(handle);
        var press = Press.On(handle);
        if (press.Began)
            paneBackBefore = paneBack;
        // Counted from the start of the drag, so rounding does not add up: 50 pixels down with
        // lines of 24 go 2 lines back.
        if (press.Way.Y != 0)
            paneBack = Math.Clamp(paneBackBefore + (int)MathF.Round(press.Total.Y / high), 0, furthest);
        // The right side is worked out before either value changes: at the newest line the height
        // switches, further back only the scrolling ends.
        if (press.IsTap)
            (isPaneTall, paneBack) = (paneBack == 0 ? !isPaneTall : isPaneTall, 0);

        float dp = Ui.ScreenDp;
        var color = cream.WithAlpha(press.IsHeld ? 1 : 0.85f);
        Ui.Chevron(handle, up: !isPaneTall && paneBack == 0, MathF.Max(2, 1.8f * dp), color);
        if (paneBack > 0)
            Gui.Label(new(handle.X, handle.Bottom - 0.45f * handle.Width, handle.Width, 0.4f * handle.Width), $"{paneBack}", Ui.Text(0.3f * handle.Width, color, TextAlign.MiddleCentre));
    }

    static void MovePane(Rect usual, Rect pane, Rect grip)
    {
        float dp = Ui.ScreenDp;
        Pane.Shield(grip);
        Gui.Fill(new(grip.X + 8 * dp, grip.Bottom - 4 * dp, 36 * dp, MathF.Max(1.5f, dp)), cream.WithAlpha(0.35f));
        var press = Press.On(grip, still: 4);
        // Starts from the place already kept on the screen, so pushing against an edge does not
        // pile up an offset that must be dragged back first.
        if (press.Way != Vector2.Zero)
            paneMemory.Offset = WindowMemory.OnScreen(pane.Moved(press.Way.X, press.Way.Y)).Corner - usual.Corner;
        if (press.IsDrop)
            paneMemory.StoreOffset();
    }
}

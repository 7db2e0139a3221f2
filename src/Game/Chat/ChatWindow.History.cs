/*
 * Lays out, scrolls and draws the lines of the chat. In each event DrawHistory first lets
 * LayOutLines renew the list and its height if something changed, then Scroll turns the input into
 * a position, and ShowLines draws from the newest line upwards. The position is kept as the
 * distance above the newest line: 0 is the bottom, and larger values show older lines. The order
 * matters, because the limit of scrolling comes from the height just laid out.
 */
using Orvane.Engine;

namespace Orvane;

// The lines, the newest at the bottom. They go on moving for a while after a quick drag.
partial class ChatWindow
{
    const float SIDE = 10, BAR = 12;

    /// <summary>What decides how the lines are laid out.</summary>
    readonly record struct Shape(int Changes, ChatFilter Filter, bool WithSystemLines, bool HasSystemPane, float Width, float Letters);

    // Newest first.
    readonly List<ChatLine> lines = [];
    /// <summary>
    /// The layout that lines and contentHeight belong to. HeightOf reads its width from here.
    /// </summary>
    Shape shape;
    /// <summary>
    /// All heights with a gap after each line and one more before the first.
    /// </summary>
    float contentHeight;

    // How far above the newest line the view is, and how fast that changes.
    float scrolled, speed;
    /// <summary>
    /// Time of the last drag movement, from which DragLines gets the speed and Scroll sees whether
    /// the pointer rested before it let go.
    /// </summary>
    double draggedAt;

    float LineGap => 0.38f * letters;
    GuiStyle LineText => Ui.Text(letters, Color.White, wrap: true);

    void ShowNewest() => scrolled = speed = 0;

    void DrawHistory(Rect view)
    {
        if (view.Height <= 20)
            return;
        Flat.Round(view, Color.Black.WithAlpha(0.25f), EDGE);
        LayOutLines(view.Width - SIDE - BAR);
        float furthest = MathF.Max(0, contentHeight - view.Height);
        bool isTapped = Scroll(view, furthest);
        // Other events need no walk through the lines: drawing happens in the repaint, and a tap
        // has to find the name under it.
        if (Gui.Event.IsRepaint || isTapped)
            ShowLines(view, isTapped);
        // DrawThumb divides by this distance, so it must not be 0.
        if (furthest > 0)
            DrawThumb(view, furthest);
    }

    void LayOutLines(float width)
    {
        var now = new Shape(Chat.HistoryChanges, Chat.Filter, Chat.ShowsSystemLines, Chat.HasSystemPane, width, letters);
        if (now == shape)
            return;
        // Taken before the list is refilled and the old shape overwritten. Under another filter
        // there is no place worth keeping.
        var newest = lines.Count > 0 && now.Filter == shape.Filter ? lines[0] : null;
        shape = now;
        Chat.CollectShown(lines);
        var style = LineText;
        contentHeight = LineGap;
        foreach (var line in lines)
        {
            // Who reads older lines keeps them before his eyes.
            if (line == newest && scrolled > 0)
                scrolled += contentHeight - LineGap;
            contentHeight += HeightOf(line, style) + LineGap;
        }
    }

    /// <summary>One that names items stays on one line.</summary>
    float HeightOf(ChatLine line, in GuiStyle style)
    {
        // ChatLinks measures names along a single row, so a wrapped line would put them in the
        // wrong place.
        float least = 1.3f * letters;
        return line.Links.Length > 0 ? least : MathF.Max(least, line.HeightAt(shape.Width, style));
    }

    /// <summary>True for a tap. Held still for a while, the pointer moves the whole window.</summary>
    bool Scroll(Rect view, float furthest)
    {
        var press = Press.On(view);
        if (press.WasLong && press.Way != default)
            MoveBy(press.Way * Scale);
        else if (press.Way != default)
            DragLines(press.Way.Y);
        if (press.IsDrop && press.WasLong)
            StorePlace();
        // A new press stops the gliding. So does letting go after the pointer has rested for more
        // than 0.12 seconds, as that was no throw.
        if (press.Began || press.IsDrop && Clock.Unscaled - draggedAt > 0.12)
            speed = 0;

        var e = Gui.Event;
        if (e.Kind == GuiEventKind.Wheel && view.Contains(e.Position))
        {
            scrolled -= 1.3f * letters * e.Wheel.Y;
            e.Use();
        }
        // Moves on in the repaint and not in other events, which would speed it up. The step is
        // capped at 0.1 seconds so that a stall makes no jump. A speed of 1000 carries the lines
        // roughly 200 further before it fades.
        if (e.IsRepaint && !press.IsHeld && MathF.Abs(speed) > 1)
        {
            float seconds = MathF.Min(0.1f, (float)Clock.UnscaledStep);
            scrolled += seconds * speed;
            speed *= MathF.Exp(-5 * seconds);
        }
        if (scrolled <= 0 || scrolled >= furthest)
            speed = 0;
        scrolled = Maths.Clamp(scrolled, 0, furthest);
        return press.IsTap && !press.WasLong;
    }

    void DragLines(float way)
    {
        scrolled += way;
        // The mean of the old speed and that of this movement: from rest, 16 units in 0.016
        // seconds give 500, and the same again 750. The lower limit of time prevents a division by
        // zero.
        speed += (way / MathF.Max(0.008f, (float)(Clock.Unscaled - draggedAt)) - speed) / 2;
        draggedAt = Clock.Unscaled;
    }

    /// <summary>From the bottom up. A tap on an item's name shows the item.</summary>
    void ShowLines(Rect view, bool isTapped)
    {
        float edge = MathF.Max(Ui.Pixels(1), 0.7f), bottom = view.Height - LineGap + scrolled;
        var style = LineText;
        Gui.BeginGroup(view);
        foreach (var line in lines)
        {
            float height = HeightOf(line, style);
            var row = new Rect(SIDE, bottom - height, shape.Width, height);
            bottom = row.Y - LineGap;
            // Older lines lie higher still, so nothing after this one can be seen.
            if (row.Bottom <= 0)
                break;
            if (row.Y < view.Height)
                ShowLine(line, row, style with { TextColor = Chat.ColorOf(line.Kind) }, edge, isTapped);
        }
        Gui.EndGroup();
    }

    static void ShowLine(ChatLine line, Rect row, in GuiStyle style, float edge, bool isTapped)
    {
        if (line.Links.Length == 0)
        {
            ChatLook.Outlined(row, line.Shown, style, edge);
            return;
        }
        var oneLine = style with { Wrap = false, Clip = true };
        ChatLinks.Draw(line, line.Shown, row, oneLine, edge);
        if (isTapped)
            ChatLinks.Tap(line, line.Shown, row, oneLine);
    }

    void DrawThumb(Rect view, float furthest)
    {
        float track = view.Height - 12, length = MathF.Max(24, track * view.Height / contentHeight);
        // At the bottom for 0 and at the top for the furthest. A view 212 high over 848 of content
        // has a track of 200 and a thumb of 50; halfway, at 318, it starts 75 down the track.
        float y = view.Y + 6 + (track - length) * (1 - scrolled / furthest);
        Flat.Round(new(view.Right - 7, y, 4, length), ChatLook.Gold.WithAlpha(0.6f), 2);
    }
}

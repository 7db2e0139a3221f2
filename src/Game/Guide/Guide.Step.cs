/*
 * Shows the present step of a chapter: the darkened screen with its holes, and a box with title,
 * count, text and buttons. DrawStep runs in each GUI event and first lets a newly entered step
 * open or close its windows, because the holes are searched for afterwards and the box is placed
 * around them. LayOut measures the words and Place picks the side. DrawWays reports which way the
 * player goes, and DrawStep then moves the step or closes the chapter. Holes are in pixels, all
 * the layout in units.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The box that explains the present step, beside what it is about.
partial class Guide
{
    enum Side { Middle, Below, Above, Right, Left }

    const float MARGIN = 10, PADDING = 22, GAP = 18, COUNT_WIDTH = 70, LEAST_WIDTH = 440;

    /// <summary>From the holes to the box.</summary>
    const float FAR = 30;

    /// <summary>
    /// One scroller serves all steps, so its place is set to 0 when a step is entered.
    /// </summary>
    static readonly Scroller body = new();

    static void DrawStep()
    {
        // Draw comes here only while a chapter is played and the panel is closed, so chapter is
        // not null.
        var now = chapter!.Steps[step];
        // Play sets enteredStep to -1, so the first step counts as entered too. It is noted before
        // the action runs: one that throws is not repeated in the next event.
        if (enteredStep != step)
        {
            enteredStep = step;
            body.Place = 0;
            now.Show?.Invoke();
        }
        FindHoles(now);
        Darken(0.66f);
        DrawRings();

        Gui.SetScale(Unit);
        string title = TitleOf(now.Id), text = TextOf(now.Id);
        // A safe area 1600 wide gives 640. One of 400 gives 440 at first, then 380, so that the
        // margins remain.
        float buttons = MathF.Max(50, 30 * Dense), width = MathF.Min(Maths.Clamp(0.4f * SafeArea.Width, LEAST_WIDTH, 660), MathF.Max(200, SafeArea.Width - 2 * MARGIN));
        var layout = LayOut(title, text, width, buttons);
        // Narrow and high, it may still fit beside a window.
        if (layout.Side == Side.Middle && holes.Count > 0 && width > LEAST_WIDTH)
            layout = LayOut(title, text, LEAST_WIDTH, buttons);
        var (box, side, titleHeight, textHeight) = layout;

        DrawBox(box, 16);
        DrawArrow(box, side);
        var content = box.Inset(PADDING);
        Gui.Label(content with { Width = content.Width - COUNT_WIDTH }, title, TitleText);
        Gui.Label(content with { Y = box.Y + 0.8f * PADDING }, $"{step + 1}/{chapter.Steps.Length}", Ui.Text(MathF.Max(16, LEAST_COUNT * Dense), quiet, TextAlign.TopRight));
        // The button that skips sets chapter to null in here, so the count is drawn before.
        // Afterwards only IsLastStep looks at the chapter, and it is false for null.
        int way = DrawWays(content with { Y = content.Bottom - buttons, Height = buttons });
        DrawText(Rect.FromEdges(content.X, content.Y + titleHeight, content.Right, content.Bottom - buttons - GAP), text, textHeight);
        if (way > 0 && IsLastStep)
            Close("terminado", isFromPanel);
        else
            step += way;
    }

    static (Rect Box, Side Side, float Title, float Text) LayOut(string title, string text, float width, float buttons)
    {
        float inner = width - 2 * PADDING;
        // The height of a title includes the margin below it; no title takes no room. With title
        // 40, text 200 and buttons 50 the box wants 352. If the room has only 300, the text gets
        // 148 and scrolls.
        float titleHeight = title.Length == 0 ? 0 : TitleText.HeightOf(title, inner - COUNT_WIDTH) + MARGIN, textHeight = BodyText.HeightOf(text, inner);
        var room = SafeArea.Inset(MARGIN);
        var (box, side) = Place(width, MathF.Min(2 * PADDING + GAP + titleHeight + textHeight + buttons, room.Height), room);
        return (box, side, titleHeight, textHeight);
    }

    /// <summary>On the first side of the holes that has enough room.</summary>
    static (Rect Box, Side Side) Place(float width, float height, Rect room)
    {
        Rect about = default;
        foreach (var (area, _) in holes)
            about = Around(about, InUnits(area));
        if (about.Width <= 0)
            return (new(room.Centre.X - width / 2, room.Centre.Y - height / 2, width, height), Side.Middle);

        // Centred on the holes, but pushed back into the room near an edge. Below and Above use x,
        // Right and Left use y.
        float x = Maths.Clamp(about.Centre.X - width / 2, room.X, room.Right - width), y = Maths.Clamp(about.Centre.Y - height / 2, room.Y, room.Bottom - height);
        if (about.Bottom + FAR + height <= room.Bottom)
            return (new(x, about.Bottom + FAR, width, height), Side.Below);
        if (about.Y - FAR - height >= room.Y)
            return (new(x, about.Y - FAR - height, width, height), Side.Above);
        if (about.Right + FAR + width <= room.Right)
            return (new(about.Right + FAR, y, width, height), Side.Right);
        if (about.X - FAR - width >= room.X)
            return (new(about.X - FAR - width, y, width, height), Side.Left);
        // Over the edge that hides least of it.
        bool isWide = room.Right - about.Right > room.Bottom - about.Bottom;
        // With 300 free to the right and 200 below, the box goes to the right edge. Middle here
        // means that no side had room: no arrow is drawn, and DrawStep may try again with a
        // narrower box.
        return (isWide ? new(room.Right - width, y, width, height) : new(x, room.Bottom - height, width, height), Side.Middle);
    }

    /// <summary>Between the box and the first hole.</summary>
    static void DrawArrow(Rect box, Side side)
    {
        const float WIDTH = 38, HEIGHT = 19, CORNER = 26, OUT = 9;
        if (side == Side.Middle)
            return;
        // Any side but Middle implies a hole, so the first one exists. The side was chosen for all
        // holes together, the arrow aims at this one.
        var about = InUnits(holes[0].Area).Centre;
        float x = Maths.Clamp(about.X, box.X + CORNER, box.Right - CORNER), y = Maths.Clamp(about.Y, box.Y + CORNER, box.Bottom - CORNER);
        var (centre, degrees) = side switch
        {
            Side.Below => (new Vector2(x, box.Y - OUT), 0),
            Side.Above => (new(x, box.Bottom + OUT), 180),
            Side.Right => (new(box.X - OUT, y), -90),
            _ => (new(box.Right + OUT, y), 90),
        };
        HudShapes.Triangle(new(centre.X, centre.Y), WIDTH, HEIGHT, degrees, gold);
    }

    /// <summary>1 for onwards, -1 for back.</summary>
    static int DrawWays(Rect row)
    {
        string onwards = TextOf(IsLastStep ? "ui.done" : "ui.next"), back = TextOf("ui.back");
        float width = MathF.Max(170, ButtonText.WidthOf(onwards) + 40), backWidth = MathF.Max(130, ButtonText.WidthOf(back) + 34);
        var next = row with { X = row.Right - width, Width = width };
        // Laid out from the right: the button that skips gets what is left, up to 150.
        var before = row with { X = next.X - 12 - backWidth, Width = backWidth };
        if (!IsLastStep && Button(row with { X = row.X - 8, Width = MathF.Min(150, before.X - row.X) }, TextOf("ui.skip"), ButtonLook.Plain))
            Close("saltado");
        if (Button(next, onwards, ButtonLook.Main))
            return 1;
        return Button(before, back, ButtonLook.Framed, enabled: step > 0) ? -1 : 0;
    }

    /// <summary>An operator's text may be longer than the screen is high.</summary>
    static void DrawText(Rect area, string text, float height)
    {
        body.Begin(area, height);
        body.Drag();
        Gui.Label(new(0, 0, area.Width, height), text, BodyText);
        body.End();
        if (body.Furthest > 1)
        {
            // For 148 of 200 visible, part is 0.74 and the bar 109.5 high; scrolled by 52 it
            // starts at 38.5 and ends with the area.
            float part = area.Height / height;
            Gui.Fill(new(area.Right + 6, area.Y + body.Place * part, 4, area.Height * part), gold.WithAlpha(0.7f));
        }
    }
}

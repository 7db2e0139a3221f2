/*
 * Paints the item window and answers its buttons. DrawText only paints, from the top down, while
 * DrawButtons places its rows from the bottom up and hands the upper ones to DrawDrop and
 * DrawAction. All work on the item and slot last shown and on one Layout, so text and buttons
 * agree on the space. A button that acts on the item closes the window; the first press on the
 * drop button only starts the question.
 */
using Orvane.Engine;

namespace Orvane;

partial class ItemTooltip
{
    /// <summary>
    /// Seconds on the unscaled clock for which the question stays open.
    /// </summary>
    const double DROP_ASKED_FOR = 3;

    static readonly Color gold = new(1, 0.85f, 0.4f), warning = new(1, 0.45f, 0.4f), good = new(0.55f, 1, 0.6f);

    /// <summary>An item falls to the ground only when the player presses twice.</summary>
    static double dropAskedUntil = -1;
    /// <summary>
    /// The slot the question was asked for; it means something only until dropAskedUntil has
    /// passed.
    /// </summary>
    static int dropAsked;

    /// <summary>The question appears where the first press was, so a double click does not answer it.</summary>
    static PressGuard dropGuard;

    static void DrawText(in Layout layout)
    {
        // Text takes no input, so other events can skip it; the buttons must see them all.
        if (!Gui.Event.IsRepaint)
            return;
        var window = layout.Window;
        float dp = Ui.ScreenDp, y = window.Y + 4 * dp;
        Flat.Box(window, new(0, 0, 0, 0.86f), frame, 1);
        // The height is 0 when the item's picture is missing, and the text then starts at the top.
        if (layout.Icon > 0)
        {
            var panel = new Rect(window.X + 4, y, window.Width - 8, layout.Icon);
            Gui.Fill(panel, new(0.12f, 0.1f, 0.06f, 0.6f));
            ItemIcons.Draw(panel.Inset(2), item);
            y += layout.Icon + 2 * dp;
        }

        // What finds no room above the buttons is left out.
        float bottom = window.Bottom - 2 * dp - layout.Rows * layout.RowHeight;
        foreach (var line in lines)
        {
            // An empty line is a gap of 0.6 text sizes, not a full line, just as LayOut counted
            // it.
            if (line.Text.Length == 0)
            {
                y += GAP * layout.Text;
                continue;
            }
            // Half a pixel for what the sums have lost.
            if (y + layout.Line > bottom + 0.5f)
                return;
            var area = new Rect(window.X + 4, y, window.Width - 8, layout.Line);
            var style = StyleOf(line, layout.Text);
            // The dark copy goes first, one pixel off, so that the text lies over its own shadow.
            Gui.Label(area.Moved(1, 1), line.Text, style with { TextColor = new(0, 0, 0, 0.9f) });
            Gui.Label(area, line.Text, style);
            y += layout.Line;
        }
    }

    static void DrawButtons(in Layout layout)
    {
        var window = layout.Window;
        // The 14 are two margins of 4 and 6 between the buttons: a window 150 wide gives two of
        // 68.
        float dp = Ui.ScreenDp, half = MathF.Min(70 * dp, (window.Width - 14 * dp) / 2);
        var style = Gui.Skin.Button with { Size = MathF.Round(1.15f * layout.Text), Padding = default };
        if (storage == Storage.Bag && slot is >= 0 and < BagItems.FirstExtSlot && Gui.Button(new(window.X + 4 * dp, layout.RowY(0), half, layout.Button), "Chat [ítem]", style))
        {
            Chat.AppendItemLink(slot);
            Hide();
        }
        if (Gui.Button(new(window.Right - half - 4 * dp, layout.RowY(0), half, layout.Button), "Cerrar", style))
            Hide();

        // Row 1 goes to the drop button if there is one, and the action then moves up to row 2.
        var row = new Rect(window.X + 4 * dp, layout.RowY(1), window.Width - 8 * dp, layout.Button);
        style = style with { Bold = true };
        if (layout.HasDropRow)
        {
            DrawDrop(row, style);
            row.Y -= layout.RowHeight;
        }
        DrawAction(layout.Action, row, 1.3f * half, style);
    }

    static void DrawDrop(Rect area, GuiStyle style)
    {
        // The slot is compared too, so a question asked about one slot is not answered by a press
        // for another.
        bool isBox = BagItems.IsOpenableDrop(item), isAsked = dropAsked == slot && Clock.Unscaled < dropAskedUntil;
        if (isAsked && !dropGuard.TakesPresses() && area.Contains(Gui.Event.Position))
            Gui.Event.Use();
        bool isPressed = isBox ? Gui.Button(area, "Abrir", style with { TextColor = gold })
            : isAsked ? Gui.Button(area, "¿Seguro? Toca otra vez", style with { TextColor = warning })
            : Gui.Button(area, "Tirar al suelo", style with { TextColor = new(0.85f, 0.85f, 0.85f) });
        if (!isPressed)
            return;
        // The first press on anything but a box only notes slot and deadline; a box opens at once.
        if (!isBox && !isAsked)
        {
            (dropAsked, dropAskedUntil) = (slot, Clock.Unscaled + DROP_ASKED_FOR);
            return;
        }
        // Hide does not end the question, so it is ended here; otherwise the next item in this
        // slot could fall at one press.
        dropAskedUntil = -1;
        Hide();
        BagItems.DropToGround(slot);
    }

    static void DrawAction(Action action, Rect row, float width, GuiStyle style)
    {
        // This narrower area is centred in the row; only Improve takes the full width.
        var area = row with { X = row.Centre.X - width / 2, Width = width };
        bool isPressed = action switch
        {
            Action.Improve => Gui.Button(row, "Aplicar a un ítem", style with { TextColor = good }),
            Action.Learn => Gui.Button(area, "Aprender", style with { TextColor = good }),
            Action.Use => Gui.Button(area, "Usar", style with { TextColor = new(1, 0.9f, 0.55f) }),
            _ => false,
        };
        if (!isPressed)
            return;
        Hide();
        if (action == Action.Improve)
            Jewels.StartJewelPick(slot);
        else
            BagItems.Use(slot);
    }
}

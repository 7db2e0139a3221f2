/*
 * Draws the clickable pieces of the classic skin: sheet buttons, text rows and the close sprite.
 * Each first calls Ui.Clicked, in every kind of event, and draws only on repaint, with the pressed
 * state from that same call. The caller's file and line are handed on to Ui.Clicked; without that,
 * it would see the line in here for all callers.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class Classic
{
    /// <summary>
    /// The values index the buttons table, so both must keep the same order.
    /// </summary>
    public enum Sprite { Ok, Cancel, Close, Empty, EmptySmall, EmptyVerySmall, Exit, Mix, MapCancel }

    // Sheet of states from top to bottom, number of states, natural width and height in pixels.
    static readonly (string Texture, int Rows, int Width, int Height)[] buttons =
    [
        ("newui_button_ok.tga",            3,  54, 30),
        ("newui_button_cancel.tga",        3,  54, 30),
        ("newui_button_close.tga",         3,  54, 30),
        ("newui_btn_empty.tga",            3, 108, 29),
        ("newui_btn_empty_small.tga",      3,  64, 29),
        ("newui_btn_empty_very_small.tga", 3,  54, 23),
        ("newui_exit_00.tga",              2,  36, 29),
        ("newui_bt_mix.tga",               2,  44, 35),
        ("mini_map_ui_cancel.tga",         2,  36, 29),
    ];

    public static (string Texture, int Rows) Info(Sprite kind) => (Row(kind).Texture, Row(kind).Rows);

    /// <summary>A button from a sheet of states. With a size of 0 the label fits the height; expand grows it for fingers.</summary>
    public static bool Button(Rect r, Sprite kind, Caption label = default, float size = 0, bool enabled = true, bool expand = false,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // expand enlarges only the area that is hit; the picture and label keep r.
        bool clicked = Ui.Clicked(expand ? Ui.ForFinger(r) : r, enabled, out bool down, file, line);
        if (!Gui.Event.IsRepaint)
            return clicked;

        var (texture, rows) = Info(kind);
        var color = Gui.Color;
        if (!enabled)
            Gui.Color = new(0.55f, 0.55f, 0.55f, color.A);
        // The pressed state is the last row of the sheet: index 2 of 3, or 1 of 2. The tint for a
        // disabled button goes through the shared Gui.Color, which is put back right after.
        State(r, texture, down ? rows - 1 : 0, rows);
        Gui.Color = color;

        var textColor = down ? new Color(1, 0.85f, 0.4f) : enabled ? new(0.92f, 0.88f, 0.75f) : new(0.6f, 0.6f, 0.6f);
        Label(r, label, Style(size <= 0 ? 0.42f * r.Height : size, textColor, TextAlign.MiddleCentre, false));
        return clicked;
    }

    /// <summary>A row of text that can be clicked.</summary>
    public static bool TextRow(Rect r, Caption label, in GuiStyle st, Color back, bool enabled = true,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        bool clicked = Ui.Clicked(r, enabled, out bool down, file, line);
        if (Gui.Event.IsRepaint)
        {
            // The pressed colour replaces the background instead of covering it, so a translucent
            // back does not shine through.
            if (down)
                Fill(r, new(0.8f, 0.8f, 0.1f, 0.45f));
            else if (back.A > 0)
                Fill(r, back);
            Label(r, label, st);
        }
        return clicked;
    }

    /// <summary>The close sprite, or the plain "X" while the classic skin is off.</summary>
    public static bool Close(Rect visual, bool pcLook = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (!IsOn || !pcLook)
            return Ui.Cross(visual, file, line);

        // The finger area is asked for with at least 48, while the sprite is drawn at its visual
        // size.
        bool clicked = Ui.Clicked(Ui.ForFinger(visual, MathF.Max(48, UiConfig.MinTouchDp)), true, out bool down, file, line);
        State(visual, "newui_exit_00.tga", down ? 1 : 0, 2);
        return clicked;
    }

    /// <summary>
    /// A value outside the table, such as -1 or 9, gives the Empty button instead of an exception.
    /// </summary>
    static (string Texture, int Rows, int Width, int Height) Row(Sprite kind) =>
        buttons[(int)kind >= 0 && (int)kind < buttons.Length ? (int)kind : (int)Sprite.Empty];
}

using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>What the windows of the cash shop are drawn with: pictures of a folder of their own, with plain fills where one is missing.</summary>
static class ShopLook
{
    public const string FOLDER = "InGameShop/", BUTTON = FOLDER + "ingame_Bt03.tga", TICK = FOLDER + "ingame_pack_check.tga", SIGN = FOLDER + "ingame_itembox_logo.tga";

    /// <summary>Prices and balances, names of items, and what is not chosen.</summary>
    public static readonly Color Gold = new(1, 0.9333f, 0.6314f), Name = new(0.9686f, 0.7294f, 0), Grey = new(0.7843f, 0.7843f, 0.7843f);

    static readonly Color missingButton = new(0.15f, 0.12f, 0.1f, 0.95f);

    /// <summary>One line, which shrinks until it fits.</summary>
    public static void Text(Rect area, Caption text, float size, Color color, TextAlign align = TextAlign.MiddleCentre, bool bold = false)
    {
        if (!Gui.Event.IsRepaint || text.Text.IsEmpty)
            return;
        var style = Ui.Text(size, color, align, bold);
        float width = style.WidthOf(text.Text);
        if (width > area.Width)
            style = style with { Size = MathF.Max(size * area.Width / width, MathF.Min(size, Ui.Pixels(8))) };
        Classic.Label(area, text, style);
    }

    public static void Wrapped(Rect area, Caption text, float size, Color color, TextAlign align) => Gui.Label(area, text, Ui.Text(size, color, align, wrap: true));

    /// <summary>One state of a strip, or a fill in its place.</summary>
    public static void State(Rect area, string file, int state, int states, Color missing)
    {
        if (Classic.Texture(file) is null)
            Gui.Fill(area, missing);
        else
            Classic.State(area, file, state, states);
    }

    /// <summary>The window's ground, or two dark boxes in its place.</summary>
    public static void Ground(Rect area, string file)
    {
        if (Classic.Texture(file) is not null)
        {
            Classic.Picture(area, file);
            return;
        }
        Gui.Box(area);
        Gui.Box(area);
    }

    /// <summary>The reach is what a finger hits; without one it is grown from what is seen.</summary>
    public static bool Button(Rect area, Caption text, bool enabled = true, string picture = BUTTON, Rect reach = default, bool takesPresses = true,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (reach.Width <= 0 || !Input.HasTouchscreen)
            reach = Ui.ForFinger(area, 40);
        bool clicked = Ui.Clicked(reach, enabled && takesPresses, out bool down, file, line);
        if (!Gui.Event.IsRepaint)
            return clicked;
        var color = Gui.Color;
        if (!enabled)
            Gui.Color = new(0.55f, 0.55f, 0.55f, color.A);
        State(area, picture, down ? 2 : 0, 3, missingButton);
        Gui.Color = color;
        Text(area with { Y = area.Y - 0.04f * area.Height }, text, 8.5f, enabled ? Color.White : new(0.5f, 0.5f, 0.5f), bold: true);
        return clicked;
    }

    /// <summary>An item as large as it fits, or the shop's sign for what is none.</summary>
    public static void Item(Rect area, int code, in StoreItem item)
    {
        if (ShopItems.IsItem(code))
            ItemIcons.Draw(area, item, big: true);
        else
            Gui.Picture(area, Classic.Texture(SIGN), PictureFit.KeepAspect);
    }
}

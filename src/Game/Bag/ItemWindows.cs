using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>What bag, shop, vault and their extensions have in common: all are 190 wide and 429 high.</summary>
static class ItemWindows
{
    public const float WIDTH = 190, HEIGHT = 429;

    public static readonly Color Title = new(1, 0.85f, 0.45f);

    /// <summary>Pixels a unit of the layouts that they store: it grows with the screen's height.</summary>
    public static float Unit => MathF.Max(1, Screen.Height / 720f);

    /// <summary>On a low screen they shrink to fit.</summary>
    public static float ScaleFor(float zoom) => Unit * MathF.Min(1, (Screen.Height / Unit - 30) / HEIGHT) * zoom;

    /// <summary>20 units from the screen's top, with the left edge at so many pixels.</summary>
    public static WindowPlace At(float left, float zoom) => new(left, 20 * Unit, WIDTH, HEIGHT, ScaleFor(zoom));

    /// <summary>To the left of another one, as large as that.</summary>
    public static WindowPlace Beside(GameWindow other)
    {
        var area = other.ScreenArea;
        return new(MathF.Max(0, area.X - 6 * Ui.ScreenDp - area.Width), area.Y, WIDTH, HEIGHT, other.Scale);
    }

    /// <summary>The frame with its title.</summary>
    public static void DrawFrame(Caption title, bool withTitlePlate = false)
    {
        Classic.Stone(new(0, 0, WIDTH, HEIGHT), withTitlePlate);
        DrawTitle(title, 6);
    }

    /// <summary>A long one is written smaller, so that it stays between the buttons.</summary>
    public static void DrawTitle(Caption title, float top)
    {
        const float usual = 11, room = 92;
        var style = Ui.Text(usual, Title, TextAlign.MiddleCentre, bold: true);
        float width = style.WidthOf(title.Text);
        Gui.Label(new(0, top, WIDTH, 20), title, width > room ? style with { Size = usual * room / width } : style);
    }

    /// <summary>What explains a window.</summary>
    public static GuiStyle Note => Ui.Text(9, new(1, 0.9f, 0.7f), wrap: true);

    public static bool Button(Rect area, Caption text, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        float size = MathF.Max(7, 0.45f * area.Height);
        return Classic.IsOn
            ? Classic.Button(area, Classic.Sprite.EmptySmall, text, size, enabled, file: file, line: line)
            : Flat.Button(area, text, size, enabled, file, line);
    }

    /// <summary>An amount of zen to edit: it takes digits only.</summary>
    public static string AmountField(Rect area, string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        const int LONGEST = 10;
        text = Gui.TextField(area, text, LONGEST, Field, file, line);
        return text.AsSpan().ContainsAnyExceptInRange('0', '9') ? string.Concat(text.Where(char.IsAsciiDigit)) : text;
    }

    public static GuiStyle Field => Gui.Skin.TextField with { Size = 10, Padding = new(5, 2, 5, 2) };
}

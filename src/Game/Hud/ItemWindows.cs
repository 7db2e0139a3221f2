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

    /// <summary>The frame with its title.</summary>
    public static void DrawFrame(Caption title, bool withTitlePlate = false)
    {
        Classic.Stone(new(0, 0, WIDTH, HEIGHT), withTitlePlate);
        Gui.Label(new(0, 6, WIDTH, 20), title, Ui.Text(11, Title, TextAlign.MiddleCentre, bold: true));
    }
}

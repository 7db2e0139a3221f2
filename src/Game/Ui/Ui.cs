using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>What both looks share: sizes, text styles, buttons in the look that is on, and presses.</summary>
static partial class Ui
{
    /// <summary>How many pixels one unit takes where something is drawn now.</summary>
    public static float Unit => MathF.Abs(Gui.Matrix.M11) is > 0.01f and var scale ? scale : 1;

    /// <summary>
    /// A density-independent pixel in pixels. On a desktop it grows with the window, so that everything keeps its share of it.
    /// </summary>
    public static float ScreenDp
    {
        get
        {
            float dense = MathF.Max(1, (Screen.Dpi <= 0 ? 160 : Screen.Dpi) / 160);
            return Device.IsPhone ? dense : MathF.Max(dense, Screen.Height / 720f);
        }
    }

    /// <summary>So many density-independent pixels in the present units.</summary>
    public static float Dp(float count) => count * ScreenDp / Unit;

    /// <summary>So many pixels in the present units.</summary>
    public static float Pixels(float count) => count / Unit;

    /// <summary>The part of the screen without notches and round corners, in pixels from the top left.</summary>
    public static Rect SafeArea => Screen.SafeArea is var area ? area with { Y = Screen.Height - area.Bottom } : default;

    public static GuiStyle Text(float size, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false, bool wrap = false) =>
        Gui.Skin.Label with { Size = size, TextColor = color, Align = align, Bold = bold, Wrap = wrap };

    /// <summary>A button in the look that is on. With a size of 0 the text fits the height.</summary>
    public static bool Button(Rect area, Caption text, float size = 0, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (Classic.IsOn)
            return Classic.Button(area, Classic.Sprite.Empty, text, size, enabled, file: file, line: line);
        return Flat.Button(area, text, size, enabled, file, line);
    }

    /// <summary>The rectangle grown to what a finger can hit. A mouse hits what one sees.</summary>
    public static Rect ForFinger(Rect area) => ForFinger(area, UiConfig.MinTouchDp);

    public static Rect ForFinger(Rect area, float leastDp) => Input.HasTouchscreen ? area.AtLeast(Dp(leastDp)) : area;

    /// <summary>Follows a press on one control: true on a release inside after a press inside. Down while it is held there.</summary>
    public static bool Clicked(Rect area, bool enabled, out bool down, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = Gui.ControlId(file, line);
        down = false;
        if (!enabled)
            return false;

        bool isInside = area.Contains(Gui.Event.Position), clicked = false;
        switch (Gui.KindFor(id))
        {
            case GuiEventKind.Press when isInside:
                Gui.HotControl = id;
                Gui.Event.Use();
                break;
            case GuiEventKind.Drag when Gui.HotControl == id:
                Gui.Event.Use();
                break;
            case GuiEventKind.Release when Gui.HotControl == id:
                Gui.HotControl = 0;
                Gui.Event.Use();
                clicked = isInside;
                break;
        }
        down = Gui.HotControl == id && isInside;
        return clicked;
    }

    public static bool Clicked(Rect area, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Clicked(area, enabled, out _, file, line);
}

using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Draws windows in the classic skin, from the textures of the classic interface. Called in the GUI pass;
/// a missing texture draws nothing.
/// </summary>
static partial class PcFrame
{
    /// <summary>The classic skin is on.</summary>
    public static bool On => UiConfig.PcFrames;

    /// <summary>How many pixels one GUI unit takes.</summary>
    public static float Unit => MathF.Abs(Gui.Matrix.M11) is > 0.01f and var scale ? scale : 1;

    /// <summary>One density-independent pixel in pixels.</summary>
    public static float Dp => Screen.Dpi <= 0 ? 1 : MathF.Max(1, Screen.Dpi / 160);

    public static Texture? T(string file) => GameHud.UiTex(file);

    /// <summary>A texture, or the band of it that begins v0 below its top; both as parts of its height.</summary>
    public static void Img(Rect r, string file, float v0 = 0, float vh = 1)
    {
        if (!Gui.Event.IsRepaint || r.Width <= 0 || r.Height <= 0 || T(file) is not { } texture)
            return;
        if (v0 <= 0 && vh >= 1)
            Gui.Picture(r, texture);
        else
            Gui.PicturePart(r, texture, new(0, 1 - v0 - vh, 1, vh));
    }

    public static void Fill(Rect r, Color c) => Gui.Fill(r, c);

    /// <summary>The usual text style; sizes below 7 become 6.</summary>
    public static GuiStyle Text(float px, Color c, TextAlign anchor, bool bold)
    {
        int size = Maths.Round(px);
        return Gui.Skin.Label with
        {
            Size = size < 7 ? 6 : size, Align = anchor, Bold = bold, Wrap = true, Clip = false, Padding = default, TextColor = c,
        };
    }

    /// <summary>Text with a drop shadow of one screen pixel.</summary>
    public static void Label(Rect r, string? s, in GuiStyle st)
    {
        if (!Gui.Event.IsRepaint || string.IsNullOrEmpty(s))
            return;
        float shift = MathF.Max(0.5f, 1 / Unit);
        Gui.Label(r.Moved(shift, shift), s, st with { TextColor = Color.Black.WithAlpha(0.85f * st.TextColor.A) });
        Gui.Label(r, s, st);
    }

    public static void Title(Rect r, string? s, float px) => Label(r, s, Text(px, Color.White, TextAlign.MiddleCentre, true));

    /// <summary>The rectangle grown to what a finger can hit.</summary>
    public static Rect Hit(Rect r) => AtLeast(r, UiConfig.MinTouchDp * Dp / Unit);

    /// <summary>
    /// Follows a press on one control: true on a release inside after a press inside. Down while it is held there.
    /// </summary>
    public static bool Press(Rect hit, bool enabled, out bool down, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = Gui.ControlId(file, line);
        down = false;
        if (!enabled)
            return false;

        bool isInside = hit.Contains(Gui.Event.Position), clicked = false;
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

    static Rect AtLeast(Rect r, float size)
    {
        float width = MathF.Max(r.Width, size), height = MathF.Max(r.Height, size);
        return new(r.X - (width - r.Width) / 2, r.Y - (height - r.Height) / 2, width, height);
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Draws windows in the classic skin, from the textures of the classic interface. Called in the GUI pass;
/// a missing texture draws nothing.
/// </summary>
static partial class Classic
{
    /// <summary>The classic skin is on.</summary>
    public static bool IsOn => UiConfig.PcFrames;

    public static Texture? Texture(string file) => ClassicBar.Picture(file);

    /// <summary>A texture, or the band of it that begins v0 below its top; both as parts of its height.</summary>
    public static void Picture(Rect r, string file, float v0 = 0, float vh = 1)
    {
        if (!Gui.Event.IsRepaint || r.Width <= 0 || r.Height <= 0 || Texture(file) is not { } texture)
            return;
        if (v0 <= 0 && vh >= 1)
            Gui.Picture(r, texture);
        else
            Gui.PicturePart(r, texture, new(0, 1 - v0 - vh, 1, vh));
    }

    /// <summary>One state from a sheet that has them below each other.</summary>
    public static void State(Rect r, string file, int state, int states) => Picture(r, file, (float)state / states, 1f / states);

    public static void Fill(Rect r, Color c) => Gui.Fill(r, c);

    /// <summary>The usual text style, which wraps.</summary>
    public static GuiStyle Style(float size, Color color, TextAlign align = TextAlign.TopLeft, bool bold = false) => Ui.Text(size, color, align, bold, wrap: true);

    /// <summary>Text with a drop shadow of one screen pixel.</summary>
    public static void Label(Rect r, Caption text, in GuiStyle style)
    {
        if (!Gui.Event.IsRepaint || text.Text.IsEmpty)
            return;
        float shift = MathF.Max(0.5f, 1 / Ui.Unit);
        Gui.Label(r.Moved(shift, shift), text, style with { TextColor = Color.Black.WithAlpha(0.85f * style.TextColor.A) });
        Gui.Label(r, text, style);
    }

    public static void Title(Rect r, Caption text, float size) => Label(r, text, Style(size, Color.White, TextAlign.MiddleCentre, true));
}

using Orvane.Engine;

namespace Orvane;

// What the classic bar is put together from. Places are in the units of its design.
partial class ClassicBar
{
    static readonly GuiStyle numberStyle = new() { Align = TextAlign.MiddleCentre, Bold = true };

    /// <summary>A rectangle of the design in pixels.</summary>
    internal static Rect InBar(float x, float y, float width, float height)
    {
        float high = BarK * BarSY;
        return new(BarX0 + x * BarK, Screen.Height + (y - DESIGN_HIGH) * high, width * BarK, height * high);
    }

    /// <summary>Pressed now. Low things can also be touched somewhat above.</summary>
    public static bool IsTouched(float x, float y, float width, float height, bool grows = true)
    {
        var area = InBar(x, y, width, height);
        if (grows && area.Height < MinTouchPx)
            area = area with { Y = area.Bottom - MinTouchPx, Height = MinTouchPx };
        var e = Gui.Event;
        if (e.Kind != GuiEventKind.Press || e.Button != 0 || !area.Contains(e.Position))
            return false;
        e.Use();
        return true;
    }

    /// <summary>The upper left of a picture, one of its pixels for each unit; or a part of it that begins further down.</summary>
    static void BarPicture(string file, float x, float y, float width, float height, float top = 0)
    {
        if (Gui.Event.IsRepaint && Picture(file) is { } picture)
            Gui.PicturePart(InBar(x, y, width, height), picture, PixelsOf(picture, 0, top, width, height));
    }

    /// <summary>Pixels counted from the upper left corner, as the part of a texture.</summary>
    public static Rect PixelsOf(Texture texture, float x, float y, float width, float height) =>
        new(x / texture.Width, 1 - (y + height) / texture.Height, width / texture.Width, height / texture.Height);

    /// <summary>Fills from below.</summary>
    static void Gauge(string file, float x, float y, float width, int value, int most)
    {
        const float height = 39;
        float full = most < 1 ? 0 : Maths.Clamp01((float)value / most), empty = (1 - full) * height;
        if (full > 0)
            BarPicture(file, x, y + empty, width, height - empty, empty);
    }

    /// <summary>Around a point; made smaller and then shorter until it fits into the width.</summary>
    static void BarNumber(float x, float y, int value, float width)
    {
        if (!Gui.Event.IsRepaint)
            return;
        Span<char> room = stackalloc char[16];
        value.TryFormat(room, out int length, default, Cultures.Player);
        if (!Fits(room[..length], width, out float size) && value > 9999)
        {
            length = Shorten(value, room);
            Fits(room[..length], width, out size);
        }
        float height = MathF.Max(12 * BarK * BarSY, size + 4);
        var area = InBar(x - width / 2, y, width, 0) with { Height = height };
        area.Y -= height / 2;
        Gui.Label(area.Moved(1, 1), room[..length], numberStyle with { Size = size, TextColor = Color.Black });
        Gui.Label(area, room[..length], numberStyle with { Size = size });
    }

    static bool Fits(ReadOnlySpan<char> text, float width, out float size)
    {
        float usual = MathF.Max(UiConfig.NumFontDp * Ui.ScreenDp, 8 * BarK), least = MathF.Max(6, UiConfig.NumFontMinDp * Ui.ScreenDp);
        size = MathF.Min(usual, usual * width * BarK / (numberStyle with { Size = usual }).WidthOf(text));
        bool fits = size >= least;
        size = MathF.Max(size, least);
        return fits;
    }

    /// <summary>12,3k or 1,5M.</summary>
    internal static int Shorten(int value, Span<char> text)
    {
        bool isMillions = value >= 1_000_000;
        (isMillions ? value / 1e6 : value / 1e3).TryFormat(text, out int length, value is > 99_999 and < 1_000_000 ? "0" : "0.#", Cultures.Player);
        text[length] = isMillions ? 'M' : 'k';
        return length + 1;
    }
}

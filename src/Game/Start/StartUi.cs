using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The drawing kit of the screens before the world: gold on dark blue, made of gradients, lines and text.
/// Sizes are design sizes for a screen of 1000 x 900 times <see cref="U"/>.
/// </summary>
static partial class StartUi
{
    public static readonly Color
        Gold      = new(0.86f, 0.68f, 0.30f), GoldLight = new(0.93f, 0.78f, 0.42f), GoldDark = new(0.55f, 0.40f, 0.14f),
        Txt       = new(0.93f, 0.93f, 0.95f), Dim       = new(0.62f, 0.64f, 0.70f);

    /// <summary>0 shows the server picker, 1 the account form.</summary>
    public static int Stage { get; set; }

    /// <summary>The next login scene opens on the account form.</summary>
    public static bool ForceLogin { get; set; }

    public static float U => MathF.Max(0.5f, MathF.Min(Screen.Height / 900f, Screen.Width / 1000f));

    public static void Reset()
    {
        Stage = 0;
        ForceLogin = false;
    }

    public static void Fill(Rect r, Color c) => Gui.Fill(r, c);

    public static void Border(Rect r, Color c, float th)
    {
        Fill(r with { Height = th }, c);
        Fill(r with { Y = r.Bottom - th, Height = th }, c);
        Fill(r with { Width = th }, c);
        Fill(r with { X = r.Right - th, Width = th }, c);
    }

    /// <summary>A vertical gradient.</summary>
    public static void Vg(Rect r, Color top, Color bottom)
    {
        if (Gui.Event.IsRepaint)
            Tinted(r, Grad(top, bottom), Color.White);
    }

    public static void Diamond(Vector2 c, float half, Color col)
    {
        var matrix = Gui.Matrix;
        Gui.Turn(45, new(c.X, c.Y));
        Fill(new(c.X - half, c.Y - half, 2 * half, 2 * half), col);
        Gui.Matrix = matrix;
    }

    public static void Label(Rect r, string? s, float size, Color col, TextAlign a = TextAlign.MiddleLeft, bool bold = false, bool shadow = false)
    {
        var style = Style(size, bold) with { Align = a };
        if (shadow)
            Gui.Label(r.Moved(1.5f * U, 1.5f * U), s, style with { TextColor = new(0, 0, 0, 0.8f) });
        Gui.Label(r, s, style with { TextColor = col });
    }

    /// <summary>The width of a bold text.</summary>
    public static float TextWidth(string s, float size) => Style(size, true).WidthOf(s);

    /// <summary>A release of the left button inside; it is used up.</summary>
    public static bool Hit(Rect r)
    {
        var e = Gui.Event;
        if (e.Kind != GuiEventKind.Release || e.Button != 0 || !r.Contains(e.Position))
            return false;
        e.Use();
        return true;
    }

    /// <summary>The pointer is held down inside.</summary>
    public static bool Pressed(Rect r) => (Input.IsMouseHeld(0) || Input.Touches.Length > 0) && r.Contains(Gui.Event.Position);

    /// <summary>A picture over the whole screen, cut where its shape differs.</summary>
    public static void Cover(Texture? t)
    {
        if (!t.Alive())
            return;
        float screen = (float)Screen.Width / Screen.Height, picture = (float)t.Width / t.Height;
        var part = screen > picture
            ? new Rect(0, (1 - picture / screen) / 2, 1, picture / screen)
            : new Rect((1 - screen / picture) / 2, 0, screen / picture, 1);
        Gui.PicturePart(new(0, 0, Screen.Width, Screen.Height), t, part);
    }

    /// <summary>The logo fitted into a box, at its top.</summary>
    public static void DrawLogo(Rect box)
    {
        if (!Logo.Alive())
            return;
        float shape = (float)Logo.Width / Logo.Height;
        float width = MathF.Min(box.Width, box.Height * shape);
        Gui.Picture(new(box.Centre.X - width / 2, box.Y, width, width / shape), Logo);
    }

    static GuiStyle Style(float size, bool bold) => Gui.Skin.Label with
    {
        Size = Math.Max(8, Maths.Round(U * size)), Bold = bold, Wrap = false, Clip = false, Padding = default,
    };

    static void Tinted(Rect r, Texture texture, Color tint)
    {
        var color = Gui.Color;
        Gui.Color = tint;
        Gui.Picture(r, texture);
        Gui.Color = color;
    }
}

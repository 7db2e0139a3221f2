/*
 * Draws the server's clock over the game's HUD and reacts to a tap on it. Each OnGui pass with the
 * clock shown works out the usual place, lets the window memory turn it into the actual one, and
 * draws only on repaint. A tap shows a hint for three seconds of game time. The static rect is
 * shared by the drawing methods and, through ScreenRect, with the rest of the client.
 */
using Orvane.Engine;

namespace Orvane;

partial class ServerClock
{
    readonly WindowMemory memory = new("reloj");

    static Rect rect;
    static double tipUntil;

    /// <summary>Where the clock is drawn; empty when it is not.</summary>
    public static Rect ScreenRect => rect;

    public static void Reset()
    {
        rect = default;
        tipUntil = 0;
    }

    protected override void OnCreate() => GuiDepth = 50;

    protected override void OnGui()
    {
        // Emptied before the check, so that a hidden clock leaves no rect behind.
        rect = default;
        if (!UiConfig.HudClock || GameHud.Instance is not { IsActive: true })
            return;

        float dp = Ui.ScreenDp, w = Screen.Width;
        // On a screen 1280 wide, with scale 1 and dp 1, the size is 1280 / 640 * 6.5 = 13, just
        // above the floor of 12.
        var style = Gui.Skin.Label with
        {
            Align = TextAlign.MiddleCentre,
            Bold = true,
            Clip = false,
            Wrap = false,
            Padding = default,
            Size = (int)MathF.Round(MathF.Max(w / 640 * UiConfig.WindowScale * 6.5f, 12 * dp)),
        };
        // Measured on a fixed text, so the box keeps its width while the digits change.
        var size = style.SizeOf("00:00:00");
        float width = 12 * dp + size.X, height = 6 * dp + size.Y;
        // Above the end of the bar; without it, in the middle between the controls for both thumbs.
        var usual = MobileHud.On
            ? new Rect((w - width) / 2, Ui.SafeArea.Bottom - height - 3 * dp, width, height)
            : new(ClassicBar.BarRight - width - 4 * dp, Screen.Height - ClassicBar.BarHeight - height - 3 * dp, width, height);

        rect = memory.Follow(usual, out bool tapped);
        if (tapped)
            tipUntil = Clock.Game + 3;
        if (Gui.Event.IsRepaint)
            Draw(style, dp, isIdle: !memory.IsHeld && Clock.Game >= tipUntil);
    }

    void Draw(in GuiStyle style, float dp, bool isIdle)
    {
        Gui.Fill(rect, new(0.03f, 0.03f, 0.05f, isIdle ? 0.42f : 0.62f));
        DrawBorder(MathF.Max(1, 0.6f * dp), new(0.95f, 0.78f, 0.25f, isIdle ? 0.45f : 0.85f));
        Gui.Label(rect, $"{Numbers.Clock(ChileSecondOfDay())}", style with { TextColor = Color.FromBytes(255, 235, 170) });
        if (Clock.Game < tipUntil)
            DrawTip(style, dp);
    }

    static void DrawBorder(float thick, Color color)
    {
        Gui.Fill(new(rect.X, rect.Y, rect.Width, thick), color);
        Gui.Fill(new(rect.X, rect.Y + rect.Height - thick, rect.Width, thick), color);
        Gui.Fill(new(rect.X, rect.Y, thick, rect.Height), color);
        Gui.Fill(new(rect.X + rect.Width - thick, rect.Y, thick, rect.Height), color);
    }

    static void DrawTip(in GuiStyle style, float dp)
    {
        const string text = "Hora del servidor (Chile)";
        var small = style with { Size = (int)MathF.Round(style.Size * 0.8f), TextColor = Color.FromBytes(255, 225, 120) };
        var size = small.SizeOf(text);
        // The box is 12 wider than the text, hence the 6 to centre it; the limits leave 2 free at
        // both edges, as 14 is 12 + 2.
        float x = Maths.Clamp(rect.X + rect.Width / 2 - size.X / 2 - 6, 2, Screen.Width - size.X - 14);
        var box = new Rect(x, rect.Y - size.Y - 6 * dp, size.X + 12, size.Y + 2);
        Gui.Fill(box, new(0, 0, 0, 0.67f));
        Gui.Label(box, text, small);
    }
}

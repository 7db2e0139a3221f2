using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

// What the box of a step and the panel are made of, in units that follow the height of the screen.
partial class Guide
{
    enum ButtonLook { Main, Framed, Plain }

    /// <summary>Letters are never smaller than this, in density-independent pixels.</summary>
    const float LEAST_TITLE = 9, LEAST_TEXT = 7.5f, LEAST_COUNT = 6;

    static readonly Color gold = new(0.95f, 0.76f, 0.32f), ground = new(0.055f, 0.05f, 0.045f, 0.95f), titleColor = new(1, 0.85f, 0.45f),
        textColor = new(0.95f, 0.93f, 0.88f), quiet = new(0.78f, 0.76f, 0.7f);

    /// <summary>In pixels.</summary>
    static float Unit => MathF.Max(0.55f, Screen.Height / 900f);

    /// <summary>A density-independent pixel, in units.</summary>
    static float Dense => MathF.Max(1, Screen.Dpi / 160) / Unit;

    /// <summary>Without notches, in units.</summary>
    static Rect SafeArea => InUnits(Ui.SafeArea);

    static GuiStyle TitleText => Ui.Text(MathF.Max(25, LEAST_TITLE * Dense), titleColor, bold: true, wrap: true);
    static GuiStyle BodyText => Ui.Text(MathF.Max(21, LEAST_TEXT * Dense), textColor, wrap: true);
    static GuiStyle ButtonText => Ui.Text(MathF.Max(21, LEAST_TEXT * Dense), gold, TextAlign.MiddleCentre, bold: true);

    static Rect InUnits(Rect pixels) => new(pixels.X / Unit, pixels.Y / Unit, pixels.Width / Unit, pixels.Height / Unit);

    static void DrawBox(Rect area, float corner)
    {
        Flat.Round(area.Inset(-3), Color.Black.WithAlpha(0.35f), corner + 3);
        Flat.Round(area, ground, corner);
        Flat.Round(area, gold, corner, MathF.Max(1.5f / Unit, 2));
    }

    /// <summary>True when it is released after a press on it. Its label shrinks where it needs more room.</summary>
    static bool Button(Rect area, Caption label, ButtonLook look, bool enabled = true, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        bool isClicked = Ui.Clicked(area.Inset(-6), enabled, out bool isDown, file, line);
        if (!Gui.Event.IsRepaint)
            return isClicked;
        float corner = MathF.Min(area.Height / 2, 14);
        if (look == ButtonLook.Main)
            Flat.Round(area, isDown ? new(1, 0.9f, 0.55f) : gold, corner);
        else if (look == ButtonLook.Framed)
        {
            Flat.Round(area, Color.White.WithAlpha(isDown ? 0.16f : 0.06f), corner);
            Flat.Round(area, gold.WithAlpha(enabled ? 0.9f : 0.3f), corner, MathF.Max(1.2f / Unit, 1.6f));
        }
        var style = ButtonText with { TextColor = LabelColor(look, enabled, isDown) };
        if (style.WidthOf(label.Text) is var width && width > area.Width - 16)
            style = style with { Size = style.Size * MathF.Max(0.6f, (area.Width - 16) / width) };
        Gui.Label(area, label, style);
        return isClicked;
    }

    static Color LabelColor(ButtonLook look, bool enabled, bool isDown) => look switch
    {
        ButtonLook.Main => new(0.12f, 0.08f, 0.02f),
        ButtonLook.Framed => enabled ? new(1, 0.9f, 0.7f) : Color.White.WithAlpha(0.3f),
        _ => isDown ? Color.White : quiet,
    };
}

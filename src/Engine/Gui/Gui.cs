using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// The immediate-mode GUI. Components call it in their GUI callback, which runs once for every event:
/// what draws does so only in "repaint", what reacts does so only in its own event.
/// </summary>
public static partial class Gui
{
    public static GuiEvent Event { get; } = new();
    public static GuiSkin Skin { get; } = new();

    /// <summary>Multiplies all that is drawn, text too. Back to white before each callback.</summary>
    public static Color Color { get; set; } = Color.White;
    public static Color BackgroundColor { get; set; } = Color.White;

    /// <summary>Off: controls are greyed and inert.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>From the caller's units to pixels, for row vectors.</summary>
    public static Matrix4x4 Matrix { get; set; } = Matrix4x4.Identity;

    /// <summary>Sets the matrix so that the caller draws in units that are this much larger, from this point on.</summary>
    public static void SetScale(float scale, GuiPoint origin = default) =>
        Matrix = Matrix4x4.CreateScale(scale, scale, 1) * Matrix4x4.CreateTranslation(origin.X, origin.Y, 0);

    /// <summary>Turns what follows about a point of the current units.</summary>
    public static void Turn(float degrees, GuiPoint about) =>
        Matrix = Matrix4x4.CreateRotationZ(degrees * Maths.DegreesToRadians, new Vector3(about.X, about.Y, 0)) * Matrix;

    internal static void ResetState()
    {
        Color = BackgroundColor = Color.White;
        Enabled = true;
        Matrix = Matrix4x4.Identity;
    }

    /// <summary>Runs all events of this frame through the components.</summary>
    internal static void RunFrame()
    {
        RunEvent(GuiEventKind.Layout);
        RunEvent(GuiEventKind.Repaint);
    }

    static void RunEvent(GuiEventKind kind)
    {
        Callbacks.SetUpNew();
        Event.Kind = Event.RawKind = kind;
        Callbacks.RunGui(topmostFirst: kind is not (GuiEventKind.Layout or GuiEventKind.Repaint));
    }
}

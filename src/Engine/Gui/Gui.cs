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

    /// <summary>Multiplies only what lies behind the text of labels and controls.</summary>
    public static Color BackgroundColor { get; set; } = Color.White;

    /// <summary>Off: controls are greyed and inert.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Whatever the last callback left is forgotten. Each component counts its controls on its own.</summary>
    internal static void ResetState(int component = 0)
    {
        Color = BackgroundColor = Color.White;
        Enabled = true;
        IsCovered = false;
        Matrix = System.Numerics.Matrix4x4.Identity;
        LeaveGroups();
        LeaveScopes(component);
    }

    /// <summary>As at the start of the program.</summary>
    internal static void Reset()
    {
        ResetState();
        ForgetPointer();
        ForgetFocus();
        DebugViews.Reset();
        GuiRecord.Reset();
    }
}

using System.Numerics;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>Moves the origin to the rectangle's corner and cuts everything at its edges, until <see cref="EndGroup"/>.</summary>
    public static void BeginGroup(Rect area) { }
    public static void EndGroup() { }

    /// <summary>A view onto a larger content. Gives back the new scroll place, which the wheel and the bars move.</summary>
    public static Vector2 BeginScroll(Rect area, Vector2 place, Vector2 contentSize) => place;
    public static void EndScroll() { }

    /// <summary>From pixels to the units of the current matrix and group.</summary>
    public static GuiPoint FromScreen(GuiPoint pixels) => pixels;

    /// <summary>From the current units to pixels.</summary>
    public static GuiPoint ToScreen(GuiPoint point) => point;

    internal static Vector2 MovementFromScreen(Vector2 pixels) => pixels;
}

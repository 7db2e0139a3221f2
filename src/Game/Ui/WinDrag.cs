using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The window manager. For each window id it keeps an offset from the default place, a user scale, the screen rectangle
/// and the place in the stack, and it hides pointer events from whatever lies below another window.
/// </summary>
/// <remarks>
/// A window calls, in every GUI event and in this order: <see cref="Place"/>, its grip, its frame and controls,
/// its close button, <see cref="Handle"/> for the title bar, <see cref="Body"/>, <see cref="DrawGrip"/>.
/// </remarks>
static partial class WinDrag
{
    /// <summary>Placed and remembered like the others, but they never cover anything.</summary>
    static readonly HashSet<string> NoBlock = ["chat", "chathist", "reloj", "invchips"];

    /// <summary>Forgets everything but what is stored.</summary>
    public static void Reset()
    {
        off.Clear();
        userScale.Clear();
        placeM.Clear();
        seen.Clear();
        winRects.Clear();
        zWin.Clear();
        zList.Clear();
        grips.Clear();
        bars.Clear();
        seqCounter = 0;
        rectsFrame = seqFrame = -1;
        maskedEv = null;
        maskOwner = null;
        StickAt = null;
        ForgetOwners();
    }

    /// <summary>From here on windows that vanish while somebody drags them let the pointer go.</summary>
    public static void Boot()
    {
        var home = new SceneObject("[WinDrag]");
        home.KeepAcrossScenes();
        home.Add<LastToHear>();
    }

    static void ForgetOwners()
    {
        active = bodyId = gripActive = gripHold = barActive = null;
        bodyMoving = false;
        closePress = sbPress = -1;
    }

    /// <summary>One density-independent pixel in pixels.</summary>
    static float Dp => MathF.Max(1, (Screen.Dpi <= 0 ? 160 : Screen.Dpi) / 160);

    /// <summary>How many pixels one unit of the current matrix takes.</summary>
    static float GuiScale => MathF.Abs(Gui.Matrix.M11) is > 0.01f and var scale ? scale : 1;

    static bool IsPointer(GuiEventKind kind) =>
        kind is GuiEventKind.Press or GuiEventKind.Drag or GuiEventKind.Release or GuiEventKind.Wheel;

    static Rect ToScreen(Rect local)
    {
        var a = Vector2.Transform(new(local.X, local.Y), Gui.Matrix);
        var b = Vector2.Transform(new(local.Right, local.Bottom), Gui.Matrix);
        return Rect.FromEdges(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>Consumes the event only while it is still of this kind: hidden and used ones stay as they are.</summary>
    static void UseIf(GuiEventKind kind)
    {
        if (Gui.Event.Kind == kind)
            Gui.Event.Use();
    }

    static bool HoldsAny(ReadOnlySpan<Rect> areas, GuiPoint point)
    {
        foreach (var area in areas)
        {
            if (area.Contains(point))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Every window has seen the release before it: whoever still owns the pointer then is gone, and would keep all later
    /// taps away from the world.
    /// </summary>
    sealed class LastToHear : Component
    {
        protected override void OnCreate() => GuiDepth = int.MaxValue;

        protected override void OnGui()
        {
            if (Gui.Event.RawKind == GuiEventKind.Release)
                ForgetOwners();
        }
    }
}

using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>One finger on the screen, in this frame.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, ScreenPoint Position, Vector2 Movement, double StartedAt);

/// <summary>
/// The state of touchscreen, mouse and keyboard in this frame. A tap or key that began and ended between two frames
/// begins in one frame and ends in the next.
/// </summary>
public static partial class Input
{
    const int MOUSE_BUTTONS = 8;

    static readonly List<Touch> touches = [];
    static readonly Presses keys = new(Enum.GetValues<Key>().Length), buttons = new(MOUSE_BUTTONS);

    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>Each device may be missing. With the looks of a phone the mouse plays a finger.</summary>
    public static bool HasMouse { get => field && !Device.IsPhone; set; } = true;
    public static bool HasTouchscreen { get => field || Device.IsPhone; set; }

    public static ScreenPoint MousePosition { get; private set; }
    public static Vector2 MouseMovement { get; private set; }
    /// <summary>Positive when turned away from the player; 1 for one notch.</summary>
    public static float MouseWheel { get; private set; }
    /// <summary>0 left, 1 right, 2 middle.</summary>
    public static bool IsMouseHeld(int button) => buttons.IsHeld(button);
    public static bool WasMousePressed(int button) => buttons.WasPressed(button);
    public static bool WasMouseReleased(int button) => buttons.WasReleased(button);

    public static bool IsHeld(Key key) => keys.IsHeld((int)key);
    public static bool WasPressed(Key key) => keys.WasPressed((int)key);
    public static bool WasReleased(Key key) => keys.WasReleased((int)key);
}

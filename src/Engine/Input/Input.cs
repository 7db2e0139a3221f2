using System.Numerics;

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
    public static ReadOnlySpan<Touch> Touches => default;

    public static bool HasMouse => true;
    public static ScreenPoint MousePosition => default;
    public static Vector2 MouseMovement => default;
    /// <summary>Positive when turned away from the player; 1 for one notch.</summary>
    public static float MouseWheel => 0;
    /// <summary>0 left, 1 right, 2 middle.</summary>
    public static bool IsMouseHeld(int button) => false;
    public static bool WasMousePressed(int button) => false;
    public static bool WasMouseReleased(int button) => false;

    public static bool IsHeld(Key key) => false;
    public static bool WasPressed(Key key) => false;
    public static bool WasReleased(Key key) => false;

    /// <summary>What was typed in this frame.</summary>
    public static string Typed => "";
}

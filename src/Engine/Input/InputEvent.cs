using System.Numerics;

namespace Orvane.Engine;

public enum InputKind { MouseMove, MouseDown, MouseUp, MouseWheel, TouchDown, TouchMove, TouchUp, TouchCancel, KeyDown, KeyUp, Text, FocusLost, FocusGained }

/// <summary>
/// One thing that happened on a device, in the order of arrival. The window makes them from the system's events,
/// tests and walkthroughs by hand; nobody behind can tell the difference.
/// </summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>The mouse button or the finger.</summary>
    public int Id { get; init; }
    public ScreenPoint Position { get; init; }
    /// <summary>Notches, positive away from the player.</summary>
    public Vector2 Wheel { get; init; }
    public Key Key { get; init; }
    public string? Text { get; init; }
    public bool IsRepeat { get; init; }
}

partial class Input
{
    /// <summary>Joins the events of the next frame, as if a device had sent it.</summary>
    public static void Inject(InputEvent happened) { }

    /// <summary>The events that this frame's GUI pass goes through, in their order of arrival.</summary>
    internal static ReadOnlySpan<InputEvent> Events => default;

    /// <summary>Turns what arrived since the last frame into the state of this one.</summary>
    internal static void BeginFrame() { }

    internal static void Reset() { }
}

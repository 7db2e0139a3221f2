using System.Numerics;

namespace Orvane.Engine;

public enum InputKind { MouseMove, MouseDown, MouseUp, MouseWheel, TouchDown, TouchMove, TouchUp, TouchCancel, KeyDown, KeyUp, Text, Composing, FocusLost, FocusGained }

[Flags]
public enum Modifiers : byte { None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8 }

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
    /// <summary>What was typed or, while an input method is composing, the letters that it has so far.</summary>
    public string? Text { get; init; }
    public bool IsRepeat { get; init; }
    /// <summary>The keys that were held with it; filled in when the event joins its frame.</summary>
    public Modifiers Modifiers { get; init; }
}

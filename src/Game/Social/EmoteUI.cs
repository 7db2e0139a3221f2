namespace Orvane;

/// <summary>Gestures.</summary>
static partial class EmoteUI
{
    /// <summary>The player's action behind a gesture that others see; null for none.</summary>
    public static (int Action, float Speed)? RemoteAction(int code, bool female) => null;

    /// <summary>True when the line was a gesture's name behind a slash: nobody reads it.</summary>
    public static bool TryCommand(string text) => false;
}

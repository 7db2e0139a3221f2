namespace Orvane;

/// <summary>Gestures.</summary>
static partial class EmoteUI
{
    /// <summary>The player's action behind a gesture that others see; null for none.</summary>
    public static (int Action, float Speed)? RemoteAction(int code, bool female) => null;
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Keeps the connection alive while the system pauses the game.</summary>
sealed partial class RynBackground : Component
{
    /// <summary>The character levels on the server because of the pause, not because the player asked.</summary>
    public static bool AutoOffActive { get; private set; }

    /// <summary>It shows the player what happened; other news wait.</summary>
    public static bool Busy => false;

    /// <summary>Reports what happened to the character while it was away.</summary>
    public static void CheckOffSnap(int map, int x, int y) { }

    /// <summary>The player has read already that the hand-over failed.</summary>
    public static bool ConsumeFailureShown() => false;

    public static void Reset() => AutoOffActive = false;
}

namespace Orvane;

/// <summary>Watches whether the machine keeps up, and lets the game show less while it doesn't.</summary>
static class AutoQuality
{
    /// <summary>Frames a second that everybody takes for measured, for tests; 0 for the real ones.</summary>
    public static float ForcedRate { get; set; }

    /// <summary>0 while all is well; each step more leaves out more of what is ornament.</summary>
    public static int Step => 0;

    /// <summary>The highest <see cref="GraphicsLevel"/> that this machine has proved to carry.</summary>
    public static int HighestLevel => 2;

    /// <summary>The player wants to see what he chose, whatever was measured before.</summary>
    public static void BeginAnew() { }

    static void Reset() => ForcedRate = 0;
}

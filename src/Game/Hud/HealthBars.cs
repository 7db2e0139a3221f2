namespace Orvane;

/// <summary>Health bars above figures and of the target.</summary>
static partial class HealthBars
{
    /// <summary>The bytes count up to 250; 255 is not known.</summary>
    public static void OnStatus(ushort id, byte health, byte shield) { }
    public static void OnKilled(ushort id) { }

    public static void Reset() { }
}

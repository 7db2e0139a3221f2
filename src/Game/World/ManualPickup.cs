namespace Orvane;

/// <summary>The hand button: picks up what lies nearest.</summary>
static partial class ManualPickup
{
    public static void Skip(ushort id, double seconds) { }
    public static void OnRequested(ushort id) { }
}

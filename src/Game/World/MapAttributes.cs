namespace Orvane;

/// <summary>What each tile of the map allows.</summary>
static partial class MapAttributes
{
    /// <summary>The map that the hero is on.</summary>
    public static int CurrentMap { get; set; }

    public static void Reset() => CurrentMap = 0;
}

namespace Orvane;

/// <summary>The graphics tiers: finer ground and post-processing.</summary>
static partial class RynGfx
{
    /// <summary>A frame rate forced for tests of the tiers; 0 without.</summary>
    public static float FpsOverride { get; private set; }
}

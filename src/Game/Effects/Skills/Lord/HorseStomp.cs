using Orvane.Engine;

namespace Orvane;

/// <summary>The dark horse stamps: rings, stones, and cracks now and then.</summary>
static class HorseStomp
{
    /// <summary>One tick of its clip. The counter and the time of the last ring belong to the horse.</summary>
    public static void Tick(SceneObject rider, float frame, ref int counter, ref float lastRing) { }
}

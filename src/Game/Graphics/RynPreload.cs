using Orvane.Engine;

namespace Orvane;

/// <summary>Builds models before they are needed, a little in each frame.</summary>
static class RynPreload
{
    public static void OnPreCull(Camera camera) { }
    public static void Tick() { }
    public static void ForMap(int map) { }

    /// <summary>Such a creature lives here: build its model in time at the next visit.</summary>
    public static void Learn(int type) { }
}

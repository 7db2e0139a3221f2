using System.Numerics;

namespace Orvane;

/// <summary>What other code asks of the effects: sparks, rings, bolts and all that skills show.</summary>
static partial class RynEffects
{
    /// <summary>Around which place of the engine's space effects live while there is no hero; without one around the camera.</summary>
    public static Vector3? FocusOverride { get; set; }

    public static void Reset()
    {
        PlacedThing.All.Clear();
        FocusOverride = null;
        CameraShake = 0;
    }
}

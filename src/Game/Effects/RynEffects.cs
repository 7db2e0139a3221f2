namespace Orvane;

/// <summary>The effect engine: sparks, rings, bolts and all that skills show.</summary>
static partial class RynEffects
{
    public static void Reset() { }
}

/*
 * Keeps the height for placing, walking and standing usable: where the terrain is known, a finite
 * value up to 500 above it passes and anything else becomes the terrain's own, with at most one
 * warning in ten seconds.
 */
using Orvane.Engine;

namespace Orvane;

partial class PlayerController
{
    const float HIGHEST_BRIDGE = 500, ABSURD = 100000;

    static double nextHeightLog;

    /// <summary>A height that is never far above the terrain, whatever a ray has hit.</summary>
    public static float HeightGuard(float x, float z, float y)
    {
        // The negated <= also catches a NaN terrain, which > would let through.
        if (!MapLoader.TryHeightAt(x, z, out float terrain) || !(MathF.Abs(terrain) <= ABSURD))
            return float.IsNaN(y) ? 0 : y;
        if (float.IsFinite(y) && y <= terrain + HIGHEST_BRIDGE)
            return y;
        if (Clock.RealNow >= nextHeightLog)
        {
            nextHeightLog = Clock.RealNow + 10;
            Log.Warning($"[Altura] y {y:F0} > terreno {terrain:F0} + 500 en ({x:F0},{z:F0}) mapa {MapLoader.LoadedMap}: se fuerza al terreno. Pila: {Environment.StackTrace}");
        }
        return terrain;
    }

    static void ResetHeights() => nextHeightLog = 0;
}

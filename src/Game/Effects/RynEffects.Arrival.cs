/*
 * Shows effects at places given in the engine's space: each method first makes sure that a runner
 * exists to advance them, then converts the position and hands over a new effect.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class RynEffects
{
    public static void TeleportSparks(Vector3 position)
    {
        EnsureRunner();
        Effect.Show(new TeleportSparks(GamePoint.Of(position)));
    }

    /// <summary>Rings that follow the object.</summary>
    public static void ArrivalCircle(Vector3 position, SceneObject followed)
    {
        EnsureRunner();
        Effect.Show(new ArrivalCircle(new(followed, GamePoint.Of(position))));
    }

    public static void Fireworks(Vector3 position)
    {
        EnsureRunner();
        Effect.Show(new Fireworks(GamePoint.Of(position)));
    }
}

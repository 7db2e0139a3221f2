using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class RynEffects
{
    public static void TeleportSparks(Vector3 position) { }

    /// <summary>Rings that follow the object.</summary>
    public static void ArrivalCircle(Vector3 position, SceneObject followed) { }
}

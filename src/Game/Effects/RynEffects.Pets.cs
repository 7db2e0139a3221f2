using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// What pets and mounts do that has effects.
partial class RynEffects
{
    public static void RavenSpark(Vector3 position) => RavenLights.Fly(GamePoint.Of(position));
    public static void RavenMagicCharge(SceneObject raven) => RavenLights.Charge(raven);
    public static void RavenMagicShot(SceneObject raven, Vector3 target) => RavenLights.Shoot(raven, GamePoint.Of(target));
    public static void RavenDiveFx(Vector3 position, float heading, int ticks, bool airForce, Vector3? bone) =>
        RavenLights.Dive(GamePoint.Of(position), heading, ticks, airForce ? GamePoint.Of(bone ?? position) : null);

    /// <summary>The dark horse stamps: one tick of its clip. The counters are the effect's own.</summary>
    public static void DarkHorseQuakeTick(SceneObject rider, float frame, ref int weaponLevel, ref float lastWave) =>
        HorseStomp.Tick(rider, frame, ref weaponLevel, ref lastWave);
}

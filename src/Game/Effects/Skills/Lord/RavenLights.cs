using Orvane.Engine;

namespace Orvane;

/// <summary>The lights of the dark raven, called in each of its ticks.</summary>
static class RavenLights
{
    public static void Fly(GamePoint place) { }

    /// <summary>Before its shot.</summary>
    public static void Charge(SceneObject raven) { }

    public static void Shoot(SceneObject raven, GamePoint target) { }

    /// <summary>Ticks count from the beginning of the dive; in some of them there is a blast.</summary>
    public static void Dive(GamePoint place, float heading, int ticks, GamePoint? blast) { }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class RynEffects
{
    public static void TargetedSkill(int skill, SceneObject caster, Vector3 from, Vector3 to, float heading, SceneObject? target) { }
    public static void AreaSkill(int skill, Vector3 from, Vector3 to, float heading, SceneObject caster, SceneObject? target) { }

    /// <summary>A bolt from each object to the next; missing ones are passed over.</summary>
    public static void ChainLightningHops(List<SceneObject?> chain) { }
}

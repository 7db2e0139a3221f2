using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Casts as they are told: by the hero, or by the server for others.
partial class SkillLooks
{
    /// <summary>A skill that is aimed at somebody; without a target the place counts.</summary>
    public static void OnTarget(int skill, SceneObject caster, Vector3 from, Vector3 to, float heading, SceneObject? target)
    {
        skill = SkillIds.Root(skill);
        // What others bless is seen on whoever receives it.
        if (PacketBuilder.SelfSkills.Contains(skill) && caster.Alive() && caster != Hero.Figure?.Owner)
            OnFigure(skill, target.Alive() ? target : caster);
        else
            Aim(new(skill, heading, GamePoint.Of(from), GamePoint.Of(to), caster, target));
    }

    public static void OnArea(int skill, Vector3 from, Vector3 to, float heading, SceneObject caster, SceneObject? target) =>
        Spread(new(SkillIds.Root(skill), heading, GamePoint.Of(from), GamePoint.Of(to), caster, target));

    public static void OnFigure(int skill, SceneObject receiver)
    {
        var at = GamePoint.Of(receiver);
        float heading = receiver.Get<NetEntity>()?.RynAngle ?? receiver.Get<PlayerController>()?.RynAngle ?? 0;
        Bless(new(SkillIds.Root(skill), heading, at, at, receiver, receiver));
    }
}

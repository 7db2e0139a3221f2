using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Casts as they are told: by the hero, or by the server for others.
partial class RynEffects
{
    /// <summary>A skill that is aimed at somebody; without a target the place counts.</summary>
    public static void TargetedSkill(int skill, SceneObject caster, Vector3 from, Vector3 to, float heading, SceneObject? target)
    {
        EnsureRunner();
        skill = SkillIds.Root(skill);
        // What others bless is seen on whoever receives it.
        if (PacketBuilder.SelfSkills.Contains(skill) && caster.Alive() && caster != PlayerController.LocalInstance?.Owner)
            SelfSkill(skill, target.Alive() ? target : caster, (target.Alive() ? target : caster).Position);
        else
            SkillLooks.Aim(new(skill, heading, GamePoint.Of(from), GamePoint.Of(to), caster, target));
    }

    public static void AreaSkill(int skill, Vector3 from, Vector3 to, float heading, SceneObject caster, SceneObject? target)
    {
        EnsureRunner();
        SkillLooks.Spread(new(SkillIds.Root(skill), heading, GamePoint.Of(from), GamePoint.Of(to), caster, target));
    }

    public static void SelfSkill(int skill, SceneObject receiver, Vector3 place)
    {
        EnsureRunner();
        var at = GamePoint.Of(place);
        SkillLooks.Bless(new(SkillIds.Root(skill), HeadingOf(receiver), at, at, receiver, receiver));
    }

    /// <summary>A bolt from each object to the next; missing ones are passed over.</summary>
    public static void ChainLightningHops(List<SceneObject?> chain)
    {
        EnsureRunner();
        for (int i = 1; i < chain.Count; i++)
        {
            if (chain[i - 1].Alive() && chain[i].Alive() && chain[i - 1] != chain[i])
                Effect.Show(new ChainHop(new(chain[i - 1], GamePoint.Of(chain[i - 1]!)), new(chain[i], GamePoint.Of(chain[i]!))));
        }
    }

    static float HeadingOf(SceneObject figure) =>
        figure.Get<NetEntity>()?.RynAngle ?? figure.Get<PlayerController>()?.RynAngle ?? 0;
}

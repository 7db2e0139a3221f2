using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// What figures do that has effects.
partial class RynEffects
{
    /// <summary>How much the camera trembles; 0 is still.</summary>
    public static float CameraShake { get; set; }

    public static void OnEntityAttack(NetEntity entity) => Ambiences.Get<DarkEyes>().Spring(entity);
    public static void OnEntityDie(NetEntity entity) => Ambiences.Get<DarkEyes>().Crumble(entity);
    public static void OnBossAttack(NetEntity entity, int type, string clip) => BossEffects.Strike(entity, type, clip);

    /// <summary>The clip with which a monster attacks; most have one or two.</summary>
    public static string PickMonsterAttack(int type, int skill, ref int count, SmdAnimator animator) => MonsterBlows.Pick(type, skill, ref count, animator);

    /// <summary>Some bosses have effects that follow their bones.</summary>
    public static void RegisterBoss(SceneObject model, int type, string modelPath) => BossEffects.Dress(model, type, modelPath);

    /// <summary>A shimmer around a figure; null when its model is missing.</summary>
    public static SceneObject? AttachAurora(SceneObject owner, bool visible)
    {
        if (!owner.Alive() || EffectModels.Load("Skill/Aurora", shines: 0) is not { } model)
            return null;
        var aurora = new SceneObject("Aurora", owner);
        model.SetParent(aurora);
        RynSpace.ApplyModelBasis(model, 1.2f);
        EffectModels.Scroll(model, 0.5f);
        aurora.Add<AuroraFx>();
        aurora.Active = visible;
        return aurora;
    }
}

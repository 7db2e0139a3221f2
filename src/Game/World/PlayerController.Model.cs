using Orvane.Engine;

namespace Orvane;

partial class PlayerController
{
    const string MODEL = "PlayerVisual";

    bool builtCcGuard;

    /// <summary>The monster whose shape the hero wears; -1 is its own.</summary>
    public int TransformSkin { get; private set; } = -1;

    /// <summary>What he is seen in, which chooses his motions and noises. His own gear still says how fast he is and how far he reaches.</summary>
    RynAppearance Seen => Equipment is { } worn ? worn.Appearance : appearance;

    bool IsBeast => TransformSkin >= 0 && Equipment is null;

    public override void SetAppearance(RynAppearance appearance)
    {
        this.appearance = appearance;
        RebuildVisual();
    }

    /// <summary>Shows the hero as a monster; -1 is the own look.</summary>
    public void SetTransform(int skin, bool rebuild)
    {
        if (skin == TransformSkin)
            return;
        TransformSkin = skin;
        Log.Info(skin < 0 ? "[Transform] héroe vuelve a su modelo normal" : $"[Transform] héroe transformado en {skin}");
        if (rebuild)
            RebuildVisual();
    }

    /// <summary>Weapons go to the back in towns.</summary>
    void RefreshSafeZone()
    {
        if (Equipment.Alive() && Equipment.OnBack != IsInSafeZone)
            Equipment.Refresh(IsInSafeZone);
    }

    void SoundBlow(int skill)
    {
        if (IsBeast)
            RynAudio.Monster(SoundModel, 1, Owner.Position);
        else
            RynAudio.AttackStart(Owner.Position, Seen, skill > 0 ? skill : NO_SKILL);
    }

    void SoundPain(bool dying)
    {
        if (IsBeast)
            RynAudio.Monster(SoundModel, dying ? 2 : 1, Owner.Position);
        else
            RynAudio.Pain(null, Seen.ServerClass, dying);
    }

    /// <summary>Without any model the old one stays.</summary>
    void RebuildVisual()
    {
        builtCcGuard = CharacterModelFactory.CcGuardOn;
        var model = TransformSkin < 0 ? null : CharacterModelFactory.BuildMonster(TransformSkin, MODEL, IsInSafeZone);
        if (model is null)
        {
            TransformSkin = -1;
            model = CharacterModelFactory.BuildPlayer(MODEL, CharacterModelFactory.ForCurrentMap(appearance), IsInSafeZone);
        }
        if (model is not null)
        {
            while (Owner.FindChild(MODEL) is { } old)
                old.DestroyNow();
            model.Name = MODEL;
            model.SetParent(Owner);
            model.SetLayerOfAll(Owner.Layer);
            Animator = model.GetBelow<SmdAnimator>(includeInactive: true);
            Equipment = model.GetBelow<EquipmentVisual>(includeInactive: true);
            SoundModel = model.Get<ModelOrigin>()?.SoundNumber ?? -1;
            Animator?.Play("stop");
            RynLighting.ApplyAtPosition(Owner, BOOST);
            Owner.GetOrAdd<StretchGuard>();
        }
        Log.Info("[Player] Equipo: " + appearance.Describe());
    }
}

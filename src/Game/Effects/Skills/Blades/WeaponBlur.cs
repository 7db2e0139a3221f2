using Orvane.Engine;

namespace Orvane;

/// <summary>The ribbon that a weapon leaves behind while the next skill clip shows these frames. Each fighter has one.</summary>
sealed class WeaponBlur(SceneObject? owner, float firstFrame, float lastFrame) : Effect
{
    const string WEAPON = "knife_gdf";
    const int MOST = 8;

    public override bool Begin()
    {
        int count = 0;
        Each<BladeRibbon>(ribbon =>
        {
            count++;
            if (ribbon is Blade blade && blade.Owner == owner)
                blade.Finish();
        });
        if (count < MOST && FindWeapon(owner, out var weapon) is { } animator)
            Show(new Blade(owner!, animator, weapon!, firstFrame, lastFrame));
        return false;
    }

    /// <summary>The animator of the body that has a hand for a weapon, and that hand; null without one.</summary>
    public static SmdAnimator? FindWeapon(SceneObject? figure, out SceneObject? weapon)
    {
        weapon = null;
        if (!figure.Alive())
            return null;
        var animators = new List<SmdAnimator>();
        figure.GetAllBelow(animators);
        foreach (var animator in animators)
        {
            weapon = EquipmentVisual.FindBone(animator.Owner, WEAPON);
            if (weapon is not null)
                return animator;
        }
        return null;
    }

    /// <summary>From a hand's breadth along the blade to its point.</summary>
    sealed class Blade(SceneObject owner, SmdAnimator animator, SceneObject weapon, float firstFrame, float lastFrame)
        : BladeRibbon(animator, new(weapon, new(0, -20, 0)), new(weapon, new(0, -120, 0)), firstFrame, lastFrame, Sheets.BlurRed, isFine: true)
    {
        public SceneObject Owner => owner;
    }
}

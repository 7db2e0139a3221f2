/*
 * Shows two mirrored flashes at the caster's chest, with a point 100 above his place to fall back
 * on. HandFlash sets all its motion in the constructor and needs no Fly.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two flashes at the caster's chest.</summary>
sealed class LordFlash(Cast cast) : Effect
{
    public override bool Begin()
    {
        var chest = cast.Caster.Bone("Bip01", cast.Caster.Place + (0, 0, 100)).At(40, 0, 10);
        Show(new HandFlash(chest, cast.Heading, isLeft: false));
        Show(new HandFlash(chest, cast.Heading, isLeft: true));
        return false;
    }
}

/// <summary>A small burst that grows and fades.</summary>
sealed class HandFlash : ModelEffect
{
    /// <summary>
    /// FadesOut equals the life of ten, so the fading spans all of it.
    /// </summary>
    public HandFlash(GamePoint place, float heading, bool isLeft) : base("Skill/DarkLordSkill", life: 10)
    {
        (IsLight, Place, Angles) = (true, place, (45, isLeft ? -45 : 45, heading));
        (Scale, Grows, Color, FadesOut) = (0.2f, 0.1f, new(1, 0.6f, 0.3f), 10);
    }
}

/*
 * Shows one ice model at the target, which fades over its second half, and throws five shining
 * splinters of ice.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Ice that shoots up and breaks.</summary>
sealed class IceBurst(Cast cast) : Effect
{
    public override bool Begin()
    {
        Show(new Apparition("Skill/Ice01", cast.To, cast.Heading, life: 50) { Scale = 0.8f, FadesOut = 25 });
        Stones.Throw(cast.To + (0, 0, 50), 5, "Skill/Ice02", ModelEffect.ALL, new Color(0.5f, 0.6f, 0.8f));
        return false;
    }
}

/*
 * Shows one blast in the middle and, every 45 degrees at 220 from it, a burst put on the ground by
 * itself, so the ring follows uneven land.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Eight explosions around the caster.</summary>
sealed class InfernoRing(Cast cast) : Effect
{
    const float RADIUS = 220;

    public override bool Begin()
    {
        var centre = OnGround(cast.Caster.Place);
        Show(new Apparition("Skill/Inferno01", centre, cast.Heading, life: 15) { Scale = 0.9f, Color = new(0.8f, 0.8f, 0.8f) });
        for (int i = 0; i < 8; i++)
            Blast.Burst(OnGround(centre + Turned(45 * i, (0, -RADIUS, 0))), new(0.7f, 0.7f, 0.7f), Color.White, stones: 1);
        return false;
    }
}

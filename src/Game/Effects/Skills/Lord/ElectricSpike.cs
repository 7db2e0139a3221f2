/*
 * Throws lightning in two stages. Begin spreads five bolts from a point ahead of the caster down
 * to the ground around it; then Tick drops one bolt from above in each tick, walking along the
 * cast's heading. Both measure from the caster's place as it was when the effect was made, so the
 * line stays put if he moves.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lightning that spreads from the caster and strikes ahead of him.</summary>
sealed class ElectricSpike(Cast cast) : Effect(life: 4)
{
    static readonly Color pink = new(1, 0.8f, 1);
    static readonly Particle flare = new(Sheets.Light, 10) { Scale = 2, Color = new(0.9f, 0.7f, 1), Fades = true };
    static readonly Particle burst = new(Sheets.Burst, 12) { Scale = 4, Color = pink, Fades = true };

    readonly GamePoint caster = cast.Caster.Place;

    public override bool Begin()
    {
        var start = caster + Turned(cast.Heading, (0, -90, -50)) + (0, 0, 150);
        for (int i = 0; i < 5; i++)
        {
            // The first bolt reaches 150 to about 250 and the others 60 to about 100.
            float heading = Whole(360) + cast.Heading, reach = (i == 0 ? 250 : 100) * (Whole(40) / 100f + 0.6f);
            var end = OnGround(start + Turned(heading, (0, -reach, 0))) + (0, 0, 5);
            Show(new Bolt(start, end, i + 6, width: i == 0 ? 14 : 8, pink));
            Emit(flare with { Place = end + (0, 0, 20) });
        }
        Emit(burst with { Place = start });
        Shake(0.2f);
        return true;
    }

    /// <summary>One stroke after the other, each a step farther away.</summary>
    public override void Tick()
    {
        // The strikes land 160 ahead at Age 1 and 460 ahead at Age 4.
        var place = OnGround(caster + Turned(cast.Heading, (0, -(100 * Age + 60), 0)));
        Show(new Bolt(place + Around(40, 600), place, life: 5, width: 12, new(1, 0.85f, 1)));
        Emit(burst with { Place = place + (0, 0, 40), Life = 10, Scale = 3, Turn = Whole(360) });
        Light(place, new(0.8f, 0.6f, 1), tiles: 2);
    }
}

/*
 * Does all its work in Begin: seven spark bolts from one point before and above the caster, a few
 * bursts near that caster, and the hit and light at the target. The bolts then live on by
 * themselves.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Coloured lightning from above the caster to the target.</summary>
sealed class PlasmaStorm(Cast cast) : Effect
{
    static readonly Particle burst = new(Sheets.Burst, 12) { Scale = 1.6f, Spins = 12, Color = new(1, 0.45f, 0.7f), Fades = true };

    public override bool Begin()
    {
        GamePoint caster = cast.Caster.Place, start = caster + Turned(cast.Heading, (0, -140, 130));
        // Runs twice, with 0 and 3, so the pairs of bolts live 10 and 8 ticks, then 13 and 11, and
        // do not all vanish together.
        for (int longer = 0; longer <= 3; longer += 3)
        {
            Show(new SparkBolt(start, cast.To + (0, 0, 80), longer + 10, width: 9, new(1, 0.35f, 0.55f)));
            Show(new SparkBolt(start, cast.To + Around(40, 60, 100), longer + 8, width: 6, new(0.75f, 0.55f, 1)));
        }
        // Three thinner strands with lives of 8, 9 and 10 ticks end scattered around the target.
        for (int life = 8; life <= 10; life++)
            Show(new SparkBolt(start, cast.To + Around(180, 70), life, width: 5, new(1, 0.4f, 0.6f)));
        for (int i = 0; i < 6; i++)
            Emit(burst with { Place = caster + Turned(cast.Heading, (0, Whole(-10, 30), 130)) + Around(30, -20, 20), Turn = Whole(360) });
        Blast.Hit(cast.To, Element.Lightning);
        Light(cast.To, new(1, 0.3f, 0.6f), tiles: 3);
        return false;
    }
}

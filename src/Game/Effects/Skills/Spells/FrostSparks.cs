/*
 * Leaves one short-lived spark a tick on a circle of radius 60 around the target's present place,
 * so 18 steps of 20 degrees close a round.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A spark of frost that circles somebody frozen.</summary>
sealed class FrostSparks(Anchor target) : Effect(life: 44)
{
    static readonly Particle spark = new(Sheets.Spark3, 6) { Scale = 1.2f, Color = new(0.7f, 0.85f, 1), Fades = true };

    readonly int start = Whole(360);

    public override void Tick() =>
        Emit(spark with { Place = target.Place + Turned(start + 20 * Age, (60, 0, 30 + 20 * MathF.Sin(10 * Now))) });
}

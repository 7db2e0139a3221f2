/*
 * Shoots an arrow on each odd tick from 1 to 11, six in all, with blue and white sparkles around a
 * fixed point. The archer's place is read at each shot, while the heading stays as it was given.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Six arrows, one after the other, each at another angle than the one before.</summary>
sealed class ArrowFan(Anchor archer, ArrowKind arrow, float heading, GamePoint sparkles) : Effect(life: 14)
{
    static readonly int[] angles = [7, 21, 35, -7, -21, -35];
    static readonly Particle sparkle = new(Sheets.Shiny2, 2);

    int last = -1;

    public override void Tick()
    {
        if (Age % 2 == 0 || Age > 11)
            return;
        int next = Whole(angles.Length);
        // Drawing again until the angle differs bars only direct repeats; an earlier angle may
        // return.
        while (next == last)
            next = Whole(angles.Length);
        last = next;
        Show(new Arrow(arrow, archer.Place, heading + angles[next]));
        for (int i = 0; i < 3; i++)
        {
            var place = sparkles + (0, Whole(-100, 100), Whole(-100, 100));
            Emit(sparkle with { Place = place, Scale = 0.2f * Whole(8, 16), Turn = Whole(360), Color = new(0.2f, 0.3f, 1) });
            Emit(sparkle with { Place = place, Scale = 0.07f * Whole(8, 16), Turn = Whole(360) });
        }
    }
}

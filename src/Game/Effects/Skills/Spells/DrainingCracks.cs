/*
 * Shows a drain of life over 70 ticks, with both places read anew each tick. Ghostly streaks fly
 * from the caster to the target up to tick 4, ten red ones come back on tick 6, and cracks flicker
 * around the caster throughout and around the target from tick 10.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Red cracks around caster and target, and streaks that carry off the target's life.</summary>
sealed class DrainingCracks(Cast cast) : Effect(life: 70)
{
    static readonly Particle crack = new(Sheets.Crack, 16) { Speed = (0, 0, 1.5f), Scale = 1.8f, Color = new(1, 0.2f, 0.2f), Fades = true };

    public override void Tick()
    {
        GamePoint caster = cast.Caster.Place, target = cast.Target.Place;
        int power = Whole(10);
        // Whole(10) gives 0 to 9: 0 makes no crack, 1 to 7 make one, 8 and 9 two, so the flicker
        // is uneven.
        for (int i = 0; i < (power == 0 ? 0 : power >= 8 ? 2 : 1); i++)
        {
            Crack(caster);
            if (Age >= 10)
                Crack(target);
        }
        if (Age <= 4)
            SendGhosts(caster, target);
        if (Age == 6)
            TakeLife(caster, target);
    }

    static void Crack(GamePoint place) =>
        Emit(crack with { Place = place + (Whole(-40, 40), Whole(-30, 30), 80 + Whole(-100, 80)), Turn = Whole(360) });

    void SendGhosts(GamePoint caster, GamePoint target)
    {
        int power = Whole(10);
        // The same draw with a lower bar: 4 to 9 send two ghosts, 1 to 3 send one.
        for (int i = 0; i < (power == 0 ? 0 : power >= 4 ? 2 : 1); i++)
        {
            var from = caster + Turned(cast.Heading, (0, -100, 0)) + (5 * Whole(10), 5 * Whole(10), 110 + 5 * Whole(10));
            Show(new Streak(new(Sheets.Ghost, width: 40, new(0.8f, 0.1f, 0.2f), most: 10), from, life: 30)
            {
                Target = target + (0, 0, 100 + 4 * Whole(-5, 5)), Follows = cast.At, Pace = 10, Gains = 2,
            });
        }
    }

    void TakeLife(GamePoint caster, GamePoint target)
    {
        for (int i = 0; i < 10; i++)
        {
            // Each streak starts at a random spot around the target and follows the caster, the
            // reverse of the ghosts.
            Show(new Streak(new(Sheets.LaserStreak, width: 10, new(1, 0, 0.1f), most: 8), target + Around(30, 20, 170), life: 20)
            {
                Target = caster + (0, 0, 100), Follows = cast.By, Pace = 28,
            });
        }
        Light(target, new(1, 0.1f, 0.2f), tiles: 2);
    }
}

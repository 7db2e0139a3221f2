/*
 * Plays a thrust as a timetable over 22 ticks, all driven by Age in Tick. Streaks run into the
 * weapon's tip on ticks 4 to 8, two flares shoot ahead on 8, the sound follows on 10, and spears
 * fly on 13 and 14. The caster's place and the weapon's are read anew each tick, so the parts
 * follow a caster who moves.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Sparks that gather in the weapon, and spears that shoot out ahead.</summary>
sealed class Lunge(Cast cast) : Effect(life: 22)
{
    static readonly Color yellow = new(1, 1, 0.5f);

    readonly Anchor weapon = cast.Caster.Bone("knife_gdf", cast.Hand);

    public override void Tick()
    {
        var place = cast.Caster.Place;
        if (Age is >= 4 and <= 8)
            Gather(weapon.Place);
        if (Age == 8)
        {
            Thrust(place, -5);
            Thrust(place, 5);
        }
        if (Age == 10)
            Sound(125, place);
        // Room is asked for once per tick, then Shoot shows three spears, six over both ticks.
        if (Age is 13 or 14 && ModelEffect.HasRoom)
            Shoot(place);
    }

    void Gather(GamePoint tip)
    {
        if (Age == 4)
            Emit(new(Sheets.Light, 6) { Place = tip, Scale = 2.5f, Color = yellow, Fades = true });
        for (int i = 0; i < 2; i++)
        {
            // The start lies 100 away from the tip in a random direction; at a pace of 25 a streak
            // needs 4 of its 6 ticks to get there.
            var from = tip - Turned((Whole(90), 0, Whole(360)), (0, -100, 0));
            Show(new Streak(new(Sheets.EnergyStreak, width: 10, yellow, most: 6), from, life: 6) { Target = tip, Pace = 25 });
        }
    }

    void Thrust(GamePoint place, float aside) =>
        Show(new Streak(new(Sheets.Flare, width: 50, Color.White, most: 10), place + Turned(cast.Heading, (aside, -50, 110)), life: 8) { Step = Turned(cast.Heading, (0, -20, 0)) });

    void Shoot(GamePoint place)
    {
        for (int i = 0; i < 3; i++)
        {
            Show(new ModelEffect("Skill/RidingSpear01", life: 20)
            {
                Shines = ModelEffect.ALL, IsLight = true, Counts = true, Place = place + Turned(cast.Heading, (0, -145, 110)) + Around(30, -30, 30), Angles = cast.Heading,
                Scale = 1.5f, Color = new(0.6f, 0.6f, 0.6f), Speed = Turned(cast.Heading, (0, -5, 0)), FadesOut = 20,
            });
        }
    }
}

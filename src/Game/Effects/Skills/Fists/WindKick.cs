/*
 * Times a kick by Age over 24 ticks. The caster's side comes first, with a sound at 1 and the wind
 * at 4; the target's side follows with crackles and sparks on the odd ticks from 7 to 15 and a
 * sound at 8.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A sweeping kick with the wind behind it.</summary>
sealed class WindKick(Cast cast) : Effect(life: 24)
{
    static readonly Particle crackle = new(Sheets.Thunder, 4) { Color = new(1, 0.8f, 0.5f), Fades = true };
    static readonly Particle spark = new(Sheets.Spark3, 8) { Color = new(1, 0.9f, 0.6f), Fades = true };

    public override void Tick()
    {
        if (Age == 1)
            Sound(942, cast.Caster.Place);
        if (Age == 4)
            Sweep();
        if (Age == 8)
            Sound(943, cast.To);
        if (Age is < 7 or > 16 || Age % 2 == 0)
            return;
        for (int i = 0; i < 2; i++)
        {
            var place = cast.To + (Whole(-20, 40), Whole(-10, 30), 30 + Whole(25, 55));
            Emit(crackle with { Place = place, Scale = Whole(50, 90) * 0.027f, Turn = Whole(360) });
            Emit(spark with { Place = place, Speed = Around(6, 2, 8) });
        }
        Light(cast.To, new(1, 0.7f, 0.4f), tiles: 2);
    }

    /// <summary>An arc around the caster that rises.</summary>
    void Sweep()
    {
        var wind = new Trail(Sheets.GroundWind, width: 150, new(1, 0.8f, 0.6f), most: 10);
        // The whole arc is pushed at once: it runs from 80 degrees on one side of the heading to
        // 64 on the other, and climbs from 60 to 132.
        for (int i = 0; i < 10; i++)
            wind.Push(cast.Caster.Place + Turned(16 * i + cast.Heading - 80, (0, -90, 8 * i + 60)));
        Show(wind);
        // No field keeps the trail, so its release has to be queued here.
        After(6, wind.Release);
    }
}

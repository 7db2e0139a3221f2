/*
 * Launches shells at fixed ages and lets each run as an effect of its own. Fireworks shows a
 * FireworkShell, which wanders and glows until it bursts, throws out sparks and in turn shows
 * Crackers at the place it has reached. Nothing is handed back, so a late shell doesn't depend on
 * the Fireworks that showed it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Five shells that burst above a place.</summary>
sealed class Fireworks(GamePoint place) : Effect(life: 31)
{
    protected internal override bool IsEarly => true;

    public override void Tick()
    {
        if (Age is 1 or 8 or 15 or 23 or 31)
            Show(new FireworkShell(place + Around(100)));
    }

    /// <summary>Any bright colour.</summary>
    public static Color AnyColor() => new(0.3f + Whole(700) * 0.001f, 0.3f + Whole(700) * 0.001f, 0.3f + Whole(700) * 0.001f);
}

/// <summary>One of them trembles, bursts into ninety sparks and leaves crackers.</summary>
sealed class FireworkShell(GamePoint start) : Effect(life: 30)
{
    const int BURSTS_AT = 21, SPARKS = 90;

    static readonly Particle spark = new(Sheets.Spark3, 0) { Falls = 0.8f, Fades = true };

    GamePoint place = start;
    Color color = new(0.9f, 0.4f, 0.6f);

    protected internal override bool IsEarly => true;

    public override void Tick()
    {
        // Up to the burst the place wanders at random. After it, the condition itself dims the
        // colour in each tick: red goes from 0.9 to 0.62, 0.43, 0.30, 0.204 and 0.14, so the shell
        // stops at age 26, before its life of 30 is up.
        if (Age <= BURSTS_AT)
            place += Around(8);
        else if ((color *= 0.6896551f).R < 0.2f)
            Stop();
        // Stop doesn't leave the method; without this, one more light would be emitted.
        if (IsOver)
            return;
        // Two ticks, for the first one passes before anybody sees it.
        Emit(new(Sheets.Light, 2) { Place = place, Scale = 0.5f, Color = color });
        if (Age == BURSTS_AT)
            Burst();
    }

    void Burst()
    {
        Emit(new(Sheets.Light, 6) { Place = place + Around(50), Scale = Whole(10) * 0.1f + 1.5f, Color = color, Fades = true });
        for (int i = 0; i < SPARKS; i++)
        {
            // The height is drawn from -0.2 to 1, so most sparks fly upwards.
            var way = new GamePoint(Real(-1, 1), Real(-1, 1), Real(-0.2f, 1)).Direction();
            Emit(spark with { Place = place, Speed = way * Real(8, 22), Life = Whole(18, 30), Scale = i < 60 ? 1.2f : 0.8f, Color = Fireworks.AnyColor() });
        }
        Show(new Crackers(place));
    }
}

/// <summary>Small stars that crackle where a shell has burst.</summary>
sealed class Crackers(GamePoint place) : Effect(life: 30)
{
    /// <summary>Runs through its pictures, then sinks and fades.</summary>
    static readonly Motion crackle = static (ref one) =>
    {
        // Life counts down from 15, and above 7 it picks the picture: 15 gives 0, 11 gives 3, 8
        // gives 6. From 7 on picture 6 stays.
        int picture = 6;
        if (one.Life > 7)
        {
            picture = Math.Clamp((int)((15 - one.Life) * 0.875f), 0, 6);
        }
        else
        {
            one.Color = (one.Color * 0.952381f).WithAlpha(1);
            one.Place.Z -= 1;
            one.Scale *= 1.02f;
        }
        one.Sheet = Sheets.Crackers[picture];
    };

    protected internal override bool IsEarly => true;

    public override void Tick()
    {
        if (Chance(0.2f))
            Emit(new(Sheets.Crackers[0], 15) { Place = place + Around(150), Scale = Whole(5) * 0.1f + 0.5f, Turn = Whole(360), Color = Fireworks.AnyColor(), Motion = crackle });
    }
}

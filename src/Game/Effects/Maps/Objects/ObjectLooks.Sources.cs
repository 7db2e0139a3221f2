/*
 * Emitters for single objects on the maps: flames, smoke, sparks and water. Most first roll a die,
 * so that an object gives off particles in some ticks only, and then send out copies of a few
 * shared templates. Each copy made by a with expression sets its own place, speed, size or colour
 * and leaves the template as it was. None of them keeps state between calls, so they have to be
 * called again in each tick for the effect to go on.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

// What objects give off in each tick.
partial class ObjectLooks
{
    static readonly Particle blaze = new(Sheets.Blaze, 24) { Motion = Motions.Blaze };
    static readonly Particle blueBlaze = new(Sheets.BlazeBack, 24) { Motion = Motions.Blaze };
    static readonly Particle wisp = new(Sheets.Wisps[0], 20) { Motion = Motions.Blaze };
    static readonly Particle smoke = new(Sheets.Smoke, 16) { Motion = Motions.Smoke, IsLit = true };
    static readonly Particle spark = new(Sheets.Spark2, 20) { Scale = 0.6f, Falls = 1.2f, Fades = true };
    static readonly Particle water = new(Sheets.Water1, 30) { Fades = true, IsLit = true };

    static void TorchFlame(PlacedThing thing, GamePoint place, bool smokes)
    {
        // Small objects still get a visible flame: a scale of 0.2 counts as 0.6, for the smoke as
        // well.
        float scale = MathF.Max(thing.Scale, 0.6f);
        // Only the sideways speed, up to 2 either way, turns with the object. The upward part is
        // added after the turning, so the flame rises straight however the object stands.
        if (OneIn(3))
            Emit(blaze with { Place = place, Speed = Turned(thing.Angles, (Whole(-5, 5) * 0.4f, 0, 0)) + (0, 0, Whole(5, 15) * 0.2f), Scale = scale });
        if (smokes)
            Emit(smoke with { Place = place + (0, 0, 40), Scale = Whole(48, 80) * 0.01f * scale, Color = new(0.5f, 0.5f, 0.5f) });
    }

    static void BlueBlaze(GamePoint place, float scale)
    {
        if (OneIn(3))
            Emit(blueBlaze with { Place = place, Speed = (0, 0, Whole(5, 15) * 0.2f), Scale = scale });
    }

    static void ColourBlaze(GamePoint place, float scale, Color color)
    {
        // Two wisps in each tick without a die: the first always has the first picture, the second
        // any of the three, so the fire flickers around a steady core. A scale of 0.3 counts as
        // 0.5 and ends as 0.45.
        for (int i = 0; i < 2; i++)
        {
            Emit(wisp with
            {
                Sheet = Sheets.WispsPale[i == 0 ? 0 : Whole(3)], Place = place + Around(10), Speed = (0, 0, Whole(10, 20) * 0.25f),
                Scale = MathF.Max(scale, 0.5f) * 0.9f, Color = color,
            });
        }
    }

    /// <summary>
    /// One wisp in each call, living longer than the 20 ticks of its template and between about 0.7
    /// and 1.4 times the given scale.
    /// </summary>
    static void WispFire(GamePoint place, float scale) => Emit(wisp with
    {
        Sheet = Sheets.Wisps[Whole(3)], Place = place + Around(8), Speed = (0, 0, Whole(64, 88) * 0.05f), Life = Whole(27, 32),
        Scale = Whole(72, 144) * 0.01f * scale, Turn = Whole(360),
    });

    static void PaleFlame(GamePoint place, float scale)
    {
        if (OneIn(2))
            Emit(new(Sheets.Flame, 24) { Place = place + Around(20), Scale = scale * 1.2f, Turn = Whole(360), Color = new(0.6f, 0.6f, 0.6f), Motion = Motions.Flame });
    }

    static void FlareUp(GamePoint place)
    {
        // The die is rolled once, where the loop starts, so it is all six flames or none. Rolling
        // it for each flame would thin the burst out into single ones.
        for (int i = OneIn(64) ? 6 : 0; i > 0; i--)
            Emit(new(Sheets.Fire, 24) { Place = place + Around(30, 0, 30), Scale = 1.4f, Turn = Whole(360), Color = new(1, 0.6f, 0.4f), Motion = Motions.Flame });
    }

    /// <summary>
    /// The larger oneIn is, the rarer the puffs. Scales below 0.5 count as 0.5.
    /// </summary>
    static void Steam(GamePoint place, float scale, Color color, int oneIn)
    {
        if (OneIn(oneIn))
            Emit(smoke with { Place = place + Around(20), Life = Whole(16, 24), Scale = Whole(48, 80) * 0.02f * MathF.Max(scale, 0.5f), Color = color });
    }

    static void SpraySparks(GamePoint place)
    {
        // Eight sparks together or none, which comes to about one for each tick.
        for (int i = OneIn(8) ? 8 : 0; i > 0; i--)
            Emit(spark with { Place = place, Speed = Turned((Whole(60, 120), 140, Whole(30)), (0, -Whole(10, 20), 0)), Color = new(0.4f, 0.8f, 1) });
    }

    static void WeldSparks(PlacedThing thing, GamePoint place)
    {
        // Three together or none. Their direction starts from the angles of the object, so they
        // leave on the same side of it however it is turned.
        for (int i = OneIn(3) ? 3 : 0; i > 0; i--)
            Emit(spark with { Place = place, Speed = Turned(thing.Angles + (Whole(120, 159), 0, Whole(29)), (0, -Whole(8, 16), 0)), Falls = 1, Color = new(1, 0.4f, 0.4f) });
    }

    /// <summary>While a slow wave between 0 and 100 passes its part.</summary>
    static void SpitFire(GamePoint place, float scale, int from)
    {
        // The sine runs through its course in about 6.3 seconds and is stretched from -1 to 1 into
        // 0 to 100.
        float wave = (MathF.Sin(Now) + 1) * 50;
        // The part is 40 wide, but only 10 from 90 on, where the wave ends at 100. With 0 it burns
        // from 0 to 40 for about 2.7 seconds a round, with 90 for about 1.3.
        if (wave < from || wave > from + (from == 90 ? 10 : 40))
            return;
        for (int i = 0; i < 4; i++)
            Emit(spark with { Place = place, Speed = Around(4, 14, 22), Life = 24, Scale = MathF.Max(scale, 0.6f) * 1.2f, Color = new(1, 0.45f, 0.1f) });
        Light(place, new(0.8f, 0.3f, 0.05f), tiles: 3);
    }

    static void DropWater(GamePoint place, float scale)
    {
        // The scale is added to and not multiplied: a scale of 1 gives drops of 2.6, and one of 0
        // still gives 1.6.
        if (OneIn(2))
            Emit(water with { Place = place + Around(10), Speed = (0, 0, -Whole(7, 12)), Scale = scale + 1.6f, Grows = -0.005f, Turn = Whole(360), Color = new(0.45f, 0.45f, 0.45f) });
    }

    /// <summary>
    /// Spreads wider than the falling water and moves upwards, growing and spinning. A scale of 1
    /// gives 1.1.
    /// </summary>
    static void SprayWater(GamePoint place, float scale) => Emit(water with
    {
        Sheet = Sheets.Water3, Life = 20, Place = place + Around(40), Speed = (Whole(-10, 10) * 0.1f, Whole(-10, 10) * 0.1f, Whole(2, 7)),
        Scale = scale * 0.5f + 0.6f, Grows = 0.02f, Turn = Whole(360), Spins = 2, Color = new(0.5f, 0.5f, 0.5f),
    });

    static void DripWater(GamePoint place, float scale)
    {
        if (OneIn(3))
            Emit(water with
            {
                Sheet = Sheets.Water2, Life = 40, Place = place + Around(10), Speed = (0, 0, -Whole(3, 6)), Scale = scale + Whole(6, 12) * 0.1f, Grows = 0.03f,
                Turn = Whole(360), Color = new(0.4f, 0.4f, 0.4f),
            });
    }
}

/*
 * Waits, strikes, and one tick later sends cracks across the ground. Tick works by the ticks left:
 * at 11 Strike sets the place and shows flare, sparks, flash and the first cracks, and at 10 Tear
 * runs on from that same place and the effect stops. A longer life therefore delays the blow and
 * does not stretch it. Strike has to come first, as Spray and Tear read the place it sets.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A blow that tears cracks into the ground. It strikes when eleven ticks are left.</summary>
sealed class Fury(Anchor by, float heading, int life = 20) : Effect(life)
{
    static readonly Particle flare = new(Sheets.Light, 8) { Scale = 4, Color = new(1, 0.7f, 0.4f), Fades = true };
    static readonly Particle spark = new(Sheets.Spark1, 8) { Scale = 0.3f, Fades = true };
    static readonly Particle drop = new(Sheets.Spark2, 18) { Scale = 0.7f, Falls = 1.2f, Fades = true };

    /// <summary>
    /// Turns the whole star of five outer cracks, rolled once for each blow so that no two look
    /// alike.
    /// </summary>
    readonly int aside = Whole(100);
    GamePoint place;

    public override void Tick()
    {
        if (Left == 11)
        {
            Strike();
        }
        else if (Left == 10)
        {
            Tear();
            Stop();
        }
    }

    void Strike()
    {
        place = OnGround(by.Place + Turned(heading, (-25, -80, 0))) + (0, 0, 25);
        Emit(flare with { Place = place });
        for (int i = 0; i < 8; i++)
            Spray();
        Show(new Flash(place - (0, 0, 15)));

        // The place is 25 above the ground, so this lies 2 below ground height.
        var ground = place - (0, 0, 27);
        Show(new GroundCrack(3, ground, 0, 1.5f, 35));
        Show(new GroundCrack(1, ground, 0, 1.5f, 35));
        Show(new GroundCrack(2, ground, 0, 1.5f, 20));
        for (int i = 0; i < 5; i++)
        {
            var crack = place + Turned(72 * i + aside, (0, Whole(100, 250), 0));
            // Coordinates divided by 100 give the tile. A crack that would lie on a tile nobody
            // can walk on is left out.
            if (!MapAttributes.IsWalkable((int)(crack.X / 100), (int)(crack.Y / 100)))
                continue;
            float scale = Whole(40, 90) / 100f, turn = Whole(30, 60);
            // Both layers share turn and scale, so that they cover each other.
            Show(new GroundCrack(4, OnGround(crack) + (0, 0, 3), turn, scale, 35));
            Show(new GroundCrack(5, OnGround(crack) + (0, 0, 3), turn, scale, 40));
        }
        Shake(0.4f);
    }

    /// <summary>Five cracks run on, each of them zigzagging.</summary>
    void Tear()
    {
        Span<GamePoint> ends = [place, place, place, place, place];
        float turned = 0;
        int sign = 0;
        for (int step = 0; step < 4; step++)
        {
            int length = Whole(85, 100);
            // The signs of the first three steps are plus, minus, plus; the last bend goes either
            // way by chance.
            if (step == 3)
                sign = Whole(1000);
            turned += Whole(50, 80) * (sign % 2 == 0 ? 1 : -1);
            for (int line = 0; line < ends.Length; line++)
            {
                float way = turned + Whole(62, 72) * line;
                // Each line goes on from its own last end, set back onto the ground so that it
                // follows slopes.
                ends[line] = OnGround(ends[line] + Turned(way, (0, length, 0))) + (0, 0, 3);
                Show(new GroundCrack(7, ends[line], way + 270, 1, 40));
                Show(new GroundCrack(8, ends[line], way + 270, 1, 40));
            }
            sign++;
        }
    }

    void Spray()
    {
        var way = new Angles(Whole(-60, 0), 0, heading + 90 + Whole(30));
        var from = place + Around(10);
        Emit(spark with { Place = from, Speed = Turned(way, (0, -Whole(6, 26), 0)), Life = Whole(8, 16), Turn = Whole(360) });
        // With eight calls for a blow, about one drop flies on average.
        if (OneIn(8))
            Emit(drop with { Place = from, Speed = Turned(way, (0, -Whole(15, 25), 0)) });
    }

    /// <summary>Swells quickly at first, then slowly.</summary>
    sealed class Flash : ModelEffect
    {
        public Flash(GamePoint place) : base("Skill/flashing", life: 15) =>
            (Shines, Place, Scale, Color) = (0, place, 0.5f, new(1.5f, 1.5f, 1.5f));

        protected override void Fly()
        {
            // Taken before the scale changes, so that size, drift and light agree. The scale runs
            // 0.5, 1.7, 2.9, then 3.0, 3.1; the light falls from 1.5 to Left / 30, which is 0.4 at
            // 12.
            bool isLarge = Scale > 2;
            Scale += isLarge ? 0.1f : 1.2f;
            Place += isLarge ? (-1, 0, -1.5f) : (-1.2f, 0, -1.8f);
            float light = isLarge ? Left / 30f : 1.5f;
            Color = new(light, light, light);
        }
    }
}

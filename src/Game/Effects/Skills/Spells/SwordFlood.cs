/*
 * Waits until age 16, then keeps a pale sword standing beside the caster until the effect ends.
 * Water splashes at the target through age 25, and at age 17 the ground cracks once, from the
 * sword towards the target. Cracks and pools are models with lives of their own, so they fade
 * without help from Tick.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Water that bursts out of the ground between the sword and the target.</summary>
sealed class SwordFlood(Cast cast) : Effect(life: 40)
{
    const int STRIKES_AT = 17;

    static readonly Color blue = new(0.3f, 0.3f, 1), pale = new(0.5f, 0.5f, 1);

    readonly GamePoint sword = cast.From + Turned(cast.Heading, (-20, -100, 0));

    public override void Tick()
    {
        // The sword and the first splash come one tick before the ground cracks.
        if (Age < STRIKES_AT - 1)
            return;
        Emit(new(Sheets.SwordPale, 1) { Place = sword + (0, 0, 65), Scale = 3 + 0.011f * Whole(10), Color = pale });
        if (Age <= 25)
            Splash();
        if (Age == STRIKES_AT)
            CrackGround();
    }

    void Splash()
    {
        Shake(0.3f);
        for (int i = 0; i < 4; i++)
        {
            var place = cast.To + (0, 0, 150) + Around(150, -150, 150);
            Emit(new(OneIn(2) ? Sheets.Water3 : Sheets.Water5, 12) { Place = place, Speed = (0, 0, -4), Scale = 1.6f + 0.1f * Whole(10), Turn = Whole(360), Color = pale, Fades = true });
            // One puff of smoke for four drops of water, at the place of the first.
            if (i == 0)
                Emit(new(Sheets.Smoke, 16) { Place = place, Turn = Whole(360), Motion = Motions.Smoke });
        }
    }

    void CrackGround()
    {
        GamePoint start = OnGround(sword), end = OnGround(cast.To);
        // Only the models depend on there being room; the stones and the light below come in any
        // case.
        if (ModelEffect.HasRoom)
        {
            Show(Pool(start, 1));
            Show(Pool(start, 1));
            Show(Crack("Effect/knight_plancrack_a", start + (0, 0, 10), 1.2f + 0.05f * Whole(10)));
            TearTowards(start, end);
            Show(Pool(end, 2));
            Show(Pool(end, 1));
            Show(new FadingModel("Effect/knight_plancrack_grand", end + (0, 0, 30), blue, life: 40, dims: 0.95f) { Scale = 1.2f, Plays = 0.3f });
        }
        Stones.Throw(end, Whole(5, 8));
        Light(end, blue, tiles: 4);
    }

    /// <summary>Cracks in a row, which lean to one side and the other.</summary>
    void TearTowards(GamePoint start, GamePoint end)
    {
        const float STEP = 55;
        float length = start.Along(end);
        // Start and end that nearly coincide give no usable direction, so there is no row.
        if (length <= 1)
            return;
        var way = (end - start).WithZ(0).Direction();
        // One crack, and one more for each full 100 of length, six at most. They lie 55 apart, so
        // the row stops short of the target: a length of 250 gives three, at 0, 55 and 110.
        for (int i = 0; i <= Math.Min((int)(length / 100), 5); i++)
        {
            var crack = Crack("Effect/knight_plancrack_b", OnGround(start + way * (STEP * i)) + (0, 0, 15), 1);
            // Even cracks turn one way off the line and odd ones the other, by at least 10
            // degrees.
            crack.Angles = cast.Heading + 90 + Whole(10, 30) * (i % 2 == 0 ? 1 : -1);
            Show(crack);
        }
    }

    static FadingModel Pool(GamePoint place, float scale) => new("Effect/nightwater01", place, blue, life: 25, dims: 0.92f) { Scale = scale };
    static FadingModel Crack(string model, GamePoint place, float scale) => new(model, place, blue, life: 25, dims: 0.92f) { Scale = scale, Plays = 0.3f };
}

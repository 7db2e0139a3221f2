/*
 * Drops a fireball from 280 above the caster onto the target and hands over to a second effect
 * where it lands. FallingFire works out the ball's place each tick, draws it with Burn, and on
 * landing shows a FireImpact and stops itself. FireImpact does its large burst once in Begin, then
 * lets Tick throw sparks, smoke and stones for 12 ticks.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A ball of fire that gathers above the caster, falls on the target and bursts.</summary>
sealed class FallingFire(Cast cast) : Effect(life: 40)
{
    const int FALLS_AFTER = 5, FALLS_FOR = 8;

    static readonly Color pink = new(1, 0.4f, 0.4f);
    static readonly Particle spark = new(Sheets.Mega[0], 6) { Color = new(1, 0.7f, 0.4f), Fades = true };

    /// <summary>
    /// The top stays fixed as the start of the fall; place is the moving ball and is worked out
    /// from top each tick, not from its last value.
    /// </summary>
    readonly GamePoint top = cast.From + (0, 0, 280);
    GamePoint place = cast.From + (0, 0, 280);

    public override void Tick()
    {
        // Faster and faster.
        float way = MathF.Pow(Maths.Clamp01((float)(Age - FALLS_AFTER) / FALLS_FOR), 1.4f);
        // The way is 0 up to tick 5, about 0.38 on tick 9 and 1 from tick 13. The ground under the
        // target is looked up each tick, so the ball bends after a target that moves.
        var ground = OnGround(cast.Target.Place);
        place = top + (ground - top) * way;
        Burn();
        // The fall ends when the way is done or when the ball dips below the ground beneath it, as
        // on a slope between the two.
        if (way < 1 && place.Z >= OnGround(place).Z)
            return;
        // A ball that has sunk into the ground is lifted to its surface, so that the impact is
        // seen.
        Show(new FireImpact(place.WithZ(MathF.Max(place.Z, OnGround(place).Z))));
        Stop();
    }

    void Burn()
    {
        float turn = Now * 216 % 360;
        // The layers are emitted anew each tick at the ball's new place; the first two turn
        // against each other.
        Emit(new(Sheets.Shiny2, 1) { Place = place, Scale = 3.2f, Turn = turn, Color = pink });
        Emit(new(Sheets.Shiny2, 1) { Place = place, Scale = 2.4f, Turn = -turn, Color = pink });
        Emit(new(Sheets.MagicGround1, 1) { Place = place, Scale = 0.8f, Turn = turn, Color = new(1, 0.2f, 0.2f) });
        Emit(new(Sheets.Pins, 1) { Place = place, Scale = 1.6f, Turn = Whole(360), Color = pink });
        for (int i = 0; i < 4; i++)
        {
            var near = place + Around(35, -35, 35);
            Emit(new(Sheets.Light, 1) { Place = near, Scale = 2.2f, Color = new(1, 0.2f, 0.1f) });
            if (i == 0)
                Emit(spark with { Sheet = Sheets.Mega[Whole(3)], Place = near, Scale = 0.01f * Whole(32, 112), Turn = Whole(360) });
        }
        Light(place, new(1, 0.3f, 0.2f), tiles: 3);
    }
}

/// <summary>Where it strikes, the ground glows and throws sparks for a while.</summary>
sealed class FireImpact(GamePoint place) : Effect(life: 12)
{
    static readonly Particle spark = new(Sheets.Mega[0], 6) { Fades = true };

    public override bool Begin()
    {
        Emit(new(Sheets.HitPale, 10) { Place = place + (0, 0, 20), Grows = 0.3f, Color = new(1, 0.8f, 0.5f), Fades = true });
        Emit(new(Sheets.HitPale, 10) { Place = place + (0, 0, 20), Scale = 1.4f, Grows = 0.3f, Color = new(1, 0, 0), Fades = true });
        // Five glowing decals lie 72 degrees apart on a circle of 150, each set on the ground at
        // its own spot.
        for (int i = 0; i < 5; i++)
            Show(new Decal(Sheets.MagicGround1, OnGround(place + Turned(72 * i, (0, 150, 0))), 120, new(1, 0.2f, 0.05f), life: 20) { Grows = 4, Spins = 6, Dims = 0.9f });
        // Room is asked for before each model, so fewer than three may appear; random scales from
        // 1 to 1.75 keep them from covering each other exactly.
        for (int i = 0; i < 3 && ModelEffect.HasRoom; i++)
        {
            Show(new FadingModel("Effect/knight_plancrack_a", OnGround(place) + (0, 0, 20), new(1, 0.4f, 0.2f), life: 20, dims: 0.9f)
            {
                Scale = 1 + 0.1f * Whole(4) + 0.05f * Whole(10), Plays = 0.3f,
            });
        }
        Light(place, new(1, 0.3f, 0.1f), tiles: 4);
        return true;
    }

    public override void Tick()
    {
        for (int i = 0; i < 4; i++)
            Emit(spark with { Sheet = Sheets.Mega[Whole(3)], Place = place + Around(35, -35, 35), Scale = 0.01f * Whole(32, 112), Turn = Whole(360), Color = new(1, 0.7f, 0.4f) });
        for (int i = 0; i < 2; i++)
        {
            // The height is looked up after the random step of up to 399, so the sparks keep to
            // uneven ground.
            var near = OnGround(place + Turned(Whole(360), (0, Whole(400), 0))) + (0, 0, 20);
            Emit(spark with { Sheet = Sheets.Mega[Whole(3)], Place = near, Scale = 0.01f * Whole(22, 82), Turn = Whole(360), Color = new(1, 0, 0) });
        }
        var ground = OnGround(place) + (0, 0, 10);
        Emit(new(Sheets.Smoke, 20) { Place = ground, Scale = 1.6f, Turn = Whole(360), Color = new(1, 0, 0), Motion = Motions.Smoke });
        // Stones fly on ticks 1, 5 and 9.
        if (Age % 4 == 1)
            Stones.Throw(ground);
    }
}

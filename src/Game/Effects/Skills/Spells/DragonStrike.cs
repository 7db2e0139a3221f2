/*
 * Runs a fiery strike over 50 ticks, with Tick as its timetable. Two trails follow the arms on
 * ticks 7 to 26, shock waves burst on 17, flames climb from then on, and the ground cracks on 20.
 * The trails are fields because they are shown once, fed each tick and released by End. The
 * caster's place is read every tick, so flames and trails go with him.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A column of fire around the caster, and a cracked figure on the ground.</summary>
sealed class DragonStrike(Cast cast) : Effect(life: 50)
{
    const int BURSTS_AT = 17, CRACKS_AT = 20;

    readonly Anchor leftArm = cast.Caster.Bone("Bip01 L Forearm"), rightHand = cast.Caster.Bone("Bip01 R Hand");
    readonly Trail leftTrail = new(Sheets.Lava, width: 20, Color.White, most: 10), rightTrail = new(Sheets.Lava, width: 20, Color.White, most: 10);

    public override void Tick()
    {
        var place = cast.Caster.Place;
        if (Age == 7)
        {
            Show(leftTrail);
            Show(rightTrail);
        }
        if (Age is >= 7 and <= 26)
        {
            // If the bone has no Thing, a point beside the caster at chest height, turned with the
            // cast's heading, stands in for it.
            leftTrail.Push(leftArm.Thing is null ? place + Turned(cast.Heading, (30, -40, 110)) : leftArm.Place);
            rightTrail.Push(rightHand.Thing is null ? place + Turned(cast.Heading, (-30, -40, 110)) : rightHand.Place);
        }
        // End is called by hand here to let the trails go, while the effect itself lives on for
        // the flames.
        if (Age == 27)
            End();
        if (Age == BURSTS_AT && ModelEffect.HasRoom)
        {
            Show(Wave("Effect/shockwave01", life: 17, new(1, 0.12f, 0), dims: 0.9f, swells: 1.08f, cast.Heading));
            Show(Wave("Effect/shockwave_ground01", life: 20, new(1, 0.1f, 0), dims: 0.8f, swells: 1.2f, heading: 0));
        }
        // The height rises by 7 a tick: 7 on tick 17, 14 on 18, 28 on 20.
        if (Age >= BURSTS_AT)
            Burn(place, height: 7 * (Age - BURSTS_AT + 1));
        if (Age is >= 15 and <= 35)
            Shake(0.3f);
        if (Age == CRACKS_AT)
            CrackGround(OnGround(place + Turned(cast.Heading, (0, -55, 0))) + (0, 0, 10));
    }

    public override void End()
    {
        leftTrail.Release();
        rightTrail.Release();
    }

    ModelEffect Wave(string model, int life, Color color, float dims, float swells, float heading) => new(model, life)
    {
        Shines = ModelEffect.ALL, IsLight = true, Counts = true, On = cast.Caster, Angles = heading, Color = color, Dims = dims, Swells = swells,
    };

    static void Burn(GamePoint place, float height)
    {
        Emit(new(Sheets.Wisps[Whole(3)], 14) { Place = place + (0, 0, height), Speed = (0, 0, 3), Scale = 0.1f * Whole(18, 23), Turn = Whole(360), Fades = true });
        // Two passes, at 45 and 225 degrees, put smoke and sparks on opposite sides.
        for (int heading = 45; heading < 360; heading += 180)
        {
            // The random tilt and offsets would also lift the point, so Z is set to 0 and the
            // height alone decides how high the smoke sits.
            var aside = Turned((Whole(90), 0, heading), (Whole(-50, 50), Whole(-50, 50), 0)).WithZ(0);
            Emit(new(Sheets.Wisps[0], 12) { Place = place + aside + (0, 0, height), Speed = (0, 0, 2), Scale = 0.1f * Whole(18, 23), Turn = Whole(360), Color = new(0.5f, 0.5f, 0.5f), Fades = true });
            Emit(new(Sheets.Spark3, 16) { Place = place + aside + (0, 0, 250), Speed = Around(3), Falls = 1.5f, Scale = 1.5f, Color = new(1, 0.6f, 0.3f), Fades = true });
        }
        Light(place, new(1, 0.3f, 0.1f), tiles: 3);
    }

    static void CrackGround(GamePoint place)
    {
        // Only the cracked model depends on room; the three red lights of growing scale are
        // emitted regardless.
        if (ModelEffect.HasRoom)
            Show(new FadingModel("Effect/knight_plancrack_dragon", place, Color.White, life: 80, dims: 0.96f) { Angles = 45 + Whole(180), Scale = 0.8f, Plays = 0.09f });
        foreach (int scale in (ReadOnlySpan<int>)[3, 5, 7])
            Emit(new(Sheets.LightRed, 20) { Place = place + (0, 0, 30), Scale = scale, Turn = Whole(360), Fades = true });
    }
}

/*
 * Gives spears and staffs their lights, from short callbacks in the two tables or from the longer
 * Shine methods below them. A look with a trail sets width and colour in its entry and the trail's
 * point, Tip, in its draw callback, so the two belong together. Sparks come from Tick, apart from
 * drawing. ShineRed is the one look here that carries an animation from draw to draw, in Phase and
 * Shade of its glow; the others work from the clock and fresh rolls.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    static Dictionary<int, WeaponGlowLook> Spears => new()
    {
        [1546] = new(glow =>
        {
            for (int bone = 1; bone <= 8; bone++)
                glow.Glow(Sheets.Light, bone, 1.3f, new Color(0.2f, 0.1f, 0.8f) * glow.Flicker);
        }),
        [1547] = new(glow =>
        {
            for (int bone = 3; bone <= 4; bone++)
            {
                glow.Glow(Sheets.Shiny5, bone, 0.8f, new(0.9f, 0.2f, 0.7f));
                glow.Glow(Sheets.Shiny5, bone, 0.3f, new(0.9f, 0.2f, 0.7f));
            }
            glow.Glow(Sheets.Light, 5, 1.5f, new(0.2f, 0.9f, 0.1f));
        }),
    };

    static Dictionary<int, WeaponGlowLook> Staffs => new()
    {
        [2570] = new(glow =>
        {
            // Ten fires, from -180 to 90 in steps of 30. Each call of Blaze rolls for its own
            // star, so the stars don't come all at once.
            for (int i = 0; i < 10; i++)
                Blaze(glow, glow.Bones.At(0, 30 * i - 180, -40));
        }),
        [2571] = new(glow =>
        {
            // The size counts double for the light: 0.5 gives a light of 1 and stars of 0.5.
            ShineBlue(glow, 5, 0.5f);
            ShineBlue(glow, 6, 0.5f);
            ShineBlue(glow, 8, 1);
        }),
        [2572] = new(ShineViolet)
        {
            TrailWidth = 30, TrailColor = VioletTrail,
            Tick = glow => ThrowSpark(glow.Bones.At(0, 0, Whole(60) / 20f - 171.5f, Whole(60) / 20f - 1.5f), new(1, 0.4f, 1)),
        },
        [2573] = new(ShineGreen),
        [2590] = new(glow =>
        {
            // The place in the list plus 4 is the bone, so the large 2 falls on bone 8. A longer
            // list would light further bones.
            ReadOnlySpan<float> scales = [0.8f, 0.4f, 0.8f, 0.8f, 2, 0.8f];
            for (int i = 0; i < scales.Length; i++)
                glow.Glow(Sheets.Light, 4 + i, scales[i], new(0.8f, 0.3f, 0.1f));
            float light = 0.8f * MathF.Abs(Swing(1)) + 0.2f, size = Whole(10) / 20f + 0.8f;
            for (int bone = 2; bone <= 3; bone++)
            {
                glow.Glow(Sheets.Light, bone, 2, new Color(0.8f, 0.1f, 0.3f) * light);
                glow.Glow(Sheets.Shiny5, bone, size, new(0.8f, 0.2f, 0.4f));
            }
            // Set again at each draw, since the bone moves with the weapon.
            glow.Tip = glow.Bones.At(3);
        }) { TrailWidth = 25, TrailColor = RedTrail },
        [2591] = new(glow =>
        {
            Color blue = new(0.3f, 0.3f, 0.9f), red = new(0.9f, 0.3f, 0.5f);
            glow.Glow(Sheets.Light, 2, 2, blue * 2);
            glow.Glow(Sheets.Light, 3, 2.5f, blue * 2);
            glow.Glow(Sheets.Light, 4, 3, blue);
            glow.Glow(Sheets.Light, 5, 2, new(0.7f, 0.1f, 0.2f));
            glow.Glow(Sheets.Shiny5, 5, 0.8f, red);
            // One roll for both stars, so that the crossed one stays 0.3 smaller while they
            // tremble.
            float size = Whole(15) / 20f + 1;
            glow.Glow(Sheets.Shiny2, 5, size, red);
            glow.Glow(Sheets.Shiny2, 5, size - 0.3f, red, 90);
            glow.Tip = glow.Bones.At(5);
            glow.Glow(Sheets.Shiny3, 5, 2, Grey(0.7f));
        }) { TrailWidth = 30, TrailColor = VioletTrail, Tick = glow => ThrowSpark(glow.Bones.At(5), new(0.9f, 0.3f, 0.5f)) },
        [2592] = new(ShineRed),
        [2593] = new(glow =>
        {
            glow.Glow(Sheets.Light, 8, 3.5f, new(0.9f, 0.1f, 0.4f));
            // Takes the colour below from (0.1, 0, 0.1) at 0 to (0.9, 0.1, 0.5) at 1.
            float wave = MathF.Abs(Swing(0.8f));
            glow.Glow(Sheets.MagicGround1, 8, 0.3f, new(0.8f * wave + 0.1f, 0.1f * wave, 0.4f * wave + 0.1f));
            glow.Glow(Sheets.Shiny2, 8, 1, new(0.8f, 0.8f, 0.2f));
            for (int bone = 1; bone <= 7; bone++)
            {
                glow.Glow(Sheets.Light, bone, 0.6f, new(0.8f, 0.1f, 0.4f));
                glow.Glow(Sheets.MagicGround1, bone, 0.12f, new(0.8f, 0.1f, 0.4f));
                glow.Glow(Sheets.Shiny2, bone, 0.3f, new(0.8f, 0.8f, 0.2f));
            }
        }),
        [2594] = new(glow =>
        {
            glow.Glow(Sheets.Shiny5, 1, 1.4f, new(0.4f, 0.2f, 1));
            glow.Glow(Sheets.Light, 1, 1.5f, new(0.7f, 0.1f, 0.9f));
            glow.Glow(Sheets.Shiny3, 1, 1.5f, new(0, 0, 1));
            // Both sets of pins turn the same way, 10 degrees a second apart, so they slide over
            // each other and line up again after 36 seconds.
            glow.Glow(Sheets.Pins, 1, 0.7f, new(0.4f, 0.4f, 1), Now * -40);
            glow.Glow(Sheets.Pins, 1, 0.8f, new(0.4f, 0.4f, 1), Now * -30);
            // Size is the sine and light the cosine of one angle, so a ring is brightest when
            // small and dark when full. At 1.5 seconds the first angle is 30 degrees: size 0.5,
            // light 0.87. The first ring starts over every 4.5 seconds, the second every 1.2, from
            // half its size.
            var (first, second) = Rings();
            glow.Glow(Sheets.MagicGround1, 1, 0.5f * first.Size, new Color(0.7f, 0.1f, 0.9f) * first.Light);
            // The added 0.1 leaves a faint violet when the light of the ring has reached 0.
            glow.Glow(Sheets.MagicGround1, 1, 0.5f * second.Size, new(0.7f * second.Light + 0.1f, 0.1f * second.Light, 0.3f * second.Light + 0.1f));
            glow.Glow(Sheets.Shiny5, 2, 0.8f, new(0.9f, 0, 0.1f));
            glow.Glow(Sheets.Shiny5, 3, 0.6f, new(0.9f, 0.4f, 0.7f));
        }),
    };

    static void ShineViolet(WeaponGlow glow)
    {
        float off = Whole(60) / 20f - 1.5f;
        // The Tick of 2572 rolls its sparks around the same point, with -170 and -1.5 already
        // added up to -171.5. Whoever moves the tip must move the sparks too.
        var tip = glow.Bones.At(0, 0, off - 170, off);
        glow.Glow(Sheets.Spark3, tip, Whole(15) / 20f + 1.8f, Grey(0.4f));
        glow.Tip = tip;
        float size = Whole(15) / 20f + 1;
        glow.Glow(Sheets.Light, tip, size, new(1, 0.4f, 1));
        glow.Glow(Sheets.Shiny2, tip, size, new(1, 0.4f, 1));
        glow.Glow(Sheets.Shiny2, tip, size - 0.3f, new(1, 0.4f, 1), 90);

        // At 54 radians a second this is a tremble, between 0.2 and 0.6 and more than eight times
        // a second.
        float light = 0.2f * Swing(54) + 0.4f;
        TurningStars(glow.Bones.At(2, 0, 10), 1.5f, 1.2f);
        TurningStars(glow.Bones.At(1, -40, -10), 1, 0.7f);
        TurningStars(glow.Bones.At(1, -160, -5), 1.2f, 1);

        // Reads light from the method around it, so light must be set before the first call. The
        // 90 degrees between the stars hold while both spin.
        void TurningStars(GamePoint place, float first, float second)
        {
            glow.Glow(Sheets.Shiny2, place, first, new(light, 0.1f, light), Spin);
            glow.Glow(Sheets.Shiny2, place, second, new(light, 0.1f, light), Spin + 90);
        }
    }

    static void ShineGreen(WeaponGlow glow)
    {
        float wave = 0.2f * Swing(54) + 0.3f;
        Color green = new(0.2f, wave + 0.6f, 0.2f), pale = new(0.6f, 1, 0.6f);
        glow.Glow(Sheets.Light, 9, Whole(10) / 500f + 0.3f, Grey(0.7f));
        glow.Glow(Sheets.Light, 9, Whole(10) / 500f + 4, green);
        // Goes round backwards in 2.5 seconds, against the ring of the same bone, which Spin turns
        // forwards in about 1.7.
        glow.Glow(Sheets.Shiny2, 9, Whole(30) / 60f + 1.2f, new(0.4f, wave + 0.5f, 0.4f), Now * -144);
        float more = Whole(10) / 500f;
        glow.Glow(Sheets.MagicGround1, 9, more + 0.25f, pale, Spin);
        // Pairs bones 5 to 8 with 10 to 13. Bone 9 is left out, as it has its own lights above.
        for (int bone = 5; bone <= 8; bone++)
        {
            glow.Glow(Sheets.Light, bone, 0.2f, new(0.1f, 0.8f, 0.1f));
            glow.Glow(Sheets.Light, bone + 5, 0.3f, Grey(0.5f));
        }
        glow.Glow(Sheets.Shiny2, 4, more + 0.6f, new(0.1f, 0.8f, 0.1f), Spin);

        // A new roll, so that the pictures on bone 2 tremble together but apart from those above.
        more = Whole(10) / 500f;
        glow.Glow(Sheets.MagicGround1, 2, more + 0.15f, pale, Spin);
        glow.Glow(Sheets.Light, 2, more + 0.7f, Grey(0.8f), -Spin);
        glow.Glow(Sheets.Shiny2, 2, more + 0.5f, new(0.1f, 1, 0.1f), Spin);
        glow.Glow(Sheets.Light, 2, more + 2, green);
    }

    /// <summary>With a ring that grows, dims and begins anew.</summary>
    static void ShineRed(WeaponGlow glow)
    {
        Color red = new(1, 0.1f, 0.2f), ring = new(0.7f, 0.1f, 0.6f), gold = new(0.9f, 0.7f, 0.4f);
        glow.Glow(Sheets.Shiny5, 1, 0.7f, red);
        glow.Glow(Sheets.Marks, 1, 0.6f, red);
        glow.Glow(Sheets.Light, 1, 2, red);
        glow.Glow(Sheets.Shockwave, 1, 0.65f, ring, Now * -50);

        // Phase is the size of the ring. Growth is measured in ticks, not draws, so the ring keeps
        // its pace at any frame rate, as long as this runs once a frame.
        glow.Phase += 0.01f * WeaponGlow.FrameTicks;
        // A phase still near 0 counts as finished too, so a new glow starts at 0.15 with the full
        // shade. Past 0.5 the shade loses a twentieth each tick; the 40 ticks up to 0.9 leave
        // about 13 percent of it.
        if (glow.Phase is <= 0.1f or > 0.9f)
            (glow.Phase, glow.Shade) = (0.15f, ring);
        else if (glow.Phase > 0.5f)
            glow.Shade *= MathF.Pow(0.95f, WeaponGlow.FrameTicks);
        glow.Glow(Sheets.Shockwave, 1, glow.Phase, glow.Shade);
        glow.Glow(Sheets.Marks, 1, Whole(5) / 25f + 0.3f, new(0.9f, 0.5f, 0.2f));

        glow.Glow(Sheets.Shiny5, 2, 0.3f, gold);
        glow.Glow(Sheets.Marks, 2, 0.4f, new(0.9f, 0.1f, 0.3f));
        glow.Glow(Sheets.Shiny5, 3, 0.2f, gold);
        glow.Glow(Sheets.Marks, 3, 0.3f, new(0.9f, 0.1f, 0.3f));
    }
}

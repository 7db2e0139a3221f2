/*
 * Gives the items 1031 to 1042 their lights. Each entry of the table ties an item number to a
 * callback that draws sheets on bones or points of the weapon through the glow it is handed; 1040
 * and 1042 add a Tick that throws particles. The table is read once, when All is built, but the
 * callbacks read the clock at each run, so their pulses need no stored phase. ShineStormy alone
 * keeps values between draws, and it keeps them on the glow.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    /// <summary>
    /// Must stay above sinking: static fields are set in the order they are written, and sinking
    /// takes this sheet as it is made.
    /// </summary>
    static readonly Sheet mist = new("clud64.jpg");
    static readonly Particle sinking = new(mist, 40) { Color = new(0.25f, 0.4f, 0.4f), Dims = 0.95f, Swells = 0.98f };
    static readonly Particle glint = new(Sheets.Shiny5, 10) { Scale = 0.3f, Color = new(0.4f, 0.6f, 0.9f), Spins = -5, Grows = -0.01f };

    /// <summary>
    /// An item number written twice in here would quietly keep the later look, while one that
    /// stands in two tables would make the building of All throw.
    /// </summary>
    static Dictionary<int, WeaponGlowLook> Maces => new()
    {
        [1031] = new(glow =>
        {
            glow.Glow(Sheets.Light, 1, 2, new Color(1, 0.9f, 0) * glow.Flicker);
            glow.Glow(Sheets.Light, 1, Swing(2) + 0.5f, Grey(0.5f));
        }),
        [1032] = new(glow =>
        {
            // One wave moves both: at -1 the lights have no size and the star is black, at 1 the
            // lights have size 2 and the star is white.
            float wave = Swing(1);
            var blue = new Color(0.2f, 0.1f, 3) * glow.Flicker;
            var head = glow.Bones.At(1, 10);
            glow.Glow(Sheets.Light, glow.Bones.At(1, -15), wave + 1, blue);
            glow.Glow(Sheets.Light, head, wave + 1, blue);
            Twinkle(glow, head, 0.6f, Grey(0.5f * wave + 0.5f), 360 * Swing(10));
        }),
        [1033] = new(glow =>
        {
            float light = 0.35f * Swing(2) + 0.65f;
            for (int bone = 2; bone <= 5; bone++)
            {
                var place = glow.Bones.At(bone, -10);
                glow.Glow(Sheets.Light, place, 1, new Color(0.6f, 0.8f, 1) * light);
                if (bone == 4)
                    glow.Glow(Sheets.Shiny2, place, 0.6f, Grey(0.5f), Whole(360));
            }
        }),
        [1034] = new(glow =>
        {
            float light = 0.5f * Swing(1) + 0.7f;
            glow.Glow(Sheets.Light, 2, 1.5f, new Color(1, 0.8f, 0.6f) * light);
            glow.Glow(Sheets.Shiny2, 2, 0.5f * light, new Color(1, 0.8f, 0.6f) * light);
            // The light slides as it brightens: a light of 0.2 puts it at -2, one of 1.2 at -12.
            var place = glow.Bones.At(1, -10 * light);
            // One roll for both stars, so that they mirror each other, as 100 and 260 degrees do.
            // Twinkle would give them the same size.
            float turn = Whole(360);
            glow.Glow(Sheets.Light, place, 0.7f, new(0.6f, 0.8f, 1));
            glow.Glow(Sheets.Shiny2, place, 0.5f, new(0.6f, 0.8f, 1), turn);
            glow.Glow(Sheets.Shiny2, place, 0.4f, new(0.6f, 0.8f, 1), 360 - turn);
        }),
        [1035] = new(glow =>
        {
            var amber = new Color(1, 0.6f, 0.3f);
            glow.Glow(Sheets.Light, 1, 1.3f, amber);
            for (int i = 0; i < 3; i++)
            {
                // Gives the offsets -10, 5 and 20.
                var place = glow.Bones.At(2, 15 * i - 10);
                glow.Glow(Sheets.Light, place, 1.3f, amber);
                glow.Glow(Sheets.Shiny2, place, 0.4f, amber, Whole(360));
            }
        }),
        [1036] = new(glow => ShineBlue(glow, 1, 1)),
        [1037] = new(glow => Blaze(glow, glow.Bones.At(0))),
        [1038] = new(glow =>
        {
            var fire = new Color(1, 0.3f, 0);
            // A roll of 0 makes off -1.5, one of 30 makes it 0. As off goes into two coordinates,
            // the head trembles along a slant.
            float off = Whole(60) / 20f - 1.5f, size = Whole(10) / 20f + 1.4f;
            var head = glow.Bones.At(0, 0, off - 100, off);
            glow.Glow(Sheets.Shiny2, head, size, fire);
            glow.Glow(Sheets.Shiny2, head, size - 0.3f, fire, 20);
            // Rolled again, so that the light trembles apart from the two stars.
            off = Whole(60) / 20f - 1.5f;
            glow.Glow(Sheets.Light, glow.Bones.At(0, 0, off - 100, off), Whole(10) / 20f + 1.3f, fire);

            (off, size) = (Whole(40) / 20f - 1, Whole(8) / 20f + 0.4f);
            var end = glow.Bones.At(0, 0, off + 100, off);
            glow.Glow(Sheets.Shiny2, end, size, fire);
            glow.Glow(Sheets.Shiny2, end, size - 0.2f, fire, 90);
        }),
        [1039] = new(glow =>
        {
            float wave = 0.3f * Swing(2) + 0.1f;
            glow.Glow(Sheets.Shiny2, 1, Whole(10) / 30f + 1.7f, new(wave + 0.8f, wave + 0.5f, wave + 0.1f));
            glow.Glow(Sheets.Light, 1, 3, new(0.7f, 0.5f, 0.3f));
            glow.Glow(Sheets.Light, 2, 1.5f, new(0.8f, 0.6f, 0.4f));
            glow.Glow(Sheets.Light, 3, 1.2f, new(0.8f, 0.6f, 0.4f));
        }),
        [1040] = new(ShineFrosty) { Tick = SinkMist },
        [1041] = new(ShineStormy),
        [1042] = new(glow =>
        {
            glow.Glow(Sheets.Shiny2, 5, 0.5f, new(0.5f, 0.8f, 0.9f));
            glow.Glow(Sheets.Marks, 5, 1, new(0.4f, 0.7f, 0.9f));
            glow.Glow(Sheets.Shiny2, 6, 1.1f, new(0.5f, 0.6f, 0.9f));
            glow.Glow(Sheets.Shiny2, 2, 0.5f, new(0.8f, 0.5f, 0.2f));
            glow.Glow(Sheets.Shiny2, 3, 0.5f, new(0.8f, 0.5f, 0.2f));
            // The absolute value keeps the size between 0 and 0.5 and makes two swells of each
            // sine wave.
            glow.Glow(Sheets.Flare, 4, 0.5f * MathF.Abs(Swing(1.5f)), Color.White);
        }) { Tick = ThrowGlint },
    };

    /// <summary>A pulsing blue light with stars of a half or the whole size.</summary>
    static void ShineBlue(WeaponGlow glow, int bone, float size)
    {
        float light = 0.3f * Swing(2) + 0.7f;
        glow.Glow(Sheets.Light, bone, 2 * size, new Color(0, 0.5f, 1) * light);
        Twinkle(glow, glow.Bones.At(bone), size, Grey(0.5f), Whole(360));
    }

    static void ShineFrosty(WeaponGlow glow)
    {
        Color red = new(0.9f, 0.1f, 0.3f), frost = new(0.5f, 0.8f, 0.6f);
        glow.Glow(Sheets.Shiny5, 11, 0.2f, new(0.5f, 0.8f, 0.5f));
        glow.Glow(Sheets.Shiny5, 10, 0.2f, new(0.5f, 0.8f, 0.5f));
        glow.Glow(Sheets.Shiny5, 9, 0.2f, red);
        glow.Glow(Sheets.Shiny5, 8, 0.2f, red);
        glow.Glow(Sheets.Shiny5, 1, 0.2f, red);
        glow.Glow(Sheets.Light, 1, 0.8f, red);

        glow.Glow(Sheets.Shiny5, 24, 0.3f, frost);
        glow.Glow(Sheets.Light, 24, 2, frost);
        // The turns come straight from the clock, in degrees a second: these pins go round in 9
        // seconds, the next ones backwards in 12.
        glow.Glow(Sheets.Pins, 24, 0.5f, frost, Now * 40);
        glow.Glow(Sheets.Pins, 24, 0.7f, frost, Now * -30);
        glow.Glow(Sheets.Pins, 24, 0.9f, frost, Now * 20);
        // The first arm that fits wins: bones 12 to 15 get 0.2, 16 to 20 get 0.3, 21 to 23 get
        // 0.4.
        for (int bone = 12; bone <= 23; bone++)
            glow.Glow(Sheets.Light, bone, bone switch { <= 15 => 0.2f, <= 20 => 0.3f, _ => 0.4f }, frost);
    }

    static void SinkMist(WeaponGlow glow)
    {
        if (!OneIn(3))
            return;
        // The copy leaves the shared template as it is and keeps its colour, Dims and Swells. A
        // roll of -10 gives a third speed of -0.95 and higher rolls a lower one, so the mist
        // sinks.
        Emit(sinking with
        {
            Sheet = OneIn(2) ? mist : Sheets.Smoke, Place = glow.Bones.At(24) - (0, 0, 15), Scale = Whole(-10, 10) * 0.01f + 0.4f, Turn = Whole(360),
            Speed = (Whole(-10, 10) * 0.03f, Whole(-10, 10) * 0.03f, Whole(-10, 10) * -0.025f - 1.2f),
        });
    }

    /// <summary>Lightning trembles around both ends for a moment in each second, and stands still for the rest of it.</summary>
    static void ShineStormy(WeaponGlow glow)
    {
        // At 7.05 seconds the remainder is 0.05 and all three are rolled anew; at 7.3 the glow
        // still holds the last ones.
        if (Now % 1 < 0.1f)
            (glow.Number, glow.Shift, glow.OtherShift) = (Whole(100), Around(5, -5, 5), Around(5, -5, 5) * 1.2f);
        float light = 0.8f * MathF.Abs(Swing(0.8f)) + 0.2f;
        Color violet = new(0.6f, 0.5f, 0.8f), pale = Grey(0.8f);
        // Whole-number division: 47 gives 4, then 1, so tens of the number pick one of three
        // pictures.
        var lightning = Sheets.Mega[glow.Number / 10 % 3];

        glow.Glow(Sheets.Light, 3, Whole(10) / 10f + 1, violet);
        glow.Glow(Sheets.Shiny2, 3, 0.5f, violet * light);
        // Only picture and place hold still between the rolls above; size and turn are rolled on
        // each draw.
        glow.Glow(lightning, glow.Bones.At(3) + glow.Shift, Whole(-20, -9) / 100f + 0.5f, pale, Whole(380));
        glow.Glow(Sheets.Light, 4, Whole(10) / 5f + 1.5f, violet);
        glow.Glow(Sheets.Shiny2, 4, 1, violet * light);
        glow.Glow(lightning, glow.Bones.At(4) + glow.OtherShift, Whole(-20, -9) / 50f + 0.8f, pale, Whole(380));
    }

    static void ThrowGlint(WeaponGlow glow)
    {
        if (OneIn(12))
            Emit(glint with { Place = glow.Bones.At(5) + Around(25, -25, 25), Life = Whole(10, 13), Turn = Whole(-10, 10) });
    }
}

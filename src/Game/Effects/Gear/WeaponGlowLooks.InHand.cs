/*
 * This table holds the looks of weapons that shine only in the hand, keyed by item number. Held
 * wraps each draw action and sets OnlyInHand, which makes WeaponGlow.Wear pass over weapons on the
 * back. Blade and Crossbow build whole families of looks from a few numbers, while the rest place
 * lights, beams and sparks one by one. Wave and Pulse derive from the common clock, so equal
 * weapons pulse in step; Shade adds each weapon's own flicker.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    /// <summary>
    /// These three are templates: each throw copies one by "with" and fills in place, speed and
    /// whatever else varies.
    /// </summary>
    static readonly Particle fall = new(Sheets.Spark3, 100) { Color = new(1, 0.2f, 0), Falls = 0.35f, Fades = true };
    static readonly Particle drift = new(Sheets.Spark3, 20) { Color = new(1, 0.2f, 0), Dims = 0.952381f, Grows = -0.02f };
    static readonly Particle ember = new(Sheets.Spark2, 20) { Scale = 0.4f, Falls = 1, Fades = true };

    /// <summary>Those that shine only while somebody holds them. Places are those of the weapon, which points along -y.</summary>
    static Dictionary<int, WeaponGlowLook> InHand => new()
    {
        [4] = Blade(110, 5),
        [5] = Blade(110, 5),
        [13] = Blade(110, 5),
        [7] = Blade(110, 0),
        [10] = Blade(110, 0),
        [8] = Blade(110, -5),
        [9] = Blade(110, -5),
        [11] = Blade(150, 0),
        [14] = Blade(150, 0),
        [12] = Held(glow => glow.Glow(Sheets.Light, glow.At(0, -160, 0), 1.4f, Shade(glow, 1, 1, 1))),
        [17] = Held(glow =>
        {
            // The wave runs from -1 to 1, so the width goes from 10 to 30.
            float width = 20 + 10 * Wave;
            Beam(Sheets.Glow, glow.At(0, -20, -40), glow.At(0, -160, -10), width, Color.White);
            Beam(Sheets.Glow, glow.At(0, -10, 28), glow.At(0, -145, 18), width, Color.White);
        }),
        [18] = Held(glow =>
        {
            // Power runs from 0 to 0.6. At 0 the star is black and adds nothing, while the beams
            // keep a width of 10.
            float power = 0.3f + 0.3f * Wave;
            glow.Glow(Sheets.Shiny2, glow.At(0, -20, 15), 1 + power, new(0.2f * power, 0.2f * power, power));
            // All three share their ends but tremble separately, so they part in the middle like
            // lightning.
            for (int i = 0; i < 3; i++)
                Beam(Sheets.ThunderStreak, glow.At(0, -20, 15), glow.At(0, -133, 7), 10 * power + 10, new(0.3f, 0.3f, 0.8f), jitter: 12);
        }),

        [1029] = Held(glow =>
        {
            // Eight places along the blade, from y -30 to -170.
            for (int i = 0; i < 8; i++)
            {
                // Drawn for each light in each frame: about a quarter are missing at any moment,
                // which makes the row crackle.
                if (!OneIn(4))
                    glow.Glow(Sheets.Light, glow.At(0, -30 - 20 * i, 0), 1, Shade(glow, 1, 0.6f, 0.4f));
            }
        }),
        [1030] = Held(glow =>
        {
            // From 0.4 to 1, so the star in the middle grows from 1.9 to 2.5 while it brightens.
            float power = 0.7f + 0.3f * Wave;
            var red = new Color(power, 0.2f * power, 0.1f * power);
            glow.Glow(Sheets.Shiny2, glow.At(0, -84, 0), power + 1.5f, red);
            for (int i = 0; i < 5; i++)
                glow.Glow(Sheets.Shiny2, glow.At(0, -10 - 20 * i, 0), 1, red);
            // A whole number as second argument means a bone, not a place in the weapon's space.
            glow.Glow(Sheets.Shiny2, 2, 1, red * 0.5f);
            glow.Glow(Sheets.Shiny2, 6, 1, red * 0.5f);
        }),

        [2061] = Crossbow(-20, 0.2f, 0.4f, 0.6f),
        [2062] = Crossbow(-20, 0.6f, 0.4f, 0.2f),
        [2064] = Crossbow(-10, 0.4f, 0.6f, 1),

        [2564] = Held(glow => glow.Glow(Sheets.Shiny2, glow.At(0, -90, 0), 2, Shade(glow, 0.4f, 0.8f, 0.6f))),
        [2565] = Held(glow =>
        {
            glow.Glow(Sheets.Shiny2, glow.At(0, -145, 0), 1.5f, Shade(glow, 0.4f, 0.6f, 1));
            glow.Glow(Sheets.Lightning, glow.At(0, -145, 0), 0.3f, Shade(glow, 0.4f, 0.6f, 1));
        }),
        [2566] = Held(glow =>
        {
            glow.Glow(Sheets.Spark2, glow.At(0, -145, 0), 3, Shade(glow, 1, 0.6f, 0.4f));
            glow.Glow(Sheets.Shiny3, glow.At(0, -145, 0), 1.5f, Shade(glow, 1, 0.6f, 0.4f));
            // From y 60 down to -120, so the row starts behind the weapon's origin and runs toward
            // its point.
            for (int i = 0; i < 10; i++)
            {
                if (!OneIn(4))
                    glow.Glow(Sheets.Light, glow.At(0, 60 - 20 * i, 0), 1, Shade(glow, 1, 0.2f, 0.1f));
            }
        }) with { Tick = ThrowEmbers },
        [2567] = Held(glow =>
        {
            glow.Glow(Sheets.Shiny2, 27, 2, Shade(glow, 0.4f, 0.6f, 1));
            for (int bone = 28; bone <= 37; bone++)
                glow.Glow(Sheets.Light, bone, 1.5f, Shade(glow, 0.4f, 0.6f, 1));
        }),
        [2569] = Held(glow =>
        {
            // Blue of 2 stays above 1 even at the weakest flicker (1.4), while red and green fall
            // to 0.42.
            var blue = Shade(glow, 0.6f, 0.6f, 2);
            glow.Glow(Sheets.Shiny2, glow.At(0, -120, 5), 1.5f, blue);
            // Flicker of 0.35 to 0.5 gives a size of 1.7 to 2, in time with the brightness.
            glow.Glow(Sheets.Light, glow.At(0, -120, 5), glow.Flicker * 2 + 1, blue);
            glow.Glow(Sheets.Light, glow.At(0, 100, 10), glow.Flicker * 2 + 1, blue);
        }),
        [2575] = Held(glow =>
        {
            // Opposite signs: the two stars turn against each other.
            glow.Glow(Sheets.Shiny2, 1, 1, Shade(glow, 0.2f, 0.3f, 1.4f), -Now * 100);
            glow.Glow(Sheets.Shiny2, 2, 0.5f, Shade(glow, 0.2f, 0.3f, 1.4f), Now * 100);
        }),
        [2576] = Held(glow =>
        {
            // Both turn the same way on one bone, but at different speeds, so their rays keep
            // drifting apart.
            glow.Glow(Sheets.Shiny2, 1, 1, Shade(glow, 1, 0.3f, 0.4f), -Now * 100);
            glow.Glow(Sheets.Shiny2, 1, 1, Shade(glow, 1, 0.3f, 0.4f), -Now * 130);
        }),
        [2577] = Held(glow =>
        {
            // The size swells from 1 to 1.2 together with the colour, as both use Pulse.
            for (int bone = 1; bone <= 4; bone++)
                glow.Glow(Sheets.Light, bone, 1 + 0.2f * Pulse, Violet);
        }),
        [2578] = Held(glow =>
        {
            for (int bone = 1; bone <= 2; bone++)
            {
                glow.Glow(Sheets.Shiny2, bone, 1 + 0.2f * Pulse, Violet);
                glow.Glow(Sheets.Light, bone, 1 + 0.2f * Pulse, Violet);
            }
            glow.Glow(Sheets.Light, 3, 1 + 0.2f * Pulse, Amber);
        }),
        [2579] = Held(glow =>
        {
            glow.Glow(Sheets.Light, 2, 1 + 0.2f * Pulse, Violet);
            glow.Glow(Sheets.Light, 3, 1 + 0.2f * Pulse, Violet);
            glow.Glow(Sheets.Shiny3, 2, 1 + 0.2f * Pulse, Amber);
        }),
        [2580] = Held(glow =>
        {
            // The second cloud turns twice as fast as the first, so the pattern never stands still
            // as a whole. These colours skip Shade and do not flicker.
            glow.Glow(Sheets.Clouds2, 2, 0.25f, new(1, 0.2f, 0.1f), -Now * 100);
            glow.Glow(Sheets.Clouds2, 2, 0.25f, new(1, 0.2f, 0.1f), -Now * 200);
            glow.Glow(Sheets.Shiny2, 2, 1, new(1, 0.4f, 0.3f));
        }) with { Tick = ShedSparks },

        [3086] = Held(glow => glow.Glow(Sheets.Shiny2, glow.At(20, 0, 0), 1.5f, Shade(glow, 0.4f, 0.6f, 1.5f))),
    };

    static float Wave => MathF.Sin(Now * 4);
    /// <summary>
    /// The absolute value keeps this between 0 and 1 and doubles the beat: Pulse peaks twice in
    /// each period of the sine.
    /// </summary>
    static float Pulse => MathF.Abs(MathF.Sin(Now * 2));
    /// <summary>
    /// From (0.5, 0.2, 0.9) to (0.9, 0.6, 1.3); all three rise by the same amount, so it also grows
    /// paler.
    /// </summary>
    static Color Violet => new(0.5f + 0.4f * Pulse, 0.2f + 0.4f * Pulse, 0.9f + 0.4f * Pulse);
    static Color Amber => new(0.8f + 0.4f * Pulse, 0.6f + 0.4f * Pulse, 0.3f + 0.4f * Pulse);

    /// <summary>
    /// Entries that need sparks add Tick by "with" on the result, which keeps OnlyInHand.
    /// </summary>
    static WeaponGlowLook Held(Action<WeaponGlow> draw) => new(draw) { OnlyInHand = true };

    /// <summary>These lights flicker between 0.7 and 1.</summary>
    static Color Shade(WeaponGlow glow, float red, float green, float blue) => new Color(red, green, blue) * (glow.Flicker * 2);

    /// <summary>A light near the point of a sword, in the colour of its level.</summary>
    static WeaponGlowLook Blade(float length, float aside) => Held(glow =>
    {
        // The first match wins, so the highest step must come first: level 9 would pass all three
        // tests, level 6 ends at the second.
        var color = glow.Level switch
        {
            >= 7 => Shade(glow, 0.5f, 0.4f, 0.3f),
            >= 5 => Shade(glow, 0.3f, 0.3f, 0.5f),
            >= 3 => Shade(glow, 0.5f, 0.3f, 0.3f),
            _ => Shade(glow, 0.3f, 0.3f, 0.3f),
        };
        // The weapon points along -y, so the length is negated: Blade(110, 5) shines at (0, -110,
        // 5).
        glow.Glow(Sheets.Light, glow.At(0, -length, aside), 1.4f, color);
    });

    static WeaponGlowLook Crossbow(float ahead, float red, float green, float blue) => Held(glow =>
    {
        // Six lights in a row across z, from 0 to -100, all at the same y.
        for (int i = 0; i < 6; i++)
            glow.Glow(Sheets.Light, glow.At(0, ahead, -20 * i), 2, Shade(glow, red, green, blue));
    });

    /// <summary>A straight beam, or one that trembles.</summary>
    static void Beam(Sheet sheet, GamePoint from, GamePoint to, float width, Color color, int jitter = 0)
    {
        // A straight beam needs only its two ends; a trembling one gets five parts, and so six
        // points.
        int parts = jitter > 0 ? 5 : 1;
        Span<GamePoint> points = stackalloc GamePoint[parts + 1];
        for (int i = 0; i <= parts; i++)
        {
            // Without the cast the division would be one of whole numbers and give 0 for all but
            // the last point; point 2 of 5 lies at 0.4.
            points[i] = from + (to - from) * ((float)i / parts);
            // Only inner points are shifted, so the beam stays fixed at both ends.
            if (i > 0 && i < parts)
                points[i] += (Real(-jitter, jitter), Real(-jitter, jitter), Real(-jitter, jitter));
        }
        // This goes straight to the sheet and past WeaponGlow.Glow, so beams are not dimmed when
        // the weapon points at the eye.
        sheet.Ribbon(points, width, color);
    }

    static void ThrowEmbers(WeaponGlow glow)
    {
        // One brightness for all four embers of a tick, about 0.7 to 1; green and blue scale with
        // it, so the hue stays.
        float light = Whole(70, 100) * 0.01f;
        for (int i = 0; i < 4; i++)
        {
            Emit(ember with
            {
                Place = glow.At(Whole(-10, 10), Whole(-100, -80), Whole(-10, 10)), Speed = (Real(-4, 4), Real(-4, 4), Real(4, 10)),
                Color = new(light, 0.6f * light, 0.4f * light),
            });
        }
    }

    static void ShedSparks(WeaponGlow glow)
    {
        // Both sparks start at bone 2, but only the falling one is scattered around it, by up to 5
        // in x and y.
        var place = glow.Bones.At(2);
        // The size comes in steps: a draw of 0 gives 1.01, 1 gives about 0.68, 2 about 0.34.
        Emit(fall with
        {
            Place = place + (Whole(-25, 25) * 0.2f, Whole(-25, 25) * 0.2f, 0), Scale = 1.01f - Whole(3) / 3f,
            Speed = (Whole(50) * 0.1f - 2.5f, Whole(4) * 0.1f - 0.2f, Whole(50) * 0.1f + 0.5f),
        });
        // Speeds are whole multiples of 1.5 on each axis, zero among them, so some of these sparks
        // hang where they appear.
        Emit(drift with { Place = place, Scale = 0.8f + Whole(5) * 0.1f, Speed = (Whole(-1, 2) * 1.5f, Whole(-1, 2) * 1.5f, Whole(-1, 2) * 1.5f) });
    }
}

/*
 * This table maps the item numbers of bows to what they show. WeaponGlow runs an entry's draw
 * action in each frame, and its Tick, where there is one, throws sparks at the slower beat. No
 * entry sets OnlyInHand, so these looks are not limited to a weapon in the hand. Most lights sit
 * on numbered bones, and their colours pass through WeaponGlow.Glow, which dims them when the
 * weapon points at the eye.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    /// <summary>
    /// Each read builds the whole table again. A number entered twice would silently keep the later
    /// look.
    /// </summary>
    static Dictionary<int, WeaponGlowLook> Bows => new()
    {
        [2052] = new(ShineAtEnds),
        [2053] = new(ShineAtEnds),
        [2054] = new(glow => StarsOn(glow, 13, 18, new(0.6f, 1, 0.8f))),
        [2065] = new(glow =>
        {
            StarsOn(glow, 13, 18, new(0.5f, 0.5f, 0.8f));
            StarsOn(glow, 5, 8, new(0.5f, 0.5f, 0.8f));
        }),
        [2067] = new(glow =>
        {
            // Flicker is fixed for the frame, so all five bones brighten and fade together.
            var blue = new Color(0.5f, 0.5f, 0.8f) * glow.Flicker;
            for (int bone = 1; bone <= 5; bone++)
            {
                var place = glow.Bones.At(bone, 0, 0, 10);
                glow.Glow(Sheets.Shiny2, place, 1, blue);
                glow.Glow(Sheets.Light, place, 2, bone == 5 ? Color.White : blue);
            }
        }),
        [2068] = new(glow =>
        {
            // Size and light follow the same swing: a wave of 0 gives 0.8 and 0.3, a wave of 1
            // gives 1.6 and 0.6.
            float wave = Swing(1), size = 0.8f * (wave + 1);
            // Red above 1 outlasts the flicker: at 0.4 it is still 1.2, the others 0.4.
            var red = new Color(3, 1, 1);
            glow.Glow(Sheets.Light, 6, size, red * glow.Flicker);
            glow.Glow(Sheets.Light, 2, size, red * glow.Flicker);
            // On the back only the two lights above remain.
            if (glow.Wearer.OnBack)
                return;
            float light = 0.3f * wave + 0.3f;
            var middle = glow.Bones.At(9, 10);
            glow.Glow(Sheets.Light, middle, size, Grey(light));
            Twinkle(glow, middle, 0.8f, red * light, 360 * Swing(10));
        }),
        [2069] = new(glow =>
        {
            glow.Glow(Sheets.Light, 7, 2, new(0.25f, 0.25f, 0.05f));
            glow.Glow(Sheets.Light, 15, 2, new(0.25f, 0.25f, 0.05f));
            var middle = glow.Bones.At(0, 20);
            // Three lights on one spot add up to a bright core with a wide, weaker rim.
            glow.Glow(Sheets.Light, middle, 0.8f, new(0.45f, 0.45f, 0.18f));
            glow.Glow(Sheets.Light, middle, 1.3f, new(0.45f, 0.45f, 0.18f));
            glow.Glow(Sheets.Light, middle, 2, new(0.27f, 0.27f, 0.108f));
        })
        {
            Tick = glow =>
            {
                // One draw decides for both ends: they spark together or not at all.
                if (!OneIn(2))
                    return;
                ThrowSpark(glow.Bones.At(4), new(0.8f, 0.8f, 0.2f));
                ThrowSpark(glow.Bones.At(12), new(0.8f, 0.8f, 0.2f));
            },
        },
        [2070] = new(glow =>
        {
            foreach (int bone in GreenBones)
                glow.Glow(Sheets.Light, bone, 1.2f, new(0, 0.7f, 0));
        })
        {
            Tick = glow =>
            {
                if (!OneIn(2))
                    return;
                foreach (int bone in GreenBones)
                {
                    // A second draw for each bone, after the one for the tick: each sparks in
                    // about a quarter of the ticks, which makes one spark per tick on average.
                    if (OneIn(2))
                        ThrowSmallSpark(glow.Bones.At(bone), new(0.3f, 0.9f, 0.2f));
                }
            },
        },
        [2071] = new(glow =>
        {
            for (int bone = 0; bone <= 43; bone++)
            {
                // A light on a missing bone would fall back to the grip; without this test they
                // would pile up there.
                if (bone != 1 && glow.Bones.Has(bone))
                    glow.Glow(Sheets.Light, bone, 0.8f, new(0.2f, 0.25f, 0.3f));
            }
        }),
        [2072] = new(glow =>
        {
            var air = new Color(0.2f, 0.8f, 0.5f);
            // Taken once, so both bones show the same rings.
            var (first, second) = Rings();
            foreach (int bone in (ReadOnlySpan<int>)[7, 11])
            {
                glow.Glow(Sheets.Light, bone, 0.8f, air * 2);
                glow.Glow(Sheets.Shockwave, bone, 0.3f * first.Size, air * first.Light);
                glow.Glow(Sheets.Shockwave, bone, 0.3f * second.Size, air * second.Light);
            }
            // The attack test is part of the loop condition: outside an attack not even the first
            // flare is drawn.
            for (int bone = 22; bone <= 29 && glow.IsAttacking; bone++)
                glow.Glow(Sheets.Flare, bone, 0.4f, air);
        }),
    };

    /// <summary>
    /// Shared by the lights and the sparks of 2070, so sparks come only from bones that shine.
    /// </summary>
    static ReadOnlySpan<int> GreenBones => [10, 28, 34, 16];

    static void ShineAtEnds(WeaponGlow glow)
    {
        glow.Glow(Sheets.Shiny2, 2, 1, new Color(1, 0.6f, 0.2f) * glow.Flicker);
        glow.Glow(Sheets.Shiny2, 6, 1, new Color(1, 0.6f, 0.2f) * glow.Flicker);
    }

    /// <summary>
    /// Both ends count: 13 to 18 lights six bones.
    /// </summary>
    static void StarsOn(WeaponGlow glow, int first, int last, Color color)
    {
        for (int bone = first; bone <= last; bone++)
            glow.Glow(Sheets.Shiny2, bone, 1, color * glow.Flicker);
    }
}

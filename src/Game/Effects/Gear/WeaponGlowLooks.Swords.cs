/*
 * Gives the swords 19 to 28 and 31 their lights, sparks and drops. Draw callbacks place the
 * pictures, with MarkFrom and SlideDrop as helpers, and Tick callbacks throw particles through
 * Scrape and DripPoison. The looks 21 and 31 draw nothing and only scrape. The drop of 25 keeps
 * its bone and its way in Number and Phase of the glow, so it moves on with each draw; the rest
 * follows the clock or fresh rolls.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    /// <summary>
    /// Foam must be set before poison, which takes it as its sheet; static fields are set in
    /// written order.
    /// </summary>
    static readonly Sheet impact = new("Impack03.jpg"), smallImpact = new("impack01.jpg"), foam = new("waterFall4.jpg");
    static readonly Particle scrape = new(Sheets.Spark2, 16) { Scale = 0.4f, Falls = 1.2f, Fades = true };
    static readonly Particle poison = new(foam, 4) { Color = new(0.1f, 0.9f, 0.1f), Dims = 0.92f, Swells = 0.92f };

    static Dictionary<int, WeaponGlowLook> Swords => new()
    {
        [19] = new(glow =>
        {
            for (int bone = 2; bone <= 8; bone++)
                Blaze(glow, glow.Bones.At(bone));
        }),
        [20] = new(glow =>
        {
            // Light goes into both size and colour of the violet glow, so at 0.3 it is small,
            // 0.27, as well as dim.
            float wave = Swing(2), light = 0.35f * wave + 0.65f;
            for (int bone = 1; bone <= 2; bone++)
            {
                glow.Glow(Sheets.Light, bone, 0.9f * light, new Color(0.43f, 0.14f, 0.6f) * light);
                glow.Glow(Sheets.Light, bone, 0.5f * wave + 0.4f, Grey(0.3f));
            }
        }),
        [21] = new(_ => { }) { Tick = glow => Scrape(glow, 1) },
        [22] = new(glow =>
        {
            float light = 0.25f * Swing(23) + 0.7f;
            foreach (int side in (ReadOnlySpan<int>)[5, -5])
                glow.Glow(impact, glow.Bones.At(0, side, -22, -10), 0.75f, new(light, light - 0.5f, light - 0.5f));
        }),
        [23] = new(glow =>
        {
            float off = Whole(60) / 20f - 1.5f, size = Whole(30) / 20f + 1.5f;
            var blue = new Color(0.2f, 0.2f, 0.2f * Swing(54) + 0.5f);
            // Held in a variable so that both stars and the light tremble as one.
            var heart = glow.Bones.At(4, 0, off, off);
            glow.Glow(Sheets.Shiny2, heart, size, blue, Spin);
            glow.Glow(Sheets.Shiny2, heart, size - 0.4f, blue, Spin + 90);
            glow.Glow(Sheets.Light, heart, 2.3f, blue);
            glow.Glow(Sheets.Light, glow.Bones.At(4, 30), 2, blue);
            glow.Glow(Sheets.Light, 6, 2, blue);
            glow.Glow(Sheets.Light, 7, 2, blue);
            glow.Glow(Sheets.Light, 8, 1, blue);
        }),
        [24] = new(glow =>
        {
            foreach (int side in (ReadOnlySpan<int>)[3, -3])
                glow.Glow(impact, glow.Bones.At(2, 0, 0, side), 0.45f, Grey(0.6f));
            glow.Glow(Sheets.Shiny2, 2, 0.7f, Grey(0.6f));
            glow.Glow(Sheets.Shiny2, 2, Whole(100) / 180f + 0.5f, Grey(0.6f), Spin);
            glow.Glow(Sheets.Light, 2, 3, Grey(0.25f * Swing(23) + 0.6f));
        }),
        [25] = new(glow =>
        {
            // Runs from 0.1 to 0.5. It is added to the red of the impact but taken from that of
            // the drop, so one brightens as the other dims.
            float wave = 0.2f * Swing(54) + 0.3f;
            glow.Glow(Sheets.Light, 1, 1, new(1, 0.1f, 0));
            glow.Glow(smallImpact, 1, Whole(30) / 60f + 0.2f, new(wave + 0.1f, 0.2f, 0), Spin);
            // Call it once a draw: each call moves the drop on, and both pictures need the same
            // place.
            var drop = SlideDrop(glow);
            glow.Glow(foam, drop, 0.7f, new(1 - wave, 0, 0));
            glow.Glow(Sheets.Water2, drop, 0.3f, Grey(0.1f));
            for (int bone = 2; bone <= 6; bone++)
                glow.Glow(Sheets.Light, bone, 1.1f, new(0.25f * Swing(23) + 1, 0.1f, 0));
        }) { Tick = glow => Scrape(glow, 6) },
        [26] = new(glow =>
        {
            glow.Glow(Sheets.Light, 11, 0.6f, new Color(0.8f, 0.6f, 0.2f) * 2);
            for (int bone = 12; bone <= 13; bone++)
            {
                glow.Glow(Sheets.Light, bone, 0.5f, new(0.3f, 0.8f, 0.7f));
                glow.Glow(Sheets.Light, bone, 0.3f, new(0.3f, 0.8f, 0.7f));
            }
            MarkFrom(glow, 1, new(0.9f, 0.1f, 0.1f), [0.8f, 0.7f, 0.7f, 0.7f, 0.6f, 0.5f, 0.5f]);
        }),
        [27] = new(glow => MarkFrom(glow, 1, new(0.1f, 0.9f, 0.1f), [0.6f, 0.5f, 0.5f, 0.5f, 0.4f, 0.3f, 0.3f])) { Tick = DripPoison },
        [28] = new(glow =>
        {
            // Shared by bones 8 and 9, which tremble together between 0.5 and about 0.97; bones 10
            // and 11 stay at 0.4.
            float size = Whole(15) / 30f + 0.5f;
            for (int bone = 8; bone <= 11; bone++)
            {
                glow.Glow(Sheets.FlareBlue, bone, 0.4f, Grey(0.3f));
                glow.Glow(Sheets.Shiny5, bone, bone <= 9 ? size : 0.4f, new(0.1f, 0.4f, 0.9f));
            }
            glow.Tip = glow.Bones.At(8);
            MarkFrom(glow, 2, new(0, 0.3f, 0.7f), [1, 0.8f, 0.6f, 0.4f, 0.2f, 0.1f]);
        }) { TrailWidth = 25, TrailColor = VioletTrail },
        [31] = new(_ => { }) { Tick = glow => Scrape(glow, 1) },
    };

    /// <summary>One mark of light on each bone from the first one on, so large.</summary>
    static void MarkFrom(WeaponGlow glow, int first, Color color, ReadOnlySpan<float> scales)
    {
        // The list sets how many bones are marked: seven scales from bone 1 reach bone 7, and an
        // empty list marks none.
        for (int i = 0; i < scales.Length; i++)
            glow.Glow(Sheets.Marks, first + i, scales[i], color);
    }

    /// <summary>A drop of blood that slides along one part of the blade, then along another.</summary>
    static GamePoint SlideDrop(WeaponGlow glow)
    {
        const float WAY = 20;
        // The end is tested before the step, so the drop may pass 20 a little: at one tick a draw
        // it goes from 19.5 to 21, is drawn there, and the next draw puts it at 0 on a newly
        // rolled bone.
        if (glow.Phase >= WAY)
            (glow.Number, glow.Phase) = (Whole(2, 7), 0);
        else
            glow.Phase += 1.5f * WeaponGlow.FrameTicks;
        return glow.Bones.At(glow.Number, 0, glow.Phase, 0);
    }

    /// <summary>The point drags over the ground behind whoever runs; on ice it makes no sparks.</summary>
    static void Scrape(WeaponGlow glow, int bone)
    {
        // The only place test is for the map SKY; the kind of ground is not looked at.
        if (!glow.IsWalking || !OneIn(2) || MapAttributes.CurrentMap == MapNumbers.SKY)
            return;
        // Rolled once, so that the four sparks leave from one point and only their speeds differ.
        var place = glow.Bones.At(bone) + (Whole(-15, 15), Whole(-15, 15), 20);
        // The angle is rolled for each spark, which fans them out by up to 30 degrees to either
        // side. WithZ then sets the upward speed by itself, from 6 on.
        for (int i = 0; i < 4; i++)
            Emit(scrape with { Place = place, Speed = Turned(Whole(-30, 30), glow.Behind * 6).WithZ(Whole(6, 12)) });
    }

    static void DripPoison(WeaponGlow glow)
    {
        for (int bone = 1; bone <= 7; bone++)
        {
            // Each bone rolls for itself, so one tick may bring no drop or as many as seven.
            if (OneIn(4))
            {
                // Scale runs from 0.125 at a roll of -10 up to about 0.875. Spins comes from the
                // clock, not a roll: at 2.5 seconds 2500 leaves 340, which gives 3.4.
                Emit(poison with
                {
                    Place = glow.Bones.At(bone) + Around(10, -10, 10), Life = Whole(4, 6), Scale = Whole(-10, 10) * 0.0375f + 0.5f,
                    Turn = Whole(360), Spins = Now * 1000 % 360 * 0.01f,
                });
            }
        }
    }
}

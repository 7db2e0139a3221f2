/*
 * Chooses effects for placed objects on many more maps. ShowOtherMaps picks by map number, and
 * often a Dress method then picks by type or name. The helpers at the end build lamps, sprites and
 * clouds and pass them to Show. Random rolls and Now inside the functions handed to PlacedLamp and
 * PlacedSource are worked out at each call, not when the object is dressed. Maps 0, 2 and 3 have
 * cases in ShowFirstMaps too, and type 39 on map 3 matches in both.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class ObjectLooks
{
    static void ShowOtherMaps(PlacedThing thing)
    {
        switch (thing.Map)
        {
            case 0: DressTown(thing); break;
            case 2 when thing.Type == 100: Turn(thing, 150 * thing.Scale, 2.5f, Sheets.Lightning, flickers: true); break;
            case 3 when thing.Type == 39: DressAltar(thing); break;
            case 4: DressTower(thing); break;
            case 7 when thing.Type == 22: Show(new MapBubbles(thing)); break;
            case 8: DressDesert(thing); break;
            // Types up to 2 get 20 clouds, 3 to 5 get 10. The object's scale serves as the speed,
            // so larger ones turn faster.
            case 10 when thing.Type <= 5: AddClouds(thing, thing.Type <= 2 ? 20 : 10, 250, 20, 40, Whole(100) * 3.6f, thing.Scale, new(0.1f, 0.1f, 0.1f)); break;
            // The word and binds before or: maps 18 to 23, or 53. The type test holds for all of
            // them.
            case >= 18 and <= 23 or 53 when thing.Type is >= 6 and <= 12: DressChaosCastle(thing); break;
            case >= 24 and <= 29 or 36: DressKalima(thing); break;
            // The type that counts as a torch depends on CastleSiegeActive at the time the object
            // is dressed: 53, or else 0.
            case 30 when thing.Type == (CharacterModelFactory.CastleSiegeActive ? 53 : 0): ShowTorch(thing); break;
            case 33: DressCrypt(thing); break;
            case 34: DressCrossing(thing); break;
            case 37: DressWaterworks(thing); break;
            case 38: DressRelics(thing); break;
            case 51: DressValley(thing); break;
            case 56: DressSwamp(thing); break;
            case 57 or 58: DressRidge(thing); break;
            case 63: DressForge(thing); break;
            case >= 69 and <= 72: DressFortress(thing); break;
        }
    }

    static void DressTown(PlacedThing thing)
    {
        if (thing.Name == "StreetLight01")
            Shine(thing, 3, () => new Color(1, 0.8f, 0.6f) * (Whole(6, 8) * 0.1f));
        else if (thing.Name == "Candle01")
            Shine(thing, 3, Candle);
    }

    static void DressAltar(PlacedThing thing)
    {
        Show(new BoneSprite(thing, 57, Sheets.Lightning, 1, new(0.4f, 0.8f, 1)) { Turns = true, Flickers = true });
        // BoneSprite checks its own bone, but this function reads bone 58 without a test, so it
        // must be known to exist first.
        if (thing.Bones?.Has(58) == true)
            Show(new PlacedSource(thing.Place, _ => SpraySparks(thing.Bones.At(58))));
    }

    static void DressTower(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 19 or 20:
                var (sheet, color) = thing.Type == 19 ? (Sheets.MagicGround2, new Color(1, 0.2f, 0)) : (Sheets.Lightning, new Color(0.4f, 0.8f, 1));
                // Bone 21 carries a picture five times as large as bones 15 and 19, 1.5 against
                // 0.3.
                foreach (int bone in (ReadOnlySpan<int>)[15, 19, 21])
                    Show(new BoneSprite(thing, bone, sheet, bone == 21 ? 1.5f : 0.3f, color) { Turns = true, Flickers = true });
                break;
            case 24: Show(new PlacedSource(thing.Place, FlareUp)); break;
            case 40: Turn(thing, 260, 2.5f, Sheets.Lightning, flickers: true); break;
        }
    }

    static void DressDesert(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 4: Shine(thing, 3, () => Color.White * Pulse(0)); break;
            // The object's angle sets the phase: an Angles.Z of 90 puts the pulse 9 seconds ahead
            // of one at 0.
            case 7: Shine(thing, 3, () => Amber(Pulse(thing.Angles.Z * 0.1f))); break;
            case 61 or 65 or 66: Shine(thing, 2, () => Amber(Pulse(0))); break;
            case 63 or 64:
                Show(new PlacedSprite(thing.Place + (0, 0, 40), Sheets.Impact, 1.5f, thing.Type == 63 ? new(0.5882353f, 1, 1) : new(1, 0.32f, 0.32f)) { Pulses = true, Phase = thing.Angles.Z * 0.005f });
                break;
            case 60 or 70 or 76 or 83: Show(new SmokeHole(thing)); break;
        }
    }

    static void DressChaosCastle(PlacedThing thing)
    {
        // Read when the object is dressed; under 0.5 it gets no clouds.
        if (Section.Gfx("cc").Amount("clouds", 1) < 0.5f)
            return;
        float gain = Section.Gfx("cc").Amount("cloudGain", 1);
        Color color = thing.Type == 12 ? new(0.3f, 0.3f, 0.3f) : new(0.05f, 0.05f, 0.1f);
        // Types 6 to 8 get 10 clouds, 9 to 11 get 5 and 12 gets 7. The gain changes the colour
        // only, as alpha is set to 1 afterwards.
        AddClouds(thing, thing.Type <= 8 ? 10 : thing.Type <= 11 ? 5 : 7, 250, -20, 0, Whole(100) * 3.6f, thing.Scale, (color * gain).WithAlpha(1));
    }

    static void DressKalima(PlacedThing thing)
    {
        // The place sets the phase: an X 1000 units further puts the pulse one second ahead, so
        // that a row of them doesn't swell as one.
        if (thing.Type is 12 or 32)
            Show(new BoneSprite(thing, 5, Sheets.Light, 0.9f, new(0.6f, 0.6f, 1)) { Pulses = true, Phase = thing.Place.X * 0.001f });
        else if (thing.Type == 36)
            Show(new PlacedSource(thing.Place, place => BlueBlaze(place, 0.6f)));
    }

    static void DressCrypt(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 30 or 71:
                bool isRed = thing.Type == 71;
                Shine(thing, 2, () => isRed ? Unsteady(0.9f, 0.2f, 0.2f) : Unsteady(0.4f, 0.6f, 0.4f));
                foreach (int bone in (ReadOnlySpan<int>)[6, 7, 8, 12, 13, 17])
                {
                    Show(new BoneSprite(thing, bone, Sheets.Spark2, isRed ? 5.5f : 4.5f, isRed ? new(0.5f, 0, 0) : new(0.1f, 0.1f, 0.3f)));
                    Show(new BoneSprite(thing, bone, Sheets.Spark2, 3, isRed ? new(0.15f, 0, 0) : new(0.15f, 0.15f, 0.15f)));
                }
                break;
            case 56: Show(new PlacedSource(thing.Place, place => DropWater(place, thing.Scale))); break;
            case 57: Show(new PlacedSource(thing.Place, place => SprayWater(place, thing.Scale))); break;
            case 58: Show(new PlacedSource(thing.Place, place => DripWater(place, thing.Scale))); break;
            case 59 or 62 or 63:
                // The speed is fixed at 0.3 here, so the object's scale changes the size of the
                // clouds but not their turning.
                AddClouds(thing, 8, 250, 20, 40, Whole(360), 0.3f, thing.Type switch { 59 => new(0.12f, 0.36f, 0.6f), 62 => new(0.6f, 0.6f, 0.6f), _ => new(0.6f, 0.24f, 0.24f) });
                break;
            case 67: Show(new PlacedSource(thing.Place, place => PaleFlame(place, MathF.Max(thing.Scale, 0.6f)))); break;
            case 75: Show(new BoneSprite(thing, 4, Sheets.Flare, 3, Color.White) { Turns = true }); break;
        }
    }

    static void DressCrossing(PlacedThing thing)
    {
        if (thing.Type == 41)
        {
            Shine(thing, 2, () => new(0.2f, 0.7f, 0.5f));
            Turn(thing, 360, 1.3f, Sheets.Flare, flickers: false);
        }
        else if (thing.Type is 57 or 71)
        {
            ShowTorch(thing, smokes: true);
        }
    }

    static void DressValley(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 0: ShowTorch(thing); break;
            case 61:
                Shine(thing, 3, () => new Color(0.2f, 0.6f, 1) * (Whole(3, 7) * 0.1f));
                Show(new PlacedSource(thing.Place, place => BlueBlaze(place, MathF.Max(thing.Scale, 0.6f))));
                break;
            case 63: Show(new BoneSprite(thing, 5, Sheets.Light, 6 * thing.Scale, new(1, 1, 0.6f)) { Pulses = true }); break;
            case 121:
                for (int bone = 3; bone <= 8; bone++)
                    Show(new BoneSprite(thing, bone, Sheets.Light, 1, new(1, 0.5f, 0.3f)) { Pulses = true });
                break;
        }
    }

    static void DressSwamp(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 57: ShowTorch(thing, smokes: true); break;
            // The flame of ShowTorch without its lamp and smoke.
            case 71: Show(new PlacedSource(thing.Place, place => TorchFlame(thing, place, smokes: false))); break;
            case 72: Show(new PlacedSource(thing.Place + (0, 0, 50), place => Steam(place, thing.Scale, new(0.6f, 0.6f, 0.6f), oneIn: 6))); break;
            case 74: Show(new PlacedSource(thing.Place, place => Steam(place, 2 * thing.Scale, Color.White, oneIn: 3))); break;
        }
    }

    static void DressRidge(PlacedThing thing)
    {
        if (thing.Type is 70 or 80)
            Show(new PlacedSource(thing.Place, place => ColourBlaze(place, thing.Scale, thing.Type == 70 ? new(0.1f, 0.4f, 1) : new(0.7f, 0.2f, 0.1f))));
    }

    static void DressForge(PlacedThing thing)
    {
        switch (thing.Type)
        {
            // The remainder is taken first, then multiplied, so this gives 30, 60 or 90: an X of
            // 5000 leaves 2 and gives 90. Objects with different remainders get different values.
            case 0: Show(new PlacedSource(thing.Place, place => SpitFire(place, thing.Scale, from: (int)thing.Place.X % 3 * 30 + 30))); break;
            case 1: Show(new PlacedSource(thing.Place, place => Steam(place, thing.Scale, Color.White, oneIn: 3))); break;
            case 4: Show(new PlacedSource(thing.Place, place => WeldSparks(thing, place))); break;
            case 5: Show(new PlacedSource(thing.Place, place => Steam(place, thing.Scale, new(0.3f, 0.3f, 0.3f), oneIn: 3))); break;
            case 6:
                Show(new PlacedSprite(thing.Place, Sheets.Light, 2 * thing.Scale, new(1, 0.2f, 0)));
                Shine(thing, 3, () => new(1, 0.3f, 0));
                break;
        }
    }

    static void DressFortress(PlacedThing thing)
    {
        // Read once; when off, types 79 and 80 match no case and stay bare.
        bool burns = Section.Gfx("ig").Amount("fire", 1) >= 0.5f;
        switch (thing.Type)
        {
            case 79 when burns:
                Show(new PlacedSprite(thing.Place, Sheets.Light, 2 * thing.Scale, new(1, 0.2f, 0)));
                Show(new PlacedSource(thing.Place, place => WispFire(place, MathF.Max(thing.Scale, 0.5f))));
                break;
            case 80 when burns:
                Show(new PlacedSprite(thing.Place, Sheets.Light, 5.6f * thing.Scale, new(0.1f, 0.1f, 0.5f)) { Pulses = true, Phase = thing.Place.X * 0.001f });
                break;
            // The guard covers all three types, which differ only in the colour of their fog.
            case 86 or 129 or 130 when Section.Gfx("ig").Amount("fog", 1) >= 0.5f:
                Color color = thing.Type switch { 86 => new(0.15f, 0.06f, 0.03f), 129 => new(0.03f, 0.06f, 0.15f), _ => new(0.03f, 0.15f, 0.06f) };
                AddClouds(thing, 6, 100, -20, 0, Whole(360), 0.1f, (color * Section.Gfx("ig").Amount("fogGain", 1)).WithAlpha(1), spread: 10);
                break;
        }
    }

    static void ShowTorch(PlacedThing thing, bool smokes = false)
    {
        Shine(thing, 3, Candle);
        Show(new PlacedSource(thing.Place, place => TorchFlame(thing, place, smokes)));
    }

    /// <summary>
    /// Takes a function instead of a colour so that the light can change; the Shine with bones
    /// makes a BoneGlow instead.
    /// </summary>
    static void Shine(PlacedThing thing, float tiles, Func<Color> light) => Show(new PlacedLamp(thing.Place, tiles, light));

    static void Turn(PlacedThing thing, float height, float scale, Sheet sheet, bool flickers) =>
        Show(new PlacedSprite(thing.Place + (0, 0, height), sheet, scale, Color.White) { Turns = true, Flickers = flickers });

    /// <summary>Neighbours turn against each other. None at the lowest quality.</summary>
    static void AddClouds(PlacedThing thing, int count, int reach, int low, int high, float start, float speed, Color color, int spread = 30)
    {
        // GameSettings.Clouds is part of the condition, so with clouds off not even one is made.
        for (int i = 0; i < count && GameSettings.Clouds; i++)
        {
            // Speed becomes degrees a second: a speed of 1 with a spread of 30 gives (0 to 0.29 +
            // 1) * 20, so 20 to 25.8. Objects under half size count as 0.5, which gives a scale of
            // 0.9 up to 1.
            float scale = MathF.Max(thing.Scale, 0.5f) * Whole(180, 200) * 0.01f, turn = (Whole(spread) / 100f + speed) * 20;
            // Steps of 77 degrees keep the pictures from lying exactly over each other, and odd
            // ones turn the other way.
            Show(new CloudPuff(thing.Place + Around(reach, low, high), scale, start + i * 77, i % 2 == 0 ? turn : -turn, color));
        }
    }

    /// <summary>
    /// One roll of up to 0.04 is added to all three channels, so the light shimmers in brightness
    /// and barely in hue.
    /// </summary>
    static Color Unsteady(float red, float green, float blue)
    {
        float more = Whole(5) * 0.01f;
        return new(red + more, green + more, blue + more);
    }

    static Color Candle() => Amber(Whole(3, 7) * 0.1f);
    /// <summary>
    /// Keeps red, green and blue at 5 to 3 to 1: a strength of 0.5 gives 0.5, 0.3 and 0.1.
    /// </summary>
    static Color Amber(float strength) => new(strength, 0.6f * strength, 0.2f * strength);
    /// <summary>
    /// Between 0.3 and 1, with a round of about 3.1 seconds. The Pulse with a bone shows a sprite
    /// instead.
    /// </summary>
    static float Pulse(float phaseSeconds) => MathF.Sin((Now + phaseSeconds) * 2) * 0.35f + 0.65f;
}

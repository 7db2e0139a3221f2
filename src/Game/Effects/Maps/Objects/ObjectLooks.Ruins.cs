/*
 * Dresses the objects that ShowOtherMaps sends from maps 37 and 38. DressWaterworks and
 * DressRelics pick by type and wrap small emitters such as Drip, Vapour and Strike in a
 * PlacedSource, and these roll their own chance at each call. Particles start from static
 * templates, with place and other values filled in when they are emitted. Emitters that read bones
 * directly rely on a check made while dressing.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

// The overgrown waterworks, and the halls of machines behind it.
partial class ObjectLooks
{
    /// <summary>
    /// Must stay above sour and risingDrop: static fields are set in the order they are written,
    /// and both take this sheet.
    /// </summary>
    static readonly Sheet waterDrop = new("water.jpg");
    static readonly Particle sour = new(waterDrop, 24) { Scale = 0.35f, Falls = 0.6f, Fades = true, Color = new(0.5f, 0.6f, 0.1f) };
    static readonly Particle energy = new(Sheets.Energy, 10) { Scale = 1.5f, Grows = -0.05f, Spins = 8, Fades = true };
    static readonly Particle vapour = new(Sheets.Water3, 60) { IsLit = true, Falls = -0.01f, Dims = 0.97f };
    /// <summary>
    /// Life is 0 here, so whoever emits it must set one, as RisingDrop does. Each call of Motion
    /// divides the first colour by 1.02, which leaves about 67 percent after 20 calls.
    /// </summary>
    static readonly Particle risingDrop = new(waterDrop, 0) { IsLit = true, Grows = -0.013f, Fades = true, FullLife = 20, Color = new(0.4f, 0.6f, 0.7f), Motion = static (ref one) => one.FirstColor *= 1 / 1.02f };

    static void DressWaterworks(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 59: Show(new PlacedSource(thing.Place, place => Steam(place, thing.Scale, Color.White, oneIn: 3))); break;
            case 60: Shine(thing, 3, Ember); break;
            case 61: ShowTorch(thing); break;
            case 70:
                // Swings between 0.1 and 1 at the pace of the two sprites below, which have no
                // phase, so lamp and sprites swell together.
                Shine(thing, 4, () => new Color(1.4f, 0.7f, 0.4f) * (MathF.Sin(Now * 2) * 0.45f + 0.55f));
                Pulse(thing, 6, Sheets.Spark2, 19.6f, new(0.8f, 0.4f, 0.2f), phase: 0);
                Pulse(thing, 6, Sheets.Spark2, 11.2f, new(0.65f, 0.65f, 0.65f), phase: 0);
                break;
            case 81: Show(new PlacedSource(thing.Place, place => DropWater(place, thing.Scale))); break;
            case 82: Show(new PlacedSource(thing.Place, place => SprayWater(place, thing.Scale))); break;
            case 83: Show(new PlacedSource(thing.Place, place => DripWater(place, thing.Scale))); break;
            // Leap reads bones 1 and 2 without a test, so both must exist before it is shown.
            case 92 when thing.Bones is { } bones && bones.Has(1) && bones.Has(2): Show(new PlacedSource(thing.Place, _ => Leap(bones))); break;
            case 95:
                for (int bone = 0; bone <= 9; bone++)
                    Show(new BoneSprite(thing, bone, Sheets.Spark2, 7.5f, new(0.1f, 0.1f, 0.3f)));
                break;
            case 97: Show(new MapBubbles(thing)); break;
            case 98 when thing.Bones?.Has(1) == true: Show(new PlacedSource(thing.Place, _ => Drip(thing.Bones.At(1)))); break;
            case 105:
                Pulse(thing, 4, Sheets.Spark2, 10, Color.White, thing.Place.X);
                ShowEnergy(thing, 4);
                break;
            case 110: Pulse(thing, 1, Sheets.Light, 1.1f, new(0.6f, 1, 0.8f), thing.Place.Y); break;
        }
    }

    static void DressRelics(PlacedThing thing)
    {
        switch (thing.Type)
        {
            case 4: Show(new ReactorGlow(thing)); break;
            case 8:
                Pulse(thing, 4, Sheets.Spark2, 10, Color.White, thing.Place.X);
                ShowEnergy(thing, 4);
                break;
            // The vapour starts around a height of 410, whatever the object's own height.
            case 10: ShowRelic(thing, place => Vapour(place.WithZ(410), thing.Scale)); break;
            case 53: ShowRelic(thing, RisingDrop); break;
            // Strikes from some 1100 units above down to the object, in about one of 20 ticks.
            case 54: ShowRelic(thing, place => Strike(place, 20, place + Around(5) + (0, 0, 1100), life: 8, width: 7, new(0.55f, 0.65f, 1))); break;
            case 55: ShowRelic(thing, place => Strike(place + Around(20), 5, place + Around(40, 60, 140), life: 4, width: 4, new(0.8f, 0.8f, 1))); break;
            case 56: ShowRelic(thing, place => Strike(place, 10, place - (50, 0, 0), life: 6, width: 4, new(0.6f, 0.7f, 1))); break;
            case 65: ShowRelic(thing, place => Strike(place, 10, place - (0, 350, 0), life: 6, width: 5, new(0.6f, 0.7f, 1))); break;
        }
    }

    /// <summary>
    /// Callers pass 0 or a world coordinate as phase; 5000 puts the pulse 5 seconds ahead.
    /// </summary>
    static void Pulse(PlacedThing thing, int bone, Sheet sheet, float scale, Color color, float phase) =>
        Show(new BoneSprite(thing, bone, sheet, scale, color) { Pulses = true, Phase = phase * 0.001f });

    static Color Ember() => new Color(0.9f, 0.2f, 0.1f) * (Whole(3, 7) * 0.1f);

    static void Leap(ModelBones bones)
    {
        if (OneIn(30))
            Show(new SparkBolt(bones.At(1), bones.At(2), 6, 5, new(0.6f, 0.7f, 1)));
    }

    static void Drip(GamePoint place)
    {
        if (OneIn(3))
            Emit(sour with { Place = place, Speed = (Whole(-1, 1), Whole(-1, 1), Whole(2)) });
    }

    /// <summary>Sparks turn around a bone, and now and then it strikes beside it.</summary>
    static void ShowEnergy(PlacedThing thing, int bone)
    {
        // The function below keeps these bones and reads them without a test, so a missing one
        // ends it here.
        if (thing.Bones is not { } bones || !bones.Has(bone))
            return;
        Show(new PlacedSource(thing.Place, _ =>
        {
            var place = bones.At(bone);
            // Goes from 0 to 1 and back in about 6.3 seconds and dims only the particles, not the
            // bolt.
            float strength = (MathF.Sin(Now) + 1) / 2;
            if (OneIn(2))
                Emit(energy with { Place = place, Turn = Whole(360), Color = new(strength, strength, strength) });
            if (OneIn(20))
                Show(new SparkBolt(place + (-50 - Whole(100), -Whole(50), 10), place + (Whole(80), Whole(50), 10), 5, 4, new(0.6f, 0.7f, 1)));
        }));
    }

    /// <summary>Machines among the relics rest farther away than other objects.</summary>
    static void ShowRelic(PlacedThing thing, Action<GamePoint> tick) => Show(new PlacedSource(thing.Place, place =>
    {
        // Asked at each call and before the machine's own roll, so one out of reach does nothing
        // but this test.
        if (RelicClouds.Reaches(place))
            tick(place);
    }));

    static void Vapour(GamePoint place, float scale)
    {
        // The size is 0.3 to 0.5 times the object's scale, which counts as at least 0.5.
        if (OneIn(6))
            Emit(vapour with { Place = place + (Whole(-9, 9), 0, Whole(-9, 9)), Speed = (0, 0, 0.8f + 0.1f * Whole(4)), Scale = MathF.Max(scale, 0.5f) * Whole(15, 25) * 0.02f, Turn = Whole(360) });
    }

    static void RisingDrop(GamePoint place)
    {
        if (OneIn(3))
            Emit(risingDrop with { Place = place + Around(40, 0, 80), Speed = (0, 0, Whole(20, 30) * 0.1f), Life = Whole(20, 30), Scale = Whole(50, 82) * 0.01f, Turn = Whole(360) });
    }

    /// <summary>
    /// Takes the end before the start, while SparkBolt wants the start first.
    /// </summary>
    static void Strike(GamePoint to, int oneIn, GamePoint from, int life, float width, Color color)
    {
        if (OneIn(oneIn))
            Show(new SparkBolt(from, to, life, width, color));
    }
}

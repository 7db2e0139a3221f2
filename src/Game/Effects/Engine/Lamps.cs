using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The light that effects throw on the ground and on what stands there. The shaders get the lamps nearest to the focus.</summary>
static class Lamps
{
    const int MOST = 512, SLOTS = 16;

    /// <summary>So many count for one place.</summary>
    const int MOST_AT_PLACE = 32;

    record struct Lamp(GamePoint Place, Color Color, float Tiles, float Distance) : IComparable<Lamp>
    {
        public readonly int CompareTo(Lamp other) => Distance.CompareTo(other.Distance);
    }

    // x, y, reach in tiles, height; red, green, blue.
    static readonly ValueId places = "_Lamps", colors = "_LampColors", number = "_LampCount";
    static readonly Vector4[] placeSlots = new Vector4[SLOTS], colorSlots = new Vector4[SLOTS];

    static Lamp[] asked = new Lamp[MOST], shining = new Lamp[MOST];
    static int askedCount, shiningCount;

    /// <summary>How many the shaders got.</summary>
    public static int Count { get; private set; }

    public static void Add(GamePoint place, Color color, float tiles)
    {
        if (askedCount < MOST)
            asked[askedCount++] = new(place, color, tiles, 0);
    }

    /// <summary>What effects light up there; nothing is cut off.</summary>
    public static Color At(GamePoint place)
    {
        var light = new Color(0, 0, 0);
        for (int i = 0; i < Math.Min(shiningCount, MOST_AT_PLACE); i++)
        {
            ref var lamp = ref shining[i];
            float share = Maths.Clamp01(1 - place.Along(lamp.Place) / 100 / lamp.Tiles);
            if (share > 0)
                light = (Vector4)light + (Vector4)lamp.Color * share;
        }
        return light;
    }

    /// <summary>Ends a tick: what was asked for in it shines until the next one.</summary>
    internal static void Publish(GamePoint focus)
    {
        (asked, shining) = (shining, asked);
        (askedCount, shiningCount) = (0, askedCount);
        for (int i = 0; i < shiningCount; i++)
            shining[i].Distance = shining[i].Place.Along(focus);
        Array.Sort(shining, 0, shiningCount);

        int most = Math.Min(GameSettings.MaxDynLights, LitModels.MostLamps);
        Count = Math.Min(Math.Min(most, SLOTS), shiningCount);
        for (int i = 0; i < SLOTS; i++)
        {
            var lamp = i < Count ? shining[i] : new((-99999, -99999, 0), new(0, 0, 0, 0), 1, 0);
            placeSlots[i] = new(lamp.Place.X, lamp.Place.Y, lamp.Tiles, lamp.Place.Z);
            colorSlots[i] = ((Vector4)lamp.Color * ShareOf(lamp)) with { W = i < Count ? 1 : 0 };
        }
        var values = ShaderValues.Global;
        values.Set(places, placeSlots);
        values.Set(colors, colorSlots);
        values.Set(number, Count);
    }

    /// <summary>The last ones dim towards the first that has no place any more, or lamps would go on and off as one walks.</summary>
    static float ShareOf(in Lamp lamp)
    {
        const float DIMS_FROM = 0.8f;
        if (Count == shiningCount)
            return 1;
        float limit = shining[Count].Distance;
        return limit <= 0 ? 1 : Maths.Clamp01((1 - lamp.Distance / limit) / (1 - DIMS_FROM));
    }

    internal static void Clear()
    {
        askedCount = 0;
        Publish(default);
    }
}

/*
 * Lays puffs of mist around three types of objects of one map. All puffs are made on entering and
 * kept until leaving, and drawing shows those in view up to a limit. Number, radius and size of
 * the puffs are therefore read only on entering, while strength, colour and range are read in each
 * draw and follow the settings at once.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Low mist over the water and the ruins around it.</summary>
sealed class RuinMist : Ambience
{
    readonly List<MistPuff> puffs = [];

    protected override Section Wish => MapLoader.LoadedMap == MapNumbers.RUINS ? Section.On("zeruvuz", "mist") : Section.None;

    protected override void Enter()
    {
        // For each object and not for the whole map: 10 objects with 4 each make 40 puffs.
        int count = (int)Settings.Number("puffs", 4, 1, 12), sources = 0;
        float radius = Settings.Number("radius", 250), size = Settings.Number("size", 420);
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Type is not (62 or 107 or 108))
                continue;
            sources++;
            for (int i = 0; i < count; i++)
                puffs.Add(MistPuff.Near(thing.Place, radius, size));
        }
        // The first ones in view are drawn, so they must not belong to a few places.
        Effects.Dice.Shuffle(puffs);
        Log.Info($"[Zeruvuz] neblina: {puffs.Count} manchas de {sources} emisores 62/107/108");
    }

    protected override void Leave() => puffs.Clear();

    public override void Draw()
    {
        float range = Settings.Number("range", 1600), alpha = Settings.Number("alpha", 0.08f) * MathF.Max(Settings.ByHour("byHour", 1), 0);
        if (alpha < 0.003f)
            return;
        var look = new MistLook(Settings.Color("color", new(0.62f, 0.7f, 0.66f)), alpha, Settings.Number("speed", 0.4f), Settings.Number("height", 40), Settings.Number("clear", 260));
        // Only puffs in view use this up. With 2 left two are drawn, and the third in view ends
        // the whole loop.
        int left = (int)(Settings.Number("maxVisible", 40) * View.Density(range));
        foreach (var puff in puffs)
        {
            if (!View.Holds(range, puff.Place))
                continue;
            if (left-- <= 0)
                return;
            puff.Draw(look);
        }
    }
}

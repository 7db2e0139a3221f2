/*
 * Places zones of mist puffs when a map is entered and draws the ones in view. Enter asks Centres
 * for the places, surrounds each with puffs and shuffles the zones. Draw then goes through them in
 * that fixed order until its budget for the frame is spent. The puffs are made only once; colour,
 * strength and speed are read from the settings for each frame.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Fog around some of the trees and in the hollows of a forest.</summary>
sealed class ForestFog : Ambience
{
    readonly record struct Zone(GamePoint Place, MistPuff[] Puffs);

    const float TILE = 100, RANGE = 1800, FAR = 3800;

    readonly List<Zone> zones = [];

    protected override Section Wish => Section.On("forest", "fog");

    protected override void Enter()
    {
        double start = Clock.RealNow;
        var ground = new ForestGround(Section.OfMap("forest").Numbers("treeTypes"));
        int count = (int)Settings.Number("puffs", 9, 1, 40);
        float radius = Settings.Number("radius", 3.5f) * TILE, size = Settings.Number("size", 300);
        foreach (var centre in Centres(ground))
        {
            var place = Effect.OnGround(centre);
            var puffs = new MistPuff[count];
            for (int i = 0; i < count; i++)
                puffs[i] = MistPuff.Near(place, radius, size, largest: 1.4f, spin: 3);
            zones.Add(new(place, puffs));
        }
        // The first ones in view are drawn, so they must not stand together.
        Effects.Dice.Shuffle(zones);
        Log.Info($"[Bosque] mapa {MapLoader.LoadedMap}: {zones.Count} neblinas, {(Clock.RealNow - start) * 1000:0} ms");
    }

    protected override void Leave() => zones.Clear();

    public override void Draw()
    {
        float alpha = Settings.Number("alpha", 0.14f) * MathF.Max(Settings.ByHour("byHour", 1), 0);
        if (alpha <= 0.003f)
            return;
        var look = new MistLook(Settings.Color("color", new(0.5f, 0.66f, 0.62f)), alpha, Settings.Number("speed", 0.5f), Settings.Number("height", 30), Settings.Number("clear", 260)) { Reach = 80, Breath = 0.2f };
        // Only zones that pass the test of distance and view use up this budget; with 24 and a
        // density of 0.5, twelve are drawn.
        int left = (int)(Settings.Number("maxVisible", 24) * View.Density(RANGE));
        foreach (var zone in zones)
        {
            if (zone.Place.Along(View.Eye) > FAR || !View.Holds(RANGE, zone.Place))
                continue;
            if (left-- <= 0)
                return;
            foreach (ref readonly var puff in zone.Puffs.AsSpan())
                puff.Draw(look);
        }
    }

    /// <summary>What the settings name, then some of the trees, then the lowest ground.</summary>
    List<GamePoint> Centres(ForestGround ground)
    {
        var centres = new List<GamePoint>();
        foreach (object? entry in Settings.List("zones") ?? [])
        {
            // Entries are pairs of tile coordinates, and others are skipped. These zones do not go
            // through Add, so neither the limit nor the gap holds them back, but they count for
            // both when others follow.
            if (entry is List<object?> { Count: >= 2 } pair && pair[0] is double x && pair[1] is double y)
                centres.Add(((float)x * TILE, (float)y * TILE, 0));
        }

        int most = (int)Settings.Number("maxZones", 260, 0, 1000);
        float gap = Settings.Number("gap", 7) * TILE, trees = Settings.Number("trees", 0.35f), lowlands = Settings.Number("lowlands", 0.2f);
        // Turns a place down when the limit is reached or another centre is nearer than the gap.
        // Earlier centres therefore win: named zones before trees, trees before low ground.
        void Add(GamePoint place)
        {
            if (centres.Count < most && !centres.Exists(other => other.Along(place) < gap))
                centres.Add(place);
        }

        for (int i = 0; i < ground.Trees.Count; i++)
        {
            // The number passed in depends on the tree's index alone, not on the dice.
            if (ForestGround.Chance(i * 12.9898f + 547.631f + 11315.7f) < trees)
                Add(ground.Trees[i]);
        }
        if (lowlands <= 0)
            return centres;
        var low = Lowlands(ground);
        // The share is of the candidates, not of the zones: 0.2 of 500 places offers the 100
        // lowest, and Add may refuse many that lie close together.
        foreach (var (_, place) in low.Take((int)(lowlands * low.Count)))
            Add(place);
        return centres;
    }

    /// <summary>Open ground, the lowest first.</summary>
    static List<(float Height, GamePoint Place)> Lowlands(ForestGround ground)
    {
        var found = new List<(float Height, GamePoint Place)>();
        // Looks at every second tile and keeps two away from the edge of the map.
        for (int y = 2; y < MapLoader.SIZE - 2; y += 2)
        {
            for (int x = 2; x < MapLoader.SIZE - 2; x += 2)
            {
                var place = ForestGround.Middle(x, y);
                // A place without a known height cannot be ranked and is left out.
                if (ground.IsOpen(x, y) && MapLoader.TryHeightAt(place.X, place.Y, out float height))
                    found.Add((height, place));
            }
        }
        found.Sort(static (a, b) => a.Height.CompareTo(b.Height));
        return found;
    }
}

/*
 * Dresses the winter map with trees for as long as its section is wished for. Enter first frosts
 * or hides the map's own pines, then loads the models that trees are cloned from, and Plant fills
 * the list of trees from hashes of the tiles. A planted tree is only a place until Tick finds it
 * near enough and has Grow clone its model; after that it is merely switched on and off. Leave
 * takes the frost off again, shows the hidden pines and empties the lists, so that the next Enter
 * starts from nothing.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A forest in the snow: frost on the map's own pines, and between them trees that stand where hashes of the tiles place them.</summary>
sealed class SnowyTrees : Ambience
{
    /// <summary>
    /// Place, heading, scale and kind are settled when planting. Thing stays null until the tree is
    /// first shown, and Distance is only as fresh as the last look in Tick, which must renew it
    /// before sorting.
    /// </summary>
    sealed record Tree(GamePoint Place, float Heading, float Scale, int Kind) : IComparable<Tree>
    {
        public SceneObject? Thing { get; set; }
        public float Distance { get; set; }

        public int CompareTo(Tree? other) => Distance.CompareTo(other?.Distance ?? 0);
    }

    /// <summary>
    /// A look sorts the whole list, so it isn't done each tick; cloning is spread over several
    /// looks lest many trees arriving together stall one tick.
    /// </summary>
    const int TICKS_BETWEEN_LOOKS = 18, NEW_AT_ONCE = 6;
    /// <summary>
    /// Trees stand this much below the ground's height.
    /// </summary>
    const float DEEP = 6;

    static readonly ValueId frost = "_Frost";

    readonly List<Tree> trees = [];
    /// <summary>
    /// Tree.Kind is an index into kinds, so their order must not change while there are trees. In
    /// buried are only pines that were visible before they were hidden.
    /// </summary>
    readonly List<SceneObject> kinds = [], buried = [];
    readonly List<Renderer> renderers = [];
    /// <summary>
    /// Holds the values of the map's pines first and then those of the models; Leave unsets the
    /// frost on both.
    /// </summary>
    readonly List<ShaderValues> frosted = [];
    int untilLook, frostedPines;

    public int Count => trees.Count;

    protected override Section Wish => WinterScenery.Wanted("trees");

    protected override void Enter()
    {
        // Has to come before AddKind, which adds to frosted too: the count of frosted pines is
        // taken from that list.
        DressPines();
        foreach (string model in Settings.Texts("models", "Object52/Object21", "Object52/Object22", "Object34/Object04"))
            AddKind(model);
        if (kinds.Count > 0)
            Plant();
        Log.Info($"[RuzuvoFx] árboles nevados {trees.Count} ({kinds.Count} modelos)");
    }

    protected override void Leave()
    {
        // Pines that went with their map must not be touched any more.
        buried.RemoveAll(static pine => !pine.Alive());
        foreach (var pine in buried)
            pine.Active = true;
        foreach (var values in frosted)
            values.Unset(frost);
        // Unless the map itself goes.
        if (frostedPines + buried.Count > 0 && PlacedThing.All.Exists(static thing => thing.Instance.Alive()))
            Log.Info($"[RuzuvoFx] pinos del mapa como el PC ({frostedPines} renderers, {buried.Count} visibles otra vez)");
        frosted.Clear();
        buried.Clear();
        trees.Clear();
        kinds.Clear();
        untilLook = 0;
    }

    public override void Tick()
    {
        // Starting from 0 the first tick looks at once; afterwards each 18th does. When a look has
        // used up its six clones it sets the counter to 0, so 14 new trees come as 6, 6 and 2 in
        // successive ticks.
        if (--untilLook > 0 || trees.Count == 0)
            return;
        untilLook = TICKS_BETWEEN_LOOKS;
        foreach (var tree in trees)
            tree.Distance = tree.Place.Along(View.Focus);
        trees.Sort();

        // With a view of 1500 the floor of 1800 counts, which makes 2070 with the usual factor.
        float far = MathF.Max(View.Far, 1800) * Settings.Number("far", 1.15f);
        int most = Settings.Count("draw", 160, trees.Count), made = 0;
        for (int i = 0; i < trees.Count; i++)
        {
            var tree = trees[i];
            // The list is sorted by now, so the first ones are the nearest and the limit drops the
            // farthest.
            bool isShown = i < most && tree.Distance < far;
            if (tree.Thing is { } thing)
                thing.Active = isShown;
            else if (isShown && made < NEW_AT_ONCE)
                (made, tree.Thing) = (made + 1, Grow(tree));
        }
        // The rest follows at once.
        if (made == NEW_AT_ONCE)
            untilLook = 0;
    }

    /// <summary>Those that have sunk into the ground or stand over the abyss go, the others get their frost.</summary>
    void DressPines()
    {
        int[] types = Settings.Numbers("pcTypes", 0);
        string[] pictures = Settings.Texts("pcFrostTex", "stree");
        // Pines take their own strength, or else the one that the planted trees have.
        float strength = Settings.Number("pcFrost", Settings.Number("frost", 0.6f)), deepest = Settings.Number("pcBuried", 150);
        foreach (var thing in PlacedThing.All)
        {
            if (!thing.Instance.Alive() || !types.Contains(thing.Type))
                continue;
            // A tile is 100 units wide. With the usual 150, a pine at height 200 under ground at
            // 400 is hidden, one at 300 is kept. A limit of 0 hides none, not even those over a
            // hole.
            if (deepest > 0 && (MapAttributes.IsHole((int)(thing.Place.X / 100), (int)(thing.Place.Y / 100)) || GroundAt(thing.Place.X, thing.Place.Y) - thing.Place.Z > deepest))
            {
                // One that was already hidden isn't remembered, or Leave would show it.
                if (thing.Instance.Active)
                    buried.Add(thing.Instance);
                thing.Instance.Active = false;
            }
            else
            {
                Frost(thing.Instance, pictures, strength, onlyNeedles: true);
            }
        }
        frostedPines = frosted.Count;
        Log.Info($"[RuzuvoFx] pinos del mapa: {frostedPines} renderers escarchados, {buried.Count} hundidos ocultos (pcBuried {deepest:0})");
    }

    /// <summary>Covers those of its parts with frost that wear one of the pictures. Needles are what has holes.</summary>
    void Frost(SceneObject tree, string[] pictures, float strength, bool onlyNeedles = false)
    {
        if (strength <= 0.001f)
            return;
        Vector4 color = Settings.Color("frostColor", new(0.78f, 0.86f, 0.95f));
        tree.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            for (int i = 0; i < renderer.MaterialCount; i++)
            {
                // A part of the picture's name is enough, in any case of letters; materials
                // without a picture are passed over.
                if (renderer.GetMaterial(i) is not { MainTexture: { } picture } material || !Array.Exists(pictures, part => picture.Name.Contains(part, StringComparison.OrdinalIgnoreCase)))
                    continue;
                if (onlyNeedles && material.Values.GetFloat("_AlphaTest") < 0.5f)
                    continue;
                var values = EffectModels.ValuesOf(renderer, i);
                // The colour's fourth component carries the strength, held between 0 and 1.
                values.Set(frost, color with { W = Maths.Clamp01(strength) });
                frosted.Add(values);
            }
        }
        renderers.Clear();
    }

    void AddKind(string model)
    {
        // A missing model is left out, and the indices of kinds count only those that were loaded.
        if (EffectModels.Load(model) is not { } thing)
            return;
        thing.SetParent(Home);
        thing.Active = false;
        // Plant reads the name to choose between the two scales.
        thing.Name = model;
        Frost(thing, Settings.Texts("frostTex", "t_04"), Settings.Number("frost", 0.6f));
        kinds.Add(thing);
    }

    SceneObject Grow(Tree tree)
    {
        var thing = kinds[tree.Kind].Clone(Home);
        EffectModels.Place(thing, tree.Place, tree.Heading, tree.Scale);
        RynLighting.Apply(thing, MapLoader.LightAt(tree.Place.ToEngine()), 1);
        // The model it is cloned from is kept inactive, so the tree appears only once it is placed
        // and lit.
        thing.Active = true;
        return thing;
    }

    void Plant()
    {
        // Keeps the neighbours that are looked at or marked between 1 and 254.
        const int FIRST = 2, LAST = 253;
        int most = (int)Settings.Number("max", 260, 0, MapLoader.CELLS), beside = (int)Settings.Number("pathRadius", 2, 0, 8);
        float atEdge = Settings.Number("edge", 0.035f), inOpen = Settings.Number("open", 0.004f);
        float scale = Settings.Number("scale", 1), bareScale = Settings.Number("bareScale", 0.75f);
        var tiles = MapLoader.ReadLayer1(MapLoader.LoadedMap);
        int[] paths = Section.OfMap("winter").Part("grass").Numbers("pathTiles", 2) is { Length: > 0 } some ? some : [2];
        // The usual 160 units become a reach of 2 tiles, a square of 5 by 5 around each object.
        bool[] taken = TakenTiles((int)MathF.Ceiling(Settings.Number("objClear", 160, 0, 2000) / 100));

        for (int y = FIRST; y <= LAST; y++)
        {
            for (int x = FIRST; x <= LAST; x++)
            {
                bool isEdge = (MapAttributes.At(x, y) & MapAttributes.TW_NOMOVE) != 0;
                // The hash decides first, as it is cheap and turns most tiles away: with the usual
                // numbers about 35 of 1000 tiles that can't be walked on pass, and 4 of 1000 open
                // ones.
                if (Hash(x, y, 1) > (isEdge ? atEdge : inOpen) || taken[x + MapLoader.SIZE * y] || !IsFree(x, y) || IsSteep(x, y) || IsByPath(x, y))
                    continue;
                // Stays 20 units off the tile's borders: in column 10 between 1020 and 1080.
                float atX = 100 * x + 20 + 60 * Hash(x, y, 3), atY = 100 * y + 20 + 60 * Hash(x, y, 4);
                // The hash can be exactly 1, which with three kinds would give 3; the remainder
                // turns that into 0. There must be at least one kind, which Enter sees to.
                int kind = (int)(Hash(x, y, 2) * kinds.Count) % kinds.Count;
                float size = (0.8f + 0.45f * Hash(x, y, 5)) * (kinds[kind].Name.Contains("Object34", StringComparison.Ordinal) ? bareScale : scale);
                trees.Add(new((atX, atY, GroundAt(atX, atY) - DEEP), 360 * Hash(x, y, 6), size, kind));
                // The next tiles in both directions are still to come in this scan, and marking
                // them keeps trees from standing side by side.
                taken[x + MapLoader.SIZE * y] = taken[x + 1 + MapLoader.SIZE * y] = taken[x + MapLoader.SIZE * (y + 1)] = true;
            }
        }

        // Where there are too many, some are left out everywhere, not all in the north.
        int all = trees.Count;
        // Of 1000 trees with room for 260, places 0, 1, 2 take trees 0, 3, 7. The source is never
        // before the place being filled, so nothing is read after it was overwritten.
        for (int i = 0; i < most && all > most; i++)
            trees[i] = trees[(int)((long)i * all / most)];
        if (all > most)
            trees.RemoveRange(most, all - most);

        bool IsByPath(int x, int y)
        {
            // Without a tile layer no path is found, and trees may stand anywhere.
            for (int row = Math.Max(y - beside, 0); tiles is not null && row <= Math.Min(y + beside, MapLoader.SIZE - 1); row++)
            {
                for (int column = Math.Max(x - beside, 0); column <= Math.Min(x + beside, MapLoader.SIZE - 1); column++)
                {
                    if (paths.Contains(tiles[column + MapLoader.SIZE * row]))
                        return true;
                }
            }
            return false;
        }
    }

    /// <summary>Tiles so near to an object of the map.</summary>
    static bool[] TakenTiles(int reach)
    {
        bool[] taken = new bool[MapLoader.CELLS];
        foreach (var thing in PlacedThing.All)
        {
            int x = (int)(thing.Place.X / 100), y = (int)(thing.Place.Y / 100);
            for (int row = Math.Max(y - reach, 0); row <= Math.Min(y + reach, MapLoader.SIZE - 1); row++)
            {
                for (int column = Math.Max(x - reach, 0); column <= Math.Min(x + reach, MapLoader.SIZE - 1); column++)
                    taken[column + MapLoader.SIZE * row] = true;
            }
        }
        return taken;
    }

    /// <summary>Neither it nor a neighbour belongs to a town or to the abyss.</summary>
    static bool IsFree(int x, int y)
    {
        for (int row = y - 1; row <= y + 1; row++)
        {
            for (int column = x - 1; column <= x + 1; column++)
            {
                if ((MapAttributes.At(column, row) & (MapAttributes.TW_SAFEZONE | MapAttributes.TW_NOGROUND)) != 0)
                    return false;
            }
        }
        return true;
    }

    static bool IsSteep(int x, int y)
    {
        // The most that the ground may rise or fall from the tile's middle to that of the next,
        // 100 units on: about 24 degrees.
        const float MOST = 45;
        float atX = 100 * x + 50, atY = 100 * y + 50, here = GroundAt(atX, atY);
        return MathF.Abs(GroundAt(atX + 100, atY) - here) > MOST || MathF.Abs(GroundAt(atX, atY + 100) - here) > MOST;
    }

    /// <summary>
    /// Where no height is known the ground counts as 0.
    /// </summary>
    static float GroundAt(float x, float y) => MapLoader.TryHeightAt(x, y, out float height) ? height : 0;

    /// <summary>From 0 to 1, for each use of a tile another one.</summary>
    static float Hash(int x, int y, int use)
    {
        // The products are meant to wrap around. The same tile and use give the same number each
        // time, so the forest grows back unchanged.
        uint hash = (uint)x * 73856093 ^ (uint)y * 19349663 ^ (uint)use * 83492791;
        hash = (hash ^ (hash >> 13)) * 1540483477;
        // Both halves fit into 24 bits, so the quotient can't exceed 1.
        return ((hash & 0xFFFFFF) ^ (hash >> 15)) / 16777215f;
    }
}

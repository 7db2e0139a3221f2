/*
 * Scatters decor once when the map is entered, then keeps only the pieces nearest to the camera's
 * focus as live models. Enter measures the free ground and runs Place, which hashes each tile to
 * decide whether something stands there; Add then picks what, and leaves Piece records without
 * models. Tick goes through those records every few ticks and shows, makes or hides their models
 * by distance. ClearGround.Measure has to come before Place, which reads its distances.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Stones, cacti, bones and dry wood on the open sand. Hashes of the tiles place them, so they are the same on each visit.</summary>
sealed class DesertDecor : Ambience
{
    sealed record Piece(string Id, GamePoint Place, float Heading, float Scale, int Column, int Row)
    {
        /// <summary>
        /// Null until Make succeeds; from then on Tick and Hide only switch it on and off.
        /// </summary>
        public SceneObject? Thing { get; set; }
        public float Distance { get; set; }
    }

    /// <summary>
    /// Share is a weight against the sum of all shares, so the shares needn't add up to 1.
    /// </summary>
    record struct Kind(float Share, string[] Ids, string[] Beside);

    const int FIRST = 3, LAST = 252, FORBIDDEN = 0x1F, HOLE = 8, ROAD = 10;
    const int TICKS_BETWEEN_LOOKS = 8, NEW_AT_ONCE = 4, MOST = 400;

    static readonly Kind[] kinds =
    [
        //  share   models, and those that lie beside them now and then
        new(0.34f, ["roca_a", "roca_b", "roca_c", "roca_d", "roca_e", "roca_f"], ["roca_a", "roca_f", "roca_e"]),
        new(0.22f, ["cac_sag1", "cac_sag2", "cac_barril", "cac_nopal"], []),
        new(0.14f, ["hueso_cuerno", "hueso_costillas", "hueso_colmillo", "craneo_a", "craneo_b", "craneo_c"], ["craneo_a", "hueso_colmillo", "craneo_c"]),
        new(0.12f, ["arbol_seco", "tronco_a", "tronco_b"], []),
    ];

    readonly List<Piece> pieces = [], near = [];
    int untilLook;

    /// <summary>Where its models are; the tumbleweeds use two of them.</summary>
    public static string ModelOf(string id) => "Object9/Decor_" + id;

    // Without a word for it there is none.
    public static Section Wanted => MapLoader.LoadedMap == MapNumbers.DESERT && Section.OfMap("decor").Is("on", false) ? Section.On("decor") : Section.None;

    protected override Section Wish => Wanted;

    protected override void Enter()
    {
        ClearGround.Measure();
        if (MapLoader.ReadLayer1(MapLoader.LoadedMap) is { } tiles)
            Place(tiles);
        Log.Info(string.Format(Cultures.Player, "[Decor] Duruve: {0} piezas colocadas (densidad {1})", pieces.Count, Settings.Number("density", 0.035f)));
    }

    protected override void Leave()
    {
        pieces.Clear();
        near.Clear();
        untilLook = 0;
    }

    public override void Tick()
    {
        // The counter starts at 0, so the first tick looks at once and then every eighth one does.
        if (--untilLook > 0)
            return;
        untilLook = TICKS_BETWEEN_LOOKS;
        float range = Settings.Number("range", 3000), clear = Settings.Number("clearNear", 200), share = GraphicsLevel.Here >= 2 ? 1 : Settings.Number("keepMedium", 0.5f);
        near.Clear();
        foreach (var piece in pieces)
        {
            piece.Distance = piece.Place.Along(View.Focus);
            // The hash depends on the tile alone, so lower graphics levels drop the same pieces at
            // each look, and a piece goes together with the neighbours laid on its tile.
            if (piece.Distance < range && piece.Distance > clear && Hash(piece.Column, piece.Row, 99) < share)
                near.Add(piece);
            else
                Hide(piece);
        }
        // Nearest first: the loop below hides what lies past the limit and spends its few new
        // models on the closest pieces.
        near.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));

        // The section keeps its own word for fewer ones.
        int most = (int)((GraphicsLevel.Here >= 2 ? Settings.Number("max", 70, 0, MOST) : Settings.Number("maxMedium", 35, 0, MOST)) * View.Thinning), made = 0;
        // A look makes at most four models, which spreads the loading out. A piece whose model
        // fails to load doesn't count towards them and is tried again at the next look.
        for (int i = 0; i < near.Count; i++)
        {
            if (i >= most)
                Hide(near[i]);
            else if (near[i].Thing is { } thing)
                thing.Active = true;
            else if (made < NEW_AT_ONCE && Make(near[i]))
                made++;
        }
    }

    static void Hide(Piece piece)
    {
        if (piece.Thing.Alive())
            piece.Thing.Active = false;
    }

    bool Make(Piece piece)
    {
        if (EffectModels.Load(ModelOf(piece.Id)) is not { } thing)
            return false;
        thing.SetParent(Home);
        EffectModels.Place(thing, piece.Place, piece.Heading, piece.Scale);
        RynLighting.Apply(thing, MapLoader.LightAt(piece.Place.ToEngine()), 1);
        piece.Thing = thing;
        return true;
    }

    void Place(byte[] tiles)
    {
        float density = Settings.Number("density", 0.035f), clear = Settings.Number("objClear", 140), edgeBonus = Settings.Number("edgeBonus", 3);
        int edge = (int)Settings.Number("edgeRadius", 2, 0, 8), beside = (int)Settings.Number("pathRadius", 2, 0, 8);
        int[] roads = Settings.Numbers("pathTiles", ROAD) is { Length: > 0 } some ? some : [ROAD];
        var weights = Settings.Part("tileWeight");
        (float Sand, float Firm) weight = (weights.Number("0", 0.6f), weights.Number("7", 1));
        // Tile numbers from 30 up count as 0 here, as they do for the weights below.
        bool IsRoad(int x, int y) => roads.Contains(tiles[x + MapLoader.SIZE * y] is < 30 and var tile ? tile : 0);
        bool IsHole(int x, int y) => (MapAttributes.At(x, y) & HOLE) != 0;

        for (int y = FIRST; y <= LAST; y++)
        {
            for (int x = FIRST; x <= LAST; x++)
            {
                if ((MapAttributes.At(x, y) & FORBIDDEN) != 0 || ClearGround.At(x, y) < clear)
                    continue;
                float chance = tiles[x + MapLoader.SIZE * y] switch { 0 or >= 30 => weight.Sand, 7 => weight.Firm, _ => 0.4f } * density;
                // One hash is held against two limits. The first uses the highest chance the tile
                // could have and spares most tiles the searches around them; the second uses the
                // real one. On sand the chance is 0.6 * 0.035 = 0.021, or 0.063 with the bonus of
                // 3, so a hash of 0.05 gets past the first limit but stays only near a hole.
                if (chance <= 0 || Hash(x, y, 1) >= chance * MathF.Max(edgeBonus, 1) || IsNear(IsRoad, x, y, beside) || Hash(x, y, 1) >= chance * (IsNear(IsHole, x, y, edge) ? edgeBonus : 1))
                    continue;
                // Offsets of 20 to 80 keep the piece off the borders of its tile, which is 100
                // wide.
                GamePoint place = (100 * x + 20 + 60 * Hash(x, y, 2), 100 * y + 20 + 60 * Hash(x, y, 3), Lowest(x, y));
                if (Slope(x, y) <= Settings.Number("slopeMax", 45) && !IsKeptClear(place))
                    Add(x, y, place);
            }
        }
    }

    void Add(int x, int y, GamePoint place)
    {
        const float HAS_NEIGHBOURS = 0.45f;
        float choice = Hash(x, y, 4) * kinds.Sum(static kind => kind.Share);
        int number = 0;
        // Walks down the shares until the choice is used up. They add up to 0.82, so a hash of 0.5
        // gives 0.41; less 0.34 that is 0.07, less 0.22 it falls below 0, and the second kind is
        // taken.
        while (number < kinds.Length - 1 && (choice -= kinds[number].Share) >= 0)
            number++;
        var kind = kinds[number];
        float least = Settings.Number("scaleMin", 0.85f), most = Settings.Number("scaleMax", 1.25f);
        pieces.Add(new(Pick(kind.Ids, Hash(x, y, 5)), place, 360 * Hash(x, y, 7), least + (most - least) * Hash(x, y, 6), x, y));

        if (kind.Beside.Length == 0 || Hash(x, y, 8) >= HAS_NEIGHBOURS)
            return;
        int count = (int)((int)Settings.Number("clusterMax", 2, 0, 10) * Hash(x, y, 9) + 1);
        for (int i = 0; i < count; i++)
        {
            // Each property of a neighbour has ten use numbers of its own, which fits the cap of
            // 10 on clusterMax. Overlapping ranges would tie properties together.
            var (sine, cosine) = MathF.SinCos(MathF.Tau * Hash(x, y, 10 + i));
            var other = place + new GamePoint(cosine, sine, 0) * (45 + 40 * Hash(x, y, 20 + i));
            // Only this tile was checked for attributes and distance to objects, so a neighbour
            // that lands on another tile is dropped.
            if ((int)(other.X / 100) == x && (int)(other.Y / 100) == y)
                pieces.Add(new(Pick(kind.Beside, Hash(x, y, 30 + i)), other, 360 * Hash(x, y, 40 + i), 0.6f + 0.5f * Hash(x, y, 50 + i), x, y));
        }
    }

    bool IsKeptClear(GamePoint place)
    {
        foreach (object? entry in Settings.List("keepClear") ?? [])
        {
            // An entry gives x, y and radius in tiles, hence the factor of 100. Entries of any
            // other shape are passed over.
            if (entry is List<object?> { Count: >= 3 } area && area[0] is double x && area[1] is double y && area[2] is double radius && place.Along(((float)x * 100, (float)y * 100, 0)) < radius * 100)
                return true;
        }
        return false;
    }

    /// <summary>
    /// The remainder keeps the index inside the array even for a share of 1.
    /// </summary>
    static string Pick(string[] ids, float share) => ids[(int)(share * ids.Length) % ids.Length];

    /// <summary>Whether it holds for a tile so many steps away.</summary>
    static bool IsNear(Func<int, int, bool> fits, int x, int y, int steps)
    {
        for (int row = -steps; row <= steps; row++)
        {
            // Narrows the rows into a diamond: with 2 steps the middle row has five tiles and the
            // outermost rows one each, 13 in all.
            int wide = steps - Math.Abs(row);
            for (int column = -wide; column <= wide; column++)
            {
                // As unsigned numbers negative coordinates become huge, so one comparison covers
                // both borders.
                if ((uint)(x + column) < MapLoader.SIZE && (uint)(y + row) < MapLoader.SIZE && fits(x + column, y + row))
                    return true;
            }
        }
        return false;
    }

    static float HeightAt(int x, int y) => MapLoader.TryHeightAt(x * 100, y * 100, out float height) ? height : 0;

    /// <summary>
    /// The lowest of the four corners, so that on a slope a piece sinks in a little instead of
    /// hanging in the air.
    /// </summary>
    static float Lowest(int x, int y) => MathF.Min(MathF.Min(HeightAt(x, y), HeightAt(x + 1, y)), MathF.Min(HeightAt(x, y + 1), HeightAt(x + 1, y + 1)));

    static float Slope(int x, int y)
    {
        float here = HeightAt(x, y);
        return MathF.Max(MathF.Max(MathF.Abs(here - HeightAt(x + 1, y)), MathF.Abs(here - HeightAt(x, y + 1))), MathF.Max(MathF.Abs(here - HeightAt(x - 1, y)), MathF.Abs(here - HeightAt(x, y - 1))));
    }

    /// <summary>From 0 to below 1, for each use of a tile another one.</summary>
    static float Hash(int x, int y, int use)
    {
        // Overflow wraps and is part of the mixing. Changing a factor or a use number moves or
        // alters the decor of the whole map.
        uint hash = (uint)x * 73856093 ^ (uint)y * 19349663 ^ (uint)use * 83492791;
        hash = (hash ^ (hash >> 15)) * 739982445;
        hash = (hash ^ (hash >> 12)) * 695872825;
        return (hash ^ (hash >> 15)) / 4294967296f;
    }
}

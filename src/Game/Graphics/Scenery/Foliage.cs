/*
 * Replaces the map's flat plants square by square and plants tufts around the hero. Enter opens
 * the plant list; Draw calls Prepare until that is ready and the placed things are sorted into
 * waiting. Replace then empties one square at a time, nearest first, and notes the old plants in
 * replaced, from which Leave brings them back. Tufts go another way: ShowTufts plants a square
 * once it is in range and later only changes its share. Both ways fill plants and low, which
 * ShowLow has to empty before the next square uses them.
 */
using System.Globalization;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Full plants in place of flat ones, and tufts of grass between them. The map is planted in squares, a few in each frame, the
/// nearest first; the old plants of a square go in the same moment.
/// </summary>
sealed class Foliage : Ambience
{
    const int SIDE = 16, SQUARES = MapLoader.SIZE / SIDE;
    /// <summary>
    /// WIDE is 1600: SIDE tiles of 100 units each. SECONDS_EACH_FRAME is shared by the replacing
    /// and the planting of tufts in one Draw.
    /// </summary>
    const float WIDE = SIDE * 100, SECONDS_EACH_FRAME = 0.002f, TOO_FEW = 0.02f, FIRST_REPORT = 10;

    static readonly ValueId wind = "_Wind";

    /// <summary>A map that gets no tufts, although the settings want them: their models are missing.</summary>
    static int bareMap = -1;

    /// <summary>
    /// Null where a square has nothing to replace or is done. left counts the other entries and has
    /// to change with them.
    /// </summary>
    readonly List<PlacedThing>?[] waiting = new List<PlacedThing>?[SQUARES * SQUARES];
    /// <summary>What the full plants of a square hang on.</summary>
    readonly SceneObject?[] planted = new SceneObject?[SQUARES * SQUARES];
    /// <summary>
    /// Null until a square is planted. One where nothing grows gets an empty array, so it isn't
    /// planted again in each frame.
    /// </summary>
    readonly CopiesRenderer[]?[] tufts = new CopiesRenderer[]?[SQUARES * SQUARES];
    readonly List<PlacedThing> replaced = [];
    readonly List<Plant> plants = [];
    /// <summary>
    /// The lists stay here between squares and are used again; only their contents go.
    /// </summary>
    readonly Dictionary<PlantModel, List<Plant>> low = [];
    PlantModel[] tuftModels = [];
    PlantList? list;
    PlantPlaces? places;
    TuftPlan? plan;
    bool isReady;
    /// <summary>
    /// here is the map that was entered, since another one may be loaded by the time Leave runs.
    /// </summary>
    int left, count, here;
    // Of the frames since the last report.
    int frames;
    double longest, reported, nextReport;

    protected override Section Wish => Wanted;

    /// <summary>
    /// The least level is rounded: 1.4 asks for level 1, and 1.5 for level 2.
    /// </summary>
    static Section Wanted =>
        Section.Gfx("n3") is var settings && settings.HasMap("maps", MapNumbers.NORIA) && GraphicsLevel.Here >= MathF.Round(settings.Number("minLevel", 1, 1, 2)) ? settings : Section.None;

    /// <summary>The settings of its tufts where they cover the meadows: other grass would stand in them.</summary>
    public static Section Tufts =>
        bareMap != MapLoader.LoadedMap && Wanted is { IsOn: true } settings && settings.Part("grass") is { IsOn: true } grass && GraphicsLevel.Here >= MathF.Round(grass.Number("minLevel", 2, 1, 2))
            && grass.Number("perCell", 1) > 0 && grass.Number("dist", 1) > 0
            ? grass
            : Section.None;

    /// <summary>Whether tufts stand on the meadows here.</summary>
    public static bool HasTufts { get; private set; }

    static void Reset() => bareMap = -1;

    protected override void Enter()
    {
        int map = here = MapLoader.LoadedMap;
        bareMap = -1;
        var bundles = Settings.Part("bundles");
        // Where the "bundles" part is on, it alone names the bundle, by the map's number; a map it
        // doesn't list gets none.
        string name = bundles.IsOn ? bundles.Text(map.ToString(CultureInfo.InvariantCulture), "") : map == MapNumbers.NORIA ? "n3_noria" : "";
        if (name.Length == 0)
        {
            bareMap = map;
            return;
        }
        // When the list is missing or can't be read, list stays null. Tick and Draw then do
        // nothing, and the old plants remain.
        try
        {
            if (AssetPaths.Find(Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Flora"), name + "/n3_catalog.json") is { } path)
                list = new(path, Settings);
            else
                Log.Info($"[N3] mapa {map}: sin bundle {name}: se ve RYN");
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[N3] sin bundle {name}: {error.Message} -> se ve RYN");
        }
        if (list is null)
        {
            bareMap = map;
            return;
        }
        // Without ground there is no plan, and Prepare then chooses no tufts.
        if (MapLoader.Ground is { } ground)
            plan = new(ground, Settings.Part("grass"), Settings.Number("exposure", 1, 0.2f, 3));
        places = new(Settings, plan);
    }

    protected override void Leave()
    {
        // Logged only when a setting or the level ended it on the same map, not when the map
        // changed. The last pattern is always true and just names the section.
        if (isReady && here == MapLoader.LoadedMap && !Wanted.IsOn && Section.Gfx("n3") is var now)
            Log.Info($"[N3] mapa {here}: apagado (remaster {GraphicsLevel.Here}, minimo {MathF.Round(now.Number("minLevel", 1, 1, 2))}, on {now.IsOn}, mapas {(now.HasMap("maps", MapNumbers.NORIA) ? "si" : "no")}) -> se ve RYN");
        foreach (var thing in replaced)
        {
            thing.StandIn = null;
            if (thing.Instance.Alive())
                thing.Instance.Active = true;
        }
        replaced.Clear();
        Array.Clear(waiting);
        Array.Clear(planted);
        Array.Clear(tufts);
        list?.Destroy();
        (list, places, plan, tuftModels, isReady, HasTufts, left, count) = (null, null, null, [], false, false, 0, 0);
    }

    public override void Tick()
    {
        // A forest says how far it sways.
        if (list is null || ForestSway.IsWanted)
            return;
        // The two sines multiply to something between -1 and 1, so without a gust the first number
        // swings between 2.4 and 6. A gust of 0.5 raises the upper end to 9.
        Tell(wind, new Vector4(6 * (0.7f + 0.3f * MathF.Sin(0.21f * Now) * MathF.Sin(0.13f * Now)) * (1 + Wind.Gust), 1.1f, Wind.Way.X, Wind.Way.Y));
    }

    /// <summary>In each frame.</summary>
    public override void Draw()
    {
        if (list is null || !isReady && !Prepare(list))
            return;
        double start = Clock.RealNow;
        // The time is checked between squares, so a full one may run over it. While left is above
        // 0, Nearest finds a square and its -1 can't reach Replace.
        while (left > 0 && Clock.RealNow - start < SECONDS_EACH_FRAME)
            Replace(Nearest(waiting, float.MaxValue));
        if (Settings.Number("dist", 0, 0, 50000) is > 0 and var far)
            HideFar(far);
        // Gets the same start, so tufts are planted only in the time that the replacing has left
        // over.
        if (tuftModels.Length > 0)
            ShowTufts(start);
        if (left == 0 && replaced.Count > 0)
            ReportSpeed();
    }

    /// <summary>Sorts the map's objects into squares once all plants are there.</summary>
    bool Prepare(PlantList list)
    {
        if (!list.Prepare())
            return false;
        isReady = true;
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Instance is not { Active: true } || list.For(thing.Type) is null)
                continue;
            // A reference into the array: the list made below lands in waiting itself, and left
            // rises once for each square, not for each thing.
            ref var square = ref waiting[SquareOf(thing.Place.X) + SQUARES * SquareOf(thing.Place.Y)];
            if (square is null)
                left++;
            (square ??= []).Add(thing);
        }
        if (plan is not null && Tufts is { IsOn: true } grass)
        {
            tuftModels = list.Find(grass.Texts("models") is { Length: > 0 } names ? names : ["Grass1", "Grass2", "Grass4", "TriGrass"]);
            HasTufts = tuftModels.Length > 0;
            if (!HasTufts)
            {
                bareMap = MapLoader.LoadedMap;
                Log.Info("[N3] pasto: ningún modelo de grass.models está en el bundle");
            }
        }
        return true;
    }

    /// <summary>
    /// 3300 lies in square 2. What stands beyond the edge of the map counts to the outermost
    /// square.
    /// </summary>
    static int SquareOf(float along) => Math.Clamp((int)(along / WIDE), 0, SQUARES - 1);

    /// <summary>The nearest square that has something, or -1.</summary>
    static int Nearest(List<PlacedThing>?[] squares, float far)
    {
        int nearest = -1;
        for (int i = 0; i < squares.Length; i++)
        {
            // far shrinks to the best distance so far, so of two equally near squares the one with
            // the lower index wins.
            if (squares[i] is not null && DistanceTo(i) is var distance && distance < far)
                (nearest, far) = (i, distance);
        }
        return nearest;
    }

    /// <summary>From the hero to the nearest edge of a square.</summary>
    static float DistanceTo(int square) => Distance(View.Focus, square);

    static float Distance(GamePoint from, int square)
    {
        float west = square % SQUARES * WIDE, south = square / SQUARES * WIDE;
        // Clamping gives the nearest point of the square, so inside it both differences are 0. For
        // a square from 1600 to 3200, an X of 1000 is 600 away.
        float x = from.X - Maths.Clamp(from.X, west, west + WIDE), y = from.Y - Maths.Clamp(from.Y, south, south + WIDE);
        return MathF.Sqrt(x * x + y * y);
    }

    void Replace(int square)
    {
        var home = planted[square] = new("Square", Home);
        foreach (var thing in waiting[square]!)
        {
            // A thing whose object is gone, or for which the list has nothing, is left as it is
            // and not counted as replaced.
            if (!thing.Instance.Alive() || list!.For(thing.Type) is not { } choice)
                continue;
            plants.Clear();
            places!.Add(thing, choice, plants);
            count += plants.Count;
            foreach (var plant in plants)
            {
                // Plants of a group are gathered and shown as copies by one renderer for each
                // model; others get an object of their own, which the thing knows as its StandIn.
                if (choice.IsGroup)
                    AddLow(plant);
                else
                    thing.StandIn = Stand(plant, thing, home);
            }
            thing.Instance.Active = false;
            replaced.Add(thing);
        }
        ShowLow(home, castsShadows: true);
        waiting[square] = null;
        // With the last square the counting for ReportSpeed begins. Its first report comes after
        // 10 seconds at most, later ones after "logSeconds".
        if (--left > 0)
            return;
        (frames, longest, reported, nextReport) = (0, 0, Clock.Unscaled, Clock.Unscaled + MathF.Min(Settings.Number("logSeconds", 30, 0, 600), FIRST_REPORT));
        Log.Info($"[N3] mapa {MapLoader.LoadedMap}: ACTIVO (remaster {GraphicsLevel.Here}): {replaced.Count}/{PlacedThing.All.Count} objetos RYN apagados, {count} instancias nuevas");
    }

    /// <summary>From time to time, how well the machine shows all of it.</summary>
    void ReportSpeed()
    {
        float pause = Settings.Number("logSeconds", 30, 0, 600);
        frames++;
        longest = Math.Max(longest, Clock.UnscaledStep);
        if (pause <= 0 || Clock.Unscaled < nextReport)
            return;
        float shown = 0, all = 0;
        foreach (var renderer in tufts.SelectMany(static square => square ?? []))
        {
            all += renderer.Count;
            // Weighted by the share: 200 tufts at a share of 0.25 count as 50.
            shown += renderer.Enabled ? renderer.Count * renderer.Share : 0;
        }
        Log.Info(string.Format(Cultures.Player, "[N3] mapa {0}: {1:0.0} fps (peor {2:0} ms), total {3} inst / {4} RYN apagados, pasto {5:0}/{6:0} visibles, remaster {7}",
            here, frames / Math.Max(Clock.Unscaled - reported, 0.01), longest * 1000, count, replaced.Count, shown, all, GraphicsLevel.Here));
        (frames, longest, reported, nextReport) = (0, 0, Clock.Unscaled, Clock.Unscaled + pause);
    }

    /// <summary>Plants beyond a distance from the eye.</summary>
    void HideFar(float far)
    {
        var eye = GamePoint.Of(View.EyePlace);
        for (int i = 0; i < planted.Length; i++)
        {
            // The pattern with isNear always matches and only names the comparison, so Active is
            // set just where it changes.
            if (planted[i] is { } home && Distance(eye, i) <= far is var isNear && home.Active != isNear)
                home.Active = isNear;
        }
    }

    static SceneObject Stand(in Plant plant, PlacedThing thing, SceneObject home)
    {
        var one = new SceneObject(thing.Name, home) { Position = plant.Place, Rotation = plant.Turn, LocalScale = plant.Scale };
        var renderer = one.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Materials) = (plant.Model.Mesh, plant.Model.Materials);
        (renderer.OwnValues ??= new()).Set(Material.COLOR, plant.Color);
        // A thing can get several plants. The first becomes its StandIn, and later ones hang below
        // that one, which is returned again so that the caller's assignment changes nothing.
        if (thing.StandIn is not { } first)
            return one;
        one.SetParent(first, keepPlace: true);
        return first;
    }

    void AddLow(in Plant plant)
    {
        if (!low.TryGetValue(plant.Model, out var same))
            low.Add(plant.Model, same = []);
        same.Add(plant);
    }

    /// <summary>All that was added, as one renderer for each model.</summary>
    CopiesRenderer[] ShowLow(SceneObject home, bool castsShadows)
    {
        var shown = new List<CopiesRenderer>();
        foreach (var (model, same) in low)
        {
            if (same.Count == 0)
                continue;
            var renderer = new SceneObject("Plants", home).Add<CopiesRenderer>();
            (renderer.Mesh, renderer.Materials, renderer.CastsShadows) = (model.Mesh, model.Materials, castsShadows);
            renderer.SetCopies([.. same.Select(plant => plant.Matrix)], [.. same.Select(plant => (Vector4)plant.Color)]);
            shown.Add(renderer);
            // Otherwise the next square would show these plants a second time.
            same.Clear();
        }
        return [.. shown];
    }

    /// <summary>Towards the limit there are fewer and fewer.</summary>
    void ShowTufts(double start)
    {
        var settings = Tufts;
        float far = settings.Number("dist", 2600, 0, 20000), full = far * settings.Number("full", 0.55f, 0, 1);
        for (int i = 0; i < tufts.Length; i++)
        {
            // Full up to "full", then falling evenly to 0 at the limit. With the defaults that is
            // from 1430 to 2600, so a square 2015 away has a share of 0.5. The Max keeps the
            // division from 0 when both distances are the same.
            float distance = DistanceTo(i), share = distance <= full ? 1 : 1 - (distance - full) / MathF.Max(far - full, 1);
            bool isShown = distance < far && share > TOO_FEW;
            // A square that finds no time left stays null and is tried again in the next frame.
            if (isShown && tufts[i] is null && Clock.RealNow - start < SECONDS_EACH_FRAME)
                tufts[i] = PlantTufts(i);
            foreach (var renderer in tufts[i] ?? [])
            {
                if (renderer.Enabled != isShown)
                    renderer.Enabled = isShown;
                renderer.Share = share * AutoQuality.GrassShare;
            }
        }
    }

    CopiesRenderer[] PlantTufts(int square)
    {
        plants.Clear();
        // Walks the tiles of the square row by row: in square 0, an i of 35 is tile 3, 2.
        for (int i = 0; i < SIDE * SIDE; i++)
            plan!.Add(square % SQUARES * SIDE + i % SIDE, square / SQUARES * SIDE + i / SIDE, tuftModels, plants);
        // The first ones have to stand everywhere in the square.
        plants.Sort(static (a, b) => new PlaceDice(GamePoint.Of(a.Place)).Number(0).CompareTo(new PlaceDice(GamePoint.Of(b.Place)).Number(0)));
        // AddLow appends, so the sorted order holds within each model up to SetCopies.
        foreach (var plant in plants)
            AddLow(plant);
        // Hung on Home and not on the square's object in planted, so HideFar doesn't switch them;
        // ShowTufts does that by its own distance.
        return ShowLow(Home, castsShadows: false);
    }
}

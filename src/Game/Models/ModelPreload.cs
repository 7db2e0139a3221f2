using System.Diagnostics;
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Gets the creatures of a map ready before the hero meets them: those that were seen there before, then those that usually live
/// there. Other threads read the files; meshes and textures go to the graphics card a little in each frame.
/// </summary>
static partial class ModelPreload
{
    const int MOST_LEARNED = 80, READ_AHEAD = 4;
    const double MILLISECONDS_PER_FRAME = 1;

    static readonly HashSet<int> learned = [];
    static int learnedMap = -1;
    static bool isLearnedNew;

    /// <summary>The steps that are left; one that gives true waits for another thread.</summary>
    static IEnumerator<bool>? steps;
    static double milliseconds;

    /// <summary>The hero stands on a newly loaded map.</summary>
    public static void ForMap(int map)
    {
        SaveLearned();
        steps = null;
        milliseconds = 0;
        if (!RynHitch.Settings.Is("preload", true) || AutoQuality.ForcedRate > 0)
            return;
        var known = Learned(map);
        var types = Choose(map, known);
        if (types.Count > 0)
            steps = Prepare(map, types, known.Count).GetEnumerator();
    }

    /// <summary>For each frame.</summary>
    public static void Tick()
    {
        if (steps is null)
            return;
        long start = Stopwatch.GetTimestamp();
        double taken;
        do
        {
            if (!steps.MoveNext())
                steps = null;
            taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        while (steps is { Current: false } && taken < MILLISECONDS_PER_FRAME);
        milliseconds += taken;
        RynHitch.Note("precarga", "modelos", taken);
    }

    public static bool IsBusy => steps is not null;

    /// <summary>Such a creature lives here: it is ready at the next visit.</summary>
    public static void Learn(int type)
    {
        if (learnedMap != MapAttributes.CurrentMap)
        {
            SaveLearned();
            learnedMap = MapAttributes.CurrentMap;
            learned.Clear();
            learned.UnionWith(Learned(learnedMap));
        }
        if (learned.Count < MOST_LEARNED && learned.Add(type))
            isLearnedNew = true;
    }

    /// <summary>Also for the end of the game: who plays on one map only is remembered too.</summary>
    public static void SaveLearned()
    {
        if (!isLearnedNew || learnedMap < 0)
            return;
        isLearnedNew = false;
        Preferences.Set(KeyOf(learnedMap), string.Join(',', learned));
        Preferences.Save();
    }

    public static void Reset()
    {
        learned.Clear();
        learnedMap = -1;
        isLearnedNew = false;
        steps = null;
    }

    static string KeyOf(int map) => "zk.pre." + map.ToString(CultureInfo.InvariantCulture);

    static List<int> Learned(int map)
    {
        var types = new List<int>();
        foreach (string entry in Preferences.GetText(KeyOf(map)).Split(','))
        {
            if (int.TryParse(entry, CultureInfo.InvariantCulture, out int type) && type is >= 0 and < ushort.MaxValue && !types.Contains(type))
                types.Add(type);
        }
        return types;
    }

    static List<int> Choose(int map, List<int> known)
    {
        int most = (int)Maths.Clamp(RynHitch.Settings.Number("preloadMax", 40), 0, 120);
        var types = RynHitch.Settings.Is("trickle", true) ? [.. known] : known.Take(most).ToList();
        if (Inhabitants.TryGetValue(map, out int[]? usual))
            types.AddRange(usual.Except(known).Take(Math.Max(0, most - types.Count)));
        return types;
    }

    static IEnumerable<bool> Prepare(int map, List<int> types, int known)
    {
        var (meshes, textures) = (SmdModelLoader.MeshCacheStats(), RynTextures.CacheStats());
        var models = new List<PreparedModel>();
        foreach (int type in types)
        {
            models.AddRange(CharacterModelFactory.ModelsOf(type).Where(model => AssetPaths.Find(model.Path) is not null));
            yield return false;
        }
        for (int i = 0; i < models.Count; i++)
        {
            while (!AreRead(models, i))
                yield return true;
            if (SmdModelLoader.MakeAhead(models[i]) is not { } made)
                continue;
            yield return false;
            Mesh? shown;
            while ((shown = SmdModelLoader.ShownAhead(models[i], made.Mesh)) is null)
                yield return true;
            shown.SendAhead();
            foreach (var material in made.Materials)
            {
                yield return false;
                material?.MainTexture?.SendAhead();
            }
        }

        int released = SmdModelLoader.EvictMeshes((long)(RynHitch.Settings.Number("meshCapMb", 256) * 1024 * 1024));
        var after = SmdModelLoader.MeshCacheStats();
        Log.Info($"[Precarga] mapa {map}: {models.Count} modelos de {types.Count} tipos ({known} vistos antes), nuevos: mallas +{after.Count + released - meshes.Count}, "
            + $"subdiv +{after.SubdividedCount - meshes.SubdividedCount}, texturas +{RynTextures.CacheStats().Count - textures.Count}; {milliseconds:0} ms, repartidos entre cuadros"
            + (released > 0 ? $"; LRU sacó {released} mallas" : ""));
    }

    /// <summary>Whether this model is read. The next ones are begun meanwhile.</summary>
    static bool AreRead(List<PreparedModel> models, int at)
    {
        for (int i = Math.Min(at + READ_AHEAD, models.Count) - 1; i > at; i--)
            IsRead(models[i]);
        return IsRead(models[at]);

        static bool IsRead(PreparedModel model) => SmdModelLoader.IsRead(model.Path) & (!model.IsCreature || SmdAnimator.IsFirstClipRead(model.Path));
    }
}

using System.Collections.Concurrent;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Finer pictures and their normal maps, which lie beside the plain ones under names that end in "_hd", "_r3" and "_n2". The plain
/// texture shows them once they are read, so materials and their copies need not know. Workers read the files; one picture a frame
/// travels to the graphics card.
/// </summary>
static class FineTextures
{
    /// <summary>What a picture is for: that decides about its names and its size.</summary>
    enum Use { Model, Ground, Overlay }

    sealed class Entry(Texture plain, string file, Use use)
    {
        public readonly Texture Plain = plain, Relief = Flat();
        public readonly string File = file;
        public readonly Use Use = use;
        public Texture? Fine, FineRelief;
        /// <summary>The last one that was laid with it.</summary>
        public int Map;
        public bool IsWanted;
        /// <summary>When a model last asked for it.</summary>
        public double AskedAt;

        public double LastSeen => Math.Max(AskedAt, Plain.LastDrawn);
    }

    /// <summary>Read, and waiting for its turn.</summary>
    readonly record struct Arrival(int Round, Entry Entry, Texture Picture, bool IsRelief);

    const int LEAST_RELIEF = 64, READERS = 2, MOST_WAITING = 8, LEFT_AT_ONCE = 20;
    const long USUAL_BYTES = 512L << 20, BYTES_WITHOUT_CARD = 128L << 20;
    /// <summary>Seconds in which a player may well turn around, and seconds after which he has looked around on a new map.</summary>
    const double OUT_OF_SIGHT = 30, ARRIVED = 5;

    static readonly string[] endings = [".jpg", ".png", ".tga"], endingsWithHoles = [".tga", ".png"], reliefEndings = [".png"];

    static readonly Dictionary<Texture, Entry> entries = [];
    static readonly Queue<Entry> wanted = [];
    static readonly ConcurrentQueue<Arrival> arrived = [];
    static readonly ConcurrentDictionary<string, ConcurrentDictionary<string, string>> folders = new();

    // What the pictures that are shown were chosen for; a new round forgets what is still being read.
    static (int Level, Section Settings, Section Ground) shownFor;
    static int round, reading, map;
    static double lookedAt, cameAt, cameBefore;
    static bool hasReleased;

    /// <summary>So many may all together take, but for those that are in sight. Software keeps them in the main memory.</summary>
    public static long MostBytes { get => field >= 0 ? field : GraphicsLevel.IsSlowest ? BYTES_WITHOUT_CARD : USUAL_BYTES; set; } = -1;

    /// <summary>The normal map of a texture: flat while there is none.</summary>
    public static Texture? ReliefOf(Texture? texture) => texture is not null ? entries.GetValueOrDefault(texture)?.Relief : null;

    /// <summary>A model wears this texture.</summary>
    public static void OfModel(Texture? texture) => Add(texture, Use.Model);

    /// <summary>The ground, or what lies over it, is covered with this texture.</summary>
    public static void OfGround(Texture? texture, bool isOverlay) => Add(texture, isOverlay ? Use.Overlay : Use.Ground);

    /// <summary>Files were added or removed: the folders have to be looked through again.</summary>
    public static void ForgetFiles() => folders.Clear();

    /// <summary>How many are shown, and about how many bytes they take.</summary>
    public static (int Count, long Bytes) CacheStats()
    {
        var (count, bytes) = (0, 0L);
        foreach (var entry in entries.Values)
        {
            count += (entry.Fine is null ? 0 : 1) + (entry.FineRelief is null ? 0 : 1);
            bytes += RynTextures.TexBytes(entry.Fine) + RynTextures.TexBytes(entry.FineRelief);
        }
        return (count, bytes);
    }

    /// <summary>In each frame of the world.</summary>
    public static void Tick()
    {
        var settings = Section.Hd("tex");
        var now = (GraphicsLevel.Here, settings, Section.N2("r3"));
        if (now != shownFor)
            BeginRound(now);
        if (map != MapLoader.LoadedMap)
            LeaveGround();
        if (Clock.Unscaled > lookedAt + 1)
            FollowSight();
        // Readers are faster than the frames that take one picture each, and whole pictures fill the memory.
        while (reading < READERS && arrived.Count < MOST_WAITING && wanted.TryDequeue(out var entry))
        {
            // Not what another map had left to read.
            if (!entry.IsWanted)
                continue;
            reading++;
            _ = Read(entry);
        }
        while (arrived.TryDequeue(out var arrival) && !Show(arrival))
            arrival.Picture.Destroy();
    }

    static void Add(Texture? texture, Use use)
    {
        if (texture is null)
            return;
        if (!entries.TryGetValue(texture, out var entry))
        {
            if (!RynTextures.PathOf.TryGetValue(texture, out string? file))
                return;
            entries.Add(texture, entry = new(texture, file, use));
        }
        (entry.Map, entry.AskedAt) = (MapLoader.LoadedMap, Clock.Unscaled);
        Want(entry);
    }

    static void Want(Entry entry)
    {
        // Without the HD tier only the ground gets finer.
        if (entry.IsWanted || shownFor.Level == 0 || entry.Use == Use.Model && !shownFor.Settings.IsOn)
            return;
        entry.IsWanted = true;
        wanted.Enqueue(entry);
    }

    static void BeginRound((int Level, Section Settings, Section Ground) now)
    {
        shownFor = now;
        round++;
        wanted.Clear();
        foreach (var entry in entries.Values)
        {
            Release(entry);
            if (entry.Use == Use.Model ? entry.LastSeen > Clock.Unscaled - OUT_OF_SIGHT : entry.Map == MapLoader.LoadedMap)
                Want(entry);
        }
    }

    /// <summary>When all together take too much, what was out of sight for the longest gives its finer picture back, until it is seen again.</summary>
    static void FollowSight()
    {
        lookedAt = Clock.Unscaled;
        foreach (var entry in entries.Values)
        {
            if (entry.Use == Use.Model && entry.LastSeen > lookedAt - 2)
                Want(entry);
        }
        // Who hurries on keeps what he saw here and on the map before, not that of ten.
        double since = Math.Max(lookedAt - cameAt > ARRIVED ? cameAt : cameBefore, lookedAt - OUT_OF_SIGHT);
        Entry[] unseen = CacheStats().Bytes <= MostBytes ? []
            : [.. entries.Values.Where(entry => entry.Use == Use.Model && (entry.Fine ?? entry.FineRelief) is not null && entry.LastSeen < since).OrderBy(entry => entry.LastSeen).Take(LEFT_AT_ONCE)];
        foreach (var entry in unseen)
            Release(entry);
        // All that can go has gone.
        if (hasReleased && unseen.Length == 0)
            _ = SystemMemory.ReturnFreed();
        hasReleased = unseen.Length > 0;
    }

    /// <summary>The ground of other maps gives its memory back at once; things and people are the same on many of them.</summary>
    static void LeaveGround()
    {
        (map, cameBefore, cameAt) = (MapLoader.LoadedMap, cameAt, Clock.Unscaled);
        foreach (var entry in entries.Values)
        {
            if (entry.Use != Use.Model && entry.Map != map)
                Release(entry);
        }
    }

    static async Task Read(Entry entry)
    {
        int mine = round;
        var (level, settings, ground) = shownFor;
        bool isHigh = level > 1, isGround = entry.Use != Use.Model;
        bool isFiner = settings.IsOn && (isGround ? settings.Is("terrain", true) : settings.Is("objects", true) && IsListed(settings.Texts("only"), entry.File));
        bool wishesColour = isFiner && (!isGround || settings.Is(entry.Use == Use.Overlay ? "terrainL2" : "terrainL1", true));
        int most = isGround ? Size(settings, "terrain", isHigh, 1024) : Size(settings, "max", isHigh, 512);
        int mostRelief = isGround ? most : Math.Max(most / (int)settings.Number("n2Div", 2, 1, 8), LEAST_RELIEF);
        bool hasHoles = entry.File.EndsWith(".tga", StringComparison.OrdinalIgnoreCase), takesR3 = isGround && ground.IsOn && !hasHoles;
        try
        {
            await Worker.Run(() =>
            {
                string folder = Path.GetDirectoryName(entry.File)!, name = Path.GetFileNameWithoutExtension(entry.File), ending = isFiner ? "_hd" : "";
                string[] kinds = hasHoles ? endingsWithHoles : endings;
                var fine = default(Texture);
                if (takesR3 && Load(folder, name + "_r3", endings, most) is { } painted)
                    (fine, ending) = (painted, "_r3");
                else if (wishesColour)
                    fine = Load(folder, name + "_hd", kinds, most);
                if (fine is not null)
                    arrived.Enqueue(new(mine, entry, fine, IsRelief: false));
                if ((isGround || isFiner) && (Load(folder, name + ending + "_n2", reliefEndings, mostRelief) ?? Load(folder, name + "_n2", reliefEndings, mostRelief)) is { } relief)
                    arrived.Enqueue(new(mine, entry, relief, IsRelief: true));
            });
        }
        finally
        {
            reading--;
        }
    }

    static int Size(Section settings, string key, bool isHigh, int high) =>
        (int)(isHigh ? settings.Number(key + "High", high, 64, 2048) : settings.Number(key + "Medium", high / 2, 64, 2048));

    /// <summary>An empty list allows all folders.</summary>
    static bool IsListed(string[] names, string file) =>
        names.Length == 0 || names.Contains(Path.GetFileName(Path.GetDirectoryName(file)), StringComparer.OrdinalIgnoreCase);

    /// <summary>Runs on a worker. Larger pictures are halved until they fit.</summary>
    static Texture? Load(string folder, string name, string[] kinds, int most)
    {
        var files = folders.GetOrAdd(folder, List);
        foreach (string kind in kinds)
        {
            if (!files.TryGetValue(name + kind, out string? path))
                continue;
            if (Texture.FromFile(path, mipmaps: true) is { Width: >= 8 } texture)
            {
                texture = Shrink(texture, most);
                (texture.Name, texture.KeepsPixels) = (name, false);
                return texture;
            }
            // It was reported, and isn't read again at the next change of level.
            files.TryRemove(name + kind, out _);
        }
        return null;
    }

    static ConcurrentDictionary<string, string> List(string folder)
    {
        var files = new ConcurrentDictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        try
        {
            foreach (string file in Directory.EnumerateFiles(folder))
                files.TryAdd(Path.GetFileName(file), file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[HD] no se pudo listar {Path.GetFileName(folder)}: {error.Message}");
        }
        return files;
    }

    internal static Texture Shrink(Texture texture, int most)
    {
        while (texture.Width > most && texture.Height > most && texture.Width % 2 == 0 && texture.Height % 2 == 0)
        {
            var half = new Texture(texture.Width / 2, texture.Height / 2, mipmaps: true);
            byte[] from = texture.Pixels, to = half.Pixels;
            int row = texture.Width * 4;
            for (int i = 0; i < to.Length; i++)
            {
                int pixel = i / 4, at = pixel / half.Width * 2 * row + pixel % half.Width * 8 + i % 4;
                to[i] = (byte)((from[at] + from[at + 4] + from[at + row] + from[at + row + 4] + 2) / 4);
            }
            texture = half;
        }
        return texture;
    }

    /// <summary>False for what nobody waits for any more.</summary>
    static bool Show(in Arrival arrival)
    {
        var (mine, entry, picture, isRelief) = arrival;
        if (mine != round || !entry.IsWanted || !entry.Plain.Alive())
            return false;
        ref var place = ref isRelief ? ref entry.FineRelief : ref entry.Fine;
        place?.Destroy();
        place = picture;
        var shown = isRelief ? entry.Relief : entry.Plain;
        shown.Show(picture);
        // Now, or a turn of the camera would send all at once that come into view.
        shown.SendAhead();
        return true;
    }

    static void Release(Entry entry)
    {
        entry.Plain.Show(null);
        entry.Relief.Show(null);
        entry.Fine?.Destroy();
        entry.FineRelief?.Destroy();
        (entry.Fine, entry.FineRelief, entry.IsWanted) = (null, null, false);
    }

    static Texture Flat()
    {
        var texture = new Texture(1, 1, mipmaps: true) { Name = "flat", Filter = TextureFilter.Trilinear, Anisotropy = 2 };
        ((ReadOnlySpan<byte>)[128, 128, 255, 255]).CopyTo(texture.Pixels);
        return texture;
    }

    static void Reset()
    {
        entries.Clear();
        wanted.Clear();
        arrived.Clear();
        folders.Clear();
        (shownFor, map, lookedAt, cameAt, cameBefore, hasReleased, MostBytes) = (default, -1, 0, 0, 0, false, -1);
        round++;
    }
}

using System.Collections.Concurrent;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Finer pictures and their normal maps, which lie beside the plain ones under names that end in "_hd", "_r3" and "_n2". The plain
/// texture shows them once they are read, so materials and their copies need not know. Workers read the files; one a frame travels
/// to the graphics card.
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
    }

    /// <summary>Read, and waiting for its turn.</summary>
    readonly record struct Arrival(int Round, Entry Entry, Texture? Fine, Texture? Relief);

    const int LEAST_RELIEF = 64, READERS = 2;

    static readonly Dictionary<Texture, Entry> entries = [];
    static readonly Queue<Entry> wanted = [];
    static readonly ConcurrentQueue<Arrival> arrived = [];
    static readonly ConcurrentDictionary<string, Dictionary<string, string>> folders = new();

    // What the pictures that are shown were chosen for; a new round forgets what is still being read.
    static (int Level, Section Settings, Section Ground) shownFor;
    static int round, reading;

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
        var fine = entries.Values.SelectMany(entry => new[] { entry.Fine, entry.FineRelief }).Where(texture => texture.Alive()).ToArray();
        return (fine.Length, fine.Sum(RynTextures.TexBytes));
    }

    /// <summary>In each frame of the world.</summary>
    public static void Tick()
    {
        var settings = Section.Hd("tex");
        var now = (settings.IsOn ? GraphicsLevel.Here : 0, settings, Section.N2("r3"));
        if (now != shownFor)
            BeginRound(now);
        while (reading < READERS && wanted.TryDequeue(out var entry))
        {
            reading++;
            _ = Read(entry);
        }
        if (arrived.TryDequeue(out var arrival))
            Show(arrival);
    }

    static void Add(Texture? texture, Use use)
    {
        if (texture is null || entries.ContainsKey(texture) || !RynTextures.PathOf.TryGetValue(texture, out string? file))
            return;
        var entry = new Entry(texture, file, use);
        entries.Add(texture, entry);
        if (shownFor.Level > 0)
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
            if (now.Level > 0)
                wanted.Enqueue(entry);
        }
    }

    static async Task Read(Entry entry)
    {
        int mine = round;
        var (level, settings, ground) = shownFor;
        bool isHigh = level > 1, isGround = entry.Use != Use.Model;
        bool wishesColour = isGround
            ? settings.Is("terrain", true) && settings.Is(entry.Use == Use.Overlay ? "terrainL2" : "terrainL1", true)
            : settings.Is("objects", true) && IsListed(settings.Texts("only"), entry.File);
        int most = isGround ? Size(settings, "terrain", isHigh, 1024) : Size(settings, "max", isHigh, 512);
        int mostRelief = isGround ? most : Math.Max(most / (int)settings.Number("n2Div", 2, 1, 8), LEAST_RELIEF);
        bool takesR3 = isGround && ground.IsOn;
        try
        {
            var arrival = await Worker.Run(() =>
            {
                string folder = Path.GetDirectoryName(entry.File)!, name = Path.GetFileNameWithoutExtension(entry.File);
                var (fine, ending) = (default(Texture), "_hd");
                if (takesR3 && Load(folder, name + "_r3", most) is { } painted)
                    (fine, ending) = (painted, "_r3");
                else if (wishesColour)
                    fine = Load(folder, name + "_hd", most);
                var relief = wishesColour || fine is not null ? Load(folder, name + ending + "_n2", mostRelief) ?? Load(folder, name + "_n2", mostRelief) : null;
                return new Arrival(mine, entry, fine, relief);
            });
            if (arrival.Fine is not null || arrival.Relief is not null)
                arrived.Enqueue(arrival);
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
    static Texture? Load(string folder, string name, int most)
    {
        var files = folders.GetOrAdd(folder, List);
        string? path = files.GetValueOrDefault(name + ".jpg") ?? files.GetValueOrDefault(name + ".png") ?? files.GetValueOrDefault(name + ".tga");
        if (path is null || Texture.FromFile(path, mipmaps: true) is not { Width: >= 8 } texture)
            return null;
        texture = Shrink(texture, most);
        (texture.Name, texture.KeepsPixels) = (name, false);
        return texture;
    }

    static Dictionary<string, string> List(string folder)
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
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

    static void Show(in Arrival arrival)
    {
        var entry = arrival.Entry;
        if (arrival.Round != round || !entry.Plain.Alive())
        {
            arrival.Fine?.Destroy();
            arrival.Relief?.Destroy();
            return;
        }
        (entry.Fine, entry.FineRelief) = (arrival.Fine, arrival.Relief);
        entry.Plain.Show(entry.Fine);
        entry.Relief.Show(entry.FineRelief);
    }

    static void Release(Entry entry)
    {
        entry.Plain.Show(null);
        entry.Relief.Show(null);
        entry.Fine?.Destroy();
        entry.FineRelief?.Destroy();
        (entry.Fine, entry.FineRelief) = (null, null);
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
        shownFor = default;
        round++;
    }
}

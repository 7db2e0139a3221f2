using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using Orvane.Engine;

namespace Orvane;

/// <summary>Finds the textures and materials of the asset tree by name, and keeps them for the whole run.</summary>
static partial class RynTextures
{
    public enum Blending { Opaque, Cutout, Additive }

    const int OPAQUE_ALPHA = 250;

    static readonly string[] SearchFolders = ["Player", "Item", "Monster", "NPC", "Effect", "Skill", "Object1", "Interface"];

    static readonly ConcurrentDictionary<(string Folder, string Name), (Texture? Texture, bool HasAlpha)> TexCache = [];
    static readonly Dictionary<(string Folder, string Name, Blending Blend), Material> MatCache = [];
    static readonly HashSet<string> Missing = [];
    /// <summary>Files that were no pictures: reading them reported it, and once is enough.</summary>
    static readonly ConcurrentDictionary<string, bool> damaged = [];
    /// <summary>What other threads read before it is needed.</summary>
    static readonly ConcurrentDictionary<(string Folder, string Name), Lazy<Picture>> ahead = [];
    static Dictionary<string, string>? index;

    /// <summary>What a search found; a damaged file is there, but without a texture.</summary>
    readonly record struct Picture(Texture? Texture, bool HasAlpha, string Path, bool IsThere);

    /// <summary>The folder of the model that is being built: its own textures go first.</summary>
    public static string PreferFolder { get; set; } = "";

    /// <summary>The file that each texture came from.</summary>
    public static Dictionary<Texture, string> PathOf { get; } = [];

    [field: MaybeNull]
    public static Texture GrayTex => field.Alive() ? field : field = MakeGray();

    /// <summary>The texture with this file name, whatever its ending and letter case, first in the preferred folder; null when there is none.</summary>
    public static (Texture? Texture, bool HasAlpha) LoadTexture(string name, string root, string? preferFolder = null)
    {
        PrepareIndex(root);
        var key = (preferFolder ?? "", name.ToLowerInvariant());
        if (TexCache.TryGetValue(key, out var known) && known.Texture.Alive())
            return known;

        double start = Clock.RealNow;
        string baseName = Path.GetFileNameWithoutExtension(name);
        var picture = ahead.TryRemove(key, out var read) ? read.Value : Search(name, preferFolder);
        if (!picture.IsThere && Missing.Add(baseName.ToLowerInvariant()))
            Log.Warning($"[Tex] No se encontró la textura '{name}' (buscada como .tga/.jpg/.png, sin distinguir mayúsculas).");
        TexCache[key] = (picture.Texture, picture.HasAlpha);
        if (picture.Texture is not null)
        {
            PathOf[picture.Texture] = picture.Path;
            RynHitch.Note("tex", baseName, (Clock.RealNow - start) * 1000);
        }
        return (picture.Texture, picture.HasAlpha);
    }

    /// <summary>Reads a texture for whoever loads it soon. Usable from any thread once the files are listed.</summary>
    public static void ReadAhead(string name, string preferFolder)
    {
        var key = (preferFolder, name.ToLowerInvariant());
        if (!TexCache.ContainsKey(key))
            _ = ahead.GetOrAdd(key, _ => new(() => Search(name, preferFolder))).Value;
    }

    public static void PrepareIndex(string root) => index ??= BuildIndex(root);

    static Picture Search(string name, string? preferFolder)
    {
        string baseName = Path.GetFileNameWithoutExtension(name);
        string[] endings = Path.GetExtension(name).StartsWith(".t", StringComparison.OrdinalIgnoreCase) ? [".tga", ".jpg", ".png"] : [".jpg", ".tga", ".png"];
        bool isThere = false;
        foreach (string ending in endings)
        {
            if (FindFile(baseName + ending, preferFolder) is not { } path)
                continue;
            isThere = true;
            if (damaged.ContainsKey(path))
                continue;
            if (ReadFile(path) is { Texture: not null } found)
                return new(found.Texture, found.HasAlpha, path, true);
            damaged[path] = true;
        }
        return new(null, false, "", isThere);
    }

    /// <summary>One image file, outside of all that is kept. Only TGA files tell whether they have transparent parts.</summary>
    public static (Texture? Texture, bool HasAlpha) ReadFile(string? path)
    {
        if (string.IsNullOrEmpty(path) || Texture.FromFile(path, mipmaps: true) is not { } texture)
            return default;
        texture.Name = Path.GetFileNameWithoutExtension(path);
        texture.Filter = TextureFilter.Trilinear;
        texture.Anisotropy = 16;
        texture.KeepsPixels = false;
        bool isTga = path.EndsWith(".tga", StringComparison.OrdinalIgnoreCase);
        return (texture, isTga && HasTransparency(texture));
    }

    /// <summary>The shared material of a model's texture.</summary>
    public static Material MaterialFor(string name, string root, bool additive)
    {
        var (texture, hasAlpha) = LoadTexture(name, root, PreferFolder);
        var blend = additive ? Blending.Additive : hasAlpha ? Blending.Cutout : Blending.Opaque;
        var key = (PreferFolder, name.ToLowerInvariant(), blend);
        if (MatCache.TryGetValue(key, out var known) && known.Alive())
            return known;

        var material = Create(texture, blend);
        material.Name = Path.GetFileNameWithoutExtension(name);
        MatCache[key] = material;
        RynHitch.Note("material nuevo", name, 0);
        Describe(material, texture, PreferFolder, blend);
        return material;
    }

    /// <summary>Tells the shader what it lights: by the folder of the texture, or of the model where it has none.</summary>
    public static void Describe(Material material, Texture? texture, string modelFolder, Blending blend)
    {
        FineTextures.OfModel(texture);
        material.Set("_ReliefTex", FineTextures.ReliefOf(texture));
        string folder = texture is not null && PathOf.TryGetValue(texture, out string? file) ? Path.GetDirectoryName(file)! : modelFolder;
        string name = texture?.Name ?? "";
        int kind = blend != Blending.Additive ? LitClassOf(Path.GetFileName(folder)) : Section.OfMap("water").Texts("textures", "ston02").Contains(name, StringComparer.OrdinalIgnoreCase) ? 4 : 0;
        material.Set("_LitClass", kind);
        // Leaves and twigs are what has holes, but for maps that name what sways.
        var sway = Section.OfMap("sway");
        material.Set("_Sways", kind == 1 && (sway.Number("amount", 0) > 0 ? BeginsWithOne(name, sway.Texts("textures", "stree")) : blend == Blending.Cutout) ? 1 : 0);
        material.Set("_Icy", blend != Blending.Additive && BeginsWithOne(name, Section.OfMap("iceFx").Texts("prefixes", "ice", "devgateice")) ? 1 : 0);
    }

    static bool BeginsWithOne(string name, string[] beginnings) => Array.Exists(beginnings, one => name.StartsWith(one, StringComparison.OrdinalIgnoreCase));

    /// <summary>1 for things, 2 for monsters and people, 3 for players and what they wear, 0 for all else.</summary>
    static int LitClassOf(string folder) => folder.ToLowerInvariant() switch
    {
        "player" or "item" => 3,
        "monster" or "npc" => 2,
        var name when name.StartsWith("object", StringComparison.Ordinal) => 1,
        _ => 0,
    };

    /// <summary>A material of one's own. Without a texture it is grey, or invisible when it only adds.</summary>
    public static Material Create(Texture? texture, Blending blend)
    {
        var material = new Material(Shader.Find("RynMobile/Object") ?? Shader.Find("Standard"));
        if (blend == Blending.Cutout)
        {
            material.Set("_AlphaTest", 1);
            material.Set(Material.CULL, 0);
            material.Queue = 2450;
        }
        else if (blend == Blending.Additive)
        {
            material.Set(Material.SOURCE_BLEND, Blend.ONE);
            material.Set(Material.TARGET_BLEND, Blend.ONE);
            material.Set(Material.WRITES_DEPTH, 0);
            material.Set(Material.CULL, 0);
            material.Queue = 3000;
        }
        material.MainTexture = texture ?? (blend == Blending.Additive ? Texture.Black : GrayTex);
        return material;
    }

    public static bool IsPlaceholder(Texture? texture) => texture is null || texture == Texture.Black || texture == GrayTex;

    /// <summary>How many textures are kept, and about how many bytes they take.</summary>
    public static (int Count, long Bytes) CacheStats()
    {
        int count = 0;
        long bytes = 0;
        foreach (var (texture, _) in TexCache.Values)
        {
            if (!texture.Alive())
                continue;
            count++;
            bytes += TexBytes(texture);
        }
        return (count, bytes);
    }

    public static long TexBytes(Texture? texture) =>
        texture.Alive() ? (long)(texture.Width * texture.Height * (texture.IsSingleChannel ? 1 : 4) * (texture.HasMipmaps ? 1.33 : 1)) : 0;

    public static void Reset()
    {
        TexCache.Clear();
        MatCache.Clear();
        PathOf.Clear();
        Missing.Clear();
        damaged.Clear();
        ahead.Clear();
        index = null;
        PreferFolder = "";
    }

    static string? FindFile(string file, string? preferFolder)
    {
        if (!string.IsNullOrEmpty(preferFolder) && Path.Combine(preferFolder, file) is var own && File.Exists(own))
            return own;
        return index!.GetValueOrDefault(file.ToLowerInvariant());
    }

    /// <summary>The files of the search folders by their names in lower case; of equal names the first one counts.</summary>
    static Dictionary<string, string> BuildIndex(string root)
    {
        var found = new Dictionary<string, string>();
        var folders = SearchFolders.Select(folder => Path.Combine(root, folder));
        if (Directory.Exists(root))
            folders = folders.Concat(Directory.GetDirectories(root, "Object*").Order(StringComparer.Ordinal));
        foreach (string file in folders.Where(Directory.Exists).SelectMany(Directory.EnumerateFiles))
            found.TryAdd(Path.GetFileName(file).ToLowerInvariant(), file);
        return found;
    }

    static bool HasTransparency(Texture texture)
    {
        if (texture.IsSingleChannel)
            return false;
        var pixels = texture.Pixels;
        for (int i = 3; i < pixels.Length; i += 4)
        {
            if (pixels[i] < OPAQUE_ALPHA)
                return true;
        }
        return false;
    }

    static Texture MakeGray()
    {
        var gray = new Texture(1, 1) { Name = "gray" };
        ((ReadOnlySpan<byte>)[115, 115, 115, 255]).CopyTo(gray.Pixels);
        return gray;
    }
}

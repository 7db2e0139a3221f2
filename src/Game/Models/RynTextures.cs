using System.Diagnostics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Finds and keeps the textures and materials of the asset tree.</summary>
static partial class RynTextures
{
    static readonly string[] SearchFolders = ["Player", "Item", "Monster", "NPC", "Effect", "Skill", "Object1", "Interface"];
    static readonly string[] tgaFirst = [".tga", ".jpg", ".png"], jpgFirst = [".jpg", ".tga", ".png"];

    static readonly Dictionary<string, (Texture? Texture, bool HasAlpha)> TexCache = [];
    static readonly HashSet<string> Missing = [];

    // By file name. The first folder that has a name keeps it.
    static Dictionary<string, string>? index;

    /// <summary>The file that each texture was read from.</summary>
    public static Dictionary<Texture, string> PathOf { get; } = [];

    /// <summary>The texture with this file name, whatever its ending, first in the preferred folder; null when there is none.</summary>
    public static (Texture? Texture, bool HasAlpha) LoadTexture(string name, string root, string? preferFolder = null)
    {
        string key = $"{preferFolder}|{name.ToLowerInvariant()}";
        if (TexCache.TryGetValue(key, out var known) && known.Texture.Alive())
            return known;

        long start = Stopwatch.GetTimestamp();
        string baseName = Path.GetFileNameWithoutExtension(name);
        var found = Find(baseName, Path.GetExtension(name), root, preferFolder);
        if (found.Texture is not null)
            RynHitch.Note("tex", baseName, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        else if (Missing.Add(baseName.ToLowerInvariant()))
            Log.Warning($"[Tex] No se encontró la textura '{name}' (buscada como .tga/.jpg/.png, sin distinguir mayúsculas).");
        return TexCache[key] = found;
    }

    /// <summary>Reads one picture without looking for it or keeping it.</summary>
    public static (Texture? Texture, bool HasAlpha) ReadFile(string? path)
    {
        if (!File.Exists(path) || Texture.FromFile(path, mipmaps: true) is not { } texture)
            return (null, false);
        texture.Wrap = TextureWrap.Repeat;
        texture.Filter = TextureFilter.Trilinear;
        texture.Anisotropy = 16;

        // Only TGA pictures count as see-through, whatever others hold.
        bool hasAlpha = path.EndsWith(".tga", StringComparison.OrdinalIgnoreCase) && HasHoles(texture);
        return (texture, hasAlpha);
    }

    /// <summary>How many textures are kept, and how large they are.</summary>
    public static (int Count, long Bytes) CacheStats()
    {
        var kept = TexCache.Values.Where(entry => entry.Texture.Alive()).Select(entry => entry.Texture!).ToList();
        return (kept.Count, kept.Sum(TexBytes));
    }

    /// <summary>What a texture takes, its smaller copies included.</summary>
    public static long TexBytes(Texture? texture) =>
        texture.Alive() ? (long)(texture.Width * texture.Height * (texture.IsSingleChannel ? 1 : 4) * (texture.HasMipmaps ? 1.33 : 1)) : 0;

    public static void Reset()
    {
        TexCache.Clear();
        Missing.Clear();
        PathOf.Clear();
        index = null;
    }

    static (Texture? Texture, bool HasAlpha) Find(string baseName, string extension, string root, string? preferFolder)
    {
        index ??= BuildIndex(root);
        foreach (string ending in extension.StartsWith(".t", StringComparison.OrdinalIgnoreCase) ? tgaFirst : jpgFirst)
        {
            string file = baseName + ending;
            string? path = preferFolder is null ? null : AssetPaths.Find(Path.Combine(preferFolder, file));
            path ??= index.GetValueOrDefault(file);
            if (path is null || ReadFile(path) is not { Texture: { } texture } found)
                continue;
            PathOf[texture] = path;
            return found;
        }
        return (null, false);
    }

    static Dictionary<string, string> BuildIndex(string root)
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (!Directory.Exists(root))
            return found;
        var folders = SearchFolders.Select(folder => Path.Combine(root, folder)).Where(Directory.Exists);
        foreach (string folder in folders.Concat(Directory.EnumerateDirectories(root, "Object*").Order()))
        {
            foreach (string path in Directory.EnumerateFiles(folder))
                found.TryAdd(Path.GetFileName(path), path);
        }
        return found;
    }

    static bool HasHoles(Texture texture)
    {
        byte[] pixels = texture.Pixels;
        for (int alpha = 3; alpha < pixels.Length; alpha += 4)
        {
            if (pixels[alpha] < 250)
                return true;
        }
        return false;
    }
}

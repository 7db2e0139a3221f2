using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Finds files whose names may differ from the wanted one in letter case. Answers are remembered. Usable from any thread.</summary>
public static class AssetPaths
{
    static readonly ConcurrentDictionary<string, string?> answers = new(StringComparer.Ordinal);
    static readonly ConcurrentDictionary<string, Dictionary<string, string>> folders = new(StringComparer.Ordinal);

    /// <summary>The path as it is on disk, exactly or without regard to case; null when there is no such file.</summary>
    public static string? Find(string path)
    {
        if (answers.TryGetValue(path, out string? known))
            return known;
        string? found = File.Exists(path) ? path : FindEntry(Path.GetFullPath(path.Replace('\\', '/')));
        return answers[path] = File.Exists(found) ? found : null;
    }

    /// <summary>As above, for names that come from files or the net: null when the name would lead out of the folder.</summary>
    public static string? Find(string folder, string name)
    {
        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name.Replace('\\', '/')));
        return path.StartsWith(root, StringComparison.Ordinal) ? Find(path) : null;
    }

    /// <summary>To be called after files were added or removed.</summary>
    public static void Forget()
    {
        answers.Clear();
        folders.Clear();
    }

    /// <summary>A file or folder, looked up in its folder, which may itself be written differently.</summary>
    static string? FindEntry(string path)
    {
        if (Path.GetDirectoryName(path) is not { } above)
            return path;
        string? folder = Directory.Exists(above) ? above : FindEntry(above);
        return folder is null ? null : folders.GetOrAdd(folder, List).GetValueOrDefault(Path.GetFileName(path));
    }

    static Dictionary<string, string> List(string folder)
    {
        var entries = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (!Directory.Exists(folder))
            return entries;
        // Where two names differ in case only, the same one wins on every system.
        foreach (string entry in Directory.EnumerateFileSystemEntries(folder).Order(StringComparer.Ordinal))
            entries.TryAdd(Path.GetFileName(entry), entry);
        return entries;
    }
}

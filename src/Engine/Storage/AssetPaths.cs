using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Finds files whose names may differ from the wanted one in letter case. What was found is remembered; what is missing may still come. Usable from any thread.</summary>
public static class AssetPaths
{
    /// <summary>What stood in a folder when it was last written to.</summary>
    readonly record struct Listing(DateTime Written, Dictionary<string, string> Entries);

    static readonly ConcurrentDictionary<string, string> answers = new(StringComparer.Ordinal);
    static readonly ConcurrentDictionary<string, Listing> folders = new(StringComparer.Ordinal);

    /// <summary>The path as it is on disk, exactly or without regard to case; null when there is no such file.</summary>
    public static string? Find(string path)
    {
        if (answers.TryGetValue(path, out string? known))
            return known;
        string? found = File.Exists(path) ? path : FindEntry(Path.GetFullPath(path.Replace('\\', '/')));
        return File.Exists(found) ? answers[path] = found : null;
    }

    /// <summary>As above, for names that come from files or the net: null when the name would lead out of the folder.</summary>
    public static string? Find(string folder, string name)
    {
        // No file has such a name, and looking for it throws.
        if (name.Contains('\0'))
            return null;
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
        return folder is null ? null : EntriesOf(folder).GetValueOrDefault(Path.GetFileName(path));
    }

    static Dictionary<string, string> EntriesOf(string folder)
    {
        var written = Directory.GetLastWriteTimeUtc(folder);
        if (!folders.TryGetValue(folder, out var known) || known.Written != written)
            folders[folder] = known = new(written, List(folder));
        return known.Entries;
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

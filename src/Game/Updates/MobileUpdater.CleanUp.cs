/*
 * Deletes tool-only files below the default assets folder, as told by extension or folder name.
 * CleanEditorOnlyAsync checks the conditions, builds the set of listed paths and hands the walk to
 * a worker; CleanEditorOnly deletes the files, then DeleteEmptyFolders removes the marked folders
 * left empty. The worker fills one CleanCount, which is read only after the await. The version is
 * stored in the preferences only after a run without errors, so a run with errors is repeated at a
 * later call.
 */
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    const string PrefCleanEO = "zk.upd.cleanEO";
    const int CleanEOVersion = 1;

    sealed class CleanCount
    {
        public int Deleted, Errors;
        public long Freed;

        public void Failed(string what, Exception error)
        {
            // The sixth failure and later ones are counted but not logged, so a locked folder
            // cannot flood the log.
            if (++Errors <= 5)
                Log.Warning(what + error.Message);
        }
    }

    /// <summary>Once per installation: removes files that only the tools used, but none that the list names.</summary>
    async Task CleanEditorOnlyAsync(List<Entry> list)
    {
        if (!UiConfig.UpdCleanEditorOnly)
        {
            Log.Info("[Updater] limpieza editor_only apagada por config (updater.cleanEditorOnly=false)");
            return;
        }

        // Never in a folder that the player named: it may hold work of their own.
        string root = assetsRoot;
        // A short list would protect too few files, and a very short root may be a system folder.
        // These returns store nothing, so a later call checks again.
        if (Preferences.GetInt(PrefCleanEO) >= CleanEOVersion || list.Count < 1000 || root.Length < 12 ||
            !ClientConfig.UsesDefaultAssetsRoot || !Directory.Exists(Path.Combine(root, "Local")))
            return;

        // Relative gives lower-case paths and the set compares exactly, so a listed "Art/A.FBX"
        // has to be held as "art/a.fbx".
        var keep = list.Select(entry => entry.Path.ToLowerInvariant()).ToHashSet(StringComparer.Ordinal);
        var count = new CleanCount();
        await Worker.Run(() => CleanEditorOnly(root, keep, count));
        Log.Info(string.Format(Cultures.Player, "[Updater] limpieza editor_only: {0} archivos, {1:F0} MB liberados, {2} errores",
            count.Deleted, count.Freed / 1048576.0, count.Errors));
        if (count.Errors == 0)
        {
            Preferences.Set(PrefCleanEO, CleanEOVersion);
            Preferences.Save();
        }
    }

    static void CleanEditorOnly(string root, HashSet<string> keep, CleanCount count)
    {
        const string FAILED = "[Updater] limpieza editor_only: ";
        try
        {
            var folder = new DirectoryInfo(Path.TrimEndingDirectorySeparator(Path.GetFullPath(root)));
            foreach (var file in folder.EnumerateFiles("*", SearchOption.AllDirectories))
            {
                string relative = Relative(folder, file);
                if (!IsEditorOnly(relative) || keep.Contains(relative))
                    continue;
                try
                {
                    // Read before the deletion, while there is still a file to measure.
                    long length = file.Length;
                    // Windows refuses to delete a read-only file.
                    file.IsReadOnly = false;
                    file.Delete();
                    count.Deleted++;
                    count.Freed += length;
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    count.Failed(FAILED, error);
                }
            }
            DeleteEmptyFolders(folder, count);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A failure of the walk itself ends it, and counting it keeps the version from being
            // stored.
            count.Errors++;
            Log.Warning(FAILED + error.Message);
        }
    }

    static void DeleteEmptyFolders(DirectoryInfo root, CleanCount count)
    {
        // The deeper ones first, so that their parents are empty afterwards.
        var folders = root.EnumerateDirectories("*", SearchOption.AllDirectories)
            .Where(folder => Relative(root, folder).Split('/').Any(IsEditorOnlyDirName))
            .OrderByDescending(folder => folder.FullName.Length).ToList();
        // A child's full path is longer than its parent's, so the order by length is enough. A
        // folder that still holds a listed file, or one that could not be deleted, stays.
        foreach (var folder in folders)
        {
            try
            {
                if (folder.Exists && !folder.EnumerateFileSystemInfos().Any())
                    folder.Delete();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                count.Failed("[Updater] limpieza editor_only (carpeta): ", error);
            }
        }
    }

    static string Relative(DirectoryInfo root, FileSystemInfo item) =>
        Path.GetRelativePath(root.FullName, item.FullName).Replace('\\', '/').ToLowerInvariant();

    /// <summary>The path is relative and in lower case.</summary>
    internal static bool IsEditorOnly(string rel) =>
        rel.EndsWith(".fbx", StringComparison.Ordinal) || rel.EndsWith(".lnk", StringComparison.Ordinal) ||
        rel.Split('/').SkipLast(1).Any(IsEditorOnlyDirName);

    /// <summary>
    /// The name must be in lower case. IsEditorOnly passes folder names alone: "a/_fbx_x/b.png"
    /// matches, "a/_fbx_b.png" does not.
    /// </summary>
    static bool IsEditorOnlyDirName(string n) => n.StartsWith("_fbx_", StringComparison.Ordinal) || n == "__fbxlinks__";
}

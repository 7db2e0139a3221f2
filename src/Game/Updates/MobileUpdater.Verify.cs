/*
 * Compares the files on disk with the asset list and gives back the entries that must be
 * downloaded. Verify reloads the saved table, resets the counters for the launcher screen and
 * hands the work to VerifyCore. That goes from cheap to costly: presence and size first, then the
 * remembered row, then a hash of the whole file. What the hashes show goes back into the table, so
 * the next check is quicker.
 */
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    /// <summary>The files that are missing or wrong, in the order of the list. Runs on a worker.</summary>
    List<Entry> Verify(List<Entry> list)
    {
        double start = Engine.Clock.RealNow;
        state = LoadState();
        totalCount = list.Count;
        checkedCount = 0;
        var need = VerifyCore(assetsRoot, list, state, () => checkedCount++, SaveState, out int onDisk, out int hashed);
        Log.Info(string.Format(Cultures.Player, "[Updater] verificados {0} ({1} en disco, {2} hasheados) en {3:F1} s -> faltan {4}",
            list.Count, onDisk, hashed, Engine.Clock.RealNow - start, need.Count));
        return need;
    }

    /// <summary>Reads a file only when its size is right and no row vouches for it.</summary>
    internal static List<Entry> VerifyCore(string root, List<Entry> list, Dictionary<string, StateRow> state,
        Action? tick, Action<Dictionary<string, StateRow>>? save, out int onDisk, out int hashed)
    {
        // One listing up front serves all lookups below; sizes and times come from it.
        var (exact, anyCase) = ListFiles(root);
        var need = new List<Entry>();
        bool changed = false;
        onDisk = anyCase.Count;
        hashed = 0;

        foreach (var entry in list)
        {
            tick?.Invoke();
            string key = entry.Path.ToLowerInvariant();

            // Where two names differ only in case, the exact one is meant.
            if (!exact.TryGetValue(entry.Path, out var file) && !anyCase.TryGetValue(key, out file) || file.Length != entry.Size)
            {
                // A different length already proves the file wrong, so it is not hashed.
                need.Add(entry);
                continue;
            }

            // The time is taken before hashing. If the file is written meanwhile, the row keeps
            // the old time and will not vouch for it later.
            long ticks = file.LastWriteTimeUtc.Ticks;
            // The row's MD5 must also match the list: a new version of equal size has another MD5
            // there and leads to a hash.
            if (state.TryGetValue(key, out var row) && row.Size == file.Length && row.Ticks == ticks && SameMd5(row.Md5, entry.Md5))
                continue;

            hashed++;
            string digest;
            try
            {
                digest = HashFile(file.FullName);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // A file that cannot be read counts as missing, and the check goes on with the
                // others.
                need.Add(entry);
                continue;
            }

            if (SameMd5(digest, entry.Md5))
            {
                state[key] = new(file.Length, ticks, digest);
            }
            else
            {
                state.Remove(key);
                need.Add(entry);
            }
            changed = true;
            // Saving along the way keeps the work of a long check that is cut short: with 5000
            // files to hash, rows are saved after 2000 and after 4000.
            if (hashed % 2000 == 0)
                save?.Invoke(state);
        }

        if (changed)
            save?.Invoke(state);
        return need;
    }

    /// <summary>All files below the root by their relative path, as it is and in lower case.</summary>
    static (Dictionary<string, FileInfo> Exact, Dictionary<string, FileInfo> AnyCase) ListFiles(string root)
    {
        var exact = new Dictionary<string, FileInfo>(StringComparer.Ordinal);
        var anyCase = new Dictionary<string, FileInfo>(StringComparer.Ordinal);
        if (!Directory.Exists(root))
            return (exact, anyCase);

        var folder = new DirectoryInfo(root);
        foreach (var file in folder.EnumerateFiles("*", SearchOption.AllDirectories))
        {
            // The list's paths use forward slashes, so backslashes are replaced to let the keys
            // match on Windows too.
            string relative = Path.GetRelativePath(folder.FullName, file.FullName).Replace('\\', '/');
            exact[relative] = file;
            // Names that differ only in case share one key here and the last one listed stays, so
            // this table can be smaller than the exact one.
            anyCase[relative.ToLowerInvariant()] = file;
        }
        return (exact, anyCase);
    }
}

/*
 * Remembers the MD5 of files already proven, so that a later check need not read them again.
 * Verify loads the table from a tab-separated file, and Remember adds rows as files are put in
 * place. Saving rewrites the whole table. An error in reading or writing is logged and not thrown,
 * as a lost row costs just one more hash.
 */
using System.Globalization;
using System.Text;
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    /// <summary>A file that had this MD5 when it had this length and this time of writing (UTC ticks).</summary>
    internal readonly record struct StateRow(long Size, long Ticks, string Md5);

    // By the path in lower case.
    Dictionary<string, StateRow> state = [];
    /// <summary>
    /// Guards the table while Remember is called. Verify uses the table without this lock, so the
    /// two must not overlap.
    /// </summary>
    readonly Lock stateLock = new();

    string StatePath => Path.Combine(dataDir, "updater", "state.tsv");

    Dictionary<string, StateRow> LoadState() => ReadState(StatePath);
    void SaveState(Dictionary<string, StateRow> rows) => WriteState(StatePath, rows);

    /// <summary>Notes a file that was just proven and put in its place.</summary>
    void Remember(string path, StateRow row, ref int sinceSave, int saveEvery)
    {
        // The lock covers the caller's counter and the save as well: WriteState walks the
        // dictionary, which must not change meanwhile.
        lock (stateLock)
        {
            state[path.ToLowerInvariant()] = row;
            // With saveEvery at 50, the fiftieth call writes the file. Rows noted after that stay
            // in memory until the next save.
            if (++sinceSave < saveEvery)
                return;
            sinceSave = 0;
            SaveState(state);
        }
    }

    internal static Dictionary<string, StateRow> ReadState(string path)
    {
        var rows = new Dictionary<string, StateRow>(StringComparer.Ordinal);
        try
        {
            if (!File.Exists(path))
                return rows;
            foreach (string line in File.ReadLines(path))
            {
                var fields = line.Split('\t');
                // A line with too few fields or a bad number is skipped, and its file is simply
                // hashed again. If a path appears twice, the later line wins.
                if (fields.Length >= 4 &&
                    long.TryParse(fields[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long size) &&
                    long.TryParse(fields[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long ticks))
                    rows[fields[0]] = new(size, ticks, fields[3]);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("[Updater] estado: " + error.Message);
        }
        // After an error halfway, the rows read so far are still returned.
        return rows;
    }

    internal static void WriteState(string path, Dictionary<string, StateRow> rows)
    {
        var text = new StringBuilder(rows.Count * 64);
        foreach (var (key, row) in rows)
            text.Append(key).Append('\t').Append(row.Size).Append('\t').Append(row.Ticks).Append('\t').Append(row.Md5).Append('\n');
        try
        {
            SafeFile.Write(path, Encoding.UTF8.GetBytes(text.ToString()));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("[Updater] guardar estado: " + error.Message);
        }
    }
}

using System.Globalization;
using System.Net.Http;
using System.Security.Cryptography;
using System.Text;
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    const long LARGEST_FILE = 1L << 40;

    /// <summary>One published file; the path is relative to the assets root, with "/".</summary>
    internal readonly record struct Entry(string Md5, long Size, string Path);

    /// <summary>The published files, from the local copy when it is the right one. Null when the list is not to be had.</summary>
    async Task<List<Entry>?> FetchAssetList(AssetsInfo a)
    {
        try
        {
            string copy = Path.Combine(dataDir, "updater", "assets.tsv");
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            byte[]? bytes = File.Exists(copy) ? await File.ReadAllBytesAsync(copy) : null;
            if (bytes is null || !SameMd5(Md5Hex(bytes), a.md5))
            {
                Show(UpdatePhase.Busy, "Bajando la lista de archivos...", "", -1);
                bytes = await Web.GetBytes(baseUrl + a.list, seconds: 60);
                if (!SameMd5(Md5Hex(bytes), a.md5))
                    throw new InvalidDataException("md5 de la lista no coincide");
                SafeFile.Write(copy, bytes);
            }
            return ParseAssetList(Encoding.UTF8.GetString(bytes), a.count);
        }
        catch (Exception error) when (error is HttpRequestException or IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning("[Updater] lista: " + error.Message);
            return null;
        }
    }

    /// <summary>MD5, size and path, separated by tabs; lines that don't fit, or with a size that no file has, are skipped.</summary>
    internal static List<Entry> ParseAssetList(string text, int countHint = 0)
    {
        var list = new List<Entry>(Maths.Clamp(countHint, 0, 1_000_000));
        foreach (var line in text.AsSpan().TrimStart('\uFEFF').EnumerateLines())
        {
            var fields = line.ToString().Split('\t');
            if (fields.Length >= 3 && long.TryParse(fields[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long size) && size is >= 0 and <= LARGEST_FILE)
                list.Add(new(fields[0], size, fields[2]));
        }
        return list;
    }

    internal static string Md5Hex(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <summary>The MD5 of a file's content; fails when it cannot be read.</summary>
    internal static string HashFile(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 1 << 20, FileOptions.SequentialScan);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    internal static bool SameMd5(string a, string? b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    /// <summary>A size for players: "12,3 MB" or "1,25 GB".</summary>
    internal static string Mb(long bytes) => bytes < 1L << 30
        ? (bytes / 1048576.0).ToString("F1", Cultures.Player) + " MB"
        : (bytes / 1073741824.0).ToString("F2", Cultures.Player) + " GB";
}

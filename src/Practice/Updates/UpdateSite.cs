using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>How the update server treats a request for the rest of a file.</summary>
public enum RangeAnswer { Honoured, Ignored, Refused }

/// <summary>What the update server offers: a manifest, the files of the game one by one and as a pack, the configuration, the app.</summary>
public sealed partial class UpdateSite
{
    readonly SortedDictionary<string, byte[]> assets = new(StringComparer.Ordinal);
    readonly Dictionary<string, byte[]> served = new(StringComparer.Ordinal);

    /// <summary>The offered app; 0 offers none.</summary>
    public int AppVersion { get; set; }
    public int OldestAppVersion { get; set; }
    public bool HasPack { get; set; } = true;

    /// <summary>The remote configuration; empty for none.</summary>
    public string Configuration { get; set; } = "";

    public RangeAnswer Range { get; set; }
    /// <summary>0 is as fast as it goes.</summary>
    public int BytesPerSecond { get; set; }
    /// <summary>The line breaks after so many bytes of each file.</summary>
    public int CutAfter { get; set; } = int.MaxValue;
    /// <summary>Files whose path ends so arrive with a changed byte.</summary>
    public string? Damaged { get; set; }

    /// <summary>Offers these files from now on. Without a call there is no manifest at all.</summary>
    public void Publish(IEnumerable<KeyValuePair<string, byte[]>> files)
    {
        assets.Clear();
        foreach (var (path, content) in files)
            assets[path] = content;
        Rebuild();
    }

    /// <summary>Offers all files of a folder.</summary>
    public void Publish(string folder) => Publish(Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Select(file => KeyValuePair.Create(Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllBytes(file))));

    /// <summary>The content behind an address, or null.</summary>
    public byte[]? Find(string path)
    {
        byte[]? content = path.StartsWith("assets/", StringComparison.Ordinal) ? assets.GetValueOrDefault(path["assets/".Length..]) : served.GetValueOrDefault(path);
        if (content is not { Length: > 0 } || Damaged is null || !path.EndsWith(Damaged, StringComparison.Ordinal))
            return content;
        content = [.. content];
        content[^1] ^= 0xFF;
        return content;
    }

    void Rebuild()
    {
        served.Clear();
        byte[] list = Encoding.UTF8.GetBytes(string.Concat(assets.Select(file => $"{Md5(file.Value)}\t{file.Value.Length}\t{file.Key}\n")));
        string listName = $"lists/{Md5(list)}.tsv";
        served[listName] = list;

        byte[] pack = HasPack ? Pack() : [];
        if (HasPack)
            served["packs/assets.zip"] = pack;
        byte[] configuration = Encoding.UTF8.GetBytes(Configuration);
        if (Configuration.Length > 0)
            served["ui_config.json"] = configuration;
        byte[] app = Encoding.ASCII.GetBytes($"This stands for the app package {AppVersion}.");
        if (AppVersion > 0)
            served["app/orvane.apk"] = app;

        served["manifest.json"] = JsonSerializer.SerializeToUtf8Bytes(new
        {
            format = 1,
            published = "práctica",
            app = AppVersion == 0 ? null : new { versionCode = AppVersion, versionName = $"0.{AppVersion}", apk = "app/orvane.apk", size = app.Length, md5 = Md5(app), minVersionCode = OldestAppVersion },
            assets = new
            {
                list = listName,
                md5 = Md5(list),
                count = assets.Count,
                totalSize = assets.Values.Sum(file => (long)file.Length),
                baseUrl = "assets/",
                pack = HasPack ? new { file = "packs/assets.zip", md5 = Md5(pack), size = pack.Length, list = listName, count = assets.Count, rawSize = assets.Values.Sum(file => (long)file.Length) } : null,
            },
            uiConfig = Configuration.Length == 0 ? null : new { file = "ui_config.json", md5 = Md5(configuration), size = configuration.Length },
        });
    }

    /// <summary>One ZIP file. Clients read it front to back, which works because a stream that can seek gets all sizes in front of the data.</summary>
    byte[] Pack()
    {
        var stream = new MemoryStream();
        using (var pack = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            foreach (var (path, content) in assets)
            {
                using var entry = pack.CreateEntry(path, CompressionLevel.Fastest).Open();
                entry.Write(content);
            }
        }
        return stream.ToArray();
    }

    static string Md5(byte[] content) => Convert.ToHexStringLower(MD5.HashData(content));
}

using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Where this client finds its assets, its servers and its updates: first "rynmobile.cfg" in the data folder,
/// then the stored preferences "zk.*", then what the client was built with.
/// </summary>
static class ClientConfig
{
    static Dictionary<string, string>? loaded;
    static string? assetsRoot;

    public static string ConfigFilePath => DataFolder.PathOf("rynmobile.cfg");

    /// <summary>The root of the converted asset tree.</summary>
    public static string AssetsRoot
    {
        get
        {
            if (assetsRoot is null)
            {
                assetsRoot = Path.GetFullPath(Get("assets") ?? DataFolder.PathOf("ConvertedAssets"));
                Log.Info($"[Config] ConvertedAssets = {assetsRoot} (existe: {Directory.Exists(assetsRoot)})");
            }
            return assetsRoot;
        }
    }

    /// <summary>The player has named no folder of their own for the assets.</summary>
    public static bool UsesDefaultAssetsRoot => Get("assets") is null;

    /// <summary>Null when updates are switched off; otherwise it ends in "/".</summary>
    public static string? UpdateUrl
    {
        get
        {
            string url = Get("update") ?? OperatorSettings.Get("update");
            if (url == "0" || url.Equals("off", StringComparison.OrdinalIgnoreCase))
                return null;
            return url.EndsWith('/') ? url : url + "/";
        }
    }

    /// <summary>The address of the WebSocket proxy. It ends in "/ws", which callers replace.</summary>
    public static string ProxyUrl(string sceneDefault = "")
    {
        if (Get("proxy") is { } configured)
            return configured;
        bool isUnset = sceneDefault.Length == 0 || sceneDefault.Contains("localhost");
        return isUnset ? OperatorSettings.Get("proxy") : sceneDefault;
    }

    /// <summary>The value of a key in lower case, or null.</summary>
    public static string? Get(string key)
    {
        loaded ??= Load();
        if (loaded.TryGetValue(key, out string? value) && value.Length > 0)
            return value;
        string stored = Preferences.GetText("zk." + key);
        return stored.Length > 0 ? stored : null;
    }

    public static void SetProxy(string? url)
    {
        Preferences.Set("zk.proxy", url ?? "");
        Preferences.Save();
        loaded = null;
    }

    public static void Reset()
    {
        loaded = null;
        assetsRoot = null;
    }

    static Dictionary<string, string> Load()
    {
        var entries = new Dictionary<string, string>();
        try
        {
            if (File.Exists(ConfigFilePath))
            {
                using var file = File.OpenText(ConfigFilePath);
                ConfigLines.Read(file, entries);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Config] no se pudo leer {ConfigFilePath}: {error.Message}");
        }
        return entries;
    }
}

using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The values that the servers' side can change without a new client. Each has a built-in default;
/// one JSON document, cached from the run before or freshly downloaded, overrides them.
/// </summary>
static partial class UiConfig
{
    static readonly string[] KnownRoot =
    [
        "format", "comment", "_comment", "hud", "chat", "npcBubbleStyle", "npcBubbles", "notices", "news", "ui",
        "gfx", "camera", "net", "updater", "help", "events", "jewels", "monsterClones", "start", "combat",
    ];

    /// <summary>Counts the documents applied. Who derives something from the values rebuilds it when this differs.</summary>
    public static int Version { get; private set; }

    /// <summary>"embebido", "caché" or "servidor".</summary>
    public static string Source { get; private set; } = "";

    /// <summary>The digest of the document in use; empty without one.</summary>
    public static string CurrentMd5 { get; private set; } = "";

    /// <summary>The whole of it; whoever needs a part asks <see cref="Section.Of"/>.</summary>
    public static Section Document { get; private set; }

    static UiConfig() => Reset();

    public static string CachePath => DataFolder.PathOf(Path.Combine("updater", "ui_config.json"));

    /// <summary>Takes over the copy of an earlier run. Called once, right after the first scene was made.</summary>
    public static void Init()
    {
        try
        {
            if (!File.Exists(CachePath))
                return;
            byte[] bytes = File.ReadAllBytes(CachePath);
            ApplyText(Encoding.UTF8.GetString(bytes), "caché", Md5Hex(bytes));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("[UiConfig] no se pudo cargar la copia local: " + error.Message);
        }
    }

    /// <summary>Applies a whole document; false, with nothing changed, when it is none.</summary>
    public static bool ApplyText(string json, string source, string md5 = "")
    {
        Section document;
        try
        {
            document = Section.Read(json);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warning($"[UiConfig] JSON inválido ({source}): {error.Message}");
            return false;
        }
        if (document == Section.None)
        {
            Log.Warning($"[UiConfig] JSON inválido ({source}): no es un objeto");
            return false;
        }

        foreach (string key in document.Keys.Except(KnownRoot))
            Log.Warning($"[UiConfig] clave desconocida ignorada: {key}");
        Apply(document);

        Source = source;
        CurrentMd5 = md5;
        Version++;
        Log.Info($"[UiConfig] aplicada configuración de {source} (v{Version}, md5 {md5}, {Bubbles.Count} burbujas, {Notices.Count} avisos)");
        return true;
    }

    /// <summary>"#RGB", "#RGBA", "#RRGGBB" or "#RRGGBBAA", also without "#".</summary>
    public static bool TryColor(string? text, out Color color)
    {
        color = Color.White;
        var digits = text.AsSpan();
        if (digits.StartsWith('#'))
            digits = digits[1..];
        bool isShort = digits.Length is 3 or 4;
        if (!isShort && digits.Length is not (6 or 8))
            return false;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;

        if (isShort)
        {
            value = digits.Length == 3 ? value << 4 | 0xF : value;
            color = Color.FromBytes(Twice(value >> 12), Twice(value >> 8), Twice(value >> 4), Twice(value));
        }
        else
        {
            value = digits.Length == 6 ? value << 8 | 0xFF : value;
            color = Color.FromBytes((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        }
        return true;

        static byte Twice(uint digit) => (byte)((digit & 0xF) * 17);
    }

    public static string Md5Hex(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <summary>Back to the built-in values.</summary>
    public static void Reset()
    {
        GfxMrLiteLevel = 3;
        Item15 = ItemFx = WeaponFx = Section.None;
        NetProtocol106 = false;
        NetProtocol106Accounts = [];
        Apply(Section.None);
        refreshing = false;
        Version = 0;
        Source = "embebido";
        CurrentMd5 = "";
    }

    /// <summary>Reads every value anew: what the document lacks goes back to its default.</summary>
    static void Apply(Section document)
    {
        Document = document;
        var root = document.Checked();
        ReadHud(root.Part("hud"));
        ReadStart(root.Part("start"));
        ReadNet(root.Part("net"));
        ReadUpdater(root.Part("updater"));
        ReadCamera(root.Part("camera"));
        ReadUi(root.Part("ui"));
        ReadGraphics(root.Part("gfx"));
        ReadChat(root.Part("chat"));
        ReadBubbleStyle(root.Part("npcBubbleStyle"));
        ReadBubbles(root.Part("npcBubbles"));
        ReadNotices(root.Parts("notices"));
        News = root.Parts("news");
    }
}

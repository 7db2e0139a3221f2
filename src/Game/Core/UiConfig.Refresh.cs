using System.Net.Http;
using System.Text;
using System.Text.Json;
using Orvane.Engine;

namespace Orvane;

partial class UiConfig
{
    static bool refreshing;

    /// <summary>Downloads and applies the document unless it is the one in use. Every fault ends in the log.</summary>
    public static async Task SyncAsync(string baseUrl, string? file, string? md5)
    {
        if (baseUrl.Length == 0 || string.IsNullOrEmpty(file) || string.IsNullOrEmpty(md5) || IsSame(md5, CurrentMd5))
            return;
        try
        {
            byte[] bytes = await Web.GetBytes(Fresh(baseUrl + file));
            string actual = Md5Hex(bytes);
            if (!IsSame(actual, md5))
                Log.Warning($"[UiConfig] md5 no coincide ({actual} != {md5}): se ignora");
            else if (ApplyText(Encoding.UTF8.GetString(bytes), "servidor", actual))
                Keep(bytes);
        }
        catch (Exception error) when (IsOutside(error))
        {
            Log.Warning($"[UiConfig] no se pudo bajar {file}: {error.Message}");
        }
    }

    /// <summary>From now on looks for a new document every so many minutes.</summary>
    public static void StartAutoRefresh(string? baseUrl, double minutes)
    {
        if (refreshing || string.IsNullOrEmpty(baseUrl))
            return;
        refreshing = true;
        _ = RefreshLoop(baseUrl, Math.Max(1, minutes));
    }

    static async Task RefreshLoop(string baseUrl, double minutes)
    {
        while (true)
        {
            await Wait.Seconds(minutes * 60);
            if (App.IsQuitting)
                break;
            try
            {
                string answer = await Web.GetText(Fresh(baseUrl + "manifest.json"), seconds: 10);
                var manifest = JsonSerializer.Deserialize<MobileUpdater.Manifest>(answer, MobileUpdater.ByField);
                if (manifest?.uiConfig is { } offer)
                    await SyncAsync(baseUrl, offer.file, offer.md5);
            }
            catch (Exception error) when (IsOutside(error))
            {
                Log.Info("[UiConfig] revisión periódica: " + error.Message);
            }
        }
        refreshing = false;
    }

    /// <summary>For the next start. A half-written copy never takes the old one's place.</summary>
    static void Keep(byte[] bytes) => SafeFile.Write(CachePath, bytes);

    /// <summary>The same address, but no cache on the way has an answer for it.</summary>
    static string Fresh(string address) => $"{address}?t={DateTime.UtcNow.Ticks}";

    static bool IsSame(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    static bool IsOutside(Exception error) => error is HttpRequestException or IOException or UnauthorizedAccessException or JsonException;
}

/*
 * Holds the shape of the published manifest and fetches it. FetchManifest has three outcomes that
 * callers must tell apart: a filled manifest, an empty one after a 404, which means that nothing
 * is published, and null when the fetch or the parsing failed. Keys missing from the JSON leave
 * their fields null or zero, so users of these classes check before use.
 */
using System.Net;
using System.Text.Json;
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    // The fields carry the names of the JSON keys.
#pragma warning disable CS0649
    internal sealed class Manifest
    {
        public int format;
        public string? published;
        public AppInfo? app;
        public AssetsInfo? assets;
        public UiConfigInfo? uiConfig;
    }

    internal sealed class AppInfo
    {
        public int versionCode;
        public string? versionName;
        public string? apk;
        public long size;
        public string? md5;
        public int minVersionCode;
    }

    internal sealed class AssetsInfo
    {
        /// <summary>
        /// Address of the list, relative to the base address; md5 is that of the list itself, not
        /// of the files it names.
        /// </summary>
        public string? list;
        public string? md5;
        public int count;
        public long totalSize;
        public string? baseUrl;
        public PackInfo? pack;
    }

    internal sealed class PackInfo
    {
        public string? file;
        public string? md5;
        public long size;
        /// <summary>
        /// The asset list that the pack was made for; PackUsable turns the pack down when it
        /// differs.
        /// </summary>
        public string? list;
        public int count;
        public long rawSize;
    }

    internal sealed class UiConfigInfo
    {
        public string? file;
        public string? md5;
        public long size;
    }
#pragma warning restore CS0649

    /// <summary>
    /// The serializer passes over public fields unless told to include them.
    /// </summary>
    internal static readonly JsonSerializerOptions ByField = new() { IncludeFields = true };

    /// <summary>Null when the server cannot be reached or its answer cannot be read.</summary>
    async Task<Manifest?> FetchManifest()
    {
        try
        {
            // The changing address keeps caches from answering.
            string text = await Web.GetText($"{baseUrl}manifest.json?t={DateTime.UtcNow.Ticks}", seconds: 10);
            // The JSON text "null" parses without error to null, so it is turned into a parse
            // failure.
            var manifest = JsonSerializer.Deserialize<Manifest>(text, ByField) ?? throw new JsonException("manifiesto vacío");
            Log.Info($"[Updater] manifiesto {manifest.published}: app {manifest.app?.versionCode}, assets {manifest.assets?.count} ({manifest.assets?.md5})");
            return manifest;
        }
        catch (HttpRequestException error) when (error.StatusCode == HttpStatusCode.NotFound)
        {
            Log.Info("[Updater] no hay manifiesto publicado (404): sin actualización");
            return new();
        }
        catch (Exception error) when (error is HttpRequestException or JsonException)
        {
            Log.Warning("[Updater] manifiesto: " + error.Message);
            return null;
        }
    }
}

/*
 * Downloads the needed files one by one with parallel workers, and holds the resumable transfer
 * that the pack download uses too. DownloadAssets hands out places in the list, DownloadAsset
 * makes the attempts for one entry and returns its state row, and DownloadFile fills the ".part",
 * proves it and renames it. The workers share the byte and file counters through Interlocked, and
 * the skip token ends both the loop and running transfers.
 */
using System.Net;
using System.Net.Http;
using System.Net.Http.Headers;
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    const int Parallel = 8, BUFFER = 64 << 10;

    /// <summary>Fetches the files, 8 at a time; gives how many failed.</summary>
    async Task<int> DownloadAssets(AssetsInfo assets, List<Entry> need, long total)
    {
        string from = baseUrl + (string.IsNullOrEmpty(assets.baseUrl) ? "assets/" : assets.baseUrl);
        int failed = 0, sinceSave = 0;
        StartCounting(total);
        totalCount = need.Count;
        checkedCount = 0;
        Show(UpdatePhase.Downloading, "Descargando archivos del juego...", "", 0);
        _ = OfferToSkip();

        // The first increment gives 0. With 3 files the workers draw 0, 1 and 2, and whoever draws
        // 3 or more stops, so no file is fetched twice.
        int next = -1;
        await Task.WhenAll(Enumerable.Range(0, Parallel).Select(_ => Worker.Run(async () =>
        {
            // After a skip, entries not yet handed out are neither tried nor counted as failed.
            for (int i; !skip.IsCancellationRequested && (i = Interlocked.Increment(ref next)) < need.Count;)
            {
                if (await DownloadAsset(from, need[i]) is { } row)
                {
                    Remember(need[i].Path, row, ref sinceSave, 300);
                    Interlocked.Increment(ref checkedCount);
                }
                else
                {
                    Interlocked.Increment(ref failed);
                }
            }
        })));

        // Reached after a skip as well, so the rows of finished files are written in either case.
        lock (stateLock)
            SaveState(state);
        Log.Info($"[Updater] descarga terminada: {checkedCount} ok, {failed} con error, {Mb(Interlocked.Read(ref bytesDone))}");
        return failed;
    }

    /// <summary>Three attempts; null when all failed.</summary>
    async Task<StateRow?> DownloadAsset(string from, Entry entry)
    {
        if (PathInside(assetsRoot, entry.Path) is not { } target)
        {
            Log.Warning("[Updater] " + entry.Path + ": fuera de la carpeta de archivos");
            return null;
        }

        string problem = "";
        for (int attempt = 0; attempt < 3 && !skip.IsCancellationRequested; attempt++)
        {
            // Holds what this attempt added to the shared total. If 10 MB arrive before a break,
            // they are taken off again, because the next attempt reports the same 10 MB from the
            // ".part".
            long counted = 0;
            try
            {
                await DownloadFile(from + EscapePath(entry.Path), target, entry.Size, entry.Md5, bytes =>
                {
                    counted += bytes;
                    Interlocked.Add(ref bytesDone, bytes);
                }, stop: skip.Token);
                // Length and time are read after the rename, so the row describes the file as it
                // now stands on disk.
                var file = new FileInfo(target);
                return new(file.Length, file.LastWriteTimeUtc.Ticks, entry.Md5);
            }
            catch (Exception error) when (IsTransferFailure(error))
            {
                problem = error.Message;
                Interlocked.Add(ref bytesDone, -counted);
                if (!skip.IsCancellationRequested)
                    await Worker.Sleep(attempt + 1);
            }
        }
        if (!skip.IsCancellationRequested)
            Log.Warning("[Updater] " + entry.Path + ": " + problem);
        return null;
    }

    /// <summary>
    /// Fetches one file into a ".part" beside it, going on where an earlier transfer broke off, and puts it in place
    /// once its MD5 is right. The callback counts the bytes that are here, negative ones when the server starts anew.
    /// </summary>
    internal static async Task DownloadFile(string url, string dest, long size, string? md5, Action<long> onBytes, TimeSpan? limit = null, Action? onVerify = null, CancellationToken stop = default)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(dest)!);
        // An empty file needs no request; it is written at once and skips the callbacks and the
        // MD5 step.
        if (size == 0)
        {
            await File.WriteAllBytesAsync(dest, []);
            return;
        }

        string part = dest + ".part";
        long have = File.Exists(part) ? new FileInfo(part).Length : 0;
        // A part longer than the file cannot be its beginning.
        if (have > size)
        {
            File.Delete(part);
            have = 0;
        }
        if (have > 0)
            onBytes(have);
        // A part that already has the full length goes straight to the MD5 check.
        if (have < size)
            await Transfer(url, part, size, onBytes, limit ?? TimeSpan.FromMinutes(30), stop);

        onVerify?.Invoke();
        string digest = HashFile(part);
        if (!SameMd5(digest, md5))
        {
            // Without this a wrong part of full length would be found again by each attempt, skip
            // the transfer and fail once more.
            File.Delete(part);
            throw new InvalidDataException($"md5 distinto ({digest} != {md5})");
        }
        File.Move(part, dest, overwrite: true);
    }

    static async Task Transfer(string url, string part, long size, Action<long> onBytes, TimeSpan limit, CancellationToken stop)
    {
        try
        {
            await Web.Download(url, part, onBytes, limit.TotalSeconds, mostBytes: size, stop: stop);
        }
        catch (HttpRequestException error) when (error.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
        {
            // The server has nothing at the offset asked for, so the part is dropped. The new
            // exception counts as a transfer failure, which lets callers try again from zero.
            File.Delete(part);
            throw new InvalidDataException("416");
        }
    }

    /// <summary>The file's place below the root, or null when the path would lead out of it.</summary>
    internal static string? PathInside(string root, string relative)
    {
        if (relative == "" || relative.StartsWith('/') || relative.Contains(':') || relative.AsSpan().ContainsAny(Path.GetInvalidPathChars()))
            return null;
        string full = Path.GetFullPath(Path.Combine(root, relative.Replace('/', Path.DirectorySeparatorChar)));
        // The closing separator matters: with root "/data/assets", "../assets2/x" becomes
        // "/data/assets2/x", which would pass a comparison without it.
        string prefix = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root)) + Path.DirectorySeparatorChar;
        return full.StartsWith(prefix, StringComparison.Ordinal) ? full : null;
    }

    /// <summary>
    /// Each segment is escaped alone so that the slashes survive: "a b/c#.png" gives
    /// "a%20b/c%23.png".
    /// </summary>
    internal static string EscapePath(string rel) => string.Join('/', rel.Split('/').Select(Uri.EscapeDataString));

    static bool IsTransferFailure(Exception error) =>
        error is HttpRequestException or IOException or InvalidDataException or UnauthorizedAccessException;
}

/*
 * Installs the needed files from a single ZIP instead of one by one. PackUsable decides whether
 * the offer fits the list; InstallPack checks the room, takes a complete local pack or has
 * DownloadPack fetch it, and Unpack runs ExtractPack and records the rows. The pack is deleted
 * after unpacking, while an interrupted download can leave a ".part" to go on from. A true result
 * promises only one good file, so others may still be missing.
 */
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    /// <summary>
    /// 256 MiB that must stay free beyond the computed need.
    /// </summary>
    const long PackMarginBytes = 256L << 20;

    string PackDir => Path.Combine(dataDir, "updater", "pack");

    /// <summary>
    /// With no usable name, "none" keeps the path from being the folder itself.
    /// </summary>
    string PackPath(PackInfo? pack) => Path.Combine(PackDir, LastName(pack?.file) is var name and not "" ? name : "none");

    /// <summary>
    /// Compares the length alone, without hashing; IsComplete does the full check.
    /// </summary>
    bool IsPackHere(PackInfo? pack) => pack is { size: > 0 } && new FileInfo(PackPath(pack)) is { Exists: true } file && file.Length == pack.size;

    /// <summary>Whether one ZIP with all files is offered for just this list.</summary>
    static bool PackUsable(AssetsInfo a)
    {
        // An MD5 in hex has 32 characters; a missing one fails this test too.
        if (a.pack is not { } pack || string.IsNullOrEmpty(pack.file) || pack.size <= 0 || pack.md5?.Length != 32)
            return false;
        if (pack.list != a.list)
        {
            Log.Info($"[Updater] paquete de otra lista ({pack.list} != {a.list}): no se usa");
            return false;
        }
        if (!UiConfig.UpdPack)
            Log.Info("[Updater] paquete apagado por config (updater.pack=false)");
        return UiConfig.UpdPack;
    }

    /// <summary>Removes the packs of earlier lists.</summary>
    void CleanStalePacks(AssetsInfo a)
    {
        try
        {
            if (!Directory.Exists(PackDir))
                return;
            string keep = LastName(a.pack?.file);
            foreach (string file in Directory.GetFiles(PackDir))
            {
                // The prefix also spares the ".part" of the current pack, so its download can go
                // on. When no pack is offered, all files here go.
                if (keep == "" || !Path.GetFileName(file).StartsWith(keep, StringComparison.Ordinal))
                    File.Delete(file);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("[Updater] limpiar paquetes: " + error.Message);
        }
    }

    /// <summary>Fetches the pack unless it is here, and unpacks what is needed; true when at least one file came out of it.</summary>
    async Task<bool> InstallPack(PackInfo p, List<Entry> need, bool mayDownload = true)
    {
        string pack = PackPath(p);
        try
        {
            Directory.CreateDirectory(PackDir);
            Directory.CreateDirectory(assetsRoot);
            if (!HasRoomFor(p, pack, need.Sum(entry => entry.Size)))
                return false;
            // A local pack is proven first, and a download starts only if there is none and the
            // caller allows it.
            if (!await IsComplete(p, pack) && !(mayDownload && await DownloadPack(p, pack)))
                return false;

            var result = await Unpack(p, pack, need);
            TryDelete(pack);
            return result.Ok > 0;
        }
        catch (Exception error) when (IsTransferFailure(error))
        {
            Log.Warning("[Updater] paquete: " + error.Message);
            // Files unpacked before the failure already have rows in memory; saving them now keeps
            // that work.
            lock (stateLock)
                SaveState(state);
            TryDelete(pack);
            return false;
        }
    }

    bool HasRoomFor(PackInfo p, string pack, long unpacked)
    {
        long have = File.Exists(pack) ? new FileInfo(pack).Length : File.Exists(pack + ".part") ? new FileInfo(pack + ".part").Length : 0;
        // Only the missing part of the pack counts. With a 1000 MB pack, 400 MB here, 300 MB to
        // unpack and a raw size of 1500 MB, it needs 600 + 300 + 256 = 1156 MB.
        long free = FreeBytes(PackDir), needed = p.size - have + Math.Min(unpacked, Math.Max(p.rawSize, p.size)) + PackMarginBytes;
        // A negative value means unknown, and then the pack is tried anyway.
        if (free < 0 || free >= needed)
            return true;
        Log.Info($"[Updater] paquete: poco espacio ({Mb(free)} libres, se necesitan {Mb(needed)}): archivo por archivo");
        return false;
    }

    async Task<bool> IsComplete(PackInfo p, string pack)
    {
        // The length rules out most wrong files before the costly hash.
        if (!File.Exists(pack) || new FileInfo(pack).Length != p.size)
            return false;
        // With a total above zero the launcher would show file counts in this phase instead of the
        // moving bar.
        totalCount = 0;
        Show(UpdatePhase.Busy, "Verificando el paquete del juego...", "", -1);
        if (SameMd5(await Worker.Run(() => HashFile(pack)), p.md5))
            return true;
        File.Delete(pack);
        return false;
    }

    async Task<bool> DownloadPack(PackInfo p, string pack)
    {
        const string DOWNLOADING = "Descargando el paquete del juego...";
        StartCounting(p.size);
        Show(UpdatePhase.Downloading, DOWNLOADING, "", 0);
        _ = OfferToSkip();
        for (int attempt = 1; attempt <= 6 && !skip.IsCancellationRequested; attempt++)
        {
            // Each attempt reports the bytes already in the ".part" again, so the count starts
            // from zero.
            Interlocked.Exchange(ref bytesDone, 0);
            try
            {
                await Worker.Run(() => DownloadFile(baseUrl + EscapePath(p.file!), pack, p.size, p.md5,
                    bytes => Interlocked.Add(ref bytesDone, bytes), TimeSpan.FromHours(8), () => title = "Verificando el paquete del juego...", skip.Token));
                return true;
            }
            catch (Exception error) when (IsTransferFailure(error))
            {
                Log.Warning($"[Updater] paquete, intento {attempt}: {error.Message}");
                // Also replaces the verification title, which the callback may have set before the
                // attempt failed.
                title = DOWNLOADING + " (reintentando)";
                await Wait.For(choice!.Task, 2 * attempt);
            }
        }
        return false;
    }

    async Task<PackResult> Unpack(PackInfo p, string pack, List<Entry> need)
    {
        var expected = new Dictionary<string, (long Size, string Md5)>(StringComparer.Ordinal);
        // The indexer lets the last of two equal paths win, where Add would throw.
        foreach (var entry in need)
            expected[entry.Path] = (entry.Size, entry.Md5);

        // Progress counts each entry of the pack, skipped ones too, so the pack's own count is
        // preferred to the number of needed files.
        totalCount = p.count > 0 ? p.count : need.Count;
        checkedCount = 0;
        Show(UpdatePhase.Busy, "Instalando los archivos del juego...", "", 0);
        double start = Engine.Clock.RealNow;
        int sinceSave = 0;
        var result = await Worker.Run(() => ExtractPack(pack, assetsRoot, expected,
            (_, handled) => checkedCount = handled,
            (path, row) => Remember(path, row, ref sinceSave, 2000)));
        // Writes the rows added since any save made during the unpacking.
        lock (stateLock)
            SaveState(state);
        Log.Info(string.Format(Cultures.Player, "[Updater] paquete descomprimido en {0:F0} s: {1} ok, {2} con error, {3} omitidos, {4}",
            Engine.Clock.RealNow - start, result.Ok, result.Bad, result.Skipped, Mb(result.Bytes)));
        return result;
    }

    /// <summary>-1 when the system cannot tell.</summary>
    static long FreeBytes(string path)
    {
        try
        {
            return new DriveInfo(path).AvailableFreeSpace;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning("[Updater] espacio libre: " + error.Message);
            return -1;
        }
    }

    /// <summary>A name from the manifest never leads into another folder.</summary>
    static string LastName(string? file) => Path.GetFileName((file ?? "").Replace('\\', '/')) is var name and not (".." or ".") ? name : "";
}

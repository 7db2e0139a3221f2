/*
 * Runs the update from start to end: the manifest, then the app package, then the game files, then
 * Finish. Each question goes through Ask, which gives the index of the pressed answer, so a test
 * for 1 means the second button. UpdateAssets is a loop that verifies, downloads and verifies
 * again, and its flags carry over from one round to the next. The skip token is shared with the
 * downloads: once OfferToSkip cancels it, the loop returns with the files it has.
 */
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    /// <summary>
    /// Shifting by 20 turns MiB into bytes, so 30L &lt;&lt; 20 is 31,457,280. MustAsk compares with
    /// &gt;, so a download of exactly 30 MiB still starts without a question.
    /// </summary>
    const long AutoDownloadBytes = 30L << 20, BigDownloadBytes = 200L << 20, MobileDataBytes = 5L << 20;

    const string RETRY = "Reintentar", PLAY_ANYWAY = "Jugar sin actualizar", NOT_NOW = "Ahora no";

    async Task Run()
    {
        // These come first because ReadInstalledVersion logs assetsRoot, and StatePath is built
        // from dataDir.
        dataDir = DataFolder.Root;
        assetsRoot = ClientConfig.AssetsRoot;
        ReadInstalledVersion();
        CleanOldApks();

        // Null means the player chose to go on offline. Finish must run on this path too, since it
        // puts the screen in the Done phase.
        if (await FetchManifestOrAsk() is not { } manifest)
        {
            Finish();
            return;
        }
        if (manifest.app is { } app)
        {
            // Kept for later starts: without a connection, FetchManifestOrAsk can still turn away
            // a version that is too old.
            Preferences.Set(PrefMin, app.minVersionCode);
            Preferences.Save();
        }
        if (manifest.uiConfig is { } config)
            await UiConfig.SyncAsync(baseUrl, config.file ?? "", config.md5 ?? "");

        await OfferApp(manifest.app);
        if (manifest.assets is { } assets && !string.IsNullOrEmpty(assets.list))
            await UpdateAssets(assets);
        Finish();
    }

    /// <summary>Null when the player goes on without updates.</summary>
    async Task<Manifest?> FetchManifestOrAsk()
    {
        while (true)
        {
            Show(UpdatePhase.Checking, "Buscando actualizaciones...", "", -1);
            if (await FetchManifest() is { } manifest)
                return manifest;

            // An installed code below 1 is let through, as it cannot be compared. With a stored
            // minimum of 10203, an installed 10200 gets no way past the question and 10203 does.
            bool allowed = installedCode < 1 || installedCode >= Preferences.GetInt(PrefMin);
            string warning =
                !allowed ? "Esta versión de la app ya no es válida: conéctate a internet para actualizarla." :
                Directory.Exists(Path.Combine(assetsRoot, "Local")) ? "Puedes jugar con los archivos que ya tienes." :
                "Todavía no hay archivos del juego descargados: sin ellos no se puede jugar.";
            string[] answers = allowed ? [RETRY, PLAY_ANYWAY] : [RETRY];
            // When RETRY stands alone its index is 0, so the loop goes on until a manifest
            // arrives.
            if (await Ask(UpdatePhase.Offline, "No se pudo contactar el servidor de actualizaciones", baseUrl, warning, answers) == 1)
                return null;
        }
    }

    async Task OfferApp(AppInfo? app)
    {
        if (app is null || string.IsNullOrEmpty(app.apk) || installedCode < 1 || app.versionCode <= installedCode)
            return;

        // With 10200 installed and 10300 on offer, a minimum of 10203 makes the update mandatory,
        // while a minimum of 10100 leaves NOT_NOW as answer 1.
        bool mandatory = installedCode < app.minVersionCode;
        string[] answers = mandatory ? ["Actualizar"] : ["Actualizar", NOT_NOW];
        do
        {
            int answer = await Ask(UpdatePhase.AppOffer, "Hay una versión nueva de la app: " + app.versionName,
                $"Instalada: {installedName} ({installedCode})  ->  nueva: {app.versionName} ({app.versionCode}), {Mb(app.size)}",
                mandatory ? "Esta actualización es obligatoria para seguir jugando." : "", answers);
            if (answer == 1)
                return;
            // An optional update gets one attempt, and the game files follow however it ends. A
            // mandatory one asks again each time this call returns.
            await DownloadAndInstallApk(app, mandatory);
        }
        while (mandatory);
    }

    async Task UpdateAssets(AssetsInfo assets)
    {
        CleanStalePacks(assets);
        // Both live outside the loop: the pack is tried at most once per run, and a player who has
        // agreed is not asked again in later rounds.
        bool packTried = false, consented = false;
        while (true)
        {
            if (await FetchAssetList(assets) is not { } list)
            {
                if (await Ask(UpdatePhase.Failed, "No se pudo bajar la lista de archivos", "", "", RETRY, PLAY_ANYWAY) == 1)
                    return;
                continue;
            }

            Show(UpdatePhase.Busy, "Verificando archivos del juego...", "", 0);
            var need = await Worker.Run(() => Verify(list));
            // Not awaited, so the update goes on beside it.
            _ = CleanEditorOnlyAsync(list);
            if (need.Count == 0)
            {
                Log.Info($"[Updater] {list.Count} archivos al día");
                // The pack is kept until a check finds nothing missing, so that an unpacking that
                // was cut short can resume from it on a later start.
                TryDelete(PackPath(assets.pack));
                TryDelete(PackPath(assets.pack) + ".part");
                return;
            }

            long total = need.Sum(entry => entry.Size);
            Log.Info($"[Updater] faltan/cambiaron {need.Count} archivos, {Mb(total)}");

            // The division drops the remainder: 3 of 5 files is most (3 > 2), 2 of 4 is not.
            bool most = need.Count > list.Count / 2;
            bool usePack = !packTried && (most || IsPackHere(assets.pack)) && PackUsable(assets);
            if (usePack && IsPackHere(assets.pack))
            {
                // It was downloaded once, and the unpacking was cut short.
                packTried = true;
                // Nothing is downloaded here, so no consent is needed. The next round verifies
                // again, and with packTried set it fetches what is left file by file.
                await InstallPack(assets.pack!, need, mayDownload: false);
                continue;
            }
            // The question is judged by what would really be transferred: the size of the pack
            // when one is used, else the sum of the files.
            if (!consented && MustAsk(usePack ? assets.pack!.size : total, out string warning))
            {
                if (!await AskToDownload(need.Count, total, most, usePack ? assets.pack : null, warning))
                    return;
                consented = true;
                if (usePack)
                {
                    packTried = true;
                    bool isInstalled = await InstallPack(assets.pack!, need);
                    // A skip during the pack ends the update here, without another check of the
                    // files.
                    if (skip.IsCancellationRequested)
                        return;
                    Log.Info(isInstalled
                        ? "[Updater] paquete instalado: se verifica de nuevo y se baja solo lo que difiera"
                        : "[Updater] paquete no disponible o falló: se sigue archivo por archivo");
                    continue;
                }
            }

            int failed = await DownloadAssets(assets, need, total);
            // The order matters: the question appears only if files failed and the player has not
            // skipped. RETRY goes round again, and Verify then lists just what is still missing.
            if (failed == 0 || skip.IsCancellationRequested || await Ask(UpdatePhase.Failed, $"No se pudieron bajar {failed} archivos",
                    "Revisa la conexión. Lo ya descargado queda guardado.", "", RETRY, "Jugar igual") == 1)
                return;
        }
    }

    /// <summary>While files come, the player may go on without the rest. What is here stays.</summary>
    async Task OfferToSkip()
    {
        // Set directly and not through Ask, whose call to Show would replace the progress display.
        // It has to come after any Show, which clears the buttons.
        buttons = [PLAY_ANYWAY];
        // The local copy ties this wait to its own question even if a later Ask replaces choice.
        var pressed = choice = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await pressed.Task;
        Log.Info("[Updater] el jugador sigue sin esperar la descarga");
        await skip.CancelAsync();
    }

    async Task<bool> AskToDownload(int count, long total, bool most, PackInfo? pack, string warning)
    {
        string files = count.ToString("N0", Cultures.Player);
        string text = pack is null ? $"{files} archivos, {Mb(total)}"
            : $"{files} archivos: descarga de {Mb(pack.size)} en un solo paquete ({Mb(total)} instalados)";
        if (most)
            warning += (warning == "" ? "" : "\n") + "Sin estos archivos el juego no puede abrir los mapas.";
        warning += "\nSi se corta, al volver a abrir la app sigue desde donde quedó.";
        return await Ask(UpdatePhase.ConfirmDownload, most ? "Hay que descargar los archivos del juego" : "Hay archivos del juego nuevos",
            text, warning, "Descargar", PLAY_ANYWAY) != 1;
    }

    /// <summary>Small downloads start without a question; mobile data lowers the limit.</summary>
    static bool MustAsk(long size, out string warning)
    {
        // On mobile data, 250 MiB gives both sentences joined by a space, and 10 MiB asks with the
        // mobile one alone. Off mobile data, 10 MiB gives no text and no question.
        string big = size > BigDownloadBytes ? "Es una descarga grande: te recomendamos usar WiFi." : "";
        string mobile = Device.UsesMobileData ? "Ahora estás con datos móviles." : "";
        warning = big != "" && mobile != "" ? big + " " + mobile : big + mobile;
        return size > (Device.UsesMobileData ? MobileDataBytes : AutoDownloadBytes);
    }

    void ReadInstalledVersion()
    {
        installedCode = RynUpdateInstaller.VersionCode;
        installedName = RynUpdateInstaller.VersionName;
        Log.Info($"[Updater] app instalada {installedName} ({installedCode}), servidor {baseUrl}, assets {assetsRoot}");
    }
}

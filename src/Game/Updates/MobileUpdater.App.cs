/*
 * Brings a new version of the app onto the device: it fetches the package into the updates folder,
 * sees to the install permission and opens the system's installer. DownloadAndInstallApk leads
 * through these steps and waits at each question for the player's answer, which comes back as the
 * index of the chosen button. OnFocus can give the permission answer in his place. CleanOldApks
 * later deletes packages that are no longer newer than the installed app.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

partial class MobileUpdater
{
    bool waitingPermission;

    string UpdatesDir => Path.Combine(dataDir, "updates");

    /// <summary>
    /// CleanOldApks reads the version back from behind the last dash, so the two must change
    /// together: OrvaneMobile-42.apk goes once installedCode is 42 or more.
    /// </summary>
    static string ApkFileName(AppInfo app) => string.Create(CultureInfo.InvariantCulture, $"OrvaneMobile-{app.versionCode}.apk");

    /// <summary>Removes packages that the installed app has caught up with.</summary>
    void CleanOldApks()
    {
        try
        {
            if (!Directory.Exists(UpdatesDir))
                return;
            foreach (string file in Directory.GetFiles(UpdatesDir, "*.apk"))
            {
                string name = Path.GetFileNameWithoutExtension(file);
                int dash = name.LastIndexOf('-');
                if (dash >= 1 && int.TryParse(name.AsSpan(dash + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out int version) && installedCode >= version)
                    File.Delete(file);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The first failure ends the pass; files not reached stay until another call.
            Log.Warning("[Updater] limpiar updates/: " + error.Message);
        }
    }

    /// <summary>Fetches the new app and hands it over. Comes back only when the player gave up or a step failed.</summary>
    async Task DownloadAndInstallApk(AppInfo app, bool mandatory)
    {
        string target = Path.Combine(UpdatesDir, ApkFileName(app));
        if (!await IsDownloaded(target, app) && !await DownloadApk(target, app))
            return;

        while (true)
        {
            // Asked again in each round, since the permission can change while the player is in
            // the settings.
            if (!RynUpdateInstaller.CanInstall)
            {
                int answer = await AskForPermission(mandatory);
                // Only an optional update offers a third button, so a mandatory one can't be given
                // up here. Answer 1 just checks again.
                if (answer == 2)
                    return;
                if (answer == 0)
                    RynUpdateInstaller.OpenInstallPermissionSettings();
                continue;
            }

            string message = RynUpdateInstaller.Install(UpdatesDir, ApkFileName(app));
            // An empty message means that the installer was opened.
            if (message != "")
            {
                await Ask(UpdatePhase.Failed, "No se pudo abrir el instalador", message, "", "Volver");
                return;
            }
            string[] answers = mandatory ? ["Abrir el instalador otra vez"] : ["Abrir el instalador otra vez", "Seguir sin actualizar"];
            // Answer 0 goes round again, permission check included. A mandatory update has no
            // other button, so only a failed Install ends its loop.
            if (await Ask(UpdatePhase.Installing, RynUpdateInstaller.InstallTitle, "Al terminar, abre la app de nuevo.",
                    mandatory ? "" : "Si prefieres, puedes seguir con la versión actual.", answers) == 1)
                return;
        }
    }

    protected override void OnFocus(bool focused)
    {
        // Back from the system's settings with the permission given: nothing more to press.
        if (focused && waitingPermission && phase == UpdatePhase.NeedPermission && RynUpdateInstaller.CanInstall)
            choice?.TrySetResult(1);
    }

    async Task<int> AskForPermission(bool mandatory)
    {
        string[] answers = mandatory ? ["Abrir ajustes", "Ya lo activé"] : ["Abrir ajustes", "Ya lo activé", NOT_NOW];
        // Set only around this question. OnFocus answers it with 1, as the second button does, and
        // TrySetResult does nothing when a tap came first.
        waitingPermission = true;
        int answer = await Ask(UpdatePhase.NeedPermission, "Falta un permiso para instalar",
            "Android pide permitir \"Instalar apps desconocidas\" para Orvane Mobile.",
            "Toca \"Abrir ajustes\", activa \"Permitir de esta fuente\" y vuelve a la app.", answers);
        waitingPermission = false;
        return answer;
    }

    static async Task<bool> IsDownloaded(string target, AppInfo app)
    {
        // The length is checked first, as it spares hashing a file that is cut short. A file that
        // can't be read counts as missing and is fetched anew.
        if (!File.Exists(target) || new FileInfo(target).Length != app.size)
            return false;
        try
        {
            return SameMd5(await Worker.Run(() => HashFile(target)), app.md5);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    async Task<bool> DownloadApk(string target, AppInfo app)
    {
        StartCounting(app.size);
        Show(UpdatePhase.Downloading, "Descargando la app " + app.versionName + "...", "", 0);
        try
        {
            // The worker adds to the count while the download runs, hence Interlocked.
            await Worker.Run(() => DownloadFile(baseUrl + EscapePath(app.apk!), target, app.size, app.md5,
                bytes => Interlocked.Add(ref bytesDone, bytes)));
            return true;
        }
        catch (Exception error) when (IsTransferFailure(error))
        {
            Log.Warning("[Updater] APK: " + error.Message);
            // Waits until the player has seen the failure, so the caller only has to return.
            await Ask(UpdatePhase.Failed, "No se pudo descargar la app nueva", error.Message, "", "Volver");
            return false;
        }
    }
}

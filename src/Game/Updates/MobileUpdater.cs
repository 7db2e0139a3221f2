using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Brings the app, the remote configuration and the asset tree up to date before the login screen, behind the launcher screen.
/// Its failures never keep the player from the login.
/// </summary>
sealed partial class MobileUpdater : Component
{
    public enum UpdatePhase { Checking, Offline, AppOffer, Busy, NeedPermission, Installing, ConfirmDownload, Downloading, Failed, Done }

    const string PrefMin = "zk.upd.minVersion";

    UpdatePhase phase = UpdatePhase.Checking;
    string title = "Buscando actualizaciones...";
    string detail = "";
    string warn = "";
    string[] buttons = [];
    float progress = -1;
    TaskCompletionSource<int>? choice;
    readonly CancellationTokenSource skip = new();

    string baseUrl = "";
    string dataDir = "";
    string assetsRoot = "";
    int installedCode;
    string installedName = "";

    // Written by workers, read by the launcher screen.
    volatile int totalCount;
    volatile int checkedCount;
    long bytesDone;
    long bytesTotal;
    double dlStart;

    /// <summary>Runs the updater to its end; never fails.</summary>
    public static async Task RunAsync()
    {
        if (ClientConfig.UpdateUrl is not { } url)
        {
            Log.Info("[Updater] desactivado (update=off)");
            return;
        }

        var holder = new SceneObject("MobileUpdater");
        holder.KeepAcrossScenes();
        var updater = holder.Add<MobileUpdater>();
        updater.baseUrl = url;
        try
        {
            await updater.Run();
        }
        catch (Exception error)
        {
            Log.Exception(error, "Updater");
        }
        holder.Destroy();
        UiConfig.StartAutoRefresh(url, 10);
    }

    void Show(UpdatePhase phase, string title, string detail, float progress)
    {
        this.phase = phase;
        this.title = title;
        this.detail = detail;
        this.progress = progress;
        warn = "";
        buttons = [];
    }

    /// <summary>Asks the player; gives the number of the pressed answer.</summary>
    Task<int> Ask(UpdatePhase phase, string title, string detail, string warn, params string[] answers)
    {
        Show(phase, title, detail, -1);
        this.warn = warn;
        buttons = answers;
        choice = new(TaskCreationOptions.RunContinuationsAsynchronously);
        return choice.Task;
    }

    void Finish()
    {
        FineTextures.ForgetFiles();
        AssetPaths.Forget();
        RynAudio.LookAgain();
        Show(UpdatePhase.Done, "Listo", "", -1);
    }

    void StartCounting(long total)
    {
        Interlocked.Exchange(ref bytesDone, 0);
        bytesTotal = total;
        dlStart = Engine.Clock.RealNow;
    }
}

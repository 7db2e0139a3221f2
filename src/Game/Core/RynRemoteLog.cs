using System.Net.Http;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Sends the log to the servers' side now and then, sooner after an error. "remotelog=off" in "rynmobile.cfg" keeps it here.
/// </summary>
sealed partial class RynRemoteLog : Component
{
    const int EarlyFlushLines = 600;
    const double ErrorDebounce = 30, PeriodicSeconds = 30, EarlyMinGap = 5;

    static RynRemoteLog? instance;

    string? url;
    // The first error is sent at once.
    double lastSend = -999, lastPeriodic;
    bool sending;

    /// <summary>Begins to listen. To be called before the first scene, so that no line is missed.</summary>
    public static void Boot()
    {
        if (instance.Alive())
            return;
        Log.Written += OnLog;
        var home = new SceneObject("RynRemoteLog");
        home.KeepAcrossScenes();
        instance = home.Add<RynRemoteLog>();
    }

    protected override void OnSetUp()
    {
        if (!IsSwitchedOff() && Uri.TryCreate(ClientConfig.ProxyUrl(), UriKind.Absolute, out var proxy))
            url = $"http://{proxy.Authority}/log";
        else
            Enabled = false;
        lastPeriodic = Clock.RealNow;
    }

    /// <summary>One such line is enough, whatever others say.</summary>
    static bool IsSwitchedOff()
    {
        try
        {
            return File.Exists(ClientConfig.ConfigFilePath) && File.ReadLines(ClientConfig.ConfigFilePath)
                .Any(line => line.Trim().Replace(" ", "").Equals("remotelog=off", StringComparison.OrdinalIgnoreCase));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    protected override void OnUpdate()
    {
        double now = Clock.RealNow;
        if (errorPending && now - lastSend >= ErrorDebounce)
        {
            Upload();
        }
        else if (now - lastPeriodic >= PeriodicSeconds)
        {
            lastPeriodic = now;
            if (Unsent > 0)
                Upload();
        }
        else if (Unsent >= EarlyFlushLines && now - lastSend >= EarlyMinGap)
        {
            Upload();
        }
    }

    protected override void OnPause(bool paused)
    {
        if (paused && Unsent > 0)
            Upload();
    }

    void Upload()
    {
        if (sending || url is null)
            return;
        errorPending = false;
        var (lines, upTo) = TakeUnsent();
        if (lines.Length == 0)
            return;
        lastSend = lastPeriodic = Clock.RealNow;
        _ = Post(url, Document(lines), upTo);
    }

    /// <summary>What did not arrive is sent again with the next upload.</summary>
    async Task Post(string address, string document, long upTo)
    {
        sending = true;
        try
        {
            await Web.PostJson(address, document);
            MarkSent(upTo);
        }
        catch (HttpRequestException)
        {
            // A line about it would only be one more to send.
        }
        finally
        {
            sending = false;
        }
    }
}

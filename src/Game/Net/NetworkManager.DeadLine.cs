/*
 * Watches the game connection from OnGui, decides when silence means that it hangs, and draws the
 * notice or panel for the player. Silence first sends a probe; if that goes unanswered, or the
 * silence or an expected reply lasts too long, SuspectDead is set. ActOnHang then closes the
 * socket and hands over to AutoReconnect, whose Busy and Failed flags keep this code from starting
 * it again in the next frame. A socket that is simply closed goes to AutoReconnect directly.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// A socket can stay open while nothing arrives from the game server behind it.
partial class NetworkManager
{
    const double REPLY_LIMIT = 8, PROBE_KNOWN = 30, HEALTHY = 5;

    /// <summary>
    /// Negative while nobody waits for a reply.
    /// </summary>
    static double expectSince = -1;
    static bool probed;
    static double probeSentAt = -1;
    static bool vipProbePending;
    /// <summary>
    /// Lets one hang be acted on once; it is released when the connection is healthy again.
    /// </summary>
    bool hungHandled;

    /// <summary>The panel appears beside the hero, in the middle of a fight.</summary>
    PressGuard guard;

    /// <summary>The connection counts as hung.</summary>
    public static bool SuspectDead { get; private set; }

    /// <summary>Somebody waits for an answer: from now on silence is suspicious.</summary>
    public static void ExpectReply()
    {
        // Further calls don't move the start, so repeated requests can't put off the limit.
        if (expectSince < 0)
            expectSince = Clock.RealNow;
    }

    /// <summary>True when the VIP status that just came answers the connection's own probe.</summary>
    public static bool ConsumeVipProbe()
    {
        if (!vipProbePending)
            return false;
        // One probe accounts for one answer at most, and an answer after 30 seconds or more no
        // longer counts as the probe's.
        vipProbePending = false;
        return Clock.RealNow - probeSentAt < PROBE_KNOWN;
    }

    public static void Reset()
    {
        expectSince = probeSentAt = -1;
        probed = vipProbePending = SuspectDead = false;
        LastReceive = lastSendAt = perSecT = 0;
        recvCount = perSecIdx = 0;
        lastPacket = [];
        Array.Clear(perSec);
    }

    protected override void OnGui()
    {
        if (!InGame || ConnectServerMode || AutoReconnect.OfflineQuit || AutoReconnect.LoggingOut)
            return;

        // What came during a long frame waits for the next one: then the server isn't silent.
        bool isSilent = PendingQueue() < 1;
        // Zero while packets are queued or before the first one has come, so neither case looks
        // like a hang.
        double now = Clock.RealNow, silence = isSilent && LastReceive > 0 ? now - LastReceive : 0;
        if (isSilent && expectSince >= 0 && now - expectSince > REPLY_LIMIT)
        {
            SuspectDead = true;
            // Cleared so that the same wait doesn't raise the suspicion again; the next
            // ExpectReply starts a new one.
            expectSince = -1;
        }
        if (IsConnected && !AutoReconnect.Busy && LastReceive > 0)
            WatchSilence(now, silence);
        if (SuspectDead && IsConnected && !AutoReconnect.Busy && !AutoReconnect.Failed && !hungHandled)
            ActOnHang(now);
        // Needs both: the suspicion lifted and a packet within the last five seconds. Only then
        // may another hang be handled.
        if (!SuspectDead && !AutoReconnect.Busy && IsConnected && now - LastReceive < HEALTHY)
            hungHandled = false;

        if (!IsConnected)
        {
            // Start leaves either Busy or Failed set here, so after a failure it's up to the
            // player to retry.
            if (!AutoReconnect.Busy && !AutoReconnect.Failed)
                AutoReconnect.Start();
            DrawPanel(hung: false);
        }
        else if (SuspectDead || AutoReconnect.Busy)
        {
            DrawPanel(hung: true);
        }
        else if (UiConfig.NetNotice && probed && silence > UiConfig.NetProbe)
        {
            DrawWaiting();
        }
    }

    /// <summary>After some silence a probe goes out; without any answer the connection is given up.</summary>
    void WatchSilence(double now, double silence)
    {
        if (silence > UiConfig.NetProbe && !probed)
        {
            probed = true;
            probeSentAt = now;
            // With the VIP window open the answer isn't claimed for the probe, so ConsumeVipProbe
            // returns false for it.
            vipProbePending = !HudWindows.Now.Vip.IsOpen;
            Log.Warning(string.Create(CultureInfo.InvariantCulture,
                $"[NET] {silence:F1} s sin datos: sondeo C1 EE (tick {(uint)(long)(now * 1000)}). {Traffic(now)}, cola pendiente {PendingQueue()}, paquetes/s últimos 10 s [{RecentRate()}]"));
            Send(Request.Of(0xEE, 0x00));
        }

        // Two ways lead to the cut: the probe has waited longer than NetProbeWait, or the silence
        // alone exceeds NetReconnect, even without a probe.
        bool isUnanswered = probed && probeSentAt > 0 && now - probeSentAt > UiConfig.NetProbeWait;
        if (SuspectDead || !isUnanswered && silence <= UiConfig.NetReconnect)
            return;
        SuspectDead = true;
        // The lower bound on the frame time keeps the frame rate from being divided by zero.
        Log.Warning(string.Create(CultureInfo.InvariantCulture,
            $"[NET] Corte: {silence:F1} s sin datos. {Traffic(now)}, fps {1 / Math.Max(Clock.UnscaledStep, 0.001):F0}, cola pendiente {PendingQueue()} (si crece sin procesarse = la app; si es 0 = no llega nada por la red), paquetes/s [{RecentRate()}]"));
    }

    void ActOnHang(double now)
    {
        hungHandled = true;
        Log.Warning("[NET] Conexion colgada: reconexion automatica.");
        Disconnect();
        // The silence is counted afresh from here; the old time would make the next connection
        // look silent from its beginning.
        LastReceive = now;
        AutoReconnect.Start();
    }

    string Traffic(double now) => string.Create(CultureInfo.InvariantCulture,
        $"Último paquete {PacketRouter.Summary(lastPacket)} a las {lastPacketUtc:HH:mm:ss.fff} UTC, recibidos {recvCount}, socket {(IsConnected ? "Open" : "Closed")}, último envío hace {now - lastSendAt:F1} s");

    static void DrawWaiting()
    {
        // Sizes are meant for a height of 720 and grow with the screen, 1.5 times at 1080, but
        // never shrink below that.
        float k = MathF.Max(1, Screen.Height / 720f);
        Gui.Label(new(Screen.Width / 2f - 150 * k, 0.12f * Screen.Height, 300 * k, 24 * k), "Esperando al servidor...",
            Gui.Skin.Label with { Align = TextAlign.MiddleCentre, Size = Maths.Round(14 * k), TextColor = new(1, 0.85f, 0.5f, 0.9f) });
    }

    void DrawPanel(bool hung)
    {
        float k = MathF.Max(1, Screen.Height / 720f);
        var box = new Rect(Screen.Width / 2f - 230 * k, 0.22f * Screen.Height, 460 * k, 120 * k);
        using var pane = Pane.Begin("connection", box);
        guard.Settle();
        for (int i = 0; i < 3; i++)
            Gui.Box(box);

        string text = AutoReconnect.Busy ? "Se cortó la conexión. " + AutoReconnect.Progress
            : hung ? "El servidor no responde (la conexión quedó colgada)."
            : "Se perdió la conexión con el servidor.";
        Gui.Label(new(box.X + 10 * k, box.Y + 8 * k, box.Width - 20 * k, 56 * k), text, Gui.Skin.Label with
        {
            Align = TextAlign.MiddleCentre, Wrap = true, Bold = true, Size = Maths.Round(16 * k), TextColor = new(1, 0.55f, 0.4f),
        });

        var style = Gui.Skin.Button with { Size = Maths.Round(15 * k) };
        // Both buttons are 150 wide and keep 10 from the middle, one on each side, all scaled by
        // k.
        float y = box.Bottom - 46 * k, middle = box.Centre.X;
        if (Gui.Button(new(middle - 160 * k, y, 150 * k, 38 * k), "Volver al login", style))
        {
            // Cancelling first gives the run a new number, so a reconnection still waiting ends
            // quietly instead of going on after the player has left.
            AutoReconnect.Cancel();
            Disconnect();
            GameStateManager.Instance?.TransitionTo(GameState.Login);
        }
        // Not offered during a reconnection, which makes its own attempts. After a failure this is
        // the way to a new series, as Begin clears Failed.
        if (!AutoReconnect.Busy && Gui.Button(new(middle + 10 * k, y, 150 * k, 38 * k), hung ? "Reconectar" : "Reintentar", style))
        {
            Disconnect();
            AutoReconnect.Start();
        }
    }
}

/*
 * Carries the character through a pause of the game. OnPause leads to Leave, which either hands
 * the hunt to the server or arms a stop of the idle helper, then starts a ticker. From then on
 * Tick runs on another thread: it pings, sends a delayed command, looks for the answer and stops
 * an idle helper. Return ends the ticker and lets EndHandOver turn the outcome into a report,
 * which OnUpdate shows in a later frame. The two threads share static fields, so the flags that
 * steer them are volatile.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Keeps the character in play while the system pauses the game: pings go on from another thread, and a hunt is handed over to the
/// server or ended. On the return it tells what happened.
/// </summary>
sealed partial class RynBackground : Component
{
    /// <summary>
    /// Limits are compared inside Tick, so the idle stop comes with the first tick at or after 20
    /// s, not at that very moment.
    /// </summary>
    const double TICK = 2, IDLE_LIMIT = 20;
    const int TICKS_A_PING = 5;

    static Ticker? ticker;
    static double pausedAt;
    static int pings, ticks;

    // The timer's thread reads and writes these too.
    static volatile bool isPaused, isIdleArmed, isIdleStopped;

    /// <summary>What the player reads in the first frame after the return, when what the server said meanwhile has been read.</summary>
    static string? report;

    static bool InGame => GameStateManager.Instance?.State == GameState.InGame;

    static bool IsLineOpen => NetworkManager.Instance is { IsConnected: true };

    static double Away => Clock.RealNow - pausedAt;

    public static void Reset()
    {
        ticker?.Dispose();
        ticker = null;
        report = null;
        isPaused = isIdleArmed = isIdleStopped = false;
    }

    protected override void OnCreate() => GuiDepth = -100;

    protected override void OnUpdate()
    {
        KeepService();
        if (report is not { } text)
            return;
        // Cleared before it is shown, so that the next frames do not show it again.
        report = null;
        Status.Show(text);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            Leave();
        else
            Return();
    }

    protected override void OnQuit()
    {
        ticker?.Dispose();
        StopService("app cerrada");
    }

    static void Leave()
    {
        isPaused = true;
        pausedAt = Clock.RealNow;
        pings = ticks = 0;
        isIdleStopped = false;
        bool isHunting = IsLineOpen && InGame && RynHelper.Running;
        // Must come before the log line and the branch below, which read the isArmed and delay it
        // sets. A reconnect in progress rules the handover out.
        PrepareHandOver(isHunting && AutoOffEnabled && UiConfig.BgAutoOff && !AutoReconnect.Busy);
        Log.Info($"[Fondo] pausa: juego {InGame}, socket {(IsLineOpen ? "abierto" : "CERRADO")}, servicio {OnOff(isServiceOn)}, helper {OnOff(RynHelper.Running)}, "
            + $"offlevel automático {(isArmed ? $"en {delay:F0} s" : "no")}.");
        if (isArmed)
            BeginHandOver();

        // Decided after BeginHandOver on purpose: a send without delay that fails has cleared
        // isArmed by now, so the idle stop takes over.
        isIdleArmed = isHunting && !isArmed;
        if (isIdleArmed)
            Log.Info($"[Fondo] Helper encendido SIN Offlevel automático (auto al bloquear {YesNo(AutoOffEnabled)}, config {YesNo(UiConfig.BgAutoOff)}): "
                + $"si no vuelves en {IDLE_LIMIT:F0} s se detiene el Helper en el servidor.");
        // A second pause without a return in between must not leave two tickers running. The new
        // one starts last, when the state that Tick reads is complete.
        ticker?.Dispose();
        ticker = new(TICK, Tick);
    }

    /// <summary>On another thread, while the game is paused.</summary>
    static void Tick()
    {
        // A tick may already be on its way when Return disposes the ticker. This keeps it from
        // acting if the flag has fallen before it starts.
        if (!isPaused)
            return;
        if (++ticks % TICKS_A_PING == 0)
            Ping();
        // With no delay Leave has already sent the command, and wasSent keeps it from going out
        // twice.
        if (isArmed && !wasSent && Away >= delay)
            SendOfflevel();
        // Comes after the send, so an answer is looked for from the same tick on. Any other state
        // ends the watch.
        if (state == HandOver.Awaited)
            WatchForAnswer();
        if (isIdleArmed && !isIdleStopped && Away >= IDLE_LIMIT)
            StopIdleHelper();
    }

    static void Ping()
    {
        bool isSent = Send(PacketBuilder.Ping((uint)Environment.TickCount));
        if (isSent)
            pings++;
        // Failures are written each time, successes for pings 1, 2, 3 and then 6, 12, 18, so a
        // long pause does not fill the log.
        if (!isSent || pings < 4 || pings % 6 == 0)
            Log.Info($"[Fondo] {Away:F0} s en segundo plano: ping {(isSent ? $"#{pings} enviado" : "NO enviado (socket cerrado)")}.");
    }

    /// <summary>The local hunt ends at the return.</summary>
    static void StopIdleHelper()
    {
        // Set before the send, so there is one attempt in a pause even when the socket is closed.
        // Return reads it to explain what happened.
        isIdleStopped = true;
        bool isSent = Send(Request.Of(0xBF, 0x51, 0x01));
        Log.Info($"[Fondo] {Away:F0} s en segundo plano con el Helper y sin Offlevel: RynHelperStatusChangeRequest parar {(isSent ? "enviado" : "NO enviado (socket cerrado)")}.");
        Notify(STOOD_STILL, "El RYN Helper no caza con la app en segundo plano. Activa \"Auto al bloquear\" en Helper > Offline para seguir cazando con Offlevel.");
    }

    static void Return()
    {
        isPaused = false;
        ticker?.Dispose();
        ticker = null;
        double away = Away;
        // From 90 s on the player reads minutes: 75 gives "75 s", 180 gives "3 min".
        string duration = away >= 90 ? $"{away / 60:F0} min" : $"{away:F0} s";
        Service.CancelNotice();
        Log.Info($"[Fondo] vuelta tras {away:F0} s: socket {(IsLineOpen ? "abierto" : "CERRADO")}, pings en fondo {pings}, cola pendiente {NetworkManager.Instance?.PendingQueue() ?? -1}, "
            + $"servicio {OnOff(Service.IsRunning)}, offlevel automático {(wasSent ? $"enviado ({StateName})" : "no")}{(isIdleStopped ? ", Helper detenido por inactividad" : "")}.");
        // Must follow the log line above, as it clears wasSent. It still needs state and refusal
        // from the pause to word the report.
        EndHandOver(duration);
        if (isIdleStopped && InGame)
            RynHelper.StopAfterBackground($"Tu personaje quedó quieto {duration}: el RYN Helper no caza con la app en segundo plano. Activa \"Auto al bloquear\" (Helper > Offline) para seguir cazando.");
        isIdleArmed = isIdleStopped = false;
        // A lost connection is repaired by NetworkManager, which hears of the return too.
    }

    /// <summary>
    /// False as well when there is no NetworkManager, so callers treat that like a closed socket.
    /// </summary>
    static bool Send(byte[] packet) => NetworkManager.Instance?.SendFromThread(packet) == true;

    static string OnOff(bool on) => on ? "ON" : "off";
    static string YesNo(bool yes) => yes ? "SÍ" : "NO";
}

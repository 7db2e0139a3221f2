/*
 * Leads the ways out of the world: back to the login, back to the characters, over to another
 * server, and the end of the program while the character levels on the server. The flags set here
 * hold off the automatic reconnection, which would otherwise take an intended hang-up for a lost
 * connection. A change of server takes a run number from Begin and uses the same TryOnce as a
 * reconnection, so Cancel stops it too. The other ways keep their own flag or time stamp.
 */
using Orvane.Engine;

namespace Orvane;

partial class AutoReconnect
{
    /// <summary>
    /// Far enough back that the ten seconds of ChangingCharacter are over even when the clock
    /// stands at 0.
    /// </summary>
    const double LONG_AGO = -100;
    const int TRADE_WINDOW = 100;

    const byte TO_CHARACTERS = 1, TO_SERVERS = 2;

    static double charChangeAt = LONG_AGO;

    /// <summary>The program is about to end, because the character goes on levelling on the server.</summary>
    public static bool OfflineQuit { get; private set; }
    public static bool Switching { get; private set; }

    /// <summary>On the way back to the login: that the server hangs up now is no lost connection.</summary>
    public static bool LoggingOut { get; private set; }

    /// <summary>
    /// The request blocks a second one for ten seconds: sent at 50, it holds until just before 60.
    /// An answer ends it sooner, so a lost answer can't block the player for good.
    /// </summary>
    static bool ChangingCharacter => Clock.Unscaled - charChangeAt < 10;

    /// <summary>Back to the choice of servers.</summary>
    public static void LogoutToLogin()
    {
        // The trading test comes last because it shows a message, which isn't wanted when another
        // test has refused already.
        if (LoggingOut || Busy || RefuseWhileTrading("Cierra el comercio o tu tienda personal antes de salir."))
            return;
        // LogOut runs up to its first await before this returns, so LoggingOut is set by then and
        // a second click is refused.
        _ = LogOut();
    }

    /// <summary>Asks the server for the way back to the characters; its answer changes the scene.</summary>
    public static void ChangeCharacter()
    {
        if (Busy || ChangingCharacter || RefuseWhileTrading("Cierra el comercio o tu tienda personal antes de cambiar de personaje."))
            return;
        charChangeAt = Clock.Unscaled;
        if (RynHelper.Running)
            RynHelper.OnReconnected();
        NetworkManager.Instance?.Send(Request.Marked(0xF1, 0x02, TO_CHARACTERS));
        Status.Show("Volviendo a la selección de personaje...");
    }

    public static void OnLogOutToCharacterSelect()
    {
        charChangeAt = LONG_AGO;
        LeaveWorldObjects();
        NetworkManager.Instance?.SendRequestCharacterList();
        GameStateManager.Instance?.TransitionTo(GameState.CharSelect);
    }

    /// <summary>Returns at once; the character moves to another server without leaving the world.</summary>
    public static void SwitchServer(ServerListClient.Entry? to)
    {
        // Begin stands among the arguments, so a run number is taken and Busy is set only once all
        // the conditions hold.
        if (!Busy && !Switching && CanTry && to is not null && NetworkManager.Instance is { } network)
            _ = Switch(network, to, Begin());
    }

    /// <summary>The reason is only for the log.</summary>
    public static void QuitForOffline(string why)
    {
        if (OfflineQuit)
            return;
        if (RynBackground.AutoOffActive)
        {
            // OfflineQuit stays false on this way, so Start isn't blocked by it later.
            Log.Info($"[Fondo] Offlevel automático confirmado por el servidor ({why}): sin cierre, reconexión al volver.");
            return;
        }
        // Must come before the new Progress, because Cancel blanks it. It also ends a running
        // reconnection by raising the run number.
        Cancel();
        OfflineQuit = true;
        Progress = "Offlevel activo: cerrando la app...";
        Log.Info($"[NET] Offlevel ({why}): sin reconexión, se cierra la app.");
        Status.Show("Offlevel activo: tu personaje sigue cazando en el servidor. Cerrando la app...");

        var quitter = new SceneObject(OfflineQuitter.NAME);
        // The countdown has to outlive a change of scene. CancelOfflineQuit finds the object by
        // its name.
        quitter.KeepAcrossScenes();
        quitter.Add<OfflineQuitter>();
    }

    /// <summary>The server refused after all.</summary>
    public static void CancelOfflineQuit(string why)
    {
        if (!OfflineQuit)
            return;
        // Cancel set the second flag when the quit began, so both are taken back here.
        OfflineQuit = cancelled = false;
        Progress = "";
        Scenes.Find(OfflineQuitter.NAME)?.Destroy();
        Log.Info($"[NET] Offlevel cancelado ({why}): la app sigue abierta.");
    }

    static bool RefuseWhileTrading(string text)
    {
        if (Dealings.NpcWindow != TRADE_WINDOW && !PlayerShops.MyShopOpen)
            return false;
        Status.Show(text);
        return true;
    }

    static async Task LogOut()
    {
        // While this is set, Start returns at once and the connection panel isn't drawn, so the
        // hang-up below starts no reconnection.
        LoggingOut = true;
        try
        {
            Cancel();
            Status.Show("Cerrando sesión...");
            Log.Info("[Login] Elegir servidor: LogOut tipo 2 y vuelta al login");
            if (NetworkManager.Instance is { IsConnected: true } network)
                await SayGoodbye(network);
            LeaveWorldObjects();
            StartUi.ForceLogin = true;
            GameStateManager.Instance?.TransitionTo(GameState.Login);
        }
        finally
        {
            // Put back even when a step throws; otherwise automatic reconnection would stay
            // blocked.
            LoggingOut = false;
        }
    }

    static async Task SayGoodbye(NetworkManager network)
    {
        int socket = network.SocketNumber;
        await network.Send(Request.Marked(0xF1, 0x02, TO_SERVERS));
        await Wait.Seconds(0.7);

        // The player may have opened a new connection meanwhile.
        if (network.SocketNumber == socket)
            network.Disconnect();
    }

    static async Task Switch(NetworkManager network, ServerListClient.Entry to, int mine)
    {
        // Noted before anything changes, since the way back needs the server and the hero's name
        // as they were.
        var from = ServerListClient.Servers.Find(server => server.Id == ServerListClient.SelectedId);
        string name = Hero.Name;
        Switching = true;
        Progress = "Cambiando a " + to.Name + "...";
        try
        {
            // This closes the connection on purpose. Busy, set by Begin, keeps the frame check
            // from starting a reconnection of its own.
            await SayGoodbye(network);
            if (!StillInGame(mine))
                return;
            bool isKnown = await ServerListClient.ResolveAsync(to);
            // A server that can't be resolved skips the loop and leads straight to the way back.
            // Otherwise the pauses before the four attempts are 0.8, 3, 4.5 and 6 seconds.
            for (int attempt = 1; isKnown && attempt <= MaxAttempts; attempt++)
            {
                await Wait.Seconds(attempt == 1 ? 0.8 : attempt * 1.5);
                if (!StillInGame(mine))
                    return;
                int result = await TryOnce(name, mine);
                if (result == BACK)
                {
                    GoOn();
                    Status.Show("Ahora estás en " + to.Name + ".");
                    Log.Info($"[Servers] Cambio a {to.Name} OK (intento {attempt}).");
                    return;
                }
                if (result == HOPELESS)
                    break;
            }
            if (run != mine)
                return;

            Log.Warning($"[Servers] No se pudo entrar a {to.Name}; se vuelve a {from?.Name ?? "el anterior"}.");
            Status.Show("No se pudo entrar a " + to.Name + ". Volviendo...");
            // The old server gets a single attempt. A failure is shown only if the run is still
            // this one, because TryOnce also returns AGAIN after a cancel.
            if (from is not null && await ServerListClient.ResolveAsync(from) && await TryOnce(name, mine) == BACK)
                GoOn();
            else if (run == mine)
                GiveUp();
        }
        finally
        {
            // Does nothing when a newer run has taken over, so its Busy flag and waits stay
            // untouched.
            End(mine);
        }
    }

    /// <summary>Ends the program a moment after the server's confirmation, so that the player can read it.</summary>
    sealed class OfflineQuitter : Component
    {
        public const string NAME = "[OfflineQuit]";

        double at;

        protected override void OnSetUp() => at = Clock.RealNow + 2.5;

        protected override void OnUpdate()
        {
            if (Clock.RealNow < at)
                return;
            // Switched off first, so that the program is asked to quit only once.
            Enabled = false;
            App.Quit();
        }
    }
}

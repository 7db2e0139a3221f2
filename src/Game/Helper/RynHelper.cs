using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Hunts on the player's behalf. The server decides whether the helper is on; while it is, this side chooses targets, skills and
/// potions five times a second, and the hero's controller carries them out.
/// </summary>
static partial class RynHelper
{
    const double LONG_AGO = -999;

    // Where the hunt began, and on which map.
    static (int X, int Y) origin;
    static int originMap = -1;
    static double startedAt;

    public static bool Running { get; private set; }

    /// <summary>How long the present hunt has taken.</summary>
    public static int RunningSeconds => Running ? (int)(Clock.Game - startedAt) : 0;

    /// <summary>The settings of this character.</summary>
    public static HelperSettings Cfg { get; private set; } = new();

    /// <summary>The player presses the button that starts and ends the hunt. It begins when the server says so, and ends at once.</summary>
    public static void RequestToggle()
    {
        if (NetworkManager.Instance is not { } network)
            return;
        if (!Running && Hero.Figure is var hero && MapAttributes.IsSafeZone(hero?.TileX ?? 0, hero?.TileY ?? 0))
        {
            Status.Show("El RYN Helper no funciona en zona segura.");
            return;
        }
        network.Send(HuntRequest(stop: Running));
        Log.Info("[Helper] RynHelperStatusChangeRequest " + (Running ? "parar" : "iniciar"));
        if (Running)
            Stop("Helper detenido.", notifyServer: false);
    }

    /// <summary>The server starts or stops the helper, and tells what it costs.</summary>
    public static void OnStatus(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 13)
            return;
        bool charges = packet[4] != 0, isPaused = packet[12] != 0;
        uint zen = packet.U32LE(8);
        Log.Info($"[Helper] estado: consumir {charges} {zen} zen pausa {isPaused}");
        if (isPaused)
        {
            Stop("RYN Helper detenido por el servidor.", notifyServer: false);
            return;
        }
        StartLocal();
        if (charges && zen != 0)
            Status.Show(string.Create(Cultures.Player, $"RYN Helper: cobro de {zen:N0} zen."));
    }

    /// <summary>The server hunts already: the client joins in.</summary>
    public static void OnServerAlreadyRunning()
    {
        Log.Info("[Helper] servidor: ya estaba en marcha -> se arranca el bucle local");
        StartLocal();
    }

    public static void Stop(string message, bool notifyServer)
    {
        if (!Running)
            return;
        Running = false;
        if (notifyServer && NetworkManager.Instance is { } network)
        {
            network.Send(HuntRequest(stop: true));
            Log.Info("[Helper] RynHelperStatusChangeRequest parar (parada local)");
        }
        if (Hero.Figure is { } hero)
        {
            hero.HelperSkill = -1;
            hero.StopAttack();
            hero.ClearPickup();
        }
        Status.Show(message);
    }

    public static void StopAfterBackground(string message) => Stop(message, notifyServer: false);

    /// <summary>The hero left the world.</summary>
    public static void ResetLocal()
    {
        if (Running)
            Log.Info("[Helper] fuera del mundo: bucle local apagado");
        Running = false;
        ResetLag();
    }

    /// <summary>The server has forgotten that the helper was on.</summary>
    public static void OnReconnected()
    {
        ResetLag();
        if (!Running || NetworkManager.Instance is not { } network)
            return;
        network.Send(HuntRequest(stop: false));
        Log.Info("[Helper] reconectado: se reenvía RynHelperStatusChangeRequest iniciar");
    }

    static void StartLocal()
    {
        if (Running)
            return;
        Running = true;
        startedAt = Clock.Game;
        originMap = -1;
        awaySince = -1;
        ForgetLoot();
        ForgetTargets();
        ForgetBuffs();
        ResetLag();
        petSent = false;
        Status.Show("RYN Helper en marcha.");
        Log.Info("[Helper] bucle local en marcha");
    }

    static byte[] HuntRequest(bool stop) => Request.Of(0xBF, 0x51).Flag(stop);

    // Another character has settings of its own; until the server sends them it hunts with the usual ones.
    static void ForgetHero() => Cfg = new();

    public static void Reset()
    {
        Running = false;
        Cfg = new();
        originMap = -1;
    }
}

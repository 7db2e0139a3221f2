using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The stat points that are being spent. The server takes them one by one, so many go out in small bursts, and only a few may be without an
/// answer. The queue runs on while the character's sheet is closed.
/// </summary>
static class StatPointQueue
{
    const int MOST_OPEN = 60, MOST_AT_ONCE = 20, NONE = -1;
    const double BURST_SECONDS = 0.1, PATIENCE_SECONDS = 5;

    static readonly string[] names = ["STR", "AGI", "STA", "ENG", "CMD"];

    static int stat = NONE, waiting, open;
    static double lastSign = double.NegativeInfinity, nextBurst;

    /// <summary>Free points that have not been asked for yet.</summary>
    public static int Available => Math.Max(0, Hero.Points - open);

    /// <summary>Some of the last batch are still to be sent.</summary>
    public static bool IsBusy => waiting > 0;

    /// <summary>Grows with each point that the server refuses.</summary>
    public static int Refusals { get; private set; }

    /// <summary>Spends so many points on 0 strength, 1 agility, 2 stamina, 3 energy or 4 command. While a batch runs it does nothing.</summary>
    public static void Queue(int which, int count)
    {
        GiveUpUnanswered();
        if (Available == 0)
        {
            Status.Show(Hero.Points < 1 ? "No tienes puntos libres." : "Esperando al servidor...");
            return;
        }
        if (IsBusy)
            return;
        (stat, waiting) = (which, Math.Min(count, Available));
        Log.Info($"[Stats] +{waiting} a {names[which]} (pedido x{count}, libres {Hero.Points}, en vuelo {open})");
    }

    /// <summary>Sends the next burst when it is due. Without a connection the rest waits.</summary>
    public static void Step()
    {
        if (!IsBusy || Clock.Unscaled < nextBurst || NetworkManager.Instance is not { IsConnected: true })
            return;
        GiveUpUnanswered();
        int count = Math.Min(Math.Min(waiting, Available), Math.Min(MOST_AT_ONCE, MOST_OPEN - open));
        if (count < 1)
        {
            if (Available == 0 && open == 0)
                Stop();
            return;
        }
        for (int i = 0; i < count; i++)
            Hero.SendAddStat(stat);
        open += count;
        waiting -= count;
        lastSign = Clock.Unscaled;
        nextBurst = Clock.Unscaled + BURST_SECONDS;
    }

    /// <summary>The server has spent or refused points. The hero's numbers know it already.</summary>
    public static void OnStatAck(ReadOnlySpan<byte> packet)
    {
        const int OK = 0x10;
        bool isWide = Protocol.Extended && packet.Length >= 24;
        int spent = isWide ? packet.U16LE(6) : packet.Length < 5 || (packet[4] & OK) != 0 ? 1 : 0;
        open = Math.Max(0, open - Math.Max(1, spent));
        lastSign = Clock.Unscaled;
        if (spent > 0)
            return;
        Stop();
        Refusals++;
        Log.Warning($"[Stats] el servidor rechazó un punto: tanda cortada (libres {Hero.Points})");
    }

    static void GiveUpUnanswered()
    {
        if (open == 0 || Clock.Unscaled - lastSign <= PATIENCE_SECONDS)
            return;
        Log.Warning($"[Stats] {open} punto(s) sin respuesta en 5 s: se liberan");
        open = 0;
    }

    static void Stop() => (stat, waiting) = (NONE, 0);

    static void ForgetHero()
    {
        Stop();
        (open, lastSign, nextBurst) = (0, double.NegativeInfinity, 0);
    }

    public static void Reset() => ForgetHero();
}

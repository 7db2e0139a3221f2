namespace Orvane;

/// <summary>The archer who pays for what invasions leave behind, and draws winners each week.</summary>
static class GoldenArcher
{
    /// <summary>The things that he collects.</summary>
    public static readonly ItemCode Rena = new(14, 21);

    /// <summary>How many the server has registered for this hero, and how many it saw in his bag.</summary>
    public static uint Registered { get; private set; }
    public static int Held { get; private set; }

    /// <summary>Null until the server names them.</summary>
    public static WeeklyWinners[]? Winners { get; private set; }

    public static void OnInfo(ReadOnlySpan<byte> packet)
    {
        const int HAS_NONE = 1;
        if (packet.Length <= 3)
            return;
        var windows = HudWindows.Now;
        bool hasNone = packet[3] == HAS_NONE;
        if (hasNone)
            Status.Show("No tienes Renas para registrar.");
        else if (packet.Length >= 10)
            (Registered, Held) = (packet.U32LE(4), packet.U16LE(8));
        if (windows.Archer.IsOpen || !Dealings.Answer(Leave))
            return;
        if (hasNone)
        {
            Dealings.CloseNpc();
            return;
        }
        Dealings.ShowIn(windows.Archer);
        windows.Bag.IsOpen = true;
    }

    public static void OnWinners(ReadOnlySpan<byte> packet) => Winners = WeeklyWinners.Read(packet, 4, " a ", "GoldenArcher");

    /// <summary>Gives one Rena away; the place counts from the bag's beginning.</summary>
    public static void Register(int place) => Payment.SendForMore(Request.Of(0x95, 0x00).Byte(Math.Clamp(place, 0, 255)), new(0x94));

    /// <summary>Ends the talk on the server's side.</summary>
    static void Leave() => NetworkManager.Instance?.Send(Request.Of(0x97));

    public static void ForgetHero() => (Registered, Held) = (0, 0);

    public static void Reset()
    {
        ForgetHero();
        Winners = null;
    }
}

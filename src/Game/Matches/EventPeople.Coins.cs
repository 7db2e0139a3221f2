/*
 * Runs the lucky coin box. OpenDelgado asks the server for the count and shows the box at once,
 * with "..." while coins is still -1. The answers come in through OnLuckyCoin, which either shows
 * a message or hands a new count to CountCoins. That stores it and draws the box again if it is
 * still open.
 */
namespace Orvane;

// Somebody who registers lucky coins, and gives a prize for some of them.
partial class EventPeople
{
    /// <summary>How many are registered; -1 until the server tells.</summary>
    static int coins = -1;

    public static void OpenDelgado()
    {
        AskForCoins();
        TalkAboutCoins();
    }

    static void AskForCoins() => Matches.Send(Request.Of(0xBF, 0x0B));

    /// <summary>
    /// The button labels don't hold the count, so a redraw with a new number counts as the same box
    /// and keeps its ShownAt.
    /// </summary>
    static void TalkAboutCoins() => Talk("delgado", "Delgado - Lucky Coins", EventLook.Gold,
        "Registra tus Lucky Coins o canjea las que ya tienes por premios.\nRegister your Lucky Coins or exchange them for prizes.\n\n" +
        $"Lucky Coins registradas: {(coins < 0 ? "..." : coins)}\nCanje: 10 / 20 / 30 Lucky Coins (premio al azar).",
        new("Registrar Lucky Coin", static () => Payment.SendForMore(Request.Of(0xBF, 0x0C), new(0xBF, 0x0C)), StaysOpen: true, Pays: true),
        Exchange(10), Exchange(20), Exchange(30), new("Salir"));

    static PersonAnswer Exchange(byte count) =>
        new($"Canjear {count} Lucky Coins", () => Payment.Send(Request.Of(0xBF, 0x0D).Int(count), new Reply(0xBF, 0x0D)), StaysOpen: true, Pays: true);

    public static void OnLuckyCoin(ReadOnlySpan<byte> packet)
    {
        const int COUNT = 0x0B, REGISTERED = 0x0C, EXCHANGED = 0x0D, MOST = 100;
        if (packet.Length < 5)
            return;
        switch (packet[3], packet[4])
        {
            case (EXCHANGED, 1):
                Messages.Show("¡Canje hecho! Revisa tu inventario.");
                // Nothing in this answer is read as a count, so the new one is asked for and
                // arrives later as a COUNT packet.
                AskForCoins();
                break;
            case (EXCHANGED, 2):
                Messages.Show("Tu inventario está lleno. Haz espacio e inténtalo de nuevo.");
                break;
            case (EXCHANGED, _):
                Messages.Show("No tienes suficientes Lucky Coins para ese canje.");
                break;
            case (REGISTERED, 0):
                Messages.Show("No tienes Lucky Coins para registrar.");
                break;
            case (REGISTERED, MOST):
                Messages.Show("Llegaste al máximo de Lucky Coins registradas.");
                break;
            // Here the count fills bytes 8 to 11, hence the 12; a shorter packet falls through and
            // changes nothing.
            case (REGISTERED, 1) when packet.Length >= 12:
                CountCoins(packet.I32LE(8));
                break;
            // The count starts at byte 4 itself, so packet[4] is its lowest byte and no result:
            // 300 coins give 0x2C there.
            case (COUNT, _) when packet.Length >= 8:
                CountCoins(packet.I32LE(4));
                break;
        }
    }

    static void CountCoins(int count)
    {
        coins = count;
        if (IsTalking("delgado"))
            TalkAboutCoins();
    }

    /// <summary>What one hero has registered is nobody else's.</summary>
    static void ForgetHeroCoins() => coins = -1;

    static void ResetCoins() => ForgetHeroCoins();
}

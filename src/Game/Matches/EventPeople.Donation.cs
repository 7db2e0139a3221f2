/*
 * Lets the player give zen to the collector and lists the weekly winners above his offer.
 * OnZenDonation receives both the offer and the result of a gift, told apart by packet[3]. From
 * the offer the path goes through AskToDonate, which wants a confirmation, to Donate, which sends
 * the index, and ends in OnDonated with the result. OnZenWinners may come at any time and redraws
 * the offer if he is being talked to. These boxes share the kind COLLECTOR, so a later one finds
 * and replaces an earlier one.
 */
using Orvane.Engine;

namespace Orvane;

// Somebody who collects large amounts of zen, and names those who gave most in a week.
partial class EventPeople
{
    const string COLLECTOR = "tolvekjr", COLLECTOR_NAME = "Tolvek Jr";

    /// <summary>The server knows them by their index.</summary>
    static readonly (string Name, long Zen)[] donations =
        [("500 millones", 500_000_000), ("1.000 millones", 1_000_000_000), ("1.500 millones", 1_500_000_000), ("2.000 millones", 2_000_000_000)];

    static readonly Color thanks = new(0.43f, 0.9f, 0.43f), refusal = new(1, 0.35f, 0.35f);

    /// <summary>Null until the server names them.</summary>
    static WeeklyWinners[]? donors;

    /// <summary>
    /// The gift last sent, as an index into donations, or -1 for none. OnDonated takes the amount
    /// from it when the answer has none.
    /// </summary>
    static int donatedIndex = -1;
    /// <summary>
    /// Kept from the last offer so that a redraw by OnZenWinners shows the same warning and the
    /// same disabled buttons.
    /// </summary>
    static bool isZenDamaged;

    internal static bool IsShowingWinners => donors is not null && IsTalking(COLLECTOR);

    /// <summary>
    /// Clears what belongs to one hero. The winners are the same for everybody and stay until
    /// ResetDonation.
    /// </summary>
    static void ForgetHeroDonation() => (donatedIndex, isZenDamaged) = (-1, false);

    static void ResetDonation()
    {
        ForgetHeroDonation();
        donors = null;
    }

    /// <summary>The collector's offer, or what came of it.</summary>
    public static void OnZenDonation(ReadOnlySpan<byte> packet)
    {
        const int OFFER = 0x30;
        if (packet[3] != OFFER)
        {
            if (packet.Length >= 5)
                OnDonated(packet);
        }
        else if (Dealings.Answer(Dealings.SayDone))
        {
            // An offer without byte 4 counts as undamaged zen.
            TalkAboutDonation(packet.Length > 4 && packet[4] == 1);
        }
    }

    public static void OnZenWinners(ReadOnlySpan<byte> packet)
    {
        // After a 0xC2 start the list begins one byte later, at 5 instead of 4.
        donors = WeeklyWinners.Read(packet, packet[0] == 0xC2 ? 5 : 4, " - ", "TolvekJr");
        if (IsTalking(COLLECTOR))
            TalkAboutDonation(isZenDamaged);
    }

    static void TalkAboutDonation(bool isDamaged)
    {
        isZenDamaged = isDamaged;
        string text = WinnersText() +
            "Hola, soy un joven guerrero que está tratando de crear su propia tienda NPC y necesito ayuda con alguna moneda. Por favor, ayúdame.\n\n" +
            "Hi, I am a young warrior trying to open my own NPC shop and I need help with some coins. Please, help me." +
            (isDamaged ? "\n\nTu zen está dañado, contacta a un GM." : "");
        // The position in donations is what gets sent, so the order of that array must stay as the
        // server knows it. Damaged zen disables the gifts but leaves the way out.
        Talk(COLLECTOR, COLLECTOR_NAME, EventLook.Gold, text,
            [.. donations.Select((donation, i) => new PersonAnswer($"Regalar {donation.Name} de Zen", () => AskToDonate(i), IsEnabled: !isDamaged)), new("Cerrar")]);
    }

    static string WinnersText()
    {
        // Null means not told yet and leaves the heading out; an empty list keeps the heading and
        // puts a notice below it.
        if (donors is null)
            return "";
        string weeks = donors.Length == 0
            ? "Próximamente (1.er pago mié 16-dic)\n"
            : string.Concat(donors.Take(2).Select(week => $"{week.Week}: 1.º {week.First}, 2.º {week.Second}\n"));
        return $"GANADORES\n{weeks}\n";
    }

    static void AskToDonate(int index)
    {
        string zen = Zen(donations[index].Zen);
        // The gift buttons are enabled only for undamaged zen, so going back passes false.
        Talk(COLLECTOR, COLLECTOR_NAME, EventLook.Gold, $"¿Regalar {zen} Zen?\nNo se devuelve.\n\nDonate {zen} Zen? It is not refunded.",
            new("Sí, regalar", () => Donate(index), Pays: true), new("Volver", static () => TalkAboutDonation(false)));
    }

    static void Donate(int index)
    {
        // When Payment.Send returns false, the index isn't remembered and no waiting box is shown.
        if (!Payment.Send(Request.Of(0xE8, 0x31).Byte(index), new Reply(0xE8, 0x32)))
            return;
        donatedIndex = index;
        Talk(COLLECTOR, COLLECTOR_NAME, EventLook.Gold, "Enviando...", new PersonAnswer("Cerrar"));
    }

    /// <summary>Older servers leave out the amount and the zen that is left.</summary>
    static void OnDonated(ReadOnlySpan<byte> packet)
    {
        const int DONE = 1, POOR = 2, DAMAGED = 3, FAILED = 4, SILENT = 6;
        int result = packet[4];
        // The amount fills bytes 5 to 8 and the zen left bytes 9 to 12. A 5-byte answer after
        // choosing index 1 gives 1,000,000,000 from donations, and the zen from Hero.Money. Both
        // are read unsigned, so 2,000,000,000 fits.
        long amount = packet.Length >= 9 ? packet.U32LE(5) : donatedIndex >= 0 ? donations[donatedIndex].Zen : 0;
        long zen = packet.Length >= 13 ? packet.U32LE(9) : Hero.Money;
        Log.Info($"[TolvekJr] resultado {result} monto {amount} zen {zen}");
        var back = new PersonAnswer("Volver", static () => TalkAboutDonation(false));
        switch (result)
        {
            case DONE:
                Hero.HoldMoney(zen);
                Tell(thanks, $"¡Gracias por tu ayuda!\nRegalaste {Zen(amount)} Zen.\nTu Zen: {Zen(zen)}\n\nThank you for your help!", new PersonAnswer("Cerrar"));
                break;
            case POOR:
                Tell(refusal, $"No tienes suficiente Zen.\nNecesitas {Zen(amount)} Zen.\nTu Zen: {Zen(zen)}", back);
                break;
            case DAMAGED:
                Tell(refusal, "Tu zen está dañado, contacta a un GM.\nYour zen is damaged, contact a GM.", new PersonAnswer("Cerrar"));
                break;
            case FAILED:
                Tell(refusal, "Ocurrió un error.\nTu Zen fue devuelto.", back);
                break;
            // Logged above, but the box stays as it is.
            case SILENT:
                break;
            // Results without a case of their own, such as 0 and 5, send the player back to the
            // collector.
            default:
                Tell(refusal, "Acércate a Tolvek Jr y vuelve a hablarle.\nGo near Tolvek Jr and talk to him again.", new PersonAnswer("Cerrar"));
                break;
        }

        // Whoever deals with somebody else by now reads it in a message.
        static void Tell(Color color, string text, PersonAnswer answer)
        {
            if (IsTalking(COLLECTOR))
                Talk(COLLECTOR, COLLECTOR_NAME, color, text, answer);
            else
                Messages.Show(text);
        }
    }
}

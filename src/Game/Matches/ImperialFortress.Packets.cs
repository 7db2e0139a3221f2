/*
 * Turns the server's fortress packets into the phase, clocks and counts that the HUD draws.
 * OnPacket checks the length for each kind and passes it on: OnEntryAnswer for the answer to an
 * entry, OnTimer for the time and monsters, OnResult for a cleared zone or the end. End times are
 * kept on Clock.Unscaled, while the pauses between repeated messages are measured on Clock.Game,
 * so the two must not be mixed.
 */
using Orvane.Engine;

namespace Orvane;

// The fortress in packets: whether one may enter, the time of each zone, and its result.
partial class ImperialFortress
{
    /// <summary>
    /// Far enough back that the first message passes the 3 and 15 second pauses even when the clock
    /// is at 0.
    /// </summary>
    const double LONG_AGO = -999;

    /// <summary>The day's map and the zone, as the answer to an entry told them; -1 for unknown.</summary>
    static int toldStage = -1, toldZone = -1;

    /// <summary>What the last timer counts down (below 2: the wait), and how many monsters are left.</summary>
    static int timerKind = -1, monsters = -1;

    /// <summary>Since the first packet about the fight the texts don't tell the time any more.</summary>
    static bool hasTimer;

    static double resultShownAt = LONG_AGO, ticketAskedAt = LONG_AGO;

    public static void OnPacket(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        KnowStage();
        switch (packet[3])
        {
            case 0x02 when packet.Length >= 12:
                OnEntryAnswer(packet);
                break;
            case 0x04 when packet.Length >= 10:
                OnTimer(packet);
                break;
            case 0x06 when packet.Length >= 9:
                // The experience is read at byte 8 in packets of 12 bytes or more, and at byte 5
                // in shorter ones.
                OnResult(packet[4], packet.U32LE(packet.Length >= 12 ? 8 : 5));
                break;
        }
    }

    static void OnEntryAnswer(ReadOnlySpan<byte> packet)
    {
        uint milliseconds = packet.U32LE(8);
        switch (packet[4])
        {
            case 0:
                (toldStage, toldZone) = (packet[5], packet[6]);
                endAt = Clock.Unscaled + milliseconds / 1000.0;
                // Admission starts the wait only if nothing runs yet. If the fight is already on,
                // just endAt moves and startAt is left alone.
                if (phase == Phase.None)
                    phase = Phase.Waiting;
                if (phase == Phase.Waiting)
                    startAt = endAt;
                break;
            case 1:
                // Whole minutes, cut off: 90,000 milliseconds read as 1.
                Messages.Show($"Todavía no es hora de entrar.\nPodrás entrar en {milliseconds / 60000} minutos.");
                break;
            case 2:
                AskForTicket();
                break;
            case 3:
                Messages.Show("Se superó el cupo de la fortaleza.");
                break;
            case 4:
                Messages.Show("Todavía queda tiempo en esta zona.");
                break;
            case 5:
                Messages.Show("Solo puedes entrar como miembro de una party.");
                break;
        }
    }

    /// <summary>Packet and text may both refuse: the player reads it once.</summary>
    static void AskForTicket()
    {
        if (Clock.Game - ticketAskedAt > 3)
            Messages.Show(MissingTicket);
        // Set even when the message was held back, so each refusal begins the pause anew: at 0, 2
        // and 4 seconds the player reads it once.
        ticketAskedAt = Clock.Game;
    }

    static string MissingTicket
    {
        get
        {
            int today = Today;
            // On closed days today is 0, and the ticket of map 1 is named instead.
            return $"Necesitas {stages[Math.Max(today, 1)].TicketName} en el inventario para entrar hoy." + (today == 4
                ? "\n(El domingo, Mapa 4, se entra con el Complete Secromicon: 6 Secromicon Fragments.)"
                : "\n(Gaion's Order cae de monstruos nivel 80+ en Zuri, Zeruvuz y Swamp of Calmness.)");
        }
    }

    /// <summary>The longer form has time and monsters further behind.</summary>
    static void OnTimer(ReadOnlySpan<byte> packet)
    {
        // In the long form the time fills bytes 8 to 11 and the monsters byte 12; in the short one
        // they are bytes 5 to 8 and byte 9.
        bool isLong = packet.Length >= 13;
        timerKind = packet[4];
        endAt = Clock.Unscaled + packet.U32LE(isLong ? 8 : 5) / 1000.0;
        monsters = packet[isLong ? 12 : 9];
        hasTimer = true;
        bool isWait = timerKind < 2;
        // A timer that comes after the end must not bring the fight back, so won and failed stay.
        if (phase is not (Phase.Won or Phase.Failed))
            phase = isWait ? Phase.Waiting : Phase.Playing;
        if (isWait)
            startAt = endAt;
    }

    static void OnResult(int result, uint experience)
    {
        const int FAILED = 0, ZONE = 1;
        hasTimer = true;
        // toldStage is -1 until an entry was answered, so the larger of the two is the known one.
        int number = Math.Max(stage, toldStage);
        // A final result within 15 seconds of the last message sets the phase without telling it
        // again. Zones are exempt, as several may be cleared in a short time.
        if (result != ZONE && Clock.Game - resultShownAt < 15)
        {
            phase = result == FAILED ? Phase.Failed : Phase.Won;
            return;
        }
        resultShownAt = Clock.Game;
        if (result == ZONE)
        {
            // Counts one more, or jumps to the told zone if that is further: 1 cleared and zone 3
            // told gives 3.
            roomsCleared = Math.Max(roomsCleared + 1, toldZone);
            timerKind = -1;
            Messages.Show($"Fortaleza del Guardián Imperial, ronda {number}\n{(toldZone >= 1 ? toldZone : roomsCleared)} zona despejada");
            return;
        }
        exitAt = Clock.Unscaled + EXIT_SECONDS;
        phase = result == FAILED ? Phase.Failed : Phase.Won;
        // A victory fills the count, so the panel shows every room as cleared even if a zone
        // packet never came.
        if (result != FAILED)
            roomsCleared = roomsTotal;
        Messages.Show(result == FAILED
            ? "No has logrado conquistar la\nFortaleza del Guardián Imperial."
            : $"Fortaleza del Guardián Imperial, ronda {number}\nha sido despejada.\nExp. recompensada: {experience.ToString("N0", Cultures.Player)}");
    }
}

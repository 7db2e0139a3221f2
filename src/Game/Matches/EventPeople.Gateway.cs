/*
 * Shows how the battle for the tower stands and lets the player ask to enter. OnZeruvuzGateway
 * splits the packets by packet[3]: an entry result goes to OnTowerEntry, the rest is a state that
 * TowerNews turns into text for the box. "Actualizar" asks for the state again and leaves the box
 * open, so the next state packet redraws it. EnterTower sends the entry request, and a refusal
 * closes the box and is told in a message.
 */
using Orvane.Engine;

namespace Orvane;

// The machine at the entrance of the Refinery Tower: how the battle for it stands, and whether one may enter.
partial class EventPeople
{
    const string GATEWAY = "zeruvuz";

    public static void OnZeruvuzGateway(ReadOnlySpan<byte> packet)
    {
        const int RESULT = 1, LEAST = 12;
        if (packet[3] == RESULT)
        {
            // A packet without a result byte counts as 0, which gets the general refusal.
            OnTowerEntry(packet.Length > 4 ? packet[4] : 0);
            return;
        }
        // The seconds fill bytes 8 to 11, so anything shorter than 12 bytes can't be read as a
        // state.
        if (packet.Length < LEAST)
            return;
        // An open box is merely refreshed. Otherwise Dealings has to accept the new talk first, or
        // the packet is dropped.
        if (!IsTalking(GATEWAY) && !Dealings.Answer(null))
            return;
        int state = packet[4], detail = packet[5], players = packet[7], seconds = packet.I32LE(8);
        bool mayEnter = packet[6] == 1;
        Log.Info($"[Zeruvuz] D1 00 estado {state}/{detail} entrar={mayEnter} jugadores {players} seg {seconds}");
        Talk(GATEWAY, "Gateway Machine", EventLook.Gold, TowerNews(state, detail, mayEnter, players, seconds),
            new("Entrar", EnterTower, IsEnabled: mayEnter, Pays: true),
            new("Actualizar", static () => Matches.Send(Request.Of(0xD1, 0x00)), StaysOpen: true),
            new("Cerrar"));
    }

    static void EnterTower()
    {
        // The status line appears only if the request went out.
        if (Payment.Send(Request.Of(0xD1, 0x01), new(0xD1, 0x01), Reply.Journey))
            Status.Show("Entrando a la Torre de Refinería...");
    }

    static string TowerNews(int state, int detail, bool mayEnter, int players, int seconds)
    {
        const string defeat = "Derrota a Nightmare, que controla a Maya.\nLa entrada está cerrada mientras dura la batalla.";
        // The first match wins, so exact details stand before the catch-all of their state. State
        // 2 with detail 7 tells of missing players, while detail 5 is a fight against the left
        // hand. A detail outside the ranges, such as 17, names no enemy, and Fight leaves that
        // sentence out. Times are cut to whole units: 150 seconds read as 2 minutes, 5400 as 1
        // hour.
        return (state, detail) switch
        {
            (1, 1) => $"La batalla contra el jefe empieza pronto.\n\nLa fuerza de Nightmare invadió: faltan {seconds / 60} min.\n{defeat}",
            (1, _) => $"La batalla contra el jefe empieza pronto.\n\nPronto podrás acercarte a Maya.\n{defeat}",
            (2, 1 or 7 or 12) => "Se necesitan más jugadores para abrir el camino a la Torre.\n\n" + MissingPlayers(detail, mayEnter, players),
            (2, _) => Fight(players, detail switch
            {
                >= 2 and <= 6 => "la mano izquierda de Maya",
                >= 8 and <= 11 => "la mano derecha de Maya",
                >= 13 and <= 16 => "las dos manos de Maya",
                _ => "",
            }),
            (3, _) => Fight(players, "Nightmare"),
            (4, 1 or 2) => $"Ya puedes ir a la Torre de Refinería.\n\nEl camino a la Torre de Refinería está abierto.\nEl camino se cierra en {seconds / 3600} horas.",
            (4, _) => $"No puedes ir a la Torre de Refinería.\n\n{defeat}",
            _ => "No se pudo entrar.\n\n",
        };
    }

    static string MissingPlayers(int detail, bool mayEnter, int players)
    {
        const int NEEDED = 15;
        if (detail == 1)
            return mayEnter || players < NEEDED ? "Ya puedes entrar." : "Falló la autenticación del Moonstone Pendant.";
        // With 11 players this asks for 4 more; from 15 on the other text is taken, so the
        // difference is never zero or negative.
        return players < NEEDED
            ? $"Nightmare perdió parte del control ({players} jugadores).\nSe necesita el poder de {NEEDED - players} jugadores más."
            : "Nightmare perdió el control de la mano izquierda de Maya.";
    }

    static string Fight(int players, string enemy) =>
        $"La batalla contra Maya está en curso.\n\n{players} jugadores intentan abrir el camino." + (enemy.Length > 0 ? $"\nAhora {players} jugadores luchan contra {enemy}." : "");

    static void OnTowerEntry(int result)
    {
        // Closes the box only if it is the gateway's, so a talk with somebody else goes on.
        ClosePerson(GATEWAY);
        Messages.Show(result switch
        {
            1 => "La Torre de Refinería está llena.",
            2 => "Necesitas el Moonstone Pendant para entrar.",
            5 => "No puedes entrar montado en Uniria.",
            6 => "No puedes entrar con un anillo de transformación.",
            7 => "Solo puedes entrar con alas, Dinorant o Fenrir.",
            _ => "No se pudo entrar a la Torre de Refinería.",
        });
        Log.Info($"[Zeruvuz] D1 01 resultado {result}");
    }
}

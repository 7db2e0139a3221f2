/*
 * Turns the server's packets into what the conversation shows. OnOpen starts a talk in state 0;
 * OnQuestList and the results in OnResponse end the wait that Pick began. OnResponse updates the
 * own gens before it calls Answered, which moves an open steward's talk to a new state or
 * otherwise shows a status line. A refused join goes through ExplainRefusal, which guesses the
 * reason from the hero's data.
 */
using Orvane.Engine;

namespace Orvane;

partial class NpcDialogue
{
    /// <summary>The server opens a conversation with the NPC that the hero spoke to.</summary>
    public static void OnOpen(ReadOnlySpan<byte> packet)
    {
        if (!Dealings.Answer(Dealings.SayDone))
            return;
        // The NPC's number is optional: bytes 1F 02 give 0x021F = 543, while a short packet or a
        // zero falls back to the NPC spoken to last.
        int told = packet.Length >= 6 ? packet.U16LE(4) : 0;
        npc = told != 0 ? told : Dealings.LastTalkNpc;
        contribution = packet.Length >= 12 ? packet.U32LE(8) : 0;
        (state, Extra, IsWaiting, openedAt) = (0, null, false, Clock.Game);
        Dealings.ShowIn(HudWindows.Now.Talk);
        Log.Info($"[NPC] diálogo NPC {npc} (contribución {contribution})");
    }

    /// <summary>What became of joining, leaving or asking for a reward; and the own gens.</summary>
    public static void OnResponse(ReadOnlySpan<byte> packet)
    {
        const int JOINED = 0x02, LEFT = 0x04, INFORMATION = 0x07, REWARDED = 0x0A;
        switch (packet[3])
        {
            // A shorter packet of this kind matches no case and changes nothing.
            case INFORMATION when packet.Length >= 20:
                (MyGens, MyContribution) = (packet[4], packet.U32LE(16));
                break;
            case JOINED when packet[4] != 0:
                // Without a gens number in the packet, the steward in the talk decides; anyone but
                // Vanert's counts as Duprian.
                MyGens = packet.Length >= 6 && packet[5] != 0 ? packet[5] : npc == VANERT_STEWARD ? VANERT : DUPRIAN;
                Answered($"Ahora perteneces a Gens {GensName(MyGens)}.", 5);
                break;
            case JOINED:
                ExplainRefusal();
                break;
            case LEFT when packet[4] != 0:
                (MyGens, MyContribution) = (0, 0);
                Answered("Saliste de tu gens.", 16);
                break;
            case LEFT:
                Answered("No perteneces a ningún gens.", 15);
                break;
            case REWARDED when packet[4] is >= 1 and <= 6:
                // Results 1 to 6 pick a state by position: 1 gives 21, 5 gives 17 and 6 gives 25.
                // Any other result falls to the next case.
                ReadOnlySpan<int> states = [21, 22, 23, 24, 17, 25];
                Answered("Recompensa de rango: revisa el diálogo del mayordomo.", states[packet[4] - 1]);
                break;
            case REWARDED:
                const string later = "Por ahora no hay recompensa de rango para cobrar. Las recompensas de rango del gens se entregan la primera semana de cada mes.";
                // Passed twice because state 0 has only the opening words, which the extra text
                // replaces.
                Answered(later, 0, later);
                break;
        }
    }

    /// <summary>Quest offers came. True when there were none and the conversation says so.</summary>
    public static bool OnQuestList(int count)
    {
        if (!IsOpen)
            return false;
        IsWaiting = false;
        if (count > 0)
        {
            Dealings.ShowIn(null);
            return false;
        }
        (Extra, state) = ("No hay ninguna misión disponible. Vuelve más tarde.", 0);
        return true;
    }

    /// <summary>The server refuses without a reason; the hero's own numbers tell the likely one.</summary>
    static void ExplainRefusal()
    {
        // The first reason that fits wins: membership, level, money, then the waiting time. A
        // level below 1 is not taken as too low.
        if (MyGens != 0)
        {
            // A Vanert member who asks steward 544 gets state 9, and state 17 from steward 543.
            Answered("Ya perteneces a un gens.", npc == (MyGens == VANERT ? VANERT_STEWARD : DUPRIAN_STEWARD) ? 9 : 17);
        }
        else if (Hero.Level is >= 1 and < GENS_LEAST_LEVEL)
        {
            Answered($"Necesitas nivel {GENS_LEAST_LEVEL} para unirte a un gens.", 8);
        }
        else if (Hero.Money < GENS_FEE)
        {
            string text = string.Create(Cultures.Player, $"Unirse al gens cuesta {GENS_FEE:N0} Zen y no te alcanza.");
            Answered(text, 6, text);
        }
        else
        {
            Answered($"No puedes unirte al gens (si saliste de uno, espera {GENS_REJOIN_HOURS} h).", 11);
        }
    }

    /// <summary>A steward who still listens says it himself.</summary>
    static void Answered(string status, int stewardState, string? extra = null)
    {
        IsWaiting = false;
        // Without an extra text this also clears the previous one, so the new state's own words
        // appear.
        if (IsOpen && IsSteward)
            (state, Extra) = (stewardState, extra);
        else
            Status.Show(status);
    }
}

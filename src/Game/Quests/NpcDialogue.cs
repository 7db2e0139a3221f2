using Orvane.Engine;

namespace Orvane;

/// <summary>Conversations with the few NPCs whose words the game knows itself, and the player's gens, whose stewards are among them.</summary>
static partial class NpcDialogue
{
    public const int DUPRIAN = 1, VANERT = 2;
    const int DUPRIAN_STEWARD = 543, VANERT_STEWARD = 544, GENS_LEAST_LEVEL = 150, GENS_FEE = 100_000, GENS_REJOIN_HOURS = 24, FIRST_ACTION = 901;
    const double LONGEST_WAIT = 6, LONGEST_TALK = 300;

    static int npc = -1, state;
    static double openedAt, waitAt;
    static uint contribution;

    static bool IsOpen => HudWindows.Now.Talk.IsOpen;

    /// <summary>The server was asked and has not answered yet.</summary>
    public static bool IsWaiting { get; private set; }

    /// <summary>Said in place of the state's own words.</summary>
    public static string? Extra { get; private set; }

    /// <summary>0 without, else <see cref="DUPRIAN"/> or <see cref="VANERT"/>.</summary>
    public static int MyGens { get; private set; }
    public static uint MyContribution { get; private set; }

    public static State Current => people.GetValueOrDefault(npc)?.TryGetValue(state, out var found) == true ? found : unknown;
    public static string Words => Extra ?? Current.Words;

    static bool IsSteward => npc is DUPRIAN_STEWARD or VANERT_STEWARD;

    /// <summary>The steward of the player's own gens tells the contribution.</summary>
    public static uint? ShownContribution =>
        npc == DUPRIAN_STEWARD && MyGens == DUPRIAN || npc == VANERT_STEWARD && MyGens == VANERT ? contribution != 0 ? contribution : MyContribution : null;

    public static string Footer =>
        IsWaiting ? "Esperando al servidor..." : IsSteward && MyGens != 0 ? "Tu gens: " + GensName(MyGens) : "";

    public static string NpcName => QuestTexts.MonsterName(npc) is { Length: > 0 } name ? name : "NPC";

    public static void Pick(Answer answer)
    {
        Extra = null;
        if (answer.Leads < FIRST_ACTION)
        {
            state = answer.Leads;
            return;
        }
        byte[] request = answer.Leads switch
        {
            ASK_QUESTS => Request.Of(0xF6, 0x30),
            ASK_AURA => Request.Of(0xF6, 0x31),
            JOIN_DUPRIAN => Request.Of(0xF8, 0x01),
            JOIN_VANERT => Request.Of(0xF8, 0x02),
            LEAVE_GENS => Request.Of(0xF8, 0x03),
            CLAIM_DUPRIAN => Request.Of(0xF8, 0x09, DUPRIAN),
            _ => Request.Of(0xF8, 0x09, VANERT),
        };
        NetworkManager.Instance?.Send(request);
        if (answer.Leads == ASK_AURA)
        {
            Status.Show("Pediste el aura del Shadow Phantom (60 min, hasta nivel 350).");
            Dealings.CloseNpc();
            return;
        }
        (IsWaiting, waitAt) = (true, Clock.Game);
    }

    /// <summary>An answer that never comes, and a talk that was forgotten, end by themselves.</summary>
    public static void Step()
    {
        if (!IsOpen)
            return;
        if (Clock.Game - openedAt > LONGEST_TALK)
            Dealings.CloseNpc();
        else if (IsWaiting && Clock.Game - waitAt > LONGEST_WAIT)
            (Extra, IsWaiting) = ("El servidor no respondió. Inténtalo de nuevo.", false);
    }

    static string GensName(int gens) => gens == VANERT ? "Vanert" : "Duprian";

    static void ForgetHero() => Reset();

    public static void Reset()
    {
        (npc, Extra, IsWaiting) = (-1, null, false);
        (MyGens, MyContribution, contribution, state) = (0, 0, 0, 0);
    }
}

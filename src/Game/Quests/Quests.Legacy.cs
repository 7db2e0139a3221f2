/*
 * Keeps the class quests up to date from the server's packets: the state of each, the one an NPC
 * explains, the kills for it and the last result. Each handler checks the packet's length before
 * it reads and ignores one that is too short. QuestDialog and QuestWindow read these values when
 * they draw, while messages go to Status and Chat. AcceptClassQuest is the way back and sends the
 * quest that OnLegacyDialog stored last.
 */
using Orvane.Engine;

namespace Orvane;

// The older quests, by which a class is promoted.
partial class Quests
{
    const double RESULT_SHOWN = 6;

    /// <summary>The last one is not in use.</summary>
    public static readonly string[] ClassQuests =
    [
        "Scroll of Emperor", "Three Treasures of Ryn", "Gain Hero Status", "Secret of Dark Stone", "Certificate of Strength",
        "Infiltration of Barrack", "Infiltration of Refuge", "(sin uso)",
    ];

    public static readonly string[] ClassStates = ["sin empezar", "en curso", "completada", "inactiva"];

    static double resultUntil;
    static string result = "";

    /// <summary>A state for each of the quests.</summary>
    public static int[] ClassProgress { get; } = new int[ClassQuests.Length];

    /// <summary>The class quest that an NPC explains, and its state.</summary>
    public static int DialogQuest { get; private set; }
    public static int DialogState { get; private set; }
    public static List<(int Monster, int Count)> Kills { get; } = [];

    /// <summary>What came of the last request, for some seconds.</summary>
    public static string LastResult => Clock.Game < resultUntil ? result : "";

    /// <summary>
    /// A number beyond the names is shown as it is, so messages about unknown quests still work.
    /// </summary>
    public static string ClassQuestName(int quest) => quest >= 0 && quest < ClassQuests.Length ? ClassQuests[quest] : $"Quest {quest}";

    public static void AcceptClassQuest() => Payment.Send(Request.Of(0xA2).Byte(DialogQuest).Byte(1), new Reply(0xA2));

    /// <summary>Four states a byte, the lowest bits first.</summary>
    public static void OnLegacyList(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        // The loop ends at the packet's count, at the known quests or at the last byte, whichever
        // comes first. Entry 5 lies in byte 4 + 5 / 4 = 5, two bits up: a byte of 0x08 gives 8 >>
        // 2 & 3 = 2, "completada".
        for (int i = 0; i < Math.Min((int)packet[3], ClassQuests.Length) && 4 + i / 4 < packet.Length; i++)
            ClassProgress[i] = packet[4 + i / 4] >> 2 * (i % 4) & 3;
    }

    public static void OnLegacyDialog(ReadOnlySpan<byte> packet)
    {
        // If Dealings turns the answer down, the stored quest and state stay as they were.
        if (packet.Length < 5 || !Dealings.Answer(null))
            return;
        (DialogQuest, DialogState) = (packet[3], packet[4]);
        // Comes after the quest and its state are stored, so the window opens with the new values.
        Dealings.ShowIn(HudWindows.Now.QuestDialog);
    }

    public static void OnLegacySetResult(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6)
            return;
        int quest = packet[3], state = packet[5] & 3;
        // An unknown quest changes no state, but its result is still reported below.
        if (quest < ClassProgress.Length)
            ClassProgress[quest] = state;
        // A byte 4 other than 0 is a refusal and is shown as its code.
        result = packet[4] != 0
            ? $"{ClassQuestName(quest)}: no cumples los requisitos (código {packet[4]})."
            : $"{ClassQuestName(quest)}: {ClassStates[state]}.";
        // Nothing clears the text when the time is up; LastResult just stops returning it.
        resultUntil = Clock.Game + RESULT_SHOWN;
        Status.Show(result);
        // The talk is ended only if it is this dialog, so that another window's dealings go on.
        if (HudWindows.Now.QuestDialog.IsOpen)
            Dealings.CloseNpc();
    }

    public static void OnLegacyReward(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 7)
            return;
        // Unlisted kinds show their number: 0x10 becomes "premio 16".
        string reward = packet[5] switch
        {
            0xC8 => $"+{packet[6]} puntos",
            0xC9 => "¡segunda clase!",
            0xCA => $"+{packet[6]} puntos por nivel",
            0xCB => "Combo skill",
            0xCC => "¡tercera clase!",
            var kind => $"premio {kind}",
        };
        Status.Show("Recompensa de quest: " + reward);
        Chat.AddChat("", "Recompensa de quest: " + reward, false);
    }

    public static void OnLegacyKills(ReadOnlySpan<byte> packet)
    {
        const int PAIRS = 5;
        // Cleared before the length is checked, so a short packet leaves no kills behind.
        Kills.Clear();
        // Five pairs of 8 bytes behind a head of 8 need 48 bytes.
        if (packet.Length < 8 + 8 * PAIRS)
            return;
        for (int at = 8; at < 8 + 8 * PAIRS; at += 8)
        {
            int monster = packet.I32LE(at), count = packet.I32LE(at + 4);
            // Pairs without a positive number are empty places and are left out.
            if (monster > 0 || count > 0)
                Kills.Add((monster, count));
        }
    }

    static void ForgetHeroClassQuests() => ResetClassQuests();

    static void ResetClassQuests()
    {
        // Zero is "sin empezar", so each quest is back at its beginning.
        Array.Clear(ClassProgress);
        Kills.Clear();
        (result, resultUntil) = ("", 0);
    }
}

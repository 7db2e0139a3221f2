/*
 * Reads the packets of the newer quest system and turns them into Offers, Offer and Active. Route
 * finds the code, checks the length and picks a reader; the readers store the result and raise
 * Changes, by which QuestWindow knows that its rows are out of date. A list of quests under way
 * holds ids alone, so AskForProgress requests each one, and the progress arrives as a packet of
 * its own. Progress comes in two layouts, which one reader handles by means of Layout.
 */
namespace Orvane;

partial class Quests
{
    const int MOST_LINES = 5;

    /// <summary>Where the parts of a progress packet lie: it has two forms.</summary>
    readonly record struct Layout(int Id, int Counts, int Conditions, int ConditionSize, int Rewards, int RewardSize, bool HasWideKinds);

    /// <summary>
    /// Counts is the place of the number of conditions, with that of rewards in the next byte.
    /// Rewards begin behind room for five conditions: 11 + 5 * 26 = 141 and 12 + 5 * 28 = 152.
    /// </summary>
    static readonly Layout shortLayout = new(4, 8, 11, 26, 141, 22, true), longLayout = new(8, 5, 12, 28, 152, 24, false);

    /// <summary>Packets of the newer quest system.</summary>
    public static void Route(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        // In the long form the code lies one byte further on, at 4 instead of 3, hence the second
        // length check.
        bool isLong = packet[0] == 0xC2;
        if (isLong && packet.Length < 5)
            return;
        switch (packet[isLong ? 4 : 3])
        {
            // A packet too short for its case matches none and is ignored. Progress has no guard
            // here because ReadProgress checks against its layout.
            case 0x0A when !isLong && packet.Length >= 8:
                ReadOffers(packet);
                break;
            case 0x0B when packet.Length >= 8:
                (Offer, Changes) = (ReadId(packet, 4), Changes + 1);
                HudWindows.Now.Quests.IsOpen = true;
                break;
            case 0x0C or 0x1B:
                ReadProgress(packet, isLong ? longLayout : shortLayout);
                break;
            case 0x0D when packet.Length >= 9:
                // The id starts at 4 with the number, so the group is at 6; it alone tells which
                // quest ends.
                End(packet.U16LE(6), packet[8] != 0, "¡Quest completada!");
                break;
            case 0x0F when packet.Length >= 8:
                End(packet.U16LE(6), true, "Quest cancelada.");
                break;
            case 0x1A when !isLong && packet.Length >= 5:
                AskForProgress(packet);
                break;
        }
    }

    static QuestId ReadId(ReadOnlySpan<byte> packet, int at) => new(packet.U16LE(at), packet.U16LE(at + 2));

    static void ReadOffers(ReadOnlySpan<byte> packet)
    {
        int giver = packet.U16LE(4), count = packet.U16LE(6);
        var windows = HudWindows.Now;
        // After a task was taken he says again what is left to do. That is no new talk.
        bool isAsked = Dealings.IsAwaiting(giver) || windows.Talk.IsOpen && NpcDialogue.IsWaiting;
        // A list nobody asked for, from the same giver while the window is open, just refreshes
        // what is shown.
        bool isNews = !isAsked && windows.Quests.IsOpen && giver == Giver;
        // NpcDialogue gets the list first. If it takes it, Dealings is not asked and the offers
        // stay unchanged.
        if (!isNews && (NpcDialogue.OnQuestList(count) || !Dealings.Answer(null)))
            return;
        Giver = giver;
        Offers.Clear();
        // Stops at the last whole id: 18 bytes hold two, at 8 and 12, whatever the count says.
        for (int i = 0, at = 8; i < count && at + 4 <= packet.Length; i++, at += 4)
            Offers.Add(ReadId(packet, at));
        Changes++;
        windows.Quests.IsOpen = true;
    }

    static void ReadProgress(ReadOnlySpan<byte> packet, Layout at)
    {
        // A packet that reaches the conditions also holds the id and both counts, in either
        // layout.
        if (packet.Length < at.Conditions)
            return;
        var conditions = new List<QuestCondition>();
        // At most five entries are read, and none that the packet cuts off.
        for (int i = 0; i < Math.Min(packet[at.Counts], (byte)MOST_LINES) && at.Conditions + at.ConditionSize * (i + 1) <= packet.Length; i++)
        {
            var (kind, number, place) = ReadKind(packet, at.Conditions + at.ConditionSize * i, at.HasWideKinds);
            conditions.Add(new(kind, number, packet.I32LE(place), packet.I32LE(place + 4)));
        }
        var rewards = new List<QuestReward>();
        for (int i = 0; i < Math.Min(packet[at.Counts + 1], (byte)MOST_LINES) && at.Rewards + at.RewardSize * (i + 1) <= packet.Length; i++)
        {
            var (kind, number, place) = ReadKind(packet, at.Rewards + at.RewardSize * i, at.HasWideKinds);
            rewards.Add(new(kind, number, packet.I32LE(place)));
        }

        var quest = new QuestProgress(ReadId(packet, at.Id), [.. conditions], [.. rewards]);
        // The group is the quest and the number its step, so a new step replaces the old one and
        // keeps its place in the list.
        int old = Active.FindIndex(one => one.Id.Group == quest.Id.Group);
        if (old < 0)
            Active.Add(quest);
        else
            Active[old] = quest;
        // Progress settles the offer that was open. This also raises Changes, so the update needs
        // no count of its own.
        DropOffer();
    }

    /// <summary>A kind of 32 or 16 bits, a number of 16, and where the rest begins.</summary>
    static (int Kind, int Number, int Behind) ReadKind(ReadOnlySpan<byte> packet, int at, bool isWide) =>
        isWide ? (packet.I32LE(at), packet.U16LE(at + 4), at + 6) : (packet.U16LE(at), packet.U16LE(at + 2), at + 4);

    static void End(int group, bool isDone, string text)
    {
        // A refusal leaves the quest in Active.
        if (!isDone)
        {
            Status.Show("Todavía no cumples las condiciones de la quest.");
            return;
        }
        Active.RemoveAll(quest => quest.Id.Group == group);
        Changes++;
        Status.Show(text);
    }

    static void AskForProgress(ReadOnlySpan<byte> packet)
    {
        // The count is in byte 4 and the ids follow without a gap. Each reply comes back through
        // Route as 0x1B.
        for (int i = 0, at = 5; i < packet[4] && at + 4 <= packet.Length; i++, at += 4)
            Send(0x1B, ReadId(packet, at));
    }
}

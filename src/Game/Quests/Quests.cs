using Orvane.Engine;

namespace Orvane;

/// <summary>One step of a quest; the group is the quest itself.</summary>
readonly record struct QuestId(int Number, int Group);

readonly record struct QuestCondition(int Kind, int Number, int Required, int Current);
readonly record struct QuestReward(int Kind, int Number, int Count);

/// <summary>A quest under way, with the texts that a window shows.</summary>
sealed record QuestProgress(QuestId Id, QuestCondition[] Conditions, QuestReward[] Rewards)
{
    public string Title { get; } = Quests.Title(Id);
    public string Summary { get; } = QuestTexts.Summary(Id.Group, Id.Number) ?? "";
    public string[] Lines { get; } = [.. Conditions.Select(one => "• " + Quests.Describe(one))];
    public string[] RewardLines { get; } = [.. Rewards.Select(one => "Premio: " + Quests.Describe(one))];

    /// <summary>Only missing kills hold a quest back; the server checks the rest.</summary>
    public bool MayComplete { get; } = !Array.Exists(Conditions, one => one.Kind == Quests.KILLS && one.Current < one.Required);
}

/// <summary>The quests of both quest systems: what the server told, and what the player asks of it.</summary>
static partial class Quests
{
    internal const int KILLS = 1;

    /// <summary>The NPC whose offers are held.</summary>
    public static int Giver { get; private set; }
    public static List<QuestId> Offers { get; } = [];

    /// <summary>The one offer that the NPC explains now.</summary>
    public static QuestId? Offer { get; private set; }

    /// <summary>Quests under way, in the order in which they began; each group has one.</summary>
    public static List<QuestProgress> Active { get; } = [];

    /// <summary>Counts up whenever something here changes.</summary>
    public static int Changes { get; private set; }

    public static void RequestLists()
    {
        Send(0x1A);
        NetworkManager.Instance?.Send(Request.Of(0xA0));
    }

    public static void Choose(QuestId offer) => Send(0x0A, offer, 0);

    public static void Answer(QuestId offer, int answer, string text)
    {
        Send(0x0B, offer, (byte)answer);
        if (text.Contains("(Refuse)", StringComparison.Ordinal))
            DropOffer();
    }

    public static void Complete(QuestId quest) => Payment.Send(Packet(0x0D, quest), new Reply(0xF6, 0x0D));
    public static void Abandon(QuestId quest) => Send(0x0F, quest);

    public static void DropOffer() => (Offer, Changes) = (null, Changes + 1);

    /// <summary>The player turned away from the NPC.</summary>
    public static void DropOffers()
    {
        Offers.Clear();
        DropOffer();
    }

    static void Send(byte code, QuestId quest, params ReadOnlySpan<byte> more) => NetworkManager.Instance?.Send(Packet(code, quest, more));

    static byte[] Packet(byte code, QuestId quest, params ReadOnlySpan<byte> more) =>
        Request.Of(0xF6, code).Short(quest.Number).Short(quest.Group).Bytes(more);

    static void Send(byte code) => NetworkManager.Instance?.Send(Request.Of(0xF6).Byte(code));

    static void ForgetHero() => Reset();

    public static void Reset()
    {
        Giver = 0;
        Active.Clear();
        DropOffers();
    }
}

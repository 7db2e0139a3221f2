/*
 * Offers quests, counts kills for them and hands out the rewards. Ordinary quests go from
 * OfferQuests through AnswerQuest and CountKill to FinishQuest, with their state kept on the hero
 * and found by the quest's group number. Quests of the hero's class have a path of their own, in
 * which AdvanceClassQuest both starts and ends a task. The client names a quest in its messages,
 * but whether it may be taken or finished is decided here from the hero's state.
 */
using System.Text;

namespace Orvane.Practice;

/// <summary>Quests, from the offer to the reward.</summary>
partial class GameSession
{
    /// <summary>
    /// KILLS and EXPERIENCE may share a number because one is a kind of condition and the other a
    /// kind of reward, which stand in different fields.
    /// </summary>
    const int KILLS = 1, EXPERIENCE = 1, ZEN = 2, ITEM = 4, MOST_OFFERS = 5;

    void ListTalkQuests(Character hero, byte[] message) => OfferQuests(hero, talkingTo);

    /// <summary>The guard, who speaks of something else when he has nothing to do for the hero.</summary>
    void TalkOfTasks(Character hero)
    {
        // A running quest of any giver also opens the list, even when the guard has nothing new to
        // offer.
        if (OffersOf(hero, People.GUARD).Any() || Quest.All.Any(quest => hero.QuestOf(quest).IsRunning))
            OfferQuests(hero, People.GUARD);
        else if (Quest.All.FirstOrDefault(quest => quest.Giver == People.GUARD && quest.Level > hero.Level) is { } next)
            Hear(People.GUARD, $"Por ahora está todo en calma. Cuando tengas nivel {next.Level} te necesitaré en {MapOf(next)}.");
        else
            Hear(People.GUARD, "Ya nadie nos amenaza, gracias a ti. Siéntate junto a la fuente, que te lo has ganado.");
    }

    /// <summary>
    /// First throws when no warp leads to the quest's map, so a quest of the guard for a higher
    /// level needs an entry in the warp table.
    /// </summary>
    static string MapOf(Quest quest) => WarpTable.All.First(warp => warp.Map == quest.Map).Name;

    /// <summary>Somebody of the town says something to this player only.</summary>
    internal void Hear(int person, string text)
    {
        // The packet is sized by bytes and not by letters: "día" has three letters but four bytes,
        // which makes 10 in all. One byte is left behind the text.
        byte[] line = Encoding.UTF8.GetBytes(text);
        // If nobody of that type is in the world, the line is still sent, with speaker 0.
        int speaker = server.World.Creatures.Find(one => one.Type == person)?.Id ?? 0;
        Send(Packet.Short(6 + line.Length, 0x01).Bytes16BE(3, speaker).Block(5, line));
    }

    /// <summary>The latest, and not more than fit above the running ones in the client's window.</summary>
    static IEnumerable<Quest> OffersOf(Character hero, int giver) => Quest.All.Where(quest => quest.Giver == giver && IsFor(hero, quest)).TakeLast(MOST_OFFERS);

    /// <summary>Stewards have work only for those of their own gens.</summary>
    static bool IsFor(Character hero, Quest quest) => hero.Level >= quest.Level && hero.QuestOf(quest) is { IsRunning: false, IsDone: false }
        && quest.Giver switch { People.DUPRIAN => hero.Gens == DUPRIAN, People.VANERT => hero.Gens == VANERT, _ => true };

    /// <summary>What somebody has to do for the hero, perhaps nothing.</summary>
    void OfferQuests(Character hero, int giver)
    {
        var offers = OffersOf(hero, giver).ToArray();
        var list = Packet.Short(8 + 4 * offers.Length, 0xF6, 0x0A).Bytes16LE(4, giver).Bytes16LE(6, offers.Length);
        for (int i = 0; i < offers.Length; i++)
            list.Bytes16LE(8 + 4 * i, Quest.OFFER).Bytes16LE(10 + 4 * i, offers[i].Group);
        Send(list);
    }

    /// <summary>
    /// An unknown group gives null, which the callers take as a message to ignore.
    /// </summary>
    static Quest? QuestNamed(byte[] message) => Array.Find(Quest.All, quest => quest.Group == message.U16LE(6));

    /// <summary>The player wants to hear more about an offer.</summary>
    void ListOfferedQuests(Character hero, byte[] message)
    {
        if (QuestNamed(message) is { } quest)
            Send(Packet.Short(8, 0xF6, 0x0B).Bytes16LE(4, Quest.OFFER).Bytes16LE(6, quest.Group));
    }

    /// <summary>The first answer takes the task, and it is no longer on offer.</summary>
    void AnswerQuest(Character hero, byte[] message)
    {
        // IsFor is asked again, because the message can name a quest that was not on offer, or one
        // that already runs or is done.
        if (QuestNamed(message) is not { } quest || message.U8(8) != 1 || !IsFor(hero, quest))
            return;
        hero.QuestOf(quest).IsRunning = true;
        Send(QuestProgress(hero, quest, 0x0C));
        // Comes after IsRunning is set, since that is what takes the quest out of the new list.
        OfferQuests(hero, quest.Giver);
    }

    void ListRunningQuests(Character hero, byte[] message)
    {
        var running = Quest.All.Where(quest => hero.QuestOf(quest).IsRunning).ToArray();
        var list = Packet.Short(5 + 4 * running.Length, 0xF6, 0x1A).Byte(4, running.Length);
        for (int i = 0; i < running.Length; i++)
            list.Bytes16LE(5 + 4 * i, Quest.RUNNING).Bytes16LE(7 + 4 * i, running[i].Group);
        Send(list);
    }

    void TellQuestProgress(Character hero, byte[] message)
    {
        // The sub-code 0x1B answers a question of the client; 0x0C is used when the server reports
        // progress by itself.
        if (QuestNamed(message) is { } quest && hero.QuestOf(quest).IsRunning)
            Send(QuestProgress(hero, quest, 0x1B));
    }

    /// <summary>Both layouts have room for five conditions and five rewards, of different sizes.</summary>
    Packet QuestProgress(Character hero, Quest quest, byte sub)
    {
        int kills = hero.QuestOf(quest).Kills;
        (int Kind, int Number, int Count)[] rewards = [(EXPERIENCE, 0, quest.Experience), (ZEN, 0, quest.Money)];
        // For a thing that stacks, Durability holds the number of pieces, so it is sent as the
        // count.
        if (quest.Prize is { } prize)
            rewards = [.. rewards, (ITEM, prize.Type, prize.Stacks ? prize.Durability : 1)];
        // The sizes are fixed, however few entries are filled. Here five rewards of 24 bytes from
        // 152 end at 272; in the other layout five of 22 bytes from 141 end at 251.
        if (extended)
        {
            var wide = Packet.Long(272, 0xF6, sub).Byte(5, 1).Byte(6, rewards.Length).Bytes16LE(8, Quest.RUNNING).Bytes16LE(10, quest.Group)
                .Bytes16LE(12, KILLS).Bytes16LE(14, quest.Monster).Bytes32LE(16, quest.Count).Bytes32LE(20, kills);
            for (int i = 0; i < rewards.Length; i++)
                wide.Bytes16LE(152 + 24 * i, rewards[i].Kind).Bytes16LE(154 + 24 * i, rewards[i].Number).Bytes32LE(156 + 24 * i, rewards[i].Count);
            return wide;
        }
        var news = Packet.Short(251, 0xF6, sub).Bytes16LE(4, Quest.RUNNING).Bytes16LE(6, quest.Group).Byte(8, 1).Byte(9, rewards.Length)
            .Bytes32LE(11, KILLS).Bytes16LE(15, quest.Monster).Bytes32LE(17, quest.Count).Bytes32LE(21, kills);
        for (int i = 0; i < rewards.Length; i++)
            news.Bytes32LE(141 + 22 * i, rewards[i].Kind).Bytes16LE(145 + 22 * i, rewards[i].Number).Bytes32LE(147 + 22 * i, rewards[i].Count);
        return news;
    }

    void FinishQuest(Character hero, byte[] message)
    {
        if (QuestNamed(message) is not { } quest || hero.QuestOf(quest) is not { IsRunning: true } state)
            return;
        // A prize that does not fit leaves the quest running with its kills, so the hero can make
        // room and finish it later.
        bool isReached = state.Kills >= quest.Count, isDone = isReached && (quest.Prize is null || CanReceive(hero, quest.Prize));
        if (isReached && !isDone)
            SayAsServer("Haz espacio en tu inventario: el premio no cabe.");
        Send(Packet.Short(9, 0xF6, 0x0D).Bytes16LE(4, Quest.RUNNING).Bytes16LE(6, quest.Group).Byte(8, isDone ? 1 : 0));
        if (!isDone)
            return;
        (state.IsRunning, state.IsDone) = (false, true);
        GainExperience(hero, quest.Experience, 0);
        hero.Money += quest.Money;
        SendMoney(hero);
        // A quest without a prize widens the bag instead.
        if (quest.Prize is { } prize)
            Receive(hero, prize);
        else
            WidenBag(hero);
    }

    /// <summary>The client learns the size of the bag with everything else about the hero.</summary>
    void WidenBag(Character hero)
    {
        // Pages counts the parts of the bag beyond the first, hence the limit of one less than
        // there are parts.
        hero.Pages = Math.Min(hero.Pages + 1, Cells.Bag.Length - 1);
        Send(extended ? WideInformation(hero) : Information(hero));
    }

    void AbandonQuest(Character hero, byte[] message)
    {
        if (QuestNamed(message) is not { } quest || !hero.QuestOf(quest).IsRunning)
            return;
        // The whole state goes, and the counted kills with it.
        hero.Quests.Remove(quest.Group);
        Send(Packet.Short(8, 0xF6, 0x0F).Bytes16LE(4, Quest.RUNNING).Bytes16LE(6, quest.Group));
    }

    void CountKill(Character hero, int monster)
    {
        foreach (var quest in Quest.All)
        {
            // Counting stops at the goal, so no more progress is sent after it. The loop goes on
            // to the other quests, because one kill may serve several.
            if ((quest.Map, quest.Monster) != (hero.Map, monster) || hero.QuestOf(quest) is not { IsRunning: true } state || state.Kills >= quest.Count)
                continue;
            state.Kills++;
            Send(QuestProgress(hero, quest, 0x0C));
        }
        // ClassQuests and Quest.OfClasses are matched by index. These kills count on any map and
        // are not held at the goal, so AdvanceClassQuest compares with "at least".
        for (int i = 0; i < Quest.OfClasses.Length; i++)
            hero.ClassQuests[i].Kills += Quest.OfClasses[i].Monster == monster && hero.ClassQuests[i].IsRunning ? 1 : 0;
    }

    static int ClassState(QuestState quest) => quest.IsDone ? 2 : quest.IsRunning ? 1 : 0;

    void ListClassQuests(Character hero, byte[] message)
    {
        const int INACTIVE = 3, COUNT = 8;
        var list = Packet.Short(6, 0xA0).Byte(3, COUNT);
        for (int part = 0; part < 2; part++)
        {
            int states = 0;
            // Each quest takes two bits, the first one lowest. With three quests that are done,
            // running and not begun, the first byte is 2 + 4 + 0 + 192 = 198, and the second, all
            // INACTIVE, is 255.
            for (int i = 0; i < 4; i++)
                states |= (4 * part + i < hero.ClassQuests.Length ? ClassState(hero.ClassQuests[4 * part + i]) : INACTIVE) << 2 * i;
            list.Byte(4 + part, states);
        }
        Send(list);
    }

    /// <summary>Her next task for the hero's class, with what was done for it.</summary>
    void OfferClassQuest(Character hero)
    {
        // The first one not done is offered, so the tasks come in the order of the array.
        int next = Array.FindIndex(hero.ClassQuests, quest => !quest.IsDone);
        if (next < 0)
        {
            Hear(talkingTo, "No quedan más pruebas para ti.");
            return;
        }
        Send(Packet.Short(48, 0xA4).Bytes32LE(8, Quest.OfClasses[next].Monster).Bytes32LE(12, hero.ClassQuests[next].Kills));
        Send(Packet.Short(5, 0xA1).Byte(3, next).Byte(4, ClassState(hero.ClassQuests[next])));
    }

    void AdvanceClassQuest(Character hero, byte[] message)
    {
        const int NOT_YET = 5, POINTS = 0xC8;
        int number = message.U8(3);
        if (number >= hero.ClassQuests.Length)
            return;
        var quest = hero.ClassQuests[number];
        var (_, count, points) = Quest.OfClasses[number];
        // With a goal of 10, a quest not yet begun is neither done nor refused and gets started;
        // running with 4 kills it is refused; with 10 it is done. A finished one is refused, so
        // its points are given once.
        bool isDone = quest.IsRunning && quest.Kills >= count, isRefused = quest.IsDone || quest.IsRunning && !isDone;
        if (!isRefused)
            (quest.IsRunning, quest.IsDone) = (!isDone, isDone);
        // Sent after the change, so that the client learns the new state.
        Send(Packet.Short(6, 0xA2).Byte(3, number).Byte(4, isRefused ? NOT_YET : 0).Byte(5, ClassState(quest)));
        if (!isDone)
            return;
        hero.Points += points;
        // The first packet tells the gain, the next one the new total.
        Send(Packet.Short(7, 0xA3).Byte(5, POINTS).Byte(6, points));
        Send(Packet.Short(8, 0xF3, 0x09).Bytes32LE(4, hero.Points));
    }
}

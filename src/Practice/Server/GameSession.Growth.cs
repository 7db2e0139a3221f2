/*
 * Keeps what a hero gains past its ordinary levels: master levels, the master skill tree and the
 * master reset, which takes money and resets and starts the hero over. GainMasterExperience hands
 * out the points that LearnMasterSkill spends one per level, so the sum over hero.MasterSkills is
 * what ConfirmTreeReset gives back. ResetRefusal decides for both the offer and the acceptance of
 * a master reset. The methods change the Character first and then build from it the message that
 * reports the change.
 */
namespace Orvane.Practice;

/// <summary>What a hero grows by beyond its levels.</summary>
partial class GameSession
{
    const int RESETS_NEEDED = 200, LEVEL_NEEDED = 400, RESET_PRICE = 100_000_000, MOST_MASTER_RESETS = 100;
    const int TREE_PRICE = 5_000_000;

    /// <summary>
    /// MasterGain holds only what came in since the last master level, so each pass takes off the
    /// cost of one level and keeps the rest. If two levels cost 100 and 150, a gain of 260 from
    /// zero brings two levels, two points and two messages, and leaves 10.
    /// </summary>
    void GainMasterExperience(Character hero, int gain)
    {
        hero.MasterGain += gain;
        while (Character.MasterExperienceFor(hero.MasterLevel + 1) - Character.MasterExperienceFor(hero.MasterLevel) is var needed && hero.MasterGain >= needed)
        {
            hero.MasterGain -= needed;
            hero.MasterLevel++;
            hero.MasterPoints++;
            var news = Packet.Short(extended ? 28 : 20, 0xF3, 0x51).Bytes16LE(4, hero.MasterLevel).Bytes16LE(6, 1).Bytes16LE(8, hero.MasterPoints);
            Send(extended ? news.Bytes32LE(12, hero.MostHealth).Bytes32LE(16, hero.MostMana).Bytes32LE(20, hero.MostShield).Bytes32LE(24, hero.MostStamina) : news);
        }
    }

    void LearnMasterSkill(Character hero, byte[] message)
    {
        int number = message.U16LE(4);
        var node = MasterTable.Nodes.FirstOrDefault(one => one.Skill == number);
        int level = hero.MasterSkills.GetValueOrDefault(number);
        // IsRefused stands last because it uses up a pending refusal; a request that fails anyway
        // must not consume it.
        bool isLearned = node.Skill == number && level < MasterNode.MOST_LEVELS && hero.MasterPoints > 0 && !IsRefused();
        if (isLearned)
        {
            // Raising level here makes the answer below report the new level with its effect and
            // that of the next: with First at 1.5, going from 2 to 3 sends 4.5 and 6. A refusal
            // repeats the old numbers.
            hero.MasterSkills[number] = ++level;
            hero.MasterPoints--;
        }
        Send(Packet.Short(28, 0xF3, 0x52).Byte(4, isLearned ? 1 : 0).Bytes16LE(6, hero.MasterPoints).Bytes16LE(12, number).Byte(16, level)
            .Single(20, node.First * level).Single(24, node.First * (level + 1)));
    }

    static Packet MasterSkills(Character hero)
    {
        const int HEAD = 12, ENTRY = 12;
        // Entries follow the order of the table, not the order of learning.
        var nodes = MasterTable.Nodes.Where(node => hero.MasterSkills.ContainsKey(node.Skill)).ToArray();
        var list = Packet.Long(HEAD + ENTRY * nodes.Length, 0xF3, 0x53).Bytes32LE(8, nodes.Length);
        for (int i = 0; i < nodes.Length; i++)
        {
            int at = HEAD + ENTRY * i, level = hero.MasterSkills[nodes[i].Skill];
            list.Byte(at, nodes[i].Place).Byte(at + 1, level).Single(at + 4, nodes[i].First * level).Single(at + 8, nodes[i].First * (level + 1));
        }
        return list;
    }

    /// <summary>
    /// The price is sent even while the first reset is still free; byte 4 tells the client which of
    /// the two applies.
    /// </summary>
    void AskForTreeReset(Character hero, byte[] message) =>
        Send(Packet.Short(11, 0xE8, 0x08).Byte(4, hero.HasResetTree ? 0 : 1).Bytes32LE(5, TREE_PRICE).Bytes16LE(9, hero.MasterSkills.Values.Sum()));

    void ConfirmTreeReset(Character hero, byte[] message)
    {
        const int NOTHING_SPENT = 1, TOO_POOR = 2;
        int spent = hero.MasterSkills.Values.Sum(), price = hero.HasResetTree ? TREE_PRICE : 0;
        int result = spent == 0 ? NOTHING_SPENT : hero.Money < price ? TOO_POOR : 0;
        if (result == 0)
        {
            hero.Money -= price;
            hero.MasterPoints += spent;
            hero.MasterSkills.Clear();
        }
        Send(Packet.Short(13, 0xE8, 0x06).Byte(4, result).Byte(5, price == 0 ? 1 : 0).Bytes32LE(6, price).Bytes16LE(10, hero.MasterPoints));
        if (result != 0)
            return;
        // Set only after a success, so a refused attempt doesn't use up the free first reset.
        hero.HasResetTree = true;
        SendMoney(hero);
        Send(MasterStats(hero));
        Send(MasterSkills(hero));
    }

    /// <summary>Why the hero may not begin anew: 0 when it may.</summary>
    static int ResetRefusal(Character hero) =>
        hero.MasterResets >= MOST_MASTER_RESETS ? 6 : hero.Resets < RESETS_NEEDED ? 1 : hero.Level < LEVEL_NEEDED ? 2 : hero.Money < RESET_PRICE ? 3 : 0;

    internal void OfferMasterReset()
    {
        // TellMasterReset doesn't read its message, so an empty one will do when no client has
        // asked.
        if (Hero is { } hero)
            TellMasterReset(hero, []);
    }

    void TellMasterReset(Character hero, byte[] message)
    {
        int refusal = ResetRefusal(hero);
        Send(Packet.Short(28, 0xE8, 0x01).Byte(4, refusal == 0 ? 1 : 0).Byte(5, refusal).Bytes16LE(6, hero.Resets).Bytes16LE(8, hero.MasterResets)
            .Bytes16LE(10, RESETS_NEEDED).Bytes16LE(12, LEVEL_NEEDED).Bytes16LE(14, hero.Level).Bytes16LE(16, 500 + 50 * hero.MasterResets)
            .Bytes16LE(18, 1000).Bytes16LE(20, 50).Bytes32LE(22, RESET_PRICE).Bytes16LE(26, 50));
    }

    void AcceptMasterReset(Character hero, byte[] message)
    {
        // Tested again, since level, resets or money may have changed after the offer.
        int refusal = ResetRefusal(hero);
        Send(Packet.Short(5, 0xE8, 0x02).Byte(4, refusal));
        if (refusal != 0)
            return;
        hero.Money -= RESET_PRICE;
        (hero.Resets, hero.Level, hero.Experience, hero.Points) = (1, 1, 0, 1000);
        hero.Restore();
        SendMoney(hero);
        // Celebrate stores the raised count itself. With Resets back at 1, the hero needs 199 more
        // before the next time.
        Celebrate(hero, hero.MasterResets + 1);
        // Everything about the hero is new; the level comes only with its own message.
        TellLevel(hero);
        Send(extended ? WideInformation(hero) : Information(hero));
    }

    /// <summary>All who see the hero learn that it began anew for so many times.</summary>
    internal void Celebrate(Character hero, int count)
    {
        // Callers pass the new total, not an increase. It is stored first because MasterResetsOf
        // reads it from the hero.
        hero.MasterResets = count;
        Tell(_ => Packet.Short(16, 0xE8, 0x04).Text(4, hero.Name, 10).Bytes16LE(14, count), toSelf: true);
        Tell(_ => MasterResetsOf([hero]), toSelf: true);
    }

    /// <summary>The auras of those who have begun anew.</summary>
    static Packet MasterResetsOf(Character[] heroes)
    {
        // Ten bytes of name, two of count and three left unset: the second entry has its name at
        // 21 and its count at 31.
        const int ENTRY = 15;
        var list = Packet.Long(6 + ENTRY * heroes.Length, 0xE8, 0x03).Byte(5, heroes.Length);
        for (int i = 0; i < heroes.Length; i++)
            list.Text(6 + ENTRY * i, heroes[i].Name, 10).Bytes16LE(16 + ENTRY * i, heroes[i].MasterResets);
        return list;
    }

    void TellStatBonuses(Character hero, byte[] message)
    {
        // Class numbers come in groups of four, so 12 to 15 all give 3.
        const int WIZARDS = 0, GLADIATORS = 3, SUMMONERS = 5;
        var stats = hero.Stats;
        // The weakest and the strongest spell that the hero could cast.
        bool isMage = hero.Class / 4 is WIZARDS or GLADIATORS or SUMMONERS;
        // DefaultIfEmpty yields 0 for a mage without skills, where Max alone would throw;
        // strongest then equals weakest.
        int weakest = isMage ? SkillDamage(hero, skill: 0) : 0, strongest = isMage ? weakest + hero.Skills.Select(skill => OwnDamage(skill.Number)).DefaultIfEmpty().Max() : 0;
        // Keys below PLACES are worn; an excellent item in the bag doesn't count.
        bool isExcellent = hero.Items.Any(pair => pair.Key < Equipment.PLACES && pair.Value.Excellent > 0);
        (int Id, float Value)[] values =
        [
            // Damage, defence and rates.
            (1, stats.Strength / 6 + Edge(hero)), (2, PlainDamage(hero)), (3, weakest), (4, strongest), (7, Defence(hero)),
            (8, hero.Level * 5 + stats.Agility), (9, hero.Level * 3 + stats.Agility), (10, stats.Agility / 3), (11, hero.Level * 2 + stats.Agility / 4),
            (12, 20 + stats.Agility / 15), (13, 20 + stats.Agility / 20), (14, hero.Shield), (15, hero.MostShield),
            // Chances and percentages, then what regenerates.
            (20, 0.05f), (21, isExcellent ? 0.1f : 0), (22, 25), (26, 0.9f), (27, 0.03f), (31, 0.01f), (37, 0.02f), (41, 5), (46, 30), (47, 45),
        ];
        var list = Packet.Long(6 + 5 * values.Length, 0xE8, 0x09).Byte(5, values.Length);
        for (int i = 0; i < values.Length; i++)
            list.Byte(6 + 5 * i, values[i].Id).Single(7 + 5 * i, values[i].Value);
        Send(list);
    }
}

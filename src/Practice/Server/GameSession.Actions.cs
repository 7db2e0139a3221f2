/*
 * Handles what a hero does in the world: swings, poses, steps, kills and the growth that follows.
 * Hit shows the swing and leaves the blow for later; Strike then takes the health, and Kill hands
 * out experience and leaves the drop. GainExperience raises levels, whose free points AddPoint
 * spends. Many messages have two layouts, and extended picks the one that this client reads, so a
 * message for several players must be built by each receiver's session.
 */
namespace Orvane.Practice;

partial class GameSession
{
    const int ATTACK = 120;

    /// <summary>The others see the swing at once.</summary>
    void Hit(Character hero, byte[] message)
    {
        if (hero.Health <= 0)
            return;
        int target = message.U16BE(3);
        Tell(_ => Packet.Short(9, 0x18).Bytes16BE(3, id).Byte(5, message.U8(6)).Byte(6, ATTACK).Bytes16BE(7, target));
        // The damage is fixed now, with what the hero wears at the swing, but the target is looked
        // up only when the blow lands.
        StrikeLater(hero, PLAIN, target, PlainDamage(hero));
    }

    /// <summary>Emotes and other poses; the others see them.</summary>
    void Gesture(Character hero, byte[] message) =>
        Tell(_ => Packet.Short(9, 0x18).Bytes16BE(3, id).Byte(5, message.U8(3)).Byte(6, message.U8(4)));

    void Tell(Func<GameSession, Packet> message, bool toSelf = false) => server.Tell(Hero!.Map, message, toSelf ? null : this);

    /// <summary>The step numbers come two to a byte, at most 15. None means that the hero stops or turns.</summary>
    void Walk(Character hero, byte[] message)
    {
        // The low half of byte 5 is the number of steps, and the high half holds the direction:
        // 0x35 means five steps, facing 3.
        int x = message.U8(3), y = message.U8(4), steps = message.U8(5) & 15;
        hero.Direction = message.U8(5) >> 4 & 7;
        for (int i = 0; i < steps; i++)
        {
            // The high half of each byte comes first: steps 0 and 1 are in byte 6, steps 2 and 3
            // in byte 7.
            var step = World.Step(message.U8(6 + i / 2) >> (i % 2 == 0 ? 4 : 0) & 15);
            x += step.X;
            y += step.Y;
        }
        // Only the end of the walk is kept within the map's 0 to 255, which also lets it fit in
        // one byte.
        hero.X = Math.Clamp(x, 0, 255);
        hero.Y = Math.Clamp(y, 0, 255);
        Tell(player => player.Walks(id, message.U8(3), message.U8(4), hero.X, hero.Y, hero.Direction));
    }

    internal Packet Walks(int walker, int fromX, int fromY, int x, int y, int direction) => extended
        ? Packet.Short(10, 0xD4).Bytes16BE(3, walker).Byte(5, fromX).Byte(6, fromY).Byte(7, x).Byte(8, y).Byte(9, direction << 4)
        : Packet.Short(8, 0xD4).Bytes16BE(3, walker).Byte(5, x).Byte(6, y).Byte(7, direction << 4);

    /// <summary>
    /// Runs when a blow lands. The rival is tried first; any other target must be a monster on the
    /// hero's map that is still there, or the blow is lost without a message.
    /// </summary>
    void Strike(Character hero, int target, int damage)
    {
        if (rival?.id == target)
        {
            StrikeRival(hero, damage);
            return;
        }
        if (server.World.Creatures.Find(one => one.Id == target && one.Map == hero.Map && one is { IsMonster: true, IsThere: true }) is not { } creature)
            return;
        // Health stops at zero, and the test for death below relies on that.
        creature.Health = Math.Max(0, creature.Health - damage);
        creature.Foe = this;
        lastStruck = target;
        Wear(hero, 0);
        // The part of 250 is rounded down: 30 of 120 health gives 62, and 1 of 300 gives 0
        // although the creature lives.
        Tell(player => player.Hit(target, damage, 250 * creature.Health / creature.MostHealth), toSelf: true);
        if (creature.Health == 0)
            Kill(hero, creature);
    }

    /// <summary>The health left is sent as a part of 250; the shield's bar is not known.</summary>
    Packet Hit(int target, int damage, int healthByte) => extended
        ? Packet.Short(16, 0x11).Bytes16LE(4, target).Byte(6, healthByte).Byte(7, 0xFF).Bytes32LE(8, damage)
        : Packet.Short(12, 0x11).Bytes16BE(3, target).Bytes16BE(5, Math.Min(damage, 0xFFFE)).Byte(10, healthByte).Byte(11, 0xFF);

    static Packet Killed(int target, int killer) => Packet.Short(9, 0x17).Bytes16BE(3, target).Bytes16BE(7, killer);

    void Kill(Character hero, Creature creature)
    {
        (creature.BackAt, creature.Foe) = (server.Now + creature.Absence, this);
        Tell(_ => Killed(creature.Id, killer: id), toSelf: true);

        // Who hunts together shares what the prey is worth.
        GameSession[] hunters = hero.Party is { } party ? [.. MembersOf(party).Where(player => player.Hero!.Map == hero.Map)] : [this];
        // The worth is not divided: each hunter on this map gets the full sum, worked out from his
        // own experience, and the kill counts for him too.
        foreach (var hunter in hunters)
        {
            hunter.GainExperience(hunter.Hero!, WorthOf(creature, hunter.Hero!), creature.Id);
            hunter.CountKill(hunter.Hero!, creature.Type);
        }
        server.CountKill(creature);

        // A prize that the creature carries is dropped for certain; the dice are asked only when
        // it has none.
        var (item, money) = (creature.Prize, 0);
        if (item is null && !Samples.Leaves(creature, server.Dice, out item, out money))
            return;
        var drop = server.World.Add(hero.Map, creature.X, creature.Y, item, money);
        Tell(player => player.Dropped(drop, isFresh: true), toSelf: true);
    }

    /// <summary>
    /// Haste multiplies the worth, but only as far as the experience still missing, and never below
    /// the plain worth. With a worth of 500 and a factor of 10, a hero who lacks 2000 gets 2000,
    /// and one who lacks 300 or is already past it gets 500.
    /// </summary>
    int WorthOf(Creature prey, Character hero)
    {
        int worth = prey.Level * (40 + prey.Level) * server.Generosity;
        long upToLevel = Character.ExperienceFor(server.Haste.Level - 1) - hero.Experience;
        return (int)Math.Max(worth, Math.Min(worth * server.Haste.Factor, upToLevel));
    }

    void GainExperience(Character hero, int gain, int from)
    {
        bool isMaster = hero.Level >= Character.MOST_LEVEL;
        // The short layout has two bytes for the gain, so a gain above 65535 goes out in the long
        // one even to clients that are not extended.
        Send(extended || gain > ushort.MaxValue
            ? Packet.Short(16, 0x16).Byte(3, isMaster ? 2 : 0).Bytes32LE(4, gain)
            : Packet.Short(9, 0x16).Bytes16BE(3, from).Bytes16BE(5, gain));
        if (isMaster)
        {
            GainMasterExperience(hero, gain);
            return;
        }
        hero.Experience += gain;
        int before = hero.Level;
        // One gain can bring several levels. Three at once give 15 points, and the client hears
        // only of the last level.
        while (hero.Experience >= hero.NextExperience && hero.Level < Character.MOST_LEVEL)
            hero.Level++;
        if (hero.Level == before)
            return;
        hero.Points += 5 * (hero.Level - before);
        hero.Restore();
        TellLevel(hero);
        SendMaxima(hero);
        SendBars(hero);
    }

    void TellLevel(Character hero)
    {
        var news = Packet.Short(24, 0xF3, 0x05).Bytes16LE(4, hero.Level).Bytes16LE(6, hero.Points);
        Send(extended
            ? news.Bytes32LE(8, hero.MostHealth).Bytes32LE(12, hero.MostMana).Bytes32LE(16, hero.MostShield).Bytes32LE(20, hero.MostStamina)
            : news.Bytes16LE(8, hero.MostHealth).Bytes16LE(10, hero.MostMana).Bytes16LE(12, hero.MostShield).Bytes16LE(14, hero.MostStamina));
    }

    /// <summary>One free point goes into strength, agility, vitality, energy or command.</summary>
    void AddPoint(Character hero, byte[] message)
    {
        int stat = message.U8(4);
        // Stats run from 0 to 4, and the check here is what lets the last case below stand for
        // command. A refusal sends the stat back without the mark of success and spends nothing.
        if (hero.Points <= 0 || stat > 4 || IsRefused())
        {
            Send(extended ? Packet.Short(24, 0xF3, 0x06).Byte(4, stat) : Packet.Short(12, 0xF3, 0x06).Byte(4, stat));
            return;
        }
        var stats = hero.Stats;
        hero.Points--;
        hero.Stats = stat switch
        {
            0 => stats with { Strength = stats.Strength + 1 },
            1 => stats with { Agility = stats.Agility + 1 },
            2 => stats with { Vitality = stats.Vitality + 1 },
            3 => stats with { Energy = stats.Energy + 1 },
            _ => stats with { Command = stats.Command + 1 },
        };
        // Success is a 1 at byte 6 in the extended layout, but 0x10 added to the stat in the
        // other: vitality comes back as 0x12.
        Send(extended
            ? Packet.Short(24, 0xF3, 0x06).Byte(4, stat).Bytes16LE(6, 1)
                .Bytes32LE(8, hero.MostHealth).Bytes32LE(12, hero.MostMana).Bytes32LE(16, hero.MostShield).Bytes32LE(20, hero.MostStamina)
            : Packet.Short(12, 0xF3, 0x06).Byte(4, 0x10 | stat)
                .Bytes16LE(6, stat == 2 ? hero.MostHealth : stat == 3 ? hero.MostMana : 0).Bytes16LE(8, hero.MostShield).Bytes16LE(10, hero.MostStamina));
    }
}

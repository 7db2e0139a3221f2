/*
 * Takes a character into the world and out of it, and builds the packets that show it and its
 * surroundings. EnterWorld clears what an earlier hero left, sets Hero, sends the hero's own data
 * and then calls ShowSurroundings, which shows the map to the client and the hero to the others.
 * LeaveWorld undoes this, and has to settle trade, duel and mix box before Hero becomes null.
 * Several builders choose a wide or a classic layout by the extended flag of their session, so
 * those packets must be built by the session that receives them.
 */
namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>The character that stands in the world; null before and after.</summary>
    internal Character? Hero { get; private set; }

    void EnterWorld(Character hero)
    {
        // Takes out a hero that still stands in the world, with its trade, duel and effects. It
        // does nothing when Hero is null.
        LeaveWorld();
        hero.Restore();
        Hero = hero;
        Send(extended ? WideInformation(hero) : Information(hero));
        Send(Inventory(hero));
        Send(Skills(hero));
        Send(Packet.Short(34, 0xF3, 0x30).Block(4, hero.Keys));
        Send(MasterStats(hero));
        Send(MasterSkills(hero));
        Send(CatalogueVersion());
        if (hero.Helper is { } settings)
            Send(settings);
        ShowSurroundings(hero);
        TellFriends(hero, isHere: true);
    }

    /// <summary>All that the hero sees where it stands, itself first; and the others see it.</summary>
    void ShowSurroundings(Character hero)
    {
        Send(PlayerEnters(id, hero));
        foreach (var other in server.Players.Where(other => other != this && other.Hero?.Map == hero.Map))
            Send(PlayerEnters(other.id, other.Hero!));
        // Each receiver builds the packet through its own session, because the layout follows the
        // receiver's extended flag and not this one's.
        server.Tell(hero.Map, player => player.PlayerEnters(id, hero), except: this);
        if (hero.Guild is not null)
            server.Tell(hero.Map, _ => GuildsOf([this]), except: this);
        if (hero.MasterResets > 0)
            server.Tell(hero.Map, _ => MasterResetsOf([hero]), except: this);

        var creatures = server.World.Creatures.Where(one => one.Map == hero.Map && one.IsThere).ToArray();
        if (creatures.Length > 0)
            Send(CreatureList(creatures));
        // This session is not left out here, so a hero with a guild also gets its own entry. The
        // others were told of it above.
        GameSession[] members = [.. server.Players.Where(player => player.Hero is { Guild: not null } member && member.Map == hero.Map)];
        if (members.Length > 0)
            Send(GuildsOf(members));
        Character[] reborn = [.. server.Players.Select(player => player.Hero).OfType<Character>().Where(one => one.MasterResets > 0 && one.Map == hero.Map)];
        if (reborn.Length > 0)
            Send(MasterResetsOf(reborn));
        GameSession[] sellers = [.. server.Players.Where(player => player.Hero is { IsShopOpen: true } owner && owner.Map == hero.Map)];
        if (sellers.Length > 0)
            Send(ShopSigns(sellers));
        // These things lay here before the hero came, so they are not marked as fresh.
        foreach (var drop in server.World.Drops.Values.Where(drop => drop.Map == hero.Map))
            Send(Dropped(drop, isFresh: false));
        if (server.IsInvaded(hero.Map))
            Send(server.Sky(hero.Map));
    }

    void LeaveWorld()
    {
        if (Hero is not { } hero)
            return;
        // Must run while Hero is set: EndTrade skips a side without a hero, and the offered items
        // would then not return to the bag.
        EndTrade(CANCELLED);
        EndDuel();
        TellFriends(hero, isHere: false);
        EmptyMixBox(hero);
        CloseOwnShop(hero);
        hero.Prices.Clear();
        (window, visited, ravenMode, isHelped, wakesAt) = (NONE, null, RESTS, false, null);
        effects.Clear();
        blows.Clear();
        Hero = null;
        // Needs the map that the hero is leaving, so it comes before the place may be reset to the
        // start on map 0.
        server.Tell(hero.Map, _ => Leaves(id));
        // Nobody comes back to those who felled him, nor into a match that is over.
        if (hero.Health <= 0 || EventMatch.IsPlayedOn(hero.Map))
            (hero.Map, hero.X, hero.Y) = (0, World.START_X, World.START_Y);
    }

    /// <summary>For the others the hero goes and comes again.</summary>
    internal void Reappear()
    {
        if (Hero is not { } hero)
            return;
        Tell(_ => Leaves(id));
        Tell(player => player.PlayerEnters(id, hero));
    }

    internal static Packet Leaves(int id) => Packet.Short(6, 0x14).Byte(3, 1).Bytes16BE(4, id);

    /// <summary>
    /// The classic layout. Health, mana, shield and stamina have 16 bits each, so 65535 is the most
    /// that a field can hold.
    /// </summary>
    static Packet Information(Character hero)
    {
        var stats = hero.Stats;
        return Packet.Short(72, 0xF3, 0x03)
            .Byte(4, hero.X).Byte(5, hero.Y).Bytes16LE(6, hero.Map)
            .Bytes64BE(8, hero.Experience).Bytes64BE(16, hero.NextExperience)
            .Bytes16LE(24, hero.Points)
            .Bytes16LE(26, stats.Strength).Bytes16LE(28, stats.Agility).Bytes16LE(30, stats.Vitality).Bytes16LE(32, stats.Energy)
            .Bytes16LE(34, hero.Health).Bytes16LE(36, hero.MostHealth)
            .Bytes16LE(38, hero.Mana).Bytes16LE(40, hero.MostMana)
            .Bytes16LE(42, hero.Shield).Bytes16LE(44, hero.MostShield)
            .Bytes16LE(46, hero.Stamina).Bytes16LE(48, hero.MostStamina)
            .Bytes32LE(52, hero.Money)
            .Bytes16LE(62, stats.Command).Byte(68, hero.Pages);
    }

    /// <summary>
    /// The bars have 32 bits here, which moves all that follows them, and Command stands beside the
    /// other stats. Two values are worked out from agility: 300 gives 20 + 20 = 40 at 82 and 20 +
    /// 15 = 35 at 84.
    /// </summary>
    static Packet WideInformation(Character hero)
    {
        var stats = hero.Stats;
        return Packet.Short(92, 0xF3, 0x03)
            .Byte(4, hero.X).Byte(5, hero.Y).Bytes16LE(6, hero.Map)
            .Bytes64BE(8, hero.Experience).Bytes64BE(16, hero.NextExperience)
            .Bytes16LE(24, hero.Points)
            .Bytes16LE(26, stats.Strength).Bytes16LE(28, stats.Agility).Bytes16LE(30, stats.Vitality).Bytes16LE(32, stats.Energy).Bytes16LE(34, stats.Command)
            .Bytes32LE(36, hero.Health).Bytes32LE(40, hero.MostHealth)
            .Bytes32LE(44, hero.Mana).Bytes32LE(48, hero.MostMana)
            .Bytes32LE(52, hero.Shield).Bytes32LE(56, hero.MostShield)
            .Bytes32LE(60, hero.Stamina).Bytes32LE(64, hero.MostStamina)
            .Bytes32LE(68, hero.Money)
            .Bytes16LE(82, 20 + stats.Agility / 15).Bytes16LE(84, 20 + stats.Agility / 20)
            .Byte(88, hero.Pages).Bytes16LE(90, hero.Resets);
    }

    Packet Inventory(Character hero)
    {
        // Each record is the slot in one byte and then the encoded item. The packet's length is
        // measured from the finished records, so it follows whatever size Encode gives.
        var items = hero.Items.Select(pair => (byte[])[(byte)pair.Key, .. pair.Value.Encode(extended)]).ToArray();
        byte[] records = [.. items.SelectMany(item => item)];
        return Packet.Long(6 + records.Length, 0xF3, 0x10).Byte(5, items.Length).Block(6, records);
    }

    static Packet Skills(Character hero)
    {
        // Four bytes for each skill after a head of six: three skills make 18 bytes, with entries
        // at 6, 10 and 14.
        var list = Packet.Short(6 + 4 * hero.Skills.Count, 0xF3, 0x11).Byte(4, hero.Skills.Count);
        int at = 6;
        foreach (var skill in hero.Skills)
        {
            list.Byte(at, skill.Index).Bytes16LE(at + 1, skill.Number).Byte(at + 3, skill.Level);
            at += 4;
        }
        return list;
    }

    Packet MasterStats(Character hero)
    {
        // MasterGain counts from the start of the present level, while the packet carries totals.
        // With a start of 1000 and a gain of 50 it sends 1050, next to the total at which the
        // following level begins.
        long start = Character.MasterExperienceFor(hero.MasterLevel);
        var stats = Packet.Short(extended ? 40 : 32, 0xF3, 0x50)
            .Bytes16LE(4, hero.MasterLevel)
            .Bytes64BE(6, start + hero.MasterGain).Bytes64BE(14, Character.MasterExperienceFor(hero.MasterLevel + 1))
            .Bytes16LE(22, hero.MasterPoints);
        // Four values of four bytes end at 40, and four of two bytes end at 32. These are the two
        // lengths chosen above, and they must change together.
        return extended
            ? stats.Bytes32LE(24, hero.MostHealth).Bytes32LE(28, hero.MostMana).Bytes32LE(32, hero.MostShield).Bytes32LE(36, hero.MostStamina)
            : stats.Bytes16LE(24, hero.MostHealth).Bytes16LE(26, hero.MostMana).Bytes16LE(28, hero.MostShield).Bytes16LE(30, hero.MostStamina);
    }

    /// <summary>The present health, shield, mana and stamina. A refusal tells that something could not be used.</summary>
    void SendBars(Character hero, bool refusal = false)
    {
        // A refusal carries 0xFD in place of 0xFF and only health and shield. It returns before
        // the party is told, since nothing has changed.
        if (refusal)
        {
            Send(extended
                ? Packet.Short(12, 0x26).Byte(3, 0xFD).Bytes32LE(4, hero.Health).Bytes32LE(8, hero.Shield)
                : Packet.Short(9, 0x26).Byte(3, 0xFD).Bytes16BE(4, hero.Health).Bytes16BE(7, hero.Shield));
            return;
        }
        ShowHealthToParty(hero);
        if (extended)
        {
            Send(Packet.Short(24, 0x26).Byte(3, 0xFF)
                .Bytes32LE(4, hero.Health).Bytes32LE(8, hero.Shield).Bytes32LE(12, hero.Mana).Bytes32LE(16, hero.Stamina));
            return;
        }
        // The classic layout needs two packets, as mana and stamina travel under a code of their
        // own.
        Send(Packet.Short(9, 0x26).Byte(3, 0xFF).Bytes16BE(4, hero.Health).Bytes16BE(7, hero.Shield));
        Send(Packet.Short(8, 0x27).Byte(3, 0xFF).Bytes16BE(4, hero.Mana).Bytes16BE(6, hero.Stamina));
    }

    /// <summary>
    /// The parameter id hides the session's own id, so one session can describe any player to its
    /// client. Direction fills the upper four bits of its byte and State the lower: 3 and 1 give
    /// 0x31, and a State above 15 would spill into the direction.
    /// </summary>
    Packet PlayerEnters(int id, Character hero)
    {
        byte[] look = Appearance.Encode(hero, extended);
        if (extended)
            return Packet.Long(54, 0x12).Bytes16LE(4, id)
                .Byte(6, hero.X).Byte(7, hero.Y).Byte(8, hero.X).Byte(9, hero.Y).Byte(10, hero.Direction << 4 | hero.State)
                .Text(16, hero.Name, 10).Block(26, look);
        // One entry of 36 bytes after a head of five. The look starts at 9 and the name at 27, so
        // a look of more than 18 bytes would run into the name.
        return Packet.Long(5 + 36, 0x12).Byte(4, 1)
            .Bytes16BE(5, id).Byte(7, hero.X).Byte(8, hero.Y).Block(9, look)
            .Text(27, hero.Name, 10).Byte(37, hero.X).Byte(38, hero.Y).Byte(39, hero.Direction << 4 | hero.State);
    }

    internal static Packet CreatureList(IReadOnlyList<Creature> creatures)
    {
        const int ENTRY = 10;
        // Five bytes of head and ten for each creature: three make 35 bytes, the last entry
        // starting at 25. The count has a single byte, so a list can tell of 255 at most.
        var list = Packet.Long(5 + ENTRY * creatures.Count, 0x13).Byte(4, creatures.Count);
        for (int i = 0; i < creatures.Count; i++)
        {
            var one = creatures[i];
            int at = 5 + ENTRY * i;
            list.Bytes16BE(at, one.Id).Bytes16BE(at + 2, one.Type)
                .Byte(at + 4, one.X).Byte(at + 5, one.Y).Byte(at + 6, one.X).Byte(at + 7, one.Y).Byte(at + 8, one.Direction << 4);
        }
        return list;
    }

    /// <summary>
    /// A drop without an item is money. In the classic form the amount is split over three bytes
    /// with a zero before the last: 70000 is 0x011170 and gives 0x01, 0x11, 0, 0x70.
    /// </summary>
    Packet Dropped(Drop drop, bool isFresh)
    {
        if (drop.Item is null && extended)
            return Packet.Short(12, 0x2F).Byte(3, isFresh ? 1 : 0).Bytes16LE(4, drop.Id).Byte(6, drop.X).Byte(7, drop.Y).Bytes32LE(8, drop.Money);

        // In the classic protocol money is an item whose other bytes hold the amount.
        byte[] item = drop.Item?.Encode(extended) ?? [15, (byte)(drop.Money >> 16), (byte)(drop.Money >> 8), 0, (byte)drop.Money, 0xE0, 0, 0, 0, 0, 0, 0];
        // The top bit of the id marks a fresh drop, so 5 is sent as 0x8005. Ids have to stay below
        // 0x8000 for the mark to be told apart.
        return Packet.Long(9 + item.Length, 0x20).Byte(4, 1)
            .Bytes16BE(5, drop.Id | (isFresh ? 0x8000 : 0)).Byte(7, drop.X).Byte(8, drop.Y).Block(9, item);
    }
}

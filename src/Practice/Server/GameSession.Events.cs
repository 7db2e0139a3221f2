namespace Orvane.Practice;

/// <summary>Timed events: when they begin, and the way in.</summary>
partial class GameSession
{
    /// <summary>Newer kinds of events tell their minutes in another place.</summary>
    void TellEventTime(Character hero, byte[] message)
    {
        int kind = message.U8(3), minutes = server.MinutesTo(kind);
        bool isWide = kind is 4 or > 6;
        int inside = Venue.Of(kind) is { } venue ? server.Inside(venue.Maps) : 0;
        Send(Packet.Short(7, 0x91).Byte(3, kind).Byte(4, isWide ? minutes >> 8 : minutes).Byte(5, inside).Byte(6, isWide ? minutes : 0));
    }

    /// <summary>0 lets the hero in. Without the ticket of his room nobody enters; it is used up.</summary>
    int Enter(Character hero, Venue venue, int room, Func<int, EventMatch> match)
    {
        const int NO_TICKET = 1, TOO_LATE = 2, TOO_STRONG = 3, TOO_WEAK = 4;
        int own = venue.RoomOf(hero);
        if (room != own)
            return room < own ? TOO_STRONG : TOO_WEAK;
        int slot = hero.Items.FirstOrDefault(pair => pair.Key >= Equipment.PLACES && (pair.Value.Group, pair.Value.Number, pair.Value.Level) == (venue.Group, venue.Ticket, venue.LevelOf(room))).Key;
        if (slot == 0)
            return NO_TICKET;
        int map = venue.Maps[room - 1];
        if (server.IsInFullSwing(map) || IsRefused())
            return TOO_LATE;
        var begun = match(map);
        begun.TicketPrice = (int)ItemRules.BuyPrice(hero.Items[slot].Classic());
        SetDurability(hero, slot, 0);
        server.Begin(begun, this);
        return 0;
    }

    void EnterDevilSquare(Character hero, byte[] message) =>
        Send(Packet.Short(4, 0x90).Byte(3, Enter(hero, Venue.DevilSquare, message.U8(3) + 1, map => new DevilSquare(server, map, hero.Level))));

    void EnterBloodCastle(Character hero, byte[] message) =>
        Send(Packet.Short(4, 0x9A).Byte(3, Enter(hero, Venue.BloodCastle, message.U8(3), map => new BloodCastle(server, map, hero.Level))));

    void EnterChaosCastle(Character hero, byte[] message) =>
        Send(Packet.Short(5, 0xAF, 0x01).Byte(4, Enter(hero, Venue.ChaosCastle, message.U8(4), map => new ChaosCastle(server, map, hero.Level))));

    internal void Reward(int experience, int money, Item? prize)
    {
        if (Hero is not { } hero)
            return;
        if (experience > 0)
            GainExperience(hero, experience, 0);
        hero.Money += money;
        if (money > 0)
            SendMoney(hero);
        if (prize is not null)
            Give(hero, prize);
    }

    void EnterDoppelganger(Character hero, byte[] message) =>
        Send(Packet.Short(5, 0xBF, 0x0E).Byte(4, Enter(hero, Venue.Doppelganger, 1, map => new Doppelganger(server, map, hero.Level))));

    /// <summary>The order is needed to get to the trials.</summary>
    void EnterFortress(Character hero, byte[] message)
    {
        const int ORDER = 102, NO_ORDER = 2;
        if (hero.Items.Values.Any(item => item is { Group: 14, Number: ORDER }))
            server.Begin(new Fortress(server, 232, 16, hero.Level), this);
        else
            Send(Packet.Short(12, 0xF7, 0x02).Byte(4, NO_ORDER));
    }

    /// <summary>The way to the tower is open for another hour.</summary>
    void TellGateway(Character hero, byte[] message) => Send(Packet.Short(12, 0xD1, 0x00).Byte(4, 4).Byte(5, 1).Byte(6, 1).Bytes32LE(8, 3600));

    /// <summary>Whoever wears the pendant, which the smith sells, gets to the halls below the tower.</summary>
    void EnterGateway(Character hero, byte[] message)
    {
        const int PENDANT = 38, NO_PENDANT = 2, TOWER = 38;
        if (hero.Items.Any(pair => pair.Key < Equipment.PLACES && pair.Value is { Group: 13, Number: PENDANT }))
            MoveTo(TOWER, 128, 44);
        else
            Send(Packet.Short(5, 0xD1, 0x01).Byte(4, NO_PENDANT));
    }

    /// <summary>Where wolves and gatekeepers bring one, and the way home from the snow.</summary>
    void Travel(Character hero, byte[] message)
    {
        const int WOLF = 7, WOLF_PRICE = 3_000_000;
        if (message.Sub() == WOLF && hero.Money < WOLF_PRICE)
            return;
        if (message.Sub() == WOLF)
        {
            hero.Money -= WOLF_PRICE;
            SendMoney(hero);
        }
        MoveTo(message.Sub() == 0x0A ? 2 : 1, 128, 34);
    }

    /// <summary>Groups of monsters that invade the country, each with its place.</summary>
    void TellInvasions(Character hero, string text)
    {
        const int ROW = 28;
        var groups = server.ReportedInvaders;
        var list = Packet.Long(5 + (ROW + 2) * groups.Length, 0xEE).Byte(4, groups.Length);
        for (int i = 0; i < groups.Length; i++)
        {
            var (group, alive) = groups[i];
            int at = 5 + ROW * i, place = 5 + ROW * groups.Length + 2 * i;
            list.Text(at, group.Name, 20).Bytes16LE(at + 20, group.Map).Byte(at + 22, Invaders.Of(group.Event).Number).Byte(at + 23, 1)
                .Bytes16LE(at + 24, group.Count).Bytes16LE(at + 26, alive).Byte(place, group.X).Byte(place + 1, group.Y);
        }
        Send(list);
    }
}

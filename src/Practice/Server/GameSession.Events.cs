namespace Orvane.Practice;

/// <summary>Timed events: when they begin, and the way in.</summary>
partial class GameSession
{
    const int DEVIL_SQUARE = 9, BLOOD_CASTLE = 11, CHAOS_CASTLE = 18;
    const int CLOAK = 18, INVITATION = 19, GUARDSMAN = 29;

    /// <summary>Newer kinds of events tell their minutes in another place.</summary>
    void TellEventTime(Character hero, byte[] message)
    {
        int kind = message.U8(3), minutes = server.MinutesTo(kind);
        bool isWide = kind is 4 or > 6;
        Send(Packet.Short(7, 0x91).Byte(3, kind).Byte(4, isWide ? minutes >> 8 : minutes).Byte(6, isWide ? minutes : 0));
    }

    /// <summary>0 lets the hero in. Without a ticket nobody enters; it is used up.</summary>
    int Enter(Character hero, int kind, int group, int ticket, EventMatch match)
    {
        const int NO_TICKET = 1, TOO_LATE = 2;
        if (server.MinutesTo(kind) > 0 || IsRefused())
            return TOO_LATE;
        int slot = hero.Items.FirstOrDefault(pair => pair.Key >= Equipment.PLACES && pair.Value.Group == group && pair.Value.Number == ticket).Key;
        if (slot == 0)
            return NO_TICKET;
        SetDurability(hero, slot, hero.Items[slot].Durability - 1);
        server.Begin(match, this);
        return 0;
    }

    void EnterDevilSquare(Character hero, byte[] message) =>
        Send(Packet.Short(4, 0x90).Byte(3, Enter(hero, 1, 14, INVITATION, new DevilSquare(server, DEVIL_SQUARE))));

    void EnterBloodCastle(Character hero, byte[] message) =>
        Send(Packet.Short(4, 0x9A).Byte(3, Enter(hero, 2, 13, CLOAK, new BloodCastle(server, BLOOD_CASTLE))));

    void EnterChaosCastle(Character hero, byte[] message) =>
        Send(Packet.Short(5, 0xAF, 0x01).Byte(4, Enter(hero, 4, 13, GUARDSMAN, new ChaosCastle(server, CHAOS_CASTLE))));

    void EnterDoppelganger(Character hero, byte[] message) => Send(Packet.Short(5, 0xBF, 0x0E).Byte(4, 1));

    /// <summary>The first map of the fortress; its order is needed to get in.</summary>
    void EnterFortress(Character hero, byte[] message)
    {
        const int ORDER = 102, NO_ORDER = 2, MAP = 69;
        if (!hero.Items.Values.Any(item => item is { Group: 14, Number: ORDER }))
        {
            Send(Packet.Short(12, 0xF7, 0x02).Byte(4, NO_ORDER));
            return;
        }
        MoveTo(MAP, 232, 16);
        Send(Packet.Short(12, 0xF7, 0x02).Byte(5, 1).Byte(6, 1).Bytes32LE(8, 60_000));
        SayAsServer("Fortaleza Imperial: destruyan la puerta de cada sala", kind: 0);
    }

    void TellGateway(Character hero, byte[] message) => Send(Packet.Short(12, 0xD1, 0x00).Byte(4, 2).Byte(5, 7).Byte(7, 10));

    void EnterGateway(Character hero, byte[] message)
    {
        const int NO_PENDANT = 2;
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
        var groups = server.Invasions.ToArray();
        var list = Packet.Long(5 + (ROW + 2) * groups.Length, 0xEE).Byte(4, groups.Length);
        for (int i = 0; i < groups.Length; i++)
        {
            var (kind, name, map, total, x, y) = groups[i];
            int at = 5 + ROW * i, place = 5 + ROW * groups.Length + 2 * i;
            list.Text(at, name, 20).Bytes16LE(at + 20, map).Byte(at + 22, kind).Byte(at + 23, 1).Bytes16LE(at + 24, total).Bytes16LE(at + 26, total - 1).Byte(place, x).Byte(place + 1, y);
        }
        Send(list);
    }
}

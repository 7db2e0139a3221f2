namespace Orvane.Practice;

/// <summary>Timed events: when they begin, and the way in.</summary>
partial class GameSession
{
    /// <summary>The lowest and highest level of each room of Devil Square; masters have one of their own.</summary>
    static readonly (int From, int To)[] squares = [(10, 130), (131, 180), (181, 230), (231, 280), (281, 330), (331, 400), (400, 400)];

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

    void EnterDevilSquare(Character hero, byte[] message)
    {
        var (from, to) = squares[Math.Min(message.U8(3), squares.Length - 1)];
        Send(Packet.Short(4, 0x90).Byte(3, Enter(hero, 1, 14, INVITATION, new DevilSquare(server, Math.Clamp(hero.Level, from, to)))));
    }

    void EnterBloodCastle(Character hero, byte[] message) =>
        Send(Packet.Short(4, 0x9A).Byte(3, Enter(hero, 2, 13, CLOAK, new BloodCastle(server, EventMatch.BLOOD_CASTLE))));

    void EnterChaosCastle(Character hero, byte[] message) =>
        Send(Packet.Short(5, 0xAF, 0x01).Byte(4, Enter(hero, 4, 13, GUARDSMAN, new ChaosCastle(server, EventMatch.CHAOS_CASTLE))));

    internal void Reward(int experience, int money)
    {
        if (Hero is not { } hero)
            return;
        if (experience > 0)
            GainExperience(hero, experience, 0);
        hero.Money += money;
        if (money > 0)
            SendMoney(hero);
    }

    void EnterDoppelganger(Character hero, byte[] message) => Send(Packet.Short(5, 0xBF, 0x0E).Byte(4, 1));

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

/*
 * Keeps parties and friendships and tells the players concerned about changes. A party is one
 * object that its members share, with the leader at index 0, while the packets go to the sessions
 * that MembersOf finds. After somebody joins or leaves, the whole list is sent again; between
 * those, ShowHealthToParty sends only small bars. Friends are kept by name on both heroes, and
 * TellFriends uses those names to find who should hear of a coming or going.
 */
namespace Orvane.Practice;

/// <summary>Parties and friends.</summary>
partial class GameSession
{
    const int AWAY = 255;

    /// <summary>
    /// Equals no tenth of a health of zero or more, so the first call within a party sends the
    /// bars.
    /// </summary>
    int shownTenths = -1;

    void InviteToParty(Character hero, byte[] message)
    {
        var guest = PlayerNear(hero, message.U16BE(3));
        if (guest?.Hero is null || hero.Party is { Members.Count: >= Party.MOST })
            SayAsServer("No se puede invitar a la party.");
        else
            guest.Send(Packet.Short(5, 0x40).Bytes16BE(3, id));
    }

    void AnswerPartyInvitation(Character hero, byte[] message)
    {
        if (PlayerNear(hero, message.U16BE(4)) is not { Hero: { } leader } host)
            return;
        if (message.U8(3) == 0)
        {
            host.SayAsServer($"{hero.Name} no quiere entrar a la party.");
            return;
        }
        hero.Party?.Remove(hero);
        // The inviter must be added before the guest, because index 0 is what gives the right to
        // send others away.
        if (leader.Party is null)
        {
            leader.Party = new();
            leader.Party.Members.Add(leader);
        }
        // Counted again here, since the party may have filled up after the invitation.
        if (leader.Party.Members.Count >= Party.MOST)
            return;
        leader.Party.Members.Add(hero);
        // Has to be set before ShowParty, which finds its receivers by this reference; otherwise
        // the new member would get no list.
        hero.Party = leader.Party;
        ShowParty(hero.Party);
    }

    void ListParty(Character hero, byte[] message) => Send(PartyList(hero.Party));

    void ShowParty(Party party)
    {
        foreach (var player in MembersOf(party))
            player.Send(PartyList(party));
    }

    /// <summary>
    /// A member without a connected session is not found here, though he keeps his place in the
    /// list.
    /// </summary>
    GameSession[] MembersOf(Party party) => [.. server.Players.Where(player => player.Hero?.Party == party)];

    static Packet PartyList(Party? party)
    {
        const int ENTRY = 24;
        var members = party?.Members ?? [];
        var list = Packet.Short(5 + ENTRY * members.Count, 0x42).Byte(3, 1).Byte(4, members.Count);
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            // The second member starts at 29: name from 29, index at 39, health at 45 and its
            // maximum at 49, which ends the packet at 53 bytes.
            int at = 5 + ENTRY * i;
            list.Text(at, member.Name, 10).Byte(at + 10, i).Byte(at + 11, member.Map).Byte(at + 12, member.X).Byte(at + 13, member.Y)
                .Bytes32LE(at + 16, member.Health).Bytes32LE(at + 20, member.MostHealth);
        }
        return list;
    }

    /// <summary>Only the leader may send others away.</summary>
    void LeaveParty(Character hero, byte[] message)
    {
        int index = message.U8(3);
        if (hero.Party is { } party && index < party.Members.Count && (party.Members[index] == hero || party.Members[0] == hero))
            LeaveParty(party, index);
    }

    void LeaveParty(Party party, int index)
    {
        // Taken before the removal, so that the one who leaves is told as well.
        var players = MembersOf(party);
        party.Remove(party.Members[index]);
        foreach (var player in players)
            player.Send(Packet.Short(4, 0x43).Byte(3, index));
        ShowParty(party);
    }

    /// <summary>Who leaves on purpose also leaves the party. A broken line keeps the place.</summary>
    void QuitParty()
    {
        if (Hero is { Party: { } party } hero)
            LeaveParty(party, party.Members.IndexOf(hero));
    }

    /// <summary>The others see how the hero is when that has changed by a tenth.</summary>
    void ShowHealthToParty(Character hero)
    {
        // Whole division: 37 of 80 gives 4, and nothing is sent until the result is another.
        int tenths = 10 * hero.Health / hero.MostHealth;
        if (hero.Party is not { } party || tenths == shownTenths)
            return;
        shownTenths = tenths;
        var bars = Packet.Short(4 + party.Members.Count, 0x44).Byte(3, party.Members.Count);
        // The high four bits hold the place and the low four the tenths: place 2 with 50 of 80
        // gives 0x26.
        for (int i = 0; i < party.Members.Count; i++)
            bars.Byte(4 + i, i << 4 | 10 * party.Members[i].Health / party.Members[i].MostHealth);
        foreach (var player in MembersOf(party))
            player.Send(bars);
    }

    /// <summary>The other one is asked first.</summary>
    void AskForFriend(Character hero, byte[] message)
    {
        string name = message.Text(3, 10);
        if (server.FindPlayer(name) is { } other && other != this)
            other.Send(Packet.Short(13, 0xC2).Text(3, hero.Name, 10));
        else
            Send(FriendState(name, isHere: false));
    }

    void AcceptFriend(Character hero, byte[] message)
    {
        if (server.FindPlayer(message.Text(4, 10)) is not { Hero: { } asker } other)
            return;
        hero.Friends.Add(asker.Name);
        asker.Friends.Add(hero.Name);
        Send(FriendState(asker.Name, isHere: true));
        other.Send(FriendState(hero.Name, isHere: true));
    }

    static Packet FriendState(string name, bool isHere) => Packet.Short(14, 0xC4).Text(3, name, 10).Byte(13, isHere ? 0 : AWAY);

    void TellFriends(Character hero, bool isHere)
    {
        foreach (var player in server.Players.Where(player => player.Hero?.Friends.Contains(hero.Name) == true).ToArray())
            player.Send(FriendState(hero.Name, isHere));
    }
}

namespace Orvane.Practice;

/// <summary>People who have more to say than a merchant.</summary>
partial class GameSession
{
    const int DUPRIAN = 1, VANERT = 2, LAHAP = 9;
    const int GENS_LEVEL = 150, GENS_FEE = 100_000;

    /// <summary>What people do who have no window. False for all others.</summary>
    bool TalkOf(Character hero, int type)
    {
        switch (type)
        {
            case 235:
                OfferClassQuest(hero);
                return true;
            case People.GUILD_MASTER when hero.Guild is null:
                Send(Packet.Short(3, 0x54));
                return true;
            case People.GUILD_MASTER:
                Hear(type, "Ya perteneces a una guild.");
                return true;
            case People.REBORN_MASTER:
                OfferMasterReset();
                return true;
            case People.GUARD:
                TalkOfTasks(hero);
                return true;
            case 236:
                TellArcher(hero);
                return true;
            case 712:
                OfferDonation();
                return true;
            case 367:
                TellGateway(hero, []);
                return true;
            case 467:
                // One of the commands that the client knows by number: the way home from the snow.
                Send(Packet.Short(7, 0xF3, 0x40).Byte(4, 17));
                return true;
            case 257 or 543 or 544 or 566 or 568:
                Send(Packet.Short(12, 0xF9, 0x01).Bytes16LE(4, type).Bytes32LE(8, hero.Contribution));
                return true;
            case 407 or 408:
                // The client asks the questions, and travels on the answer.
                return true;
            default:
                return false;
        }
    }

    /// <summary>A stranger's blessing for beginners.</summary>
    void TakeAura(Character hero, byte[] message)
    {
        const int STRENGTH = 20;
        Feel(AURA, STRENGTH);
    }

    void JoinDuprian(Character hero, byte[] message) => JoinGens(hero, DUPRIAN);
    void JoinVanert(Character hero, byte[] message) => JoinGens(hero, VANERT);

    void JoinGens(Character hero, int gens)
    {
        bool isAccepted = hero.Gens == 0 && hero.Level >= GENS_LEVEL && hero.Money >= GENS_FEE;
        if (isAccepted)
        {
            hero.Money -= GENS_FEE;
            (hero.Gens, hero.Contribution) = (gens, 0);
            SendMoney(hero);
        }
        Send(Packet.Short(6, 0xF8, 0x02).Byte(4, isAccepted ? 1 : 0).Byte(5, hero.Gens));
        SendGens(hero);
    }

    internal void BelongTo(int gens)
    {
        if (Hero is not { } hero)
            return;
        (hero.Gens, hero.Contribution) = (gens, 0);
        SendGens(hero);
    }

    void LeaveGens(Character hero, byte[] message)
    {
        Send(Packet.Short(5, 0xF8, 0x04).Byte(4, hero.Gens == 0 ? 0 : 1));
        (hero.Gens, hero.Contribution) = (0, 0);
    }

    void SendGens(Character hero) => Send(Packet.Short(20, 0xF8, 0x07).Byte(4, hero.Gens).Bytes32LE(16, hero.Contribution));

    /// <summary>Prizes are given in the first week of a month, and this is another one.</summary>
    void ClaimGensReward(Character hero, byte[] message) => Send(Packet.Short(5, 0xF8, 0x0A).Byte(4, hero.Gens == message.U8(4) ? 1 : 6));
}

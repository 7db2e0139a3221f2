namespace Orvane.Practice;

/// <summary>Trade between two players. What each offers has left the bag until the end.</summary>
partial class GameSession
{
    const int DONE = 1, NO_ROOM = 2, CANCELLED = 9;
    const int RELEASED = 0, PRESSED = 1, CHANGED = 2;

    /// <summary>Whoever agrees must have had the time to see that something is gone.</summary>
    const double SEEN_AFTER = 3;

    readonly SortedDictionary<int, Item> offer = [];
    long offeredMoney;
    bool isAgreed;
    double tookBackAt = -SEEN_AFTER;

    /// <summary>The other side of the open trade, and who asked for one.</summary>
    GameSession? trade, tradeAsker;

    /// <summary>Some of the hero's things lie in a trade or a mix, and not in the bag.</summary>
    internal bool HoldsThings => Held.Any();

    internal IEnumerable<Item> Held => [.. mixBox.Values, .. offer.Values];

    /// <summary>For a moment, and without a word to the client. Gives the slots, in a further page of the bag where the open ones are full.</summary>
    internal int[] LayHeldIntoBag()
    {
        var bag = Hero!.Items;
        var places = new List<int>();
        foreach (var item in LargestFirst(Held))
        {
            if (Cells.FindRoom(Cells.Bag, bag, item) is not { } place)
                continue;
            bag[place] = item;
            places.Add(place);
        }
        return [.. places];
    }

    /// <summary>What a merchant would pay for all that the other side offers.</summary>
    internal long OfferedWorth => trade is null ? 0 : trade.offeredMoney + trade.offer.Values.Sum(item => ItemRules.SellPrice(item.Classic()));

    GameSession? PlayerNear(Character hero, int playerId) =>
        server.Players.FirstOrDefault(player => player != this && player.id == (playerId & 0x7FFF) && player.Hero?.Map == hero.Map);

    void AskForTrade(Character hero, byte[] message)
    {
        if (PlayerNear(hero, message.U16BE(3)) is not { } other || other.trade is not null || trade is not null || window != NONE)
        {
            SayAsServer("Ahora no se puede comerciar.");
            return;
        }
        other.tradeAsker = this;
        other.Send(Packet.Short(13, 0x36).Text(3, hero.Name, 10));
    }

    void AnswerTrade(Character hero, byte[] message)
    {
        if (tradeAsker is not { Hero: { } otherHero, trade: null } other || trade is not null)
            return;
        tradeAsker = null;
        bool isAccepted = message.U8(3) != 0;
        other.Send(Packet.Short(16, 0x37).Byte(3, isAccepted ? 1 : 0).Text(4, hero.Name, 10).Bytes16BE(14, hero.Level));
        if (!isAccepted)
            return;
        Send(Packet.Short(16, 0x37).Byte(3, 1).Text(4, otherHero.Name, 10).Bytes16BE(14, otherHero.Level));
        (trade, other.trade) = (other, this);
    }

    /// <summary>The other side sees what lies in a place now.</summary>
    void ChangeOffer(int slot, Item? item)
    {
        if (trade is null)
            return;
        if (item is null)
            tookBackAt = server.Now;
        trade.Send(item is null ? Packet.Short(4, 0x38).Byte(3, slot) : trade.ItemAnswer(item, 0x39, (byte)slot));
        if (isAgreed || trade.isAgreed)
            Disagree(trade);
    }

    /// <summary>Nobody has agreed to an offer that has changed.</summary>
    void Disagree(GameSession other)
    {
        foreach (var side in (GameSession[])[this, other])
        {
            side.isAgreed = false;
            side.Send(Packet.Short(4, 0x3C).Byte(3, CHANGED));
        }
    }

    void OfferMoney(Character hero, byte[] message)
    {
        long amount = message.U32LE(4);
        if (trade is null || amount > hero.Money)
        {
            Send(Packet.Short(4, 0x3A));
            return;
        }
        if (amount < offeredMoney)
            tookBackAt = server.Now;
        offeredMoney = amount;
        Send(Packet.Short(4, 0x3A).Byte(3, 1));
        trade.Send(Packet.Short(8, 0x3B).Bytes32LE(4, amount));
        if (isAgreed || trade.isAgreed)
            Disagree(trade);
    }

    void PressTradeButton(Character hero, byte[] message)
    {
        if (trade is not { } other)
            return;
        if (message.U8(3) == PRESSED && server.Now - other.tookBackAt < SEEN_AFTER)
        {
            Disagree(other);
            return;
        }
        isAgreed = message.U8(3) == PRESSED;
        other.Send(Packet.Short(4, 0x3C).Byte(3, isAgreed ? PRESSED : RELEASED));
        if (isAgreed && other.isAgreed)
            Exchange(hero, other, other.Hero!);
    }

    void Exchange(Character hero, GameSession other, Character otherHero)
    {
        if (hero.Money < offeredMoney || otherHero.Money < other.offeredMoney)
        {
            EndTrade(CANCELLED);
            return;
        }
        if (!Fits(hero, LargestFirst(other.offer.Values)) || !Fits(otherHero, LargestFirst(offer.Values)))
        {
            EndTrade(NO_ROOM);
            return;
        }
        Item[] given = [.. LargestFirst(offer.Values)], received = [.. LargestFirst(other.offer.Values)];
        long money = other.offeredMoney - offeredMoney;
        offer.Clear();
        other.offer.Clear();
        hero.Money += money;
        otherHero.Money -= money;
        foreach (var item in received)
            GiveBack(hero, item);
        foreach (var item in given)
            other.GiveBack(otherHero, item);
        EndTrade(DONE);
    }

    void CancelTrade(Character hero, byte[] message) => EndTrade(CANCELLED);

    /// <summary>Both sides learn how it ended, and get back what they still offer.</summary>
    void EndTrade(int result)
    {
        if (trade is not { } other)
            return;
        (trade, other.trade) = (null, null);
        foreach (var side in (GameSession[])[this, other])
        {
            if (side.Hero is not { } hero)
                continue;
            foreach (var item in LargestFirst(side.offer.Values))
                side.GiveBack(hero, item);
            side.offer.Clear();
            (side.offeredMoney, side.isAgreed, side.tookBackAt) = (0, false, -SEEN_AFTER);
            side.Send(Packet.Short(4, 0x3D).Byte(3, result));
            side.Send(side.Inventory(hero));
            side.SendMoney(hero);
        }
    }
}

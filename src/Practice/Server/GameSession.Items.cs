namespace Orvane.Practice;

// What a hero carries and wears.
partial class GameSession
{
    const int REFUSED = 0xFF, STACKED = 0xFD, MONEY = 0xFE;

    /// <summary>Storages by their numbers in the messages. The mix boxes have several.</summary>
    const int BAG = 0, OFFER = 1, IN_VAULT = 2, OWN_SHOP = 4;

    /// <summary>Says no where a player would hardly get a no, when a command asks for it.</summary>
    bool IsRefused() => server.Troubles.Refusals > 0 && server.Troubles.Refusals-- > 0;

    /// <summary>An item with its answer's code, in front of it a place and perhaps a storage.</summary>
    Packet ItemAnswer(Item item, byte code, params ReadOnlySpan<byte> place)
    {
        byte[] encoded = item.Encode(extended);
        return Packet.Short(3 + place.Length + encoded.Length, code).Block(3, place).Block(3 + place.Length, encoded);
    }

    void SendMoney(Character hero) => Send(Packet.Short(8, 0x22).Byte(3, MONEY).Bytes32BE(4, hero.Money));

    void PickUp(Character hero, byte[] message)
    {
        int dropId = message.U16BE(3);
        if (!server.World.Drops.TryGetValue(dropId, out var drop) || drop.Map != hero.Map || trade is not null || IsRefused() || drop.Item is { } found && !CanReceive(hero, found))
        {
            Send(Packet.Short(4, 0x22).Byte(3, REFUSED));
            return;
        }
        server.World.Drops.Remove(dropId);
        Tell(_ => Vanished(dropId), toSelf: true);
        if (drop.Item is { } item)
        {
            Receive(hero, item);
            return;
        }
        hero.Money += drop.Money;
        SendMoney(hero);
    }

    internal static Packet Vanished(int drop) => Packet.Long(7, 0x21).Byte(4, 1).Bytes16BE(5, drop);

    /// <summary>Puts an item into the bag, onto a stack of its kind where there is one. False when there is no room.</summary>
    bool Receive(Character hero, Item item)
    {
        var (place, stack) = StackFor(hero, item);
        if (stack is not null)
        {
            SetDurability(hero, place, stack.Durability + item.Durability);
            Send(Packet.Short(4, 0x22).Byte(3, STACKED));
            return true;
        }
        if (FindRoom(hero, item) is not { } slot)
            return false;
        hero.Items[slot] = item;
        Send(ItemAnswer(item, 0x22, (byte)slot));
        return true;
    }

    /// <summary>What the hero has earned never gets lost, however full his bag is.</summary>
    void Give(Character hero, Item item)
    {
        if (Receive(hero, item) || Store(hero, item))
            return;
        SayAsServer($"Tu inventario y tus baúles están llenos: {item.Kind.Name} queda en el suelo.");
        FindItem(item);
    }

    /// <summary>What finds no room in the bag waits in a vault, and the hero is told. False when those are full, too.</summary>
    bool Store(Character hero, Item item)
    {
        if (account!.Store(item) is not { } number)
            return false;
        SayAsServer($"Tu inventario está lleno: {item.Kind.Name} te espera en el baúl {number + 1}.");
        if (window == VAULT && vault == account.Vaults[number])
            ShowVault(hero);
        return true;
    }

    bool CanReceive(Character hero, Item item) => StackFor(hero, item).Value is not null || FindRoom(hero, item) is not null;

    static KeyValuePair<int, Item> StackFor(Character hero, Item item) => hero.Items.FirstOrDefault(pair => pair.Key >= Equipment.PLACES && pair.Value.Stacks
        && (pair.Value.Type, pair.Value.Level) == (item.Type, item.Level) && pair.Value.Durability + item.Durability <= 255);

    /// <summary>A place in the bag. What lies in a mix or a trade comes back some time, and needs its own.</summary>
    int? FindRoom(Character hero, Item item) => HasRoomFor(hero, [item]) ? Cells.FindRoom(Cells.Bag[..(1 + hero.Pages)], hero.Items, item) : null;

    bool HasRoomFor(Character hero, IEnumerable<Item> items) => Fits(hero, [.. items, .. LargestFirst(Held)]);

    /// <summary>So the small ones don't take the room of the large ones.</summary>
    static IEnumerable<Item> LargestFirst(IEnumerable<Item> items) => items.OrderByDescending(item => item.Kind.Width * item.Kind.Height);

    static bool Fits(Character hero, IEnumerable<Item> items)
    {
        var bag = new SortedDictionary<int, Item>(hero.Items);
        foreach (var item in items)
        {
            if (Cells.FindRoom(Cells.Bag[..(1 + hero.Pages)], bag, item) is not { } slot)
                return false;
            bag[slot] = item;
        }
        return true;
    }

    /// <summary>How worn an item is, or how many lie there. None means that it is gone.</summary>
    void SetDurability(Character hero, int slot, int durability)
    {
        if (durability > 0)
        {
            hero.Items[slot] = hero.Items[slot] with { Durability = durability };
            Send(Packet.Short(5, 0x2A).Byte(3, slot).Byte(4, durability));
        }
        else
        {
            hero.Items.Remove(slot);
            Send(Packet.Short(4, 0x28).Byte(3, slot));
        }
    }

    void DropItem(Character hero, byte[] message)
    {
        int slot = message.U8(5);
        Item? item = null;
        bool isThere = trade is null && Cells.Contains(Cells.Bag, slot) && !IsRefused() && hero.Items.Remove(slot, out item);
        Send(Packet.Short(5, 0x23).Byte(3, isThere ? 1 : 0).Byte(4, slot));
        if (!isThere)
            return;
        var drop = server.World.Add(hero.Map, message.U8(3), message.U8(4), item!.IsBox ? Samples.FromBox(server.Dice) : item);
        Tell(player => player.Dropped(drop, isFresh: true), toSelf: true);
    }

    /// <summary>The classic request repeats the whole item between the two places.</summary>
    void MoveItem(Character hero, byte[] message)
    {
        int fromStorage = message.U8(3), from = message.U8(4), target = extended ? 5 : 17;
        int toStorage = message.U8(target), to = message.U8(target + 1);
        bool hadRoom = HasRoomFor(hero, []);
        if (IsRefused() || Take(hero, fromStorage, from) is not { } item)
        {
            Send(Packet.Short(5, 0x24).Byte(3, REFUSED));
            return;
        }
        // It may lie over its own former place, so it must be gone from there before.
        if (!Accepts(hero, item, toStorage, to) || Shelf(hero, toStorage) is not { } shelf)
        {
            Shelf(hero, fromStorage)!.Value.Things[from] = item;
            Send(Packet.Short(5, 0x24).Byte(3, REFUSED));
            return;
        }
        shelf.Things[to] = item;
        if (hadRoom && !HasRoomFor(hero, []))
        {
            shelf.Things.Remove(to);
            Shelf(hero, fromStorage)!.Value.Things[from] = item;
            Send(Packet.Short(5, 0x24).Byte(3, REFUSED));
            return;
        }
        Send(ItemAnswer(item, 0x24, (byte)toStorage, (byte)to));
        if (fromStorage == BAG && from < Equipment.PLACES)
            ShowWorn(hero, from);
        if (toStorage == BAG && to < Equipment.PLACES)
            ShowWorn(hero, to);
        if (fromStorage == OFFER)
            ChangeOffer(from, null);
        if (toStorage == OFFER)
            ChangeOffer(to, item);
        if (fromStorage == OWN_SHOP)
            hero.Prices.Remove(from);
    }

    Item? Take(Character hero, int storage, int slot) =>
        Shelf(hero, storage) is { } shelf && (Cells.Contains(shelf.Cells, slot) || storage == BAG && slot < Equipment.PLACES) && shelf.Things.Remove(slot, out var item) ? item : null;

    bool Accepts(Character hero, Item item, int storage, int slot) => storage == BAG && slot < Equipment.PLACES
        ? !hero.Items.ContainsKey(slot) && Equipment.Takes(hero, item, slot)
        : Shelf(hero, storage) is { } shelf && Cells.HasRoom(shelf.Cells, shelf.Things, item, slot);

    /// <summary>The things in a storage and its places; null while it is closed.</summary>
    (SortedDictionary<int, Item> Things, Cells[] Cells)? Shelf(Character hero, int storage) => storage switch
    {
        BAG => (hero.Items, Cells.Bag[..(1 + hero.Pages)]),
        OFFER when trade is not null => (offer, Cells.Box),
        IN_VAULT when window == VAULT && (vault != hero.Guild?.Vault || MayMoveInGuildVault(hero)) => (vault!.Items, account!.VaultCells),
        OWN_SHOP when !hero.IsShopOpen => (hero.Items, Cells.OwnShop),
        _ when mixes.ContainsKey(storage) && IsMixOpen => (MixBox(storage), Cells.Box),
        _ => null,
    };

    internal void PutOn(int slot, Item? item)
    {
        if (Hero is not { } hero)
            return;
        hero.Items.Remove(slot);
        if (item is not null)
            hero.Items[slot] = item;
        ShowWorn(hero, slot);
    }

    /// <summary>All who see the hero learn what it wears in this place now.</summary>
    void ShowWorn(Character hero, int slot)
    {
        var item = hero.Wears(slot);
        int glow = item is null ? 0 : Appearance.Glow(item);
        Tell(player => player.extended
            ? Packet.Short(14, 0x25).Bytes16LE(4, id).Byte(6, slot).Byte(7, item?.Group ?? 0xFF).Bytes16LE(8, item?.Number ?? 0xFFFF)
                .Byte(10, item?.Level ?? 0).Byte(11, item?.Excellent ?? 0).Byte(12, item?.Ancient ?? 0).Byte(13, Appearance.HasWholeAncientSet(hero) ? 1 : 0)
            : Packet.Short(17, 0x25).Bytes16BE(3, id).Byte(5, item?.Number ?? 0xFF).Byte(6, slot << 4 | glow)
                .Byte(8, item is null ? 0 : item.Number >> 8 << 7 | item.Excellent).Byte(9, item?.Ancient ?? 0).Byte(10, item is null ? 0xFF : item.Group << 4), toSelf: true);
    }
}

namespace Orvane.Practice;

partial class GameSession
{
    const int SHOP = 0, VAULT = 2;
    const int REFUSED = 0xFF;

    /// <summary>The bag begins behind what is worn.</summary>
    const int FIRST_BAG_SLOT = 12, BAG_SLOTS = 64;

    /// <summary>What the merchants sell, by the place in their window.</summary>
    static readonly SortedDictionary<int, Item> goods = new()
    {
        [0] = new(14, 1, Durability: 5),
        [1] = new(14, 2, Durability: 5),
        [2] = new(14, 4, Durability: 5),
        [8] = new(0, 1, 1),
        [10] = new(6, 0),
    };

    /// <summary>The merchant's window that is open: <see cref="SHOP"/>, <see cref="VAULT"/> or none.</summary>
    int? window;

    void HandleItems(Character hero, int code, byte[] message)
    {
        switch (code)
        {
            case 0x22:
                PickUp(hero, message.U16BE(3));
                break;
            case 0x23:
                DropItem(hero, message.U8(3), message.U8(4), message.U8(5));
                break;
            case 0x24 when extended:
                MoveItem(hero, message.U8(3), message.U8(4), message.U8(5), message.U8(6));
                break;
            case 0x24:
                MoveItem(hero, message.U8(3), message.U8(4), message.U8(17), message.U8(18));
                break;
            case 0x26:
                Use(hero, message.U8(3));
                break;
            case 0x30:
                Talk(message.U16BE(3));
                break;
            case 0x31:
                window = null;
                break;
            case 0x32:
                Buy(hero, message.U8(3));
                break;
            case 0x33:
                Sell(hero, message.U8(3));
                break;
            case 0x81:
                MoveMoney(hero, message.U8(3), message.U32LE(4));
                break;
        }
    }

    /// <summary>An item with its answer's code, in front of it a place and perhaps a storage.</summary>
    Packet ItemAnswer(Item item, byte code, params ReadOnlySpan<byte> place)
    {
        byte[] encoded = item.Encode(extended);
        return Packet.Short(3 + place.Length + encoded.Length, code).Block(3, place).Block(3 + place.Length, encoded);
    }

    static int? FreeSlot(Character hero)
    {
        for (int slot = FIRST_BAG_SLOT; slot < FIRST_BAG_SLOT + BAG_SLOTS; slot++)
        {
            if (!hero.Items.ContainsKey(slot))
                return slot;
        }
        return null;
    }

    void PickUp(Character hero, int dropId)
    {
        int? slot = FreeSlot(hero);
        if (!server.World.Drops.TryGetValue(dropId, out var drop) || drop.Map != hero.Map || (drop.Item is not null && slot is null))
        {
            Send(Packet.Short(4, 0x22).Byte(3, REFUSED));
            return;
        }
        server.World.Drops.Remove(dropId);
        Tell(_ => Packet.Long(7, 0x21).Byte(4, 1).Bytes16BE(5, dropId), toSelf: true);
        if (drop.Item is { } item)
        {
            hero.Items[slot!.Value] = item;
            Send(ItemAnswer(item, 0x22, (byte)slot));
        }
        else
        {
            hero.Money += drop.Money;
            Send(Packet.Short(8, 0x22).Byte(3, 0xFE).Bytes32BE(4, hero.Money));
        }
    }

    void DropItem(Character hero, int x, int y, int slot)
    {
        bool isThere = hero.Items.Remove(slot, out var item);
        Send(Packet.Short(5, 0x23).Byte(3, isThere ? 1 : 0).Byte(4, slot));
        if (!isThere)
            return;
        var drop = server.World.Add(hero.Map, x, y, item);
        Tell(player => player.Dropped(drop, isFresh: true), toSelf: true);
    }

    void MoveItem(Character hero, int fromStorage, int from, int toStorage, int to)
    {
        var source = Storage(hero, fromStorage);
        var target = Storage(hero, toStorage);
        if (source is null || target is null || !source.TryGetValue(from, out var item) || target.ContainsKey(to))
        {
            Send(Packet.Short(5, 0x24).Byte(3, REFUSED));
            return;
        }
        source.Remove(from);
        target[to] = item;
        Send(ItemAnswer(item, 0x24, (byte)toStorage, (byte)to));
        if (fromStorage == 0 && from < FIRST_BAG_SLOT)
            ShowWorn(hero, from);
        if (toStorage == 0 && to < FIRST_BAG_SLOT)
            ShowWorn(hero, to);
    }

    SortedDictionary<int, Item>? Storage(Character hero, int storage) => storage switch
    {
        0 => hero.Items,
        VAULT when window == VAULT => account!.Vault,
        _ => null,
    };

    /// <summary>All who see the hero learn what it wears in this place now.</summary>
    void ShowWorn(Character hero, int slot)
    {
        var item = hero.Wears(slot);
        int glow = item is null ? 0 : Appearance.Glow(item);
        Tell(player => player.extended
            ? Packet.Short(14, 0x25).Bytes16LE(4, id).Byte(6, slot).Byte(7, item?.Group ?? 0xFF).Bytes16LE(8, item?.Number ?? 0xFFFF)
                .Byte(10, item?.Level ?? 0).Byte(11, item?.Excellent ?? 0).Byte(12, item?.Ancient ?? 0)
            : Packet.Short(17, 0x25).Bytes16BE(3, id).Byte(5, item?.Number ?? 0xFF).Byte(6, slot << 4 | glow)
                .Byte(8, item is null ? 0 : item.Number >> 8 << 7 | item.Excellent).Byte(9, item?.Ancient ?? 0).Byte(10, item is null ? 0xFF : item.Group << 4), toSelf: true);
    }

    /// <summary>Potions heal; nothing else can be used.</summary>
    void Use(Character hero, int slot)
    {
        if (hero.Items.GetValueOrDefault(slot) is not { Group: 14, Number: <= 6 } potion)
        {
            Send(extended
                ? Packet.Short(12, 0x26).Byte(3, 0xFD).Bytes32LE(4, hero.Health).Bytes32LE(8, hero.Shield)
                : Packet.Short(9, 0x26).Byte(3, 0xFD).Bytes16BE(4, hero.Health).Bytes16BE(7, hero.Shield));
            return;
        }
        if (potion.Number <= 3)
            hero.Health = Math.Min(hero.MostHealth, hero.Health + 50 + 50 * potion.Number);
        else
            hero.Mana = Math.Min(hero.MostMana, hero.Mana + 50 * (potion.Number - 3));
        if (potion.Durability > 1)
        {
            hero.Items[slot] = potion with { Durability = potion.Durability - 1 };
            Send(Packet.Short(5, 0x2A).Byte(3, slot).Byte(4, potion.Durability - 1));
        }
        else
        {
            hero.Items.Remove(slot);
            Send(Packet.Short(4, 0x28).Byte(3, slot));
        }
        SendBars(hero);
    }

    void Talk(int creatureId)
    {
        if (server.World.Creatures.Find(one => one.Id == creatureId && !one.IsMonster) is not { } merchant)
            return;
        window = merchant.Type == Samples.VAULT_KEEPER ? VAULT : SHOP;
        Send(Packet.Short(4, 0x30).Byte(3, window.Value));
        var offered = window == VAULT ? account!.Vault : goods;
        byte[] records = [.. offered.SelectMany(pair => (byte[])[(byte)pair.Key, .. pair.Value.Encode(extended)])];
        Send(Packet.Long(6 + records.Length, 0x31).Byte(5, offered.Count).Block(6, records));
        if (window == VAULT)
            SendVaultMoney(Hero!);
    }

    /// <summary>Things cost what their group and level suggest; selling gives a third.</summary>
    static int Price(Item item) => 100 + 400 * item.Level + (item.Group < 12 ? 500 : 0);

    void Buy(Character hero, int place)
    {
        if (window != SHOP || !goods.TryGetValue(place, out var item) || hero.Money < Price(item) || FreeSlot(hero) is not { } slot)
        {
            Send(Packet.Short(4, 0x32).Byte(3, REFUSED));
            return;
        }
        hero.Money -= Price(item);
        hero.Items[slot] = item;
        Send(ItemAnswer(item, 0x32, (byte)slot));
        Send(Packet.Short(8, 0x22).Byte(3, 0xFE).Bytes32BE(4, hero.Money));
    }

    void Sell(Character hero, int slot)
    {
        bool isSold = window == SHOP && hero.Items.Remove(slot, out var item) && (hero.Money += Price(item) / 3) > 0;
        Send(Packet.Short(8, 0x33).Byte(3, isSold ? 1 : 0).Bytes32LE(4, hero.Money));
    }

    /// <summary>0 brings money to the vault, 1 takes it out.</summary>
    void MoveMoney(Character hero, int direction, uint amount)
    {
        long toVault = direction == 0 ? amount : -(long)amount;
        if (window == VAULT && hero.Money >= toVault && account!.VaultMoney >= -toVault)
        {
            hero.Money -= toVault;
            account.VaultMoney += toVault;
        }
        SendVaultMoney(hero);
    }

    void SendVaultMoney(Character hero) =>
        Send(Packet.Short(12, 0x81).Byte(3, 1).Bytes32LE(4, account!.VaultMoney).Bytes32LE(8, hero.Money));
}

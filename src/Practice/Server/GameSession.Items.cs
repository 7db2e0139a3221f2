namespace Orvane.Practice;

partial class GameSession
{
    const int REFUSED = 0xFF;

    /// <summary>The bag begins behind what is worn.</summary>
    const int FIRST_BAG_SLOT = 12, BAG_SLOTS = 64;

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

    void PickUp(Character hero, byte[] message)
    {
        int dropId = message.U16BE(3);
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

    void DropItem(Character hero, byte[] message)
    {
        int slot = message.U8(5);
        bool isThere = hero.Items.Remove(slot, out var item);
        Send(Packet.Short(5, 0x23).Byte(3, isThere ? 1 : 0).Byte(4, slot));
        if (!isThere)
            return;
        var drop = server.World.Add(hero.Map, message.U8(3), message.U8(4), item);
        Tell(player => player.Dropped(drop, isFresh: true), toSelf: true);
    }

    /// <summary>The classic request repeats the whole item between the two places.</summary>
    void MoveItem(Character hero, byte[] message)
    {
        int fromStorage = message.U8(3), from = message.U8(4), target = extended ? 5 : 17;
        MoveItem(hero, fromStorage, from, message.U8(target), message.U8(target + 1));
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
    void Use(Character hero, byte[] message)
    {
        int slot = message.U8(3);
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
}

using Orvane.Engine;

namespace Orvane;

// What the player asks the server to do with an item. Only the answer changes the bag.
partial class BagItems
{
    /// <summary>Moves an item to another place; a negative slot is no place, and nothing happens.</summary>
    public static void RequestMove(in StoreItem item, Storage from, Storage to, int toSlot)
    {
        if (toSlot < 0 || (from, (int)item.Slot) == (to, toSlot) || NetworkManager.Instance is not { } network)
            return;
        if (Dealings.NpcWindow == Dealings.VAULT && Guilds.VaultBlockReason(item, from, to) is { Length: > 0 } reason)
        {
            Status.Show(reason);
            return;
        }
        if (Dealings.NpcWindow == Dealings.WinTrade && (from == Storage.Trade || to == Storage.Trade))
            Trade.OnMyChange(takesBack: from == Storage.Trade && to != Storage.Trade);

        network.Send(MoveRequest(item, from, to, toSlot));
        WornItems.PredictEquip(item, from, to, toSlot);
        Expect(new(ItemErrand.Move, from, item.Slot, to, toSlot, item.Name));
        Log.Info($"[Inv] Mover {item.Name}: {(int)from}/{item.Slot} -> {(int)to}/{toSlot}");
    }

    /// <summary>Drinks, opens or learns an item of the bag; a jewel begins to look for the item that it shall improve.</summary>
    public static void Use(int slot)
    {
        if (NetworkManager.Instance is null || !Hero.Inventory.TryGetValue(slot, out var item))
            return;
        if ((item.Group, item.Number) == (13, 29))
        {
            EventEntry.UseGuardsmanArmor(item);
            return;
        }
        if (Jewels.IsApplicable(item))
        {
            Jewels.StartJewelPick(slot);
            return;
        }
        var kind = UseKind(item);
        if (kind == ItemUse.None && (item.Group, item.Number) != (13, 15))
        {
            Status.Show(item.Name);
            return;
        }

        if (!SendUse(item))
            return;
        ExpectUse(item, kind);
        if (kind == ItemUse.Learn)
            Status.Show($"Aprendiendo {item.Name}...");
        if (item.Group == 14 && item.Number == 0)
            RynAudio.Play(RynSoundTable.EAT_APPLE01);
        else if (item.Group == 14 && item.Number is (>= 1 and <= 9) or (>= 35 and <= 40))
            RynAudio.Play(RynSoundTable.DRINK01);
        Log.Info($"[Inv] {(kind == ItemUse.Learn ? "Aprender" : "Usar")} {item.Name} (casilla {slot})");
    }

    /// <summary>In a fight one drinks as fast as one can; everything else is used up once for each press, and some things take the hero away.</summary>
    static bool SendUse(in StoreItem item)
    {
        const int TOWN_PORTAL = 10;
        var request = UseOn(item.Slot, 0);
        if (IsDrink(item))
            return NetworkManager.TrySend(request);
        if ((item.Group, item.Number) == (14, TOWN_PORTAL) && Dealings.MustStay())
            return false;
        return !Payment.MustWait() && Payment.Send(request, new(0x28, item.Slot), new(0x2A, item.Slot), new(0x26, Hero.REFUSED));
    }

    /// <summary>Drops an item of the bag at the hero's feet.</summary>
    public static void DropToGround(int slot)
    {
        if (NetworkManager.Instance is not { } network || !Hero.Inventory.TryGetValue(slot, out var item))
            return;
        if (DropBlockNow(item) is { Length: > 0 } reason)
        {
            Status.Show(reason);
            Log.Info($"[Inv] Tirar ignorado: {item.Name} (casilla {slot}): {reason}");
            return;
        }
        var hero = Hero.Figure!;
        network.Send(Request.Marked(0x23).Byte(hero.TileX).Byte(hero.TileY).Byte(slot));
        Expect(new(ItemErrand.Drop, Storage.Bag, slot, default, 0, item.Name));
        Log.Info($"[Inv] Tirar {item.Name} (casilla {slot}) en ({hero.TileX},{hero.TileY}){(IsOpenableDrop(item) ? " [abrir]" : "")}");
    }

    /// <summary>Sells an item of the bag to the open shop.</summary>
    public static void Sell(int slot)
    {
        if (NetworkManager.Instance is not { } network || !Hero.Inventory.TryGetValue(slot, out var item))
            return;
        if (slot < FirstBagSlot)
        {
            Status.Show("Primero sácate el ítem para venderlo.");
            return;
        }
        network.Send(Request.Marked(0x33).Byte(slot));
        Expect(new(ItemErrand.Sale, Storage.Bag, slot, default, 0, item.Name));
        Status.Show(string.Create(Cultures.Player, $"Vendiendo {item.Name} por {ItemPrice.Sell(item):N0} zen..."));
    }

    /// <summary>Buys an item that the open shop offers.</summary>
    public static void Buy(in StoreItem item)
    {
        if (!Payment.MustWait() && Payment.SendForMore(Request.Marked(0x32).Byte(item.Slot), new(0x32)))
            Status.Show($"Comprando {item.Name}...");
    }

    public static Request UseOn(int slot, int target) => Request.Marked(0x26).Byte(slot).Byte(target).Byte(0);

    /// <summary>The classic protocol wants the whole item, the extended one only its place.</summary>
    static Request MoveRequest(in StoreItem item, Storage from, Storage to, int toSlot)
    {
        const int ITEM = 12;
        var request = Request.Marked(0x24).Byte((int)from).Byte(item.Slot);
        if (!Protocol.Extended)
        {
            var bytes = item.Raw.AsSpan(0, Math.Min(item.Raw?.Length ?? 0, ITEM));
            request.Bytes(bytes).Bytes(stackalloc byte[ITEM - bytes.Length]);
        }
        return request.Byte((int)to).Byte(toSlot);
    }
}

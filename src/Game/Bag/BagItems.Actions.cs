/*
 * Applies the server's answers about items to what the client holds. Each handler reads the
 * answer, takes the matching entry from the waiting requests or uses through Answered, and then
 * changes the inventory, trade or open box and tells the player. Refusals carry no slot, so they
 * are matched to the oldest waiting entry of their kind. TakeAway and PutDown are the two halves
 * of a confirmed move and decide by storage which collection changes.
 */
using Orvane.Engine;

namespace Orvane;

// What the server answers to requests for items.
partial class BagItems
{
    /// <summary>
    /// A reason that arrives as a failed pickup though the item was gained: it joined a stack.
    /// </summary>
    const int MERGED = 253;

    public static void OnDropResult(bool ok, byte slot)
    {
        // The slot picks the right one of several waiting drops. Without a match the request is
        // default, and only its name is missing from the log; the item is removed by the answer's
        // slot.
        Answered(ItemErrand.Drop, out var request, waiting => waiting.Slot == slot);
        if (ok)
            Hero.TakeItem(slot);
        Status.Show(ok ? "Ítem tirado al suelo." : "No se puede tirar ese ítem aquí.");
        Log.Info($"[Inv] Tirar resultado: {(ok ? "OK" : "RECHAZADO por el servidor")} {request.Name} (casilla {slot})");
    }

    /// <summary>Where an item lies now, or that it stays where it was.</summary>
    public static void OnItemMoved(ReadOnlySpan<byte> packet)
    {
        const int REFUSED = 0xFF;
        if (packet.Length < 5)
            return;
        // Byte 3 holds either the target storage or this mark. A refusal with no move waiting is
        // ignored, so no message appears and no predicted look is undone.
        if (packet[3] == REFUSED)
        {
            if (!Answered(ItemErrand.Move, out _))
                return;
            Status.Show("No se puede mover ahí.");
            WornItems.UndoPredictedLook();
            return;
        }
        // An accepted move has the slot in byte 4 and the item from byte 5 on, so it needs more
        // bytes than a refusal.
        if (packet.Length < 5 + StoreItem.LeastLength)
            return;
        var item = StoreItem.Read(packet, 5, packet[4]);
        var storage = (Storage)packet[3];
        Log.Info($"[Inv] Movido a {(storage == Storage.Vault ? "baúl" : "inventario")} casilla {item.Slot}: {item.Name}");
        // A slot of -1 tells ConfirmEquip that this end of the move is not in the bag. Moving from
        // bag slot 20 to worn slot 3 passes (20, 3); from the vault to slot 3 it passes (-1, 3).
        int left = -1;
        // Only a matching request tells where the item came from. Without one the item is still
        // put down, but nothing is taken away.
        if (Answered(ItemErrand.Move, out var request, waiting => waiting.To == storage && waiting.ToSlot == item.Slot))
        {
            TakeAway(request.From, request.Slot);
            left = request.From == Storage.Bag ? request.Slot : -1;
        }
        PutDown(storage, item);
        WornItems.ConfirmEquip(left, storage == Storage.Bag ? item.Slot : -1);
    }

    public static void OnItemSold(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        // The answer names no slot, so the oldest waiting sale supplies it. It is taken off the
        // list on a refusal too, or the next answer would be matched to the wrong item.
        bool ok = packet[3] != 0, isKnown = Answered(ItemErrand.Sale, out var sale);
        if (!ok)
        {
            Status.Show("No se pudo vender ese ítem.");
            return;
        }
        if (isKnown)
            Hero.TakeItem(sale.Slot);
        // Bytes 4 to 7 hold the new total, not the proceeds. It is stored before the message,
        // which reads Hero.Money.
        Hero.HoldMoney(packet.U32LE(4));
        Status.Show(string.Create(Cultures.Player, $"Vendido. Zen: {Hero.Money:N0}"));
    }

    public static void OnPickupFailed(byte reason)
    {
        Status.Show(reason == MERGED ? "Recogido (se juntó con uno que ya tenías)." : "No se pudo recoger (inventario lleno o no es tuyo).");
        Hero.Figure?.ClearPickup();
        ManualPickup.OnFailed(reason);
        RynHelper.OnPickupFailed(reason);
    }

    /// <summary>Something of a stack was used up, or all of it.</summary>
    public static void OnItemSpent(int slot) => Answered(use => use.Item.Slot == slot && use.Kind is ItemUse.Use or ItemUse.None, out _);

    /// <summary>A jewel was spent.</summary>
    public static void OnImproved() => Answered(static use => use.Kind == ItemUse.Improve, out _);

    /// <summary>The server refuses a use; the same answer serves jewels.</summary>
    public static void OnUseFailed()
    {
        // Takes the oldest use that has waited no more than 5 s. One of kind None is used up
        // silently.
        if (!Answered(static _ => true, out var use) || use.Kind == ItemUse.None)
            return;
        if (use.Kind == ItemUse.Improve)
        {
            Jewels.OnJewelFailed();
            return;
        }
        string name = use.Item.Name;
        if (use.Kind == ItemUse.Use)
        {
            Status.Show($"No se pudo usar {name} ahora.");
            Log.Info("[Inv] Usar rechazado: " + name);
            return;
        }
        // Only Learn is left here. An empty reason means the client knows no obstacle, so the
        // message stays general.
        string reason = ItemOptions.WhyCannotLearn(use.Item);
        Status.Show(reason.Length == 0 ? $"No se pudo aprender {name}." : $"No puedes aprender {name}: {reason}.");
        Log.Info($"[Inv] Aprender rechazado: {name} ({reason})");
    }

    public static void OnSkillAdded(int skill)
    {
        // A skill that arrives with no Learn waiting is not announced.
        if (!Answered(static use => use.Kind == ItemUse.Learn, out _))
            return;
        string name = RynGameData.SkillName(skill);
        Status.Show($"¡Aprendiste {name}! Está en tu libro de skills.");
        Log.Info($"[Inv] Skill aprendido: {name} ({skill})");
    }

    /// <summary>What lies in the open vault or mix box; of a closed one nothing is kept.</summary>
    static bool IsOpenBox(Storage storage) =>
        Dealings.NpcWindow == Dealings.VAULT && storage == Storage.Vault || Dealings.NpcWindow == Dealings.CHAOS_MACHINE && storage == (Storage)MixRecipes.MixStorage;

    static void TakeAway(Storage storage, int slot)
    {
        // Own shop slots are part of Hero.Inventory, so both storages share this step; the shop
        // also has a price to forget.
        if (storage is Storage.Bag or Storage.OwnShop)
            Hero.TakeItem(slot);
        if (storage == Storage.OwnShop)
            PlayerShops.Prices.Remove(slot);
        else if (storage == Storage.Trade)
            Trade.Mine.Remove(slot);
        else if (IsOpenBox(storage))
            Dealings.StoreChanges += Dealings.StoreItems.RemoveAll(item => item.Slot == slot);
    }

    /// <summary>
    /// Whatever held the slot before is replaced. The box is a list and not keyed by slot, so the
    /// old entry is removed first, or two items would share one cell.
    /// </summary>
    static void PutDown(Storage storage, StoreItem item)
    {
        if (storage is Storage.Bag or Storage.OwnShop)
        {
            Hero.PutItem(item);
        }
        else if (storage == Storage.Trade)
        {
            Trade.Mine[item.Slot] = item;
        }
        else if (IsOpenBox(storage))
        {
            Dealings.StoreItems.RemoveAll(old => old.Slot == item.Slot);
            Dealings.StoreItems.Add(item);
            Dealings.StoreChanges++;
        }
        else if (MixRecipes.IsBox((int)storage))
        {
            // The item belongs to a mix box that is not the open one, so it is not stored.
            Dealings.EmptyForgottenBox();
        }
    }
}

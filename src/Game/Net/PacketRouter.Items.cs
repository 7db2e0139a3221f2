/*
 * Keeps GameHud's inventory, shop list and money in step with what the server reports, and tells
 * the player about gains and failures. Whole lists go through ReadItems, which replaces the
 * earlier contents item by item after a Clear; single changes write to one slot or go to a GameHud
 * callback that receives the result. Item sizes depend on the protocol, so the handlers check
 * lengths against LeastItem before they parse.
 */
using Orvane.Engine;

namespace Orvane;

// Inventory, shops, vault and the windows that NPCs open.
partial class PacketRouter
{
    /// <summary>
    /// NO_SLOT and MONEY are special values of the byte that otherwise holds a slot; VAULT is a
    /// storage number in HandleItemMoved.
    /// </summary>
    const int NO_SLOT = 0xFF, MONEY = 0xFE, VAULT = 2;

    /// <summary>
    /// The fewest bytes an item can take. It is asked anew each time because the dialect is fixed
    /// only at login.
    /// </summary>
    static int LeastItem => Protocol.Extended ? 5 : 12;

    /// <summary>
    /// A packet without a count byte leaves the old inventory in place. If a slot comes twice, the
    /// later item wins.
    /// </summary>
    static void HandleInventory(ReadOnlySpan<byte> packet, int countAt)
    {
        if (countAt >= packet.Length)
            return;
        GameHud.Inventory.Clear();
        ReadItems(packet, countAt, item => GameHud.Inventory[item.Slot] = item);
        Log.Info($"[Inv] {GameHud.Inventory.Count} ítem(s) en el inventario.");
        GameHud.ApplyRealLevelsToLocal();
    }

    /// <summary>A count, then slot and item one after the other. An item that the packet cuts ends the list.</summary>
    static void ReadItems(ReadOnlySpan<byte> packet, int countAt, Action<GameHud.StoreItem> add)
    {
        int at = countAt + 1;
        // Makes sure of the slot byte and the smallest item before ItemLen looks at the data. With
        // the count at 5 the first item needs 12 bytes in the extended protocol, otherwise 19; its
        // real length is checked afterwards.
        for (int i = 0; i < packet[countAt] && at + 1 + LeastItem <= packet.Length; i++)
        {
            byte slot = packet[at++];
            int length = ExtCodec.ItemLen(packet, at);
            if (at + length > packet.Length)
                return;
            add(GameHud.ParseItem(packet, at, slot));
            at += length;
        }
    }

    /// <summary>
    /// Three meanings share this packet: 4 bytes report a failed pickup, 8 bytes with the money
    /// mark carry the new total, and anything long enough is an item for the slot at offset 3.
    /// </summary>
    static void HandleItemAdded(ReadOnlySpan<byte> packet)
    {
        if (packet.Length == 4)
        {
            GameHud.OnPickupFailed(packet[3]);
            return;
        }
        if (packet.Length == 8 && packet[3] == MONEY)
        {
            TakeMoney(packet.I32BE(4));
            return;
        }
        if (packet.Length < 4 + LeastItem || packet[3] == NO_SLOT)
            return;

        var item = GameHud.ParseItem(packet, 4, packet[3]);
        GameHud.Inventory[item.Slot] = item;
        GameHud.ShowStatus("Recibido: " + NameOf(item));
        SocialUI.AddSystem(NameOf(item) + (item.Level >= 1 ? $" +{item.Level}" : "") + " obtenido");
    }

    /// <summary>
    /// Takes the new total, not the gain: from 1000 to 1500 reports 500. From 0 the gain is
    /// reported without the coin sound, and a lower or equal total is stored silently.
    /// </summary>
    static void TakeMoney(long now)
    {
        long before = GameHud.Money;
        GameHud.Money = now;
        if (before > 0 && now > before)
            RynAudio.Play(RynSoundTable.DROP_GOLD01, volume: 0.8f);
        if (now <= before)
            return;
        SocialUI.AddSystem($"{(now - before).ToString("N0", Cultures.Player)} Zen obtenido");
        EventUI.NoteZenGain(now - before);
    }

    static void HandleItemMoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        // Here 0xFF means that the move was refused. Otherwise this byte is the target storage,
        // followed by the slot and the item.
        if (packet[3] == 0xFF)
        {
            GameHud.OnMoveResult(false, 0, 0, default);
            return;
        }
        if (packet.Length < 5 + LeastItem)
            return;
        var item = GameHud.ParseItem(packet, 5, packet[4]);
        Log.Info($"[Inv] Movido a {(packet[3] == VAULT ? "baúl" : "inventario")} casilla {item.Slot}: {NameOf(item)}");
        GameHud.OnMoveResult(true, packet[3], packet[4], item);
    }

    static void HandleItemRemoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 4)
            GameHud.Inventory.Remove(packet[3]);
    }

    static void HandleItemDurability(ReadOnlySpan<byte> packet)
    {
        // The changed copy has to be written back to its slot; a slot without an item is ignored.
        if (packet.Length >= 5 && GameHud.Inventory.TryGetValue(packet[3], out var item))
            GameHud.Inventory[packet[3]] = item with { Durability = packet[4] };
    }

    static void HandleItemUpgraded(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5 + LeastItem)
            return;
        Log.Info($"[Joya] F3 14 recibido: casilla {packet[4]}, {packet.Length} bytes");
        GameHud.OnItemUpgraded(packet[4], GameHud.ParseItem(packet, 5, packet[4]));
    }

    /// <summary>
    /// Takes only the long form, while HandleItemBought turns that form away.
    /// </summary>
    static void HandleStoreItemList(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6 || !IsLong(packet))
            return;
        GameHud.StoreItems.Clear();
        // Items are appended in packet order, each keeping its own slot number.
        ReadItems(packet, 5, GameHud.StoreItems.Add);
        Log.Info($"[NPC] {GameHud.StoreItems.Count} ítem(s) en la ventana.");
    }

    static void HandleItemBought(ReadOnlySpan<byte> packet)
    {
        if (IsLong(packet))
            return;

        // A plain item of the extended protocol makes a packet of 9 bytes.
        if (packet.Length >= (Protocol.Extended ? 9 : 10))
        {
            var item = GameHud.ParseItem(packet, 4, packet[3]);
            GameHud.Inventory[item.Slot] = item;
            GameHud.ShowStatus($"Comprado: {NameOf(item)} (casilla {item.Slot}).");
            RynAudio.ItemPicked(item.Group, item.Number);
        }
        else if (packet.Length == 3 || packet.Length == 4 && packet[3] == NO_SLOT)
        {
            GameHud.ShowStatus("No se pudo comprar (zen o espacio insuficiente).");
        }
    }

    static void HandleItemSold(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 8)
            GameHud.OnSellResult(packet[3] != 0, packet.U32LE(4));
    }

    /// <summary>
    /// Sets both totals directly instead of through TakeMoney, so Zen taken out of the vault is not
    /// announced as a gain.
    /// </summary>
    static void HandleVaultMoney(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 12)
            return;
        GameHud.VaultMoney = packet.I32LE(4);
        GameHud.Money = packet.I32LE(8);
    }

    static string NameOf(GameHud.StoreItem item) => RynGameData.ItemName(item.Group, item.Number);
}

using Orvane.Engine;

namespace Orvane;

partial class Hero
{
    const int NO_SLOT = 0xFF, MONEY = 0xFE;

    /// <summary>What the hero wears and carries, by slot.</summary>
    public static Dictionary<int, StoreItem> Inventory { get; } = [];

    /// <summary>Grows whenever the inventory changes: what depends on it is worked out only then.</summary>
    public static int InventoryChanges { get; private set; } = 1;

    /// <summary>How many extensions of the bag are unlocked.</summary>
    public static int InventoryExtensions { get; private set; }

    /// <summary>The account's vault has its second half.</summary>
    public static bool VaultExtended { get; private set; }
    /// <summary>Which of the account's vaults is in use, from 1.</summary>
    public static int ActiveVault { get; private set; } = 1;

    internal static void UseVault(int vault) => ActiveVault = vault;

    public static void OnVaultExtended(bool isExtended) => VaultExtended = isExtended;

    public static void OnInventory(ReadOnlySpan<byte> packet, int countAt)
    {
        if (countAt >= packet.Length)
            return;
        Inventory.Clear();
        InventoryChanges++;
        StoreItem.ReadList(packet, countAt, static item => PutItem(item));
        Log.Info($"[Inv] {Inventory.Count} ítem(s) en el inventario.");
        WornItems.ApplyRealLevelsToLocal();
    }

    /// <summary>A thing or money was picked up, or could not be.</summary>
    public static void OnItemAdded(ReadOnlySpan<byte> packet)
    {
        if (packet.Length == 4)
        {
            BagItems.OnPickupFailed(packet[3]);
            return;
        }
        if (packet.Length == 8 && packet[3] == MONEY)
        {
            TakeMoney(packet.U32BE(4));
            return;
        }
        if (packet.Length < 4 + StoreItem.LeastLength || packet[3] == NO_SLOT)
            return;

        var item = StoreItem.Read(packet, 4, packet[3]);
        PutItem(item);
        Status.Show("Recibido: " + item.Name);
        Chat.AddSystem(item.Name + (item.Level >= 1 ? $" +{item.Level}" : "") + " obtenido");
    }

    public static void OnItemRemoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        TakeItem(packet[3]);
        BagItems.OnItemSpent(packet[3]);
    }

    public static void OnItemDurability(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5 || !Inventory.TryGetValue(packet[3], out var item))
            return;
        PutItem(item with { Durability = packet[4] });
        if (packet[4] < item.Durability)
            BagItems.OnItemSpent(packet[3]);
    }

    public static void OnItemBought(ReadOnlySpan<byte> packet)
    {
        if (packet[0] is 0xC2 or 0xC4)
            return;

        // A plain item of the extended protocol makes a packet of 9 bytes.
        if (packet.Length >= (Protocol.Extended ? 9 : 10))
        {
            var item = StoreItem.Read(packet, 4, packet[3]);
            PutItem(item);
            Status.Show($"Comprado: {item.Name} (casilla {item.Slot}).");
            RynAudio.ItemPicked(item.Group, item.Number);
        }
        else if (packet.Length == 3 || packet.Length == 4 && packet[3] == NO_SLOT)
        {
            Status.Show("No se pudo comprar (zen o espacio insuficiente).");
        }
    }

    /// <summary>The server's answer put it there.</summary>
    internal static void PutItem(in StoreItem item)
    {
        Inventory[item.Slot] = item;
        InventoryChanges++;
    }

    internal static void TakeItem(int slot)
    {
        Inventory.Remove(slot);
        InventoryChanges++;
    }

    internal static void HoldMoney(long now) => Money = now;

    public static void OnVaultMoney(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 12)
            return;
        VaultMoney = packet.U32LE(4);
        Money = packet.U32LE(8);
    }

    static void TakeMoney(long now)
    {
        long before = Money;
        Money = now;
        if (before > 0 && now > before)
            RynAudio.Play(RynSoundTable.DROP_GOLD01, volume: 0.8f);
        if (now <= before)
            return;
        Chat.AddSystem($"{(now - before).ToString("N0", Cultures.Player)} Zen obtenido");
        Matches.NoteZenGain(now - before);
    }

    static void ResetItems()
    {
        Inventory.Clear();
        InventoryChanges++;
        InventoryExtensions = 0;
        VaultExtended = false;
        ActiveVault = 1;
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The keys Q, W, E and R drink potions.</summary>
static class PotionKeys
{
    // Where the server's block has the kind and the level of each key.
    static readonly int[] kindAt = [21, 22, 23, 25], levelAt = [29, 28, 27, 26];

    /// <summary>What a key would drink, as long as the bag stays as it was then.</summary>
    static readonly (int Bag, int Kind, int Level, int Slot, int Count)[] found = new (int, int, int, int, int)[4];

    /// <summary>What they drink: numbers of group 14, -1 for none, and their level.</summary>
    public static int[] HotKeyType { get; } = [1, 4, -1, -1];
    public static int[] HotKeyLevel { get; } = [0, 0, 0, 0];
    public static readonly string[] HotKeyName = ["Q", "W", "E", "R"];

    public static void Use(int key)
    {
        if (SlotOf(key, out _) is >= 0 and var slot)
            BagItems.Use(slot);
        else
            Status.Show(HotKeyName[key] + ": no tienes esa poción.");
    }

    /// <summary>The bag slot from which a key drinks, -1 for none, and how many potions of its kind there are.</summary>
    public static int SlotOf(int key, out int count)
    {
        ref var known = ref found[key];
        if ((known.Bag, known.Kind, known.Level) != (Hero.InventoryChanges, HotKeyType[key], HotKeyLevel[key]))
        {
            var (slot, potions) = FindPotion(key);
            known = (Hero.InventoryChanges, HotKeyType[key], HotKeyLevel[key], slot, potions);
        }
        count = known.Count;
        return known.Slot;
    }

    /// <summary>The items that serve a key alike; the highest number is the best.</summary>
    internal static (int Best, int Least) HotKeyRange(int key) => HotKeyType[key] switch
    {
        (>= 7 and <= 10) or (>= 46 and <= 50) or 70 or 71 or (>= 78 and <= 82) or 85 or 86 or 94 or 133 => (HotKeyType[key], HotKeyType[key]),
        20 when HotKeyLevel[key] == 0 => (20, 20),
        >= 35 and <= 37 => (37, 35),
        >= 38 and <= 40 => (40, 38),
        >= 0 and <= 3 => (3, 0),
        >= 4 and <= 6 => (6, 4),
        _ => key switch { 0 => (3, 0), 1 => (6, 4), 2 => (8, 8), _ => (37, 35) },
    };

    /// <summary>The keys as the server keeps them for this character.</summary>
    public static void OnKeyConfiguration(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4 + SkillBar.KEY_BLOCK)
            return;
        var block = packet[4..];
        for (int key = 0; key < kindAt.Length; key++)
        {
            HotKeyType[key] = block[kindAt[key]] == 0xFF ? -1 : block[kindAt[key]];
            HotKeyLevel[key] = block[levelAt[key]];
        }
        SkillBar.ReadSkillKeys(packet);
        Log.Info($"[Inv] Atajos QWER: {string.Join(' ', HotKeyType)}");
    }

    public static byte[] DefaultKeyBlock()
    {
        var block = new byte[SkillBar.KEY_BLOCK];
        for (int key = 0; key < kindAt.Length; key++)
        {
            block[kindAt[key]] = (byte)HotKeyType[key];
            block[levelAt[key]] = (byte)HotKeyLevel[key];
        }
        return block;
    }

    /// <summary>Of the best kind the one that lies last. What is for sale in the own shop is not drunk.</summary>
    static (int Slot, int Count) FindPotion(int key)
    {
        var (best, least) = HotKeyRange(key);
        int count = 0;
        (int Number, int Slot) found = (-1, -1);
        foreach (var (slot, item) in Hero.Inventory)
        {
            if (slot is < BagItems.FirstBagSlot or >= BagItems.FirstShopSlot || item.Group != 14 || item.Number < least || item.Number > best
                || item.Number > 3 && item.Level != HotKeyLevel[key])
                continue;
            count += item.Number is 9 or 10 or 20 ? 1 : Math.Max(1, item.Durability);
            if ((item.Number, slot).CompareTo(found) > 0)
                found = (item.Number, slot);
        }
        return (found.Slot, count);
    }

    static void ForgetHeroHotKeys()
    {
        ((int[])[1, 4, -1, -1]).CopyTo(HotKeyType, 0);
        Array.Clear(HotKeyLevel);
        Array.Clear(found);
    }

    static void ResetHotKeys() => ForgetHeroHotKeys();
}

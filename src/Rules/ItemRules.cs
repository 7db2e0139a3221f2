namespace Orvane;

/// <summary>The game's rules for a program that keeps items: what they cost, and what they make together. Items are classic records of 12 bytes.</summary>
public static class ItemRules
{
    /// <summary>What a mix box makes, by the number of its recipe; 0 for nothing.</summary>
    public readonly record struct Mixture(int Recipe, int Percent, long Price);

    /// <summary>What an item's box shows: what it adds in a fight, and what it asks of whoever wears or learns it.</summary>
    public readonly record struct Worth(int Damage, int Defence, int Level, int Strength, int Agility, int Vitality, int Energy, int Command);

    /// <summary>The items' table, as its file holds it.</summary>
    public static void Load(byte[] itemTable) => RynGameData.Items.Use(itemTable);

    public static long BuyPrice(byte[] item) => ItemPrice.Buy(Read(item));
    public static long SellPrice(byte[] item) => ItemPrice.Sell(Read(item));

    public static Worth WorthOf(byte[] item)
    {
        var read = Read(item);
        var box = ItemOptions.Compute(ItemOptions.Read(read), ItemOptions.Get(read.Group, read.Number));
        return new((box.DamageMin + box.DamageMax) / 2, box.Defense, box.ReqLevel, box.ReqStr, box.ReqDex, box.ReqVit, box.ReqEne, box.ReqCha);
    }

    /// <summary>What it has when it is new or repaired.</summary>
    public static int MostDurability(byte[] item)
    {
        var read = Read(item);
        return ItemPrice.MaxDurability(read, RynGameData.Attr(read.Group, read.Number), read.Code);
    }

    /// <summary>The goblin's mixes go by the server's rules, all others by their recipes.</summary>
    public static Mixture Mix(int type, int npc, IEnumerable<byte[]> items)
    {
        MixRecipes.SetMixType(type, npc);
        var result = MixRecipes.Evaluate([.. items.Select((item, place) => StoreItem.ReadClassic(item, 0, (byte)place))]);
        int recipe = result.Server?.Num ?? (type > 2 ? result.Recipe?.Id : null) ?? 0;
        return new(recipe, result.Rate + result.Plus, result.Zen);
    }

    static StoreItem Read(byte[] item) => StoreItem.ReadClassic(item, 0, slot: 0);
}

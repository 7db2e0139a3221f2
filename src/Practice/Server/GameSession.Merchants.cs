namespace Orvane.Practice;

partial class GameSession
{
    const int SHOP = 0, VAULT = 2;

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

    void Talk(Character hero, byte[] message)
    {
        if (server.World.Creatures.Find(one => one.Id == message.U16BE(3) && !one.IsMonster) is not { } merchant)
            return;
        window = merchant.Type == Samples.VAULT_KEEPER ? VAULT : SHOP;
        Send(Packet.Short(4, 0x30).Byte(3, window.Value));
        var offered = window == VAULT ? account!.Vault : goods;
        byte[] records = [.. offered.SelectMany(pair => (byte[])[(byte)pair.Key, .. pair.Value.Encode(extended)])];
        Send(Packet.Long(6 + records.Length, 0x31).Byte(5, offered.Count).Block(6, records));
        if (window == VAULT)
            SendVaultMoney(hero);
    }

    void CloseWindow(Character hero, byte[] message) => window = null;

    /// <summary>Things cost what their group and level suggest; selling gives a third.</summary>
    static int Price(Item item) => 100 + 400 * item.Level + (item.Group < 12 ? 500 : 0);

    void Buy(Character hero, byte[] message)
    {
        int place = message.U8(3);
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

    void Sell(Character hero, byte[] message)
    {
        bool isSold = window == SHOP && hero.Items.Remove(message.U8(3), out var item) && (hero.Money += Price(item) / 3) > 0;
        Send(Packet.Short(8, 0x33).Byte(3, isSold ? 1 : 0).Bytes32LE(4, hero.Money));
    }

    /// <summary>0 brings money to the vault, 1 takes it out.</summary>
    void MoveVaultMoney(Character hero, byte[] message)
    {
        long amount = message.U32LE(4), toVault = message.U8(3) == 0 ? amount : -amount;
        if (window == VAULT && hero.Money >= toVault && account!.VaultMoney >= -toVault)
        {
            hero.Money -= toVault;
            account.VaultMoney += toVault;
        }
        SendVaultMoney(hero);
    }

    void SendVaultMoney(Character hero) =>
        Send(Packet.Short(12, 0x81).Byte(3, 1).Bytes32LE(4, account!.VaultMoney).Bytes32LE(8, hero.Money));

    void Repair(Character hero, byte[] message) { }

    void ChangeVault(Character hero, string text) { }
}

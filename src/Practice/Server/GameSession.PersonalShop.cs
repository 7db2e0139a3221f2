/*
 * Lets players sell things from the own-shop cells of their bag. The seller gives each slot a
 * price, then opens the shop under a title; a visitor's session remembers the seller's in visited,
 * and Purchase works on that. Prices are kept by slot, apart from the items, so both must be
 * removed together. The shop closes by request or when its last item is sold, and its guests are
 * then sent out.
 */
namespace Orvane.Practice;

/// <summary>Players who sell from their own bag.</summary>
partial class GameSession
{
    const int LEAST_LEVEL = 6, TITLE = 36;

    /// <summary>Whose shop this player looks into.</summary>
    GameSession? visited;

    void SetShopPrice(Character hero, byte[] message)
    {
        int slot = message.U8(4);
        uint price = message.U32LE(5);
        // The first condition that fails gives the answer, and 1 means success. A slot outside the
        // shop yields 2 even when the price is 0 as well. Prices cannot be changed while the shop
        // is open.
        int result = !Cells.Contains(Cells.OwnShop, slot) ? 2 : !hero.Items.ContainsKey(slot) ? 3 : price == 0 ? 4 : hero.IsShopOpen || IsRefused() ? 5 : hero.Level < LEAST_LEVEL ? 6 : 1;
        if (result == 1)
            hero.Prices[slot] = price;
        Send(Packet.Short(6, 0x3F, 0x01).Byte(4, result).Byte(5, slot));
    }

    void OpenOwnShop(Character hero, byte[] message)
    {
        var offered = hero.Items.Keys.Where(slot => Cells.Contains(Cells.OwnShop, slot)).ToArray();
        // Each offered slot needs a price, because VisitShop and Purchase look it up by index,
        // which throws for a missing key. The length is tested too, since All is true for an empty
        // array.
        bool isOpen = offered.Length > 0 && offered.All(hero.Prices.ContainsKey) && hero.Level >= LEAST_LEVEL && !IsRefused();
        if (isOpen)
            (hero.IsShopOpen, hero.ShopTitle) = (true, message.Text(4, 26));
        Send(Packet.Short(5, 0x3F, 0x02).Byte(4, isOpen ? 1 : 0));
        if (isOpen)
            Tell(_ => ShopSigns([this]));
    }

    /// <summary>The titles over the heads of those who sell.</summary>
    static Packet ShopSigns(GameSession[] sellers)
    {
        const int ENTRY = 2 + TITLE;
        var signs = Packet.Long(6 + ENTRY * sellers.Length, 0x3F, 0x00).Byte(5, sellers.Length);
        // An entry has 38 bytes, so the second seller's id is at 44 and the title at 46.
        for (int i = 0; i < sellers.Length; i++)
            signs.Bytes16BE(6 + ENTRY * i, sellers[i].id).Text(8 + ENTRY * i, sellers[i].Hero!.ShopTitle, TITLE);
        return signs;
    }

    void CloseOwnShop(Character hero, byte[] message) => CloseOwnShop(hero);

    void CloseOwnShop(Character hero)
    {
        if (!hero.IsShopOpen)
            return;
        hero.IsShopOpen = false;
        // Forgetting the seller makes a late purchase by a guest end with reason 3.
        foreach (var guest in server.Players.Where(player => player.visited == this))
        {
            guest.visited = null;
            guest.Send(Packet.Short(6, 0x3F, 0x12));
        }
        Tell(_ => Packet.Short(7, 0x3F, 0x03).Byte(4, 1).Bytes16BE(5, id), toSelf: true);
    }

    void VisitShop(Character hero, byte[] message)
    {
        var seller = PlayerNear(hero, message.U16BE(4));
        if (seller?.Hero is not { IsShopOpen: true } owner || trade is not null)
        {
            // The refusal is the bare head of the same packet, without the 1 at offset 5 and
            // without records.
            Send(Packet.Long(55, 0x3F, 0x05));
            return;
        }
        visited = seller;
        var items = owner.Items.Where(pair => Cells.Contains(Cells.OwnShop, pair.Key)).ToArray();
        byte[] records = [.. items.SelectMany(pair => ShopRecord(pair.Key, pair.Value, owner.Prices[pair.Key]))];
        Send(Packet.Long(55 + records.Length, 0x3F, 0x05).Byte(5, 1).Bytes16BE(6, seller.id)
            .Text(8, owner.Name, 10).Text(18, owner.ShopTitle, TITLE).Byte(54, items.Length).Block(55, records));
    }

    byte[] ShopRecord(int slot, Item item, uint price)
    {
        byte[] amount = BitConverter.GetBytes(price);
        // The wide layout puts the price before the slot and the item, the other one behind them.
        return extended ? [.. amount, 0, 0, 0, 0, (byte)slot, .. item.Encode(extended)] : [(byte)slot, .. item.Encode(extended), 0, 0, 0, .. amount];
    }

    void LeaveShop(Character hero, byte[] message) => visited = null;

    void BuyFromPlayer(Character hero, byte[] message)
    {
        int slot = message.U8(16), result = Purchase(hero, message.Text(6, 10), slot, out int place);
        Send(result == 1
            ? extended ? Packet.Short(8, 0x3F, 0x06).Byte(6, 1).Byte(7, slot) : Packet.Short(21, 0x3F, 0x06).Byte(4, 1).Byte(20, slot)
            : Packet.Short(5, 0x3F, 0x06).Byte(4, result));
        if (result != 1)
            return;
        Send(ItemAnswer(hero.Items[place], 0x22, (byte)place));
        SendMoney(hero);
    }

    /// <summary>1 when the item has changed hands, otherwise the reason.</summary>
    int Purchase(Character hero, string name, int slot, out int place)
    {
        place = NONE;
        // The second pattern cannot fail once the first has matched; it only gives the session a
        // name that is not null.
        if (visited?.Hero is not { IsShopOpen: true } owner || visited is not { } seller)
            return 3;
        if (!Cells.Contains(Cells.OwnShop, slot) || !owner.Items.TryGetValue(slot, out var item) || IsRefused())
            return 5;
        uint price = owner.Prices[slot];
        if (name != owner.Name)
            return 6;
        if (hero.Money < price)
            return 7;
        if (FindRoom(hero, item) is not { } room)
            return 8;

        // Nothing is changed before this point, so a refusal has nothing to undo. The price goes
        // with the item, or the next thing in that slot would inherit it.
        hero.Money -= price;
        owner.Money += price;
        owner.Items.Remove(slot);
        owner.Prices.Remove(slot);
        hero.Items[place = room] = item;
        seller.Send(Packet.Short(15, 0x3F, 0x08).Byte(4, slot).Text(5, hero.Name, 10));
        seller.SendMoney(owner);
        if (!owner.Items.Keys.Any(other => Cells.Contains(Cells.OwnShop, other)))
            seller.CloseOwnShop(owner);
        return 1;
    }
}

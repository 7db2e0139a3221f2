/*
 * Plays through shopping, wearing, storing, improving and trading against the practice server,
 * once in each protocol. Nearly every step is a request followed by game.Until, because the
 * client's bag, money and windows change only when the answer has come; a next request without
 * that wait would work on old data. Dealings holds the open window and its things, Hero the bag
 * and the money. Since the steps share one bag, slots such as 28 depend on what earlier steps
 * moved, and the order within a test can't be changed freely.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Client and practice server agree on all that one can do with things: bag and money are compared with what the server keeps.</summary>
public sealed class DayInTownTests
{
    /// <summary>
    /// CHAOS_BOX serves twice, as the number of the window and as that of the storage behind it;
    /// the other three are types of creatures.
    /// </summary>
    const int CHAOS_BOX = 3, MERCHANT = 253, MACHINE = 238, VAULT_KEEPER = 240;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_buys_wears_drinks_stores_and_sells(bool extended)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server, extended: extended);
        Assert.Equal(extended, Protocol.Extended);

        TalkTo(server, MERCHANT);
        game.Until(() => Dealings.StoreItems.Count > 0);
        long money = Hero.Money;
        BagItems.Buy(Dealings.StoreItems.Find(item => item.Group == 6));
        game.Until(() => Hero.Money < money);
        // Slots below 12 are what he wears, so this finds the new shield in the bag. Single also
        // demands that he has no second one there.
        var shield = Hero.Inventory.Values.Single(item => item.Slot >= 12 && (item.Group, item.Number) == (6, 0));
        BagItems.Sell(18);
        game.Until(() => !Hero.Inventory.ContainsKey(18));
        Dealings.CloseNpc();

        // A place that is taken refuses the shield; then it is worn.
        BagItems.RequestMove(shield, Storage.Bag, Storage.Bag, 1);
        game.Until(() => Status.Last == "No se puede mover ahí.");
        // Place 1 has to be emptied first, and the appearance then says -1 for no weapon.
        BagItems.RequestMove(Hero.Inventory[1], Storage.Bag, Storage.Bag, 140 + 8);
        game.Until(() => !Hero.Inventory.ContainsKey(1));
        Assert.Equal(-1, Hero.Appearance!.Value.Weapon1);
        BagItems.RequestMove(shield, Storage.Bag, Storage.Bag, 1);
        game.Until(() => Hero.Inventory.ContainsKey(1));
        // Appearance counts 512 numbers to a group: group 6, number 0 gives 3072.
        Assert.Equal(6 * 512, Hero.Appearance!.Value.Weapon1);

        int health = Hero.Hp;
        game.Do("server \"hurt 400\"");
        // The exact loss is awaited before drinking, so that the later rise can only be measured
        // from there.
        game.Until(() => Hero.Hp == health - 400);
        PotionKeys.SlotOf(0, out int count);
        PotionKeys.Use(0);
        game.Until(() => Hero.Hp > health - 400);
        PotionKeys.SlotOf(0, out int left);
        Assert.Equal(count - 1, left);

        TalkTo(server, VAULT_KEEPER);
        game.Until(() => Dealings.NpcWindow == 2);
        BagItems.RequestMove(Hero.Inventory[28], Storage.Bag, Storage.Vault, 60);
        game.Until(() => Dealings.StoreItems.Exists(item => item.Slot == 60));
        money = Hero.Money;
        // The money was noted before this wait; the next step may take exactly 1000 from it.
        game.Until(() => !Payment.IsUnderWay);
        Vaults.MoveVaultMoney(takesOut: false, "1000");
        game.Until(() => Hero.Money == money - 1000);
        Vaults.RequestVaultSwitch(2);
        game.Until(() => Status.Last == "Baúl 2/8");
        // The second vault must not show the thing; switching back proves that it stayed in the
        // first.
        Assert.DoesNotContain(Dealings.StoreItems, item => item.Slot == 60);
        game.Seconds(0.6);
        Vaults.RequestVaultSwitch(1);
        game.Until(() => Dealings.StoreItems.Exists(item => item.Slot == 60));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_improves_things_and_deals_with_another_player(bool extended)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server, extended: extended);
        // Must come before the jewel and the mix, as both are expected to succeed.
        game.Do("server \"luck on\"");
        int level = Hero.Inventory[28].Level;
        Jewels.TryApply(20, 28);
        game.Until(() => Hero.Inventory[28].Level == level + 1);
        Assert.StartsWith("¡Éxito!", Status.Last);

        TalkTo(server, MACHINE);
        game.Until(() => Dealings.NpcWindow == CHAOS_BOX);
        BagItems.RequestMove(Hero.Inventory[19], Storage.Bag, (Storage)CHAOS_BOX, 0);
        BagItems.RequestMove(Hero.Inventory[25], Storage.Bag, (Storage)CHAOS_BOX, 1);
        game.Until(() => Dealings.StoreItems.Count == 2);
        Mixing.Request(new(), -1);
        game.Until(() => Mixing.Result.StartsWith("Mezcla exitosa", StringComparison.Ordinal));
        // Two things went in and one comes out, so the count falls from 2 to 1.
        game.Until(() => Dealings.StoreItems.Count == 1);
        // Takes the first free cell from 12 to 75; a full bag would end the test here with an
        // exception.
        int slot = Enumerable.Range(12, 64).First(cell => !Hero.Inventory.ContainsKey(cell));
        BagItems.RequestMove(Dealings.StoreItems[0], (Storage)CHAOS_BOX, Storage.Bag, slot);
        game.Until(() => Dealings.StoreItems.Count == 0 && Hero.Inventory.ContainsKey(slot));
        Dealings.CloseNpc();

        var iria = Companion(server);
        long money = Hero.Money;
        Trade.Ask(iria);
        game.Until(() => Dealings.NpcWindow == Dealings.WinTrade);
        BagItems.RequestMove(Hero.Inventory[slot], Storage.Bag, Storage.Trade, 0);
        game.Until(() => Trade.Mine.Count == 1);
        Trade.SetMoney(1000);
        // Agreement waits until both sums are known and the lock is off. What the companion pays
        // is read now, while the trade is still open.
        game.Until(() => Trade.MyZen == 1000 && Trade.TheirZen > 1000 && !Trade.Locked);
        long paid = Trade.TheirZen;
        Trade.Agree(true);
        game.Until(() => Dealings.NpcWindow == -1);
        Assert.Equal("Comercio completado.", Status.Last);
        // He gives 1000 and gets more than that, so he ends richer than he began.
        game.Until(() => Hero.Money == money - 1000 + paid);

        PlayerShops.View(iria);
        game.Until(() => PlayerShops.OtherItems.Count > 0);
        Assert.Equal((Samples.ForSale[0].Price, true), (PlayerShops.OtherPrices[204], PlayerShops.Signs.ContainsKey((ushort)iria.ServerId)));
        PlayerShops.Buy(204);
        game.Until(() => !PlayerShops.OtherItems.ContainsKey(204));
        Dealings.CloseNpc();

        BagItems.RequestMove(Hero.Inventory[28], Storage.Bag, Storage.OwnShop, 204);
        // The things in his own shop stay in the same inventory, from slot 204 on, and the price
        // is confirmed before the shop opens.
        game.Until(() => Hero.Inventory.ContainsKey(204));
        PlayerShops.SetPrice(204, 777);
        game.Until(() => PlayerShops.Prices.GetValueOrDefault(204) == 777);
        PlayerShops.Open();
        game.Until(() => PlayerShops.MyShopOpen);
        game.Seconds(0.6);
        PlayerShops.Close();
        game.Until(() => !PlayerShops.MyShopOpen);
    }

    /// <summary>Without models nobody stands in the client's world.</summary>
    static void TalkTo(PracticeServer server, int type)
    {
        int id = server.World.Creatures.Find(one => one.Type == type)!.Id;
        // The client is told the type before the request leaves, so that it knows whom the answer
        // is about. The id goes out high byte first.
        Dealings.OnTalk(type);
        NetworkManager.Instance!.Send([0xC3, 0x05, 0x30, (byte)(id >> 8), (byte)id]);
    }

    /// <summary>
    /// Trade and shop need a figure on the client's side, so one is made with the id of the
    /// companion's session on the server.
    /// </summary>
    static NetEntity Companion(PracticeServer server)
    {
        var companion = new SceneObject("Iria").Add<NetEntity>();
        (companion.ServerId, companion.DisplayName) = (server.Companion.Session.Id, "Iria");
        return companion;
    }
}

using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Client and practice server agree on all that one can do with things: bag and money are compared with what the server keeps.</summary>
public sealed class DayInTownTests
{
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
        game.Until(() => GameHud.StoreItems.Count > 0);
        long money = Hero.Money;
        GameHud.BuyItem(GameHud.StoreItems.Find(item => item.Group == 6));
        game.Until(() => Hero.Money < money);
        var shield = Hero.Inventory.Values.Single(item => item.Slot >= 12 && (item.Group, item.Number) == (6, 0));
        GameHud.SellItem(18);
        game.Until(() => !Hero.Inventory.ContainsKey(18));
        GameHud.CloseNpc();

        // A place that is taken refuses the shield; then it is worn.
        GameHud.RequestMove(shield, Storage.Bag, Storage.Bag, 1);
        game.Until(() => GameHud.StatusMessage == "No se puede mover ahí.");
        GameHud.RequestMove(Hero.Inventory[1], Storage.Bag, Storage.Bag, 140 + 8);
        game.Until(() => !Hero.Inventory.ContainsKey(1));
        Assert.Equal(-1, GameStateManager.LocalAppearance!.Value.Weapon1);
        GameHud.RequestMove(shield, Storage.Bag, Storage.Bag, 1);
        game.Until(() => Hero.Inventory.ContainsKey(1));
        Assert.Equal(6 * 512, GameStateManager.LocalAppearance!.Value.Weapon1);

        int health = Hero.Hp;
        game.Do("server \"hurt 400\"");
        game.Until(() => Hero.Hp == health - 400);
        GameHud.HotKeySlot(0, out int count);
        GameHud.UseHotKey(0);
        game.Until(() => Hero.Hp > health - 400);
        GameHud.HotKeySlot(0, out int left);
        Assert.Equal(count - 1, left);

        TalkTo(server, VAULT_KEEPER);
        game.Until(() => GameHud.NpcWindow == 2);
        GameHud.RequestMove(Hero.Inventory[28], Storage.Bag, Storage.Vault, 60);
        game.Until(() => GameHud.StoreItems.Exists(item => item.Slot == 60));
        money = Hero.Money;
        GameHud.MoveVaultMoney(takesOut: false, "1000");
        game.Until(() => Hero.Money == money - 1000);
        GameHud.RequestVaultSwitch(2);
        game.Until(() => GameHud.StatusMessage == "Baúl 2/8");
        Assert.DoesNotContain(GameHud.StoreItems, item => item.Slot == 60);
        game.Seconds(0.6);
        GameHud.RequestVaultSwitch(1);
        game.Until(() => GameHud.StoreItems.Exists(item => item.Slot == 60));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_improves_things_and_deals_with_another_player(bool extended)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server, extended: extended);
        game.Do("server \"luck on\"");
        int level = Hero.Inventory[28].Level;
        GameHud.TryApplyJewel(20, 28);
        game.Until(() => Hero.Inventory[28].Level == level + 1);
        Assert.StartsWith("¡Éxito!", GameHud.StatusMessage);

        TalkTo(server, MACHINE);
        game.Until(() => GameHud.NpcWindow == CHAOS_BOX);
        GameHud.RequestMove(Hero.Inventory[19], Storage.Bag, (Storage)CHAOS_BOX, 0);
        GameHud.RequestMove(Hero.Inventory[25], Storage.Bag, (Storage)CHAOS_BOX, 1);
        game.Until(() => GameHud.StoreItems.Count == 2);
        GameHud.RequestMix(new(), -1);
        game.Until(() => GameHud.ChaosResult.StartsWith("Mezcla exitosa", StringComparison.Ordinal));
        game.Until(() => GameHud.StoreItems.Count == 1);
        int slot = Enumerable.Range(12, 64).First(cell => !Hero.Inventory.ContainsKey(cell));
        GameHud.RequestMove(GameHud.StoreItems[0], (Storage)CHAOS_BOX, Storage.Bag, slot);
        game.Until(() => GameHud.StoreItems.Count == 0 && Hero.Inventory.ContainsKey(slot));
        GameHud.CloseNpc();

        var iria = Companion(server);
        long money = Hero.Money;
        TradeUI.Ask(iria);
        game.Until(() => GameHud.NpcWindow == GameHud.WinTrade && TradeUI.Theirs.Count > 0 && TradeUI.TheirZen > 0);
        GameHud.RequestMove(Hero.Inventory[slot], Storage.Bag, Storage.Trade, 0);
        game.Until(() => TradeUI.Mine.Count == 1);
        TradeUI.SetMoney(1000);
        game.Until(() => TradeUI.MyZen == 1000 && !TradeUI.Locked);
        TradeUI.Agree(true);
        game.Until(() => GameHud.NpcWindow == -1);
        Assert.Equal("Comercio completado.", GameHud.StatusMessage);
        game.Until(() => Hero.Money == money - 1000 + 50_000);

        ShopUI.View(iria);
        game.Until(() => ShopUI.OtherItems.Count > 0);
        Assert.Equal((5000u, true), (ShopUI.OtherPrices[204], ShopUI.Signs.ContainsKey((ushort)iria.ServerId)));
        ShopUI.Buy(204);
        game.Until(() => !ShopUI.OtherItems.ContainsKey(204));
        GameHud.CloseNpc();

        GameHud.RequestMove(Hero.Inventory[28], Storage.Bag, Storage.OwnShop, 204);
        game.Until(() => Hero.Inventory.ContainsKey(204));
        ShopUI.SetPrice(204, 777);
        game.Until(() => ShopUI.Prices.GetValueOrDefault(204) == 777);
        ShopUI.Open();
        game.Until(() => ShopUI.MyShopOpen);
        ShopUI.Close();
        game.Until(() => !ShopUI.MyShopOpen);
    }

    /// <summary>Without models nobody stands in the client's world.</summary>
    static void TalkTo(PracticeServer server, int type)
    {
        int id = server.World.Creatures.Find(one => one.Type == type)!.Id;
        GameHud.OnTalk(type);
        NetworkManager.Instance!.Send([0xC3, 0x05, 0x30, (byte)(id >> 8), (byte)id]);
    }

    static NetEntity Companion(PracticeServer server)
    {
        var companion = new SceneObject("Iria").Add<NetEntity>();
        (companion.ServerId, companion.DisplayName) = (server.Companion.Session.Id, "Iria");
        return companion;
    }
}

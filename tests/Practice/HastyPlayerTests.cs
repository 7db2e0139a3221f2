/*
 * Plays Bruno's game against a practice server and checks that hasty, repeated requests count as
 * often as they should. The constructor readies his belongings on the server before the game
 * enters the world with him. A test then tells the server how late to answer and keeps the same
 * number in late, because Settle and Press wait by it. Most deeds are done twice, and what the
 * server then holds is compared with the expected change and with what the game shows.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Somebody who presses everything twice and waits for nothing, on lines that answer at once or seconds later.</summary>
public sealed class HastyPlayerTests : IDisposable
{
    const int MERCHANT = 253, SMITH = 251, MACHINE = 238, VAULT_KEEPER = 240, JEWEL_PACKER = 256, COIN_COLLECTOR = 478, SHOP = 204;
    const Storage BOX = (Storage)3;

    readonly PracticeServer server = new();
    readonly RunningGame game;
    readonly Account account;
    readonly Character hero;
    /// <summary>
    /// Seconds by which answers are delayed. It must equal the number in the server's late command,
    /// or Settle returns too early.
    /// </summary>
    double late;

    public HastyPlayerTests()
    {
        account = server.Accounts.Enter("orvane", "orvane")!;
        hero = server.Accounts.Find("Bruno")!;
        // With 25 coins a second exchange of 10 could be paid too, so a doubled one would show as
        // -20.
        hero.Coins = 25;
        // The shield that is bought first is sold from slot 32, which must be free for it.
        hero.Items.Remove(32);
        hero.Items.Remove(34);
        hero.Items[170] = new(14, 10, Durability: 5);
        game = RunningGame.InWorld("Bruno", server);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(0.4)]
    [InlineData(1.5)]
    [InlineData(3)]
    public void Each_thing_is_paid_once_and_the_screen_shows_what_the_server_knows(double seconds)
    {
        late = seconds;
        game.Do("server \"luck on\"");
        game.Do($"server \"late {late}\"");
        var iria = Figures.Find((ushort)server.Companion.Session.Id)!;
        (string Deed, Action Do, string Change)[] deeds =
        [
            // what he does, how, and all that it may change
            ("buys a shield", () => { TalkTo(MERCHANT); Press("Item 6/0"); }, "+1 6/0, -110 zen"),
            ("sells it", () => Twice(() => BagItems.Sell(32)), "-1 6/0, +37 zen"),
            ("stores money", () => { TalkTo(VAULT_KEEPER); Press("+Zen"); game.Do("type \"1000\""); Press("yes"); }, "+1000 stored zen, -1000 zen"),
            ("stores a sword", () => Move(28, Storage.Bag, Storage.Vault, 20), "-1 0/4+2, +1 stored 0/4+2"),
            ("exchanges coins", () => { TalkTo(COIN_COLLECTOR); Press("Canjear 10 Lucky Coins"); Settle(); Press("ok"); Press("Salir"); }, "+1 14/13, -10 coins"),
            ("blesses a mail", () => { Twice(() => Jewels.StartJewelPick(20)); Press("Item 8/6"); }, "-1 14/13, -1 8/6+5, +1 8/6+6"),
            ("risks another jewel", () => { Jewels.StartJewelPick(18); Press("Item 8/6"); Press("Aplicar"); }, "-1 14/14, -1 8/6+6, +1 8/6+7"),
            ("mixes", () => { TalkTo(MACHINE); Move(93, Storage.Bag, BOX, 0); TalkTo(VAULT_KEEPER); PressMix(); Press("yes"); }, "-1 14/13, +10 14/7, -100000 zen"),
            ("takes what came out", () => Move(0, BOX, Storage.Bag, 93), ""),
            ("packs jewels", () => { TalkTo(JEWEL_PACKER); Press("10"); Settle(); HudWindows.Now.JewelPack.Close(); }, "+1 12/30, -10 14/13, -500000 zen"),
            ("trades", () => { Twice(() => Trade.Ask(iria)); Settle(); Twice(() => Trade.SetMoney(100_000)); game.Until(() => Trade.TheirZen > 0 && !Trade.Locked); Press("OK"); game.Seconds(1); }, "+1 14/13, -90000 zen"),
            ("buys from a player", () => { Twice(() => PlayerShops.View(iria)); Settle(); Press("Item 13/8"); }, "+1 13/8, -2500000 zen"),
            ("sells to a player", () => { FillShop(31, price: 777); Press("Abrir tienda"); Settle(); Twice(() => server.Run("buy")); }, "-1 0/7+7, +777 zen"),
            ("buys VIP time", () => { HudWindows.Now.Vip.Toggle(); Settle(); Press("Buy"); Press("OK"); }, "-2000 credits"),
            ("travels", () => Twice(() => WarpPlaces.Go(new(5, "Bosque", 10, 0))), "+7 map, -5000 zen"),
            ("comes back", () => Twice(() => BagItems.Use(170)), "-1 14/10, -7 map"),
        ];
        // The order matters, since deeds build on one another: the mail goes from +5 to +6 to +7,
        // and the mixture is taken out after it is made. Taking it out expects no change, because
        // it was counted while still in the box.
        foreach (var (deed, act, change) in deeds)
        {
            var before = Owned();
            act();
            Settle();
            Assert.Equal($"{deed}: {change}", $"{deed}: {Belongings.Difference(before, Owned())}");
            Assert.Equal($"{deed}: {AsKnown()}", $"{deed}: {AsShown()}");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    [InlineData(0.25)]
    public void Ten_quick_double_clicks_buy_ten_potions_and_ten_presses_register_ten_coins(double seconds)
    {
        late = seconds;
        game.Do($"server \"late {late}\"");
        hero.Items[174] = new(14, 100, Durability: 20);
        TalkTo(MERCHANT);
        int before = hero.Items.Count, coins = hero.Coins;
        Quickly("Item 14/10", clicks: 2);
        Assert.Equal(before + 10, hero.Items.Count);

        TalkTo(COIN_COLLECTOR);
        Quickly("Registrar Lucky Coin", clicks: 1);
        Assert.Equal(coins + 10, hero.Coins);

        // With clicks 2, i runs to 19 and the remainder is 0, 1, 0, 1, so pauses of 0.09 s and
        // 0.27 s take turns. With clicks 1 the remainder stays 0 and each pause is the long one.
        void Quickly(string what, int clicks)
        {
            game.Seconds(0.6);
            var place = Walkthrough.PlaceOf(what, 1);
            for (int i = 0; i < 10 * clicks; i++)
            {
                game.Click(place);
                // Some 0.12 s between two clicks that belong together, then 0.3 s.
                game.Seconds(i % clicks == clicks - 1 ? 0.27 : 0.09);
            }
            Settle();
        }
    }

    [Fact]
    public void Whoever_turns_to_another_merchant_buys_nothing_from_the_first()
    {
        game.Do("server \"late 2\"");
        late = 2;
        TalkTo(MERCHANT);
        var potion = Dealings.StoreItems[0];
        // There is no Settle after this: the smith's answer is still on its way, and in that gap
        // the first shop must already be closed.
        SpeakTo(SMITH);
        game.Frames(2);
        Assert.Equal(-1, Dealings.NpcWindow);
        Settle();
        Assert.Equal((0, false), (Dealings.NpcWindow, Dealings.StoreItems[0].IsSameAs(potion)));
    }

    [Fact]
    public void The_dead_don_t_travel()
    {
        long money = hero.Money;
        game.Do("server \"hurt 9999999\"");
        game.Until(() => Hero.Figure!.IsDead);
        Assert.False(WarpPlaces.Go(new(5, "Bosque", 10, 0)));
        // The game itself has just refused, so the same journey, to place 5, goes out as bare
        // bytes past that check. The server must refuse it as well.
        NetworkManager.Instance!.Send(Convert.FromHexString("C10A8E02000000000500"));
        game.Until(() => !Hero.Figure!.IsDead);
        // The journey would have cost 5000 zen and led to map 7, as among the deeds above.
        Assert.Equal((money, 0), (hero.Money, hero.Map));
    }

    /// <summary>All answers have come, and a press no longer counts for the last one.</summary>
    void Settle() => game.Seconds(late + 0.7);

    /// <summary>
    /// Three frames lie between the two, so on a slow line the second goes out before the first is
    /// answered.
    /// </summary>
    void Twice(Action act)
    {
        act();
        game.Frames(3);
        act();
    }

    /// <summary>Some buttons are pictures, and have a mark.</summary>
    void Press(string button) => Press(() => Marks.Find(button) is { } mark ? new(mark.Centre.X, mark.Centre.Y) : game.Shows(button) ? Walkthrough.PlaceOf(button, 1) : null);

    /// <summary>
    /// The button is given as a point in the window's own coordinates and turned into a place on
    /// the screen; no width means no button.
    /// </summary>
    void PressMix() => Press(() => HudWindows.Now.Deal.ToScreen(new(95, 338, 1, 1)) is { Width: > 0 } place ? new(place.X, place.Y) : null);

    /// <summary>Twice when he has read what is there, and then again and again until the answer must have come.</summary>
    void Press(Func<GuiPoint?> find)
    {
        game.Seconds(0.6);
        var place = find()!.Value;
        game.Click(place);
        game.Click(place);
        // Clicks about every 0.3 s while late lasts, some five times for 1.5 s and not at all for
        // 0. The button is sought anew each time, since an answer may have taken it away.
        for (double end = Clock.RealNow + late; Clock.RealNow < end; game.Seconds(0.3))
        {
            if (find() is { } again)
                game.Click(again);
        }
    }

    void TalkTo(int type)
    {
        SpeakTo(type);
        Settle();
    }

    void SpeakTo(int type)
    {
        var person = Figures.Find((ushort)server.World.Creatures.Find(one => one.Type == type)!.Id)!;
        person.PlaceAt(Hero.Figure!.TileX + 1, Hero.Figure.TileY);
        Twice(() => Hero.Figure.Talk(person));
    }

    void Move(int slot, Storage from, Storage to, int toSlot)
    {
        // Anything outside the bag is sought in StoreItems, so its window must be open. Both
        // requests name the item found here, even if the first has moved it.
        var item = from == Storage.Bag ? Hero.Inventory[slot] : Dealings.StoreItems.Find(one => one.Slot == slot);
        Twice(() => BagItems.RequestMove(item, from, to, toSlot));
    }

    void FillShop(int slot, uint price)
    {
        PlayerShops.ToggleMyShop();
        Move(slot, Storage.Bag, Storage.OwnShop, SHOP);
        Settle();
        Twice(() => PlayerShops.SetPrice(SHOP, price));
        Settle();
    }

    /// <summary>
    /// The map joins the amounts, so going from map 0 to 7 reads as +7 map.
    /// </summary>
    Dictionary<string, long> Owned() => new(Belongings.Of(server, hero, stored: "stored ")) { ["map"] = hero.Map };

    /// <summary>Bag, money and shop, and what lies in the open vault or mix box.</summary>
    string AsKnown() => Describe(hero.Items.Select(pair => (pair.Key, pair.Value.Group, pair.Value.Number, pair.Value.Level, pair.Value.Durability)), hero.Money, hero.Prices, hero.IsShopOpen,
        Dealings.NpcWindow == Dealings.VAULT ? account.Vault.Items.Values.Select(item => item.Number) : server.FindPlayer("Bruno")!.Held.Select(item => item.Number));

    /// <summary>
    /// Sorting by slot and casting to int let this text match the server's letter by letter. With
    /// neither vault nor machine open the store part is empty, so the server's Held must be empty
    /// then too.
    /// </summary>
    static string AsShown() => Describe(Hero.Inventory.OrderBy(pair => pair.Key).Select(pair => (pair.Key, (int)pair.Value.Group, (int)pair.Value.Number, (int)pair.Value.Level, (int)pair.Value.Durability)), Hero.Money, PlayerShops.Prices, PlayerShops.MyShopOpen,
        Dealings.NpcWindow is Dealings.VAULT or Dealings.CHAOS_MACHINE ? Dealings.StoreItems.OrderBy(item => item.Slot).Select(item => (int)item.Number) : []);

    static string Describe(IEnumerable<(int, int, int, int, int)> bag, long money, Dictionary<int, uint> prices, bool isOpen, IEnumerable<int> store) =>
        $"{string.Join(' ', bag)} | {money} | {string.Join(' ', prices)} {isOpen} | {string.Join(' ', store)}";
}

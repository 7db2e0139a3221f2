/*
 * Tests the dealings in which items or money change hands, mostly from the client's side alone.
 * QuietServer lets a test speak as the server: Says delivers a message in hexadecimal, and Heard
 * gives what the client has sent since it was last called. Many tests therefore call Heard just to
 * drop what came before the step that matters. Dealings holds the one window that is open, as
 * NpcWindow, with -1 for none, and the tests check that late or unasked messages don't spoil it.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Vault, mix box, trade and personal shops.</summary>
public sealed class DealTests
{
    /// <summary>
    /// The sword is item 3 of group 0 in twelve bytes; the name is padded with zeros to ten.
    /// Lengths in the messages count on both: C1 11 24 03 00 and a sword make 17 bytes, or 0x11.
    /// </summary>
    const string SWORD = "03 00 14 00 00 00 00 FF FF FF FF FF", ANA = "41 6E 61 00 00 00 00 00 00 00";

    [Fact]
    public void A_filled_mix_box_stays_open_and_keeps_other_windows_away()
    {
        using var server = new QuietServer();
        server.Says("C3 04 30 03");
        Assert.Equal(["C104BD09"], server.Heard());
        BagItems.RequestMove(QuietServer.Give(12, 0, 3), Storage.Bag, (Storage)MixRecipes.MixStorage, 0);
        server.Says("C1 11 24 03 00 " + SWORD);
        Assert.Single(Dealings.StoreItems);
        server.Heard();

        // Neither call may send anything or close the box while the sword lies in it. The trade
        // that then begins is called off with C1033D, the only message heard.
        Dealings.CloseNpcOnMove();
        Dealings.CloseNpc();
        server.Says("C1 10 37 01 " + ANA + " 00 32");
        Assert.Equal((3, "Saca los ítems de la Chaos Machine antes de cerrarla."), (Dealings.NpcWindow, Status.Last));
        Assert.Equal(["C1033D"], server.Heard());

        // Nor does a merchant's window open over it, and his goods don't lie in it; nor does somebody's task close it.
        server.Says("C3 04 30 00");
        // This list puts a sword into slot 5. The box must go on showing slot 0 only.
        server.Says("C2 00 13 31 00 01 05 " + SWORD);
        Assert.Equal([0], Dealings.StoreItems.Select(item => (int)item.Slot));
        server.Says("C1 05 A1 00 01");
        server.Says("C1 0C F6 0A 01 00 01 00 01 00 01 00");
        Assert.Equal((3, 1), (Dealings.NpcWindow, Dealings.StoreItems.Count));

        BagItems.RequestMove(Dealings.StoreItems[0], (Storage)3, Storage.Bag, 12);
        // Storage 0 is the bag and 0C its slot 12. Only with this answer is the box empty, and
        // then the same call that was refused above closes it, and the bag with it.
        server.Says("C1 11 24 00 0C " + SWORD);
        Assert.Empty(Dealings.StoreItems);
        server.Heard();
        Assert.True(HudWindows.Now.Bag.IsOpen);
        Dealings.CloseNpcOnMove();
        Assert.Equal((-1, false), (Dealings.NpcWindow, HudWindows.Now.Bag.IsOpen));
        Assert.Equal(["C10387"], server.Heard());
    }

    [Fact]
    public void What_is_still_on_its_way_counts()
    {
        using var server = new QuietServer();
        server.Says("C3 04 30 03");
        BagItems.RequestMove(QuietServer.Give(12, 0, 3), Storage.Bag, (Storage)MixRecipes.MixStorage, 0);
        server.Heard();
        // The move has no answer yet, so the box may be neither closed, left by a journey nor
        // mixed: the sword might be in it already.
        Dealings.CloseNpc();
        Assert.False(WarpPlaces.Go(new(1, "Prado", 1, 0)));
        Mixing.Request(new(), -1);
        Assert.Equal((3, "Espera: un ítem todavía se está moviendo."), (Dealings.NpcWindow, Status.Last));
        Assert.Empty(server.Heard());

        // The server had opened the vault before it read of the sword.
        server.Says("C3 04 30 02");
        server.Says("C2 00 13 31 00 01 05 " + SWORD);
        // FF refuses the move. The sword stays in the bag, and the vault keeps only the one from
        // its own list.
        server.Says("C3 05 24 FF 00");
        Assert.Equal((Dealings.VAULT, 1, 1), (Dealings.NpcWindow, Dealings.StoreItems.Count, Hero.Inventory.Count));
    }

    [Fact]
    public void What_arrives_in_a_box_that_is_no_longer_shown_is_asked_back()
    {
        using var server = new QuietServer();
        server.Says("C3 04 30 03");
        BagItems.RequestMove(QuietServer.Give(12, 0, 3), Storage.Bag, (Storage)MixRecipes.MixStorage, 0);
        server.Says("C3 04 30 09");
        server.Heard();
        // The move succeeds after another window has taken the box's place. The client answers
        // with the message that closes a box, as at the end of the first test.
        server.Says("C1 11 24 03 00 " + SWORD);
        Assert.Equal(["C10387"], server.Heard());
    }

    [Fact]
    public void A_window_may_open_by_the_servers_own_will_and_takes_the_last_ones_place()
    {
        using var server = new QuietServer();
        server.Says("C3 04 30 02");
        Assert.Equal(Dealings.VAULT, Dealings.NpcWindow);
        server.Says("C3 04 30 09");
        Assert.Equal((-1, true), (Dealings.NpcWindow, HudWindows.Now.JewelPack.IsOpen));
    }

    /// <summary>
    /// The item follows only when the message is long enough for it. Its level is in the second
    /// byte from bit 3 up: 38 is 7 * 8, hence +7. E0 holds group 14 in its upper half, and there
    /// the level 3 of 18 isn't shown. An unknown code is shown as its number.
    /// </summary>
    [Theory]
    // answer, text
    [InlineData("C1 04 86 00", "La mezcla falló.")]
    [InlineData("C1 04 86 01", "Mezcla exitosa.")]
    [InlineData("C1 10 86 01 03 38 14 00 00 00 00 FF FF FF FF FF", "Mezcla exitosa: Item 0/3 +7")]
    [InlineData("C1 10 86 01 0D 18 01 00 00 E0 00 FF FF FF FF FF", "Mezcla exitosa: Item 14/13")]
    [InlineData("C1 04 86 05", "Resultado 5.")]
    public void The_player_reads_what_a_mix_came_to(string answer, string text)
    {
        using var server = new QuietServer();
        server.Says(answer);
        Assert.Equal((text, text), (Mixing.Result, Status.Last));
    }

    [Fact]
    public void A_mix_is_sent_only_when_it_can_succeed()
    {
        using var server = new QuietServer();
        // Each step removes one obstacle, so that the next one is named: no recipe, too little
        // money, too low a level.
        var box = new MixRecipes.Result();
        Assert.Equal("You are lack of Combining items.", MixRecipes.CheckBeforeMix(box));
        box.Recipe = MixRecipes.Bmd[0];
        box.Zen = 5;
        Assert.Equal("Not enough Zen to combine items.", MixRecipes.CheckBeforeMix(box));
        Hero.HoldMoney(5);
        Assert.StartsWith("from above the level", MixRecipes.CheckBeforeMix(box));
        ToldHero.Is(400);
        Assert.Equal("El servidor no acepta esta combinación.", MixRecipes.CheckBeforeMix(box));
        // Fills all 64 cells of the bag, 12 to 75. The text changes although the server still
        // refuses the recipe, so room is checked before that.
        for (int slot = 12; slot < 76; slot++)
            QuietServer.Give(slot, 0, 3);
        Assert.Equal("Combine items after organizing your inventory.", MixRecipes.CheckBeforeMix(box));
        // One free cell holds an item of 1 by 1, but none of 1 by 2.
        Hero.TakeItem(20);
        Assert.Equal((true, false), (MixRecipes.InventoryHasRoom(1, 1), MixRecipes.InventoryHasRoom(1, 2)));

        Mixing.Open(12, 453);
        server.Heard();
        Assert.False(Mixing.MayMix(box, -1));
        Assert.Equal("Elige la ranura (socket) donde montar la esfera.", Mixing.Result);
        Assert.True(Mixing.MayMix(box, 2));
        Mixing.Request(box, 2);
        // Sends nothing, as the first request has no answer yet. 2C is 44, and 02 the chosen
        // socket.
        Mixing.Request(box, 2);
        Assert.Equal(["C105862C02"], server.Heard());
        // The last five bytes are the sockets: 254 is an empty one, 255 none at all and 7 a filled
        // one. So 0 and 3 can take a sphere, and only 1 can give one back.
        var socketed = StoreItem.ReadClassic([3, 0, 20, 0, 0, 0, 0, 254, 7, 255, 254, 255], 0, 0);
        Assert.Equal([0, 3], MixRecipes.SocketChoices([socketed], attach: true));
        Assert.Equal([1], MixRecipes.SocketChoices([socketed], attach: false));
    }

    [Fact]
    public void The_vault_changes_and_takes_money()
    {
        using var server = new QuietServer();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno" });
        server.Says("C3 04 30 02");
        // There is no vault 0: the number wraps round to 8, and the chat line "/baul 8" is sent
        // under the hero's name.
        Vaults.RequestVaultSwitch(0);
        Assert.Equal(["C1" + "15" + "00" + "4272756E6F0000000000" + "2F6261756C2038" + "00"], server.Heard());
        Assert.Equal(8, Hero.ActiveVault);
        // None of these texts confirms a choice, so the vault stays 8.
        foreach (string text in (string[])["Baúl 3", "Baúl 3/9", "Baúl 9/8", "Baúl 3 vacío"])
            Vaults.OnVaultMessage(text);
        Assert.Equal(8, Hero.ActiveVault);
        Vaults.OnVaultMessage("Baúl 3 elegido.");
        Assert.Equal(3, Hero.ActiveVault);

        server.Says("C1 0C 81 00 05 00 00 00 90 5F 01 00");
        // The message above gives 5 in the vault and 90000 with the hero. The wish for 100000 is
        // cut to what there is: 90 5F 01 00 is 90000. The second press sends nothing.
        Vaults.MoveVaultMoney(takesOut: false, "100000");
        Vaults.MoveVaultMoney(takesOut: false, "100000");
        Assert.Equal(["C1088100905F0100"], server.Heard());
        server.Says("C1 0C 81 00 95 5F 01 00 00 00 00 00");
        server.Game.Seconds(0.6);
        Vaults.MoveVaultMoney(takesOut: true, "100000");
        Assert.Equal(["C1088101955F0100"], server.Heard());
        server.Says("C1 0C 81 00 05 00 00 00 00 00 00 00");
        server.Game.Seconds(0.6);
        Vaults.MoveVaultMoney(takesOut: false, "10");
        Assert.Equal("No hay zen para depositar.", Status.Last);

        // What lies in the vault that was chosen first has not come yet.
        Vaults.RequestVaultSwitch(4);
        Assert.Empty(server.Heard());
        server.Says("C2 00 06 31 00 00");
        Vaults.RequestVaultSwitch(4);
        Assert.Single(server.Heard());
    }

    [Fact]
    public void Whoever_agreed_must_agree_again_after_a_change()
    {
        using var server = new QuietServer();
        server.Says("C3 0D 36 " + ANA);
        server.Game.Frame();
        Assert.True(server.Game.Shows("Ana quiere comerciar contigo"));
        server.Says("C1 10 37 01 " + ANA + " 00 32");
        Assert.Equal((Dealings.WinTrade, "Ana", 50), (Dealings.NpcWindow, Trade.PartnerName, Trade.PartnerLevel));

        Trade.Agree(true);
        // A change by the other side withdraws the own consent with C1043C00 and locks the button;
        // after 3.1 s it works again.
        server.Says("C1 10 39 00 " + SWORD);
        Assert.Equal(["C1043C01", "C1043C00"], server.Heard());
        Assert.Equal((true, true, false), (Trade.Changed, Trade.Locked, Trade.IAgree));
        Trade.Agree(true);
        Assert.Empty(server.Heard());
        server.Game.Seconds(3.1);
        Trade.Agree(true);
        server.Says("C1 04 3C 01");

        // Two offers of money at once: each answer confirms its own.
        Hero.HoldMoney(500);
        Assert.False(Trade.SetMoney(501));
        Trade.SetMoney(100);
        // An own change makes the partner's consent stale and ends the hero's, but it doesn't lock
        // the button.
        Assert.Equal((true, false, false), (Trade.TheirStale, Trade.IAgree, Trade.Locked));
        Trade.SetMoney(200);
        server.Says("C1 04 3A 01");
        Assert.Equal(100, Trade.MyZen);
        server.Says("C1 04 3A 01");
        Assert.Equal(200, Trade.MyZen);
        Assert.Equal(["C1043C01", "C1043C00", "C1083A0064000000", "C1083A00C8000000"], server.Heard());

        server.Says("C1 04 3D 01");
        Assert.Equal((-1, "Comercio completado.", 0), (Dealings.NpcWindow, Status.Last, Trade.Theirs.Count));
    }

    [Fact]
    public void An_unanswered_question_goes_by_itself()
    {
        using var server = new QuietServer();
        server.Says("C3 0D 36 " + ANA);
        // The question lasts longer than 19 s and is gone by 20.5 s, without a refusal being sent.
        server.Game.Seconds(19);
        Assert.True(server.Game.Shows("Ana quiere comerciar contigo"));
        server.Game.Seconds(1.5);
        Assert.False(server.Game.Shows("Ana quiere comerciar contigo"));
        Assert.Empty(server.Heard());
    }

    [Fact]
    public void The_own_shop_has_prices_a_sign_and_buyers()
    {
        using var server = new QuietServer();
        Hero.KnowId(5);
        QuietServer.Give(204, 0, 3);
        QuietServer.Give(205, 0, 3);
        PlayerShops.SetPrice(204, 100);
        PlayerShops.SetPrice(205, 200);
        // The answers come in the reverse order, CD for 205 first. Each price must be found by its
        // slot, not by its turn.
        server.Says("C1 06 3F 01 01 CD");
        server.Says("C1 06 3F 01 01 CC");
        Assert.Equal((100u, 200u), (PlayerShops.Prices[204], PlayerShops.Prices[205]));

        // 26 bytes would end within the last letter.
        PlayerShops.MyShopName = new string('a', 25) + "ñ";
        PlayerShops.Open();
        Assert.Equal("C31E3F02" + string.Concat(Enumerable.Repeat("61", 25)) + "00", server.Heard()[^1]);
        server.Says("C1 05 3F 02 01");
        Assert.Equal((true, PlayerShops.MyShopName), (PlayerShops.MyShopOpen, PlayerShops.Signs[5]));
        server.Says("C1 0F 3F 08 CC " + ANA);
        Assert.Equal(["Ana compró Item 0/3"], PlayerShops.SoldLog);
        Assert.Equal([205], Hero.Inventory.Keys);

        // The connection breaks: nothing is open any more.
        Dealings.EndDealings();
        Assert.Equal((false, 0), (PlayerShops.MyShopOpen, PlayerShops.Signs.Count));
    }

    /// <summary>
    /// The two forms order an item differently: the first has slot, sword and then the price, 64 or
    /// 100; the extended one begins with the price.
    /// </summary>
    [Theory]
    [InlineData(false, "CC " + SWORD + " 00 00 00 64 00 00 00 CD " + SWORD, "C1 15 3F 06 01 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 CC")]
    [InlineData(true, "64 00 00 00 00 00 00 00 CC 00 03 00 14 00 65 00 00 00 00 00 00 00 CD 00 03 00 14 80", "C1 08 3F 06 00 00 01 CC")]
    public void Things_in_another_shop_can_be_bought(bool extended, string items, string bought)
    {
        using var server = new QuietServer(extended);
        string head = "05 01 00 07 " + ANA + " 54 69 65 6E 64 61" + string.Concat(Enumerable.Repeat(" 00", 30)) + " 02 ";
        server.Says($"C2 00 00 3F {head}{items}");
        Assert.Equal((Dealings.WinOtherShop, "Ana", "Tienda"), (Dealings.NpcWindow, PlayerShops.OtherName, PlayerShops.OtherShopName));

        // The second item is cut.
        Assert.Equal([204], PlayerShops.OtherItems.Keys);
        // The first tap only shows the item and its price, the second one buys it.
        BagItems.OnItemTapped(PlayerShops.OtherItems[204], Storage.OtherShop);
        Assert.Equal("Item 0/3\nPrecio: 100 zen", BagItems.InfoText);
        BagItems.OnItemTapped(PlayerShops.OtherItems[204], Storage.OtherShop);
        Assert.Equal(["C3113F060007416E6100000000000000CC"], server.Heard());
        server.Says(bought);
        Assert.Equal((0, "Compra realizada."), (PlayerShops.OtherItems.Count, Status.Last));
    }
}

/*
 * Drives the windows with scripted steps such as "click in npc 125 46", where the place is counted
 * within the named window, and compares the messages that leave the client. A test fills the bag,
 * lets the server open a window and list its goods, and waits 0.6 seconds where the window would
 * still ignore presses. It then calls Heard to drop what was sent so far, does the steps and reads
 * Heard again. Cells are 20 wide and high: inv 25 210 is slot 12, and 45 210 is slot 13.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What the player does in the windows of items, and what the client sends then. All things here take one cell.</summary>
public sealed class ItemWindowTests
{
    const string SHOP = "C3 04 30 00", VAULT = "C3 04 30 02", MIX = "C3 04 30 03";

    /// <summary>
    /// Targets follow from rows of eight cells: npc 45 66 in the vault is the second cell of the
    /// second row, 8 + 1 = 9. The extension starts at 120, so its second cell is 121, or 79 in hex.
    /// Typed amounts keep their digits alone, "9x00" being 900 or 0x384, and what is taken out is
    /// cut to what the vault holds, 5 instead of 70000.
    /// </summary>
    [Theory]
    // what the server opens, what the player does, what the client sends
    [InlineData(SHOP, "click in npc 125 46; click in npc 125 46", "C3043205")]
    [InlineData(SHOP, "drag in inv 25 210 to npc 100 400 0.1", "C304330C")]
    [InlineData(SHOP, "drag in inv 30 70 to npc 100 400 0.1", "")] // what the hero wears
    [InlineData(VAULT, "drag in inv 25 210 to npc 45 66 0.1", "C3132400 0C 030014000000000000000000 02 09")]
    [InlineData(VAULT, "drag in inv 25 210 to vaultext 45 46 0.1", "C3132400 0C 030014000000000000000000 02 79")]
    [InlineData(VAULT, "drag in inv 25 210 to npc 5 200 0.1", "")] // beside the cells
    [InlineData(VAULT, "drag in npc 125 46 to inv 45 210 0.1", "C3132402 05 030014000000000000000000 00 0D")]
    [InlineData(VAULT, "click in npc 30 405; type \"9x00\"; key Enter", "C1088100 84030000")]
    [InlineData(VAULT, "click in npc 65 405; type \"70000\"; click mark \"yes\"", "C1088101 05000000")]
    [InlineData(VAULT, "click in npc 30 405; type \"9\"; click mark \"no\"", "")]
    [InlineData(VAULT, "click in npc 30 405; type \"9\"; key Escape; key Enter", "")]
    [InlineData(VAULT, "click in npc 20 25", "/baul 8")]
    [InlineData(VAULT, "click in npc 75 27; click in npc 65 50", "/baul 3")]
    [InlineData(MIX, "drag in inv 25 210 to npc 25 70 0.1", "C3132400 0C 030014000000000000000000 03 08")]
    public void A_deal_is_made_with_the_pointer(string window, string steps, string sends)
    {
        using var server = new QuietServer();
        QuietServer.Give(8, 13, 0);
        Hero.PutItem(StoreItem.ReadClassic(PacketRouterTests.Hex("03 00 14 00 00 00 00 00 00 00 00 00"), 0, 12));
        // Puts 5 zen into the vault and 90000 (0x15F90) into the hero's hands.
        server.Says("C1 0C 81 00 05 00 00 00 90 5F 01 00");
        Hero.OnVaultExtended(true);
        server.Says(window);
        // The goods lie in slot 5, which is npc 125 46. The box of the mix stays empty.
        if (window != MIX)
            server.Says("C2 00 13 31 00 01 05 " + "03 00 14 00 00 00 00 00 00 00 00 00");
        // A window that opens unasked takes no presses at first. Without this wait the steps would
        // be lost.
        server.Game.Seconds(0.6);
        server.Heard();
        foreach (string step in steps.Split("; "))
            server.Game.Do(step);
        // A chat command is looked for as the hex of its text, because the message around it holds
        // more than the text.
        string expected = sends.StartsWith('/') ? Convert.ToHexString(System.Text.Encoding.UTF8.GetBytes(sends)) : sends.Replace(" ", "");
        Assert.Contains(expected, string.Concat(server.Heard()));
        if (sends == "")
            Assert.Empty(server.Heard());
    }

    /// <summary>
    /// The second byte holds the level times eight in these rows: 30 is 6 * 8, 38 is 7 * 8 and 68
    /// is 13 * 8. On the phone the question comes from +7 on, or for excellent and ancient items of
    /// any level shown here; on the desktop even +13 goes at once.
    /// </summary>
    [Theory]
    // level, excellent options and ancient set in the item's bytes, on which device, whether it is sold at once
    [InlineData("03 30 14 00 00 00 00 FF FF FF FF FF", "phone", true)] // +6
    [InlineData("03 38 14 00 00 00 00 FF FF FF FF FF", "phone", false)] // +7
    [InlineData("03 00 14 01 00 00 00 FF FF FF FF FF", "phone", false)] // excellent
    [InlineData("03 00 14 00 05 00 00 FF FF FF FF FF", "phone", false)] // ancient
    [InlineData("03 68 14 00 00 00 00 FF FF FF FF FF", "desktop", true)]
    public void A_finger_sells_nothing_good_by_a_slip(string sword, string device, bool isSoldAtOnce)
    {
        const string SALE = "C304330C";
        using var server = new QuietServer();
        if (device == "phone")
            server.Game.Do("phone 160 0");
        Hero.PutItem(StoreItem.ReadClassic(PacketRouterTests.Hex(sword), 0, 12));
        server.Says(SHOP);
        server.Game.Seconds(0.6);
        server.Heard();
        server.Game.Do("drag in inv 25 210 to npc 100 400 0.1");
        Assert.Equal(isSoldAtOnce ? [SALE] : [], server.Heard());
        if (isSoldAtOnce)
            return;

        // After a "no" the item is still in the bag, and dragging it again must bring the question
        // again rather than a sale.
        server.Game.Do("click mark \"no\"");
        server.Game.Do("drag in inv 25 210 to npc 100 400 0.1");
        Assert.Empty(server.Heard());
        server.Game.Do("click mark \"yes\"");
        Assert.Equal([SALE], server.Heard());
    }

    [Fact]
    public void A_second_tap_buys_only_what_the_first_one_meant()
    {
        using var server = new QuietServer();
        server.Says(SHOP);
        server.Says("C2 00 13 31 00 01 05 " + "03 00 14 00 00 00 00 00 00 00 00 00");
        server.Game.Seconds(0.6);
        server.Heard();
        server.Game.Do("click in npc 125 46");
        // Other goods now lie in the same slot. The next tap counts as the first one on them, and
        // it takes one more to buy.
        server.Says("C2 00 13 31 00 01 05 " + "04 00 14 00 00 00 00 00 00 00 00 00");
        server.Game.Do("click in npc 125 46");
        Assert.Empty(server.Heard());
        server.Game.Do("click in npc 125 46");
        Assert.Equal(["C3043205"], server.Heard());
    }

    /// <summary>
    /// The player was busy with something else when the server opened the window, so his presses in
    /// its first moments must not become a deal. The same steps are done twice: at once they send
    /// nothing, after 0.6 seconds exactly one message.
    /// </summary>
    [Theory]
    // what was open before the merchant's window, what the player does just then
    [InlineData("own shop", "drag in inv 25 210 to npc 100 400 0.1")]
    [InlineData("own shop", "click in npc 125 46; click in npc 125 46")]
    [InlineData("bag", "click in npc 125 46; click in npc 125 46")]
    [InlineData("world", "click in npc 125 46; click in npc 125 46")]
    public void A_window_that_opens_by_itself_takes_nothing_that_was_meant_for_that(string before, string steps)
    {
        using var server = new QuietServer();
        QuietServer.Give(12, 0, 3);
        if (before == "bag")
            server.Game.Do("open inv");
        else if (before == "own shop")
            PlayerShops.ToggleMyShop();
        server.Game.Seconds(1);
        server.Says(SHOP);
        server.Says("C2 00 13 31 00 01 05 " + "03 00 14 00 00 00 00 00 00 00 00 00");
        server.Game.Frame();
        server.Heard();
        // These clicks must not be remembered as a first tap either.
        Do();
        Assert.Empty(server.Heard());
        server.Game.Seconds(0.6);
        Do();
        Assert.Single(server.Heard());

        void Do()
        {
            foreach (string step in steps.Split("; "))
                server.Game.Do(step);
        }
    }

    /// <summary>
    /// OnTalk marks the window as asked for, which lets drags count without the wait. Clicks still
    /// have to wait, since the second half of a double click on the merchant would land on his
    /// goods. Drags wait too if the window of another person was open before, as they may have been
    /// meant for that one.
    /// </summary>
    [Theory]
    // with whom he dealt before, what he does as soon as the window that he asked for is there, whether that counts
    [InlineData("nobody", VAULT, "drag in inv 25 210 to npc 45 66 0.1", true)]
    [InlineData("nobody", VAULT, "drag in npc 125 46 to inv 45 210 0.1", true)]
    [InlineData("nobody", VAULT, "drag in vaultext 25 46 to inv 45 210 0.1", true)]
    [InlineData("nobody", SHOP, "drag in inv 25 210 to npc 100 400 0.1", true)]
    [InlineData("the same", VAULT, "drag in inv 25 210 to npc 45 66 0.1", true)]
    [InlineData("another", VAULT, "drag in inv 25 210 to npc 45 66 0.1", false)]
    [InlineData("nobody", SHOP, "click in npc 125 46; click in npc 125 46", false)] // he clicked on the merchant once more
    public void Whoever_has_asked_for_a_window_carries_things_at_once(string before, string window, string steps, bool counts)
    {
        const int MERCHANT = 253, SMITH = 251;
        using var server = new QuietServer();
        QuietServer.Give(12, 0, 3);
        // Both "the same" and "another" leave a window open, which the second call then replaces.
        if (before != "nobody")
            Open(before == "another" ? SMITH : MERCHANT);
        server.Game.Seconds(1);
        Open(MERCHANT);
        server.Game.Frame();
        server.Heard();
        foreach (string step in steps.Split("; "))
            server.Game.Do(step);
        Assert.Equal(counts ? 1 : 0, server.Heard().Length);

        void Open(int person)
        {
            Dealings.OnTalk(person);
            server.Game.Frames(3);
            server.Says(window);
            // Two things are listed: one in slot 5 and one in 78, or 120, the first cell of the
            // vault's extension.
            server.Says("C2 00 20 31 00 02 05 " + "03 00 14 00 00 00 00 00 00 00 00 00" + "78 03 00 14 00 00 00 00 00 00 00 00 00");
        }
    }

    [Fact]
    public void A_pack_is_opened_only_where_it_was_pressed()
    {
        using var server = new QuietServer();
        QuietServer.Give(12, 12, 30);
        QuietServer.Give(13, 12, 31);
        server.Says("C1 04 30 09");
        server.Game.Seconds(0.6);
        server.Heard();
        server.Game.Do("press in lahap 155 285");
        // With the first pack gone, the second moves up under the pointer. A release there must
        // not open it, because the press was on another pack.
        Hero.TakeItem(12);
        server.Game.Frame();
        server.Game.Do("release");
        Assert.Empty(server.Heard());
        server.Game.Do("click in lahap 155 285");
        // The same place now stands for the pack in slot 13, or 0D.
        Assert.Equal(["C107BC0101000D"], server.Heard());
    }

    [Fact]
    public void A_mix_is_asked_about_and_nothing_enters_the_box_meanwhile()
    {
        using var server = new QuietServer();
        ToldHero.Is(400);
        Hero.HoldMoney(1_000_000);
        QuietServer.Give(12, 0, 3);
        // The merchant's rule holds here too: the window came unasked, hence the wait further
        // down.
        server.Says(MIX);
        // A soul alone makes a potion.
        server.Says("C2 00 13 31 03 01 00 0E 00 01 00 00 E0 00 FF FF FF FF FF");
        server.Game.Seconds(0.6);
        Assert.True(server.Game.Shows("Required zen for potion: 50.000"));
        server.Heard();

        server.Game.Do("click in npc 95 338");
        server.Game.Frame();
        Assert.True(server.Game.Shows("Do you want to combine your items?"));
        // What lies in the box decides what is made and what it costs. While the question stands,
        // a drag into the box must send nothing, or the player would agree to something he was not
        // asked about.
        server.Game.Do("drag in inv 25 210 to npc 45 70 0.1");
        Assert.Empty(server.Heard());
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C10386"], server.Heard());
    }

    /// <summary>
    /// Both amounts are typed with the pointer and sent lowest byte first: "1x20" becomes 120, or
    /// 78 in hex, and the price of 777 becomes 09 03. The sword lies in slot 204, which is the CC
    /// in front of that price.
    /// </summary>
    [Fact]
    public void Zen_is_offered_in_digits_and_the_shop_gets_its_prices()
    {
        using var server = new QuietServer();
        Hero.HoldMoney(500);
        QuietServer.Give(204, 0, 3);
        server.Says("C1 10 37 01 41 6E 61 00 00 00 00 00 00 00 00 32");
        server.Game.Seconds(0.6);
        foreach (string step in (string[])["click in npc 150 284", "type \"1x20\"", "click in npc 130 306", "click in npc 55 338"])
            server.Game.Do(step);
        // The offer of zen goes out before the consent to the trade.
        Assert.Equal(["C1083A0078000000", "C1043C01"], server.Heard());
        server.Game.Do("click in npc 135 338");
        // Leaving the trade closes the window at once, without waiting for the server; -1 means
        // that no window of a deal is open.
        Assert.Equal((-1, "C1033D"), (Dealings.NpcWindow, string.Concat(server.Heard())));

        PlayerShops.ToggleMyShop();
        server.Game.Seconds(0.6);
        foreach (string step in (string[])["click in npc 25 64", "click in npc 60 182", "type \"777\"", "click in npc 150 182", "click in npc 95 257"])
            server.Game.Do(step);
        // Price first, then the opening of the shop. The end of the second message is left
        // unchecked.
        Assert.StartsWith("C3093F01CC09030000" + "C31E3F02", string.Concat(server.Heard()));
    }

    [Fact]
    public void The_window_of_an_item_acts_only_on_that_item()
    {
        using var server = new QuietServer();
        QuietServer.Give(20, 14, 3, durability: 5);
        server.Game.Do("open inv");
        server.Game.Do("click in inv 25 230");
        server.Game.Frame();
        // The first press merely changes the caption of the button; the drop needs a second one on
        // the new caption.
        server.Game.Click("Tirar al suelo");
        Assert.Empty(server.Heard());
        server.Game.Click("¿Seguro? Toca otra vez"); // the second half of a double click
        Assert.Empty(server.Heard());
        server.Game.Seconds(0.6);
        server.Game.Click("¿Seguro? Toca otra vez");
        Assert.StartsWith("C30623", string.Concat(server.Heard()));
        // No answer comes, so the drop expires and the potion can be clicked again.
        server.Game.Seconds(3.1);

        // One was drunk: it is still the same potion. Then something else lies there.
        server.Game.Do("click in inv 25 230");
        // The window stays open while the item is the same apart from its durability. Another
        // number in the same slot closes it, or its buttons would act on a thing the player did
        // not choose.
        Hero.PutItem(Hero.Inventory[20] with { Durability = 4 });
        server.Game.Frame();
        Assert.True(server.Game.Shows("Usar"));
        QuietServer.Give(20, 14, 13);
        server.Game.Frame();
        Assert.False(ItemTooltip.IsOpen);

        QuietServer.Give(30, 0, 3, level: 7);
        QuietServer.Give(20, 14, 14);
        server.Game.Seconds(2);
        server.Game.Do("click in inv 25 230");
        server.Game.Frame();
        server.Game.Click("Aplicar a un ítem");
        // This is slot 30: two rows down and two cells to the right of slot 12, so 12 + 16 + 2.
        server.Game.Do("click in inv 65 250");
        server.Game.Frame();
        Assert.True(server.Game.Shows("Si falla: VUELVE A +0"));
        // A second tap on the item may land where the question has just appeared.
        server.Game.Click("Aplicar");
        Assert.Empty(server.Heard());
        server.Game.Seconds(0.6);
        server.Game.Click("Aplicar");
        // Jewel first, then target: 14 is slot 20, 1E is slot 30.
        Assert.Equal(["C30626141E00"], server.Heard());
    }

    [Theory]
    // a key while an item is carried; whether the bag is open then
    [InlineData("Escape", true)]
    [InlineData("I", false)]
    public void A_key_takes_the_carried_item_back(string key, bool isBagOpen)
    {
        using var server = new QuietServer();
        QuietServer.Give(12, 0, 3);
        // The moves after the press turn it into a drag, and the last one leads out of the window.
        foreach (string step in (string[])["open inv", "press in inv 25 210", "move in inv 60 100", "move in inv -300 300"])
            server.Game.Do(step);
        Assert.True(ItemDrag.IsCarrying);
        server.Game.Do("key " + key);
        server.Game.Do("release");
        Assert.Equal((isBagOpen, false), (HudWindows.Now.Bag.IsOpen, ItemDrag.IsPressed));
        Assert.Empty(server.Heard());
        Assert.False(HudWindows.Now.Options.IsOpen);
    }

    /// <summary>
    /// A command chosen from the list stays pending until a player is tapped. A tap on the guard
    /// counts as handled, hence true, but sends nothing and keeps the command waiting. Once it was
    /// carried out on Ana, a further tap on her is no longer taken, and the list is closed.
    /// </summary>
    [Fact]
    public void A_command_waits_for_a_player()
    {
        using var server = new QuietServer();
        NetEntity somebody = Stand(0x123, "Ana"), guard = Stand(7, "Guardia");
        guard.IsNpc = true;
        server.Game.Do("open cmd");
        server.Game.Frame();
        server.Game.Click("Hostility guild");
        Assert.Equal("Hostility guild: toca al jugador.", Status.Last);
        Assert.True(PlayerCommands.TryExecuteOn(guard));
        Assert.Equal("Toca a otro jugador para: Hostility guild", Status.Last);
        Assert.True(PlayerCommands.TryExecuteOn(somebody));
        Assert.Equal((false, false), (PlayerCommands.TryExecuteOn(somebody), HudWindows.Now.Commands.IsOpen));

        // Opened for a player, the list already knows its target and acts on the click.
        PlayerCommands.OpenFor(somebody);
        server.Game.Frame();
        server.Game.Click("Add Friend");
        PlayerCommands.OpenFor(somebody);
        server.Game.Frame();
        server.Game.Click("Buy");
        Assert.Equal("Ana no tiene una tienda abierta.", Status.Last);
        // Heard was not called before, so this covers the whole test: neither the guard nor the
        // refused purchase has sent anything. 0123 is Ana's id, 41 6E 61 her name.
        Assert.Equal(["C107E502010123", "C10DC1416E6100000000000000"], server.Heard());
    }

    static NetEntity Stand(int id, string name)
    {
        var entity = new SceneObject(name).Add<NetEntity>();
        (entity.ServerId, entity.DisplayName) = (id, name);
        return entity;
    }
}

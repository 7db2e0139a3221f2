/*
 * Calls BagItems directly, without windows, and plays the server by hand: Heard gives the messages
 * sent since it was last called, Says delivers an answer. The tests follow a request from its
 * sending through the time in which it is pending to its answer, refusal or expiry. What they
 * compare is the hero's inventory, his money and looks, and the last status text. An item changes
 * its slot in the inventory when the server says so, not when the player asks.
 */
namespace Orvane.Tests;

public sealed class ItemActionTests
{
    const string SWORD = "03 00 14 00 00 00 00 FF FF FF FF FF", HELM = "01 00 14 00 00 70 00 FF FF FF FF FF";

    [Fact]
    public void A_moved_item_lies_where_the_server_puts_it()
    {
        using var server = new QuietServer();
        var sword = QuietServer.Give(12, 0, 3, durability: 20);
        // Its own slot and a negative one are no targets, so neither call sends anything.
        BagItems.RequestMove(sword, Storage.Bag, Storage.Bag, 12);
        BagItems.RequestMove(sword, Storage.Bag, Storage.Bag, -1);
        Assert.Empty(server.Heard());

        // The message names store and slot, the item's twelve bytes, then the target: 0C is slot
        // 12, 28 is slot 40.
        BagItems.RequestMove(sword, Storage.Bag, Storage.Bag, 40);
        Assert.Equal(["C31324000C" + SWORD.Replace(" ", "") + "0028"], server.Heard());
        Assert.True(BagItems.IsHidden(Storage.Bag, 12));

        // Late is better than never: only the hiding has ended.
        server.Game.Seconds(4);
        Assert.False(BagItems.IsHidden(Storage.Bag, 12));
        server.Says("C3 11 24 00 28 " + SWORD);
        Assert.Equal([40], Hero.Inventory.Keys);

        BagItems.RequestMove(Hero.Inventory[40], Storage.Bag, Storage.Vault, 3);
        server.Says("C3 05 24 FF 00");
        Assert.Equal("No se puede mover ahí.", Status.Last);
        Assert.False(BagItems.IsHidden(Storage.Bag, 40));
        Assert.Equal([40], Hero.Inventory.Keys);
    }

    /// <summary>
    /// The answer to a move names the target slot, so 3C (60) belongs to the item from 15 although
    /// 14 was asked first. The answer to a sale has no slot and goes to the oldest open sale: first
    /// 12, then 13. The one to a drop names its slot, 10 for 16. Slot 17 was never asked about and
    /// must stay.
    /// </summary>
    [Fact]
    public void Answers_find_their_own_request()
    {
        using var server = new QuietServer();
        for (int slot = 12; slot < 18; slot++)
            QuietServer.Give(slot, 0, 3);

        // Two sales, two moves and a drop at the same time.
        BagItems.Sell(12);
        BagItems.Sell(13);
        BagItems.RequestMove(Hero.Inventory[14], Storage.Bag, Storage.Bag, 50);
        BagItems.RequestMove(Hero.Inventory[15], Storage.Bag, Storage.Bag, 60);
        BagItems.DropToGround(16);
        server.Says("C1 11 24 00 3C " + SWORD);
        Assert.Equal([12, 13, 14, 16, 17, 60], Hero.Inventory.Keys.Order());
        // The money is the new total, lowest byte first: 10 27 is 0x2710, or 10000.
        server.Says("C1 08 33 01 10 27 00 00");
        Assert.Equal([13, 14, 16, 17, 60], Hero.Inventory.Keys.Order());
        Assert.Equal(10000, Hero.Money);
        server.Says("C1 05 23 01 10");
        server.Says("C1 08 33 01 20 4E 00 00");
        server.Says("C1 11 24 00 32 " + SWORD);
        Assert.Equal([17, 50, 60], Hero.Inventory.Keys.Order());
        Assert.Equal(20000, Hero.Money);
    }

    [Fact]
    public void The_hero_wears_at_once_what_he_puts_on()
    {
        using var server = new QuietServer();
        Hero.Dress(RynAppearance.Empty(4));
        var helm = QuietServer.Give(12, 7, 1);
        // Looks hold group * 512 + number, so helm 7/1 is 3585; -1 is a bare head.
        int wornHelm() => Hero.Appearance!.Value.Helm;

        Wear();
        server.Says("C3 05 24 FF 00");
        Assert.Equal(-1, wornHelm());

        // Without an answer he takes it off again, and a late one puts it on.
        Wear();
        server.Game.Seconds(3.1);
        Assert.Equal(-1, wornHelm());
        // The request has expired, yet the server's word still counts: the helm moves to slot 2
        // and is worn.
        server.Says("C3 11 24 00 02 " + HELM);
        Assert.Equal(7 * 512 + 1, wornHelm());
        Assert.Equal([2], Hero.Inventory.Keys);

        void Wear()
        {
            BagItems.RequestMove(helm, Storage.Bag, Storage.Bag, 2);
            Assert.Equal(7 * 512 + 1, wornHelm());
        }
    }

    /// <summary>
    /// The last row sends nothing, so the refusal finds no request and the name stays on display.
    /// </summary>
    [Theory]
    // group, number, what is sent, what the player reads, and reads when the server refuses
    [InlineData(14, 1, "C306260C0000", "", "No se pudo usar Item 14/1 ahora.")]
    [InlineData(15, 3, "C306260C0000", "Aprendiendo Item 15/3...", "No puedes aprender Item 15/3: revisa nivel, energía, fuerza y clase, o quizá ya lo conoces.")]
    [InlineData(13, 15, "C306260C0000", "", "")]
    [InlineData(12, 15, "", "Item 12/15", "Item 12/15")]
    public void Items_are_used_learned_or_only_named(int group, int number, string sent, string text, string refusal)
    {
        using var server = new QuietServer();
        QuietServer.Give(12, group, number);
        BagItems.Use(12);
        Assert.Equal(sent, string.Concat(server.Heard()));
        Assert.Equal(text, Status.Last);
        server.Says("C1 09 26 FD 00 00 00 00 00");
        Assert.Equal(refusal, Status.Last);
    }

    /// <summary>
    /// The first tap on an item shows it and a second one uses it, if it can be used up. The sword
    /// is merely shown again. A third tap on the potion sends nothing more.
    /// </summary>
    [Fact]
    public void A_second_tap_drinks_but_does_not_throw_away()
    {
        using var server = new QuietServer();
        var potion = QuietServer.Give(12, 14, 1, durability: 3);
        var sword = QuietServer.Give(13, 0, 3, level: 7);
        BagItems.OnItemTapped(sword, Storage.Bag);
        BagItems.OnItemTapped(sword, Storage.Bag);
        Assert.Equal("Item 0/3 +7", BagItems.InfoText);
        BagItems.OnItemTapped(potion, Storage.Bag);
        Assert.Empty(server.Heard());
        BagItems.OnItemTapped(potion, Storage.Bag);
        Assert.Single(server.Heard());
        BagItems.OnItemTapped(potion, Storage.Bag);
        Assert.Empty(server.Heard());

        // Worn things are not for sale.
        QuietServer.Give(2, 7, 1);
        BagItems.Sell(2);
        Assert.Equal("Primero sácate el ítem para venderlo.", Status.Last);
        Assert.Empty(server.Heard());
    }
}

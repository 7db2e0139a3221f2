/*
 * Tests the cash shop from its text files to the bytes that a purchase sends. Some tests read a
 * catalogue or call a rule directly; the others begin with Open, which writes the files with
 * Catalogue and Row, opens the window and checks its first questions. From there a test clicks,
 * speaks as the server and compares what Heard gives: only what was sent since it was last called.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class CashShopTests
{
    const string OPENING = "C105D20200 C104D201 C109D2050100000053";

    /// <summary>
    /// A usual price counts only above the price: 1500 is kept beside 1200, but is 0 beside 1500.
    /// One too big for an int is 0 too, yet the package stays on sale. Small letters mark no sale,
    /// and a discount needs the space after "de".
    /// </summary>
    [Theory]
    // caution, description, price -> on sale, usual price, discount
    [InlineData("OFERTA:1500", "Con 30 % de descuento", 1200, true, 1500, "30% OFF")]
    [InlineData("OFERTA:1500", "30%de DESCUENTO", 1500, true, 0, "30% OFF")]
    [InlineData("OFERTA", "30% dedescuento", 1200, true, 0, null)]
    [InlineData("OFERTA:99999999999", "", 1200, true, 0, null)]
    [InlineData("oferta:1500", "٣٠% de descuento", 1200, false, 0, null)]
    public void Notes_of_a_package_become_marks_on_its_card(string note, string description, int price, bool isOnSale, int usual, string? discount)
    {
        using var game = new RunningGame();
        var package = Assert.Single(Catalogue(game.Folder, [Row(1, price: price, description: description, note: note)]).Packages);
        Assert.Equal((isOnSale, usual, discount), (package.IsOnSale, package.UsualPrice, package.Discount));
    }

    [Fact]
    public void Rows_that_are_too_short_or_hidden_are_left_out()
    {
        using var game = new RunningGame();
        string row = Row(1);
        // The second row lacks the last of its 26 fields. The hidden mark is trimmed and compared
        // as text: " 1 " hides row 2, "01" doesn't hide row 3.
        var catalogue = Catalogue(game.Folder, [row, row[..row.LastIndexOf('@')], "", "   ", Row(2, hidden: " 1 "), Row(3, hidden: "01"), Row(4, item: " 42 ")]);
        Assert.Equal([1, 3, 4], catalogue.Packages.Select(package => package.Id));
        Assert.Equal(42, catalogue.Packages[2].Item);
        // Armas has 10 as its parent and so is no root; Corta is one field short.
        Assert.Equal(["Uno", "Dos"], catalogue.Roots.Select(root => root.Name));
    }

    /// <summary>
    /// An item's number is 512 times its group plus its place there: 6143 is 11 * 512 + 511, and
    /// 6150 is 12 * 512 + 6.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(6143, true)]
    [InlineData(6150, true)]
    [InlineData(6151, false)]
    [InlineData(13 * 512 + 21, true)]
    [InlineData(13 * 512 + 14, false)]
    [InlineData(14 * 512, false)]
    [InlineData(65535, false)]
    [InlineData(-1, false)]
    public void Some_items_can_be_made_to_measure(int item, bool can) => Assert.Equal(can, ShopItems.CanBeCustom(item));

    [Fact]
    public void A_plain_package_is_confirmed_and_a_double_click_pays_nothing()
    {
        using var server = Open(Row(501, price: 1200, item: "70000"));
        server.Game.Click("Buy");
        server.Game.Click("Buy", 2);
        server.Game.Click("OK"); // the second half of a double click
        Assert.Empty(server.Heard());
        server.Game.Seconds(0.6);
        server.Game.Click("OK");
        // F5 01 is package 501, low byte first, and 0B its category. Of item 70000, or 0x11170,
        // only the low 16 bits are sent: 70 11.
        Assert.Equal(["C117D203F50100000B000000000000007011FC01000000"], server.Heard());

        server.Says("C1 05 D2 03 FE");
        server.Game.Frame();
        Assert.True(server.Game.Shows("Falló el acceso a la base de datos."));
        Assert.Empty(server.Heard());
        server.Says("C1 05 D2 03 00");
        Assert.Equal(["C104D201"], server.Heard());
    }

    [Fact]
    public void A_custom_item_needs_two_options_and_its_level_costs_more()
    {
        using var server = Open(Row(501, price: 1000, type: 172));
        server.Game.Click("Buy");
        server.Game.Seconds(0.6);
        server.Game.Click("Daño +nivel/20");
        server.Game.Click("Buy", 2);
        Assert.True(server.Game.Shows("Elige 2 opciones"));
        server.Game.Click("Daño excellent +10%");
        server.Game.Click("Daño +2%");
        Assert.True(server.Game.Shows("Máximo 2 opciones"));
        server.Game.Click("Suerte (Luck)");
        for (int i = 0; i < 9; i++)
            server.Game.Click(">", IndexOfStep(server));
        server.Game.Frame();
        Assert.True(server.Game.Shows("+9") && server.Game.Shows("1.360 Quarn"));
        server.Game.Click("Buy", 2);
        // The press with a single option sent nothing. 09 is the level, and 68 has three bits set,
        // for two options and the luck.
        Assert.Equal(["C117D203F50100000B000000000000000900FC01000068"], server.Heard());

        // The first arrow that belongs to the box, not to the HUD.
        static int IndexOfStep(QuietServer server) =>
            server.Game.Drawn.Where(item => item.Text == ">" && item.IsVisible).OrderBy(item => item.Visible.Y).ToList()
                .FindIndex(item => MathF.Abs(item.Visible.Centre.X - 640) < 250) + 1;
    }

    [Fact]
    public void The_server_closes_the_shop_and_another_hero_has_his_own_money_and_time()
    {
        using var server = Open(Row(501));
        // CD 5F 01 00 is 90061 s: 86400 + 3600 + 60 + 1. Two seconds later 90059 s are left, and
        // the minute is gone.
        server.Says("C1 08 EF 01 CD 5F 01 00");
        server.Says("C1 0C D2 06 07 00 00 00 02 00 03 00");
        Assert.Equal((true, 90061, (7, 2, 3)), (Vip.IsActive, Vip.SecondsLeft, CashShop.Stored));
        server.Says("C1 05 D2 02 00");
        server.Game.Frame();
        Assert.False(HudWindows.Now.CashShop.IsOpen);
        Assert.Empty(server.Heard());

        HudWindows.Now.Vip.Toggle();
        server.Game.Frame();
        Assert.True(server.Game.Shows("VIP: 1d 1h 1m"));
        server.Game.Seconds(2);
        Assert.True(server.Game.Shows("VIP: 1d 1h 0m"));
        Stores.ForgetHero();
        Assert.Equal((false, false, 0), (Vip.IsKnown, Vip.IsActive, Vip.SecondsLeft));
    }

    static QuietServer Open(params string[] packages)
    {
        var server = new QuietServer();
        GameSettings.SetHudMobile(false);
        Preferences.Set("zk.assets", server.Game.Folder);
        ClientConfig.Reset();
        // The files must be there before the window opens.
        Catalogue(Path.Combine(server.Game.Folder, "Local", "InGameShopScript", "005.0012.007"), packages);
        server.Game.Frame();
        server.Heard();
        HudWindows.Now.CashShop.Toggle();
        server.Game.Frame();
        Assert.Equal(OPENING.Split(' '), server.Heard());
        return server;
    }

    static ShopCatalogue Catalogue(string folder, string[] packages)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "IBSCategory.txt"), "10@Uno@@@0@1@1\r\n11@Armas@@@10@1@0\r\n20@Dos@@@0@1@1\r\n30@Corta@@@0@1\r\n");
        File.WriteAllLines(Path.Combine(folder, "IBSPackage.txt"), packages);
        return ShopCatalogue.Read(folder);
    }

    /// <summary>
    /// The fields go by position: hidden is the 17th and item the 21st, so each @ counts.
    /// </summary>
    static string Row(int id, int price = 100, int type = 0, string item = "3", string description = "", string note = "", string hidden = "0") =>
        $"11@1@{id}@Espada@{type}@{price}@{description}@{note}@@@@@@@@Quarn@{hidden}@@@@{item}@@1@@@508";
}

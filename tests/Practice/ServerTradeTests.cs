/*
 * Plays trades and personal shops between two connected players, or between a player and the
 * server's companion, each test case on a fresh server. Requests and answers are hex packets.
 * Players get numbers in the order they enter, 4001 and then 4002, while the companion is 4000, so
 * the order of the Enter calls decides whom a request reaches. Sums and prices travel low byte
 * first, whereas the message about a purse has its high byte first.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerTradeTests
{
    /// <summary>
    /// The 12 item bytes of a move request, left at zero. It has to be a constant, because
    /// attribute arguments below are built from it.
    /// </summary>
    const string NOTHING = "000000000000000000000000";

    readonly PracticeServer server = new();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_players_trade_and_get_all_back_when_it_ends_early(bool isAgreed)
    {
        ServerClient buyer = ServerClient.Enter(server, "Bruno"), seller = ServerClient.Enter(server, "Fabiola", "orvane2");
        buyer.TakeAll();
        buyer.Say("C3 05 36 40 02");
        Assert.Equal("C10D36" + "4272756E6F0000000000", seller.Take());
        seller.Say("C1 04 37 01");
        Assert.Equal("C1103701" + "466162696F6C61000000" + "00FA", buyer.Take());
        Assert.StartsWith("C1103701" + "4272756E6F", seller.Take());

        // Moves the thing from bag place 0D to place 05 of area 01, the trade window; the buyer is
        // shown it there.
        seller.Say($"C3 13 24 00 0D {NOTHING} 01 05");
        Assert.StartsWith("C1103905" + "0600", buyer.Take());
        // 10 27 00 00 is 0x2710 = 10,000.
        buyer.Say("C1 08 3A 00 10 27 00 00");
        Assert.Equal("C1043A01", buyer.Take());
        Assert.Equal("C1083B0010270000", seller.TakeAll()[^1]);

        // Whoever changes his offer takes back everybody's word.
        buyer.Say("C1 04 3C 01");
        Assert.Equal("C1043C01", seller.Take());
        seller.Say("C1 08 3A 00 01 00 00 00");
        Assert.Contains("C1043C02", buyer.TakeAll());
        // Offering 0 again lowers the sum from 1, which starts the short time in which a word
        // isn't accepted.
        seller.Say("C1 08 3A 00 00 00 00 00");
        seller.Say("C1 04 3C 01");
        seller.TakeAll();
        buyer.TakeAll();

        // She took money back: for a moment he may still see it, and his word doesn't count.
        buyer.Say("C1 04 3C 01");
        // The seller had already agreed, so an accepted word would have closed the trade here.
        // Instead both are told 02, and both have to agree again after the wait.
        Assert.Equal(("C1043C02", "C1043C02"), (buyer.Take(), seller.Take()));
        server.Advance(3);
        seller.TakeAll();
        buyer.TakeAll();

        buyer.Say("C1 04 3C 01");
        seller.Say(isAgreed ? "C1 04 3C 01" : "C1 03 3D");
        // Messages about the given word are left out, so that the result, the bag and the purse
        // stand in this order.
        string[] told = [.. buyer.TakeAll().Where(message => message[4..6] != "3C")];
        Assert.Equal(isAgreed ? "C1043D01" : "C1043D09", told[0]);
        Assert.StartsWith("C2", told[1]);
        // The buyer had 12,500,000, which is 0xBEBC20. The trade leaves him 12,490,000, or
        // 0xBE9510; an early end costs nothing.
        Assert.Equal(isAgreed ? "C10822FE00BE9510" : "C10822FE00BEBC20", told[2]);
        // The thing is back in the seller's place 0D only if the trade ended early. Single also
        // demands that her bag is sent exactly once.
        Assert.Equal(isAgreed, !seller.TakeAll().Single(message => message.StartsWith("C2")).Contains("0D060028"));
    }

    // What he offers, and what he has more of afterwards.
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData($"C3 13 24 00 1C {NOTHING} 01 00", 0, 2_000)]  // a mace
    [InlineData("C1 08 3A 00 E8 03 00 00", 0, 0)]
    [InlineData("C1 08 3A 00 40 42 0F 00", 1, -90_000)]
    public void The_companion_gives_what_she_gets(string offer, int jewels, long money)
    {
        // The companion acts as the clock moves, so each step of the trade is followed by a
        // second. For 1,000,000, which is 40 42 0F 00, she gives a jewel and 910,000 back: the
        // hero ends 90,000 poorer. An offer of 1,000 simply returns.
        var client = ServerClient.Enter(server, "Bruno");
        var hero = server.FindPlayer("Bruno")!.Hero!;
        int Jewels() => hero.Items.Values.Count(item => item is { Group: 14, Number: 13 });
        (int, long) before = (Jewels(), hero.Money);
        client.Say("C3 05 36 40 00");
        server.Advance(1);
        if (offer.Length > 0)
            client.Say(offer);
        server.Advance(1);
        client.Say("C1 04 3C 01");
        server.Advance(1);
        Assert.Contains("C1043D01", client.TakeAll());
        Assert.Equal((jewels, money), (Jewels() - before.Item1, hero.Money - before.Item2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_companion_keeps_a_shop(bool extended)
    {
        var client = ServerClient.Enter(server, "Bruno", extended: extended);
        string shop = client.Ask("C3 10 3F 05 40 00 49726961 000000000000", "C2");
        Assert.Equal("4000" + "49726961", shop[12..24]);
        Assert.Equal("05", shop[108..110]);
        string bought = client.Ask("C3 11 3F 06 40 00 49726961 000000000000 CC", "C1");
        Assert.Equal(extended ? "C1083F06000001CC" : "C1153F0601" + new string('0', 30) + "CC", bought);
        // The same purchase again gets 05, since the first one emptied place CC.
        Assert.Equal("C1053F0605", client.Ask("C3 11 3F 06 40 00 49726961 000000000000 CC", "C1"));
    }

    [Theory]
    [InlineData(false, "466162696F6C61000000")]
    [InlineData(true, "49726961000000000000")]
    public void A_shop_of_ones_own_sells_to_others(bool toCompanion, string name)
    {
        ServerClient seller = ServerClient.Enter(server, "Bruno"), buyer = ServerClient.Enter(server, "Fabiola", "orvane2");
        seller.Say($"C3 13 24 00 0C {NOTHING} 04 CC");
        // With no price set yet, the shop doesn't open. It does below, once place CC costs E8 03
        // 00 00, which is 1,000.
        Assert.Equal("C1053F0200", seller.Ask("C3 1E 3F 02" + new string('0', 52), "C1053F"));
        Assert.Equal("C1063F0101CC", seller.Ask("C3 09 3F 01 CC E8 03 00 00", "C1"));
        buyer.TakeAll();
        Assert.Equal("C1053F0201", seller.Ask("C3 1E 3F 02 486F6C61" + new string('0', 44), "C1053F"));
        Assert.StartsWith("C2002C3F0001" + "4001" + "486F6C61", buyer.Take());
        // If the companion buys first, the other player's purchase comes too late and must not add
        // anything to what the seller hears.
        if (toCompanion)
            server.Run("buy");
        buyer.Say("C3 10 3F 05 40 01 4272756E6F 0000000000");
        buyer.Say("C3 11 3F 06 40 01 4272756E6F 0000000000 CC");
        // The seller learns who bought, then the new sum 0xBEC008 = 12,501,000, then that shop
        // 4001 is closed, as its only thing is sold.
        Assert.Equal(["C10F3F08CC" + name, "C10822FE00BEC008", "C1073F03014001"], seller.TakeAll());

        // A price is forgotten together with the connection, here as at the client.
        seller.Say($"C3 13 24 00 0E {NOTHING} 04 CC");
        Assert.Equal("C1063F0101CC", seller.Ask("C3 09 3F 01 CC E8 03 00 00", "C1"));
        seller = ServerClient.Enter(server, "Bruno");
        Assert.Equal("C1053F0200", seller.Ask("C3 1E 3F 02" + new string('0', 52), "C1053F"));
    }
}

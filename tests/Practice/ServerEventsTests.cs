/*
 * Plays the server's timed events, its cash shop and its helper through a ServerClient and checks
 * the bytes that come back. Time moves only when a test calls Advance or the later command, so
 * countdowns and hours are exact. FellAll kills the foes that are there, which brings on the next
 * stage of a match. Because reading empties the client's queue, each check sees only what came
 * since the last one.
 */
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerEventsTests
{
    readonly PracticeServer server = new();

    [Fact]
    public void A_castle_is_played_from_the_tavern_to_the_prize()
    {
        var client = ServerClient.Enter(server, "Celia");
        // Asked without a ticket, the door answers 01; with the cloak bought below, the same
        // request gets 00.
        Assert.Equal("C1049A01", client.Ask("C1 05 9A 08 FF", "C1049A"));
        client.Say($"C1 05 30 {server.World.Creatures.Find(one => one.Type == 255)!.Id:X4}");
        byte[] cloak = new Item(13, 18, 8, 1).Classic();
        string shop = client.TakeAll().First(message => message[6..8] == "31");
        // In the list of goods the slot is the byte just before the item, so the cloak's bytes are
        // sought and one step is taken back. If the shop had no cloak, the index would be negative
        // and throw.
        int slot = Convert.FromHexString(shop)[Convert.FromHexString(shop).AsSpan().IndexOf(cloak) - 1];
        client.Say($"C3 04 32 {slot:X2}");
        client.TakeAll();

        client.Say("C1 05 9A 08 FF");
        Assert.Equal(["C1071C01340E32", "C1049203", "C1049A00"], client.TakeAll().Where(message => message[4..6] is "1C" or "92" or "9A"));
        server.Advance(30);
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C10A9B0084030800"));
        // Each call fells one stage, and its messages tell of the next. The third brings the
        // result with her name and the prize, item 12/15.
        Assert.Contains("C10B46000801010D460F4B", FellAll(client, "Celia"));
        Assert.Contains("C10B46000401010D4C0F4F", FellAll(client, "Celia"));
        string[] told = FellAll(client, "Celia");
        Assert.Contains(told, message => message.StartsWith("C11D9301FF43656C6961"));
        Assert.Contains(told, message => message.StartsWith("C1") && message[4..6] == "22" && message.EndsWith(Convert.ToHexString(new Item(12, 15, Durability: 1).Classic())));
        server.Advance(10);
        Assert.Contains("C1071C01008279", client.TakeAll());
    }

    [Theory]
    [InlineData(true, 560_000)] // 2,000 for each level, and the ticket
    [InlineData(false, 0)]
    public void Doubles_take_the_gate_unless_somebody_fells_them(bool fights, int prize)
    {
        var client = ServerClient.Enter(server, "Bruno");
        var bruno = server.FindPlayer("Bruno")!;
        long money = bruno.Hero!.Money;
        Assert.Equal("C105BF0E01", client.Ask("C1 05 BF 0E FF", "C105BF"));
        // The command lays the ticket on the ground, and the next message picks it up. Without it
        // the door has just answered 01.
        server.Run("item 14 111 0");
        client.Say("C3 05 22 00 01");
        Assert.Equal("C105BF0E00", client.Ask("C1 05 BF 0E FF", "C105BF"));
        // Out of their way.
        (bruno.Hero.X, bruno.Hero.Y) = (134, 34);
        // Ends when he is taken off map 65, or after 200 seconds at the latest. For the first
        // minute he fights in neither case, and afterwards he fells all foes once a second if he
        // fights at all.
        for (int seconds = 0; seconds < 200 && bruno.Hero.Map == 65; seconds++)
        {
            server.Advance(1);
            if (fights && seconds > 60)
                FellAll(client, "Bruno");
        }
        Assert.Equal((0, money + prize), (bruno.Hero.Map, bruno.Hero.Money));
    }

    [Theory]
    // class level castle square chaos: the room of each that is his, 0 for none
    [InlineData(4, 14, 0, 0, 0)]
    [InlineData(4, 15, 1, 1, 1)]
    [InlineData(12, 45, 2, 1, 2)] // enters earlier
    [InlineData(4, 400, 8, 6, 6)]
    [InlineData(7, 400, 8, 7, 7)] // a master
    public void Each_level_has_its_own_room_and_ticket(int heroClass, int level, int castle, int square, int chaos)
    {
        var hero = new Character { Name = "Nuria", Class = heroClass, Level = level };
        int[] rooms = [castle, square, chaos];
        Assert.Equal(rooms, new[] { Venue.BloodCastle, Venue.DevilSquare, Venue.ChaosCastle }.Select(venue => venue.RoomOf(hero)));
        // Tickets carry the number of their room as level. Tickets for other places are left out,
        // and a room 0 must bring no ticket, so level 14 expects an empty list.
        Assert.Equal(rooms.Where(room => room > 0), Venue.TicketsFor(hero).Where(item => (item.Group, item.Number) is (13, 18) or (14, 19) or (13, 29)).Select(item => item.Level));
    }

    [Fact]
    public void The_square_sends_three_waves_of_the_players_level_and_ranks_him()
    {
        var client = ServerClient.Enter(server, "Bruno");
        long money = server.FindPlayer("Bruno")!.Hero!.Money;
        // Room numbers in this message start at 0. The first room refuses Bruno with 03, and 02
        // lets him into the third.
        Assert.Equal("C1049003", client.Ask("C1 05 90 00 FF", "C10490"));
        client.Say("C1 05 90 02 FF");
        server.Advance(30);
        // Numbers come low byte first: 8403 is 900, and 0600 is the 6 foes counted below.
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C10A9B00" + "8403" + "0600"));

        string[] told = [];
        for (int wave = 0; wave < 3; wave++)
        {
            var foes = server.World.Creatures.Where(one => one is { Map: 9, IsThere: true }).ToArray();
            Assert.Equal(6, foes.Length);
            // The waves have levels 176, 198 and 220. Felling one brings the next without any
            // Advance.
            Assert.All(foes, foe => Assert.Equal(176 + 22 * wave, foe.Level));
            told = FellAll(client, "Bruno");
        }
        // 18 of them, 10 points for each level of the room.
        Assert.Contains(told, message => message.StartsWith("C11D930101" + "4272756E6F0000000000" + "0000" + "B09A0000"));
        // 18 foes at 10 points for each of 220 levels make 39,600, which is B09A0000 above. Each
        // point pays 10 zen, and 120,000 come on top.
        Assert.Equal(money + 10 * 39_600 + 120_000, server.FindPlayer("Bruno")!.Hero!.Money);
        server.Advance(10);
        Assert.Equal(0, server.FindPlayer("Bruno")!.Hero!.Map);
    }

    [Theory]
    // what one asks for at the door, the lowest level that it lets in, the ticket
    [InlineData("C1 05 9A 01 FF", 15, 13, 18, 1)]
    [InlineData("C1 05 9A 02 FF", 65, 13, 18, 2)]
    [InlineData("C1 05 9A 03 FF", 113, 13, 18, 3)]
    [InlineData("C1 05 90 00 FF", 15, 14, 19, 1)]
    [InlineData("C1 05 90 01 FF", 131, 14, 19, 2)]
    [InlineData("C1 06 AF 01 01 FF", 15, 13, 29, 1)]
    [InlineData("C1 05 BF 0E FF", 1, 14, 111, 0)]
    public void Whoever_wins_gets_more_than_he_paid_for_the_ticket(string request, int level, int group, int number, int ticketLevel)
    {
        var client = ServerClient.Enter(server, "Amaya");
        var hero = server.FindPlayer("Amaya")!.Hero!;
        Item ticket = new(group, number, ticketLevel, 1);
        (hero.Level, hero.Money) = (level, 0);
        // Money and bag start empty but for the ticket, so all that he has at the end was won.
        hero.Items.Clear();
        hero.Items[12] = ticket;
        client.Say(request);
        // Had the door refused him, the loop would not run and the sum would say nothing about the
        // match.
        Assert.NotEqual(0, hero.Map);
        for (int seconds = 0; seconds < 300 && hero.Map != 0; seconds++)
        {
            server.Advance(1);
            FellAll(client, "Amaya");
        }
        // Prizes count for what a merchant would pay, so a jewel can make up for little money. The
        // sum must exceed the ticket's price by at least 1.
        long won = hero.Money + hero.Items.Values.Sum(item => ItemRules.SellPrice(item.Classic()));
        Assert.InRange(won, ItemRules.BuyPrice(ticket.Classic()) + 1, long.MaxValue);
    }

    [Fact]
    public void The_countdown_of_the_fortress_leads_to_a_fight()
    {
        var client = ServerClient.Enter(server, "Bruno");
        client.Say("C1 0A 8E 02 00 00 00 00 07 00");
        // The last four bytes, 30750000, are 30,000 with the low byte first: the 30 seconds of the
        // countdown in thousandths.
        Assert.Equal(["C1071C01458022", "C10CF7020001010030750000"], client.TakeAll().Where(message => message[4..6] is "1C" or "F7"));
        server.Advance(30);
        string[] told = client.TakeAll();
        for (int zone = 1; zone <= 3; zone++)
        {
            Assert.Contains(told, message => message.StartsWith($"C10CF702000{1}0{zone}"));
            // What is told here replaces the old messages, so the start of zones 2 and 3 must
            // follow from felling the zone before.
            told = FellAll(client, "Bruno");
        }
        Assert.Contains("C10CF7060200000060EA0000", told);
    }

    /// <summary>Those that the match has sent so far die, and what is told of it.</summary>
    string[] FellAll(ServerClient client, string name)
    {
        var player = server.FindPlayer(name)!;
        // The array is a copy, because deaths change the list of creatures. Foes that appear
        // meanwhile are left for the next call, and that keeps the waves apart.
        foreach (var foe in server.World.Creatures.Where(one => one is { IsMonster: true, IsThere: true, IsMortal: true } && one.Map == player.Hero!.Map).ToArray())
            player.Meet(foe, "die");
        return client.TakeAll();
    }

    [Fact]
    public void An_invasion_comes_and_goes_by_its_hour()
    {
        const int GOLDEN = 9, HAPPY_HOUR = 7;
        var client = ServerClient.Enter(server, "Bruno");
        int Invaders() => server.World.Creatures.Count(one => one.Type is 78 or 79 or 82);
        Assert.Equal((40, 0), (server.MinutesTo(GOLDEN), Invaders()));

        server.Run("later 40");
        // The later command only moves the hour; the short step after it lets the server act on
        // it.
        server.Advance(1);
        Assert.Equal((0, 8), (server.MinutesTo(GOLDEN), Invaders()));
        Assert.Contains("C1050B0103", client.TakeAll());
        Assert.Equal("C10791090000" + "00", client.Ask("C1 05 91 09 01", "C10791"));

        server.Run("later 20");
        server.Advance(1);
        // 60 minutes have passed and 100 remain, so the next one comes at 160, two hours after the
        // one at 40.
        Assert.Equal((100, 0), (server.MinutesTo(GOLDEN), Invaders()));
        Assert.Contains("C1050B0000", client.TakeAll());

        // At 60 minutes the first happy hour is long over, and the second one begins at 70.
        long Worth()
        {
            var hero = server.FindPlayer("Bruno")!;
            long before = hero.Hero!.Experience;
            hero.Meet(server.World.Creatures.First(one => one is { Type: 7, IsThere: true }), "die");
            return hero.Hero.Experience - before;
        }
        // Measured before the clock moves on, while no happy hour runs. Ten minutes later the same
        // kind of monster must bring twice as much.
        long usual = Worth();
        server.Run("later 10");
        server.Advance(1);
        Assert.Equal((0, 2 * usual), (server.MinutesTo(HAPPY_HOUR), Worth()));
    }

    [Fact]
    public void An_invasion_ends_when_nobody_is_left_of_it()
    {
        var client = ServerClient.Enter(server, "Bruno");
        server.Run("invade dragon on");
        foreach (var dragon in server.World.Creatures.Where(one => one.Type == 44).ToArray())
            server.FindPlayer("Bruno")!.Meet(dragon, "die");
        // Emptied after the deaths, so the farewell must come from the next step of the clock. The
        // hour has hardly moved, so it isn't time that ends the invasion.
        client.TakeAll();
        server.Advance(1);
        Assert.Contains(client.TakeAll(), message => message.Contains(Convert.ToHexString("Red Dragon Invasion termin"u8)));
        Assert.DoesNotContain(server.World.Creatures, one => one.Type == 44);
    }

    [Fact]
    public void Great_monsters_leave_a_jewel()
    {
        ServerClient.Enter(server, "Bruno");
        server.Run("invade golden on");
        // Single throws unless exactly one creature of that type is on the boss's map. The numbers
        // below follow the order of these deaths, with 0 for anything outside group 14.
        foreach (var boss in Orvane.Practice.Boss.All)
            server.FindPlayer("Bruno")!.Meet(server.World.Creatures.Single(one => (one.Type, one.Map) == (boss.Type, boss.Map)), "die");
        Assert.Equal([13, 14, 16, 13, 22], server.World.Drops.Values.Select(drop => drop.Item is { Group: 14 } jewel ? jewel.Number : 0));
    }

    [Theory]
    [InlineData("/invasiones", "C2009BEE05" + "536171756561646F7220646F7261646F")]
    [InlineData("/bosses", "C20059ED03" + "476F72676F6E6100")]
    [InlineData("/bosses lista", "C200")]
    public void Lists_are_asked_for_in_the_chat(string text, string answer)
    {
        var client = ServerClient.Enter(server, "Bruno");
        server.Run("invade golden on");
        server.Run("invade silver off");
        // The commands may have sent messages of their own, and Take reads the oldest one, so the
        // queue must be empty before he speaks.
        client.TakeAll();
        client.Speak(text);
        string told = client.Take();
        Assert.StartsWith(answer, told);
        if (text.EndsWith("lista"))
            Assert.Contains(Convert.ToHexString(Encoding.UTF8.GetBytes("Balrog del alba")), told);
    }

    [Fact]
    public void The_cash_shop_sells_for_credits()
    {
        var client = ServerClient.Enter(server, "Bruno");
        Assert.Equal("C105D20201", client.Ask("C1 05 D2 02 00", "C1"));
        // The number of the package is four bytes, low byte first: 0902 is 521, which is sold. 767
        // is answered with 05.
        Assert.Equal("C105D20300", client.Ask("C1 17 D2 03 " + "09020000" + new string('0', 30), "C105D2"));
        Assert.Equal("C105D20305", client.Ask("C1 17 D2 03 " + "FF020000" + new string('0', 30), "C105D2"));
        // The credits come as the eight bytes of a double. The package has cost 150 of the 5000.
        Assert.StartsWith("C12DD20100" + BitConverter.ToString(BitConverter.GetBytes(4850.0)).Replace("-", ""), client.Ask("C1 04 D2 01", "C1"));
    }

    // Level and option, six excellent options and luck; what arrives, and what is left of 5000.
    [Theory]
    [InlineData("49", "68", "00", "034C3770", 3368)] // +9 +16, two options of which items have one elsewhere, luck
    [InlineData("00", "03", "00", "03002903", 3800)]
    [InlineData("0F", "3F", "04", null, 5000)]               // nobody gets six
    public void A_sword_is_made_as_it_was_ordered(string made, string options, string result, string? sword, int credits)
    {
        var client = ServerClient.Enter(server, "Bruno");
        // The low half of the first byte is the level and the high half the option in steps of 4:
        // 49 is +9 +16. In the last byte 40 is luck and the six bits below it are excellent
        // options, so 68 is luck and two of them.
        client.Say($"C1 17 D2 03 F5010000 0B000000 00000000 {made}00 FC010000 {options}");
        string[] told = client.TakeAll();
        Assert.Contains("C105D203" + result, told);
        // A refused order sends no message 22, so both sides are null, and the credits must be
        // untouched.
        Assert.Equal(sword, told.FirstOrDefault(message => message[4..6] == "22")?[8..16]);
        Assert.Equal(credits, server.Accounts.Enter("orvane", "orvane")!.Credits);
    }

    [Fact]
    public void The_helper_is_kept_charged_and_goes_on_offline()
    {
        // Four bytes of header and 257 of settings make 261, the 0105 of the length.
        string settings = "C20105AE" + new string('0', 514);
        var client = ServerClient.Enter(server, "Bruno");
        client.Say(settings);
        Assert.Equal("C10DBF51" + new string('0', 18), client.Ask("C1 05 BF 51 00", "C1"));
        Assert.Contains("616C72656164792072756E6E696E67", client.Ask("C1 05 BF 51 00", "C1"));
        server.Advance(60);
        Assert.Contains("C10DBF5101000000F401000000", client.TakeAll());

        client.Speak("/offlevel");
        Assert.Contains(client.TakeAll(), message => message.Contains(Convert.ToHexString("Offline leveling started"u8)));
        Assert.True(client.IsClosed);
        // Enter would throw away the messages that come on entering, and the settings are among
        // them, so he logs in step by step. They must return byte for byte as he sent them before.
        client = new ServerClient(server, "/ws");
        client.Say(ServerClient.Login("orvane", "orvane", extended: false));
        client.Say("C1 0E F3 03 4272756E6F0000000000");
        Assert.Contains(settings, client.TakeAll());
    }
}

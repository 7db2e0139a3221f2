using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

public class ServerEventsTests
{
    readonly PracticeServer server = new();

    [Fact]
    public void A_castle_is_played_from_the_entry_to_the_score()
    {
        var client = ServerClient.Enter(server, "Celia");
        Assert.Equal("C1049A01", client.Ask("C1 05 9A 01 FF", "C1049A"));
        server.Run("item 13 18 1");
        client.Say("C3 05 22 00 01");
        client.TakeAll();

        client.Say("C1 05 9A 01 FF");
        Assert.Equal(["C1071C010B0E32", "C1049203", "C1049A00"], client.TakeAll().Where(message => message[4..6] is "1C" or "92" or "9A"));
        server.Advance(30);
        var (guards, told) = Seen(client);
        Assert.Contains(told, message => message.StartsWith("C10A9B0084030800"));

        told = Fell(client, guards);
        Assert.Contains("C10B46000801010D460F4B", told);
        told = Fell(client, Ids(told));
        Assert.Contains("C10B46000401010D4C0F4F", told);
        told = Fell(client, Ids(told));
        Assert.Contains(told, message => message.StartsWith("C11D9301FF43656C6961"));
        server.Advance(10);
        Assert.Contains("C1071C01008279", client.TakeAll());
    }

    [Fact]
    public void The_square_sends_three_waves_of_the_players_level_and_ranks_him()
    {
        var client = ServerClient.Enter(server, "Bruno");
        long money = server.FindPlayer("Bruno")!.Hero!.Money;
        client.Say("C1 05 90 02 FF");
        server.Advance(30);
        Assert.Contains(client.TakeAll(), message => message.StartsWith("C10A9B00" + "8403" + "0600"));

        string[] told = [];
        for (int wave = 0; wave < 3; wave++)
        {
            var foes = server.World.Creatures.Where(one => one is { Map: 9, IsThere: true }).ToArray();
            Assert.Equal(6, foes.Length);
            Assert.All(foes, foe => Assert.Equal(220 + 22 * wave, foe.Level));
            foreach (var foe in foes)
                server.FindPlayer("Bruno")!.Meet(foe, "die");
            told = client.TakeAll();
        }
        // 18 of them, 10 points for each level of the room.
        Assert.Contains(told, message => message.StartsWith("C11D930101" + "4272756E6F0000000000" + "0000" + "B09A0000"));
        Assert.Equal(money + 10 * 39_600, server.FindPlayer("Bruno")!.Hero!.Money);
        server.Advance(10);
        Assert.Equal(0, server.FindPlayer("Bruno")!.Hero!.Map);
    }

    [Fact]
    public void The_countdown_of_the_fortress_leads_to_a_fight()
    {
        var client = ServerClient.Enter(server, "Bruno");
        client.Say("C1 0A 8E 02 00 00 00 00 07 00");
        Assert.Equal(["C1071C01458022", "C10CF7020001010030750000"], client.TakeAll().Where(message => message[4..6] is "1C" or "F7"));
        server.Advance(30);
        for (int zone = 1; zone <= 3; zone++)
        {
            Assert.Contains(client.TakeAll(), message => message.StartsWith($"C10CF702000{1}0{zone}"));
            foreach (var guardian in server.World.Creatures.Where(one => one is { Map: 69, IsThere: true, IsMortal: true }).ToArray())
                server.FindPlayer("Bruno")!.Meet(guardian, "die");
        }
        Assert.Contains("C10CF7060200000060EA0000", client.TakeAll());
    }

    /// <summary>The monsters that have just appeared.</summary>
    static (string[] Ids, string[] Told) Seen(ServerClient client)
    {
        string[] told = client.TakeAll();
        return (Ids(told), told);
    }

    static string[] Ids(string[] told) => [.. told.Where(message => message.StartsWith("C2") && message[6..8] == "13").Select(message => message[10..14])];

    string[] Fell(ServerClient client, string[] ids)
    {
        foreach (string id in ids)
        {
            for (int i = 0; i < 10; i++)
                client.Say($"C1 07 11 {id} 78 01");
        }
        server.Advance(0.6);
        return client.TakeAll();
    }

    [Fact]
    public void An_invasion_comes_and_goes_by_its_hour()
    {
        const int GOLDEN = 9, HAPPY_HOUR = 7;
        var client = ServerClient.Enter(server, "Bruno");
        int Invaders() => server.World.Creatures.Count(one => one.Type is 43 or 78 or 79);
        Assert.Equal((40, 0), (server.MinutesTo(GOLDEN), Invaders()));

        server.Run("later 40");
        server.Advance(1);
        Assert.Equal((0, 8), (server.MinutesTo(GOLDEN), Invaders()));
        Assert.Contains("C1050B0103", client.TakeAll());
        Assert.Equal("C10791090000" + "00", client.Ask("C1 05 91 09 01", "C10791"));

        server.Run("later 20");
        server.Advance(1);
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
        client.TakeAll();
        server.Advance(1);
        Assert.Contains(client.TakeAll(), message => message.Contains(Convert.ToHexString("Red Dragon Invasion termin"u8)));
        Assert.DoesNotContain(server.World.Creatures, one => one.Type == 44);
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
        Assert.Equal("C105D20300", client.Ask("C1 17 D2 03 " + "09020000" + new string('0', 30), "C105D2"));
        Assert.Equal("C105D20305", client.Ask("C1 17 D2 03 " + "FF020000" + new string('0', 30), "C105D2"));
        Assert.StartsWith("C12DD20100" + BitConverter.ToString(BitConverter.GetBytes(4850.0)).Replace("-", ""), client.Ask("C1 04 D2 01", "C1"));
    }

    [Fact]
    public void The_helper_is_kept_charged_and_goes_on_offline()
    {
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
        client = new ServerClient(server, "/ws");
        client.Say(ServerClient.Login("orvane", "orvane", extended: false));
        client.Say("C1 0E F3 03 4272756E6F0000000000");
        Assert.Contains(settings, client.TakeAll());
    }
}

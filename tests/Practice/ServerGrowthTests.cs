using Orvane.Practice;

namespace Orvane.Tests;

public class ServerGrowthTests
{
    readonly PracticeServer server = new();

    [Theory]
    [InlineData(false, "C10CF30610", "C10CF30600")]
    [InlineData(true, "C118F30600000100", "C118F30600000000")]
    public void Each_point_is_acknowledged_or_refused(bool extended, string accepted, string refused)
    {
        var client = ServerClient.Enter(server, "Ezequiel", extended: extended);
        for (int i = 0; i < 1000; i++)
            Assert.StartsWith(accepted, client.Ask("C1 05 F3 06 00", "C1"));
        Assert.StartsWith(refused, client.Ask("C1 05 F3 06 00", "C1"));
    }

    [Fact]
    public void Master_skills_grow_and_the_tree_gives_the_points_back()
    {
        var client = ServerClient.Enter(server, "Celia");
        Assert.Equal("C11CF35201002200" + "00000000" + "2C010000" + "01000000" + "0000803F" + "00000040", client.Ask("C1 06 F3 52 2C 01", "C1"));
        Assert.Equal("C10BE80801" + "404B4C00" + "0100", client.Ask("C1 04 E8 07", "C1"));
        client.Say("C1 04 E8 05");
        string[] told = client.TakeAll();
        Assert.Equal("C10DE806" + "0001" + "00000000" + "2300" + "00", told[0]);
        Assert.Equal("C2000CF3530000000000" + "0000", told[^1]);
    }

    [Theory]
    [InlineData(false, 20)]
    [InlineData(true, 28)]
    public void Beyond_the_last_level_masters_grow(bool extended, int length)
    {
        var client = ServerClient.Enter(server, "Celia", extended: extended);
        server.FindPlayer("Celia")!.Hero!.MasterGain = Character.MasterExperienceFor(36) - Character.MasterExperienceFor(35) - 1;
        string news = client.Strike(server, "0004").First(message => message.StartsWith($"C1{length:X2}F351"));
        Assert.StartsWith("2400" + "0100" + "2400", news[8..]);
    }

    [Fact]
    public void A_master_reset_begins_anew()
    {
        var client = ServerClient.Enter(server, "Celia");
        server.Run("reset");
        Assert.StartsWith("C11CE8010100" + "D2000000", client.Take());
        client.Say("C1 04 E8 01");
        string[] told = client.TakeAll();
        Assert.Equal("C105E80200", told[0]);
        Assert.Contains("C110E80443656C69610000000000" + "0100", told);
        Assert.Equal("C105E80201", client.Ask("C1 04 E8 01", "C105E802"));
    }

    [Fact]
    public void Prizes_of_the_pass_are_given_once()
    {
        var client = ServerClient.Enter(server, "Amaya");
        client.Say("C1 05 E8 20 01");
        string[] told = client.TakeAll();
        Assert.Equal(["E822", "E822", "E820"], told.Select(message => message[6..10]));
        Assert.Equal("01010000", told[2][38..46]); // goal 1 reached, goal 2 not
        Assert.Equal("C109E821" + "0000000200", client.Ask("C1 06 E8 21 00 00", "C109E8"));
        Assert.Equal("C109E821" + "0200000200", client.Ask("C1 06 E8 21 00 00", "C109E8"));
        Assert.Equal("C109E821" + "0101000000", client.Ask("C1 06 E8 21 01 00", "C109E8"));
    }

    [Theory]
    [InlineData(3, "C1071C01018022")]
    [InlineData(8, "nothing")] // too dear
    [InlineData(99, "nothing")]
    public void Warps_have_a_price(int number, string answer)
    {
        var client = ServerClient.Enter(server, "Bruno");
        Assert.Equal(answer, client.Ask($"C1 0A 8E 02 00000000 {number:X2} 00", "C1071C"));
    }
}

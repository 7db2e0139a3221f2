using Orvane.Practice;

namespace Orvane.Tests;

public sealed class GuildWarTests
{
    [Theory]
    [InlineData("before he came")]
    [InlineData("while he plays")]
    public void In_a_war_he_can_strike_back_with_every_window_closed(string begins)
    {
        var server = new PracticeServer();
        var (own, rival) = (server.Guilds[0], server.Guilds[1]);
        rival.Add(server.FindPlayer(Samples.COMPANION)!.Hero!, Guild.MEMBER);
        own.Rival = begins == "before he came" ? rival.Name : "";
        using var game = RunningGame.InWorld("Bruno", server, withAssets: true);
        game.Seconds(6);
        var enemy = Figures.FindPlayer(Samples.COMPANION)!;
        Assert.Equal(own.Rival.Length > 0, Target.IsFoe(enemy));

        own.Rival = rival.Name;
        game.Do("server \"cast 17\"");
        game.Seconds(1);
        Assert.True(Target.IsFoe(enemy));
    }
}

/*
 * Plays a guild war between the hero and a companion on the practice server, and checks whom the
 * client treats as a foe. Meet sets the state of the war, starts the game and brings her beside
 * him, so each test calls it first. After that the war is changed on the server alone, and the
 * tests watch whether the client finds out.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class GuildWarTests : IDisposable
{
    const int FIELD = 41;

    readonly PracticeServer server = new();
    readonly Guild own, rival;
    /// <summary>
    /// Created in Meet and not in the constructor, because the war may have to be set before the
    /// hero enters. Dispose relies on it.
    /// </summary>
    RunningGame game = null!;

    public GuildWarTests()
    {
        (own, rival) = (server.Guilds[0], server.Guilds[1]);
        // She joins the rival guild before any game runs.
        rival.Add(server.FindPlayer(Samples.COMPANION)!.Hero!, Guild.MEMBER);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    // when the war begins, how she strikes
    [InlineData("before he came", "cast 17")]
    [InlineData("while he plays", "cast 17")]
    [InlineData("while he plays", "cast 8 area")]
    public void In_a_war_he_can_strike_back_with_every_window_closed(string begins, string blow)
    {
        var enemy = Meet(isAtWar: begins == "before he came");
        // Only the row where war came first has a rival here; in the others she must not be a foe
        // yet.
        Assert.Equal(own.Rival.Length > 0, Target.IsFoe(enemy));

        // Changed on the server only; her blow follows, and a second later he must know her as a
        // foe.
        own.Rival = rival.Name;
        game.Do($"server \"{blow}\"");
        game.Seconds(1);
        Assert.True(Target.IsFoe(enemy));
    }

    [Theory]
    [InlineData("tap")]
    [InlineData("button")]
    [InlineData("area")]
    public void After_the_war_no_blow_reaches_her(string way)
    {
        var enemy = Meet(isAtWar: true);
        // Proves that this way of striking reaches her in war. Without it the later "no" would
        // mean little.
        Assert.True(Strikes());

        own.Rival = "";
        game.Seconds(40);
        Assert.False(Strikes());
        Assert.False(Target.IsFoe(enemy));

        bool Strikes()
        {
            int before = game.Sent.Length;
            // The first press may only find out how things stand.
            for (int i = 0; i < 2; i++)
            {
                SkillBar.SelectSkill(way == "area" ? SkillBar.SkillIndexOf(FIELD) : -1);
                if (way == "tap")
                    Target.Instance!.SetTarget(enemy);
                else if (way == "button")
                    TouchControls.AttackNearest(basic: true);
                else
                    Hero.Figure!.CastAreaSkillInPlace();
                game.Seconds(2);
            }
            // Ends the attack, so that no blow of this round is counted in the next.
            Hero.Figure!.StopAttack();
            var (high, low) = ((byte)(enemy.ServerId >> 8), (byte)enemy.ServerId);
            // Counts only packets sent since the start that carry her number, high byte first: in
            // bytes 3 and 4 of a 0x11 packet, or bytes 9 and 10 of a 0xDB packet.
            return game.Sent[before..].Count(packet => packet is [0xC1, _, 0x11, var a, var b, ..] && (a, b) == (high, low)
                || packet is [0xC3, _, 0xDB, _, _, _, _, _, _, var c, var d, ..] && (c, d) == (high, low)) > 0;
        }
    }

    /// <summary>They stand side by side, and what he knows of his guild is no longer new.</summary>
    GameEntity Meet(bool isAtWar)
    {
        own.Rival = isAtWar ? rival.Name : "";
        game = RunningGame.InWorld("Bruno", server);
        game.Do("server \"come\"");
        game.Seconds(40);
        return Figures.FindPlayer(Samples.COMPANION)!;
    }
}

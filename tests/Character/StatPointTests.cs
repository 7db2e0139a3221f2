/*
 * Checks that the queue spends many stat points without flooding the server or counting points
 * twice. Points stay available until their packet is sent; then they are held until the server
 * grants or refuses them, or stays silent too long. One test plays against a practice server that
 * answers late, the other writes each answer by hand.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class StatPointTests
{
    const string ADD_STRENGTH = "C105F30600";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_thousand_points_are_spent_while_the_server_answers_late(bool extended)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Ezequiel", server, extended: extended);
        int strength = Hero.Str, sentBefore = 0;
        Assert.Equal(1000, Hero.Points);
        Assert.Null(server.Run("late 1"));

        StatPointQueue.Queue(0, 1000);
        Assert.Equal(1000, StatPointQueue.Available);
        // The limit of 1800 frames ends the loop if the points never run out.
        for (int frame = 0; Hero.Points > 0 && frame < 30 * 60; frame++)
        {
            game.Frame();
            int sent = game.Sent.Count(message => Convert.ToHexString(message) == ADD_STRENGTH), spent = Hero.Str - strength;
            // At most 20 packets leave in a frame, and at most 60 may wait for their answer.
            Assert.InRange(sent - sentBefore, 0, 20);
            Assert.InRange(sent - spent, 0, 60);
            sentBefore = sent;
        }
        Assert.Equal((0, strength + 1000, 1000), (Hero.Points, Hero.Str, sentBefore));
    }

    [Fact]
    public void A_refusal_cuts_the_batch_and_silence_frees_its_points()
    {
        using var server = new QuietServer();
        server.Says("C1 08 F3 09 FA 00 00 00");
        Assert.Equal(250, Hero.Points);
        server.Game.Expect("[Stats]");

        StatPointQueue.Queue(1, 1000);
        server.Game.Seconds(1);
        // 1000 were queued with 250 at hand: 60 are on their way, and 250 - 60 leaves 190.
        Assert.Equal((60, 190), (server.Heard().Length, StatPointQueue.Available));

        // One is granted, one refused: nothing more goes out.
        server.Says("C1 05 F3 06 11");
        server.Says("C1 05 F3 06 01");
        server.Game.Seconds(1);
        Assert.Empty(server.Heard());
        // One point is spent and 58 packets still wait: 249 - 58 = 191.
        Assert.Equal((249, 191), (Hero.Points, StatPointQueue.Available));

        server.Game.Seconds(5);
        StatPointQueue.Queue(1, 10);
        server.Game.Frame();
        // Five silent seconds have freed those 58, so only the ten new ones are held: 249 - 10 =
        // 239.
        Assert.Equal((10, 239), (server.Heard().Length, StatPointQueue.Available));

        // The next hero has nothing to do with it.
        StatPointQueue.Queue(1, 100);
        Stores.ForgetHero();
        Assert.False(StatPointQueue.IsBusy);
    }
}

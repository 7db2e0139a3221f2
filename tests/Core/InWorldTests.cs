/*
 * Shows that RunningGame.InWorld yields a playable hero with either protocol setting, and that
 * harm ordered at the practice server reaches the client's health.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class InWorldTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_test_can_begin_in_the_world_and_play_steps_there(bool extended)
    {
        using var game = RunningGame.InWorld("Bruno", extended: extended);
        Assert.Equal("Bruno", Hero.Figure!.DisplayName);

        int health = Hero.Hp;
        game.Do("server \"hurt 100\"");
        game.Until(() => Hero.Hp == health - 100);
    }
}

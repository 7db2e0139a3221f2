using Orvane.Practice;

namespace Orvane.Tests;

public class PlayTests
{
    [Theory]
    [InlineData("--shots out --data out", "--shots out --data out")] // one folder for both
    [InlineData("--demo --remote out --shots out --updates --phone", "--shots out --phone")]
    [InlineData("--phone --remote", "--phone --remote")] // the game says that a file is missing
    public void The_game_gets_every_switch_that_is_its_own(string given, string passedOn) =>
        Assert.Equal(passedOn.Split(' '), Play.ForGame(given.Split(' ')));
}

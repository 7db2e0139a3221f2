using Orvane.Engine;

namespace Orvane.Tests;

public sealed class ViewClearerTests
{
    [Fact]
    public void A_tree_before_the_hero_turns_to_glass_and_back()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"map 0 90 152\"");
        game.Seconds(2);
        var tree = PlacedThing.All.Select(placed => placed.Shown).First(shown => shown is not null && ViewClearer.ShareOf(shown) < 0.2f)!;
        Assert.True(IsBlended(tree), "it is a screen of dots");

        game.Do("server \"map 0 130 116\"");
        game.Seconds(2);
        Assert.Equal((1, false), (ViewClearer.ShareOf(tree), IsBlended(tree)));
    }

    static bool IsBlended(SceneObject tree) => tree.GetBelow<Renderer>()!.Material!.Queue > 2500;
}

/*
 * Checks that things standing between the camera and the hero fade and come back when he moves on.
 * Each test runs the game with the real assets, moves the hero with a server command and gives the
 * fading two seconds before it looks. Seen is 0 for a hidden thing and 1 for one in full view.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ViewClearerTests
{
    [Fact]
    public void A_tree_before_the_hero_turns_to_glass_and_back()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"map 0 90 152\"");
        game.Seconds(2);
        // Any hidden thing will do; First throws if nothing was hidden.
        var tree = PlacedThing.All.First(placed => placed.Seen == 0 && placed.Shown is not null);
        Assert.True(IsBlended(tree), "it is a screen of dots");

        game.Do("server \"map 0 130 116\"");
        game.Seconds(2);
        Assert.Equal((1, false), (tree.Seen, IsBlended(tree)));
    }

    [Fact]
    public void A_roof_and_a_burning_chimney_go_with_their_house_and_come_back()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"map 2 115 69\"");
        game.Seconds(2);
        // ToArray keeps these very parts, so the later check asks the same three and does not
        // search again.
        var house = PlacedThing.All.Where(placed => placed.Place.Along((11700, 6600, 0)) < 300 && placed.Type is 15 or 30 or 36).ToArray();
        Assert.Equal((3, 0), (house.Length, house.Max(part => part.Seen)));

        game.Do("server \"map 2 112 46\"");
        game.Seconds(2);
        Assert.All(house, part => Assert.Equal(1, part.Seen));
    }

    [Fact]
    public void A_torch_goes_with_the_wall_on_which_it_hangs()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Assert.True(UiConfig.ApplyText(PracticeSettings.Read().ToJsonString(), "prueba"));
        GraphicsLevel.Choose(2);
        game.Do("server \"map 1 125 40\"");
        // Added things may come later than the map, so the wait for them comes before the two
        // seconds.
        game.Until(() => PlacedThing.Added.Count > 0);
        game.Seconds(2);
        var torch = PlacedThing.Added.MinBy(thing => thing.Place.Along((12600, 3950, 0)))!;
        Assert.Equal(0, torch.Seen);

        // Here another piece of the wall hides him.
        game.Do("server \"map 1 124 40\"");
        game.Seconds(2);
        Assert.Equal(1, torch.Seen);
    }

    /// <summary>
    /// Blended materials are told by a queue above 2500. A thing without a renderer or material
    /// throws here.
    /// </summary>
    static bool IsBlended(PlacedThing tree) => tree.Shown!.GetBelow<Renderer>()!.Material!.Queue > 2500;
}

/*
 * Checks the creatures, wind and clouds that maps show around the hero. The first test travels
 * through a running game, counting animals by the names of their objects as map and level change.
 * The second needs no game: it moves the view by hand and follows one cloud in numbers.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class SkyAndSeaTests
{
    /// <summary>A warning in the log fails the test, so whatever a map shows has its pictures and models.</summary>
    [Fact]
    public void The_sea_and_the_sky_have_their_animals_and_keep_them()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        UiConfig.ApplyText(PracticeSettings.Read().ToJsonString(), "prueba");

        GraphicsLevel.Choose(2);
        Go(7, 122, 66);
        Assert.True(Ambiences.Get<SeaLight>().IsHere && Ambiences.Get<SeaBubbles>().IsHere);
        Assert.True(Bubbles.Count > 0, "no bubble rises");
        var fish = Animals("Object8/Fish");
        Assert.InRange(fish.Length, 5, 40);
        // Height is Y here and the ground is asked for by X and Z. Each fish must keep more than
        // 40 above it.
        Assert.All(fish, one => Assert.True(one.Position.Y > RynSpace.GroundHeight(one.Position.X, one.Position.Z, 0) + 40, "it swims in the ground"));

        // Far below the islands there are dragons whatever the quality. All others need it.
        Go(10, 128, 62);
        // No fish may have come along from the map before.
        Assert.Equal((0, 3), (Animals("Object8/Fish").Length, Animals("Monster/Monster32").Length));
        Assert.InRange(Animals("Object1/Bird01").Length, 9, 15);
        Assert.True(Wind.Steady.Length > 0 && AirCurrents.Heading is not null);
        GraphicsLevel.Choose(0);
        game.Seconds(1);
        Assert.Equal((3, 0, 0f), (Animals("Monster/Monster32").Length, Animals("Object1/Bird01").Length, Wind.Steady.Length));
        Go(0, 140, 130);
        Assert.Empty(Animals("Monster/Monster32"));

        void Go(int map, int x, int y)
        {
            game.Do($"server \"map {map} {x} {y}\"");
            game.Until(() => MapLoader.LoadedMap == map);
            game.Seconds(3);
        }

        static SceneObject[] Animals(string model)
        {
            var found = new List<SmdAnimator>();
            Scenes.FindAll(found);
            // The creature is the parent of the object that carries the animator, and animators
            // without a parent drop out. The name is compared by its beginning, so Object8/Fish
            // finds fish of any number.
            return [.. found.Select(animator => animator.Owner.Parent).OfType<SceneObject>().Where(one => one.Name.StartsWith("Criatura_" + model, StringComparison.Ordinal))];
        }
    }

    [Fact]
    public void Clouds_stay_where_they_are_while_the_hero_walks()
    {
        View.Update((12800, 3100, 0));
        DriftingSheet cloud = new(View.Focus + (300, 0, 0), 100, 0, 0, 1);
        View.Update((12850, 3100, 0));
        cloud.Drift((3, 0, 0), 1000);
        // The cloud began at 12800 + 300 = 13100 and drifts by 3. The hero's 50 steps do not move
        // it.
        Assert.Equal((13103, 1f), (cloud.Place.X, cloud.Share(1000)));

        // Whoever outruns it finds it before him.
        View.Update((14200, 3100, 0));
        cloud.Drift(default, 1000);
        // At 13103 it lies 1097 behind the hero, beyond the reach of 1000. It jumps twice the
        // reach ahead, to 15103, which is 903 before him.
        Assert.Equal(15103, cloud.Place.X);
    }
}

/*
 * Checks the rock below the winter map, first as a mesh built from a small grid of tiles, then in
 * a running world where the map and its settings come and go. The world tests apply the practice
 * settings and choose a graphics level before they travel, then give the game time to build or
 * remove things.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class AbyssTests
{
    /// <summary>An island of three by three tiles: each side of a tile is an edge, but where corners are cut one slant takes the place of two.</summary>
    [Theory]
    [InlineData(false, 12)]
    [InlineData(true, 8)]
    public void Rock_hangs_below_each_edge_of_the_ground(bool cutCorners, int edges)
    {
        var walls = new ushort[MapLoader.CELLS];
        // A tile's index is its row times SIZE plus its column. Columns 10 to 12 of rows 20 to 22
        // are ground; the rest has none.
        for (int i = 0; i < walls.Length; i++)
            walls[i] = i % MapLoader.SIZE is >= 10 and < 13 && i / MapLoader.SIZE is >= 20 and < 23 ? (ushort)0 : (ushort)MapAttributes.TW_NOGROUND;
        var rock = new AbyssRock(Section.None);
        // With tiles of 100 the island reaches from 1000 to 1300 in X, so the range checked below
        // leaves 50 on either side.
        var mesh = rock.Build(walls, cutCorners)!;
        // The nine tiles have twelve outer sides. Cutting the four corners takes away eight and
        // adds four slants, which leaves 8.
        Assert.Equal(edges, rock.Edges);
        // All of it stands out from the island, but for what lies on its snow.
        Assert.All(mesh.Vertices, place => Assert.InRange(place.X, 950, 1350));
        Assert.Equal(rock.Floor, mesh.Vertices.Min(place => place.Y));
    }

    [Fact]
    public void The_abyss_belongs_to_the_winter_and_goes_with_it()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Assert.True(UiConfig.ApplyText(PracticeSettings.Read().ToJsonString(), "prueba"));
        GraphicsLevel.Choose(2);
        // Coming back to map 2 shows that leaving it has not spoiled the next visit.
        foreach (int map in (int[])[2, 0, 2])
        {
            game.Do($"server \"map {map} 124 30\"");
            game.Until(() => MapLoader.LoadedMap == map);
            game.Seconds(2);
            Assert.Equal(map == 2, AbyssCurtain.Depth is { } depth && depth.Floor < depth.Top);
            Assert.Equal(map == 2, Scenes.Find("[RuzuvoAbismo]") is not null && Scenes.Find("[RuzuvoNieblaAbismo]") is not null);
        }
    }

    [Fact]
    public void What_the_winter_hides_comes_back_when_its_settings_go()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        var settings = PracticeSettings.Read();
        Assert.True(UiConfig.ApplyText(settings.ToJsonString(), "prueba"));
        GraphicsLevel.Choose(2);
        game.Do("server \"map 2 124 30\"");
        game.Until(() => MapLoader.LoadedMap == 2);
        game.Seconds(1);
        // Collected before the settings change, since afterwards nothing would tell these things
        // from the others. An empty list would let the last check pass without testing anything,
        // hence NotEmpty.
        var hidden = PlacedThing.All.FindAll(thing => thing.Instance is { Active: false });
        Assert.NotEmpty(hidden);

        settings["gfx"]!["hd"]!["byMap"]!["2"]!["winter"] = false;
        Assert.True(UiConfig.ApplyText(settings.ToJsonString(), "prueba"));
        game.Seconds(1);
        Assert.All(hidden, thing => Assert.True(thing.Instance is { IsDestroyed: false, Active: true }));
    }
}

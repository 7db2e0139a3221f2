using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HeroTests
{
    [Fact]
    public void The_hero_walks_around_a_wall_leg_by_leg()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        var hero = PlayerController.LocalInstance!;
        MapLoader.Load(0);
        hero.TeleportToTile(15, 30);

        hero.WalkTo(25, 30);
        for (int i = 0; i < 400 && (hero.TileX, hero.TileY) != (25, 30); i++)
            game.Frame(0.04);

        Assert.Equal((25, 30), (hero.TileX, hero.TileY));
        Assert.False(hero.IsWalkingPath);
        Assert.Equal(15, hero.Owner.Position.Y, 2);
    }

    [Fact]
    public void The_stick_slides_along_a_wall_and_stops_with_the_step()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        var hero = PlayerController.LocalInstance!;
        MapLoader.Load(0);
        hero.TeleportToTile(19, 10);
        TouchControls.Instance!.Enabled = false;

        hero.SetStick(1, 1);
        for (int i = 0; i < 40; i++)
            game.Frame(0.04);
        hero.SetStick(0, 0);
        for (int i = 0; i < 20; i++)
            game.Frame(0.04);

        Assert.Equal(19, hero.TileX);
        Assert.InRange(hero.TileY, 13, 16);
        Assert.False(hero.IsWalkingPath);
    }

    [Fact]
    public void The_hero_comes_back_from_maps_without_files()
    {
        using var game = new RunningGame("GameScene");
        using var files = new SmallMap();

        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 00 0A 0B")); // nothing was loaded before
        Assert.Equal((0, 0), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 05 0A 0B"));
        Assert.Equal((0, 5), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 00 0A 0B"));
        Assert.Equal((0, 0), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
    }
}

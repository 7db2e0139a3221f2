using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class CameraTests
{
    [Fact]
    public void The_camera_is_there_when_the_hero_is_somewhere_else()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        var (hero, camera) = (Hero.Figure!, Camera.Main!.Owner);
        MapLoader.Load(0);
        hero.PlaceAt(10, 10);
        game.Frame();
        var from = camera.Position - hero.Owner.Position;

        hero.PlaceAt(200, 200);
        game.Frame();
        Assert.Equal(0, Vector3.Distance(from, camera.Position - hero.Owner.Position), 1f);
        game.Seconds(2);
        Assert.Equal(0, Vector3.Distance(from, camera.Position - hero.Owner.Position), 1f);
    }

    /// <summary>From straight above all is ground; the flatter view of the beginning has the horizon in its upper quarter.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void From_the_farthest_zoom_the_upper_edge_is_not_all_fog(int quality)
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        GameSettings.Set(quality, 1, 1, 1, true, true, true, true, 1);
        var controller = Camera.Main!.Owner.Get<CameraController>()!;
        controller.ZoomScale(100);
        game.Seconds(3);
        Assert.InRange(GroundAt(0.75f), 0, GameSettings.FogEnd);

        controller.TiltBy(90);
        game.Seconds(3);
        Assert.InRange(GroundAt(1), GameSettings.FogStart, GameSettings.FogEnd * 1.02f);
    }

    /// <summary>How far away the ground is that one sees at this part of the screen's height.</summary>
    static float GroundAt(float height)
    {
        var (from, way) = Camera.Main!.RayThrough(new(Screen.Width / 2f, Screen.Height * height));
        return (from.Y - 15) / -way.Y;
    }
}

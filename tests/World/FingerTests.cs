using Orvane.Engine;

namespace Orvane.Tests;

public sealed class FingerTests
{
    [Fact]
    public void Fingers_that_part_bring_the_camera_closer()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        game.Frame(0.04);
        var camera = Scenes.FindFirst<CameraController>()!;
        float before = camera.CurrentZoom;

        Put(InputKind.TouchDown, 600, 660);
        game.Frame(0.04);
        for (int spread = 0; spread <= 100; spread += 20)
        {
            Put(InputKind.TouchMove, 600 - spread, 660 + spread);
            game.Frame(0.04);
        }
        Put(InputKind.TouchUp, 500, 760);
        for (int i = 0; i < 20; i++)
            game.Frame(0.04);

        Assert.InRange(camera.CurrentZoom, 1, before * 0.7f);
    }

    [Fact]
    public void A_reset_brings_back_the_first_view()
    {
        using var game = new RunningGame("GameScene");
        var camera = Scenes.FindFirst<CameraController>()!;
        float before = camera.CurrentZoom;

        camera.ZoomScale(0.6f);
        game.Frame(1);
        Assert.InRange(camera.CurrentZoom, 1, before * 0.7f);
        CameraController.ResetView();
        game.Frame(1);
        Assert.Equal(before, camera.CurrentZoom, 10f);
    }

    static void Put(InputKind kind, float first, float second)
    {
        Input.Inject(new(kind) { Id = 1, Position = new(first, 500) });
        Input.Inject(new(kind) { Id = 2, Position = new(second, 500) });
    }
}

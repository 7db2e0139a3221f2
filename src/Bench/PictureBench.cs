using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Whole pictures of the town, drawn by the real driver until the last pixel: for machines without a graphics card.</summary>
static class PictureBench
{
    public static void Run()
    {
        Shader.AddFrom(typeof(GameStart).Assembly);
        Stage.StartWorld();
        App.RunFrame();
        MapLoader.Load(0);
        PlayerController.LocalInstance!.TeleportToTile(130, 112);
        Stage.Print("picture.ms", Stage.Measure(() =>
        {
            Clock.TurnByHand(1 / 60.0);
            App.RunFrame();
            Graphics.Gl.Finish();
            Window.Swap();
        }, 40), "ms");
        App.Stop();
    }
}

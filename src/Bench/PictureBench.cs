using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Whole pictures of the town, drawn by the real driver until the last pixel: for machines without a graphics card.</summary>
static class PictureBench
{
    const int FRAMES = 40;

    public static void Run()
    {
        Shader.AddFrom(typeof(GameStart).Assembly);
        Stage.StartWorld();
        App.RunFrame();
        MapLoader.Load(0);
        Hero.Figure!.TeleportToTile(130, 112);
        Stage.Print("picture.ms", Stage.Measure(DrawFrame, FRAMES), "ms");

        // What all cores together worked tells more where others use them too.
        var before = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < FRAMES; i++)
            DrawFrame();
        Stage.Print("picture.cores.ms", (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / FRAMES, "ms");
        App.Stop();
    }

    static void DrawFrame()
    {
        Clock.TurnByHand(1 / 60.0);
        App.RunFrame();
        Graphics.Gl.Finish();
        Window.Swap();
    }
}

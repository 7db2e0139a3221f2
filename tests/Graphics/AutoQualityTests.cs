using Orvane.Engine;

namespace Orvane.Tests;

public sealed class AutoQualityTests : IDisposable
{
    readonly RunningGame game = RunningGame.InWorld(withAssets: true);

    public AutoQualityTests()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" } } }""", "prueba"));
        game.Expect("respaldo automatico");
    }

    public void Dispose() => game.Dispose();

    void Run(float seconds, float framesPerSecond)
    {
        for (int i = 0; i < seconds * framesPerSecond; i++)
            game.Frame(1 / framesPerSecond);
    }

    [Fact]
    public void A_machine_that_is_far_too_slow_gets_the_plain_world_at_once_and_at_its_next_start()
    {
        Run(1, 30);
        Assert.Equal(2, GraphicsLevel.Here);
        Run(29, 10);
        Assert.Equal(0, GraphicsLevel.Here);

        AutoQuality.Reset();
        Assert.Equal(0, GraphicsLevel.Here);
        GraphicsLevel.Choose(2);
        GraphicsLevel.Choose(-1);
        Assert.Equal(2, GraphicsLevel.Here);
    }

    [Fact]
    public void A_limit_of_0_leaves_the_level_as_it_is()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all", "minFps": 0 } } }""", "prueba"));
        Run(40, 10);
        Assert.Equal(2, GraphicsLevel.Here);
    }

    [Fact]
    public void Without_the_steps_only_its_own_limit_lowers_the_level()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" }, "perf": { "auto": false } } }""", "prueba"));
        GameSettings.SetFps60(true);
        Run(60, 40);
        Assert.Equal((30, 2), (GameSettings.TargetFps, GraphicsLevel.Here));
        Run(30, 20);
        Assert.Equal(0, GraphicsLevel.Here);
    }

    [Fact]
    public void A_window_that_nobody_sees_proves_nothing()
    {
        Input.Inject(new(InputKind.FocusLost));
        Run(40, 10);
        Assert.Equal((2, 0), (GraphicsLevel.Here, AutoQuality.Step));
    }

    [Theory]
    [InlineData(false, 20, 30)]
    [InlineData(true, 40, 60)]
    public void Steps_go_and_come_back_at_any_frame_rate(bool is60, float slow, float enough)
    {
        GameSettings.SetFps60(is60);
        GraphicsLevel.Choose(1);
        Run(7, slow);
        Assert.Equal(0, AutoQuality.Step); // it has just arrived
        Run(17, slow);
        Assert.Equal((3, 0.85f, 1), (AutoQuality.Step, GameSettings.AutoScale, GraphicsLevel.Here));
        Run(3, slow);
        Assert.Equal([0.25f], ShownGrass());
        Run(104, enough);
        Assert.Equal((0, 1f), (AutoQuality.Step, GameSettings.AutoScale));
        Run(3, enough);
        Assert.Equal([1], ShownGrass());

        // Needed again at once: the next try waits.
        Run(6, slow);
        Run(40, enough);
        Assert.Equal(1, AutoQuality.Step);
    }

    /// <summary>Which part of the tufts near the hero stands.</summary>
    static IEnumerable<float> ShownGrass()
    {
        List<CopiesRenderer> grass = [];
        Scenes.FindAll(grass);
        return grass.Where(tufts => tufts.Enabled).Select(tufts => MathF.Round(tufts.Share, 3)).Distinct();
    }

    [Fact]
    public void A_new_configuration_makes_the_picture_smaller_at_once()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "perf": { "res": { "byMap": { "0": 0.7 } } } } }""", "prueba"));
        game.Frame();
        Assert.Equal(0.7f, GameSettings.AutoScale);
    }

    [Theory]
    [InlineData("""{ "auto": true }""", 30)]
    [InlineData("""{ "auto": false }""", 30)]
    [InlineData("""{ "fps60": { "minAvg": 35 } }""", 60)] // 40 are enough
    public void Frames_go_last(string settings, int frames)
    {
        Assert.True(UiConfig.ApplyText($$"""{ "gfx": { "n2": { "on": true, "maps": "all" }, "perf": {{settings}} } }""", "prueba"));
        GameSettings.SetFps60(true);
        GraphicsLevel.Choose(1);
        Run(60, 40);
        Assert.Equal((frames, 1), (GameSettings.TargetFps, GraphicsLevel.Here));
    }
}

/*
 * Checks how the game asks less of a machine that is too slow, and more again once it recovers. A
 * test plays stretches of simulated seconds at chosen frame rates with Run and then reads the
 * graphics level, the step, the scale of the picture or the target rate. Stretches build on one
 * another, because the time since arrival and earlier setbacks count, so their order and length
 * matter. Settings come from configuration text, which replaces what the constructor applied.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class AutoQualityTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so every case starts with its own game and
    /// Dispose ends it.
    /// </summary>
    readonly RunningGame game = RunningGame.InWorld(withAssets: true);

    public AutoQualityTests()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" } } }""", "prueba"));
        // Without this, a logged line with these words would end the test with UnexpectedLogLine.
        game.Expect("respaldo automatico");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The rate sets both the number and the length of the frames: Run(29, 10) plays 290 frames of
    /// 0.1 seconds.
    /// </summary>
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
        // At 10 frames the level falls from 2 to 0 within these 29 seconds, and the result must
        // outlast the Reset below.
        Run(29, 10);
        Assert.Equal(0, GraphicsLevel.Here);

        AutoQuality.Reset();
        Assert.Equal(0, GraphicsLevel.Here);
        GraphicsLevel.Choose(2);
        // Taking the choice back with -1 leads to 2 and not to 0, so choosing by hand has also
        // wiped the remembered result.
        GraphicsLevel.Choose(-1);
        Assert.Equal(2, GraphicsLevel.Here);
    }

    [Fact]
    public void A_limit_of_0_leaves_the_level_as_it_is()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all", "minFps": 0 } } }""", "prueba"));
        // The same rate brings the level down to 0 within 30 seconds in the test above, where the
        // limit is not 0.
        Run(40, 10);
        Assert.Equal(2, GraphicsLevel.Here);
    }

    [Fact]
    public void Without_the_steps_only_its_own_limit_lowers_the_level()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" }, "perf": { "auto": false } } }""", "prueba"));
        GameSettings.SetFps60(true);
        // 40 frames are too few for a target of 60 but enough for the level. The 20 frames that
        // follow cost one level, not two.
        Run(60, 40);
        Assert.Equal((30, 2), (GameSettings.TargetFps, GraphicsLevel.Here));
        Run(35, 20);
        Assert.Equal(1, GraphicsLevel.Here);
    }

    [Theory] // frames a second on arrival, for how long, and later; the target and the level that stay
    [InlineData(60, 25, 27, 60, 30, 2)] // a virus scan
    [InlineData(60, 45, 90, 45, 30, 2)]
    [InlineData(60, 52, 90, 52, 60, 2)]
    [InlineData(60, 20, 90, 20, 30, 0)]
    [InlineData(30, 20, 27, 30, 30, 2)]
    public void Sixty_frames_go_first_and_the_level_only_below_its_own_limit(int target, float slow, float seconds, float later, int frames, int level)
    {
        GameSettings.SetFps60(target == 60);
        Run(12, target);
        // At 45 frames the target drops to 30 and the level stays; 20 frames for 90 seconds cost
        // both. In the first case 25 frames last just 27 seconds, which is enough to lose the
        // target but too short to lose the level.
        Run(seconds, slow);
        Run(10, later);
        Assert.Equal((frames, level), (GameSettings.TargetFps, GraphicsLevel.Here));
    }

    [Fact]
    public void A_level_that_another_program_has_cost_comes_back_on_a_later_map()
    {
        GameSettings.SetFps60(false);
        Run(170, 30); // it may stutter every few minutes
        Run(12, 8);
        Assert.Equal(0, GraphicsLevel.Here);
        Run(310, 30);
        Assert.Equal(0, GraphicsLevel.Here); // the map would be loaded again around him
        game.Do("server \"map 3 174 110\"");
        game.Until(() => MapLoader.LoadedMap == 3);
        // The 310 good seconds have earned the return, but it takes effect when a map is loaded.
        Assert.Equal(2, GraphicsLevel.Here);

        // It was the machine after all: that is seen sooner, and the next try is later.
        Run(20, 20);
        Assert.Equal(0, GraphicsLevel.Here);
        // The first return came after 310 good seconds; the wait that is now stored at the end of
        // the text is longer.
        Assert.EndsWith("|600", Preferences.GetText("zk.autoquality", ""));
    }

    [Fact]
    public void A_window_that_nobody_sees_proves_nothing()
    {
        Input.Inject(new(InputKind.FocusLost));
        Run(40, 10);
        Assert.Equal((2, 0), (GraphicsLevel.Here, AutoQuality.Step));
    }

    [Fact]
    public void Steps_go_and_come_back()
    {
        const float slow = 20, enough = 30;
        GameSettings.SetFps60(false);
        GraphicsLevel.Choose(1);
        Run(7, slow);
        Assert.Equal(0, AutoQuality.Step); // it has just arrived
        Run(17, slow);
        // After 24 slow seconds in all, three steps have been taken and the picture is smaller,
        // while the level is untouched because steps go first.
        Assert.Equal((3, 0.85f, 1), (AutoQuality.Step, GameSettings.AutoScale, GraphicsLevel.Here));
        // The grass follows a step with some delay, hence the extra seconds here and after the way
        // back.
        Run(3, slow);
        Assert.Equal([0.25f], ShownGrass());
        Run(104, enough);
        Assert.Equal((0, 1f), (AutoQuality.Step, GameSettings.AutoScale));
        Run(3, enough);
        Assert.Equal([1], ShownGrass());

        // Needed again at once: the next try waits.
        Run(6, slow);
        // Three steps came back within 104 seconds, under 35 each on average. Now 40 seconds are
        // not enough for one.
        Run(40, enough);
        Assert.Equal(1, AutoQuality.Step);
        GameSettings.SetFps60(true);
        Run(50, 60);
        Assert.Equal(0, AutoQuality.Step);
    }

    /// <summary>Which part of the tufts near the hero stands.</summary>
    static IEnumerable<float> ShownGrass()
    {
        List<CopiesRenderer> grass = [];
        Scenes.FindAll(grass);
        // Equal shares collapse into one, so a single number in the result means that all enabled
        // tufts show the same part.
        return grass.Where(tufts => tufts.Enabled).Select(tufts => MathF.Round(tufts.Share, 3)).Distinct();
    }

    [Fact]
    public void A_new_configuration_makes_the_picture_smaller_at_once()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "perf": { "res": { "byMap": { "0": 0.7 } } } } }""", "prueba"));
        // One frame has to be enough, since this scale comes from the configuration and not from
        // measuring.
        game.Frame();
        Assert.Equal(0.7f, GameSettings.AutoScale);
    }

    [Theory]
    [InlineData("""{ "auto": true }""", 30)]
    [InlineData("""{ "auto": false }""", 30)]
    [InlineData("""{ "fps60": { "minAvg": 35 } }""", 60)] // 40 are enough
    public void The_operator_says_when_sixty_frames_go(string settings, int frames)
    {
        Assert.True(UiConfig.ApplyText($$"""{ "gfx": { "n2": { "on": true, "maps": "all" }, "perf": {{settings}} } }""", "prueba"));
        GameSettings.SetFps60(true);
        GraphicsLevel.Choose(1);
        // A minAvg of 35 lies below the 40 frames played, so the target of 60 stays. In the other
        // two cases the same minute brings it down to 30.
        Run(60, 40);
        Assert.Equal((frames, 1), (GameSettings.TargetFps, GraphicsLevel.Here));
    }
}

/*
 * Checks the watcher that reports frames that take too long, together with the loads noted during
 * them. The tests load a small map, call Reset and Boot, and then feed frames of chosen length, so
 * the expected lines hold exact milliseconds. Loads are told through RynHitch.Note and grouped by
 * kind.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class RynHitchTests
{
    [Fact]
    public void A_long_frame_in_the_world_is_reported_with_what_filled_it()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        // Models that are made ready would be told too.
        UiConfig.ApplyText("""{ "gfx": { "perf": { "hitch": { "preload": false } } } }""", "prueba");
        MapLoader.Load(0);
        // What earlier tests left must not be collected in a frame that is watched.
        GC.Collect();
        RynHitch.Reset();
        RynHitch.Boot();
        for (int i = 0; i < 4; i++)
            game.Frame();

        // Loads of one kind are added up and the slowest is named: 30 + 20 gives "tex x2 50 ms
        // (hierba...)".
        RynHitch.Note("mapa", "suelo", 80);
        RynHitch.Note("tex", "hierba", 30);
        RynHitch.Note("tex", "roca", 20);
        game.Frame(0.18);
        game.Frame(0.3); // big ones are always told
        game.Frame(0.2); // within two seconds of the last line
        game.Frame(6); // the computer slept

        // A collection may still happen in a watched frame, so its mention is removed before
        // comparing. Only the first two frames are told: 0.2 s comes too soon after them and 6 s
        // counts as sleep.
        var lines = game.Lines.Where(line => line.StartsWith("[Tirón]")).Select(line => line.Replace(", GC x1", "")).ToArray();
        Assert.Equal(["[Tirón] 180 ms: mapa 80 ms (suelo), tex x2 50 ms (hierba...)", "[Tirón] 300 ms: sin carga registrada (¿GPU/pipeline o sistema?)"], lines);

        new SceneObject("g").Add<Greedy>();
        // Enough time for the periodic summary, which lists the same loads again with the worst of
        // each kind.
        for (int i = 0; i < 24; i++)
            game.Frame(1);
        Assert.Contains(game.Lines, line => line.Contains("cargas de mapa 0") && line.EndsWith("carga: mapa 80 ms (peor suelo 80 ms), tex x2 50 ms (peor hierba 30 ms)"));
        Assert.Contains(game.Lines, line => line.StartsWith("[GC] por script: scripts ") && line.Contains(" Greedy.Update 11.5 KB"));
    }

    [Fact]
    public void Loading_a_map_is_no_hitch()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        RynHitch.Reset();
        RynHitch.Boot();
        game.Frame();

        // This load happens while frames are watched; the long ones after it must be put down to
        // the map, not reported.
        MapLoader.Load(0);
        game.Frame(1);
        game.Frame(1);
        Assert.DoesNotContain(game.Lines, line => line.StartsWith("[Tirón]"));
    }

    sealed class Greedy : Component
    {
        public byte[]? Rubbish;

        /// <summary>
        /// Allocates 16 KB at each update, so that the report by script has something to name.
        /// </summary>
        protected internal override void OnUpdate() => Rubbish = new byte[16384];
    }
}

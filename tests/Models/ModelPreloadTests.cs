/*
 * Checks that the types met on a map are kept in the preferences under the map's number, and that
 * their models are loaded on entering, before one is built. The first test writes such a list and
 * watches the caches; the second learns types and has Witness read the list as the program ends.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class ModelPreloadTests
{
    [Fact]
    public void Who_was_met_on_a_map_is_ready_at_the_next_visit()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        RynHitch.Boot();
        UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" }, "perf": { "hitch": { "ping": false } } } }""", "prueba");
        GraphicsLevel.Choose(2);
        game.Frames(2);
        // An armed monster, a skeleton, an NPC of several parts, one that is dressed like a player; and what no type can be.
        int[] met = [2, 14, 251, 249];
        // The word, the blank, the numbers out of range and the second 2 must drop out, so that
        // the log line counts 4. The list is written before the map is entered, which is when it
        // is used.
        Preferences.Set("zk.pre.3", string.Join(',', met) + ",abc,,70000,-3,2");
        game.Do("server \"map 3 128 40\"");
        game.Until(() => game.Lines.Any(line => line.StartsWith("[Precarga] mapa 3: ") && line.Contains("(4 vistos antes)")));

        var before = Loaded();
        foreach (int type in met)
            Assert.NotNull(CharacterModelFactory.BuildMonster(type, "Visual", safeZone: false));
        // Building the four added no mesh, subdivided mesh or texture, so everything had been
        // loaded beforehand.
        Assert.Equal(before, Loaded());

        static (int, int, int) Loaded() => (SmdModelLoader.MeshCacheStats().Count, SmdModelLoader.MeshCacheStats().SubdividedCount, RynTextures.CacheStats().Count);
    }

    [Fact]
    public void Who_was_met_is_remembered_when_the_program_ends()
    {
        using (var game = RunningGame.InWorld())
        {
            RynHitch.Boot();
            game.Frame();
            new SceneObject("witness").Add<Witness>();
            Assert.Equal("", Preferences.GetText("zk.pre.0"));
            for (int type = 300; type < 400; type++)
                ModelPreload.Learn(type);
        }
        string[] stored = Witness.Stored.Split(',');
        // A hundred types are learned and 80 kept. 253 doesn't come from the loop, and the
        // newcomers must not push it out.
        Assert.Equal(80, stored.Length);
        Assert.Contains("253", stored);
    }

    sealed class Witness : Component
    {
        /// <summary>
        /// Static, so that it can be read after the game has ended.
        /// </summary>
        public static string Stored { get; private set; } = "";

        protected internal override void OnQuit() => Stored = Preferences.GetText("zk.pre.0");
    }
}

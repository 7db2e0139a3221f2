/*
 * Visits the dungeon with varying settings and checks its flames, cobwebs, bats, traps and dead.
 * The game lives in a field, and xUnit makes a new object for each test, so every test has a world
 * of its own. Configure and the graphics level come first, then Visit loads the map and gives it
 * two seconds. Later changes of the settings need only a moment to show.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class DungeonTests : IDisposable
{
    readonly RunningGame game = RunningGame.InWorld(withAssets: true);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Lays the given text over the practice settings as the dungeon section of map 1. It is put
    /// into the JSON as it stands, so it may also be false.
    /// </summary>
    static void Configure(string dungeon = "{}")
    {
        var settings = PracticeSettings.Read();
        PracticeSettings.Lay(System.Text.Json.Nodes.JsonNode.Parse($$"""{ "gfx": { "hd": { "byMap": { "1": { "dungeon": {{dungeon}} } } } } }""")!.AsObject(), settings);
        Assert.True(UiConfig.ApplyText(settings.ToJsonString(), "prueba"));
    }

    void Visit(int map)
    {
        // The command only asks the server. The map counts once LoadedMap has changed, and the
        // effects need some time more.
        game.Do($"server \"map {map} 128 34\"");
        game.Until(() => MapLoader.LoadedMap == map);
        game.Seconds(2);
    }

    /// <summary>
    /// Keeps the order in which Effect.Each passes the flames, so comparing two results also
    /// compares their order.
    /// </summary>
    static GamePoint[] Flames()
    {
        List<GamePoint> places = [];
        Effect.Each<DungeonFlame>(flame => places.Add(flame.Place));
        return [.. places];
    }

    /// <summary>A warning in the log fails the test, so all models and pictures are there.</summary>
    [Fact]
    public void Torches_hang_where_they_hung_and_leave_with_the_map()
    {
        Configure();
        GraphicsLevel.Choose(2);
        Visit(1);
        var first = Flames();
        Assert.InRange(first.Length, 20, 200);
        var tiles = DungeonTiles.Here!;
        // No flame may hang nearer than 100, the width of a tile, to lava.
        Assert.All(first, place => Assert.DoesNotContain(tiles.Lava, lava => lava.Along(place) < 100));

        // No wall here is higher than 280, and hardly a cobweb hangs above one.
        var webs = new CobwebSpinner(tiles, new(PlacedThing.All), Section.OfMap("dungeon").Part("cobwebs"), []).Spin();
        // One web in twenty may hang too high; the division drops the remainder, so with fewer
        // than 20 webs none may.
        Assert.InRange(webs.Count(web => web.A.Place.Z > DungeonDressing.GroundAt(web.Middle) + 290), 0, webs.Count / 20);

        Visit(0);
        Assert.Empty(Flames());
        Assert.Null(Scenes.Find(nameof(DungeonDecor)));
        Visit(1);
        // The same places in the same order: what chooses them must not depend on chance or on the
        // earlier visit.
        Assert.Equal(first, Flames());

        // A brazier is one also without its smoke.
        Configure("""{ "braziers": { "smoke": 0, "embers": 0 } }""");
        game.Seconds(0.5f);
        int braziers = 0;
        Effect.Each<DungeonFlame>(flame => braziers += flame.IsBrazier ? 1 : 0);
        Assert.NotEqual(0, braziers);

        // Another configuration replaces them, and none at all takes them away.
        Configure("""{ "torches": { "max": 0 }, "braziers": { "max": 0 }, "shafts": { "max": 0 } }""");
        game.Seconds(0.5f);
        Assert.Empty(Flames());
        // A section of false ends the whole ambience, whereas limits of 0 merely leave it without
        // flames.
        Configure("false");
        game.Seconds(0.5f);
        Assert.Equal((false, false), (Ambiences.Get<DungeonDecor>().IsHere, Ambiences.Get<Cobwebs>().IsHere));
    }

    [Fact]
    public void Bats_come_back_only_when_the_machine_clearly_keeps_up()
    {
        Configure();
        GraphicsLevel.Choose(2);
        // Set before the visit, so that the animals are chosen at this rate from the beginning.
        AutoQuality.ForcedRate = 23;
        Visit(1);
        // At 25 the number stays at 10 although the rate has risen, and only 28 brings it to 20.
        // The gap keeps bats from coming and going around a single limit.
        foreach (var (rate, most) in (ReadOnlySpan<(int, int)>)[(23, 10), (25, 10), (28, 20)])
        {
            AutoQuality.ForcedRate = rate;
            game.Seconds(0.5f);
            List<SmdAnimator> animals = [];
            Scenes.FindAll(animals, includeInactive: true);
            // The rate stands on both sides just to appear in the message when the check fails.
            Assert.Equal((rate, most), (rate, animals.Count(one => one.Owner.Parent?.Name.StartsWith("Criatura_Object2/Bat01", StringComparison.Ordinal) == true)));
        }
    }

    [Fact]
    public void The_dead_fall_to_dust_and_traps_strike_once_in_a_moment()
    {
        Configure();
        GraphicsLevel.Choose(2);
        Visit(1);
        // The map is loaded already, so this only takes the hero elsewhere on it and needs no wait
        // for LoadedMap.
        game.Do("server \"map 1 127 72\"");
        game.Seconds(1);
        var eyes = Ambiences.Get<DarkEyes>();
        var trap = WorldEntityManager.GetOrCreate().All.First(one => one.TypeNumber == 100);
        game.Seconds(3);
        // From here on no frame runs, so only the calls below can change the number of particles.
        // That also puts both springs of the trap in the same moment.
        int before = Particles.Count;
        eyes.Spring(trap);
        int once = Particles.Count;
        eyes.Spring(trap);
        Assert.True(once > before);
        Assert.Equal(once, Particles.Count);
        eyes.Crumble(WorldEntityManager.GetOrCreate().All.First(one => one.TypeNumber == 14));
        Assert.True(Particles.Count > once);
    }
}

/*
 * Walks a running game through maps and compares what their ambiences have made before and after a
 * change of map, settings or graphics level. Begin brings a test to plain settings, level 2 and
 * noon; then Visit and Configure change one thing at a time. Lasting writes the endless effects
 * down as text that can be compared, while Check holds the scene objects against the ambiences
 * that are here. One test runs on a tree of links that lacks some files, to see what their absence
 * costs.
 */
using System.Numerics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>What maps do by themselves comes whole and goes whole. In all of them an unexpected warning in the log fails the test.</summary>
[Trait("speed", "slow")]
public sealed class MapLifeTests
{
    /// <summary>A place on each map that has a life of its own, and files without which the rest is shown.</summary>
    static readonly (int Map, int X, int Y, string Files)[] places =
    [
        (0,  130, 116, "Object1/Fish01.smd"),
        (1,  127, 50,  "Object2/Rat01.smd Object2/Bat01.smd Object2/cobweb.jpg Object2/deep_wall12.jpg"),
        (2,  124, 50,  "World3/TileRock02.jpg"),
        (3,  128, 34,  ""),
        (7,  128, 34,  "Object8/Fish04.smd"),
        (8,  133, 49,  "Object9/sand02.jpg Object9/Decor_arbusto_a.smd Object9/Decor_arbusto_b.smd"),
        (10, 128, 31,  "Object1/Bird01.smd"),
        (24, 128, 34,  "Object25/water2.jpg"),
        (33, 128, 48,  "Object9/Bug02.smd"),
        (37, 132, 46,  ""),
        (38, 128, 45,  "Effect/clouds.jpg"),
    ];

    [Fact]
    public void Nothing_is_left_or_doubled_after_another_map_configuration_or_level()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Begin(game);
        foreach (var (map, x, y, _) in places)
        {
            // Visit waits until the ambiences have set themselves up, so this first text is the
            // measure for the three comparisons below.
            Visit(game, map, x, y);
            string whole = Lasting();
            // Without this the comparisons would also pass on a map where nothing ever starts.
            Assert.Contains(Ambiences.All, ambience => ambience.IsHere);

            Configure("""{ "gfx": { "hd": { "on": false } } }""");
            game.Seconds(1);
            Check();
            // Configure starts from the practice settings each time, so an empty call takes the
            // change above back.
            Configure();
            game.Seconds(2);
            Assert.Equal(whole, Lasting());

            GraphicsLevel.Choose(0);
            game.Seconds(1);
            Check();
            GraphicsLevel.Choose(2);
            game.Seconds(3);
            Assert.Equal(whole, Lasting());

            // Another map has to come between, and map 0 cannot be its own other one, so it takes
            // map 3.
            Visit(game, map == 0 ? 3 : 0, 128, 34);
            Check();
            Visit(game, map, x, y);
            Assert.Equal(whole, Lasting());
            Check();
        }
    }

    [Theory]
    [InlineData(8, "desert", "storm")]
    [InlineData(2, "winter", "blizzard")]
    public void A_storm_lasts_over_a_change_of_level_and_leaves_the_air_as_it_was(int map, string section, string storm)
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Begin(game);
        Visit(game, map, 128, 34);
        var calm = AirHere();
        // Two dollar signs make double braces the holes, so the single ones stay plain JSON. Equal
        // durMin and durMax leave the length of the storm nothing to chance.
        Configure($$"""{ "gfx": { "hd": { "byMap": { "{{map}}": { "{{section}}": { "{{storm}}": { "firstMin": 0.05, "fadeIn": 1, "durMin": 6, "durMax": 6, "fadeOut": 1 } } } } } } }""");
        game.Seconds(4.6f);
        Assert.InRange(PassingStorm.Strength, 0.9f, 1);
        Assert.NotEqual(calm, AirHere());
        GraphicsLevel.Choose(0);
        game.Seconds(1);
        // The lowest level shows no storm, but its time runs on: back on level 2 it is at nearly
        // full strength within a second, and six seconds later it is over.
        Assert.Equal(0, PassingStorm.Strength);
        GraphicsLevel.Choose(2);
        game.Seconds(1);
        Assert.InRange(PassingStorm.Strength, 0.9f, 1);
        game.Seconds(6);
        Assert.Equal((0, calm), (PassingStorm.Strength, AirHere()));

        // Whoever comes again finds a new plan.
        Visit(game, 0, 128, 34);
        Visit(game, map, 128, 34);
        game.Seconds(4.6f);
        Assert.InRange(PassingStorm.Strength, 0.9f, 1);

        // Distances are rounded to whole units and the rest to two decimals, so that tiny
        // differences in the sums do not count as other air.
        static string AirHere() => FormattableString.Invariant($"{Air.Now.FogStart:0} {Air.Now.FogEnd:0} {Air.Now.Fog.R:0.00} {Air.Now.Fog.B:0.00} {Air.Now.Shadow:0.00} {Air.Now.Mist.Amount:0.00}");
    }

    [Fact]
    public void One_wind_bends_all()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Begin(game);
        Configure("""{ "gfx": { "hd": { "forest": { "wind": { "dir": 200, "sway": 6 } } } } }""");
        Visit(game, 0, 130, 116);
        game.Seconds(1);
        Vector4 trees = ShaderValues.Global.GetVector("_Wind"), grass = ShaderValues.Global.GetVector("_GrassWind");
        // The direction is in degrees: the cosine of 200 is about -0.94 and its sine about -0.34.
        // Trees keep the two in Z and W, grass in Y and Z.
        Assert.Equal((-0.94f, -0.34f), (MathF.Round(trees.Z, 2), MathF.Round(trees.W, 2)));
        Assert.Equal((trees.Z, trees.W), (grass.Y, grass.Z));
    }

    [Fact]
    public void The_desert_says_for_itself_when_it_shows_less_and_tells_the_log()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Begin(game);
        // A forced rate of 40 lies under the fpsMin of 45 set next, so the desert must thin out
        // however fast the machine is.
        AutoQuality.ForcedRate = 40;
        Configure("""{ "gfx": { "hd": { "desert": { "fpsMin": 45 } } } }""");
        Visit(game, 8, 128, 34);
        game.Seconds(1);
        Assert.Contains(game.Lines, line => line.Contains("[Desierto] fps 40,0 (k 0,5, nivel 2), motas"));
        // What is said for all maps brings no sand to the others.
        Visit(game, 0, 128, 34);
        // A thinning of 1 is the full amount: what the desert took away is given back on leaving
        // it.
        Assert.Equal((1, false, false), (View.Thinning, Ambiences.Get<DesertWind>().IsHere, Ambiences.Get<SandVeils>().IsHere));
    }

    [Fact]
    public void A_missing_file_costs_a_line_in_the_log_and_only_what_it_shows()
    {
        // The sample files must exist before the links, for LinkWithout goes through the tree as
        // it finds it.
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, _ => { });
        string[] missing = [.. places.SelectMany(place => place.Files.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        string root = Directory.CreateTempSubdirectory("casi").FullName;
        try
        {
            LinkWithout(missing, ProjectFolder.Assets, root, "");
            // Declared inside the try, so the game is disposed before the finally block deletes
            // the files it runs on.
            using var game = RunningGame.InWorld(assets: root);
            Begin(game);
            foreach (var (map, x, y, files) in places.Where(place => place.Files.Length > 0))
            {
                Visit(game, map, x, y);
                Assert.Contains(Ambiences.All, ambience => ambience.IsHere);
                List<Renderer> renderers = [];
                foreach (var home in Homes())
                    home.GetAllBelow(renderers, includeInactive: true);
                // What has no picture would be white.
                Assert.All(renderers.SelectMany(renderer => renderer.Materials), material => Assert.True(material is null || material.MainTexture is not null, $"{map}: {material?.Name}"));
                foreach (string file in files.Split(' '))
                {
                    string name = Path.GetFileNameWithoutExtension(file);
                    // A line counts if it holds the bare name, such as Rat01, and one of the three
                    // Spanish ways to say that something is missing. It is a function because the
                    // log grows while Until waits.
                    string[] LinesOf() => [.. game.Lines.Where(line => line.Contains(name) && (line.Contains("falta") || line.Contains("No se encontró") || line.Contains("No existe")))];
                    // Some things come only now and then.
                    game.Until(() => LinesOf().Length > 0);
                    // Two equal lines would mean that the loss is told again and again.
                    Assert.Distinct(LinesOf());
                }
            }
        }
        finally
        {
            // Deleting a link leaves its target alone, so the real assets stay.
            Directory.Delete(root, recursive: true);
        }
    }

    /// <summary>The same tree by links, so that some files can be left out.</summary>
    static void LinkWithout(string[] missing, string from, string to, string folder)
    {
        foreach (string path in Directory.GetFileSystemEntries(Path.Combine(from, folder)))
        {
            string name = Path.Combine(folder, Path.GetFileName(path)), target = Path.Combine(to, name);
            if (missing.Contains(name))
                continue;
            if (File.Exists(path))
                File.CreateSymbolicLink(target, path);
            else if (!missing.Any(file => file.StartsWith(name + "/")))
                Directory.CreateSymbolicLink(target, path);
            else
            {
                Directory.CreateDirectory(target);
                LinkWithout(missing, from, to, name);
            }
        }
    }

    static void Begin(RunningGame game)
    {
        Configure();
        GraphicsLevel.Choose(2);
        game.Do("hour 12");
    }

    /// <summary>
    /// The map counts as loaded before its ambiences have had time to begin, hence the three
    /// seconds more.
    /// </summary>
    static void Visit(RunningGame game, int map, int x, int y)
    {
        game.Do($"server \"map {map} {x} {y}\"");
        game.Until(() => MapLoader.LoadedMap == map);
        game.Seconds(3);
    }

    /// <summary>
    /// Lays the changes over freshly read practice settings, so calls do not add up: each one
    /// replaces what the last one changed.
    /// </summary>
    static void Configure(string changes = "{}")
    {
        var settings = PracticeSettings.Read();
        PracticeSettings.Lay(System.Text.Json.Nodes.JsonNode.Parse(changes)!.AsObject(), settings);
        Assert.True(UiConfig.ApplyText(settings.ToJsonString(), "prueba"));
    }

    /// <summary>Effects that end only with their place.</summary>
    static string Lasting()
    {
        List<string> effects = [];
        Effect.Each<Effect>(effect =>
        {
            if (effect.Life == Effect.ENDLESS)
                effects.Add($"{effect.Source?.GetType().Name} {effect.GetType().Name}");
        });
        // Equal pairs of source and effect become one line with their count, so a doubled effect
        // turns x 1 into x 2. Sorting makes the order in which they were made meaningless.
        return string.Join('\n', effects.GroupBy(effect => effect).Select(group => $"{group.Key} x {group.Count()}").Order());
    }

    /// <summary>What ambiences have made, one object for each.</summary>
    static SceneObject[] Homes()
    {
        var names = Ambiences.All.Select(ambience => ambience.GetType().Name).ToHashSet();
        List<Renderer> renderers = [];
        Scenes.FindAll(renderers, includeInactive: true);
        return [.. renderers.Select(renderer => Root(renderer.Owner)).Distinct().Where(root => names.Contains(root.Name))];

        static SceneObject Root(SceneObject thing) => thing.Parent is { } above ? Root(above) : thing;
    }

    /// <summary>Each home is there once, and only while its ambience is.</summary>
    static void Check()
    {
        string[] here = [.. Ambiences.All.Where(ambience => ambience.IsHere).Select(ambience => ambience.GetType().Name)], homes = [.. Homes().Select(home => home.Name)];
        Assert.Distinct(homes);
        // The first set is the larger one: an ambience may be here without a home, but no home
        // without its ambience.
        Assert.Subset(here.ToHashSet(), homes.ToHashSet());
    }
}

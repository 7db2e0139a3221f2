using System.Numerics;
using System.Text.Json.Nodes;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class FoliageTests
{
    static readonly int[] trees = [0, 2, 3], kept = [1, 9, 34, 35];

    [Fact]
    public void Full_plants_stand_in_the_same_places_each_time_and_the_old_ones_come_back()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Switch(true);
        GraphicsLevel.Choose(2);
        game.Seconds(0.2f);
        game.Do("server \"map 3 128 40\"");
        game.Until(() => MapLoader.LoadedMap == 3);
        var first = Planted();
        Assert.All(PlacedThing.All.Where(thing => kept.Contains(thing.Type)), thing => Assert.True(thing.Instance!.Active));
        int renderers = Count();

        Switch(false);
        game.Until(() => PlacedThing.All.TrueForAll(thing => thing is { StandIn: null, Instance.Active: true }));

        Switch(true);
        Assert.Equal(first, Planted());
        Assert.Equal(renderers, Count());

        // Nor after another map, where nothing of it is left.
        game.Do("server \"map 1 127 50\"");
        game.Until(() => MapLoader.LoadedMap == 1);
        game.Seconds(0.5f);
        Assert.Equal(0, Count());
        game.Do("server \"map 3 128 40\"");
        game.Until(() => MapLoader.LoadedMap == 3);
        Assert.Equal(first, Planted());
        Assert.Equal(renderers, Count());

        // Only what is near is shown where the configuration says so.
        Switch(true, far: 3000);
        Planted();
        Assert.InRange(Count(activeOnly: true), 1, renderers / 2);

        // What grows beside a tree is smaller than that, however large the tree is.
        Switch(true, size: 2);
        Planted();
        var beside = PlacedThing.All.Where(thing => thing is { Type: 0, StandIn.ChildCount: 1 }).ToList();
        Assert.NotEmpty(beside);
        Assert.All(beside, thing => Assert.InRange(thing.StandIn!.GetChild(0).WorldMatrix.M22 / thing.StandIn.WorldMatrix.M22, 0.4f, 1.2f));

        // Without models for its own tufts the wood gets the grass of other maps.
        Assert.False(Ambiences.Get<Grass>().IsHere);
        Switch(true, tuft: "Nadie");
        game.Until(() => Ambiences.Get<Grass>().IsHere);

        // Without the bundle the old plants stand, and one line tells why.
        Switch(true, bundle: "n3_nadie");
        game.Seconds(1);
        Assert.All(PlacedThing.All, thing => Assert.True(thing is { StandIn: null, Instance.Active: true }));
        Assert.Single(game.Lines, line => line.Contains("n3_nadie"));

        static void Switch(bool isOn, float far = 0, string bundle = "n3_noria", string tuft = "Grass1", float size = 1)
        {
            var settings = PracticeSettings.Read();
            var plants = settings["gfx"]!["n3"]!;
            (plants["on"], plants["dist"], plants["bundles"]) = (isOn, far, new JsonObject { ["3"] = bundle });
            (plants["extra"], plants["typeMult"]) = (new JsonObject { ["0"] = size - 1 }, new JsonObject { ["0"] = size });
            plants["grass"] = new JsonObject { ["models"] = new JsonArray(tuft) };
            UiConfig.ApplyText(settings.ToJsonString(), "prueba");
        }

        // Nothing is doubled: each tree has one that stands for it, as high as it was.
        List<(Vector3, Vector3)> Planted()
        {
            var old = PlacedThing.All.Where(thing => trees.Contains(thing.Type)).ToList();
            game.Until(() => old.TrueForAll(thing => thing.StandIn is not null));
            game.Seconds(2);
            Assert.All(old, thing => Assert.Equal((false, thing.Place.ToEngine()), (thing.Instance!.Active, thing.StandIn!.Position)));
            return [.. old.Select(thing => (thing.StandIn!.Position, thing.StandIn.LocalScale))];
        }

        static int Count(bool activeOnly = false)
        {
            var found = new List<CopiesRenderer>();
            Scenes.FindAll(found, includeInactive: !activeOnly);
            return found.Count;
        }
    }
}

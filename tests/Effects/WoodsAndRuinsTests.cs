/*
 * Visits three maps in one game and checks which of their ambiences run on each, then how far the
 * sound of a gear carries on the last one. The table of places gives both the stops and what is
 * expected there. Since the game is not started anew, what a map leaves behind shows at the next
 * stop.
 */
using System.Numerics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class WoodsAndRuinsTests
{
    /// <summary>A warning in the log fails the test, so whatever a map shows has its pictures and models.</summary>
    [Fact]
    public void Wood_waterworks_and_relics_come_alive_and_leave_nothing_behind()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        UiConfig.ApplyText(PracticeSettings.Read().ToJsonString(), "prueba");
        GraphicsLevel.Choose(2);
        game.Seconds(0.2f);
        (int Map, int X, int Y, Ambience[] Shown)[] places =
        [
            (33, 128, 48, [Ambiences.Get<ForestFog>(), Ambiences.Get<SunRays>(), Ambiences.Get<ForestSway>(), Ambiences.Get<Petals>(), Ambiences.Get<Fireflies>(), Ambiences.Get<ForestVoices>(), Ambiences.Get<ForestBugs>()]),
            (37, 132, 46, [Ambiences.Get<Butterflies>(), Ambiences.Get<RuinMist>()]),
            (38, 128, 45, [Ambiences.Get<RelicClouds>(), Ambiences.Get<RelicDust>(), Ambiences.Get<RelicMist>(), Ambiences.Get<RelicShafts>(), Ambiences.Get<RelicSparks>()]),
        ];
        // Holds the ambiences of the three maps together, so that those of the other two are
        // looked for as well.
        Ambience[] all = [.. places.SelectMany(place => place.Shown)];
        foreach (var (map, x, y, shown) in places)
        {
            game.Do($"server \"map {map} {x} {y}\"");
            game.Until(() => MapLoader.LoadedMap == map);
            game.Seconds(4);
            // Filtering keeps the order of the table, so the lists match only if exactly the map's
            // own ambiences are here.
            Assert.Equal(shown, all.Where(ambience => ambience.IsHere));
        }

        // A gear is heard up to twelve tiles away, the halls everywhere.
        var gear = PlacedThing.All.Where(thing => thing.Type == 9).MinBy(thing => thing.Place.X)!.Place;
        Assert.Equal((true, false), (Hears(gear.X - 1200, gear.Y), Hears(gear.X - 1201, gear.Y)));

        static bool Hears(float x, float y)
        {
            var sounds = new HashSet<int>();
            ThingSounds.AddNear(new(x, y, 0), 1200, sounds);
            return sounds.Contains(658);
        }
    }
}

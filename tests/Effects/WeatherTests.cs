/*
 * Tests what fills the air: snow or leaves by map, and dragons during an invasion. Both tests
 * order a running game about through server commands and wait for the result. Flying counts the
 * dragons by name among the children of one scene object.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class WeatherTests
{
    static int Flying(string name)
    {
        int count = 0;
        // Without such an object there is nothing to count and the result is 0, so it can be asked
        // before an invasion begins.
        var home = Scenes.Find("InvasionSky");
        for (int i = 0; home is not null && i < home.ChildCount; i++)
            count += home.GetChild(i).Name.Contains(name, StringComparison.Ordinal) ? 1 : 0;
        return count;
    }

    [Fact]
    public void Snow_falls_only_on_the_winter_map()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        UiConfig.ApplyText("""{ "gfx": { "hd": { "maps": "all", "snow": { "on": true } } } }""", "prueba");
        GraphicsLevel.Choose(2);
        foreach (int map in (int[])[0, 3, 2])
        {
            game.Do($"server \"map {map} 128 34\"");
            game.Until(() => MapLoader.LoadedMap == map);
            game.Seconds(1);
            // Snow is allowed on all maps by the settings above, so only the map itself can keep
            // it away. Leaves must be there just where snow is not.
            Assert.Equal((map == 2, map != 2), (Ambiences.Get<Snowfall>().IsHere, Ambiences.Get<Leaves>().IsHere));
        }
    }

    [Fact]
    public void Dragons_fly_while_invaders_are_on_the_map()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        int rocks = 0;
        Effects.Shown = effect => rocks += effect is ModelEffect ? 1 : 0;
        game.Do("server \"invade golden on\"");
        // Dragons and model effects need not come at the same moment, so the wait is for both.
        game.Until(() => Flying("Monster32") > 0 && rocks > 0);
        game.Do("server \"invade golden off\"");
        game.Seconds(0.5f);
        Assert.Equal(0, Flying("Monster32"));
    }
}

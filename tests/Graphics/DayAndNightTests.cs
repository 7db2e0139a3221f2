/*
 * Checks how light, fog and shadows follow the hour of the day and how they return to the plain
 * world. A test applies a configuration, chooses a graphics level, forces an hour or asks for one
 * directly, and reads the resulting air, shader value or share of night. Frames must run between a
 * change and the reading, because the new values arrive while the game plays.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class DayAndNightTests
{
    [Fact]
    public void The_air_follows_the_hour()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Seconds(0.2f);
        // Taken before the configuration brings in the hours, to be compared when they are
        // switched off again.
        var plain = Air.Now;
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "n2": { "on": true, "maps": "all" }, "hd": { "maps": "all", "daynight": { "twilight": { "light": "#010101" }, "afternoon": false } } } }""", "prueba"));
        GraphicsLevel.Choose(2);
        game.Seconds(0.5f);

        Air At(float hour)
        {
            DayAndNight.Force(hour);
            game.Seconds(0.1f);
            return Air.Now;
        }

        // Hours wrap after a day: 36 - 24 = 12, which is noon.
        Air noon = At(36), afternoon = At(18), dusk = At(19), twilight = At(20), night = At(23);
        Assert.Equal((1.06f, 0, 0.5f), (noon.Daylight.R, noon.Night, noon.Shadow));
        Assert.True(dusk.Daylight.R > dusk.Daylight.B && dusk.Fog.R > dusk.Fog.B, "it isn't red in the evening");
        Assert.True(night.Fog.B > night.Fog.R && night is { Night: 1, Lamps: 1.8f } && night.Shadow < noon.Shadow, "it isn't blue at night");
        // The configured #010101 is 1/255 a channel, about 0.004, so a value under 0.01 can be
        // told from an ordinary twilight.
        Assert.True(twilight.Daylight.R < 0.01f, "the configured phase isn't seen");
        Assert.True(afternoon.Daylight.R > afternoon.Daylight.B, "a phase that is off is seen");
        Assert.True(dusk.ToSun.Y > 0.46f, "the shadows are too long");

        // A new configuration counts at once, also where another section brought the sun.
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "n2": { "on": true, "maps": "all" }, "hd": { "maps": "all", "shadow": false } } }""", "prueba"));
        Assert.Equal(0, At(12).Shadow);

        // Back to the plain world, nothing is left.
        GraphicsLevel.Choose(0);
        game.Seconds(0.5f);
        // Night was forced earlier and noon last, so a leftover of either would show here as a
        // difference.
        Assert.Equal(plain, Air.Now);
        Assert.False(DayAndNight.IsOn);

        // It has no hours: there the sky is always that of the day.
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "hd": { "daynight": { "day": { "sky": "#102030" } } } } }""", "prueba"));
        game.Seconds(0.1f);
        // The configured sky colour is read from the fog, which takes it over.
        Assert.Equal(Color.FromBytes(0x10, 0x20, 0x30), Air.Now.Fog);
    }

    [Fact]
    public void A_painted_sky_only_gets_darker_in_the_evening()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "maps": "all", "sky": { "skipMaps": [] } }, "hd": { "maps": "all" } } }""", "prueba"));
        GraphicsLevel.Choose(1);
        MapLoader.Load(2);

        // A bound that is high enough for the first hour. Afterwards each sum is the upper limit
        // of the next, so the light may stay equal but not rise, and 0.5 keeps it from going
        // black.
        float before = 4;
        foreach (float hour in (float[])[12, 19, 20, 21])
        {
            DayAndNight.Force(hour);
            game.Seconds(0.2f);
            var light = ShaderValues.Global.GetVector("_SkyLight");
            Assert.InRange(light.X + light.Y + light.Z, 0.5f, before);
            before = light.X + light.Y + light.Z;
        }
    }

    /// <summary>
    /// The halves at 5.25 and at 20 lie in the middle of the two fades; a sudden change would give
    /// 0 or 1 there.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(5.25f, 0.5f)]
    [InlineData(12, 0)]
    [InlineData(20, 0.5f)]
    public void Night_comes_and_goes_slowly(float hour, float share)
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "n2": { "on": true, "maps": "all" } } }""", "prueba"));
        GraphicsLevel.Choose(1);
        game.Seconds(0.2f);
        // PhaseAt takes the hour as an argument, so none is forced. The level must be on and some
        // frames played before, so that the ambience is there to be asked.
        Ambiences.Get<DayAndNight>().PhaseAt(hour, out float night);
        Assert.Equal(share, night, 0.001f);
    }
}

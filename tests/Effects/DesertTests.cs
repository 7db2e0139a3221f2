/*
 * Tests the sandstorm's course and colour and the steps from which walkers leave traces. The storm
 * reads the game's clock, and its strength is shared through PassingStorm.Strength, so each test
 * lets time pass and calls Tick before it looks. Walkers compares positions from one tick to the
 * next and therefore needs a first tick to know where everybody stands.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class DesertTests
{
    [Fact]
    public void A_storm_grows_blows_and_dies_down()
    {
        using var game = new RunningGame();
        // The shortest duration is above the longest here, and the 10 wins: the storm is full from
        // second 8 to 18 and gone at 22.
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "hd": { "storm": { "firstMin": 0, "fadeIn": 8, "durMin": 10, "durMax": 5, "fadeOut": 4, "sound": false } } } }""", "prueba"));
        var settings = Section.OfMap("storm");
        var storm = new PassingStorm("prueba");

        // Seconds from its first moment on, and how strong it is then.
        (float Seconds, float Strength)[] course = [(0, 0), (2, 0.156f), (4, 0.5f), (8, 1), (17.9f, 1), (20, 0.5f), (21, 0.156f), (22.1f, 0), (60, 0)];
        float passed = 0;
        foreach (var (seconds, strength) in course)
        {
            game.Seconds(seconds - passed);
            passed = seconds;
            storm.Tick(settings, (0, 0, 0));
            // Rise and fall follow a smooth curve: a quarter of the way in, 3 × 0.25² - 2 × 0.25³
            // gives 0.156. The tolerance allows for time that passes in whole frames.
            Assert.Equal(strength, PassingStorm.Strength, 0.03f);
        }
    }

    [Fact]
    public void By_the_moon_a_storm_is_dark_and_no_longer_orange()
    {
        using var game = new RunningGame();
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "hd": { "storm": { "firstMin": 0, "fadeIn": 1, "durMin": 10, "sound": false } } } }""", "prueba"));
        var settings = Section.OfMap("storm");
        var storm = new PassingStorm("prueba");
        // The first tick starts the storm. Two seconds later the second finds it past its fade of
        // one second and at full strength.
        storm.Tick(settings, default);
        game.Seconds(2);
        storm.Tick(settings, default);

        Air day = new(), night = new() { Daylight = new(0.5f, 0.6f, 1.2f), Night = 1 };
        PassingStorm.Tint(ref day, settings, new(0.8f, 0.6f, 0.4f));
        PassingStorm.Tint(ref night, settings, new(0.8f, 0.6f, 0.4f));
        // By day the colour of the sand stays as given, and 0.8 to 0.4 is 2. Multiplied by the
        // moonlight it would be 2 × 0.5 / 1.2, about 0.83, which lies within the next range.
        Assert.Equal(2, day.Fog.R / day.Fog.B, 0.01f);
        Assert.InRange(night.Fog.R / night.Fog.B, 0.8f, 1.4f);
        Assert.InRange(night.Fog.R / day.Fog.R, 0.3f, 0.6f);
    }

    [Fact]
    public void Steps_are_made_by_turns_and_nobody_steps_over_a_leap()
    {
        using var game = RunningGame.InWorld();
        var body = Hero.Figure!.Owner;
        var start = body.Position;
        var walkers = new Walkers(stride: 55);
        walkers.Tick();
        var hero = walkers.All.Single(walker => walker.Figure.IsHero);

        // How far to the right he is now, and the foot that came down, if any.
        (float Along, float? Foot)[] way = [(54, null), (55, -10), (100, null), (112, 10), (412.5f, null), (470, -10)];
        foreach (var (along, foot) in way)
        {
            body.Position = start + new Vector3(along, 0, 0);
            walkers.Tick();
            // A step falls due 55 after the last one: 55 makes the first, 100 is too near, and 112
            // brings the other foot. The 300.5 in one tick is a leap, which makes no step and
            // starts the stride anew, so 470 is 57.5 further on.
            Assert.Equal(foot is not null, hero.HasStepped);
            Assert.Equal(along == 412.5f, hero.HasJumped);
            // The game's Y runs along the engine's Z, so the foot is compared with that.
            if (foot is { } aside)
                Assert.Equal(start.Z + aside, hero.Foot.Y, 0.01f);
        }
    }
}

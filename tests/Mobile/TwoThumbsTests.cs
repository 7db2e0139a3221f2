/*
 * Measures how far the hero runs, how long he stands and how many blows go out while the stick is
 * held and attacks are pressed. BesideFoes sets up a row of foes beside his way, and Run repeats a
 * timed stretch from the same tile with a chosen rhythm of presses. Stick and attack are set by
 * direct calls and time is the game's own, so the bounds are ranges of tiles, blows and game
 * seconds.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>One thumb leads the hero along a row of foes, the other one fights.</summary>
public sealed class TwoThumbsTests
{
    /// <summary>
    /// The row is as long as the furthest a hero may get in one stretch, so foes stand beside him
    /// all the way.
    /// </summary>
    const int FOES = 14;
    const double SECONDS = 3;

    [Theory]
    // hero, his skill; -1 is the plain blow
    [InlineData("Bruno", -1)]
    [InlineData("Celia", -1)]
    [InlineData("Amaya", 4)]
    public void Who_fights_while_the_stick_is_held_runs_on(string name, int skill)
    {
        using var game = BesideFoes(name);
        SkillBar.SelectSkill(SkillBar.SkillIndexOf(skill));
        var hero = Hero.Figure!;
        var (x, y) = (hero.TileX, hero.TileY);

        // He stands for the blow, and only for that.
        var once = Run(pause: SECONDS);
        Assert.Equal(1, once.Blows);
        Assert.InRange(once.Stood, 0.3, 1.3);
        Assert.InRange(once.Tiles, 5, FOES);

        // Nor does he stop for good when the player drums on the button.
        var drummed = Run(pause: 0.2);
        Assert.InRange(drummed.Blows, 2, 7);
        Assert.InRange(drummed.Tiles, 2, FOES);

        // He reels from one hit after the other, and yet no press is in vain, nor does he stand longer than he must.
        var struck = Run(pause: 1.5, isStruck: true);
        Assert.Equal(2, struck.Blows);
        Assert.InRange(struck.Tiles, 2, FOES);
        Assert.InRange(struck.Stood, 0, 2.1);

        // The helper hunts, but the player leads.
        RynHelper.RequestToggle();
        // The hunt must be under way, or the stretch wouldn't show who leads. Nobody presses in
        // it, so any blow would be the helper's.
        game.Until(() => hero.HasAttackTarget);
        var hunting = Run(pause: null);
        Assert.True(RynHelper.Running);
        Assert.Equal(0, hunting.Blows);
        Assert.InRange(hunting.Tiles, 8, FOES);

        (int Tiles, int Blows, double Stood) Run(double? pause, bool isStruck = false)
        {
            // Back to the first tile, so that the stretches can be compared and pass the same
            // foes.
            hero.TeleportToTile(x, y);
            hero.SetStick(1, 0);
            int before = game.Sent.Length;
            double begin = Clock.Game, next = begin + 0.1, stood = 0;
            while (Clock.Game < begin + SECONDS)
            {
                if (pause is { } wait && Clock.Game >= next)
                {
                    TouchControls.AttackNearest(basic: skill < 0);
                    next += wait;
                }
                if (isStruck)
                    hero.TakeHit(1, 0, 0);
                var place = hero.Owner.Position;
                game.Frame();
                // Standing is the sum of the frames that leave the position exactly as it was.
                if (hero.Owner.Position == place)
                    stood += Clock.Step;
            }
            hero.SetStick(0, 0);
            byte[][] sent = game.Sent[before..];
            // D4 is a walk: at least one must go out, but no more than the row has tiles.
            Assert.InRange(sent.Count(packet => packet is [0xC1, _, 0xD4, ..]), 1, FOES);
            // 11 is the plain blow and 19 a skill; either counts as a blow.
            return (hero.TileX - x, sent.Count(packet => packet is [0xC1, _, 0x11, ..] or [0xC3, _, 0x19, ..]), stood);
        }
    }

    [Fact]
    public void Who_lets_go_of_the_stick_during_the_blow_fights_on()
    {
        using var game = BesideFoes("Bruno");
        Hero.Figure!.SetStick(1, 0);
        TouchControls.AttackNearest(basic: true);
        game.Until(() => Blows(game) == 1);
        // Once he stands, the one press is enough for further blows. With the stick held it would
        // have been a single one.
        Hero.Figure.SetStick(0, 0);
        game.Seconds(SECONDS);
        Assert.InRange(Blows(game), 3, 7);
    }

    [Fact]
    public void A_press_strikes_whom_the_next_step_leaves_behind()
    {
        using var game = BesideFoes("Bruno", foes: 1);
        var hero = Hero.Figure!;
        int x = hero.TileX;
        hero.SetStick(1, 0);
        game.Until(() => hero.TileX == x + 1);
        // More than half of the next step.
        game.Frames(6);
        // The foe stands beside column x, so from x + 1 he is still next to it, and from x + 2 no
        // longer. The blow must go out before this step is done.
        TouchControls.AttackNearest(basic: true);
        game.Frames(2);
        Assert.Equal((1, x + 1), (Blows(game), hero.TileX));

        // He runs on from where he struck, and never jerks back.
        for (double end = Clock.Game + SECONDS; Clock.Game < end;)
        {
            float left = ToGo();
            game.Frame();
            // The way left may shrink or stay, but if it grew he would have been set back.
            Assert.InRange(ToGo(), 0, left);
        }
        Assert.InRange(hero.TileX - x, 5, FOES);

        float ToGo() => Math.Abs(RynSpace.TileCenter(x + FOES, hero.TileY).X - hero.Owner.Position.X);
    }

    [Fact]
    public void A_press_during_the_blow_outlives_whom_that_kills()
    {
        using var game = BesideFoes("Bruno");
        var hero = Hero.Figure!;
        hero.SetStick(1, 0);
        TouchControls.AttackNearest(basic: true);
        game.Until(() => Blows(game) == 1);
        TouchControls.AttackNearest(basic: true);
        var fallen = Target.Instance!.CurrentTarget!;
        // The foe dies while the second press is waiting for the blow to end. That press must find
        // another foe, which makes two blows, and no third one while the stick is held.
        fallen.Die();
        hero.OnTargetKilled((ushort)fallen.ServerId);
        game.Seconds(SECONDS);
        Assert.Equal(2, Blows(game));
    }

    [Fact]
    public void Blessings_that_wait_for_the_end_of_a_blow_don_t_hold_him()
    {
        const int HEAL = 26;
        using var game = BesideFoes("Celia");
        var hero = Hero.Figure!;
        int x = hero.TileX;
        hero.SetStick(1, 0);
        TouchControls.AttackNearest(basic: true);
        game.Until(() => hero.IsActing);
        // Asks at once and then again after each 0.2 seconds, about 15 times, beginning in the
        // middle of a blow.
        for (double end = Clock.Game + SECONDS; Clock.Game < end; game.Seconds(0.2))
            hero.CastWhenFree(HEAL, null);
        Assert.InRange(hero.TileX - x, 5, FOES);
    }

    static int Blows(RunningGame game) => game.Sent.Count(packet => packet is [0xC1, _, 0x11, ..]);

    static RunningGame BesideFoes(string name, int foes = FOES)
    {
        var game = RunningGame.InWorld(name, withAssets: true);
        game.Do("server \"map 0 151 127\"");
        game.Seconds(1);
        for (int i = 0; i < foes; i++)
        {
            var foe = new SceneObject("foe").Add<NetEntity>();
            (foe.ServerId, foe.IsMonster) = (0x3000 + i, true);
            // Foe i stands i tiles along the way and one tile to the side, so the path itself
            // stays free.
            foe.PlaceAt(Hero.Figure!.TileX + i, Hero.Figure.TileY + 1);
        }
        // Switched off, so that the stick stays as the tests set it by hand.
        TouchControls.Instance!.Enabled = false;
        return game;
    }
}

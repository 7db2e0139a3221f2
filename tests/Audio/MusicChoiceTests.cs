/*
 * Checks which music starts, stays or fades as the hero moves, maps change and events report their
 * states. Each test sets up a stage, usually with a small map, gives it the files it needs, boots
 * the audio and lets the stage run after every change. The choice is then read from the log
 * through Started, or from the level, since a given file sounds at one constant level.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class MusicChoiceTests
{
    /// <summary>
    /// Three starts for five places: the theme at 105, the inn's at 112, the theme again at 105.
    /// Stepping out to 90 starts nothing and ends nothing, because only leaving the map does that.
    /// </summary>
    [Fact]
    public void A_town_keeps_its_track_until_the_hero_leaves_the_map()
    {
        using var stage = new SoundStage("GameScene");
        using var map = new SmallMap();
        // Changes the small map's files, so it has to come after SmallMap and before
        // MapLoader.Load reads them.
        BuildTown();
        foreach (string path in (string[])["Music/main_theme", "Music/Pub", "Sound/aWind"])
            stage.Give(path, 0.1f, seconds: 30);
        var hero = Hero.Figure!;
        MapLoader.Load(0);
        RynAudio.Boot();

        // Before the town, in it, in its inn, in it again, and before it.
        foreach (int x in (int[])[90, 105, 112, 105, 90])
        {
            hero.TeleportToTile(x, 50);
            stage.Run(3);
            // The wind's time is negative only at 112, inside the inn.
            Assert.Equal(x != 112, RynAudio.AmbientTime(RynSoundTable.WIND01) >= 0);
        }
        Assert.Equal(["main_theme", "Pub", "main_theme"], Started(stage, "[Audio] música "));

        // A silent wind leaves the music alone in the level. After 0.6 seconds on the new map it
        // must be below its full 0.1 but not gone, and after 1.1 it must be.
        stage.Give("Sound/aWind", 0, seconds: 1);
        var heard = new HeardSound();
        MapAttributes.Enter(6);
        stage.Run(0.6);
        Assert.InRange(heard.Level(), 0.001f, 0.09f);
        stage.Run(0.5);
        Assert.Equal(0, heard.Level());
    }

    /// <summary>
    /// No file is given, so each choice shows as a missing one. The twelve maps bring eleven names:
    /// 58 adds none until its event reports state 4. The last event adds none either.
    /// </summary>
    [Fact]
    public void Maps_and_their_events_choose_the_music()
    {
        using var stage = new SoundStage("GameScene");
        using var map = new SmallMap();
        RynAudio.Boot();

        foreach (int number in (int[])[1, 4, 7, 25, 41, 70, 34, 30, 39, 45, 58, 65])
            Enter(number);
        Tell(EventMusicKind.Crywolf, 3, map: 34);
        Tell(EventMusicKind.CastleSiege, 1, map: 30);
        Tell(EventMusicKind.Zeruvuz, 2, map: 39);
        Tell(EventMusicKind.IllusionTemple, 4, map: 45);
        Tell(EventMusicKind.Raklion, 4, map: 58);
        Tell(EventMusicKind.Doppelganger, 0, map: 65);

        // Without the files the log tells what was looked for, each once.
        Assert.Equal(
            ["Dungeon", "lost_tower_a", "rodeda", "kalima", "BalgasBarrack", "ImperialGuardianFort", "crywolf1st", "castle", "ZeruvuzTower", "cursedtemplewait", "iDoppelganger",
                "crywolf_ready-02", "charge", "ZeruvuzMayaBattle", "cursedtempleplay", "Raklion_Hatchery"],
            Started(stage, "[Audio] falta Music/"));

        void Enter(int number)
        {
            MapAttributes.Enter(number);
            stage.Run(0.3);
        }

        void Tell(EventMusicKind kind, int state, int map)
        {
            // The state is told before the map is entered, so that the choice made on entering
            // already knows it.
            EventMusic.OnEventState(kind, state);
            Enter(map);
        }
    }

    [Fact]
    public void An_event_ends_its_own_music()
    {
        using var stage = new SoundStage("GameScene");
        using var map = new SmallMap();
        stage.Give("Music/crywolf1st", 0.5f, seconds: 30);
        RynAudio.Boot();
        var heard = new HeardSound();
        MapAttributes.Enter(34);
        stage.Run(2);
        Assert.Equal(0.5f, heard.Level(), 0.001f);
        // The hero stays on map 34, so the state alone must silence the track, within 1.2 seconds.
        EventMusic.OnEventState(EventMusicKind.Crywolf, 5);
        stage.Run(1.2);
        Assert.Equal(0, heard.Level());
    }

    [Fact]
    public void The_start_has_its_theme_and_repeats_it_only_when_the_player_wants_that()
    {
        using var stage = new SoundStage("LoginScene");
        stage.Give("Music/login_theme", 0.5f, seconds: 3);
        RynAudio.Boot();
        var heard = new HeardSound();
        foreach (bool repeats in (bool[])[true, false])
        {
            // The seventh value is the wish to repeat. The theme lasts 3 seconds, so after 5 it
            // sounds only if it began again; in the second round it has about one second left,
            // plays that out and stays silent.
            GameSettings.Set(2, 1, 1, 1, true, true, repeats, true, 0);
            stage.Run(5);
            Assert.Equal(repeats ? 0.5f : 0, heard.Level(), 0.001f);
        }
    }

    /// <summary>Safe from x = 100 to 120, with the tiles of an inn from 110.</summary>
    static void BuildTown()
    {
        string folder = MapLoader.WorldDir(0), tiles = Path.Combine(folder, "EncTerrain1.pam"), rules = Path.Combine(folder, "EncTerrain1.tta");
        byte[] ground = File.ReadAllBytes(tiles), allowed = File.ReadAllBytes(rules);
        for (int y = 0; y < MapLoader.SIZE; y++)
        {
            // Two bytes stand before the tiles and four before the rules, then come rows of SIZE
            // bytes. In row 0 the inn's first tile is byte 2 + 110 = 112, and the safe ground
            // begins at byte 4 + 100 = 104.
            ground.AsSpan(2 + 110 + MapLoader.SIZE * y, 10).Fill(4);
            allowed.AsSpan(4 + 100 + MapLoader.SIZE * y, 20).Fill(MapAttributes.TW_SAFEZONE);
        }
        File.WriteAllBytes(tiles, ground);
        File.WriteAllBytes(rules, allowed);
    }

    /// <summary>
    /// Keeps the order of the log and takes the word after the prefix up to the next blank, so a
    /// line that goes on after "Pub" yields just "Pub".
    /// </summary>
    static IEnumerable<string> Started(SoundStage stage, string line) =>
        stage.Game.Lines.Where(text => text.StartsWith(line, StringComparison.Ordinal)).Select(text => text[line.Length..].Split(' ')[0]);
}

/*
 * Plays the client against a simulated server: a test feeds it packets as hex text through Says,
 * lets frames run, and checks the painted texts, the packets sent or the tiles that can be walked
 * on. Begin hands several tests a server whose opening requests are already taken out of Heard, so
 * what Heard returns later was caused by the test. Windows, matches and map attributes are static
 * state, set after the server or game has been made.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>When events begin, how one enters, and how a match goes.</summary>
public sealed class EventTests
{
    [Fact]
    public void An_event_that_begins_soon_is_announced_twice_and_once_more_when_it_begins()
    {
        using var server = Begin();
        HudWindows.Now.Countdown.IsOpen = true;
        server.Game.Frames(2);
        // Characters 6 and 7 of the hex text are the packet's fourth byte; C1059A01FF would give
        // 01. The order of the nine requests is checked as well as their number.
        Assert.Equal("02 01 04 07 08 09 0A 0B 0C", string.Join(' ', server.Heard().Select(sent => sent[6..8])));

        var announced = new List<int>();
        // Of these only 5, 1 and 0 may show a line: 6 comes too early, and 4 and 2 lie between the
        // two announcements.
        foreach (int minutes in (int[])[6, 5, 4, 2, 1, 0])
        {
            server.Says($"C1 07 91 07 00 03 {minutes:X2}");
            server.Game.Frame();
            if (server.Game.Shows(minutes == 0 ? "¡Happy Hour comenzó!" : $"Happy Hour empieza en {minutes} min"))
                announced.Add(minutes);
            server.Game.Seconds(60.5);
        }
        Assert.Equal([5, 1, 0], announced);

        // Who wasn't asked by the list answers the player himself.
        HudWindows.Now.Countdown.IsOpen = false;
        Matches.OnCharacterList();
        // The minutes are split into a high fifth byte and a low seventh one, so 01 and 00 make 1
        // * 256 + 0 = 256. In the packets above the fifth was 00 and the seventh alone counted.
        server.Says("C1 07 91 08 01 00 00");
        Assert.Equal("Faltan 256 minutos para entrar a el evento.", Messages.First);
    }

    [Theory]
    // class, level, window, what is sent
    [InlineData(4,  50,  6, "C1059A01FF")]
    [InlineData(12, 50,  6, "C1059A02FF")]
    [InlineData(4,  50,  4, "C1059000FF")]
    [InlineData(4,  401, 6, "C1059A01FF")]
    [InlineData(3,  5,   4, "C1059006FF")]
    public void Only_the_room_for_the_hero_is_open(int serverClass, int level, int window, string sent)
    {
        using var server = Begin();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = (byte)serverClass });
        ToldHero.Is(level);
        server.Says($"C1 04 30 {window:X2}");
        server.Game.Frames(2);
        server.Heard();
        // Copied before the clicks, since entering closes the window and its texts go with it.
        // Closed rooms are among the rows, so trying them in turn shows which one answers.
        string[] rooms = [.. server.Game.Texts.Where(text => text.Contains("   (", StringComparison.Ordinal))];
        // The second half of a double click on the guard enters nothing.
        server.Game.Click(rooms[0]);
        // Gets past the time in which a click is swallowed; otherwise the clicks of the loop would
        // be lost too.
        server.Game.Seconds(0.6);
        Assert.Empty(server.Heard());
        foreach (string text in rooms)
        {
            if (HudWindows.Now.Entry.IsOpen)
                server.Game.Click(text);
        }
        Assert.Equal([sent], server.Heard());
        Assert.False(HudWindows.Now.Entry.IsOpen);
    }

    [Fact]
    public void The_box_of_a_match_steps_aside_for_each_window()
    {
        using var game = RunningGame.InWorld();
        game.Do("server \"send match\"");
        game.Seconds(1);
        var usual = Matches.PanelArea;
        var windows = HudWindows.Now;
        foreach (var window in (GameWindow[])[windows.Bag, windows.Helper, windows.Commands, windows.GuildMembers, windows.Shortcuts])
        {
            window.IsOpen = true;
            game.Frames(4);
            // The width is checked as well, because a box that has vanished would have nothing
            // over it and pass.
            Assert.True(Matches.PanelArea.Width > 0 && Pane.Over(Matches.PanelArea) is null, $"{window} lies on it.");
            window.IsOpen = false;
            game.Frames(4);
        }
        Assert.Equal(usual, Matches.PanelArea);
    }

    [Theory]
    // where half a minute is counted down, where the hero goes then, and whether he still sees it
    [InlineData(11, 0, false)]
    [InlineData(18, 0, false)]
    [InlineData(0, 11, true)]
    public void The_countdown_of_a_castle_stays_there(int map, int next, bool isShown)
    {
        using var server = new QuietServer();
        MapAttributes.Enter(map);
        server.Says("C1 04 92 06");
        server.Game.Frame();
        Assert.True(server.Game.Shows("Blood Castle: sales del castillo en 30 s"));
        // The fifth byte is the map he goes to. Leaving 11 or 18 for map 0 ends the countdown,
        // while one begun on map 0 goes on inside 11.
        server.Says($"C1 07 1C 01 {next:X2} 0A 0B");
        server.Game.Frame();
        Assert.Equal(isShown, server.Game.Shows("Blood Castle: sales del castillo en 30 s"));
    }

    [Fact]
    public void The_floor_falls_ring_by_ring_and_what_was_left_out_stays()
    {
        using var server = Begin();
        string folder = MapLoader.WorldDir(18);
        Directory.CreateDirectory(folder);
        // Four bytes and then one zero for each of 256 * 256 tiles, so the floor can be walked on
        // until a ring falls. Map 18 reads number 19, and the file must be there before Enter.
        File.WriteAllBytes(Path.Combine(folder, "EncTerrain19.tta"), new byte[4 + 256 * 256]);
        MapAttributes.Invalidate(18);
        MapAttributes.Enter(18);
        // 08 fells the ring at (23, 75), and its repeat doesn't fell the next one. 0A fells the
        // ring at (27, 79). 09 then comes too late for the skipped ring at (25, 77).
        foreach (string state in (string[])["08", "08", "0A", "09"])
            server.Says($"C1 0A 9B {state} 00 00 00 00 00 00");
        Assert.Equal((false, true, false), (MapAttributes.IsWalkable(23, 75), MapAttributes.IsWalkable(25, 77), MapAttributes.IsWalkable(27, 79)));

        // Two rectangles are told, and the second one is cut off.
        server.Says("C1 0D 46 00 08 01 02 17 4B 18 4C 17 4D");
        // 17 4B 18 4C is the rectangle from (23, 75) to (24, 76), which opens again. Of the second
        // one 17 4D gives just the corner (23, 77), so that tile stays closed.
        Assert.Equal((true, false), (MapAttributes.IsWalkable(24, 76), MapAttributes.IsWalkable(23, 77)));
    }

    [Fact]
    public void A_long_list_of_invaders_scrolls()
    {
        using var server = Begin();
        // The names run from BA to BY, as 0x41 + 24 is Y. A group takes 28 bytes, so the packet's
        // length is 5 + 25 * 28 = 705, written 02 C1, and 19 is the count of 25.
        string groups = string.Concat(Enumerable.Range(0, 25).Select(i => $"42 {0x41 + i:X2} {string.Concat(Enumerable.Repeat("00 ", 18))}02 00 01 00 05 00 05 00 "));
        server.Says($"C2 02 C1 EE 19 {groups}");
        server.Game.Frames(2);
        server.Game.Click("D");
        server.Game.Frames(2);
        Assert.True(server.Game.Shows("BA"));
        Assert.False(server.Game.Shows("BY"));
        server.Game.Do("wheel -99 640 360");
        server.Game.Frame();
        Assert.True(server.Game.Shows("BY"));
    }

    [Theory]
    [InlineData(11)] // its bridge comes down
    [InlineData(18)] // two rings of its floor fall
    public void A_castle_that_is_built_again_stays_as_its_match_has_left_it(int map)
    {
        using var game = RunningGame.InWorld(withAssets: true);
        MapLoader.Load(map);
        bool[] before = Shown();
        WorldObjectPlacer.BloodCastleBridgeDown();
        WorldObjectPlacer.ChaosCastleCollapse(1);
        WorldObjectPlacer.ChaosCastleCollapse(2);
        game.Seconds(3);
        bool[] after = Shown();
        // Without a visible change here, the comparison after the second load would prove nothing.
        Assert.NotEqual(before, after);
        MapLoader.Load(map);
        Assert.Equal(after, Shown());

        // The next match begins anew.
        MapLoader.Load(0);
        // The way over map 0 is what ends the match; loading the same map twice in a row keeps the
        // damage.
        MapLoader.Load(map);
        Assert.Equal(before, Shown());

        // One flag for each placed thing, in the order of the list, so two loads can be compared.
        // A thing without an instance counts as hidden.
        static bool[] Shown() => [.. PlacedThing.All.Select(thing => thing.Instance is { Active: true })];
    }

    static QuietServer Begin()
    {
        var server = new QuietServer();
        server.Game.Frames(2);
        // Reading empties the list, so requests sent on entering don't turn up in a test's
        // assertions.
        server.Heard();
        return server;
    }
}

/*
 * Checks where the parts of the bar stand, who gets a press, and what Escape does when several
 * things are open. Layout tests set the screen and windows, let frames pass so that areas are
 * computed, and then compare ScreenArea values. The Escape tests open things by command or server
 * message and press the key repeatedly. After each press they note what is left, either as flags
 * or through OpenWindows, which goes by what is really drawn.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The classic bar, its lists and the buttons around it.</summary>
public sealed class BarTests
{
    const string SHOP = "C3 04 30 00", VAULT = "C3 04 30 02", MIX = "C3 04 30 03", SOUL = "C2 00 13 31 03 01 00 0E 00 01 00 00 E0 00 FF FF FF FF FF";
    const string TRADE = "C1 10 37 01 41 6E 61 00 00 00 00 00 00 00 00 32";

    [Theory]
    [InlineData(12_345, "12,3k")]
    [InlineData(123_456, "123k")]
    [InlineData(1_500_000, "1,5M")]
    public void Numbers_without_room_are_shortened(int value, string shown)
    {
        // Shorten writes into the caller's buffer and returns the number of characters, so the
        // rest of the buffer is cut off.
        Span<char> text = stackalloc char[16];
        Assert.Equal(shown, text[..ClassicBar.Shorten(value, text)]);
    }

    [Fact]
    public void Each_listed_skill_has_a_place_of_its_own_above_the_bar()
    {
        (float X, float Y)[] places = [.. Enumerable.Range(0, 54).Select(SkillBar.PlaceInList)];
        Assert.Equal(54, places.Distinct().Count());
        // A place is the upper left corner of a cell of 32 by 38. Its right edge must stay within
        // 640 and its lower edge above 429.
        Assert.All(places, place => Assert.True(place.X is >= 0 and <= 640 - 32 && place.Y <= 429 - 38));
    }

    /// <summary>
    /// The screens are a common one, a very wide one and a low one like a phone's. On each, the
    /// column has to stay clear of the corner buttons, either below or to the left of them, and end
    /// above the touch controls.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    [InlineData(915, 412)]
    public void All_shortcuts_fit_beside_the_map_and_the_attack_button(int width, int height)
    {
        using var game = new RunningGame("GameScene");
        GameSettings.SetHudMobile(false);
        (Screen.Width, Screen.Height) = (width, height);
        game.Frames(3);
        var column = HudWindows.Now.Shortcuts.ScreenArea;
        Assert.NotNull(TouchControls.Instance);
        Assert.True(column.Y >= CornerButtons.Bottom || column.Right <= CornerButtons.Left, $"{column}");
        Assert.True(column.Y >= HudMaps.TopY && column.Bottom <= height - TouchControls.RightClusterTopPx, $"{column}");
        // The column may shrink to 70 % of its full width of 46 to find room, but no further.
        Assert.InRange(column.Width, 0.7f * 46 * Ui.Scale, 46 * Ui.Scale);
        Assert.True(game.Shows("Cmd D"));
    }

    /// <summary>
    /// The column keeps to the left of the leftmost window docked at the right. A bag dragged away
    /// no longer counts: the column then goes to the edge of the screen, or beside the deal if one
    /// is open.
    /// </summary>
    [Theory]
    // which windows are open, whether the bag is moved to the left edge, and where the shortcuts stand
    [InlineData("open inv", false, "beside the bag")]
    [InlineData("open inv", true, "at the right edge")]
    [InlineData("open inv; open invext", false, "beside the extension")]
    [InlineData("open inv; " + VAULT, false, "beside the bag")]
    [InlineData("open inv; " + VAULT, true, "beside the deal")]
    public void The_shortcuts_stand_beside_the_items_where_they_can_be_seen(string steps, bool isMoved, string place)
    {
        using var server = new QuietServer();
        server.Game.Do("hud classic");
        foreach (string step in steps.Split("; "))
        {
            // Messages start with a capital C, commands with a small letter, which is how the
            // steps are told apart.
            if (step.StartsWith('C'))
                server.Says(step);
            else
                server.Game.Do(step);
            server.Game.Seconds(0.6);
        }
        if (isMoved)
            server.Game.Do("drag in inv 90 10 to inv -1200 10 0.2");
        server.Game.Frames(2);
        var windows = HudWindows.Now;
        float end = place switch
        {
            "beside the bag" => windows.Bag.ScreenArea.X,
            "beside the extension" => windows.BagExtension.ScreenArea.X,
            "beside the deal" => windows.Deal.ScreenArea.X,
            _ => Screen.Width,
        };
        // A gap of 4 units, scaled like the rest, lies between column and window.
        Assert.Equal(end - 4 * Ui.Scale, windows.Shortcuts.ScreenArea.Right, 1f);
    }

    /// <summary>
    /// The list covers other things that react to presses. Choosing a skill there must not also use
    /// an item, which would show as a message with 26 as its third byte.
    /// </summary>
    [Fact]
    public void The_list_of_skills_gets_its_presses_alone()
    {
        using var game = RunningGame.InWorld();
        GameSettings.SetHudMobile(false);
        Input.HasTouchscreen = true;
        (Screen.Width, Screen.Height) = (1024, 768);
        game.Do("server \"learn\"");
        game.Seconds(0.5);
        // What was sent while entering the world is skipped in the check.
        int sent = game.Sent.Length;
        for (int skill = 0; skill < Hero.Skills.Count; skill++)
        {
            // Choosing a skill closes the list, so it has to be opened anew for the next one.
            game.Do("click bar 401 450");
            game.Frame();
            var (x, y) = SkillBar.PlaceInList(skill);
            game.Do(FormattableString.Invariant($"click bar {x + 30} {y + 3}"));
        }
        Assert.DoesNotContain(game.Sent.Skip(sent), static message => message[2] == 0x26);
    }

    [Fact]
    public void Escape_refuses_closes_from_the_front_and_then_brings_the_options()
    {
        using var server = new QuietServer();
        foreach (string window in (string[])["inv", "quest", "vip"])
            server.Game.Do("open " + window);
        server.Says("C3 0D 36 41 6E 61 00 00 00 00 00 00 00");
        server.Game.Frames(2);
        server.Heard();
        var windows = HudWindows.Now;
        var left = new List<int>();
        for (int i = 0; i < 5; i++)
        {
            server.Game.Do("key Escape");
            // One number holds all four windows: bag 1, quests 2, vip 4, options 8.
            left.Add((windows.Bag.IsOpen ? 1 : 0) + (windows.Quests.IsOpen ? 2 : 0) + (windows.Vip.IsOpen ? 4 : 0) + (windows.Options.IsOpen ? 8 : 0));
        }
        // The first Escape refuses the request and leaves all three windows, 1 + 2 + 4 = 7. Then
        // quests, vip and bag go in turn, and with nothing left the options come.
        Assert.Equal([7, 5, 1, 0, 8], left);
        Assert.Contains("C1043700", server.Heard());
    }

    [Fact]
    public void Escape_refuses_what_is_asked_before_it_closes_the_options_behind_it()
    {
        using var server = new QuietServer();
        server.Game.Do("open options");
        server.Says("C3 0D 36 41 6E 61 00 00 00 00 00 00 00");
        server.Game.Frames(2);
        server.Heard();
        // The request comes before the options although these were open first. One key press must
        // not do both.
        server.Game.Do("key Escape");
        Assert.Equal(["C1043700"], server.Heard());
        Assert.True(HudWindows.Now.Options.IsOpen);
        server.Game.Do("key Escape");
        Assert.False(HudWindows.Now.Options.IsOpen);
    }

    /// <summary>
    /// An empty entry between commas means that no window is left. A bag that came along with a
    /// merchant or a mix closes together with the deal; one that was opened by hand stays for an
    /// Escape of its own. In the last row a soul lies in the box, so the deal stays open, and the
    /// options finally come up beside it.
    /// </summary>
    [Theory]
    // what is open, and what is left after each Escape
    [InlineData(SHOP, ", Options")]
    [InlineData("open inv; " + VAULT + "; click in npc 30 405", "Bag Deal, Bag, , Options")]             // zen on its way into the vault
    [InlineData(VAULT + "; open invext; click in npc 75 27", "Bag BagExtension Deal, Bag Deal, , Options")] // choosing a vault
    [InlineData("open inv; " + TRADE + "; click in npc 150 284", "Bag Deal, Bag, , Options")]            // offering zen
    [InlineData("own shop; open quest", "Bag Deal, Bag, , Options")]
    [InlineData("open char; open quest; " + MIX, "Character Quest, Character, , Options")]
    [InlineData("open char; open quest; " + MIX + "; " + SOUL, "Bag Character Deal, Bag Deal, Bag Deal Options")]
    public void Escape_closes_one_thing_after_the_other(string steps, string left)
    {
        using var server = new QuietServer();
        foreach (string step in steps.Split("; "))
        {
            if (step == "own shop")
                PlayerShops.ToggleMyShop();
            else if (step.StartsWith('C'))
                server.Says(step);
            else
                server.Game.Do(step);
            server.Game.Seconds(0.6);
        }
        var seen = new List<string>();
        // The options end the series. The limit of nine keeps a window that refuses to close from
        // making this endless.
        do
        {
            server.Game.Do("key Escape");
            server.Game.Frame();
            seen.Add(string.Join(' ', OpenWindows()));
        }
        while (!HudWindows.Now.Options.IsOpen && seen.Count < 9);
        Assert.Equal(left, string.Join(", ", seen));
    }

    [Theory]
    [InlineData("classic")]
    [InlineData("phone")]
    public void Escape_closes_all_windows_there_are(string hud)
    {
        using var server = new QuietServer();
        server.Game.Do("hud " + hud);
        server.Game.Expect("[IGS] falta", "[Master] falta", "[Move] Falta");
        foreach (string id in GameWindow.Ids.Except(["options"]).ToArray())
            GameWindow.Find(id)!.IsOpen = true;
        server.Game.Frames(2);
        int open = OpenWindows().Length;
        // Guards against a test that proves nothing because hardly any window was drawn.
        Assert.InRange(open, 15, 99);
        for (; open > 0; open--)
        {
            // The count must drop by exactly one per Escape: none may close two windows or be
            // lost.
            Assert.Equal(open, OpenWindows().Length);
            server.Game.Do("key Escape");
            server.Game.Frame();
        }
        server.Game.Do("key Escape");
        Assert.Equal(["Options"], OpenWindows());
    }

    /// <summary>Those that can be closed.</summary>
    static string[] OpenWindows() =>
    [
        .. GameWindow.Ids.Select(static id => GameWindow.Find(id)!).Where(static window => window.ScreenArea.Width > 0)
            .Select(static window => window.GetType().Name.Replace("Window", "")).Distinct().Except(["ShortcutColumn"]).Order(),
    ];

    /// <summary>
    /// The big map is not among the windows that OpenWindows lists, yet it takes the Escape like
    /// one of them: the map closes and the options stay away.
    /// </summary>
    [Fact]
    public void Escape_closes_what_is_open_before_it_brings_the_options()
    {
        using var game = RunningGame.InWorld();
        game.Frames(3);
        game.Do("click mark \"map\"");
        Assert.True(HudMaps.BigMapOpen);
        game.Do("key Escape");
        Assert.False(HudMaps.BigMapOpen || HudWindows.Now.Options.IsOpen);
    }
}

using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The classic bar, its lists and the buttons around it.</summary>
public sealed class BarTests
{
    [Theory]
    [InlineData(12_345, "12,3k")]
    [InlineData(123_456, "123k")]
    [InlineData(1_500_000, "1,5M")]
    public void Numbers_without_room_are_shortened(int value, string shown)
    {
        Span<char> text = stackalloc char[16];
        Assert.Equal(shown, text[..ClassicBar.Shorten(value, text)]);
    }

    [Fact]
    public void Each_listed_skill_has_a_place_of_its_own_above_the_bar()
    {
        (float X, float Y)[] places = [.. Enumerable.Range(0, 54).Select(SkillBar.PlaceInList)];
        Assert.Equal(54, places.Distinct().Count());
        Assert.All(places, place => Assert.True(place.X is >= 0 and <= 640 - 32 && place.Y <= 429 - 38));
    }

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
        Assert.InRange(column.Width, 0.7f * 46 * Ui.Scale, 46 * Ui.Scale);
        Assert.True(game.Shows("Cmd D"));
    }

    [Fact]
    public void The_list_of_skills_gets_its_presses_alone()
    {
        using var game = RunningGame.InWorld();
        GameSettings.SetHudMobile(false);
        Input.HasTouchscreen = true;
        (Screen.Width, Screen.Height) = (1024, 768);
        game.Do("server \"learn\"");
        game.Seconds(0.5);
        int sent = game.Sent.Length;
        for (int skill = 0; skill < Hero.Skills.Count; skill++)
        {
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
            left.Add((windows.Bag.IsOpen ? 1 : 0) + (windows.Quests.IsOpen ? 2 : 0) + (windows.Vip.IsOpen ? 4 : 0) + (windows.Options.IsOpen ? 8 : 0));
        }
        Assert.Equal([7, 5, 1, 0, 8], left);
        Assert.Contains("C1043700", server.Heard());
    }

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

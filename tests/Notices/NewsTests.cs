/*
 * Feeds news and notices as JSON to UiConfig and checks which of them are shown, to whom and how
 * often. For news, Enter builds a game with a chosen hero and brings it into the world, and Go
 * moves between states; a showing is counted on each entry until maxShows is reached. Notices need
 * no hero and are asked for through NoticeOverlay.Pick.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>News come a limited number of times to those whom they concern; notices stand above every screen.</summary>
public sealed class NewsTests
{
    const string PLAIN = """{"id":"a","title":"Hola","maxShows":2}""";

    /// <summary>
    /// The reader is a knight of level 50, so minLevel 51 and maxLevel 49 miss him by one. An item
    /// without an id isn't shown either; the id is part of the key under which showings are
    /// counted.
    /// </summary>
    [Theory]
    [InlineData(PLAIN, true)]
    [InlineData("""{"id":"a","title":"Hola","classes":["DK"]}""", true)]
    [InlineData("""{"id":"a","title":"Hola","classes":["elf"]}""", false)]
    [InlineData("""{"id":"a","title":"Hola","minLevel":51}""", false)]
    [InlineData("""{"id":"a","title":"Hola","maxLevel":49}""", false)]
    [InlineData("""{"id":"a","title":"Hola","showWhen":"menu"}""", false)]
    [InlineData("""{"id":"a","title":"Hola","enabled":false}""", false)]
    [InlineData("""{"id":"a","title":"Hola","end":"2020-01-01"}""", false)]
    [InlineData("""{"title":"Hola"}""", false)]
    public void Only_those_whom_they_concern_see_news(string item, bool shows)
    {
        using var game = Enter(item);
        Assert.Equal(shows, News.Showing);
    }

    [Fact]
    public void Each_showing_counts_but_those_from_the_menu()
    {
        using var game = Enter(PLAIN);
        for (int entry = 1; entry <= 3; entry++)
        {
            // Enter has already made the first entry. With maxShows 2 the news stand there at
            // entries 1 and 2 and stay away at 3.
            Assert.Equal(entry <= 2, News.Showing);
            Go(game, GameState.Loading);
            Assert.False(News.Showing);
            Go(game, GameState.InGame);
        }
        News.ShowAgain();
        game.Frame();
        Assert.True(News.Showing);
        game.Click("Cerrar");
        Assert.False(News.Showing);
        // The count is kept by account and news id. It is still 2, so the showing from the menu
        // ignored the limit without adding to it.
        Assert.Equal(2, Preferences.GetInt($"av.n.{AutoReconnect.AccountKey}.a"));
    }

    /// <summary>
    /// Names may be parted by a bar or a comma but aren't trimmed: "login, game" yields " game",
    /// which matches no screen.
    /// </summary>
    [Theory]
    [InlineData("all", true)]
    [InlineData("login|game", true)]
    [InlineData("login,game", true)]
    [InlineData("login, game", false)] // blanks count
    [InlineData("login", false)]
    public void A_notice_belongs_to_some_screens(string where, bool shows)
    {
        using var game = new RunningGame("GameScene");
        UiConfig.ApplyText($$"""{"notices":[{"id":"n","text":"Hola","where":"{{where}}"}]}""", "prueba");
        Assert.Equal(shows, NoticeOverlay.Pick() is not null);
    }

    [Fact]
    public void A_notice_that_was_tapped_away_makes_room_for_the_next_and_one_for_once_never_returns()
    {
        using var game = new RunningGame();
        NoticeOverlay.Boot();
        UiConfig.ApplyText("""{"notices":[{"id":"a","text":"Uno","once":true},{"id":"b","text":"Dos","seconds":10}]}""", "prueba");
        game.Frame();
        // Tapping "a" away leaves "b", whose ten seconds count from its own appearance: it is
        // there after 9 and gone after 11.
        game.Do("click mark \"notice\"");
        Assert.Equal("b", NoticeOverlay.Pick()?.Id);
        game.Seconds(9);
        Assert.Equal("b", NoticeOverlay.Pick()?.Id);
        game.Seconds(2);
        Assert.Null(NoticeOverlay.Pick());
        NoticeOverlay.Reset(); // the next start
        // The reset forgets that "b" ran out, but not that "a" was for once.
        Assert.Equal("b", NoticeOverlay.Pick()?.Id);
    }

    /// <summary>A knight of level 50.</summary>
    static RunningGame Enter(string item)
    {
        var game = new RunningGame { Server = static end => end.Accept() };
        UiConfig.ApplyText($$"""{"news":[{{item}}]}""", "prueba");
        new SceneObject("States").Add<GameStateManager>();
        game.Frame();
        // The hero is chosen before the world is entered, because class and level decide what that
        // entry shows.
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = 4, Level = 50 });
        News.Boot();
        Go(game, GameState.InGame);
        return game;
    }

    static void Go(RunningGame game, GameState state)
    {
        GameStateManager.Instance!.TransitionTo(state);
        // The change of state is seen by the news only as frames pass.
        game.Frames(2);
    }
}

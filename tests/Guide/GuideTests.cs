/*
 * Runs the guide inside a game: when the tour begins, which windows its steps open and close, and
 * where its words come from. The window tests play a chapter by its id, press the visible buttons
 * and let a few frames pass, because steps take effect in frames and not in the click itself. Two
 * further tests need no play: one compares the ids of steps and chapters with the written texts,
 * the other lays an operator's texts over the built-in ones.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The tour and the chapters of the help. How they look is in the walkthroughs.</summary>
public sealed class GuideTests
{
    /// <summary>
    /// Chapters of the groups 0 to 3 in one row; Play searches them by id and the text check walks
    /// through them.
    /// </summary>
    static readonly Guide.Chapter[] chapters = [.. Enumerable.Range(0, 4).SelectMany(Guide.ChaptersOf)];

    [Fact]
    public void The_tour_comes_once_and_waits_for_a_quiet_moment()
    {
        using var game = InWorld(withTour: true);
        game.Seconds(3);
        Assert.False(Guide.IsActive);
        game.Do("server \"map 0 143 127\"");
        game.Seconds(6);
        Assert.False(Guide.IsActive);
        // The menu is open before the hero is moved, so for these six seconds it alone must hold
        // the tour back: at the same spot the tour starts within a second of Escape.
        game.Do("click mark \"menu\"");
        game.Do("server \"map 0 130 121\"");
        game.Seconds(6);
        Assert.False(Guide.IsActive);
        game.Do("key Escape");
        // The key that closes the menu does not end the tour, which begins at once.
        game.Seconds(1);
        Assert.Equal("tour.bars", Guide.StepName);

        // Who skips it is not asked again, also not after another entry.
        game.Click("Saltar");
        game.Frame();
        Assert.False(Guide.IsActive);
        AutoReconnect.ChangeCharacter();
        game.Enter("Bruno");
        game.Seconds(8);
        Assert.False(Guide.IsActive);
        // A raised version makes the tour due again for a player who skipped it. It is applied
        // before he enters, and the tour must then appear within 8 seconds.
        UiConfig.ApplyText("""{ "help": { "tourVersion": 2 } }""", "prueba");
        AutoReconnect.ChangeCharacter();
        game.Enter("Bruno");
        game.Until(() => Guide.StepName == "tour.bars", 8);
    }

    [Fact]
    public void Steps_open_windows_and_the_end_puts_them_back()
    {
        using var game = InWorld();
        var windows = HudWindows.Now;
        Play("ch.inv");
        Assert.False(windows.Bag.IsOpen);
        game.Click("Siguiente");
        game.Frames(2);
        Assert.True(windows.Bag.IsOpen);
        game.Click("Atrás");
        game.Frames(2);
        Assert.Equal("inv.open", Guide.StepName);
        // Escape ends the chapter from any step and must leave the bag closed, as it was before
        // the chapter began.
        game.Do("key Escape");
        Assert.False(windows.Bag.IsOpen || Guide.IsActive);

        // What the player had opened stays; no key reaches the chat.
        windows.Helper.IsOpen = true;
        Play("ch.chat");
        game.Click("Siguiente");
        game.Frames(3);
        Assert.True(Chat.Typing);
        game.Do("type \"hola\"");
        game.Do("key Enter");
        game.Do("key I");
        Assert.Equal("", Chat.Draft);
        game.Do("key Escape");
        Assert.False(Chat.Typing || windows.Bag.IsOpen);
        Assert.True(windows.Helper.IsOpen);

        // Finds the chapter by its exact id and gives it three frames to show its first step. An
        // unknown id would hand null to the guide.
        void Play(string id)
        {
            Guide.Play(Array.Find(chapters, chapter => chapter.Id == id)!);
            game.Frames(3);
        }
    }

    [Fact]
    public void What_fails_does_not_keep_the_players_presses()
    {
        using var game = InWorld();
        // The text is announced first, since the step below throws it on purpose while its spot is
        // looked up.
        game.Expect("roto");
        Guide.Play(new("broken", new Guide.Step("ui.title", new Guide.Spot(static () => throw new InvalidOperationException("roto")))));
        game.Frames(5);
        Assert.False(Guide.IsActive);
    }

    [Fact]
    public void Every_step_is_explained_and_every_text_is_used()
    {
        var steps = chapters.SelectMany(static chapter => chapter.Steps).ToArray();
        Assert.All(steps, static step => Assert.NotEqual("", GuideTexts.Find(step.Id).Title));
        // The id "tour" is left out because it needs no text of its own; its steps do. Texts
        // starting with "ui." or "grp." belong to no step or chapter and are left out on the other
        // side.
        string[] used = [.. steps.Select(static step => step.Id), .. chapters.Select(static chapter => chapter.Id).Where(static id => id != "tour")];
        string[] written = [.. GuideTexts.All().Select(static text => text.Id).Where(static id => !id.StartsWith("ui.") && !id.StartsWith("grp."))];
        // Both lists are sorted and compared whole, so a missing text, a leftover text and an id
        // used twice all fail.
        Assert.Equal(used.Order(), written.Order());
        Assert.All(GuideTexts.All(), static text => Assert.NotEqual("", text.Text));
    }

    /// <summary>
    /// Title and text are looked up separately. A bare string replaces only the text. An empty
    /// title in "en" falls to "es", and its missing text to the built-in one. For "fr" the English
    /// words are not used, and a 7 in place of an object counts as nothing. The language name
    /// ignores case.
    /// </summary>
    [Theory]
    [InlineData("""{}""",                                                                         "Tus barras", "Rojo")]
    [InlineData("""{ "texts": { "es": { "tour.bars": "Nuevo" } } }""",                            "Tus barras", "Nuevo")]
    [InlineData("""{ "lang": "EN", "texts": { "en": { "tour.bars": { "t": "Bars", "b": "Red" } } } }""", "Bars", "Red")]
    [InlineData("""{ "lang": "en", "texts": { "en": { "tour.bars": { "t": "" } }, "es": { "tour.bars": { "t": "Barras" } } } }""", "Barras", "Rojo")]
    [InlineData("""{ "lang": "fr", "texts": { "en": { "tour.bars": "Red" }, "es": 7 } }""",       "Tus barras", "Rojo")]
    public void The_operators_words_come_first(string help, string title, string text)
    {
        using var game = new RunningGame();
        UiConfig.ApplyText($$"""{ "help": {{help}} }""", "prueba");
        Assert.Equal(title, Guide.TitleOf("tour.bars"));
        Assert.StartsWith(text, Guide.TextOf("tour.bars"));
    }

    /// <summary>Safe places are known from the assets.</summary>
    static RunningGame InWorld(bool withTour = false)
    {
        // Assets are loaded only when the tour is wanted; the other tests start chapters
        // themselves and go without them.
        var game = RunningGame.InWorld(withAssets: withTour, withTour: withTour);
        game.Do("hud phone");
        return game;
    }
}

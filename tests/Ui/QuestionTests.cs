using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Two players ask at the same time: Ana wants to trade, #7 to join the guild.</summary>
public sealed class QuestionTests
{
    const string TRADE = "C3 0D 36 41 6E 61 00 00 00 00 00 00 00", GUILD = "C1 05 50 00 07", OTHER_GUILD = "C1 05 50 00 08", AGREES_TO_TRADE = "C1043701";

    [Fact]
    public void Questions_are_answered_one_after_the_other()
    {
        using var server = new QuietServer();
        server.Says(TRADE);
        server.Says(GUILD);
        server.Game.Frames(2);
        Assert.True(server.Game.Shows("Ana quiere comerciar contigo"));
        Assert.False(server.Game.Shows("#7 quiere entrar a tu guild"));
        server.Game.Do("click mark \"yes\"");
        Assert.Equal([AGREES_TO_TRADE], server.Heard());

        // The second half of a double click was not meant for the next one.
        Click(server);
        Assert.Empty(server.Heard());
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C10651010007"], server.Heard());
    }

    [Fact]
    public void A_press_belongs_to_the_question_on_which_it_began()
    {
        using var server = new QuietServer();
        server.Says(GUILD);
        server.Game.Seconds(1);
        var yes = Marks.Find("yes")!.Value.Centre;
        server.Game.Do(FormattableString.Invariant($"press {yes.X} {yes.Y}"));
        server.Says(OTHER_GUILD);
        server.Game.Seconds(1);
        server.Game.Do("release");
        Assert.Empty(server.Heard());
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C10651010008"], server.Heard());
    }

    /// <summary>On "yes", whether it can be pressed yet or not.</summary>
    static void Click(QuietServer server)
    {
        server.Game.Frame();
        server.Game.Click(new GuiPoint(620, 290));
    }
}

/*
 * Checks the windows of special people, lists of winners, match results and the fortress, by
 * feeding packets or server messages to a quiet server and reading back texts, parsed rows and
 * sent packets. After a window or a question opens, tests wait 0.6 seconds before a click that
 * should count, as earlier ones are swallowed. Begin makes the server and drops what it has heard
 * so far. The fortress's opening days need no server, as they are computed from a time alone.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What special people offer, what the fortress tells, and how results are read.</summary>
public sealed class PeopleTests
{
    [Fact]
    public void A_double_click_gives_nothing_away()
    {
        using var server = Begin();
        server.Says("C1 05 E8 30 00");
        server.Game.Seconds(0.6);
        server.Game.Click("Regalar 1.000 millones de Zen");
        server.Game.Click("Sí, regalar");
        // The question has just come up where the player was clicking, so its button takes nothing
        // until the pause below is over.
        Assert.Empty(server.Heard());
        server.Game.Seconds(0.6);
        server.Game.Click("Sí, regalar");
        Assert.Equal(["C105E83101"], server.Heard());
        // An answer of kind 32 doesn't settle the request of kind 31, so the box goes on waiting.
        server.Says("C1 05 E8 32 06");
        Assert.Equal("Enviando...", EventPeople.Person!.Text);
    }

    [Fact]
    public void An_answer_goes_to_whom_it_was_meant_for()
    {
        using var server = Begin();
        EventPeople.OpenCofre(710);
        server.Game.Seconds(0.6);
        server.Game.Do("press \"Cerrar\"");
        // The button of the first box is still held down when the second one opens. The second
        // that follows is longer than the pause after opening, so it isn't the pause that keeps
        // the release from closing this box.
        EventPeople.OpenCofre(711);
        server.Game.Seconds(1);
        server.Game.Do("release");
        Assert.Equal("cofre_diamante", EventPeople.Person?.Kind);
        Assert.Empty(server.Heard());
    }

    [Fact]
    public void Tokens_of_a_stack_are_counted_and_the_first_one_is_given()
    {
        using var server = Begin();
        QuietServer.Give(40, 14, 21, durability: 2);
        QuietServer.Give(15, 14, 21, durability: 3);
        server.Says("C1 0A 94 00 07 00 00 00 02 00");
        server.Game.Seconds(0.6);
        // 5 is the sum of both stacks, 2 + 3, and 7 comes from the packet.
        Assert.True(server.Game.Shows("X   5") && server.Game.Shows("X   7"));
        server.Game.Click("Registrar Rena");
        // The closing 03 belongs to the stack in slot 15, which comes before slot 40 although it
        // was given later.
        Assert.Equal(["C105950003"], server.Heard());
    }

    /// <summary>
    /// After the count, a week is eight bytes and two names, each led by its length: 01 41 is A,
    /// and 00 is nobody, shown as a dash. In the last row the second week breaks off after a length
    /// of 01, so one week of two is left.
    /// </summary>
    [Theory]
    // count and weeks, how many are read, first winner of the last one
    [InlineData("00", 0, "")]
    [InlineData("01 00 00 00 00 80 51 01 00 01 41 00", 1, "A")]
    [InlineData("02 00 00 00 00 80 51 01 00 00 01 42 00 00 00 00 80 51 01 00 01", 1, "—")]
    public void Winners_are_read_up_to_the_first_cut_name(string weeks, int count, string first)
    {
        using var server = Begin();
        if (weeks.StartsWith("02", StringComparison.Ordinal))
            server.Game.Expect("ganadores inválidos");
        string body = "E8 40 " + weeks;
        // The length byte counts itself and the C1 before it, hence the 2: the body E8 40 00 gives
        // 05.
        server.Says($"C1 {2 + body.Split(' ').Length:X2} {body}");
        Assert.Equal((count, first), (GoldenArcher.Winners!.Length, GoldenArcher.Winners.LastOrDefault().First ?? ""));
    }

    /// <summary>
    /// The packet ends with the numbers 0 and 5000 (88 13 is 0x1388). Left as sent, the 5000 is
    /// zen; swapped, it is experience. A setting decides outright. Without one the columns stay if
    /// the money gained just now matches, and are swapped if it doesn't.
    /// </summary>
    [Theory]
    // setting, money gained just now, experience and zen as shown
    [InlineData("{}", 0, 5000, 0)]
    [InlineData("{}", 5000, 0, 5000)]
    [InlineData("""{"events":{"bcScoreSwap":false}}""", 0, 0, 5000)]
    [InlineData("""{"events":{"bcScoreSwap":true}}""", 5000, 5000, 0)]
    public void Crossed_columns_of_a_result_are_put_right(string settings, long gain, int experience, int zen)
    {
        using var server = Begin();
        UiConfig.ApplyText(settings, "prueba");
        Matches.NoteZenGain(gain);
        MapAttributes.Enter(11);
        server.Says("C1 1D 93 01 FF 42 72 75 6E 6F 00 00 00 00 00 00 00 84 03 00 00 00 00 00 00 88 13 00 00");
        Assert.Equal((experience, zen), (Matches.Result!.Rows[0].Experience, Matches.Result.Rows[0].Zen));
    }

    /// <summary>
    /// Thursday gives 1, Saturday 3, Sunday 4 and Monday 0. In July Chile is four hours behind, so
    /// 03:30 on Sunday is still 23:30 on Saturday there, and 04:30 is 00:30 on Sunday. In December
    /// it is three hours.
    /// </summary>
    [Theory]
    // Unix time, the fortress map that is open
    [InlineData("2026-12-25T02:30:00Z", 1)] // still Thursday in Chile
    [InlineData("2026-07-05T03:30:00Z", 3)] // in winter it is an hour earlier there
    [InlineData("2026-07-05T04:30:00Z", 4)]
    [InlineData("2026-12-21T12:00:00Z", 0)]
    public void The_fortress_opens_by_the_servers_days(string time, int stage) =>
        Assert.Equal(stage, ImperialFortress.StageAt(DateTimeOffset.Parse(time, System.Globalization.CultureInfo.InvariantCulture).ToUnixTimeSeconds()));

    [Fact]
    public void The_fortress_follows_words_until_packets_come_and_tells_a_result_once()
    {
        using var server = Begin();
        Matches.OnMapChanged(0, 72);
        MapAttributes.Enter(72);
        Assert.True(Shows("Empieza en 01:30") && Shows("Salas 0/4"));
        // The 2 is taken and the 3 is not: the box keeps its own total of four.
        Say("Sala despejada (2 / 3)");
        Say("Quedan 12 / Remaining 12");
        // This doesn't fit into an int, so the 12 from before stands.
        Say("Quedan 99999999999 / Remaining");
        Assert.True(Shows("Salas 2/4   Quedan 12"));
        // 60 EA is 0xEA60, 60000 milliseconds or 01:00, and 0C is the 12 in brackets. From here on
        // packets lead, and the five minutes said next change nothing.
        server.Says("C1 0E F7 04 02 00 00 00 60 EA 00 00 0C 00");
        Say("Tiempo limite: 5 minutos");
        Assert.True(Shows("01:00(12)"));
        server.Game.Seconds(1);
        Say("Todas las salas despejadas");
        server.Says("C1 0C F7 06 02 00 00 00 40 42 0F 00");
        server.Says("C1 0C F7 06 02 00 00 00 40 42 0F 00");
        // Takes away one message. Had the repeated packet been told as well, a second one would
        // still be there.
        Messages.Confirm();
        Assert.Null(Messages.First);
        Assert.True(Shows("¡Completada! Sales en 02:00"));

        void Say(string text) => Messages.OnServerMessage(1, text);

        bool Shows(string text)
        {
            // Shows looks at what has been painted, so a frame must pass after the last message or
            // packet.
            server.Game.Frame();
            return server.Game.Shows(text);
        }
    }

    static QuietServer Begin()
    {
        var server = new QuietServer();
        server.Game.Frames(2);
        server.Heard();
        return server;
    }
}

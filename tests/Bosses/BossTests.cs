/*
 * Drives the boss window with hand-written answers of two protocols, the newer one marked by FF
 * after ED and the older one by a plain row count. Open brings up the window, server.Says feeds an
 * answer, and a frame must be drawn before the texts on screen can be checked. Commands reads back
 * the chat commands that the window sent and empties the list of heard messages.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What the boss window asks, understands and shows. Monster 0 has no picture.</summary>
public sealed class BossTests
{
    /// <summary>
    /// Texts carry their length in front: 07 and the seven letters of "Gorgona". NEVER fills the
    /// four bytes of a time when none is known.
    /// </summary>
    const string NEVER = "FF FF FF FF", GORGONA = "07 47 6F 72 67 6F 6E 61", MAP = "04 4D 61 70 61";

    // Id, monster, level 60; health 6000 and defence 240; rank, resets, 2 min; specimens, alive, next, traits.
    static string Entry(int id, string specimens) => $"{id:X2} 00 00 3C 00 70 17 00 00 F0 00 00 00 01 00 03 00 78 00 00 00 {specimens} {GORGONA} {MAP}";

    /// <summary>
    /// The badge counts specimens only if there is more than one. The time goes low byte first, so
    /// 3D 00 00 00 is 61 seconds and reads 00:01:01; zero means that the boss is due, and FF FF FF
    /// FF gives a dash for the dead.
    /// </summary>
    [Theory]
    // total, alive, next, traits -> badge, clock
    [InlineData("01 01 FF FF FF FF 00", "VIVO", "Vivo ahora")]
    [InlineData("05 03 FF FF FF FF 00", "VIVO 3/5", "3 de 5 vivos")]
    [InlineData("01 00 3D 00 00 00 00", "MUERTO", "00:01:01")]
    [InlineData("02 00 FF FF FF FF 00", "MUERTO 0/2", "—")]
    [InlineData("02 00 00 00 00 00 00", "MUERTO 0/2", "reapareciendo...")]
    [InlineData("00 00 FF FF FF FF 04", "SIN APARECER", "No ha aparecido")]
    public void A_card_tells_how_a_boss_is_doing(string specimens, string badge, string clock)
    {
        using var server = new QuietServer();
        Open(server);
        server.Says($"C2 00 00 ED FF 01 00 01 {Entry(4, specimens)}");
        server.Game.Frame(0);
        Assert.True(server.Game.Shows("Gorgona") && server.Game.Shows(badge) && server.Game.Shows(clock), string.Join(", ", server.Game.Texts));
        Assert.True(server.Game.Shows("6.000") && server.Game.Shows("3 resets"));
    }

    [Fact]
    public void The_older_server_is_asked_after_a_while_and_a_late_answer_of_the_newer_one_wins()
    {
        using var server = new QuietServer();
        Open(server);
        Assert.Equal(["/bosses lista"], Commands(server));
        server.Game.Seconds(3);
        // Three seconds of silence are not enough; the plain command for the older server follows
        // within the fourth.
        Assert.Empty(Commands(server));
        server.Game.Seconds(1);
        Assert.Equal(["/bosses"], Commands(server));
        Assert.True(server.Game.Shows("Sin datos del servidor"));

        // An older row has 20 bytes for the name, seven letters and 13 zeros here, and eight for
        // the numbers: 2 in all, 1 alive, 2D for 45 seconds.
        server.Says($"C2 00 21 ED 01 47 6F 72 67 6F 6E 61 {Zeros(13)} 02 00 02 01 2D 00 00 00");
        server.Game.Frame(0);
        Assert.True(server.Game.Shows("1/2 vivos · próximo 00:45"));

        // An empty list in the newer format replaces the rows of the older one.
        server.Says("C2 00 08 ED FF 01 00 00");
        server.Game.Frame(0);
        Assert.True(server.Game.Shows("Sin bosses en esta pestaña"));
    }

    [Theory]
    [InlineData(720)]
    [InlineData(412)]
    public void Every_row_of_the_older_list_is_on_some_page(int height)
    {
        using var server = new QuietServer();
        (Screen.Width, Screen.Height) = (height * 16 / 9, height);
        Open(server);
        // 25 rows named "BA" to "BY", so that each can be told apart on screen. With 28 bytes a
        // row and five in front the length is 705, or 02 C1.
        string rows = string.Concat(Enumerable.Range(0, 25).Select(i => $"42 {0x41 + i:X2} {Zeros(18)}02 00 02 02 00 00 00 00 "));
        server.Says($"C2 02 C1 ED 19 {rows}");
        var seen = new HashSet<string>();
        for (int page = 0; page < 9; page++)
        {
            server.Game.Frames(2);
            // The set keeps a name once, however often its page is drawn.
            seen.UnionWith(server.Game.Texts.Where(text => text is ['B', >= 'A' and <= 'Y']));
            var window = HudWindows.Now.Bosses;
            // The click goes to the lower right corner, where the list turns its page. The
            // invariant format keeps a decimal comma out of the command.
            server.Game.Do(FormattableString.Invariant($"click in bosses {window.Area.Width - 19} {window.Area.Height - 10}"));
        }
        Assert.Equal(25, seen.Count);
    }

    [Fact]
    public void Questions_keep_their_distance_and_come_sooner_when_something_should_have_happened()
    {
        using var server = new QuietServer();
        Open(server);
        // The boss is dead and due in five seconds, which gives the window a reason to ask earlier
        // than usual.
        server.Says($"C2 00 00 ED FF 01 00 01 {Entry(4, "01 00 05 00 00 00 00")}");
        Assert.Equal(["/bosses lista"], Commands(server));
        server.Game.Frame(0);
        server.Game.Click("Gorgona"); // too soon, so it is asked again
        Assert.Empty(Commands(server));
        server.Game.Seconds(1.5);
        Assert.Equal(["/bosses ficha 4"], Commands(server));

        server.Game.Click("< Volver a la lista");
        server.Game.Seconds(7);
        // The five seconds are over by now, yet the window still keeps its distance from the last
        // question.
        Assert.Empty(Commands(server));
        server.Game.Seconds(3); // ten seconds, and it should have revived
        Assert.Equal(["/bosses lista"], Commands(server));
        server.Game.Click("KALIMA");
        server.Game.Seconds(1.5);
        Assert.Equal(["/bosses kalima"], Commands(server));
    }

    [Fact]
    public void A_sheet_tells_of_each_specimen_as_far_as_the_server_does()
    {
        using var server = new QuietServer();
        Open(server);
        server.Says($"C2 00 00 ED FF 01 00 01 {Entry(4, "02 01 FF FF FF FF 00")}");
        server.Game.Frame();
        server.Game.Click("Gorgona");
        string numbers = $"04 00 00 3C 00 {string.Concat(Enumerable.Repeat("0A 00 00 00 ", 6))} 01 00 03 00 78 00 00 00 00 {GORGONA} {MAP} 00 00";
        // Two specimens, each with state, time, place, name and map. The first lives at (5, 6);
        // the second is dead and returns in 78 hex, 120 seconds, shown as 02:00.
        string specimens = $"02 01 {NEVER} 05 06 {GORGONA} {MAP} 00 78 00 00 00 00 00 {GORGONA} {MAP}";
        // No sections or invasion; three states for two specimens; the last kill; who killed each.
        string sheet = $"C2 00 00 ED FF 02 00 {numbers} {specimens} 00 00 03 00 00 00 01 04 49 72 69 61 00 00 00 00 3C 00 00 00 02 00 04 49 72 69 61";
        server.Says(sheet);
        server.Game.Frame(0);
        // "by Iria" belongs to the second specimen, as the first has an empty killer's name. The
        // last kill was 3C hex, 60 seconds ago, hence one minute.
        foreach (string text in (string[])["Gorgona · Mapa (5, 6)", "1 vivos de 2", "Muerto · by Iria", "revive en 02:00", "Iria · hace 1 min"])
            Assert.True(server.Game.Shows(text) || server.Game.Texts.Any(shown => shown.Contains(text)), $"{text}: {string.Join(", ", server.Game.Texts)}");

        // Cut short, it changes nothing.
        server.Game.Expect("corto o inválido");
        // Thirty characters are ten bytes with their spaces, so the message ends inside the time
        // of the last kill. The sheet read before has to stay.
        server.Says(sheet[..^30]);
        server.Game.Frame(0);
        Assert.True(server.Game.Shows("1 vivos de 2"));
    }

    static void Open(QuietServer server)
    {
        GameSettings.SetHudMobile(false);
        server.Game.Seconds(1);
        // Toggle turns the window over, so this counts on it being closed.
        HudWindows.Now.Bosses.Toggle();
        server.Game.Frame();
    }

    static string Zeros(int count) => string.Concat(Enumerable.Repeat("00 ", count));

    /// <summary>
    /// The bytes before the slash are the packet's head and are cut off, as are the zeros that fill
    /// its end. Other messages heard meanwhile are dropped.
    /// </summary>
    static string[] Commands(QuietServer server) =>
    [
        .. server.Heard().Select(message => Encoding.UTF8.GetString(Convert.FromHexString(message)))
            .Where(text => text.Contains("/bosses")).Select(text => text[text.IndexOf('/')..].TrimEnd('\0')),
    ];
}

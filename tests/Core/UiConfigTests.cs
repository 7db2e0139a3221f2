/*
 * Feeds texts to UiConfig and checks the values, faults and log lines that come out. MiniJson is
 * tried alone through Parse, while whole documents go through ApplyText, which answers false and
 * keeps the old values if the text is no object. UiConfig holds its values in static members, so
 * Stores is reset before and after each test. Keep collects the log in lines, which lets tests
 * compare it word for word.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class UiConfigTests : IDisposable
{
    readonly List<string> lines = [];

    public UiConfigTests()
    {
        Stores.Reset();
        // Joined after the reset, so nothing the reset may write gets into the lines that tests
        // count.
        Log.Written += Keep;
    }

    public void Dispose()
    {
        // Log.Written is static: without this step it would go on calling a finished test and keep
        // it in memory.
        Log.Written -= Keep;
        Stores.Reset();
    }

    /// <summary>
    /// The reader takes more than strict JSON: a byte order mark, a plus sign, numbers such as .5
    /// and 5., and unknown escapes, where \q gives q. Of two equal keys the last one counts.
    /// Positions in faults count from 0, so in {"a": 1,} the closing brace stands at 8.
    /// </summary>
    [Theory]
    [InlineData("\uFEFF{}", "{}")]
    [InlineData(" 7 ", "7")]
    [InlineData("null", "null")]
    [InlineData("[1, +5, .5, 5., 1E3, -2]", "[1,5,0.5,5,1000,-2]")]
    [InlineData("""{"a": 1, "a": [true, false], "b": "\q\/\u00e9\n"}""", """{a:[true,false],b:q/é~}""")]
    [InlineData("", "fin inesperado")]
    [InlineData("""{"a": 1,}""", "se esperaba una clave en la posición 8")]
    [InlineData("""{"a" 1}""", "se esperaba ':' en la posición 5")]
    [InlineData("""{"a": 1 "b": 2}""", "se esperaba ',' o '}' en la posición 8")]
    [InlineData("[1,]", "carácter inesperado ']' en la posición 3")]
    [InlineData("[1 2]", "se esperaba ',' o ']' en la posición 3")]
    [InlineData("{} x", "texto sobrante en la posición 3")]
    [InlineData("True", "carácter inesperado 'T' en la posición 0")]
    [InlineData("\"a", "string sin cerrar")]
    [InlineData("\"a\\", "string sin cerrar")]
    [InlineData("\"\\u00e", "escape \\u incompleto")]
    public void Json_is_read_or_the_fault_is_named(string json, string expected)
    {
        string Read()
        {
            // Only FormatException becomes text to compare; an exception of another type fails the
            // test.
            try { return Show(UiConfig.MiniJson.Parse(json)); }
            catch (FormatException error) { return error.Message; }
        }
        Assert.Equal(expected, Read());
    }

    [Fact]
    public void Deep_brackets_are_refused_instead_of_ending_the_process()
    {
        // A stack overflow cannot be caught in .NET, so the reader has to stop at a depth of its
        // own and throw.
        Assert.Throws<FormatException>(() => UiConfig.MiniJson.Parse(new string('[', 1_000_000)));
        // Here 10,001 brackets are opened, but no more than three at once, so the depth must count
        // down again as they close.
        UiConfig.MiniJson.Parse("[" + string.Join(',', Enumerable.Repeat("[[]]", 5000)) + "]");
    }

    [Fact]
    public void A_document_overrides_the_defaults_until_the_next_one()
    {
        Assert.True(UiConfig.ApplyText("""
            {
              "hud": { "bar": { "widthPct": 0.9, "xPct": 0.5 }, "clock": "yes", "skill": { "dx": 900 }, "pickup": { "hold": "x" } },
              "ui": { "pcFrames": false },
              "start": { "createText": null, "pickTitle": "Servidores" },
              "net": { "probeAfter": 1, "reconnectAfter": 100, "protocol106": true, "protocol106Accounts": ["Ana", "", 5] },
              "gfx": { "maps": "ALL", "n2": { "maps": 5 }, "mrLiteLevel": 7, "item15": {}, "hd": { "a": 1 } },
              "chat": { "colors": { "Party": "#1020FF", "guild": 5 } },
              "npcBubbleStyle": { "maxCount": 2.5 },
              "npcBubbles": { "_nota": 1, "abc": "x", "229": "hola", "230": 7, "231": { "maps": [1, 2.9, "x"] } },
              "notices": [ 5, { "where": "x" }, { "text": "Hola", "where": "HUD", "until": "mañana", "from": "2026-01-02T03:04:05+02:00" } ],
              "news": [ {} ], "combat": [], "foo": 1
            }
            """, "servidor", "0a"));

        // A bar 0.9 wide leaves 0.1 to its left at most, so xPct 0.5 is pushed back to 1 - 0.9.
        // The 900 for the skill is cut to 800.
        Assert.Equal((0.1f, 800f), (MathF.Round(UiConfig.BarXPct, 3), UiConfig.SkillDx));
        Assert.False(UiConfig.PcFrames || UiConfig.PickupHold);
        // A value of the wrong type leaves the default standing, and so does null for a text, as
        // createText shows.
        Assert.True(UiConfig.HudClock);
        Assert.Equal(("Crear cuenta", "Servidores"), (UiConfig.StartCreateText, UiConfig.StartPickTitle));
        // Both times are held within limits: 1 is raised to 3, and 100 is lowered to 60.
        Assert.Equal((3f, 60f), (UiConfig.NetProbe, UiConfig.NetReconnect));
        // Names of colours are found without regard to case, and the hex pairs 10, 20 and FF are
        // 16, 32 and 255. An invalid colour leaves the caller's own.
        Assert.Equal(Color.FromBytes(16, 32, 255), UiConfig.ChatColor("party", Color.Red));
        Assert.Equal(Color.Red, UiConfig.ChatColor("guild", Color.Red));
        Assert.Equal(2, UiConfig.BubbleMax);
        // A bubble may be a plain text or an object. The number under 230 is dropped silently, as
        // is the key that starts with an underscore; abc is dropped too, but told.
        Assert.Equal([229, 231], UiConfig.Bubbles.Keys);
        // Fractions are cut off, so 2.9 becomes 2, and what is no number is left out.
        Assert.Equal([1, 2], UiConfig.Bubbles[231].Maps!);
        // Only an entry with a text is a notice. An end that cannot be read means no end, and
        // 03:04:05 at +02:00 is kept as 01:04:05 UTC.
        var notice = Assert.Single(UiConfig.Notices);
        Assert.Equal(("hud", DateTime.MaxValue, new DateTime(2026, 1, 2, 1, 4, 5)), (notice.Where, notice.Until, notice.From));
        Assert.Matches("^[0-9a-f]{8}$", notice.Id);
        // The order is that in which UiConfig checks things, not that of the document: foo stands
        // last there and is told first. Values moved into their limits are not told.
        Assert.Equal(
        [
            "[UiConfig] clave desconocida ignorada: foo",
            "[UiConfig] hud.clock: se esperaba true/false",
            "[UiConfig] hud.pickup.hold: se esperaba true/false",
            "[UiConfig] gfx.n2.maps: se esperaba una lista de números o \"all\"",
            "[UiConfig] chat.colors.guild: color inválido",
            "[UiConfig] npcBubbles: clave no numérica abc",
            "[UiConfig] aplicada configuración de servidor (v1, md5 0a, 2 burbujas, 1 avisos)",
        ], lines);

        // An empty document is valid and brings back the defaults of what it leaves out, except
        // for the values checked at the end.
        Assert.True(UiConfig.ApplyText("{}", "servidor"));
        Assert.True(UiConfig.PcFrames);
        Assert.Equal(0.2f, UiConfig.BarXPct);
        Assert.Equal(Section.None, Section.Of("gfx"));
        Assert.Empty(UiConfig.Notices);

        // These stay until a document says otherwise.
        Assert.Equal((7f, true), (UiConfig.GfxMrLiteLevel, UiConfig.NetProtocol106));
        // Account names are kept in lower case; the empty one and the number were dropped.
        Assert.Equal(["ana"], UiConfig.NetProtocol106Accounts);
        Assert.NotEqual(Section.None, UiConfig.Item15);
    }

    [Theory]
    [InlineData("""{ "hud": { "clock": null, "mobile": null }, "ui": { "pcFrames": null }, "gfx": { "maps": null, "n2": { "maps": null } } }""",
        "hud.clock", "hud.mobile", "ui.pcFrames", "gfx.maps", "gfx.n2.maps")]
    [InlineData("""{ "chat": { "colors": false }, "npcBubbles": true }""")]
    public void Nothing_in_place_of_a_value_is_told_and_a_switch_names_no_members(string json, params string[] told)
    {
        Assert.True(UiConfig.ApplyText(json, "servidor"));
        // The last line reports the success and is left out. Of the others the second word counts,
        // so "[UiConfig] hud.clock: ..." gives hud.clock.
        Assert.Equal(told, lines.SkipLast(1).Select(line => line.Split(' ')[1].TrimEnd(':')));
    }

    [Fact]
    public void What_was_switched_off_on_gear_stays_so_until_an_object_says_otherwise()
    {
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "item15": { "ornaments": false } } }""", "servidor"));
        // A bare false is no object and leaves the earlier section in place. The empty object
        // further down replaces it, and then Is answers with the fallback it is given.
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "item15": false } }""", "servidor"));
        Assert.False(UiConfig.Item15.Is("ornaments", true));
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "item15": {} } }""", "servidor"));
        Assert.True(UiConfig.Item15.Is("ornaments", true));
    }

    /// <summary>
    /// A null line means that only the beginning of the message is checked, because the rest is not
    /// fixed here.
    /// </summary>
    [Theory]
    [InlineData("[]", "[UiConfig] JSON inválido (caché): no es un objeto")]
    [InlineData("true", "[UiConfig] JSON inválido (caché): no es un objeto")]
    [InlineData("{", "[UiConfig] JSON inválido (caché): se esperaba una clave en la posición 1")]
    [InlineData("""{"a": 1-2}""", null)]
    public void What_is_no_document_changes_nothing(string json, string? line)
    {
        Assert.False(UiConfig.ApplyText(json, "caché"));
        // Version 0 and the built-in source show that a refused text does not count as a document.
        Assert.Equal((0, "embebido"), (UiConfig.Version, UiConfig.Source));
        Assert.StartsWith(line ?? "[UiConfig] JSON inválido (caché): ", Assert.Single(lines));
    }

    /// <summary>
    /// Short forms double each digit: 12F8 is 11 22 FF 88, thus 17, 34, 255 and an alpha of 136.
    /// The # may be missing but not stand twice, and five digits are refused. A red of -1 marks a
    /// text that must fail.
    /// </summary>
    [Theory]
    [InlineData("#12f", 17, 34, 255, 255)]
    [InlineData("12F8", 17, 34, 255, 136)]
    [InlineData("#112233", 17, 34, 51, 255)]
    [InlineData("#11223344", 17, 34, 51, 68)]
    [InlineData("#12345", -1, 0, 0, 0)]
    [InlineData("##1234", -1, 0, 0, 0)]
    [InlineData("", -1, 0, 0, 0)]
    public void Colours_have_three_to_eight_digits(string text, int r, int g, int b, int a)
    {
        Assert.Equal(r >= 0, UiConfig.TryColor(text, out var color));
        if (r >= 0)
            Assert.Equal(Color.FromBytes((byte)r, (byte)g, (byte)b, (byte)a), color);
    }

    void Keep(LogLine line) => lines.Add(line.Text);

    /// <summary>
    /// Writes a parsed value in a short form without quotes, with ~ for a line break. A type the
    /// reader should not produce, such as int in place of double, comes out as "?" and so fails the
    /// comparison.
    /// </summary>
    static string Show(object? value) => value switch
    {
        null => "null",
        bool flag => flag ? "true" : "false",
        double number => number.ToString(System.Globalization.CultureInfo.InvariantCulture),
        string text => text.Replace('\n', '~'),
        List<object?> list => "[" + string.Join(',', list.Select(Show)) + "]",
        Dictionary<string, object?> map => "{" + string.Join(',', map.Select(member => member.Key + ":" + Show(member.Value))) + "}",
        _ => "?",
    };
}

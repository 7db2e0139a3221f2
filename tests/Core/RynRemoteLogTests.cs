/*
 * Checks the log that is kept for sending: how lines are buffered, cut into parts, cleaned and
 * wrapped in JSON. OnLog adds an entry, TakeUnsent returns a part and the number of its last line,
 * and only MarkSent moves past it. The buffer is static, so it is reset before and after each
 * test.
 */
using System.Text.Json;
using Orvane.Engine;

namespace Orvane.Tests;

public class RynRemoteLogTests : IDisposable
{
    public RynRemoteLogTests() => Stores.Reset();

    public void Dispose() => Stores.Reset();

    [Fact]
    public void Unsent_lines_go_out_in_parts_and_none_twice()
    {
        for (int i = 1; i <= 2100; i++)
            RynRemoteLog.OnLog(new(LogKind.Plain, $"línea {i} " + new string('x', 120), null, DateTime.UnixEpoch));

        var (first, upTo) = RynRemoteLog.TakeUnsent();
        Assert.Contains("[Warning] [RemoteLog] 100 linea(s) perdidas (buffer lleno sin enviar)\n", first);
        Assert.Contains(" [Log] línea 101 ", first);
        Assert.InRange(first.Length, 199_000, 200_000);
        // Taking alone consumes nothing: until MarkSent is called the same part comes again, so a
        // failed sending loses no lines.
        Assert.Equal(upTo, RynRemoteLog.TakeUnsent().UpTo);

        RynRemoteLog.MarkSent(upTo);
        var (second, end) = RynRemoteLog.TakeUnsent();
        Assert.Contains($"línea {upTo + 1} ", second.Split('\n')[0]);
        RynRemoteLog.MarkSent(end);
        while (end < 2100)
        {
            (_, end) = RynRemoteLog.TakeUnsent();
            RynRemoteLog.MarkSent(end);
        }
        // With nothing left the text is empty, but the number stays at the last line.
        Assert.Equal(("", 2100), RynRemoteLog.TakeUnsent());
    }

    [Fact]
    public void Errors_bring_their_stack_and_the_document_is_JSON()
    {
        // A warning's stack is left out; only the exception below brings its own, without carriage
        // returns.
        RynRemoteLog.OnLog(new(LogKind.Warning, "aviso", "pila", DateTime.UnixEpoch));
        RynRemoteLog.OnLog(new(LogKind.Exception, "\"mal\"\t\\", "  en A\r\n  en B\r\n", DateTime.UnixEpoch));
        RynRemoteLog.OnLog(new(LogKind.Plain, new string('a', 5000), null, DateTime.UnixEpoch));

        var document = JsonDocument.Parse(RynRemoteLog.Document(RynRemoteLog.TakeUnsent().Lines)).RootElement;
        string[] lines = document.GetProperty("lines").GetString()!.Split('\n');
        Assert.EndsWith("[Warning] aviso", lines[0]);
        Assert.EndsWith("[Exception] \"mal\"\t\\", lines[1]);
        Assert.Equal(["  en A", "  en B"], lines[2..4]);
        // The line of 5000 letters is shortened to 4003 characters, its time and kind included.
        Assert.Equal(4003, lines[4].Length);
        Assert.Equal("versionCode versionName model char map header lines", string.Join(' ', document.EnumerateObject().Select(member => member.Name)));
    }
    [Fact]
    public void What_strangers_write_stays_on_its_line()
    {
        using var game = new RunningGame();
        RynRemoteLog.Boot();
        // A line break inside a message could pass for an entry of its own, so each becomes one
        // space, "\r\n" included. The bell character stays in the game's log and turns into a
        // space only in the document, hence the two spaces there.
        Log.Info("dice: hola\n12:00:00.000 [Error] mentira\u0007\r\nfin");
        Assert.Contains("dice: hola 12:00:00.000 [Error] mentira\u0007 fin", game.Lines);
        var document = JsonDocument.Parse(RynRemoteLog.Document(RynRemoteLog.TakeUnsent().Lines)).RootElement;
        Assert.EndsWith("[Log] dice: hola 12:00:00.000 [Error] mentira  fin\n", document.GetProperty("lines").GetString());
    }

    /// <summary>
    /// The key ignores case and spaces, and a later "on" does not undo the "OFF". The value must
    /// match whole: "offline" does not switch it off.
    /// </summary>
    [Theory]
    [InlineData("Remote Log = OFF\nremotelog=on", false)]
    [InlineData("remotelog=offline", true)]
    public void One_line_switches_it_off(string configuration, bool isOn)
    {
        using var game = new RunningGame("Empty", "update=off\n" + configuration);
        RynRemoteLog.Boot();
        game.Frame();
        Assert.Equal(isOn, Scenes.Find("RynRemoteLog")!.Get<RynRemoteLog>()!.Enabled);
    }
}

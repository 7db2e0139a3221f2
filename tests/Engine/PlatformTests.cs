/*
 * Tries out link opening, the command line and the log through what they return, print or write to
 * disk. The tests that need the engine make their own RunningGame and read its lines or its
 * folder. The console and the log file are shared by the process, so a test that redirects or
 * closes one sets it up again before going on.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class PlatformTests
{
    [Theory]
    [InlineData("https://example.org/a?b=ñ c", "https://example.org/a?b=%C3%B1%20c")]
    [InlineData("http://example.org", "http://example.org/")]
    [InlineData("example.org", null)]
    [InlineData("//example.org/a", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("-h", null)]
    [InlineData("", null)]
    public void Only_links_to_the_web_are_opened(string address, string? opened)
    {
        using var game = new RunningGame();
        Assert.Equal(opened is not null, App.OpenLink(address));
        Assert.Equal(opened is not null, game.Lines.Contains("[App] Se abriría " + opened));
    }

    [Theory]
    [InlineData("--phone --size 915x412 --own 7 --help", 0, "--own VALOR")]
    [InlineData("--size 915", 2, "\"--size\"")]
    [InlineData("--size 0x5", 2, "\"--size\"")]
    [InlineData("--data", 2, "\"--data\"")]
    [InlineData("--headless --nothing --phone", 2, "\"--nothing\"")]
    [InlineData("--script nowhere.walk", 2, "nowhere.walk")]
    public void A_switch_that_cannot_be_read_is_named(string switches, int result, string said)
    {
        var (output, errors) = (Console.Out, Console.Error);
        using var heard = new StringWriter();
        Console.SetOut(heard);
        Console.SetError(heard);
        try
        {
            // The start callback throws, so a bad switch or --help that still let the program
            // start would fail here.
            Assert.Equal(result, CommandLine.Run(switches.Split(' '), () => throw new InvalidOperationException("nothing may start"),
                new CommandSwitch("--own", "VALOR", "lo propio", _ => { })));
        }
        finally
        {
            Console.SetOut(output);
            Console.SetError(errors);
        }
        Assert.Contains(said, heard.ToString());
    }

    [Fact]
    public void The_log_keeps_where_errors_came_from_and_does_not_grow_for_ever()
    {
        using var game = new RunningGame();
        game.Expect("roto");
        try
        {
            throw new InvalidDataException("roto\nen dos líneas");
        }
        catch (InvalidDataException error)
        {
            Log.Exception(error, "prueba");
        }
        string file = Path.Combine(game.Folder, "log.txt");
        string[] lines = ReadLines(file);
        Assert.EndsWith("Exception [prueba] InvalidDataException: roto en dos líneas", lines[^2]);
        Assert.Contains(nameof(The_log_keeps_where_errors_came_from_and_does_not_grow_for_ever), lines[^1]);

        Log.CloseFile();
        // 4 << 20 is 4,194,304 characters, enough to fill the log. The next line still lands in
        // the full file, which then becomes log.txt.old, and the line after it is alone in a new
        // one.
        File.AppendAllText(file, new('x', 4 << 20));
        Log.OpenFile(file);
        Log.Info("última");
        Log.Info("primera");
        Assert.EndsWith("primera", Assert.Single(ReadLines(file)));
        Assert.EndsWith("última", ReadLines(file + ".old")[^1]);
    }

    static string[] ReadLines(string file)
    {
        // The log may still be open for writing, so the reader has to share writing and deletion,
        // or opening could fail. TrimEnd drops the last line break, which makes [^1] the last line
        // written.
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return reader.ReadToEnd().TrimEnd().Split(Environment.NewLine);
    }
}

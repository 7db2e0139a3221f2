/*
 * Turns command line arguments into one run of the program and an exit code. Run clears the static
 * fields, lets FindMistake apply each switch to them, and then refuses, prints an answer or starts
 * App with settings built from the fields. The fields are how the switches' setters, Run and the
 * work after the first scene share their data, so the reading has to come first. Exit code 2 means
 * that the arguments or the script were refused before App started.
 */
using System.Globalization;

namespace Orvane.Engine;

/// <summary>A switch of the command line. One that stands alone names no value; one in square brackets can be left out.</summary>
public sealed record CommandSwitch(string Name, string Value, string Meaning, Action<string> Set);

/// <summary>Starts a program as its command line asks. These switches serve every program; each can add its own.</summary>
public static class CommandLine
{
    /// <summary>
    /// Zero means that no switch gave a size; the same holds for dpi below.
    /// </summary>
    static int width, height;
    static bool isPhone;
    static float waitSeconds, dpi;
    /// <summary>
    /// Null means that the switch was absent. An empty answer is still an answer: it asks for the
    /// help text.
    /// </summary>
    static string? data, script, shot, resume, answer;

    public static bool IsHeadless { get; private set; }

    /// <summary>The folder for pictures.</summary>
    public static string Shots { get; private set; } = "";

    /// <summary>
    /// A value text such as 160 is only shown in the help and marks that the switch takes a value;
    /// it is not a default.
    /// </summary>
    static readonly CommandSwitch[] common =
    [
        new("--phone",    "",         "con el aspecto de un teléfono",            _ => isPhone = true),
        new("--dpi",      "160",      "puntos por pulgada de la pantalla",        dots => dpi = float.Parse(dots, CultureInfo.InvariantCulture)),
        new("--size",     "1280x720", "tamaño de la ventana",                     ReadSize),
        new("--data",     "CARPETA",  "dónde guarda el programa sus datos",       folder => data = folder.Length > 0 ? folder : throw new FormatException()),
        new("--headless", "",         "sin ventana, dibuja fuera de la pantalla", _ => IsHeadless = true),
        new("--script",   "ARCHIVO",  "juega solo los pasos de un archivo",       file => script = file),
        new("--shots",    "CARPETA",  "dónde guarda ese archivo sus imágenes",    folder => Shots = folder),
        new("--shot",     "ARCHIVO",  "guarda una sola imagen y termina",         file => shot = file),
        new("--wait",     "5",        "cuántos segundos antes de esa imagen",     seconds => waitSeconds = float.Parse(seconds, CultureInfo.InvariantCulture)),
        new("--version",  "",         "",                                         _ => answer = "Orvane " + App.Version),
        new("--help",     "",         "",                                         _ => answer = ""),

        // How a script goes on after it has closed the program; whoever started the program sets it.
        new("--resume",   "ARCHIVO",  "",                                         file => resume = file),
    ];

    /// <summary>Runs the program until it ends; gives its exit code. The settings are asked for once the switches are read.</summary>
    public static int Run(string[] arguments, Func<AppSettings> settings, params CommandSwitch[] own)
    {
        (width, height, dpi, waitSeconds, Shots) = (0, 0, 0, 5, "shots");
        // Static fields outlive a run, so without this a second call would inherit the switches of
        // the first.
        data = script = shot = resume = answer = null;
        isPhone = IsHeadless = false;
        CommandSwitch[] known = [.. own, .. common];
        if (FindMistake(arguments, known) is { } mistake)
            return Refuse(mistake);
        if (answer is not null)
        {
            Console.WriteLine(answer.Length > 0 ? answer : Help(known));
            return 0;
        }
        // Load gives null when the script can be played; checking here refuses a wrong one before
        // a window opens.
        if (script is not null && Walkthrough.Load(script) is { } wrongStep)
            return Refuse(wrongStep);

        Device.IsPhone = isPhone;
        if (dpi > 0)
            Device.Dpi = dpi;
        // Asked for only now, so the caller's function can already rely on Device, IsHeadless,
        // Shots and its own switches.
        var wish = settings();
        // A size of 0 leaves the one in wish, while Headless and DataFolder come from the switches
        // even when those were absent.
        int result = App.Run(wish with
        {
            Headless = IsHeadless, Width = width > 0 ? width : wish.Width, Height = height > 0 ? height : wish.Height, DataFolder = data,
            AfterFirstScene = () =>
            {
                wish.AfterFirstScene?.Invoke();
                if (script is not null)
                    Walkthrough.Start(Shots, resume);
                else if (shot is not null)
                    _ = TakeShot(shot);
            },
        });
        // A script that didn't hold turns exit code 0 into 1; a code that is already a failure,
        // such as 3, stays.
        return result != 0 || script is null || Walkthrough.Held ? result : 1;
    }

    /// <summary>
    /// Applies the switches from left to right and stops at the first mistake, with the earlier
    /// ones already set. Null means that all were understood.
    /// </summary>
    static string? FindMistake(string[] arguments, CommandSwitch[] known)
    {
        for (int i = 0; i < arguments.Length; i++)
        {
            // Kept before i moves on to a value, so the message names the switch and not its
            // value.
            string name = arguments[i];
            try
            {
                // The first match wins, and a program's own switches stand before the common ones,
                // so they can replace them.
                var found = Array.Find(known, one => one.Name == name) ?? throw new FormatException();
                // Only an optional value leaves a following dash alone: "--wait -1" reads -1 as
                // the value.
                bool hasNext = i + 1 < arguments.Length && !(found.Value.StartsWith('[') && arguments[i + 1].StartsWith('-'));
                found.Set(found.Value.Length > 0 && hasNext ? arguments[++i] : found.Value is "" or ['[', ..] ? "" : throw new FormatException());
            }
            catch (FormatException)
            {
                return $"No entiendo \"{name}\"; con --help ves todo lo que hay.";
            }
        }
        return null;
    }

    static void ReadSize(string text)
    {
        // TryParse also turns down numbers too large for an int, where Parse would throw an
        // OverflowException that FindMistake doesn't catch.
        if (text.Split('x') is not [var first, var second] || !int.TryParse(first, out width) || !int.TryParse(second, out height) || width <= 0 || height <= 0)
            throw new FormatException();
    }

    /// <summary>
    /// Switches without a meaning work but stay out of the list. "--size 1280x720" has 15
    /// characters and is padded to 22, so the meanings line up.
    /// </summary>
    static string Help(CommandSwitch[] known) =>
        string.Join('\n', known.Where(one => one.Meaning.Length > 0).Select(one => $"  {one.Name + " " + one.Value,-22}{one.Meaning}"));

    static async Task TakeShot(string picture)
    {
        await Wait.Seconds(waitSeconds);
        await Screenshot.Take(picture);
        // Comes after the awaited picture, since quitting ends the frames.
        App.Quit();
    }

    static int Refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        return 2;
    }
}

using System.Text.Json;

namespace Orvane.Engine;

/// <summary>
/// Plays the game as somebody at the keyboard would, from a text file with one step a line, and says whether all held.
/// An exception in the log ends it.
/// The steps of the engine stand in <see cref="steps"/>; the game adds its own.
/// </summary>
public static partial class Walkthrough
{
    static readonly List<Line> lines = [];
    static string shotsFolder = "";
    static string? resumeFile;
    static int next;
    static bool failed;

    /// <summary>Something has just appeared by itself: whoever plays a file looks at it before he goes on.</summary>
    public static Func<bool>? HasNews { get; set; }

    /// <summary>Whether every line was played and held, and nothing was thrown.</summary>
    public static bool Held => !failed && next == lines.Count && thrown is null;

    /// <summary>Reads a file. Gives one sentence about why it, or its first wrong line, cannot be played, or null.</summary>
    public static string? Load(string file)
    {
        lines.Clear();
        string[] texts;
        try
        {
            texts = File.ReadAllLines(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return $"The script cannot be read: {failure.Message}";
        }

        for (int i = 0; i < texts.Length; i++)
        {
            string text = texts[i].Trim();
            if (text is "" or ['#', ..])
                continue;
            if (Line.Read(i + 1, text) is not { } line)
                return $"{file}, line {i + 1}: there is no step \"{text}\". The steps are:\n{string.Join("\n", steps.Select(step => "  " + step.Syntax))}";
            lines.Add(line);
        }
        return null;
    }

    /// <summary>
    /// Plays the lines from the next frame on and then ends the program. With a resume file the game can be closed and started again
    /// half-way: whoever started it starts it anew when the file has changed, and it goes on behind that line.
    /// </summary>
    public static void Start(string shots, string? resume)
    {
        shotsFolder = shots;
        resumeFile = resume;
        next = 0;
        failed = false;

        // The player of the script brings the devices along, whatever this machine has.
        Input.HasMouse = !Device.IsPhone;
        Input.HasTouchscreen = Device.IsPhone;
        Listen();
        if (File.Exists(resume))
            Recall(resume);
        _ = Play();
    }

    /// <summary>Plays one line, which must hold.</summary>
    public static Task Play(string text) =>
        Line.Read(1, text) is { } line ? line.Step.Run(line.Arguments) : throw new WalkthroughFailure($"there is no step \"{text}\".");

    static async Task Play()
    {
        while (next < lines.Count)
        {
            var line = lines[next];
            try
            {
                do
                    await Wait.NextFrame();
                while (HasNews?.Invoke() == true);
                await line.Step.Run(line.Arguments);
                if (thrown is { } exception)
                    throw new WalkthroughFailure($"the log has an exception: {exception.Text}\n{exception.Stack}");
                next++;
            }
            catch (Exception error)
            {
                failed = true;
                Console.Error.WriteLine($"Line {line.Number}, {line.Text}: {(error is WalkthroughFailure ? error.Message : error)}");
                await Screenshot.Take(Path.Combine(shotsFolder, "failed.png"));
                break;
            }
        }
        App.Quit();
    }

    /// <summary>What must be known behind a restart: the place in the file, and all that was logged and sent.</summary>
    sealed record Memory(int Next, string[] Logged, string[] Sent);

    /// <summary>Leaves a note for the next process, which goes on behind the present line.</summary>
    static void Remember()
    {
        if (resumeFile is null)
            throw new WalkthroughFailure("only ./play can start the game again.");
        lock (gate)
            File.WriteAllText(resumeFile, JsonSerializer.Serialize(new Memory(next + 1, [.. logged], [.. sent])));
    }

    static void Recall(string file)
    {
        var memory = JsonSerializer.Deserialize<Memory>(File.ReadAllText(file))!;
        next = memory.Next;
        lock (gate)
        {
            logged.InsertRange(0, memory.Logged);
            sent.InsertRange(0, memory.Sent);
        }
    }
}

/// <summary>A step that did not hold. The message says why, as the end of a sentence.</summary>
public sealed class WalkthroughFailure(string message) : Exception(message);

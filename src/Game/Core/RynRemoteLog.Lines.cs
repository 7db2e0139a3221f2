/*
 * Keeps formatted log lines in a ring until an upload has carried them away. OnLog writes under
 * the lock from the thread that logs; Upload calls TakeUnsent, wraps the text with Document and
 * posts it. Only after success does Post call MarkSent, so lines of a failed upload are taken
 * again if the ring still holds them. Two running numbers, written and sent, tell what is still
 * due, even when some of it has been overwritten.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Orvane.Engine;

namespace Orvane;

// The ring of latest lines. They come from every thread; only the main one takes them out.
partial class RynRemoteLog
{
    /// <summary>
    /// A cut line has at most 4003 characters, so one line alone fits into a body and taking can't
    /// get stuck.
    /// </summary>
    const int MaxLines = 2000, LONGEST_LINE = 4000, MaxBodyChars = 200_000;

    // Accents as they are: escaped they would take six times the room.
    static readonly JsonSerializerOptions plainLetters = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly Lock gate = new();
    static readonly string[] buf = new string[MaxLines];
    static int head, count;
    static long seqWritten, seqSent;
    static volatile bool errorPending;

    static long Unsent
    {
        get
        {
            lock (gate)
                return seqWritten - seqSent;
        }
    }

    internal static void OnLog(LogLine line)
    {
        bool isError = line.Kind is LogKind.Error or LogKind.Exception;
        string text = $"{TimeOfDay(line.Utc)} [{NameOf(line.Kind)}] {line.Text}";
        if (isError && !string.IsNullOrEmpty(line.Stack))
            text += "\n" + line.Stack.TrimEnd().ReplaceLineEndings("\n");
        if (text.Length > LONGEST_LINE)
            text = text[..LONGEST_LINE] + "...";

        lock (gate)
        {
            buf[head] = text;
            head = (head + 1) % MaxLines;
            count = Math.Min(count + 1, MaxLines);
            seqWritten++;
        }
        // Set after the line is in the ring; Upload clears it before taking lines, so an error
        // logged in between isn't forgotten.
        if (isError)
            errorPending = true;
    }

    /// <summary>As many unsent lines as fit into one upload, and up to which line they go.</summary>
    internal static (string Lines, long UpTo) TakeUnsent()
    {
        string[] lines;
        long upTo, lost;
        lock (gate)
        {
            // With 2500 written, 200 sent and a full ring, held is 2000, lost 300, and upTo starts
            // at 500, just past the lost ones.
            int held = (int)Math.Min(seqWritten - seqSent, count);
            lost = seqWritten - seqSent - held;
            upTo = seqWritten - held;
            lines = new string[held];
            // MaxLines is added because head - held can be negative: head 3 and held 5 begin at
            // slot 1998.
            for (int i = 0; i < held; i++)
                lines[i] = buf[(head - held + i + MaxLines) % MaxLines];
        }

        var text = new StringBuilder();
        if (lost > 0)
            text.Append($"{TimeOfDay(DateTime.UtcNow)} [Warning] [RemoteLog] {lost} linea(s) perdidas (buffer lleno sin enviar)\n");
        foreach (string line in lines)
        {
            // What doesn't fit stays unsent, as upTo counts only the lines taken.
            if (text.Length + line.Length + 1 > MaxBodyChars)
                break;
            text.Append(line).Append('\n');
            upTo++;
        }
        return (text.ToString(), upTo);
    }

    /// <summary>
    /// Lines that came in during the upload have higher numbers and stay due.
    /// </summary>
    internal static void MarkSent(long upTo)
    {
        lock (gate)
            seqSent = upTo;
    }

    internal static string Document(string lines)
    {
        string version = RynUpdateInstaller.VersionName, code = RynUpdateInstaller.VersionCode.ToString();
        string character = Hero.Name, map = MapAttributes.CurrentMap.ToString();
        string header = $"versionCode={code} versionName={version} model={Device.Model} os={Device.SystemVersion} "
            + $"char={character} map={map} t={Clock.RealNow:0}s";
        var document = new { versionCode = code, versionName = version, model = Device.Model, @char = Printable(character), map, header = Printable(header), lines = Printable(lines) };
        return JsonSerializer.Serialize(document, plainLetters);
    }

    /// <summary>Control characters become blanks, but for tabs and ends of lines.</summary>
    static string Printable(string text)
    {
        // Removed first, since the length of the new string is fixed before it is filled.
        text = text.Replace("\r", "");
        return string.Create(text.Length, text, static (target, source) =>
        {
            for (int i = 0; i < source.Length; i++)
                target[i] = source[i] is < ' ' and not ('\t' or '\n') ? ' ' : source[i];
        });
    }

    public static void Reset()
    {
        Log.Written -= OnLog;
        lock (gate)
        {
            Array.Clear(buf);
            head = count = 0;
            seqWritten = seqSent = 0;
        }
        errorPending = false;
    }

    static string NameOf(LogKind kind) => kind == LogKind.Plain ? "Log" : kind.ToString();

    static string TimeOfDay(DateTime utc) => utc.ToLocalTime().ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
}

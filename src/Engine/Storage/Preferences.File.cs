using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Engine;

partial class Preferences
{
    /// <summary>A slider that saves at every step must not keep the disk busy.</summary>
    const double SECONDS_BETWEEN_WRITES = 1;

    static readonly JsonSerializerOptions format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    static readonly Lock writing = new();
    static string? file;
    static bool needsWriting;
    static double nextWriteAt;
    static int takenCopies, writtenCopy;

    /// <summary>One list for each type, since JSON has one kind of number only.</summary>
    sealed record Content(SortedDictionary<string, int> Ints, SortedDictionary<string, float> Floats, SortedDictionary<string, string> Texts);

    /// <summary>Reads the file, and writes to it from now on.</summary>
    internal static void Load(string path)
    {
        Reset();
        file = path;
        if (!File.Exists(path))
            return;
        try
        {
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), format);
            if (content is not { Ints: not null, Floats: not null, Texts: not null })
                throw new JsonException("Faltan datos.");
            foreach (var (key, value) in content.Ints)
                values[key] = value;
            foreach (var (key, value) in content.Floats)
                values[key] = value;
            foreach (var (key, value) in content.Texts)
                values[key] = value;
        }
        catch (JsonException error)
        {
            values.Clear();
            Log.Error($"[Ajustes] El archivo está dañado y se empieza de nuevo; el anterior queda en {SafeFile.KeepAside(path)}. {error.Message}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What cannot be read now must not be overwritten either.
            file = null;
            Log.Error($"[Ajustes] No se puede leer {path}, y nada se guardará en él: {error.Message}");
        }
    }

    /// <summary>Writes on a worker when something was saved.</summary>
    internal static void WriteIfDue()
    {
        if (!needsWriting || file is null || Clock.RealNow < nextWriteAt)
            return;
        nextWriteAt = Clock.RealNow + SECONDS_BETWEEN_WRITES;
        WriteOnWorker();
    }

    /// <summary>Apart, since a method with a capturing lambda allocates whenever it is entered.</summary>
    static void WriteOnWorker()
    {
        var (copy, number, path) = TakeCopy();
        _ = Worker.Run(() => Write(copy, number, path));
    }

    /// <summary>Writes before it returns: after it the process may end at any moment.</summary>
    internal static void WriteNow()
    {
        if (file is null)
            return;
        if (!needsWriting)
        {
            // A worker may still be at it, or not yet have begun.
            lock (writing)
            {
                if (writtenCopy == takenCopies)
                    return;
            }
        }
        var (copy, number, path) = TakeCopy();
        Write(copy, number, path);
    }

    internal static void Reset()
    {
        values.Clear();
        file = null;
        needsWriting = false;
        nextWriteAt = 0;
    }

    static (KeyValuePair<string, object>[] Copy, int Number, string Path) TakeCopy()
    {
        needsWriting = false;
        return ([.. values], ++takenCopies, file!);
    }

    static void Write(KeyValuePair<string, object>[] copy, int number, string path)
    {
        lock (writing)
        {
            // A later copy may have overtaken this one.
            if (number < writtenCopy)
                return;
            writtenCopy = number;
            try
            {
                SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(new Content(Only<int>(copy), Only<float>(copy), Only<string>(copy)), format));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"[Ajustes] No se pueden guardar en {path}: {error.Message}");
            }
        }
    }

    static SortedDictionary<string, T> Only<T>(KeyValuePair<string, object>[] copy) =>
        new(copy.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value), StringComparer.Ordinal);
}

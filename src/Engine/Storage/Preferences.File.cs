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

    /// <summary>What was set since the last writing; null for what was deleted. A worker takes it from here.</summary>
    static readonly Dictionary<string, object?> changes = [];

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
            foreach (var (key, value) in ReadOrKeepAside(path))
                values[key] = value;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What can be neither read nor kept aside now must not be overwritten either.
            file = null;
            Log.Error($"[Ajustes] No se puede usar {path}, y nada se guardará en él: {error.Message}");
        }
    }

    /// <summary>Nothing when the file is damaged.</summary>
    static Dictionary<string, object> ReadOrKeepAside(string path)
    {
        try
        {
            return Read(path);
        }
        catch (JsonException error)
        {
            Log.Error($"[Ajustes] El archivo está dañado y se empieza de nuevo; el anterior queda en {SafeFile.KeepAside(path)}. {error.Message}");
            return [];
        }
    }

    static Dictionary<string, object> Read(string path)
    {
        var content = JsonSerializer.Deserialize<Content>(SafeFile.Read(path), format);
        if (content is not { Ints: not null, Floats: not null, Texts: not null })
            throw new JsonException("Faltan datos.");
        var found = new Dictionary<string, object>();
        foreach (var (key, value) in content.Ints)
            found[key] = value;
        foreach (var (key, value) in content.Floats)
            found[key] = value;
        foreach (var (key, value) in content.Texts)
            found[key] = value;
        return found;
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
            // A worker may still be at it, not yet have begun, or have failed.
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
        lock (changes)
            changes.Clear();
        lock (writing)
            writtenCopy = takenCopies;
        file = null;
        needsWriting = false;
        nextWriteAt = 0;
    }

    static void NoteChange(string key, object? value)
    {
        lock (changes)
            changes[key] = value;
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
            var fresh = TakeChanges();
            try
            {
                SafeFile.Alone(path, () => Lay(fresh, path, copy));
                writtenCopy = number;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"[Ajustes] No se pueden guardar en {path}: {error.Message}");
                KeepForLater(fresh);
            }
        }
    }

    /// <summary>Another game on this machine may have set something meanwhile, so only what changed here changes in the file.</summary>
    static void Lay(KeyValuePair<string, object?>[] fresh, string path, KeyValuePair<string, object>[] copy)
    {
        var content = AsItIs(path) ?? new(copy);
        foreach (var (key, value) in fresh)
        {
            if (value is null)
                content.Remove(key);
            else
                content[key] = value;
        }
        SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(new Content(Only<int>(content), Only<float>(content), Only<string>(content)), format));
    }

    static KeyValuePair<string, object?>[] TakeChanges()
    {
        lock (changes)
        {
            KeyValuePair<string, object?>[] fresh = [.. changes];
            changes.Clear();
            return fresh;
        }
    }

    static void KeepForLater(KeyValuePair<string, object?>[] fresh)
    {
        lock (changes)
        {
            foreach (var (key, value) in fresh)
                changes.TryAdd(key, value);
        }
    }

    /// <summary>Null when there is nothing to keep.</summary>
    static Dictionary<string, object>? AsItIs(string path)
    {
        try
        {
            return File.Exists(path) ? Read(path) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static SortedDictionary<string, T> Only<T>(Dictionary<string, object> content) =>
        new(content.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value), StringComparer.Ordinal);
}

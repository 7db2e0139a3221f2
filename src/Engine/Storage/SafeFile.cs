namespace Orvane.Engine;

/// <summary>Writes whole files so that whatever happens meanwhile, either the old or the new content is there.</summary>
public static class SafeFile
{
    static readonly Lock writing = new();

    /// <summary>Somebody who hangs must not hang others.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    /// <summary>Waits for a virus scanner or a backup that holds the file for a moment.</summary>
    public static byte[] Read(string path)
    {
        byte[]? content = null;
        SpinWait.SpinUntil(() => (content = Try(() => File.ReadAllBytes(path))) is not null, patience);
        // The last attempt says what is wrong.
        return content ?? File.ReadAllBytes(path);
    }

    /// <summary>Makes the folder when it is missing. May be called on any thread; it takes a disk's time.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (writing)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            string draft = path + ".tmp";
            using (var file = File.Create(draft))
            {
                file.Write(content);
                // The content must reach the disk before the name does.
                file.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
        }
    }

    /// <summary>Between one's reading and writing, no other program that asks here can change the file.</summary>
    public static void Alone(string path, Action work)
    {
        // A file beside it, for a named mutex lives in the system's folder for temporary files, and ends the program when that is full.
        FileStream? taken = null;
        SpinWait.SpinUntil(() => (taken = Try(() => new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose))) is not null, patience);
        using (taken)
            work();
    }

    /// <summary>Null while somebody else has the file.</summary>
    static T? Try<T>(Func<T> open) where T : class
    {
        try
        {
            return open();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Copies a damaged file before something overwrites it, so that somebody can look at it. Gives the copy's name.</summary>
    public static string KeepAside(string path)
    {
        string aside = $"{path}.{DateTime.UtcNow:yyyyMMdd-HHmmss}.damaged";
        // Renaming is refused while another program reads the file.
        File.Copy(path, aside, overwrite: true);
        return aside;
    }
}

/*
 * Appends log lines to a file and starts a new one when it has grown to 4 MiB. OpenFile sets the
 * path, Keep writes and swaps files, CloseFile ends it. The lock guards both the path and the
 * writer, and a null writer means that lines are not kept.
 */
using System.Globalization;

namespace Orvane.Engine;

partial class Log
{
    /// <summary>The file before this one is kept as well, so that twice as much is on the disk.</summary>
    const int LONGEST_FILE = 4 << 20;

    static readonly Lock writing = new();
    static string filePath = "";
    static StreamWriter? file;

    /// <summary>Lines go to this file from now on, behind those of earlier runs.</summary>
    internal static void OpenFile(string path)
    {
        lock (writing)
        {
            file?.Dispose();
            filePath = path;
            OpenFile();
        }
    }

    internal static void CloseFile()
    {
        lock (writing)
        {
            file?.Dispose();
            file = null;
        }
    }

    static void Keep(LogLine line)
    {
        lock (writing)
        {
            if (file is null)
                return;
            try
            {
                file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{line.Utc:yyyy-MM-dd HH:mm:ss.fff} {line.Kind,-9} {line.Text}"));
                if (line.Stack is not null)
                    file.WriteLine(line.Stack);
                // In append mode the position starts at the file's end, so lines of earlier runs
                // count; AutoFlush keeps it current.
                if (file.BaseStream.Position < LONGEST_FILE)
                    return;
                file.Dispose();
                File.Move(filePath, filePath + ".old", overwrite: true);
                OpenFile();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Later lines skip the file until a path is opened again. Print is used because
                // Write would lead back here.
                file = null;
                Print($"[Log] {filePath}: {error.Message}");
            }
        }
    }

    static void OpenFile()
    {
        // Cleared first, so that after a failed opening Keep finds null, not a disposed writer.
        // Callers hold the lock.
        file = null;
        try
        {
            var stream = new FileStream(filePath, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            file = new(stream) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Print($"[Log] {filePath}: {error.Message}");
        }
    }
}

using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Saves what the window shows.</summary>
public static class Screenshot
{
    static readonly List<(string Path, TaskCompletionSource Saved)> wanted = [];
    static int due;

    /// <summary>Whether the frame that is being drawn will be saved.</summary>
    internal static bool IsDue => due > 0;

    /// <summary>Saves the next frame as a PNG file; done when the file is there.</summary>
    public static Task Take(string path)
    {
        var saved = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        wanted.Add((path, saved));
        return saved.Task;
    }

    /// <summary>To be called before anything is drawn. What is asked for later must wait for the next frame.</summary>
    internal static void BeginFrame() => due = wanted.Count;

    /// <summary>To be called when a frame is drawn, before it is swapped.</summary>
    internal static void SaveDue()
    {
        for (int i = 0; i < due; i++)
        {
            Save(wanted[i].Path);
            wanted[i].Saved.SetResult();
        }
        wanted.RemoveRange(0, due);
        due = 0;
    }

    static void Save(string path)
    {
        int width = Screen.Width, height = Screen.Height;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var pixels = new byte[width * height * 4];
        Graphics.ReadPicture(0, width, height, pixels);

        // The first row is the bottom one.
        for (int row = 0; row < height; row++)
            pixels.AsSpan((height - 1 - row) * width * 4, width * 4).CopyTo(bitmap.GetPixelSpan()[(row * width * 4)..]);

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}

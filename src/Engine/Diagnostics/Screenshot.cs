using SkiaSharp;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Saves what the window shows.</summary>
static class Screenshot
{
    /// <summary>The last drawn frame as a PNG file. Call it before the frame is swapped.</summary>
    internal static unsafe void Save(string path)
    {
        int width = Screen.Width, height = Screen.Height;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var pixels = new byte[width * height * 4];
        Graphics.BindFrameBuffer(0);
        fixed (byte* target = pixels)
            Graphics.Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, target);

        // OpenGL's first row is the bottom one.
        for (int row = 0; row < height; row++)
            pixels.AsSpan((height - 1 - row) * width * 4, width * 4).CopyTo(bitmap.GetPixelSpan()[(row * width * 4)..]);

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}

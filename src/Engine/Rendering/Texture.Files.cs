using SkiaSharp;

namespace Orvane.Engine;

partial class Texture
{
    // A larger picture than any graphics card takes is a damaged header, and a few bytes can promise gigabytes.
    const int LARGEST_SIDE = 16384, MOST_PIXELS = 1 << 24;

    /// <summary>Decodes JPEG, PNG, BMP or TGA. A damaged file gives null and one log line. Usable from any thread.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name, bool mipmaps = false)
    {
        var texture = HasKnownStart(file) ? DecodePicture(file, mipmaps) : TgaFile.Decode(file, mipmaps);
        if (texture is null)
            Log.Warning($"[Textura] {name}: imagen dañada o de un tipo desconocido ({file.Length} bytes)");
        else
            texture.Name = name;
        return texture;
    }

    /// <summary>Reads a file; the texture is named after it, without folder and ending.</summary>
    public static Texture? FromFile(string path, bool mipmaps = false)
    {
        try
        {
            return Decode(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path), mipmaps);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Textura] {path}: {error.Message}");
            return null;
        }
    }

    internal static bool IsPossibleSize(int width, int height) => width is > 0 and <= LARGEST_SIDE && height is > 0 and <= LARGEST_SIDE && width * height <= MOST_PIXELS;

    static bool HasKnownStart(ReadOnlySpan<byte> file) =>
        file.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8]) || file.StartsWith((ReadOnlySpan<byte>)[0x89, (byte)'P']) || file.StartsWith("BM"u8);

    static unsafe Texture? DecodePicture(ReadOnlySpan<byte> file, bool mipmaps)
    {
        fixed (byte* start = file)
        {
            using var data = SKData.Create((nint)start, file.Length);
            using var codec = SKCodec.Create(data);
            if (codec is null || !IsPossibleSize(codec.Info.Width, codec.Info.Height))
                return null;

            var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            var texture = new Texture(info.Width, info.Height, mipmaps);
            texture.ReusePixels();
            fixed (byte* pixels = texture.Pixels)
            {
                if (codec.GetPixels(info, (nint)pixels) != SKCodecResult.Success)
                    return null;
            }
            texture.TurnOver();
            return texture;
        }
    }

    /// <summary>Files begin with the top row, textures with the bottom one.</summary>
    internal void TurnOver()
    {
        int row = Width * (IsSingleChannel ? 1 : 4);
        var buffer = new byte[row];
        for (int y = 0; y < Height / 2; y++)
        {
            Span<byte> upper = Pixels.AsSpan(y * row, row), lower = Pixels.AsSpan((Height - 1 - y) * row, row);
            upper.CopyTo(buffer);
            lower.CopyTo(upper);
            buffer.CopyTo(lower);
        }
    }
}

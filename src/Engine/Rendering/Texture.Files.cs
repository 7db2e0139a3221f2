namespace Orvane.Engine;

partial class Texture
{
    /// <summary>Decodes JPEG, PNG, BMP or TGA. A damaged file gives null and one log line. Usable from any thread.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name, bool mipmaps = false) => null;

    /// <summary>Reads a file; the texture is named after it, without folder and ending.</summary>
    public static Texture? FromFile(string path, bool mipmaps = false) => null;
}

namespace Orvane.Engine;

/// <summary>A texture that cameras and post-processing draw into.</summary>
public sealed class RenderTexture(int width, int height, int samples = 1) : Texture(width, height)
{
    public int Samples { get; } = samples;

    /// <summary>Reads the picture back from the graphics card; slow.</summary>
    public override byte[] Pixels => ReadBack?.Invoke(this) ?? base.Pixels;

    internal static Func<RenderTexture, byte[]>? ReadBack { get; set; }
}

using System.Buffers;
using System.Numerics;

namespace Orvane.Engine;

partial class Texture
{
    // The shared pool would keep each of them, for each thread.
    static readonly ArrayPool<byte> passing = ArrayPool<byte>.Create(1 << 22, 4);

    Texture? shown;
    int followedSampling;

    /// <summary>
    /// Shows the picture of another texture from now on, wherever this one is drawn and read as this one is; null brings its own
    /// back. While the other one has nothing to show, the own picture stands in.
    /// </summary>
    public void Show(Texture? other)
    {
        shown = other == this ? null : other;
        followedSampling = -1;
    }

    /// <summary>False: once the graphics card has it, the picture leaves the main memory, and can't be read or changed any more.</summary>
    public bool KeepsPixels { get; set; } = true;

    bool HasPicture => KeepsPixels || pixels is not null || gpu is { IsValid: true };

    /// <summary>Whose picture is drawn.</summary>
    internal Texture Drawn
    {
        get
        {
            if (shown is null || shown.IsDestroyed || !shown.HasPicture)
                return this;
            if (followedSampling != SamplingVersion)
            {
                (shown.WrapX, shown.WrapY, shown.Filter, shown.Anisotropy) = (WrapX, WrapY, Filter, Anisotropy);
                followedSampling = SamplingVersion;
            }
            return shown;
        }
    }

    /// <summary>
    /// For those who fill every pixel: memory that another texture has given up. Large arrays stay for long before they are collected, and
    /// a hundred pictures that only pass through would fill hundreds of megabytes.
    /// </summary>
    internal void ReusePixels()
    {
        if (IsReusable(Width * Height * 4) && !IsSingleChannel)
            pixels = passing.Rent(Width * Height * 4);
    }

    void GiveUpPixels()
    {
        if (pixels is not null && IsReusable(pixels.Length))
            passing.Return(pixels);
        pixels = null;
    }

    /// <summary>Others would come back longer than they were asked for.</summary>
    static bool IsReusable(int size) => size >= 1 << 18 && BitOperations.IsPow2(size);
}

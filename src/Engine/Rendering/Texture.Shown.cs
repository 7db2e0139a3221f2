namespace Orvane.Engine;

partial class Texture
{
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
}

namespace Orvane.Engine;

public enum TextureWrap { Repeat, Clamp, Mirror }
public enum TextureFilter { Point, Linear, Trilinear }

/// <summary>
/// A picture for drawing, row 0 at the bottom. The pixels stay here and travel to the graphics card when first drawn
/// or changed, so textures can be made without any window.
/// </summary>
public partial class Texture : EngineObject
{
    TextureWrap wrapX, wrapY;
    TextureFilter filter = TextureFilter.Linear;
    int anisotropy = 1;

    public Texture(int width, int height, bool mipmaps = false, bool singleChannel = false)
    {
        Width = width;
        Height = height;
        HasMipmaps = mipmaps;
        IsSingleChannel = singleChannel;
    }

    public static Texture White { get; } = Solid("white", 255, 255, 255);
    public static Texture Black { get; } = Solid("black", 0, 0, 0);
    public static Texture Grey { get; } = Solid("grey", 128, 128, 128);

    public int Width { get; private protected set; }
    public int Height { get; private protected set; }
    public bool HasMipmaps { get; }
    /// <summary>One byte a pixel, seen by shaders as red; otherwise four: red, green, blue, alpha.</summary>
    public bool IsSingleChannel { get; }

    public TextureWrap WrapX { get => wrapX; set { wrapX = value; SamplingVersion++; } }
    public TextureWrap WrapY { get => wrapY; set { wrapY = value; SamplingVersion++; } }
    public TextureWrap Wrap { set { WrapX = value; WrapY = value; } }
    public TextureFilter Filter { get => filter; set { filter = value; SamplingVersion++; } }
    public int Anisotropy { get => anisotropy; set { anisotropy = value; SamplingVersion++; } }

    /// <summary>Where the GUI keeps a copy of a small one.</summary>
    internal PagePlace? PageInGui { get; set; }

    internal int SamplingVersion { get; private set; }
    internal int PixelVersion { get; private protected set; }

    /// <summary>The pixels, bottom row first. Call <see cref="Changed"/> after writing into them.</summary>
    public virtual byte[] Pixels { get => pixels ??= new byte[Width * Height * (IsSingleChannel ? 1 : 4)]; }
    byte[]? pixels;

    public void Changed() => PixelVersion++;

    /// <summary>What was drawn with it in this frame still shows.</summary>
    public override void Destroy()
    {
        IsDestroyed = true;
        ReleaseGpu();
    }

    public override void DestroyNow() => Destroy();

    static Texture Solid(string name, byte r, byte g, byte b)
    {
        var texture = new Texture(1, 1) { Name = name };
        texture.Pixels[0] = r;
        texture.Pixels[1] = g;
        texture.Pixels[2] = b;
        texture.Pixels[3] = 255;
        return texture;
    }
}

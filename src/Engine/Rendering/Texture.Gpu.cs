using Silk.NET.OpenGL;

namespace Orvane.Engine;

partial class Texture
{
    GpuName? gpu;
    int sentPixels, sentSampling;

    /// <summary>The time of the frame in which it was last drawn, by <see cref="Clock.Unscaled"/>.</summary>
    public double LastDrawn { get; private set; }

    /// <summary>Gives it to the graphics card now, so that the frame that first shows it has less to do.</summary>
    public void SendAhead()
    {
        if (Graphics.IsReady && !IsDestroyed)
            Drawn.BindOwn(0);
    }

    /// <summary>Puts the texture on a unit, after sending what changed. Also works for one that was destroyed in this frame.</summary>
    internal void Bind(int unit)
    {
        LastDrawn = Clock.Unscaled;
        Drawn.BindOwn(unit);
    }

    /// <summary>As it was when last bound, whatever has changed since.</summary>
    internal void BindAsSent(int unit) => Graphics.BindTexture(unit, gpu!.Id);

    void BindOwn(int unit)
    {
        if (gpu is not { IsValid: true } || sentPixels != PixelVersion || sentSampling != SamplingVersion)
            Refresh(unit);
        Graphics.BindTexture(unit, gpu!.Id);
    }

    private protected uint GpuId => gpu!.Id;

    private protected virtual void ReleaseGpu() => gpu?.Release();

    void Refresh(int unit)
    {
        bool first = gpu is not { IsValid: true };
        if (first)
            gpu = GpuName.NewTexture();
        Graphics.BindTexture(unit, gpu!.Id);
        Graphics.ActivateUnit(unit);
        if (first || sentPixels != PixelVersion)
        {
            SendPixels(first);
            sentPixels = PixelVersion;
        }
        if (first || sentSampling != SamplingVersion)
        {
            SendSampling();
            sentSampling = SamplingVersion;
        }
    }

    private protected virtual unsafe void SendPixels(bool first)
    {
        var gl = Graphics.Gl;
        var format = IsSingleChannel ? PixelFormat.Red : PixelFormat.Rgba;
        fixed (byte* data = Pixels)
        {
            if (first)
                gl.TexImage2D(TextureTarget.Texture2D, 0, IsSingleChannel ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, format, PixelType.UnsignedByte, data);
            else
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, (uint)Width, (uint)Height, format, PixelType.UnsignedByte, data);
        }
        if (HasMipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        if (!KeepsPixels)
            GiveUpPixels();
    }

    /// <summary>How it is read when it is drawn larger and smaller than it is.</summary>
    internal (TextureMagFilter Near, TextureMinFilter Far) Filters => (
        Filter == TextureFilter.Point ? TextureMagFilter.Nearest : TextureMagFilter.Linear,
        (HasMipmaps, Filter) switch
        {
            (false, TextureFilter.Point) => TextureMinFilter.Nearest,
            (false, _) => TextureMinFilter.Linear,
            (true, TextureFilter.Point) => TextureMinFilter.NearestMipmapNearest,
            (true, TextureFilter.Linear) => TextureMinFilter.LinearMipmapNearest,
            (true, _) => TextureMinFilter.LinearMipmapLinear,
        });

    void SendSampling()
    {
        var (near, far) = Filters;
        Set(TextureParameterName.TextureMagFilter, (int)near);
        Set(TextureParameterName.TextureMinFilter, (int)far);
        Set(TextureParameterName.TextureWrapS, (int)ModeOf(WrapX));
        Set(TextureParameterName.TextureWrapT, (int)ModeOf(WrapY));
        if (Graphics.MaxAnisotropy > 1)
            Graphics.Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxAnisotropy, Math.Clamp(Anisotropy, 1, Graphics.MaxAnisotropy));

        static void Set(TextureParameterName name, int value) => Graphics.Gl.TexParameter(TextureTarget.Texture2D, name, value);

        static TextureWrapMode ModeOf(TextureWrap wrap) => wrap switch
        {
            TextureWrap.Clamp => TextureWrapMode.ClampToEdge,
            TextureWrap.Mirror => TextureWrapMode.MirroredRepeat,
            _ => TextureWrapMode.Repeat,
        };
    }
}

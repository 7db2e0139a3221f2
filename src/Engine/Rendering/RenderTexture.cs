using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>A texture that cameras and post-processing draw into. Wide ones have 16 bits a colour, which may exceed 1.</summary>
public sealed class RenderTexture(int width, int height, int samples = 1, bool isWide = false) : Texture(width, height)
{
    // With samples, drawing goes into buffers of their own, which are joined in the texture afterwards.
    GpuName? frameBuffer, depth, sampledFrameBuffer, sampledColor;

    public int Samples { get; } = samples;
    public bool IsWide { get; } = isWide;

    InternalFormat Format => IsWide ? InternalFormat.Rgba16f : InternalFormat.Rgba8;

    /// <summary>Reads the picture back from the graphics card; slow.</summary>
    public override byte[] Pixels
    {
        get
        {
            var pixels = base.Pixels;
            if (!Graphics.IsReady || frameBuffer is not { IsValid: true })
                return pixels;
            Graphics.ReadPicture(frameBuffer.Id, Width, Height, pixels);
            return pixels;
        }
    }

    /// <summary>
    /// Nothing more will be drawn into it. Only the picture itself is kept, and the GUI may draw it together with others.
    /// </summary>
    public void Seal()
    {
        IsSealed = true;
        depth?.Release();
        sampledFrameBuffer?.Release();
        sampledColor?.Release();
        depth = sampledFrameBuffer = sampledColor = null;
    }

    internal bool IsSealed { get; private set; }

    /// <summary>Copies the picture to a place in another texture, which must be bound, without a way through memory.</summary>
    internal void CopyToBound(int x, int y)
    {
        if (frameBuffer is not { IsValid: true })
            return;
        Graphics.BindFrameBuffer(frameBuffer.Id);
        Graphics.Gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, x, y, 0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>What is drawn from now on goes into this picture.</summary>
    internal void Begin()
    {
        if (frameBuffer is not { IsValid: true })
            Create();
        Graphics.BindFrameBuffer((sampledFrameBuffer ?? frameBuffer!).Id);
        Graphics.SetViewport(0, 0, Width, Height);
    }

    /// <summary>The picture can be used from now on.</summary>
    internal void Finish()
    {
        if (sampledFrameBuffer is null)
            return;
        Graphics.BindFrameBuffer(frameBuffer!.Id);
        Graphics.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, sampledFrameBuffer.Id);
        Graphics.Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        Graphics.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frameBuffer.Id);
    }

    private protected override unsafe void SendPixels(bool first)
    {
        if (first)
            Graphics.Gl.TexImage2D(TextureTarget.Texture2D, 0, Format, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
    }

    private protected override void ReleaseGpu()
    {
        base.ReleaseGpu();
        frameBuffer?.Release();
        depth?.Release();
        sampledFrameBuffer?.Release();
        sampledColor?.Release();
    }

    void Create()
    {
        var gl = Graphics.Gl;
        uint samples = (uint)Math.Min(Samples, gl.GetInteger((GetPName)GLEnum.MaxSamples));
        Bind(0);
        frameBuffer = GpuName.NewFrameBuffer();
        Graphics.BindFrameBuffer(frameBuffer.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, GpuId, 0);
        sampledFrameBuffer = sampledColor = null;
        if (samples > 1)
        {
            (sampledFrameBuffer, sampledColor) = (GpuName.NewFrameBuffer(), GpuName.NewRenderBuffer());
            Graphics.BindFrameBuffer(sampledFrameBuffer.Id);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, sampledColor.Id);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, Format, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, sampledColor.Id);
        }
        depth = GpuName.NewRenderBuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth.Id);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples > 1 ? samples : 0, InternalFormat.DepthComponent24, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depth.Id);
    }
}

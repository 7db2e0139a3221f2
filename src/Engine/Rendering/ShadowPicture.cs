using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>How far the light of the sun comes: one depth picture around the hero, drawn anew in each frame.</summary>
static unsafe class ShadowPicture
{
    internal const int SIZE = 2048;

    static GpuName? texture, frameBuffer;

    /// <summary>The length that one of its texels covers.</summary>
    internal static float TexelOf(in ShadowArea area) => area.Reach * 2 / SIZE;

    /// <summary>Half the size of the smallest thing that throws a shadow.</summary>
    internal static float SmallestCaster => TexelOf(Atmosphere.Shadows) * 8;

    /// <summary>From places relative to the eye to the picture. It moves by whole texels, or edges would tremble as one walks.</summary>
    internal static Matrix4x4 Projection(in ShadowArea area, Vector3 direction, Vector3 eye)
    {
        var turned = Matrix4x4.CreateLookToLeftHanded(default, direction, MathF.Abs(direction.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        double texel = TexelOf(area);
        // Both are far from the origin, and their difference must be exact.
        double x = Math.Round(Along(turned, 0, area.Centre) / texel) * texel - Along(turned, 0, eye);
        double y = Math.Round(Along(turned, 1, area.Centre) / texel) * texel - Along(turned, 1, eye);
        double z = Along(turned, 2, area.Centre) - Along(turned, 2, eye);
        return turned * Matrix4x4.CreateTranslation((float)-x, (float)-y, (float)-z)
            * Matrix4x4.CreateOrthographicLeftHanded(area.Reach * 2, area.Reach * 2, -area.Reach * 1.5f, area.Reach * 1.5f);
    }

    /// <summary>What is drawn from now on throws shadows.</summary>
    internal static void Begin()
    {
        var gl = Graphics.Gl;
        if (frameBuffer is not { IsValid: true })
            Create();
        Graphics.BindFrameBuffer(frameBuffer!.Id);
        Graphics.SetViewport(0, 0, SIZE, SIZE);
        Graphics.SetDepth(true, true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Enable(EnableCap.DepthClamp);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(2, 4);
    }

    internal static void Finish()
    {
        Graphics.Gl.Disable(EnableCap.DepthClamp);
        Graphics.Gl.Disable(EnableCap.PolygonOffsetFill);
        Graphics.BindTexture(Graphics.SHADOW_UNIT, texture!.Id);
    }

    static void Create()
    {
        var gl = Graphics.Gl;
        texture = GpuName.NewTexture();
        Graphics.BindTexture(Graphics.SHADOW_UNIT, texture.Id);
        Graphics.ActivateUnit(Graphics.SHADOW_UNIT);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, SIZE, SIZE, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        Set(TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        Set(TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        // Reading it answers how much of a place is lit, smoothly between the texels.
        Set(TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        Set(TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);

        frameBuffer = GpuName.NewFrameBuffer();
        Graphics.BindFrameBuffer(frameBuffer.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture.Id, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);

        static void Set(TextureParameterName name, int value) => Graphics.Gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    static double Along(in Matrix4x4 turned, int axis, Vector3 place) =>
        (double)turned[0, axis] * place.X + (double)turned[1, axis] * place.Y + (double)turned[2, axis] * place.Z;
}

using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>
/// The OpenGL context and what it is set to. Whoever draws states everything that it needs through these calls; repeated
/// settings cost nothing, and nobody has to put anything back.
/// </summary>
static partial class Graphics
{
    const int UNITS = 16;

    static GL? gl;
    static uint program, vertexArray, frameBuffer;
    static int activeUnit;
    static readonly uint[] textures = new uint[UNITS];
    static (int, int, int, int) viewport, scissor;
    static (BlendingFactor, BlendingFactor, BlendingFactor, BlendingFactor) blend;
    static bool blends, testsDepth, writesDepth, scissors;
    static int culls;

    /// <summary>False in tests and when the machine has no OpenGL: then nothing is drawn, and all else goes on.</summary>
    internal static bool IsReady => gl is not null;

    internal static GL Gl => gl ?? throw new InvalidOperationException("There is no OpenGL context.");

    internal static void Open(Func<string, nint> findFunction)
    {
        gl = GL.GetApi(findFunction);
        Device.GraphicsName = gl.GetStringS(StringName.Renderer) ?? "";
        Device.GraphicsInterface = "OpenGL " + gl.GetStringS(StringName.Version);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        Forget();
    }

    internal static void Close() => gl = null;

    /// <summary>After calls that went past this class: the next settings are all sent again.</summary>
    internal static void Forget()
    {
        program = vertexArray = frameBuffer = uint.MaxValue;
        activeUnit = -1;
        Array.Fill(textures, uint.MaxValue);
        viewport = scissor = (-1, -1, -1, -1);
        blend = default;
        culls = -1;
        Gl.Disable(EnableCap.Blend);
        Gl.Disable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.ScissorTest);
        Gl.DepthMask(true);
        blends = testsDepth = scissors = false;
        writesDepth = true;
    }

    internal static void UseProgram(uint id)
    {
        if (program != id)
            Gl.UseProgram(program = id);
    }

    internal static void BindVertexArray(uint id)
    {
        if (vertexArray != id)
            Gl.BindVertexArray(vertexArray = id);
    }

    /// <summary>0 is the window.</summary>
    internal static void BindFrameBuffer(uint id)
    {
        if (frameBuffer != id)
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frameBuffer = id);
    }

    /// <summary>One texture a unit, whatever its target.</summary>
    internal static void BindTexture(int unit, uint id, TextureTarget target = TextureTarget.Texture2D)
    {
        if (textures[unit] == id)
            return;
        if (activeUnit != unit)
            Gl.ActiveTexture(TextureUnit.Texture0 + (activeUnit = unit));
        Gl.BindTexture(target, textures[unit] = id);
    }

    /// <summary>OpenGL may give a deleted texture's number to the next one.</summary>
    internal static void TextureDeleted(uint id)
    {
        for (int i = 0; i < UNITS; i++)
        {
            if (textures[i] == id)
                textures[i] = uint.MaxValue;
        }
    }

    internal static void SetViewport(int x, int y, int width, int height)
    {
        if (viewport == (x, y, width, height))
            return;
        viewport = (x, y, width, height);
        Gl.Viewport(x, y, (uint)width, (uint)height);
    }

    /// <summary>In pixels from the bottom left.</summary>
    internal static void SetScissor(int x, int y, int width, int height)
    {
        if (!scissors)
            Gl.Enable(EnableCap.ScissorTest);
        scissors = true;
        if (scissor == (x, y, width, height))
            return;
        scissor = (x, y, width, height);
        Gl.Scissor(x, y, (uint)Math.Max(width, 0), (uint)Math.Max(height, 0));
    }

    internal static void NoScissor()
    {
        if (scissors)
            Gl.Disable(EnableCap.ScissorTest);
        scissors = false;
    }

    internal static void NoBlend()
    {
        if (blends)
            Gl.Disable(EnableCap.Blend);
        blends = false;
    }

    /// <summary>Alpha has factors of its own, so that pictures for the GUI keep a right alpha.</summary>
    internal static void SetBlend(BlendingFactor source, BlendingFactor target, BlendingFactor sourceAlpha, BlendingFactor targetAlpha)
    {
        if (!blends)
            Gl.Enable(EnableCap.Blend);
        blends = true;
        if (blend == (source, target, sourceAlpha, targetAlpha))
            return;
        blend = (source, target, sourceAlpha, targetAlpha);
        Gl.BlendFuncSeparate(source, target, sourceAlpha, targetAlpha);
    }

    internal static void SetDepth(bool test, bool write)
    {
        if (testsDepth != test)
        {
            testsDepth = test;
            if (test)
                Gl.Enable(EnableCap.DepthTest);
            else
                Gl.Disable(EnableCap.DepthTest);
        }
        if (writesDepth != write)
            Gl.DepthMask(writesDepth = write);
    }

    /// <summary>0 draws both sides, 1 leaves out the front, 2 the back. Mirrored models turn the front round.</summary>
    internal static void SetCull(int mode, bool mirrored = false)
    {
        int wanted = mode == 0 ? 0 : mode | (mirrored ? 4 : 0);
        if (culls == wanted)
            return;
        culls = wanted;
        if (mode == 0)
        {
            Gl.Disable(EnableCap.CullFace);
            return;
        }
        Gl.Enable(EnableCap.CullFace);
        Gl.CullFace(mode == 1 ? TriangleFace.Front : TriangleFace.Back);
        Gl.FrontFace(mirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
    }
}

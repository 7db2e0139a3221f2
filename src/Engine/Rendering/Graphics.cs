using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>
/// The OpenGL context and what it is set to. Whoever draws states everything that it needs through these calls; repeated
/// settings cost nothing, and nobody has to put anything back.
/// </summary>
static partial class Graphics
{
    // Materials use the first units, then come the bones, the shadows and what is the same for all shaders. A shader stage sees 16 at most.
    internal const int BONES_UNIT = 16, SHADOW_UNIT = 17, GLOBAL_UNITS = 18;
    const int UNITS = 48;

    internal const uint VIEW_BLOCK = 0, VALUES_BLOCK = 1, GLOBALS_BLOCK = 2;

    static GL? gl;
    static uint program, vertexArray, frameBuffer;
    static int activeUnit;
    static readonly uint[] textures = new uint[UNITS];
    static readonly (uint, int, int)[] uniforms = new (uint, int, int)[3];
    static (int, int, int, int) viewport;
    static (BlendingFactor, BlendingFactor, BlendingFactor, BlendingFactor) blend;
    static bool blends, takesDarker, testsDepth, writesDepth;
    static int culls;

    /// <summary>False in tests and when the machine has no OpenGL: then nothing is drawn, and all else goes on.</summary>
    internal static bool IsReady => gl is not null;

    internal static GL Gl => gl ?? throw new InvalidOperationException("There is no OpenGL context.");

    /// <summary>Counts the contexts: what an older one made is gone.</summary>
    internal static int ContextNumber { get; private set; }

    /// <summary>Mesa's renderer for machines without a graphics card: some luxuries are left out there.</summary>
    internal static bool IsSoftware { get; private set; }

    internal static int MaxAnisotropy { get; private set; }

    /// <summary>Whether buffers can stay mapped while they are drawn from.</summary>
    internal static bool HasLastingMaps { get; private set; }

    /// <summary>Whether a draw can begin at any copy; otherwise the vertex array is told anew where the copies begin.</summary>
    internal static bool HasFirstCopy { get; private set; }

    internal static int UniformAlignment { get; private set; }

    internal static void Open(Func<string, nint> findFunction)
    {
        ContextNumber++;
        gl = GL.GetApi(findFunction);
        Device.GraphicsName = gl.GetStringS(StringName.Renderer) ?? "";
        Device.GraphicsInterface = "OpenGL " + gl.GetStringS(StringName.Version);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        FindFeatures(gl);
        Forget();
        FrameStream.Open();
    }

    static void FindFeatures(GL gl)
    {
        IsSoftware = Device.GraphicsName.Contains("llvmpipe");
        if (IsSoftware)
            SystemMemory.KeepFreed();
        var extensions = new HashSet<string>();
        for (uint i = 0; i < gl.GetInteger(GetPName.NumExtensions); i++)
            extensions.Add(gl.GetStringS(StringName.Extensions, i));
        int version = gl.GetInteger(GetPName.MajorVersion) * 10 + gl.GetInteger(GetPName.MinorVersion);
        HasLastingMaps = version >= 44 || extensions.Contains("GL_ARB_buffer_storage");
        HasFirstCopy = version >= 42 || extensions.Contains("GL_ARB_base_instance");
        bool filtersSlopes = version >= 46 || extensions.Contains("GL_EXT_texture_filter_anisotropic") || extensions.Contains("GL_ARB_texture_filter_anisotropic");
        // It would read every texel under a pixel: a ground that reaches the horizon takes minutes.
        filtersSlopes &= !IsSoftware;
        MaxAnisotropy = filtersSlopes ? gl.GetInteger((GetPName)GLEnum.MaxTextureMaxAnisotropy) : 1;
        UniformAlignment = Math.Max(gl.GetInteger(GetPName.UniformBufferOffsetAlignment), 16);
    }

    internal static void Close() => gl = null;

    /// <summary>After calls that went past this class: the next settings are all sent again.</summary>
    internal static void Forget()
    {
        program = vertexArray = frameBuffer = uint.MaxValue;
        activeUnit = -1;
        Array.Fill(textures, uint.MaxValue);
        Array.Clear(uniforms);
        viewport = (-1, -1, -1, -1);
        blend = default;
        culls = -1;
        Gl.Disable(EnableCap.Blend);
        Gl.Disable(EnableCap.DepthTest);
        Gl.DepthMask(true);
        Gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        blends = takesDarker = testsDepth = false;
        writesDepth = true;
    }

    internal static void UseProgram(uint id)
    {
        if (program != id)
            Gl.UseProgram(program = id);
    }

    /// <summary>Shows the shaders a part of a buffer as one of their blocks.</summary>
    internal static void BindUniforms(uint block, uint buffer, int start, int size)
    {
        if (uniforms[block] == (buffer, start, size))
            return;
        uniforms[block] = (buffer, start, size);
        Gl.BindBufferRange(BufferTargetARB.UniformBuffer, block, buffer, start, (nuint)size);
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

    /// <summary>Reads back what was drawn, the bottom row first.</summary>
    internal static unsafe void ReadPicture(uint frameBuffer, int width, int height, byte[] target)
    {
        BindFrameBuffer(frameBuffer);
        fixed (byte* start = target)
            Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
    }

    /// <summary>One texture a unit, whatever its target.</summary>
    internal static void BindTexture(int unit, uint id, TextureTarget target = TextureTarget.Texture2D)
    {
        if (textures[unit] == id)
            return;
        ActivateUnit(unit);
        Gl.BindTexture(target, textures[unit] = id);
    }

    /// <summary>The unit whose texture is changed by what follows.</summary>
    internal static void ActivateUnit(int unit)
    {
        if (activeUnit != unit)
            Gl.ActiveTexture(TextureUnit.Texture0 + (activeUnit = unit));
    }

    /// <summary>OpenGL may give a deleted thing's number to the next one.</summary>
    internal static void NameDeleted(uint id)
    {
        for (int i = 0; i < UNITS; i++)
        {
            if (textures[i] == id)
                textures[i] = uint.MaxValue;
        }
        for (int i = 0; i < uniforms.Length; i++)
        {
            if (uniforms[i].Item1 == id)
                uniforms[i] = default;
        }
        if (vertexArray == id)
            vertexArray = uint.MaxValue;
        if (frameBuffer == id)
            frameBuffer = uint.MaxValue;
    }

    internal static void SetViewport(int x, int y, int width, int height)
    {
        if (viewport == (x, y, width, height))
            return;
        viewport = (x, y, width, height);
        Gl.Viewport(x, y, (uint)width, (uint)height);
    }

    internal static void NoBlend()
    {
        if (blends)
            Gl.Disable(EnableCap.Blend);
        blends = false;
    }

    /// <summary>Alpha has factors of its own, so that pictures for the GUI keep a right alpha.</summary>
    internal static void SetBlend(BlendingFactor source, BlendingFactor target, BlendingFactor sourceAlpha, BlendingFactor targetAlpha, bool takesDarker = false)
    {
        if (!blends)
            Gl.Enable(EnableCap.Blend);
        blends = true;
        if (takesDarker != Graphics.takesDarker)
            Gl.BlendEquationSeparate((Graphics.takesDarker = takesDarker) ? BlendEquationModeEXT.Min : BlendEquationModeEXT.FuncAdd, BlendEquationModeEXT.FuncAdd);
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

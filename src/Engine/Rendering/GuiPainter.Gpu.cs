/*
 * Draws with OpenGL what the painter has collected, straight to the screen's frame buffer. Open
 * runs when a frame begins in a new context and builds the program and a fixed index buffer; it
 * must come before the first Draw. Flush calls Draw, which copies the vertices into the frame
 * stream, renews the vertex array if the stream's buffer has changed, and then draws run by run,
 * each with its own textures. The slot count set in Open shapes the fragment shader and also
 * limits how many textures a run takes.
 */
using Silk.NET.OpenGL;

namespace Orvane.Engine;

unsafe partial class GuiPainter
{
    // A shader sees at least 16 textures. Mesa's software renderer reads all of them for every pixel.
    const int SLOTS = 16, SOFTWARE_SLOTS = 3;

    // As many pieces as 16-bit indices reach.
    const int LONGEST_DRAW = ushort.MaxValue / 4;

    /// <summary>
    /// The uniform holds 2 / width and 2 / height, so pixels map to -1..1 with y turned over. On a
    /// screen 800 wide, x = 400 gives 400 * 2 / 800 - 1 = 0, the middle.
    /// </summary>
    const string VERTEX = """
        #version 330 core
        layout(location = 0) in vec2 inPlace;
        layout(location = 1) in vec2 inUv;
        layout(location = 2) in vec4 inColor;
        layout(location = 3) in uint inSlot;
        uniform vec2 pixel;
        out vec2 uv;
        out vec4 color;
        flat out uint slot;
        void main()
        {
            uv = inUv;
            color = inColor;
            slot = inSlot;
            gl_Position = vec4(inPlace.x * pixel.x - 1.0, 1.0 - inPlace.y * pixel.y, 0.0, 1.0);
        }
        """;

    static int slots = SLOTS, context = -1, generation;
    static uint program;
    static int pixelPlace;
    static GpuName? vertexArray, indices;
    /// <summary>
    /// The first array caches sampler objects by filter and mipmaps; the second mirrors what each
    /// unit has bound, so that repeated binds are skipped.
    /// </summary>
    static readonly uint[] samplers = new uint[6], boundSamplers = new uint[SLOTS];

    static void Draw()
    {
        // Reserving can replace the stream's buffer, so the generation is compared only
        // afterwards.
        FrameStream.Reserve<GuiVertex>(vertexCount, GuiVertex.SIZE, out int at).Take(vertices.AsSpan(0, vertexCount));
        if (generation != FrameStream.Generation)
            Describe();
        FrameStream.Send();

        Graphics.BindFrameBuffer(0);
        Graphics.SetViewport(0, 0, Screen.Width, Screen.Height);
        Graphics.SetDepth(false, false);
        Graphics.SetCull(0);
        // Alpha has factors of its own so that coverage adds up: 0.5 over 0.5 gives 0.5 + 0.5 *
        // 0.5 = 0.75.
        Graphics.SetBlend(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Graphics.UseProgram(program);
        Graphics.Gl.Uniform2(pixelPlace, 2f / Screen.Width, 2f / Screen.Height);
        Graphics.BindVertexArray(vertexArray!.Id);
        for (int i = 0; i < runs.Count; i++)
            Draw(i, at / GuiVertex.SIZE);
        // Nobody else uses samplers.
        for (uint unit = 0; unit < slots; unit++)
            BindSampler(unit, 0);
    }

    static void Draw(int run, int firstVertex)
    {
        bool isLast = run == runs.Count - 1;
        // A run ends where the next begins, the last one at the end of the list. Counting units
        // from the run's first texture gives the same numbers that SlotOf returned.
        int firstTexture = runs[run].FirstTexture, lastTexture = isLast ? textures.Count : runs[run + 1].FirstTexture;
        for (int i = firstTexture; i < lastTexture; i++)
            Bind(i - firstTexture, textures[i]);

        int first = runs[run].FirstVertex, pieces = ((isLast ? vertexCount : runs[run + 1].FirstVertex) - first) / 4;
        // Indices reach 16383 pieces, so a run of 20000 takes two draws, of 16383 and 3617. The
        // second reuses the same indices with a base vertex 65532 higher.
        for (int drawn = 0; drawn < pieces; drawn += LONGEST_DRAW)
        {
            uint count = (uint)Math.Min(pieces - drawn, LONGEST_DRAW) * 6;
            // With an element buffer bound, null means byte offset 0 in it.
            Graphics.Gl.DrawElementsBaseVertex(PrimitiveType.Triangles, count, DrawElementsType.UnsignedShort, null, firstVertex + first + drawn * 4);
            RenderCounts.Draws++;
        }
    }

    static void Bind(int unit, in Use use)
    {
        // Pages have grown meanwhile; all others stay as they were when they were drawn.
        if (use.Texture is GuiPainterPage page)
            page.Bind(unit);
        else
            use.Texture.BindAsSent(unit);

        // A bound sampler overrides the texture's own wrapping and filters; 0 lets them count
        // again.
        bool needsClamp = !use.Repeats && (use.Texture.WrapX != TextureWrap.Clamp || use.Texture.WrapY != TextureWrap.Clamp);
        BindSampler((uint)unit, needsClamp ? SamplerFor(use.Texture) : 0);
    }

    static void BindSampler(uint unit, uint sampler)
    {
        if (boundSamplers[unit] != sampler)
            Graphics.Gl.BindSampler(unit, boundSamplers[unit] = sampler);
    }

    /// <summary>Reads a texture as it wants to be read, but keeps the opposite edge out.</summary>
    static uint SamplerFor(Texture texture)
    {
        // Expects filter values 0 to 2; with mipmaps, 2 lands at 5. The reference lets the new
        // name go straight into the cache.
        ref uint sampler = ref samplers[(int)texture.Filter + (texture.HasMipmaps ? 3 : 0)];
        if (sampler != 0)
            return sampler;
        var gl = Graphics.Gl;
        sampler = gl.GenSampler();
        var (near, far) = texture.Filters;
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)near);
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)far);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)TextureWrapMode.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)TextureWrapMode.ClampToEdge);
        return sampler;
    }

    static void Open()
    {
        context = Graphics.ContextNumber;
        // Must be set before FragmentText, which writes one branch for each slot.
        slots = Graphics.IsSoftware ? SOFTWARE_SLOTS : SLOTS;
        Array.Clear(samplers);
        Array.Clear(boundSamplers);
        program = Link(VERTEX, FragmentText());

        var gl = Graphics.Gl;
        Graphics.UseProgram(program);
        for (int i = 0; i < slots; i++)
            gl.Uniform1(gl.GetUniformLocation(program, $"slot{i}"), i);
        pixelPlace = gl.GetUniformLocation(program, "pixel");

        // Two triangles a piece, sharing the diagonal from top left to bottom right: piece 1 gives
        // 4, 5, 6, 4, 6, 7.
        var corners = new ushort[LONGEST_DRAW * 6];
        for (int i = 0; i < LONGEST_DRAW; i++)
        {
            int at = i * 4;
            ((ReadOnlySpan<ushort>)[(ushort)at, (ushort)(at + 1), (ushort)(at + 2), (ushort)at, (ushort)(at + 2), (ushort)(at + 3)]).CopyTo(corners.AsSpan(i * 6));
        }
        indices = GpuName.NewBuffer();
        // The element array target belongs to the bound vertex array, so filling the buffer
        // through it would alter that one.
        gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, indices.Id);
        fixed (ushort* data = corners)
            gl.BufferData(BufferTargetARB.CopyWriteBuffer, (nuint)corners.Length * sizeof(ushort), data, BufferUsageARB.StaticDraw);
        // Makes the next Draw build a vertex array in this context.
        generation = -1;
    }

    /// <summary>Tells where the vertices stand in the frame's memory.</summary>
    static void Describe()
    {
        generation = FrameStream.Generation;
        var gl = Graphics.Gl;
        vertexArray?.Release();
        vertexArray = GpuName.NewVertexArray();
        Graphics.BindVertexArray(vertexArray.Id);
        // The vertex array must already be bound, as it records this buffer. Each pointer call
        // below records the array buffer bound at that moment.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices!.Id);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, FrameStream.BufferId);
        for (uint i = 0; i < 4; i++)
            gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, GuiVertex.SIZE, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, GuiVertex.SIZE, (void*)8);
        // Normalized, so a byte of 255 reaches the shader as 1.0. The offsets follow GuiVertex's
        // field order.
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, GuiVertex.SIZE, (void*)16);
        // The integer variant keeps the slot a whole number, as the shader's uint needs.
        gl.VertexAttribIPointer(3, 1, VertexAttribIType.UnsignedInt, GuiVertex.SIZE, (void*)20);
    }

    /// <summary>OpenGL 3.3 cannot choose one of several textures by a number, so the choice is written out.</summary>
    static string FragmentText()
    {
        var text = new System.Text.StringBuilder("#version 330 core\nin vec2 uv;\nin vec4 color;\nflat in uint slot;\nout vec4 pixel;\n");
        for (int i = 0; i < slots; i++)
            text.Append($"uniform sampler2D slot{i};\n");
        text.Append("void main()\n{\n    vec4 texel;\n");
        // The last slot goes untested and closes the else chain: with three slots, 0 and 1 are
        // compared and the rest reads slot2.
        for (int i = 0; i < slots; i++)
            text.Append(i < slots - 1 ? $"    if (slot == {i}u) texel = texture(slot{i}, uv); else\n" : $"    texel = texture(slot{i}, uv);\n");
        return text.Append("    pixel = texel * color;\n}\n").ToString();
    }

    static uint Link(string vertex, string fragment)
    {
        var gl = Graphics.Gl;
        uint made = gl.CreateProgram(), first = Compile(ShaderType.VertexShader, vertex), second = Compile(ShaderType.FragmentShader, fragment);
        gl.AttachShader(made, first);
        gl.AttachShader(made, second);
        gl.LinkProgram(made);
        if (gl.GetProgram(made, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException(gl.GetProgramInfoLog(made));
        // Attached shaders are only marked here; OpenGL frees them once the program lets go of
        // them.
        gl.DeleteShader(first);
        gl.DeleteShader(second);
        return made;
    }

    static uint Compile(ShaderType type, string text)
    {
        var gl = Graphics.Gl;
        uint stage = gl.CreateShader(type);
        gl.ShaderSource(stage, text);
        gl.CompileShader(stage);
        return gl.GetShader(stage, ShaderParameterName.CompileStatus) != 0 ? stage : throw new InvalidOperationException(gl.GetShaderInfoLog(stage));
    }
}

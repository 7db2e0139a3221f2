/*
 * Turns the parsed source into linked GL programs and answers questions about its declared values
 * and textures. Prepare registers the declarations and compiles a first variant, so that a broken
 * shader is found at loading. Later VariantFor picks a variant by its switch values, and ProgramOf
 * compiles it when a pass is first asked for. Texture units follow the order of the property
 * pictures, which UnitOf, StandardTexture and Connect must count alike.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

partial class Shader
{
    static string? common;

    readonly ShaderSource source;
    /// <summary>
    /// Numbers of properties only, values and pictures alike; globals are left out, so Declares is
    /// false for them.
    /// </summary>
    readonly HashSet<int> declared = [];
    readonly List<ShaderVariant> variants = [];

    internal int Queue => source.Queue;
    internal bool Fades => source.Fades;
    internal List<ShaderSource.Value> Values => source.Values;
    internal List<ShaderSource.Picture> Pictures => source.Pictures;
    internal int PassCount => source.PassCount;

    /// <summary>How many textures its materials bring along.</summary>
    internal int TextureCount { get; private set; }

    /// <summary>The programs for a look with these values: the draw's own needs, then the properties.</summary>
    internal ShaderVariant VariantFor(ReadOnlySpan<Vector4> values)
    {
        // Room for the worst case: values[0] gives two numbers and each further value at most one.
        // Three declared values make four entries and up to five numbers.
        Span<float> switches = stackalloc float[values.Length + 1];
        int count = 0;
        if (Graphics.IsSoftware)
        {
            (switches[0], switches[1]) = (values[0].X, values[0].W);
            count = 2;
            for (int i = 1; i < values.Length; i++)
            {
                // values[0] holds the draw's own needs, so declared value i - 1 stands at
                // values[i].
                var value = source.Values[i - 1];
                if (value.IsSwitch)
                    switches[count++] = value.IsProperty ? values[i].X : GlobalValues.IsOn(value.Id) ? 1 : 0;
            }
        }
        // Without software rendering the key stays empty: all draws share one variant, and its
        // switches are read as uniforms.
        switches = switches[..count];
        foreach (var made in variants)
        {
            if (switches.SequenceEqual(made.Switches))
                return made;
        }
        var variant = new ShaderVariant(switches.ToArray());
        variants.Add(variant);
        return variant;
    }

    /// <summary>The program of a pass; 0 when it cannot be had any more.</summary>
    internal uint ProgramOf(int pass, ShaderVariant variant)
    {
        if (!variant.IsMade)
            Compile(variant);
        // A variant that failed to compile keeps an empty array, so every pass gives 0.
        return pass < variant.Programs.Length ? variant.Programs[pass] : 0;
    }

    internal bool CoversScreen(int pass) => pass < PassCount && source.CoversScreen(pass);

    /// <summary>The unit of a material's texture; 0 when the shader has none of the name.</summary>
    internal int UnitOf(ValueId id)
    {
        int unit = 0;
        foreach (var picture in source.Pictures)
        {
            if (picture.Id == id)
                return unit;
            // Globals take no number here, since Connect gives them units from GlobalTextures.
            unit += picture.IsProperty ? 1 : 0;
        }
        return 0;
    }

    /// <summary>What stands in for a missing texture of a material.</summary>
    internal Texture StandardTexture(int index)
    {
        foreach (var picture in source.Pictures)
        {
            // The index falls at properties only. With property A, global B and property C, index
            // 1 gives C.
            if (picture.IsProperty && index-- == 0)
                return picture.Standard switch { "black" => Texture.Black, "grey" => Texture.Grey, _ => Texture.White };
        }
        return Texture.White;
    }

    /// <summary>What the shader uses unless something sets the value.</summary>
    internal Vector4 StandardOf(ValueId id, Vector4 otherwise)
    {
        foreach (var value in source.Values)
        {
            if (value.Id == id)
                return value.Standard;
        }
        return otherwise;
    }

    bool Prepare()
    {
        foreach (var value in source.Values)
        {
            // Properties ask for a slot too, as they can fall back to the global values.
            int slot = GlobalValues.SlotOf(value.Id, value.Length);
            if (value.IsProperty)
                declared.Add(value.Id.Number);
            else
                GlobalValues.SetStandard(slot, value.Standard);
        }
        foreach (var picture in source.Pictures)
        {
            if (!picture.IsProperty)
                continue;
            declared.Add(picture.Id.Number);
            TextureCount++;
        }
        // Comes after the loop because global switches are read from the standards set there.
        // False makes Make return null, which Find remembers.
        return !Graphics.IsReady || Compile(VariantFor([-Vector4.UnitX, .. source.Values.Select(value => value.Standard)]));
    }

    bool Compile(ShaderVariant variant)
    {
        common ??= ReadFile("Common.glsl")!;
        var programs = new uint[source.PassCount];
        for (int pass = 0; pass < programs.Length; pass++)
        {
            programs[pass] = Link(pass, variant, out string problem);
            if (programs[pass] != 0)
                continue;
            Log.Error($"[Shader] {Name}, pase {pass}: {problem.ReplaceLineEndings(" ").Trim()}");
            // One bad pass gives up the whole variant.
            variant.Keep([]);
            return false;
        }
        variant.Keep(programs);
        return true;
    }

    uint Link(int pass, ShaderVariant variant, out string problem)
    {
        var gl = Graphics.Gl;
        uint program = gl.CreateProgram();
        uint vertex = CompileStage(ShaderType.VertexShader, pass, variant, out problem);
        // Skipped after a bad vertex stage, so that its message in problem isn't overwritten.
        uint fragment = vertex == 0 ? 0 : CompileStage(ShaderType.FragmentShader, pass, variant, out problem);
        if (fragment != 0)
        {
            gl.AttachShader(program, vertex);
            gl.AttachShader(program, fragment);
            gl.LinkProgram(program);
            // An empty log becomes "?", because an empty problem means success below.
            if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
                problem = gl.GetProgramInfoLog(program) is { Length: > 0 } text ? text : "?";
        }
        // GL ignores 0 here, and attached stages live on until their program is deleted.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (problem.Length > 0)
        {
            gl.DeleteProgram(program);
            return 0;
        }
        Connect(program);
        return program;
    }

    uint CompileStage(ShaderType type, int pass, ShaderVariant variant, out string problem)
    {
        var gl = Graphics.Gl;
        uint stage = gl.CreateShader(type);
        gl.ShaderSource(stage, source.TextOf(pass, type == ShaderType.VertexShader, common!, variant.Switches));
        gl.CompileShader(stage);
        problem = "";
        if (gl.GetShader(stage, ShaderParameterName.CompileStatus) != 0)
            return stage;
        problem = gl.GetShaderInfoLog(stage) is { Length: > 0 } text ? text : "?";
        gl.DeleteShader(stage);
        return 0;
    }

    void Connect(uint program)
    {
        var gl = Graphics.Gl;
        Connect("View", Graphics.VIEW_BLOCK);
        Connect("Values", Graphics.VALUES_BLOCK);
        Connect("Globals", Graphics.GLOBALS_BLOCK);

        // Uniform1 sets the program in use, so this must come first. Names the program lacks give
        // location -1, which GL ignores.
        Graphics.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "bones"), Graphics.BONES_UNIT);
        gl.Uniform1(gl.GetUniformLocation(program, "shadowPicture"), Graphics.SHADOW_UNIT);
        int unit = 0;
        foreach (var picture in source.Pictures)
            gl.Uniform1(gl.GetUniformLocation(program, picture.Id.Name), picture.IsProperty ? unit++ : GlobalTextures.UnitOf(picture.Id));

        void Connect(string block, uint place)
        {
            uint index = gl.GetUniformBlockIndex(program, block);
            // GL answers with the highest uint when the program doesn't use the block; binding
            // that index would be an error.
            if (index != uint.MaxValue)
                gl.UniformBlockBinding(program, index, place);
        }
    }
}

using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

partial class Shader
{
    static string? common;

    readonly ShaderSource source;
    readonly HashSet<int> declared = [];
    uint[] programs = [];
    int context = -1;

    internal int Queue => source.Queue;
    internal List<ShaderSource.Value> Values => source.Values;
    internal List<ShaderSource.Picture> Pictures => source.Pictures;
    internal int PassCount => source.PassCount;

    /// <summary>How many textures its materials bring along.</summary>
    internal int TextureCount { get; private set; }

    /// <summary>The program of a pass; 0 when it cannot be had any more.</summary>
    internal uint ProgramOf(int pass)
    {
        if (context != Graphics.ContextNumber)
            Compile();
        return pass < programs.Length ? programs[pass] : 0;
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
            unit += picture.IsProperty ? 1 : 0;
        }
        return 0;
    }

    /// <summary>What stands in for a missing texture of a material.</summary>
    internal Texture StandardTexture(int index)
    {
        foreach (var picture in source.Pictures)
        {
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
        return !Graphics.IsReady || Compile();
    }

    bool Compile()
    {
        context = Graphics.ContextNumber;
        common ??= ReadFile("Common.glsl")!;
        programs = new uint[source.PassCount];
        for (int pass = 0; pass < programs.Length; pass++)
        {
            programs[pass] = Link(pass, out string problem);
            if (programs[pass] != 0)
                continue;
            Log.Error($"[Shader] {Name}, pase {pass}: {problem.ReplaceLineEndings(" ").Trim()}");
            programs = [];
            return false;
        }
        return true;
    }

    uint Link(int pass, out string problem)
    {
        var gl = Graphics.Gl;
        uint program = gl.CreateProgram();
        uint vertex = CompileStage(ShaderType.VertexShader, pass, out problem);
        uint fragment = vertex == 0 ? 0 : CompileStage(ShaderType.FragmentShader, pass, out problem);
        if (fragment != 0)
        {
            gl.AttachShader(program, vertex);
            gl.AttachShader(program, fragment);
            gl.LinkProgram(program);
            if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
                problem = gl.GetProgramInfoLog(program) is { Length: > 0 } text ? text : "?";
        }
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

    uint CompileStage(ShaderType type, int pass, out string problem)
    {
        var gl = Graphics.Gl;
        uint stage = gl.CreateShader(type);
        gl.ShaderSource(stage, source.TextOf(pass, type == ShaderType.VertexShader, common!));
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

        Graphics.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "bones"), Graphics.BONES_UNIT);
        int unit = 0;
        foreach (var picture in source.Pictures)
            gl.Uniform1(gl.GetUniformLocation(program, picture.Id.Name), picture.IsProperty ? unit++ : GlobalTextures.UnitOf(picture.Id));

        void Connect(string block, uint place)
        {
            uint index = gl.GetUniformBlockIndex(program, block);
            if (index != uint.MaxValue)
                gl.UniformBlockBinding(program, index, place);
        }
    }
}

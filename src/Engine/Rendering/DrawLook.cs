using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>
/// How a material, with a renderer's own values before it, is drawn: everything is looked up once, and again only after
/// one of them changed.
/// </summary>
sealed class DrawLook(Material material, ShaderValues? own = null, ShaderValues? ownOfPart = null)
{
    // What a draw needs besides the properties; Common.glsl knows the meaning.
    const float SOLID = 0, COVERS = 1, ADDS = 2, ADDS_BY_ALPHA = 3;

    Shader? shader;
    ShaderVariant? variant;
    int materialVersion = -1, ownVersion, partVersion, textureVersion, sentGeneration, sentGlobals, sentFrame = -1, sentAt;
    Vector4[] values = [];
    // Which of them nothing sets here: they follow the global ones.
    readonly List<(int Index, int Slot, Vector4 Standard)> inherited = [];
    Texture?[] textures = [];
    (int Source, int Target) blend;
    int cull;
    bool writesDepth;

    internal Material Material => material;

    /// <summary>False when it cannot be drawn: destroyed, or without a shader.</summary>
    internal bool IsDrawn { get; private set; }

    internal DrawStage Stage { get; private set; }
    internal int Queue { get; private set; }

    /// <summary>Looks at the material again if anything changed.</summary>
    internal void Refresh()
    {
        bool wasDrawn = IsDrawn;
        IsDrawn = material.Alive() && material.Shader is not null;
        if (!IsDrawn || wasDrawn && IsUpToDate())
            return;

        shader = material.Shader!;
        materialVersion = material.Values.Version;
        ownVersion = own?.Version ?? 0;
        partVersion = ownOfPart?.Version ?? 0;
        textureVersion = ShaderValues.Global.TextureVersion;
        sentFrame = -1;

        blend = ((int)ValueOf(Material.SOURCE_BLEND, Blend.ONE), (int)ValueOf(Material.TARGET_BLEND, Blend.ZERO));
        cull = (int)ValueOf(Material.CULL, 2);
        writesDepth = ValueOf(Material.WRITES_DEPTH, 1) != 0;
        FindValues(shader);
        FindTextures(shader);
        Queue = material.Queue;
        Stage = StageOf(blend, Queue);
    }

    /// <summary>Sets everything for drawing but the mesh. To be called after <see cref="Write"/> and <see cref="FrameStream.Send"/>.</summary>
    internal void Bind(int pass, bool mirrored)
    {
        Graphics.UseProgram(shader!.ProgramOf(pass, variant!));
        Graphics.BindUniforms(Graphics.VALUES_BLOCK, FrameStream.BufferId, sentAt, values.Length * 16);
        for (int i = 0; i < textures.Length; i++)
            (textures[i].Alive() ? textures[i]! : shader.StandardTexture(i)).Bind(i);

        Graphics.SetCull(cull, mirrored);
        Graphics.SetDepth(true, writesDepth);
        if (blend == (Blend.ONE, Blend.ZERO))
            Graphics.NoBlend();
        else if (blend.Source == Blend.DARKER)
            Graphics.SetBlend(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One, takesDarker: true);
        else if (blend.Source == Blend.ZERO)
            Graphics.SetBlend(BlendingFactor.Zero, FactorOf(blend.Target), BlendingFactor.Zero, BlendingFactor.One);
        else if (blend == (Blend.SOURCE_ALPHA, Blend.ONE))
            Graphics.SetBlend(BlendingFactor.One, BlendingFactor.One, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha); // multiplied by the shader
        else
            Graphics.SetBlend(FactorOf(blend.Source), FactorOf(blend.Target), BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Draws a pass that covers the picture.</summary>
    internal void DrawScreen(int pass, Texture? source = null)
    {
        if (!shader!.CoversScreen(pass))
            return;
        Bind(pass, mirrored: false);
        Graphics.SetCull(0);
        if (source is not null)
        {
            Graphics.SetDepth(false, false);
            source.Bind(shader.UnitOf(Material.MAIN_TEXTURE));
        }
        Graphics.BindVertexArray(FrameStream.VertexArray);
        Graphics.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        RenderCounts.Draws++;
    }

    /// <summary>Writes the values for the shader into the stream, once a frame.</summary>
    internal void Write()
    {
        if (sentFrame == FrameStream.Frame && sentGeneration == FrameStream.Generation && sentGlobals == GlobalValues.Version)
            return;
        foreach (var (index, slot, standard) in inherited)
            values[index] = GlobalValues.TryGet(slot, out var value) ? value : standard;
        variant = shader!.VariantFor(values);
        FrameStream.Reserve<Vector4>(values.Length, Graphics.UniformAlignment, out sentAt).Take(values);
        (sentFrame, sentGeneration, sentGlobals) = (FrameStream.Frame, FrameStream.Generation, GlobalValues.Version);
    }

    bool IsUpToDate() =>
        shader == material.Shader && Queue == material.Queue && materialVersion == material.Values.Version &&
        ownVersion == (own?.Version ?? 0) && partVersion == (ownOfPart?.Version ?? 0) && textureVersion == ShaderValues.Global.TextureVersion;

    void FindValues(Shader shader)
    {
        if (values.Length != shader.Values.Count + 1)
            values = new Vector4[shader.Values.Count + 1];

        float alpha = blend switch
        {
            (Blend.ONE, Blend.ZERO) => SOLID,
            (Blend.SOURCE_ALPHA, Blend.ONE) => ADDS_BY_ALPHA,
            (_, Blend.ONE) or (Blend.ONE, Blend.ONE_MINUS_SOURCE_COLOR) => ADDS,
            _ => COVERS,
        };
        var fog = blend switch
        {
            (_, Blend.ONE) or (_, Blend.ONE_MINUS_SOURCE_COLOR) => Vector3.Zero,
            (Blend.ZERO, Blend.SOURCE_COLOR) => Vector3.One,
            _ => -Vector3.One,
        };
        values[0] = new(fog, alpha);
        inherited.Clear();
        for (int i = 0; i < shader.Values.Count; i++)
        {
            var declared = shader.Values[i];
            if (!declared.IsProperty)
                continue;
            if (TryFind(declared.Id, out values[i + 1]))
                continue;
            values[i + 1] = declared.Standard;
            if (!declared.IsSwitch)
                inherited.Add((i + 1, GlobalValues.SlotOf(declared.Id, declared.Length), declared.Standard));
        }
    }

    void FindTextures(Shader shader)
    {
        if (textures.Length != shader.TextureCount)
            textures = new Texture?[shader.TextureCount];
        int unit = 0;
        foreach (var picture in shader.Pictures)
        {
            if (picture.IsProperty)
                textures[unit++] = ownOfPart?.GetTexture(picture.Id) ?? own?.GetTexture(picture.Id) ?? material.Values.GetTexture(picture.Id) ?? ShaderValues.Global.GetTexture(picture.Id);
        }
    }

    bool TryFind(ValueId id, out Vector4 value)
    {
        value = default;
        return ownOfPart is not null && ownOfPart.TryGet(id, out value) || own is not null && own.TryGet(id, out value) || material.Values.TryGet(id, out value);
    }

    float ValueOf(ValueId id, float otherwise) =>
        TryFind(id, out var value) ? value.X : shader!.StandardOf(id, new(otherwise)).X;

    static DrawStage StageOf((int Source, int Target) blend, int queue)
    {
        if (queue <= Material.LAST_SOLID_QUEUE)
            return blend == (Blend.ONE, Blend.ZERO) ? DrawStage.Solid : DrawStage.Layered;
        return blend.Target is Blend.ONE or Blend.ONE_MINUS_SOURCE_COLOR || blend.Source == Blend.ZERO ? DrawStage.Unsorted : DrawStage.Sorted;
    }

    static BlendingFactor FactorOf(int factor) => factor switch
    {
        Blend.ZERO => BlendingFactor.Zero,
        Blend.SOURCE_COLOR => BlendingFactor.SrcColor,
        Blend.SOURCE_ALPHA => BlendingFactor.SrcAlpha,
        Blend.ONE_MINUS_SOURCE_COLOR => BlendingFactor.OneMinusSrcColor,
        Blend.ONE_MINUS_SOURCE_ALPHA => BlendingFactor.OneMinusSrcAlpha,
        _ => BlendingFactor.One,
    };
}

/// <summary>How the copies of a look are ordered within their queue.</summary>
enum DrawStage
{
    /// <summary>Not blended: any order, so all copies of a mesh together.</summary>
    Solid,
    /// <summary>Blended layers on the ground: in the order of creation.</summary>
    Layered,
    /// <summary>Blended by alpha: from far to near.</summary>
    Sorted,
    /// <summary>Only adds or multiplies: after the sorted ones, all copies of a mesh together.</summary>
    Unsorted,
}

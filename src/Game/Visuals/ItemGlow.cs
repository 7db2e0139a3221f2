using System.Diagnostics.CodeAnalysis;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// How items shine. A look draws a model's meshes once more, as layers beside them that move along and have materials of their own.
/// </summary>
static partial class ItemGlow
{
    /// <summary>Begins the name of every layer. Layers never get layers.</summary>
    const string LAYER = "Glow_";
    const int MODE_IN_ALPHA = -1;

    public static readonly ValueId ALPHA_TEST = "_AlphaTest", MODE = "_Mode", UV_SCROLL = "_UVScroll";

    static readonly Dictionary<(int Mesh, int SubMesh), Mesh> subOnly = [];
    static Texture? chrome, shiny, chrome2;
    static Material? layerMat;

    static Shader? ChromeShader => Shader.Find("RynMobile/Chrome");

    /// <summary>Adds one layer for each mode to every mesh of the model.</summary>
    public static void Apply(SceneObject? piece, int[] modes, Color colour)
    {
        foreach (var renderer in BaseMeshes(piece))
        {
            if (!ApplySmr(renderer, modes, colour))
                return;
        }
    }

    public static bool ApplySmr(SkinnedRenderer renderer, int[] modes, Color colour)
    {
        if (LayerMaterial() is not { } material)
            return false;
        foreach (int mode in modes)
        {
            var layer = Copy(renderer, $"{LAYER}{mode}", Filled(renderer, material));
            (layer.OwnValues = new()).Set(Material.COLOR, colour.WithAlpha(mode));
        }
        return true;
    }

    /// <summary>One layer over some parts of a creature's body only; null when it has fewer.</summary>
    public static SkinnedRenderer? Cover(SceneObject creature, int mode, Color colour, params ReadOnlySpan<int> parts) =>
        LayerMaterial() is { } material ? Cover(creature, material, colour.WithAlpha(mode), parts) : null;

    public static SkinnedRenderer? Cover(SceneObject creature, Material material, Color colour, params ReadOnlySpan<int> parts)
    {
        if (BaseMeshes(creature) is not [{ Mesh: { } mesh } body, ..])
            return null;
        var materials = new Material?[mesh.SubMeshCount];
        foreach (int part in parts)
        {
            if (part >= materials.Length)
                return null;
            materials[part] = material;
        }
        var layer = CopyNoShadow(body, LAYER + "Boss", materials);
        (layer.OwnValues = new()).Set(Material.COLOR, colour);
        return layer;
    }

    /// <summary>
    /// One material for the modes 0 to 3 in all colours; null without its shader. Each layer's own colour tells its mode as alpha,
    /// so that a crowd's layers on one mesh are drawn together.
    /// </summary>
    static Material? LayerMaterial()
    {
        if (layerMat.Alive())
            return layerMat;
        layerMat = ChromeMaterial(MODE_IN_ALPHA, TexForMode(0), Color.White);
        layerMat?.Set("_ShinyTex", TexForMode(1));
        layerMat?.Set("_Chrome2Tex", TexForMode(2));
        return layerMat;
    }

    public static SkinnedRenderer Copy(SkinnedRenderer renderer, string name, Material?[] materials)
    {
        var layer = new SceneObject(name, renderer.Owner.Parent) { Layer = renderer.Owner.Layer }.Add<SkinnedRenderer>();
        (layer.Mesh, layer.Bones, layer.Materials) = (renderer.Mesh, renderer.Bones, materials);
        return layer;
    }

    public static SkinnedRenderer CopyNoShadow(SkinnedRenderer renderer, string name, Material?[] materials)
    {
        var layer = Copy(renderer, name, materials);
        layer.CastsShadows = false;
        return layer;
    }

    public static Texture? TexForMode(int mode) => mode switch
    {
        1 => shiny ??= Clamped(EffectTex("Shiny01.jpg")),
        2 or 3 => Chrome2Tex,
        _ => chrome ??= EffectTex("Chrome01.jpg"),
    };

    public static Texture? Chrome2Tex
    {
        get
        {
            if (chrome2 is null && Clamped(EffectTex("Chrome02.jpg")) is { } texture)
            {
                texture.Filter = TextureFilter.Point;
                chrome2 = texture;
            }
            return chrome2;
        }
    }

    public static Texture? EffectTex(string file) =>
        RynTextures.LoadTexture(file, ClientConfig.AssetsRoot, Path.Combine(ClientConfig.AssetsRoot, "Effect")).Texture;

    /// <summary>One sub-mesh of a mesh, as a mesh that all share.</summary>
    public static Mesh SubOnly(Mesh source, int subMesh)
    {
        if (subOnly.TryGetValue((source.Id, subMesh), out var known) && known.Alive())
            return known;
        var mesh = new Mesh
        {
            Name = $"{source.Name}_s{subMesh}",
            Vertices = source.Vertices,
            Normals = source.Normals,
            Uv = source.Uv,
            BoneIndices = source.BoneIndices,
            BindPoses = source.BindPoses,
        };
        mesh.SetTriangles(source.GetTriangles(subMesh));
        mesh.Bounds = source.Bounds;
        return subOnly[(source.Id, subMesh)] = mesh;
    }

    /// <summary>Not a layer of ours.</summary>
    public static bool IsBase(Renderer renderer) => !renderer.Name.StartsWith(LAYER, StringComparison.Ordinal);

    public static bool IsAdditive([NotNullWhen(true)] Material? material) =>
        material is not null && material.Has(Material.TARGET_BLEND) && material.Values.GetFloat(Material.TARGET_BLEND) == Blend.ONE;

    /// <summary>Has holes, and is not added to the picture.</summary>
    public static bool IsCutout([NotNullWhen(true)] Material? material) =>
        material is not null && material.Values.GetFloat(ALPHA_TEST) > 0.5f && !IsAdditive(material);

    /// <summary>Belongs to whoever wears the item.</summary>
    public static bool IsSkin(Material? material) => material is not null && material.Name.StartsWith("skin", StringComparison.OrdinalIgnoreCase);

    /// <summary>Never shines: a face keeps its drawing, and the opening of a hood its darkness.</summary>
    static bool IsDull(Material? material) => IsSkin(material) || material is not null && material.Name.StartsWith("hollow", StringComparison.OrdinalIgnoreCase);

    /// <summary>An item that nobody wears has no face.</summary>
    public static void HideSkin(SceneObject item)
    {
        foreach (var renderer in BaseMeshes(item))
        {
            if (!renderer.Materials.All(IsSkin))
                renderer.Materials = Array.ConvertAll(renderer.Materials, material => IsSkin(material) ? null : material);
        }
    }

    public static void Reset()
    {
        ForgetMaterials();
        dyn.Clear();
        dynList.Clear();
        prMap.Clear();
        prList.Clear();
        luckAuras.Clear();
        dynNext = 0;
    }

    static void ForgetMaterials()
    {
        subOnly.Clear();
        excMats.Clear();
        passMats.Clear();
        cardMats.Clear();
        auraMats.Clear();
        chrome = shiny = chrome2 = null;
        layerMat = excBlack = ancBlue = ancGold = bab2Chrome = bab2Black = bab2None = hiddenMat = blackMat = pcChrome = pcMetal = pcNone = null;
    }

    public static Material? ChromeMaterial(int mode, Texture? texture, Color colour)
    {
        if (ChromeShader is not { } shader)
            return null;
        var material = new Material(shader) { MainTexture = texture, Color = colour };
        material.Set(MODE, mode);
        return material;
    }

    static Texture? Clamped(Texture? texture)
    {
        texture?.Wrap = TextureWrap.Clamp;
        return texture;
    }

    /// <summary>The same material for every sub-mesh of the item itself.</summary>
    static Material?[] Filled(SkinnedRenderer renderer, Material material)
    {
        var materials = new Material?[renderer.Mesh?.SubMeshCount ?? 1];
        for (int i = 0; i < materials.Length; i++)
            materials[i] = renderer.GetMaterial(i) is { } own && !IsDull(own) ? material : null;
        return materials;
    }

    static List<SkinnedRenderer> BaseMeshes(SceneObject? piece)
    {
        var renderers = new List<SkinnedRenderer>();
        piece?.GetAllBelow(renderers, includeInactive: true);
        renderers.RemoveAll(renderer => !IsBase(renderer));
        return renderers;
    }

    /// <summary>Everything that ground light tints: neither layers nor shining materials.</summary>
    public static List<Renderer> BaseRenderers(SceneObject? piece)
    {
        var renderers = new List<Renderer>();
        piece?.GetAllBelow(renderers, includeInactive: true);
        renderers.RemoveAll(renderer => !IsBase(renderer) || RynLighting.IsGlow(renderer));
        return renderers;
    }
}

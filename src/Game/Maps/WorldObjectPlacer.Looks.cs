/*
 * Prepares the materials of placed models. ConfigureBlendFx changes a template by map and type: it
 * may lay chrome under it, then applies the matching rows of the flow table. TwoSidedTemplate
 * opens its materials to both sides, while SetBlendPhase works on a single instance through the
 * renderer's own values. Nearly all of it goes through RenderersOf, which hands out one shared
 * list. KeepColor writes a fixed colour to its renderer.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Which objects shine, scroll, wave or show both sides.
partial class WorldObjectPlacer
{
    /// <summary>
    /// Added takes materials whose target blend is ONE, Marked those whose name ends in "#S", and
    /// the slots go by position in the first renderer.
    /// </summary>
    enum Choice { Added, Marked, Slot0, Slot1 }

    readonly record struct Flow(int[] Maps, int[] Types, Choice Choice, float ScrollX, float ScrollY, int Wave);

    /// <summary>
    /// A row applies when both its map and its type match. No pair of map and type stands in two
    /// rows; if one did, the later row would overwrite the scroll and wave of materials that both
    /// choose.
    /// </summary>
    static readonly Flow[] flows =
    [
        // maps   types         materials     scroll          wave
        new([1],      [22, 23, 24], Choice.Slot1,  0,     -1,      0),
        new([4],      [19, 20],     Choice.Added,  -1,     0,      0),
        new([8],      [2],          Choice.Added,  -1,     0,      0),
        new([8],      [4],          Choice.Added,  0,     -0.1f,   1),
        new([8],      [7],          Choice.Added,  0,      0,      1),
        new([30],     [81],         Choice.Added,  0,      0.2f,   0),
        new([30],     [83],         Choice.Added,  0,     -0.4f,   0),
        new([33],     [25, 28],     Choice.Marked, 0,     -0.375f, 0),
        new([33],     [65, 66],     Choice.Slot0,  -0.05f, 0,      0),
        new([33],     [77, 78],     Choice.Slot0,  0.2f,   0,      0),
        new([37],     [46, 102],    Choice.Added,  0,      0,      1),
        new([37],     [76],         Choice.Slot0,  -0.01f, 0,      0),
        new([37],     [77],         Choice.Added,  0,     -0.2f,   0),
        new([37],     [96],         Choice.Slot0,  0,     -0.05f,  0),
        new([51],     [2, 53, 55],  Choice.Marked, 0,      0.375f, 0),
        new([51],     [56],         Choice.Added,  0,      0,      1),
        new([51],     [89],         Choice.Marked, 0,      0.125f, 0),
        new([57, 58], [22],         Choice.Added,  0,      0,      1),
    ];

    /// <summary>
    /// Refilled by each call of RenderersOf. Calling that again inside a loop over its result
    /// changes the list under the loop, which then throws.
    /// </summary>
    static readonly List<Renderer> renderers = [];

    /// <summary>Where thin walls are seen from both sides; the first dungeon unless the configuration says otherwise.</summary>
    public static bool IsTwoSidedMap(int map) => Section.Of("gfx").Part("hd").Numbers("twoSidedMaps", MapNumbers.DUNGEON).Contains(map);

    /// <summary>
    /// Sets the value on the materials themselves, not on copies, so whatever shares them changes
    /// too.
    /// </summary>
    static void TwoSidedTemplate(SceneObject template)
    {
        foreach (var renderer in RenderersOf(template))
        {
            foreach (var material in renderer.Materials)
                material?.Set(Material.CULL, 0);
        }
    }

    /// <summary>
    /// Kept per renderer, so instances that share a material can each have a phase of their own.
    /// </summary>
    static void SetBlendPhase(SceneObject instance, float milliseconds)
    {
        foreach (var renderer in RenderersOf(instance))
            (renderer.OwnValues ??= new()).Set("_BlendPhase", milliseconds);
    }

    static void ConfigureBlendFx(SceneObject template, int map, int type)
    {
        if (map == MapNumbers.TOWER && type is 3 or 4 or 19 or 20)
            ChromeUnderlay(template);
        foreach (var flow in flows)
        {
            if (flow.Maps.Contains(map) && flow.Types.Contains(type))
                Apply(flow, template);
        }
    }

    static void Apply(in Flow flow, SceneObject template)
    {
        // Slot numbers count only in the first renderer, so the loop ends after it, even if
        // nothing there was chosen.
        bool onlyFirst = flow.Choice is Choice.Slot0 or Choice.Slot1;
        foreach (var renderer in RenderersOf(template))
        {
            var materials = renderer.Materials;
            for (int i = 0; i < materials.Length; i++)
            {
                if (materials[i] is not { } material || !material.Has(Material.TARGET_BLEND) || !IsChosen(flow.Choice, material, i))
                    continue;
                // A copy, so that other models with the same material do not start to scroll.
                var own = new Material(material);
                own.Set("_BlendWave", flow.Wave);
                own.Set("_UVScroll", new Vector4(flow.ScrollX, flow.ScrollY, 0, 0));
                materials[i] = own;
            }
            renderer.Materials = materials;
            if (onlyFirst)
                return;
        }
    }

    static bool IsChosen(Choice choice, Material material, int index) => choice switch
    {
        Choice.Added => material.Values.GetFloat(Material.TARGET_BLEND) == Blend.ONE,
        Choice.Marked => material.Name.EndsWith("#S", StringComparison.Ordinal),
        Choice.Slot0 => index == 0,
        _ => index == 1,
    };

    /// <summary>Below the parts with holes lies the same shape again in red chrome.</summary>
    static void ChromeUnderlay(SceneObject template)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        // Looked for before anything is changed: without the picture the model stays as it was.
        if (RynTextures.LoadTexture("Chrome01.jpg", root, Path.Combine(root, "Effect")).Texture is not { } chrome)
        {
            Log.Warning("[WorldObjectPlacer] falta Effect/Chrome01.jpg");
            return;
        }
        foreach (var renderer in RenderersOf(template))
        {
            if (renderer is not SkinnedRenderer { Mesh: { } mesh } skinned)
                continue;
            List<int> triangles = [];
            var materials = skinned.Materials;
            // Materials and submeshes can differ in number; only pairs are looked at.
            for (int i = 0; i < Math.Min(materials.Length, mesh.SubMeshCount); i++)
            {
                if (materials[i] is not { } material || material.Values.GetFloat("_AlphaTest") < 0.5f)
                    continue;
                triangles.AddRange(mesh.GetTriangles(i));
                // One step after the chrome at 2450, and blended, so that the red layer is already
                // there to show through the holes.
                materials[i] = new Material(material) { Queue = 2451 };
                materials[i]!.Set(Material.SOURCE_BLEND, Blend.SOURCE_ALPHA);
                materials[i]!.Set(Material.TARGET_BLEND, Blend.ONE_MINUS_SOURCE_ALPHA);
            }
            if (triangles.Count == 0)
                continue;
            skinned.Materials = materials;
            AddChrome(skinned, mesh, [.. triangles], chrome);
        }
    }

    static void AddChrome(SkinnedRenderer source, Mesh mesh, int[] triangles, Texture chrome)
    {
        var red = new Color(1, 0.2f, 0.1f);
        // Takes all vertices with their bone data, since the triangles keep their old indices.
        // With the bones of the source it follows the same pose.
        var copy = new Mesh
        {
            Name = mesh.Name + "_cromo", Vertices = mesh.Vertices, Normals = mesh.Normals, Uv = mesh.Uv,
            BoneIndices = mesh.BoneIndices, BindPoses = mesh.BindPoses, Bounds = mesh.Bounds,
        };
        copy.SetTriangles(triangles);
        var material = RynTextures.Create(chrome, RynTextures.Blending.Opaque);
        material.Set(Material.COLOR, red);
        material.Set(Material.CULL, 0);
        material.Queue = 2450;

        var layer = new SceneObject(source.Owner.Name + "_cromo", source.Owner.Parent);
        var renderer = layer.Add<SkinnedRenderer>();
        (renderer.Mesh, renderer.Bones, renderer.Material) = (copy, source.Bones, material);
        // Comes after the renderer, because KeepColor looks for one on its own object and does
        // nothing without it.
        layer.Add<KeepColor>().Color = red;
    }

    static List<Renderer> RenderersOf(SceneObject model)
    {
        renderers.Clear();
        model.GetAllBelow(renderers, includeInactive: true);
        return renderers;
    }
}

/// <summary>A colour that the light of the ground must not change.</summary>
sealed class KeepColor : Component
{
    /// <summary>
    /// Setting it does not reach the renderer by itself; that takes a run of Apply, which enabling
    /// and setting up also do.
    /// </summary>
    public Color Color { get; set; } = Color.White;

    public void Apply()
    {
        if (Owner.Get<Renderer>() is { } renderer)
            (renderer.OwnValues ??= new()).Set(Material.COLOR, Color);
    }

    protected override void OnEnable() => Apply();
    protected override void OnSetUp() => Apply();
}

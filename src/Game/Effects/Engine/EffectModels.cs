using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Models of the asset tree as effects use them, by their folder and name: "Skill/Fire01".</summary>
static class EffectModels
{
    const double LOOK_AGAIN_SECONDS = 5;
    const string LAYER = "Glow_";

    enum Look { Light, Dark, Clear, Depth }

    static readonly Dictionary<string, double> missing = [];
    static readonly Dictionary<(Material From, Look Look), Material> looks = [];
    static readonly List<Renderer> renderers = [];

    /// <summary>A new copy, or null without its file. Shines is the source mesh that adds its light, -1 for none, -2 for all.</summary>
    public static SceneObject? Load(string model, int shines = SmdModelLoader.NONE)
    {
        if (missing.TryGetValue(model, out double nextLook) && Clock.Unscaled < nextLook)
            return null;
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        // The configuration names some of them.
        if (AssetPaths.Find(root, model + ".smd") is { } path)
            return SmdModelLoader.Load(path, root, shines);
        if (!missing.ContainsKey(model))
            Log.Warning($"[Efectos] falta {model}.smd");
        missing[model] = Clock.Unscaled + LOOK_AGAIN_SECONDS;
        return null;
    }

    /// <summary>Plays the clip that belongs to a model, from its first frame on; many have none.</summary>
    public static SmdAnimator? Play(SceneObject thing, string model, float speed, bool loops, int number = 1)
    {
        int name = model.LastIndexOf('/') + 1;
        string clip = $"{model[..name]}anims/{model[name..]}_{number}.smd";
        if (AssetPaths.Find(Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, clip)) is null)
            return null;
        var animator = thing.GetOrAdd<SmdAnimator>();
        animator.AddClip("fx", clip, speed, loops);
        animator.SampleNow("fx", 0);
        return animator;
    }

    public static void Place(SceneObject thing, GamePoint place, Angles angles, float scale)
    {
        thing.LocalPosition = place.ToEngine();
        thing.LocalRotation = angles.ToEngine() * Upright;
        thing.LocalScale = new(scale, -scale, scale);
    }

    /// <summary>The colour may exceed 1. Layers of items that shine by themselves keep theirs.</summary>
    public static void Tint(SceneObject thing, Color color)
    {
        thing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (!IsLayer(renderer) && !RynLighting.IsGlow(renderer))
                (renderer.OwnValues ??= new()).Set(Material.COLOR, color);
        }
        renderers.Clear();
    }

    /// <summary>It only adds light.</summary>
    public static void MakeLight(SceneObject thing) => Change(thing, Look.Light);

    /// <summary>It can't be seen, but hides what is drawn later and lies behind it: of a figure made of light only the front is left.</summary>
    public static void MakeDepth(SceneObject thing) => Change(thing, Look.Depth);

    /// <summary>It darkens what lies behind.</summary>
    public static void MakeDark(SceneObject thing) => Change(thing, Look.Dark);

    /// <summary>The alpha of its colour says how much it covers.</summary>
    public static void MakeClear(SceneObject thing) => Change(thing, Look.Clear);

    /// <summary>The pictures of its shining parts wander, so many picture widths a second.</summary>
    public static void Scroll(SceneObject thing, float widths)
    {
        thing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            for (int i = 0; i < renderer.MaterialCount; i++)
            {
                if (renderer.GetMaterial(i)?.Values.GetFloat(Material.TARGET_BLEND) == Blend.ONE)
                    ValuesOf(renderer, i).Set(ItemGlow.UV_SCROLL, new Vector4(widths, 0, 0, 0));
            }
        }
        renderers.Clear();
    }

    /// <summary>It wears another picture, "Effect/magic_b.jpg"; without that file it keeps its own.</summary>
    public static void Dress(SceneObject thing, string picture)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot, folder = Path.GetDirectoryName(picture) ?? "";
        if (RynTextures.LoadTexture(Path.GetFileName(picture), root, Path.Combine(root, folder)).Texture is not { } texture)
            return;
        thing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            for (int i = 0; i < renderer.MaterialCount; i++)
                ValuesOf(renderer, i).Set(Material.MAIN_TEXTURE, texture);
        }
        renderers.Clear();
    }

    public static void Reset()
    {
        missing.Clear();
        looks.Clear();
    }

    static Quaternion Upright { get; } = Turn.About(Vector3.UnitX, -90);

    /// <summary>Own values of one sub-mesh, made when there are none yet.</summary>
    public static ShaderValues ValuesOf(Renderer renderer, int subMesh)
    {
        if (renderer.GetOwnValues(subMesh) is { } known)
            return known;
        var values = new ShaderValues();
        renderer.SetOwnValues(subMesh, values);
        return values;
    }

    static bool IsLayer(Renderer renderer) => renderer.Name.StartsWith(LAYER, StringComparison.Ordinal);

    static void Change(SceneObject thing, Look look)
    {
        thing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (look != Look.Clear || !IsLayer(renderer))
                renderer.Materials = Array.ConvertAll(renderer.Materials, material => material is null ? null : With(look, material));
        }
        renderers.Clear();
    }

    /// <summary>Made once for all models that share the material.</summary>
    static Material? With(Look look, Material material)
    {
        if (look != Look.Dark && material.Values.GetFloat(Material.TARGET_BLEND) == Blend.ONE)
            return look == Look.Depth ? null : material;
        if (looks.TryGetValue((material, look), out var known) && known.Alive())
            return known;

        Material made;
        if (look == Look.Light)
        {
            made = RynTextures.Create(RynTextures.IsPlaceholder(material.MainTexture) ? null : material.MainTexture, RynTextures.Blending.Additive);
        }
        else if (look == Look.Depth)
        {
            made = new(material) { Queue = 2999 };
            made.Set(Material.SOURCE_BLEND, Blend.ZERO);
            made.Set(Material.TARGET_BLEND, Blend.ONE);
        }
        else
        {
            made = new(material) { Queue = 3000 };
            made.Set(Material.WRITES_DEPTH, 0);
            made.Set(Material.SOURCE_BLEND, look == Look.Dark ? Blend.ZERO : Blend.SOURCE_ALPHA);
            made.Set(Material.TARGET_BLEND, look == Look.Dark ? Blend.ONE_MINUS_SOURCE_COLOR : Blend.ONE_MINUS_SOURCE_ALPHA);
            if (look == Look.Dark)
            {
                made.Set(Material.CULL, 0);
                made.Set(ItemGlow.ALPHA_TEST, 0);
            }
        }
        looks[(material, look)] = made;
        return made;
    }
}

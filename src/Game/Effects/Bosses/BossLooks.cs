using Orvane.Engine;

namespace Orvane;

/// <summary>What bosses wear that other monsters with the same model don't.</summary>
static class BossLooks
{
    /// <summary>The first parts of the body wear other pictures, which shine.</summary>
    public static void Wear(SceneObject model, string path, params ReadOnlySpan<string> pictures)
    {
        foreach (var renderer in ItemGlow.BaseRenderers(model))
        {
            if (renderer is not SkinnedRenderer || renderer.MaterialCount < 2 || !renderer.Name.EndsWith("_Mesh", StringComparison.Ordinal))
                continue;
            Material?[] materials = [.. renderer.Materials];
            for (int i = 0; i < pictures.Length; i++)
                materials[i] = Shining(path, pictures[i]) ?? materials[i];
            renderer.Materials = materials;
        }
    }

    /// <summary>Takes so much from the light that falls on the body.</summary>
    public static void Darken(SceneObject model, float share)
    {
        foreach (var renderer in ItemGlow.BaseRenderers(model))
            ItemGlow.SetDarkBody(renderer, share);
    }

    /// <summary>A shining layer over the first part of the body, whose colour may change; null when something for it is missing.</summary>
    public static ShaderValues? Pulse(SceneObject model, string path, string picture) =>
        Shining(path, picture) is { } material ? ItemGlow.Cover(model, material, Color.White, 0)?.OwnValues : null;

    static Material? Shining(string path, string picture)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        RynTextures.PreferFolder = Path.GetDirectoryName(path) ?? "";
        return RynTextures.LoadTexture(picture, root, RynTextures.PreferFolder).Texture is null ? null : RynTextures.MaterialFor(picture, root, additive: true);
    }
}

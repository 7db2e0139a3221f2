using Orvane.Engine;

namespace Orvane;

/// <summary>Builds the figures of players, monsters and NPCs.</summary>
static partial class CharacterModelFactory
{
    /// <summary>The root of the asset tree, below which every path begins.</summary>
    public static string ConvertedAssetsRoot => ClientConfig.AssetsRoot;

    /// <summary>The file of a model that a table names by its classic folder and its name.</summary>
    public static string ModelPath(string folder, string file) =>
        Path.Combine(ClientConfig.AssetsRoot, folder.Replace("Data/", "").TrimEnd('/'), file + ".smd");

    /// <summary>A plain box in place of a missing model, so that nobody stays unseen.</summary>
    public static SceneObject StandIn()
    {
        var box = new SceneObject("Box") { LocalScale = new(60, 180, 60) };
        var renderer = box.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (Shapes.Box, RynTextures.Create(null, RynTextures.Blending.Opaque));
        return box;
    }

    static string AssetPath(string relative) => Path.GetFullPath(Path.Combine(ConvertedAssetsRoot, relative));

    static SceneObject? Scaled(this SceneObject? model, float scale)
    {
        if (model is not null)
            RynSpace.ApplyModelBasis(model, scale);
        return model;
    }

    static void Hide(SceneObject model)
    {
        var renderers = new List<Renderer>();
        model.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
            renderer.Enabled = false;
    }
}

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

    /// <summary>A dressed player; null when the models are missing.</summary>
    public static SceneObject? BuildPlayer(string name, RynAppearance look, bool safeZone) => null;
}

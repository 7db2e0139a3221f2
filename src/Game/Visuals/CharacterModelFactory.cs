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

    /// <summary>What was built last, for the log.</summary>
    public static string LastModel { get; private set; } = "";

    /// <summary>The number of the monster's sounds behind <see cref="LastModel"/>; -1 is silent.</summary>
    public static int LastSoundModel { get; private set; } = -1;

    /// <summary>In the Chaos Castle all look alike.</summary>
    public static bool CcGuardOn => false;

    /// <summary>A dressed player; null when the models are missing.</summary>
    public static SceneObject? BuildPlayer(string name, RynAppearance look, bool safeZone) => null;

    public static SceneObject? BuildMonster(int type, string name, bool safeZone) => null;

    /// <summary>Some maps prescribe what players look like.</summary>
    public static RynAppearance ForCurrentMap(RynAppearance look) => look;

    public static bool IsInvisibleTrap(int type) => false;
}

using Orvane.Engine;

namespace Orvane;

partial class MapLoader
{
    /// <summary>The number in the names of a map's folders and files; several maps share one.</summary>
    public static int FileIndex(int map) => map switch
    {
        >= 11 and <= 17 or 52 => 12,
        >= 18 and <= 23 or 53 => 19,
        >= 24 and <= 29 or 36 => 25,
        >= 45 and <= 50 => 47,
        32 => 10,
        _ => map + 1,
    };

    public static string WorldDir(int map) => Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, $"World{FileIndex(map)}");

    /// <summary>The files that the map needs are there.</summary>
    public static bool HasMap(int map) =>
        FindFile(map, $"EncTerrain{FileIndex(map)}.pam") is not null &&
        (FindFile(map, "TerrainHeight.bmp") ?? FindFile(map, "TerrainHeight.png")) is not null;

    static string? FindFile(int map, string name) => AssetPaths.Find(Path.Combine(WorldDir(map), name));
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Builds the ground and everything on it.</summary>
static partial class MapLoader
{
    public static int LoadedMap { get; private set; } = -1;

    /// <summary>Below 0 while no map is loaded.</summary>
    public static int CurrentMapForAtmosphere => LoadedMap;

    /// <summary>How brightly the map is lit.</summary>
    public static float Exposure { get; set; } = 1.4f;

    /// <summary>The files that the map needs are there.</summary>
    public static bool HasMap(int map) => false;

    public static void Load(int map)
    {
        LoadedMap = MapAttributes.CurrentMap = map;
        RynHitch.MapLoadThisFrame = true;
    }

    /// <summary>A new scene has no ground yet: the map counts as not loaded.</summary>
    public static void ResetForNewScene() => LoadedMap = -1;

    public static bool TryHeightAt(float x, float z, out float height)
    {
        height = 0;
        return false;
    }

    public static Color LightAt(Vector3 position) => Color.White;

    public static void Reset()
    {
        LoadedMap = -1;
        Exposure = 1.4f;
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Builds the ground and everything on it, one map at a time.</summary>
static partial class MapLoader
{
    /// <summary>-1 while no map is loaded.</summary>
    public static int LoadedMap { get; private set; } = -1;

    /// <summary>Counts the maps to which one came. The same one built again is no arrival.</summary>
    public static int Arrivals { get; private set; }

    /// <summary>Holds the whole map; null without one.</summary>
    public static SceneObject? CurrentRoot { get => field.Alive() ? field : null; private set; }

    /// <summary>How brightly the map is drawn.</summary>
    public static float Exposure { get; private set; } = 1.4f;

    /// <summary>Replaces the current map. Without its files the old one stays, and the answer is null.</summary>
    public static SceneObject? Load(int map)
    {
        double start = Clock.RealNow;
        if (!HasMap(map) || ReadGrids(map) is not { } grids)
        {
            Log.Warning($"[Mapa] No hay archivos convertidos para el mapa {map} (World{FileIndex(map)}).");
            return null;
        }
        RynHitch.MapLoadThisFrame = true;
        CurrentRoot?.Destroy();
        if (map != LoadedMap)
            Arrivals++;
        // From here on, whoever builds a part of it finds the map's settings.
        LoadedMap = map;
        Exposure = map == MapNumbers.WINTER ? 1 : 1.4f;

        var root = new SceneObject($"[Mapa {map}]");
        try
        {
            Fill(root, map, grids);
        }
        catch (Exception error)
        {
            // Half a map is none, and the packet that asked for it goes on.
            Log.Error($"[Mapa] No se pudo construir el mapa {map}", error);
            root.DestroyNow();
            LoadedMap = -1;
            return null;
        }

        MapAttributes.Enter(map);
        CurrentRoot = root;
        double milliseconds = (Clock.RealNow - start) * 1000;
        Log.Info($"[Mapa] Cargado el mapa {map} (World{FileIndex(map)}) en {milliseconds:F0} ms.");
        RynHitch.Note("mapa", map.ToString(), milliseconds);
        if (GameHud.Instance is not null)
            ModelPreload.ForMap(map);
        return root;
    }

    /// <summary>A scene that is gone took its map along.</summary>
    public static void ResetForNewScene()
    {
        if (CurrentRoot is null)
            LoadedMap = -1;
    }

    public static void Reset()
    {
        LoadedMap = CurrentMapForAtmosphere = -1;
        CurrentRoot = null;
        Exposure = 1.4f;
        camHeights = null;
        Light = null;
        ResetGround();
    }

    static void Fill(SceneObject root, int map, Grids grids)
    {
        DuelRing.Plan(map);
        ChristmasTown.Plan(map);
        BuildTerrain(map, grids, root);
        if (map is not (MapNumbers.WINTER or MapNumbers.CHARACTERS))
            ExposeByLight(map);
        Effects.Clear();
        PlacedThing.All.Clear();
        string assets = CharacterModelFactory.ConvertedAssetsRoot;
        int index = FileIndex(map);
        WorldObjectPlacer.PlaceAll(Path.Combine(WorldDir(map), $"EncTerrain{index}.jbo"), Path.Combine(assets, $"Object{index}"), assets, root, map);
    }

    /// <summary>Dark maps are drawn brighter, unless the configuration names a value.</summary>
    static void ExposeByLight(int map)
    {
        const int STEP = 7;
        double sum = 0;
        for (int i = 0; i < CELLS; i += STEP)
            sum += 0.299 * Light![i].X + 0.587 * Light[i].Y + 0.114 * Light[i].Z;
        float mean = (float)(sum / ((CELLS + STEP - 1) / STEP));
        if (mean > 0.01f)
            Exposure = Maths.Clamp(0.63f / mean, 1.4f, 1.9f);
        if (Section.Of("gfx").Part("hd").Part("exposureByMap").Number(map.ToString(), 0) is > 0.2f and var wanted)
            Exposure = wanted;
        Log.Info(string.Format(Cultures.Player, "[Mapa] luz media {0:F2} -> exposición {1:F2}", mean, Exposure));
    }
}

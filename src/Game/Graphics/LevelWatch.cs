using Orvane.Engine;

namespace Orvane;

/// <summary>Lets <see cref="AutoQuality"/> judge, loads the map again when its graphics level or the look of its ground has changed, and gives back what the map before it took. F9 switches between the plain world and the finest one.</summary>
sealed class LevelWatch : Component
{
    /// <summary>Seconds after which memory is given back, and after which even he gives some back who never stays that long.</summary>
    const double QUIET = 3, OVERDUE = 10;

    double returnedAt;

    /// <summary>What the map that is shown was built for.</summary>
    (int Map, int Level, bool HasHd, (Section, Section, Section, Section, Section) Ground) shown = (-1, 0, false, default);

    /// <summary>Settings that are part of the ground once it is built.</summary>
    static (Section Light, Section Borders, Section Ice, Section Seams, Section Anew) Ground =>
        (Section.Hd("terrainLight", isOn: false), Section.Hd("smooth", isOn: false), Section.Hd("ice", isOn: false), Section.N2("seams"), Section.N2("r3"));

    protected override void OnUpdate()
    {
        AutoQuality.Tick();
        FineTextures.Tick();
        if (Input.WasPressed(Key.F9))
            GraphicsLevel.Choose(GraphicsLevel.Here == 0 ? 2 : 0);

        var wanted = (MapLoader.LoadedMap, GraphicsLevel.Here, GraphicsLevel.HasHd, Ground);
        if (wanted == shown || wanted.LoadedMap < 0)
            return;
        bool isSameMap = wanted.LoadedMap == shown.Map;
        shown = wanted;
        Report(wanted.LoadedMap, wanted.Here);
        SmdModelLoader.ApplySmooth(wanted.Here > 0);
        SmdModelLoader.ApplySubdiv(wanted.Here);
        if (!isSameMap)
        {
            _ = ReturnMemory(wanted.LoadedMap);
            return;
        }
        // On a map without files one stands on the ground of the map before it, and stays where the server has led one.
        int here = MapAttributes.CurrentMap;
        MapLoader.Load(wanted.LoadedMap);
        MapAttributes.Enter(here);
        Hero.Figure?.OnNewLight();
    }

    /// <summary>Of the map before this one.</summary>
    async Task ReturnMemory(int map)
    {
        // Its objects go at the end of this frame, and the next one still counts as loading.
        await Wait.NextFrame();
        SmdModelLoader.ClearCard();
        SystemMemory.CloseGaps();
        // By then finer pictures and creatures have come, too.
        await Wait.Seconds(QUIET);
        if (MapLoader.LoadedMap != map && Clock.Unscaled < returnedAt + OVERDUE)
            return;
        returnedAt = Clock.Unscaled;
        await SystemMemory.ReturnFreed();
    }

    /// <summary>What a player's log has to say when his world looks different from that of others.</summary>
    static void Report(int map, int level)
    {
        static string Yes(bool isSo) => isSo ? "sí" : "no";
        string config = $"config {UiConfig.Source} v{UiConfig.Version}";
        if (level == 0)
        {
            Log.Info($"[N2] mapa {map}: apagado (jugador {GraphicsLevel.Chosen}, mapas {Yes(Section.Gfx("n2").HasMap("maps", MapNumbers.NORIA))}, tope fps {AutoQuality.HighestLevel}, {config})");
            return;
        }
        Log.Info($"[N2] mapa {map}: nivel {GraphicsLevel.Names[level]} (jugador {GraphicsLevel.Chosen}, tope fps {AutoQuality.HighestLevel}, gpu {Device.GraphicsName}, {config})");
        if (GraphicsLevel.HasHd)
            Log.Info($"[HD] mapa {map}: nivel {GraphicsLevel.Names[level]} tex {Yes(Section.Hd("tex").IsOn)} luz {Yes(Section.Hd("lit").IsOn)} sombras {Yes(Section.Hd("shadow", level: 2).IsOn)} "
                + $"post {Yes(Section.Hd("post").IsOn)} pasto {Yes(Section.Hd("grass").IsOn)} día/noche {Yes(Section.Hd("daynight").IsOn)} {config}");
    }
}

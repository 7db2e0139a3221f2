using Orvane.Engine;

namespace Orvane;

/// <summary>The player's switch "Gráficos mejorados": grain on the ground and the tone of the picture, at every graphics level.</summary>
static class EnhancedGraphics
{
    static bool isOn = true, isRead;
    static (int Map, int Configuration, int Level, bool IsOn) told;

    public static bool IsOn
    {
        get
        {
            if (!isRead)
                (isRead, isOn) = (true, Preferences.GetInt("zk.gfx", 1) != 0);
            return isOn;
        }
    }

    /// <summary>On this map something of it is seen.</summary>
    public static bool IsHere => Ambiences.Get<Grain>().IsHere || Ambiences.Get<FinishedPicture>().IsHere;

    /// <summary>What is seen of it, for the log.</summary>
    public static string Look => $"detalle {(Ambiences.Get<Grain>().IsHere ? "ON" : "off")} post {Ambiences.Get<FinishedPicture>().State}";

    /// <summary>Tells the log what is seen, when that may have changed.</summary>
    public static void Report()
    {
        var now = (MapLoader.LoadedMap, UiConfig.Version, GraphicsLevel.Here, IsOn);
        if (now == told)
            return;
        told = now;
        Log.Info($"[Gfx] mapa {now.LoadedMap}: {Look} (jugador {(IsOn ? "on" : "off")}, config {UiConfig.Source} v{UiConfig.Version})");
    }

    public static void Choose(bool on)
    {
        if (on == IsOn)
            return;
        isOn = on;
        Preferences.Set("zk.gfx", on ? 1 : 0);
        Preferences.Save();
    }

    /// <summary>A section of "gfx", wanted where the player and the list of maps allow it. Without a graphics card it comes only with a level.</summary>
    public static Section Wish(string name) =>
        IsOn && GameHud.Instance is not null && Section.Of("gfx").HasMap("maps", MapNumbers.NORIA) && (GraphicsLevel.Here > 0 || !GraphicsLevel.IsSlowest) ? Section.Gfx(name) : Section.None;

    static void Reset() => (isOn, isRead, told) = (true, false, default);
}

using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>How finely the world is shown: 0 as it always was, 1 and 2 with light, sky, shadows and finer textures.</summary>
static class GraphicsLevel
{
    const int AUTOMATIC = -1, HIGHEST = 2;

    public static readonly string[] Names = ["Apagado", "Media", "Alta"];

    static int chosen = AUTOMATIC;
    static bool isRead, isHdMap;
    /// <summary>The configuration and the map for which it is known whether they have the HD tier.</summary>
    static (int Version, int Map) hdKnownFor = (-1, -1);

    /// <summary>What the player chose: 0 to 2, or -1 to leave it to the game.</summary>
    public static int Chosen
    {
        get
        {
            if (!isRead)
                (isRead, chosen) = (true, Math.Clamp(Preferences.GetInt("zk.n2", AUTOMATIC), AUTOMATIC, HIGHEST));
            return chosen;
        }
    }

    /// <summary>The level of the map that is loaded: 0 on maps that the configuration doesn't list, and outside of the world.</summary>
    public static int Here
    {
        get
        {
            var settings = Section.Gfx("n2");
            if (GameHud.Instance is null || !settings.HasMap("maps", MapNumbers.NORIA))
                return 0;
            if (Chosen != AUTOMATIC)
                return Chosen;
            return settings.Is("on", false) || IsTester(settings) ? Math.Min(OfMachine(Device.IsPhone, Device.GraphicsName, Device.MemoryMegabytes), AutoQuality.HighestLevel) : 0;
        }
    }

    /// <summary>Whether the HD tier runs on the map that is loaded: the sections of "gfx.hd" count.</summary>
    public static bool HasHd => Here > 0 && IsHdMap();

    /// <summary>The map is loaded again with the new level, see <see cref="LevelWatch"/>.</summary>
    public static void Choose(int level)
    {
        level = Math.Clamp(level, AUTOMATIC, HIGHEST);
        if (level == Chosen)
            return;
        Log.Info($"[Opciones] Remaster {chosen} -> {level} (elegido por el jugador)");
        chosen = level;
        Preferences.Set("zk.n2", level);
        Preferences.Save();
        if (level != 0)
            AutoQuality.BeginAnew();
    }

    /// <summary>What a machine can carry, by its graphics card's name.</summary>
    public static int OfMachine(bool isPhone, string card, int megabytes)
    {
        if (!isPhone)
            return IsSoftware(card) ? 0 : HIGHEST;
        card = card.ToLowerInvariant();
        if (megabytes is > 0 and < 3000)
            return 0;
        if (card.Contains("immortalis"))
            return HIGHEST;
        int adreno = card.IndexOf("adreno", StringComparison.Ordinal), mali = card.IndexOf("mali-g", StringComparison.Ordinal);
        if (adreno >= 0)
            return FirstNumber(card.AsSpan(adreno)) >= 640 ? HIGHEST : 1;
        // G7x and G68 do, G610 doesn't.
        return mali >= 0 && card.AsSpan(mali + 6) is ['7', ..] or ['6', > '6', ..] ? HIGHEST : 1;
    }

    /// <summary>Pictures are drawn by the processor.</summary>
    public static bool IsSlowest => IsSoftware(Device.GraphicsName);

    static bool IsSoftware(string card) =>
        card.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || card.Contains("softpipe", StringComparison.OrdinalIgnoreCase) || card.Contains("basic render", StringComparison.OrdinalIgnoreCase);

    static int FirstNumber(ReadOnlySpan<char> text)
    {
        int number = 0;
        bool hasBegun = false;
        foreach (char letter in text)
        {
            if (char.IsAsciiDigit(letter) && number < 1000)
                (number, hasBegun) = (number * 10 + letter - '0', true);
            else if (hasBegun)
                break;
        }
        return number;
    }

    static bool IsTester(Section settings)
    {
        if (Hero.Name == "" || settings.List("testers") is not { } testers)
            return false;
        foreach (object? tester in testers)
        {
            if (tester is string text && text.Equals(Hero.Name, StringComparison.OrdinalIgnoreCase))
                return true;
        }
        return false;
    }

    static bool IsHdMap()
    {
        if (hdKnownFor == (UiConfig.Version, MapLoader.LoadedMap))
            return isHdMap;
        hdKnownFor = (UiConfig.Version, MapLoader.LoadedMap);
        // Read past the section store: who only asks for the tier need not begin anew with each of its settings.
        var hd = Section.Of("gfx").Part("hd");
        var own = hd.Part("byMap").Part(MapLoader.LoadedMap.ToString(CultureInfo.InvariantCulture));
        // A map's own settings can't bring the tier to a map that isn't listed.
        return isHdMap = own.Is("on", hd.Is("on", true)) && hd.HasMap("maps", MapNumbers.TOWN);
    }

    static void Reset() => (chosen, isRead, hdKnownFor) = (AUTOMATIC, false, (-1, -1));
}

using Orvane.Engine;

namespace Orvane;

partial class MapLoader
{
    /// <summary>The map whose air is shown; below 0 before the first one.</summary>
    public static int CurrentMapForAtmosphere { get; private set; } = -1;

    /// <summary>The air of the current map, before anything changes it. Without hours it is always day: then the sky is the one that the operator gives the day.</summary>
    public static Air OwnAir() => new()
    {
        Fog = Section.OfMap("daynight").Part("day").Color("sky", ClearColorFor(CurrentMapForAtmosphere)),
        FogStart = GameSettings.FogStart,
        FogEnd = GameSettings.FogEnd,
        Exposure = Exposure,
    };

    public static Color ClearColorFor(int map) => map switch
    {
        // The haze of a clear day over the town.
        0 => new(0.56f, 0.66f, 0.68f),
        2 => new(0.75f, 0.85f, 1),
        10 => new(0.01171875f, 0.09765625f, 0.171875f),
        >= 24 and <= 29 or 36 => new(0.1171875f, 0.15625f, 0.15625f),
        51 => new(0.6953125f, 0.6953125f, 0.6953125f),
        _ => Color.Black,
    };
}

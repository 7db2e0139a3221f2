using Orvane.Engine;

namespace Orvane;

/// <summary>Morning, day, dusk and night pass over the map.</summary>
sealed class DayAndNight : Ambience
{
    const float NOON = 12;

    static float? forced;

    /// <summary>The hour of the world's day, 0 to 24. Noon while it is always day.</summary>
    public static float Hour => IsOn ? forced ?? NOON : NOON;

    /// <summary>Day and night follow each other on this map.</summary>
    public static bool IsOn => Section.Hd("daynight").IsOn;

    protected override Section Wish => Section.Hd("daynight");

    /// <summary>Stops the clock at an hour; null lets it go on.</summary>
    public static void Force(float? hour) => forced = hour is { } one ? Maths.Repeat(one, 24) : null;

    static void Reset() => forced = null;
}

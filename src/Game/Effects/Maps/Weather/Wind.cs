using Orvane.Engine;

namespace Orvane;

/// <summary>The wind of the map: its weather tells how it blows, and whatever bends or drifts asks here.</summary>
static class Wind
{
    static GamePoint? told;

    /// <summary>Where it blows to, also on a still day; of length 1.</summary>
    public static GamePoint Way => told ?? WayOf(Section.OfMap("forest").Part("wind").Number("dir", 45));

    /// <summary>How far it carries what is light in one tick, while it blows evenly.</summary>
    public static GamePoint Steady { get; private set; }

    /// <summary>How many times stronger than evenly it blows now.</summary>
    public static float Force { get; private set; } = 1;

    /// <summary>0 between gusts, 1 at their height. A storm is one long gust.</summary>
    public static float Gust { get; private set; }

    /// <summary>How far it carries what is light in this tick.</summary>
    public static GamePoint Now => Steady * Force;

    /// <summary>From the weather, in each tick: the way in degrees, and how far it carries what is light.</summary>
    public static void Blow(float degrees, float speed, float force = 1, float gust = 0) =>
        (told, Steady, Force, Gust) = (WayOf(degrees), WayOf(degrees) * speed, force, gust);

    /// <summary>The weather leaves.</summary>
    public static void Rest() => (told, Steady, Force, Gust) = (null, default, 1, 0);

    static void Reset() => Rest();

    static GamePoint WayOf(float degrees)
    {
        var (sine, cosine) = MathF.SinCos(degrees * Maths.DegreesToRadians);
        return (cosine, sine, 0);
    }
}

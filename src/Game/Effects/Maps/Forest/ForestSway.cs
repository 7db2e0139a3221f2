using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Lets the trees of a forest sway, now more and now less.</summary>
sealed class ForestSway : Ambience
{
    // How far, how often in a second, and the way on the ground.
    static readonly ValueId wind = "_Wind";

    protected override Section Wish => Wanted;

    static Section Wanted => Section.On("forest", "wind") is var settings && settings.Number("sway", 0) > 0 ? settings : Section.None;

    public static bool IsWanted => Wanted.IsOn;

    public override void Tick()
    {
        float swell = 0.7f + 0.3f * MathF.Sin(0.21f * Now) * MathF.Sin(0.13f * Now);
        Tell(wind, new Vector4(Settings.Number("sway", 6) * swell, Settings.Number("freq", 1.1f), Wind.Way.X, Wind.Way.Y));
    }
}

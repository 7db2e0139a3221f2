using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The sun shines from one side and throws shadows. The hour changes it, where there is one.</summary>
sealed class Sunlight : Ambience
{
    static readonly ValueId shape = "_SunShape", casts = "_ShadowCasts";

    Color sun;
    float strength, reach;
    bool hasHd;

    // Without the HD tier it is weaker, and throws none.
    protected override Section Wish => Section.Hd("lit") is { IsOn: true } lit ? lit : Section.N2("sun");

    protected override void Enter()
    {
        (strength, reach) = (0, 0);
        hasHd = GraphicsLevel.HasHd;
        if (!Section.Hd("lit").IsOn)
        {
            sun = (Settings.Color("color", new(1, 0.95f, 0.85f)) * Settings.Number("strength", 0.7f, 0, 1)).WithAlpha(1);
            return;
        }
        sun = Settings.Color("sun", new(1, 0.94f, 0.85f));
        var shadow = Section.Hd("shadow", level: 2);
        Tell(shape, new Vector4(Settings.Number("diffuse", 0.55f, 0, 1) / 0.55f, Settings.Number("fill", 0.3f, 0, 1) - 0.3f, shadow.Is("soft", false) ? 1.6f : 0.75f, 0));
        if (!shadow.IsOn)
            return;
        (strength, reach) = (shadow.Number("strength", 0.5f, 0, 1), shadow.Number("distance", 2600, 300, 10_000));
        var kinds = shadow.Part("cast");
        Tell(casts, new Vector4(
            shadow.Is("objects", true) && kinds.Is("objects", true) ? 1 : 0, kinds.Is("creatures", true) ? 1 : 0, kinds.Is("players", true) ? 1 : 0, 0));
    }

    protected override void Tint(ref Air air)
    {
        (air.Sun, air.Shadow, air.ShadowReach) = (sun, strength, reach);
        // What the weaker sun takes from level ground; the HD tier's grading sees to that by itself.
        if (!hasHd)
            air.Exposure *= 1.25f;
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The sun shines from one side and throws shadows. The hour changes it, where there is one.</summary>
sealed class Sunlight : Ambience
{
    Color sun;
    float strength, reach;

    protected override Section Wish => Section.Hd("lit");

    protected override void Enter()
    {
        sun = Settings.Color("sun", new(1, 0.94f, 0.85f));
        var shadow = Section.Hd("shadow", level: 2);
        strength = shadow.IsOn ? shadow.Number("strength", 0.5f, 0, 1) : 0;
        reach = shadow.Number("distance", 2600, 300, 10_000);
    }

    protected override void Tint(ref Air air) => (air.Sun, air.Shadow, air.ShadowReach) = (sun, strength, reach);
}

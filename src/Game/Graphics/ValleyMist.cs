using Orvane.Engine;

namespace Orvane;

/// <summary>Fog that lies in the low places of a map.</summary>
sealed class ValleyMist : Ambience
{
    Mist mist;

    // The HD tier has its own amount and colour, also where the other one is off.
    protected override Section Wish => Section.N2("fog") is { IsOn: true } fog ? fog : Section.Hd("fog");

    protected override void Enter()
    {
        var own = Section.Hd("fog");
        mist = new()
        {
            Amount = own.IsOn ? own.Number("amount", 0.25f, 0, 1) : Settings.Number("amount", 0.35f, 0, 1),
            Color = own.IsOn ? own.Color("tint", new(0.37f, 0.38f, 0.37f)) : Settings.Color("tint", new(0.23f, 0.35f, 0.28f)),
            Base = LowGround() + Settings.Number("offset", 40, -1000, 1000),
            Height = Settings.Number("height", 140, 1, 2000),
            Near = Settings.Number("near", 1200, 0, 20_000),
            Far = Settings.Number("far", 3200, 1, 30_000),
        };
    }

    protected override void Tint(ref Air air) => air.Mist = mist;

    /// <summary>A fifth of the map lies lower.</summary>
    static float LowGround()
    {
        const int STEP = 7, SHARE = 5;
        var heights = MapLoader.Heights;
        if (heights.IsEmpty)
            return 0;
        var some = new float[heights.Length / STEP];
        for (int i = 0; i < some.Length; i++)
            some[i] = heights[i * STEP];
        Array.Sort(some);
        return some[some.Length / SHARE];
    }
}

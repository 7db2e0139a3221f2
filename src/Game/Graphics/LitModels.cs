using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Armour shines more than skin, and skin more than stone; edges that turn away have a rim of light. Lamps gleam on all of them.</summary>
sealed class LitModels : Ambience
{
    const int ALL_LAMPS = 16;

    static readonly ValueId lampShape = "_LampShape", isOn = "_Shaped", shine = "_Shine", gloss = "_Gloss", rim = "_Rim", rimShape = "_RimShape";

    Section glint;

    protected override Section Wish => Section.Hd("lit");

    /// <summary>So many of the nearest lamps count.</summary>
    public static int MostLamps { get; private set; } = ALL_LAMPS;

    protected override void Leave() => MostLamps = ALL_LAMPS;

    protected override void Enter()
    {
        var lamps = Section.Hd("lights");
        MostLamps = lamps.IsOn ? (int)(GraphicsLevel.Here < 2 ? lamps.Number("maxMedium", 4, 0, ALL_LAMPS) : lamps.Number("max", 8, 0, ALL_LAMPS)) : 0;
        Tell(lampShape, new Vector4(lamps.Number("intensity", 1, 0, 4), lamps.Number("spec", 0.6f, 0, 4), lamps.Number("lift", 60, -500, 1000), lamps.Number("vertical", 0.5f, 0, 2)));

        Section shines = Settings.Part("spec"), glosses = Settings.Part("gloss");
        Tell(isOn, 1);
        // For things, for creatures, for players and what they wear.
        Tell(shine, new Vector4(shines.Number("object", 0.35f, 0, 4), shines.Number("creature", 0.3f, 0, 4), shines.Number("armor", 0.9f, 0, 4), Settings.Number("bump", 1, 0, 2)));
        Tell(gloss, new Vector4(glosses.Number("object", 20, 2, 256), glosses.Number("creature", 24, 2, 256), glosses.Number("armor", 60, 2, 256), Settings.Number("ao", 0.7f, 0, 1)));
        Tell(rim, Settings.Color("rimColor", new(1, 0.88f, 0.7f)));
        glint = SkyIslands.Wish("glint");
        Tell(rimShape, new Vector4(Settings.Number("rim", 0.22f, 0, 2), Settings.Number("rimPower", 3, 0.5f, 8), 0, 0));
    }

    /// <summary>Among the sky islands edges take the colour of the hour, however dark it is.</summary>
    public override void Tick()
    {
        if (!glint.IsOn)
            return;
        var day = Air.Now.Daylight;
        Tell(rim, (day * (glint.Number("strength", 1) / MathF.Max(MathF.Max(day.R, day.G), MathF.Max(day.B, 0.001f)))).WithAlpha(1));
    }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Armour shines more than skin, and skin more than stone; edges that turn away have a rim of light.</summary>
sealed class LitModels : Ambience
{
    static readonly ValueId isOn = "_Shaped", shine = "_Shine", gloss = "_Gloss", rim = "_Rim", rimShape = "_RimShape";

    protected override Section Wish => Section.Hd("lit");

    protected override void Enter()
    {
        Section shines = Settings.Part("spec"), glosses = Settings.Part("gloss");
        Tell(isOn, 1);
        // For things, for creatures, for players and what they wear.
        Tell(shine, new Vector4(shines.Number("object", 0.35f, 0, 4), shines.Number("creature", 0.3f, 0, 4), shines.Number("armor", 0.9f, 0, 4), Settings.Number("bump", 1, 0, 2)));
        Tell(gloss, new Vector4(glosses.Number("object", 20, 2, 256), glosses.Number("creature", 24, 2, 256), glosses.Number("armor", 60, 2, 256), 0));
        Tell(rim, Settings.Color("rimColor", new(1, 0.88f, 0.7f)));
        Tell(rimShape, new Vector4(Settings.Number("rim", 0.22f, 0, 2), Settings.Number("rimPower", 3, 0.5f, 8), 0, 0));
    }
}

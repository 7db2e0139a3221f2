using Orvane.Engine;

namespace Orvane;

/// <summary>A picture on a bone of an object: it stands still, pulses, or turns against its own mirror image.</summary>
sealed class BoneSprite(PlacedThing thing, int bone, Sheet sheet, float scale, Color color) : PlacedEffect(thing.Place)
{
    public bool Turns { get; init; }
    /// <summary>Turning ones may flicker.</summary>
    public bool Flickers { get; init; }
    public bool Pulses { get; init; }
    /// <summary>How many seconds its pulse is ahead.</summary>
    public float Phase { get; init; }

    public override bool Begin() => thing.Bones?.Has(bone) == true;

    public override void Draw()
    {
        if (!thing.Bones!.Has(bone))
            return;
        var place = thing.Bones.At(bone);
        if (Turns)
        {
            float turn = (int)(Now * 100) % 360;
            var shade = color * (Flickers ? Whole(70, 100) / 100f : 1);
            sheet.Glow(place, scale, shade, turn);
            sheet.Glow(place, scale, shade, -turn);
            return;
        }
        float strength = Pulses ? MathF.Sin((Now + Phase) * 2) * 0.3f + 0.7f : 1;
        sheet.Glow(place, scale * strength, color * strength);
    }
}

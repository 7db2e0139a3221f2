using Orvane.Engine;

namespace Orvane;

/// <summary>A picture above an object: it stands still, pulses, or turns against its own mirror image.</summary>
class PlacedSprite(GamePoint place, Sheet sheet, float scale, Color color) : PlacedEffect(place)
{
    public bool Turns { get; init; }
    /// <summary>Turning ones may flicker.</summary>
    public bool Flickers { get; init; }
    public bool Pulses { get; init; }
    /// <summary>How many seconds its pulse is ahead.</summary>
    public float Phase { get; init; }

    public override void Draw()
    {
        if (Turns)
        {
            float turn = (int)(Now * 100) % 360;
            var shade = color * (Flickers ? Whole(70, 100) / 100f : 1);
            sheet.Glow(Place, scale, shade, turn);
            sheet.Glow(Place, scale, shade, -turn);
            return;
        }
        float strength = Pulses ? MathF.Sin((Now + Phase) * 2) * 0.3f + 0.7f : 1;
        sheet.Glow(Place, scale * strength, color * strength);
    }
}

/// <summary>The same on a bone of an object, with which it moves.</summary>
sealed class BoneSprite(PlacedThing thing, int bone, Sheet sheet, float scale, Color color) : PlacedSprite(thing.Place, sheet, scale, color)
{
    public override bool Begin() => thing.Bones?.Has(bone) == true;

    public override void Draw()
    {
        if (!thing.Bones!.Has(bone))
            return;
        Place = thing.Bones.At(bone);
        base.Draw();
    }
}

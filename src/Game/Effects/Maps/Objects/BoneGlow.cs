using Orvane.Engine;

namespace Orvane;

/// <summary>A light on a bone of an object. A white one is steady, coloured ones flicker.</summary>
sealed class BoneGlow(PlacedThing thing, int bone, float scale, Color color) : PlacedEffect(thing.Place)
{
    public override bool Begin() => thing.Bones?.Has(bone) == true;

    public override void Draw()
    {
        if (thing.Bones!.Has(bone))
            Sheets.Light.Glow(thing.Bones.At(bone), scale, color == Color.White ? color : (color * (Whole(70, 100) / 100f)).WithAlpha(1));
    }
}

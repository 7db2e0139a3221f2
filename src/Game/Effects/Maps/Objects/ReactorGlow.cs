using Orvane.Engine;

namespace Orvane;

/// <summary>The heart of a machine, which swells and fades.</summary>
sealed class ReactorGlow(PlacedThing thing) : PlacedEffect(thing.Place)
{
    /// <summary>Pictures are larger than their light.</summary>
    const float SIZE = 1 / 3.2f;

    static readonly Sheet heart = new("k_effect_01.jpg", folder: "Object39");

    protected override float SeenWithin => 4500;

    public override void Draw()
    {
        var place = thing.Bones?.Has(1) == true ? thing.Bones.At(1) : Place;
        float strength = (MathF.Sin(Now * 2 + Place.X * 0.00074f) + 2) / 2;
        var color = new Color(0.3f * strength, 0.5f * strength, strength);
        Sheets.Light.Glow(place, strength * SIZE, color);
        // Twice: it is the brightest thing in its hall.
        heart.Glow(place, strength * SIZE, color);
        heart.Glow(place, strength * SIZE, color);
    }
}

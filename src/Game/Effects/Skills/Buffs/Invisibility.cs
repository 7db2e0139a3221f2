namespace Orvane;

/// <summary>A violet circle under whoever vanishes.</summary>
sealed class Invisibility(Anchor on) : Effect
{
    public override bool Begin()
    {
        Show(Decal.Circle(on, new(0.6f, 0.6f, 0.8f)));
        Sound(680, on.Place);
        return false;
    }
}

namespace Orvane;

/// <summary>A white circle under whoever calls a creature.</summary>
sealed class SummonCircle(Anchor on) : Effect
{
    public override bool Begin()
    {
        Show(Decal.Circle(on, new(0.9f, 0.9f, 0.9f)));
        Sound(111, on.Place);
        return false;
    }
}

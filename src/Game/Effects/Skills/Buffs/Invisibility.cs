namespace Orvane;

/// <summary>A violet circle under whoever vanishes.</summary>
sealed class Invisibility : Effect
{
    public Invisibility(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

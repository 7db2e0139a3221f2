namespace Orvane;

/// <summary>A white circle under whoever calls a creature.</summary>
sealed class SummonCircle : Effect
{
    public SummonCircle(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>An arrow that dives and calls lightning down.</summary>
sealed class DivingArrow : Effect
{
    public DivingArrow(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

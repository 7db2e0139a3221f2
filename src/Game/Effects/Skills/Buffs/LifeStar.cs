namespace Orvane;

/// <summary>Red rays on all sides.</summary>
sealed class LifeStar : Effect
{
    public LifeStar(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Blue rays on all sides, and a circle.</summary>
sealed class ManaStar : Effect
{
    public ManaStar(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

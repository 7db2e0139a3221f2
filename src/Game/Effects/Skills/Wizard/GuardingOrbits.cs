namespace Orvane;

/// <summary>Five lights that circle somebody for a minute.</summary>
sealed class GuardingOrbits : Effect
{
    public GuardingOrbits(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

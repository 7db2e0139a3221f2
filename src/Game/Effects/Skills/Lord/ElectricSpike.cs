namespace Orvane;

/// <summary>Lightning that spreads from the caster and strikes ahead of him.</summary>
sealed class ElectricSpike : Effect
{
    public ElectricSpike(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

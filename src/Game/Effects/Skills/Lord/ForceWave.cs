namespace Orvane;

/// <summary>Rings of force ahead of the caster.</summary>
sealed class ForceWave : Effect
{
    public ForceWave(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

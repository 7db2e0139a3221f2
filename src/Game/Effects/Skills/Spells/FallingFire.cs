namespace Orvane;

/// <summary>A ball of fire that falls ahead of the caster and bursts.</summary>
sealed class FallingFire : Effect
{
    public FallingFire(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Five waves that fan out from the caster.</summary>
sealed class PowerWaves : Effect
{
    public PowerWaves(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

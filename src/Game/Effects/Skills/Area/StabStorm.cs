namespace Orvane;

/// <summary>Lights that gather ahead of the caster and become spears.</summary>
sealed class StabStorm : Effect
{
    public StabStorm(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

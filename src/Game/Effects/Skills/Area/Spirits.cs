namespace Orvane;

/// <summary>Dark spirits that swarm out from the caster and come back to him.</summary>
sealed class Spirits : Effect
{
    public Spirits(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

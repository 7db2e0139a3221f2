namespace Orvane;

/// <summary>Eight explosions around the caster.</summary>
sealed class InfernoRing : Effect
{
    public InfernoRing(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

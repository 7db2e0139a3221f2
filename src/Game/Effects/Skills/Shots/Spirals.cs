namespace Orvane;

/// <summary>Burning spirals around the caster.</summary>
sealed class Spirals : Effect
{
    public Spirals(Cast cast, params int[] kinds) : base(life: 1) { }

    public override void Tick() { }
}

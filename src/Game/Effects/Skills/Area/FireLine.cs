namespace Orvane;

/// <summary>Sparks around the caster and flares on the way to the target, which is hit by fire.</summary>
sealed class FireLine : Effect
{
    public FireLine(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

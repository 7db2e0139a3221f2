namespace Orvane;

/// <summary>Coloured lightning from above the caster to the target.</summary>
sealed class PlasmaStorm : Effect
{
    public PlasmaStorm(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

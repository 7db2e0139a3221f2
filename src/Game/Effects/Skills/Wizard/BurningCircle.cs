namespace Orvane;

/// <summary>A burning circle under the caster that shakes the ground.</summary>
sealed class BurningCircle : Effect
{
    public BurningCircle(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

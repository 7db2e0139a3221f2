namespace Orvane;

/// <summary>A straight beam of blue light.</summary>
sealed class LightBeam : Effect
{
    public LightBeam(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

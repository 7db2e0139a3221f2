namespace Orvane;

/// <summary>Strokes of lightning that walk around the caster.</summary>
sealed class LightningRing : Effect
{
    public LightningRing(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>A circle, and the creature that comes out of it.</summary>
sealed class SummonedCreature : Effect
{
    public SummonedCreature(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Kicks that leave a trail and a ring of force.</summary>
sealed class ChainKick : Effect
{
    public ChainKick(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

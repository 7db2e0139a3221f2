namespace Orvane;

/// <summary>A light that falls from the sky and leaves green smoke.</summary>
sealed class DecayDrop : Effect
{
    public DecayDrop(GamePoint ground) : base(life: 1) { }

    public override void Tick() { }
}

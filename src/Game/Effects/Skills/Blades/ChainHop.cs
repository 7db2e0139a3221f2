namespace Orvane;

/// <summary>Lightning from one victim to the next.</summary>
sealed class ChainHop : Effect
{
    public ChainHop(Anchor from, Anchor to) : base(life: 1) { }

    public override void Tick() { }
}

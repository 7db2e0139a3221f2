namespace Orvane;

/// <summary>Rings of arrows that fade around somebody.</summary>
sealed class InfiniteArrow : Effect
{
    public InfiniteArrow(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

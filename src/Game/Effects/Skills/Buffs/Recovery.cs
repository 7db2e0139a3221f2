namespace Orvane;

/// <summary>Wisps that weave around somebody, over shrinking discs.</summary>
sealed class Recovery : Effect
{
    public Recovery(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

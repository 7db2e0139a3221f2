namespace Orvane;

/// <summary>Rings of light that turn around whoever arrives.</summary>
sealed class ArrivalCircle : Effect
{
    public ArrivalCircle(Anchor on) : base(life: 1) { }

    protected internal override bool IsEarly => true;

    public override void Tick() { }
}

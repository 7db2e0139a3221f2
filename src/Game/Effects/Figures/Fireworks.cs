namespace Orvane;

/// <summary>Five shells that burst above a place.</summary>
sealed class Fireworks : Effect
{
    public Fireworks(GamePoint place) : base(life: 1) { }

    protected internal override bool IsEarly => true;

    public override void Tick() { }
}

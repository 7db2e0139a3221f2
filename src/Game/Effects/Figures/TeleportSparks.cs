namespace Orvane;

/// <summary>Sparks in a column where somebody vanishes or appears.</summary>
sealed class TeleportSparks : Effect
{
    public TeleportSparks(GamePoint place) : base(life: 1) { }

    protected internal override bool IsEarly => true;

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Six arrows, one after the other, each at another angle.</summary>
sealed class ArrowFan : Effect
{
    public ArrowFan(Anchor archer, ArrowKind arrow, float heading, GamePoint sparkles) : base(life: 1) { }

    public override void Tick() { }
}

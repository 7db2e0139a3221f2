namespace Orvane;

/// <summary>The three blows that the target of a leap takes.</summary>
sealed class LeapHits : Effect
{
    public LeapHits(Anchor target) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Water that bursts out of the ground between the sword and the target.</summary>
sealed class SwordFlood : Effect
{
    public SwordFlood(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

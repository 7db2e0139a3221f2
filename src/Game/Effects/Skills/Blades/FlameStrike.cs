namespace Orvane;

/// <summary>Flames that swing with the weapon.</summary>
sealed class FlameStrike : Effect
{
    public FlameStrike(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>A wave that leaves the sword and sprays sparks.</summary>
sealed class SwordForce : Effect
{
    public SwordForce(Cast cast, bool isCharged = false) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Two punches from above that burst on the ground.</summary>
sealed class StampingFist : Effect
{
    public StampingFist(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

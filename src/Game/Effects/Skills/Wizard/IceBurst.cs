namespace Orvane;

/// <summary>Ice that shoots up and breaks.</summary>
sealed class IceBurst : Effect
{
    public IceBurst(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

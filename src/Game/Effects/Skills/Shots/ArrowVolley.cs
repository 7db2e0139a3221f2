namespace Orvane;

/// <summary>Swirls ahead of the bow, and a volley out of them.</summary>
sealed class ArrowVolley : Effect
{
    public ArrowVolley(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

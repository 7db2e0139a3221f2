namespace Orvane;

/// <summary>Shards of ice that fall all over the place.</summary>
sealed class Blizzard : Effect
{
    public Blizzard(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

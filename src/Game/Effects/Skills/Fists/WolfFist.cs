namespace Orvane;

/// <summary>Wolves' heads that fly out of the fists.</summary>
sealed class WolfFist : Effect
{
    public WolfFist(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

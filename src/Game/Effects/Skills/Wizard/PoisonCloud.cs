namespace Orvane;

/// <summary>A poisonous cloud that rises where it strikes.</summary>
sealed class PoisonCloud : Effect
{
    public PoisonCloud(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

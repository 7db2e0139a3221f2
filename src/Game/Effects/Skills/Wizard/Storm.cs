namespace Orvane;

/// <summary>A dark whirlwind that wanders off under lightning.</summary>
sealed class Storm : Effect
{
    public Storm(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Shrinking discs and streaks that fly into somebody, whose hands and bones begin to glow.</summary>
sealed class Expansion : Effect
{
    public Expansion(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Two rings that turn against each other over a circle, and a swelling glow.</summary>
sealed class ShieldGlow : Effect
{
    public ShieldGlow(Anchor on, int skill) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>A glow that swells around somebody and fades.</summary>
sealed class SwellingGlow : Effect
{
    public SwellingGlow(Anchor on, int skill) : base(life: 1) { }

    public override void Tick() { }
}

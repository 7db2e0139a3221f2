namespace Orvane;

/// <summary>Runes on the ground that turn and glow, under rising pins of light.</summary>
sealed class Curse : Effect
{
    public Curse(GamePoint place, int skill) : base(life: 1) { }

    public override void Tick() { }
}

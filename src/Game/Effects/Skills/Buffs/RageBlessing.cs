namespace Orvane;

/// <summary>Rings, a whirlwind and clouds in the colour of the blessing.</summary>
sealed class RageBlessing : Effect
{
    public RageBlessing(Anchor on, int skill) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Sword lights in a row ahead of the caster.</summary>
sealed class SwordFan : Effect
{
    public SwordFan(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>A column of fire around the caster, and a cracked figure on the ground.</summary>
sealed class DragonStrike : Effect
{
    public DragonStrike(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

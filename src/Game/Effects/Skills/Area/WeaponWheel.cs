namespace Orvane;

/// <summary>Images of the caster's weapon that wheel around him.</summary>
sealed class WeaponWheel : Effect
{
    public WeaponWheel(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

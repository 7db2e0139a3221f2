namespace Orvane;

/// <summary>Two flashes at the caster's chest.</summary>
sealed class LordFlash : Effect
{
    public LordFlash(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

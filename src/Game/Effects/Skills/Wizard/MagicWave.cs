namespace Orvane;

/// <summary>A wave that rolls from the caster to the target.</summary>
sealed class MagicWave : Effect
{
    public MagicWave(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

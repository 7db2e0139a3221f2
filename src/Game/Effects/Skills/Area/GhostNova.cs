namespace Orvane;

/// <summary>Glints around the caster, and ghosts that fly off.</summary>
sealed class GhostNova : Effect
{
    public GhostNova(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

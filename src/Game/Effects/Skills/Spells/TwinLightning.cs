namespace Orvane;

/// <summary>Lightning out of both hands.</summary>
sealed class TwinLightning : Effect
{
    public TwinLightning(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

namespace Orvane;

/// <summary>Lights that burst out on all sides.</summary>
sealed class NovaRelease : Effect
{
    public NovaRelease(GamePoint place) : base(life: 1) { }

    public override void Tick() { }
}

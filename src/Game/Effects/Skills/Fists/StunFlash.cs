namespace Orvane;

/// <summary>A column of light that shoots up.</summary>
sealed class StunFlash : Effect
{
    public StunFlash(GamePoint place) : base(life: 1) { }

    public override void Tick() { }
}

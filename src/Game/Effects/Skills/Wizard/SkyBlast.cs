namespace Orvane;

/// <summary>A blue comet that falls aslant and bursts.</summary>
sealed class SkyBlast : Effect
{
    public SkyBlast(GamePoint ground) : base(life: 1) { }

    public override void Tick() { }
}

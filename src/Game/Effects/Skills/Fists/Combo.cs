namespace Orvane;

/// <summary>A flash with rays on all sides.</summary>
sealed class Combo : Effect
{
    public Combo(GamePoint place) : base(life: 1) { }

    public override void Tick() { }
}

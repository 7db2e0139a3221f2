namespace Orvane;

/// <summary>A blue circle that stays for ten seconds.</summary>
sealed class LordCircle : Effect
{
    public LordCircle(Anchor on) : base(life: 1) { }

    public override void Tick() { }
}

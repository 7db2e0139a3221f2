namespace Orvane;

/// <summary>A circle under somebody, and lights that fly into him.</summary>
sealed class Blessing : Effect
{
    public Blessing(Anchor on, int skill) : base(life: 1) { }

    public override void Tick() { }
}

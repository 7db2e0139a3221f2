namespace Orvane;

/// <summary>A blow that tears cracks into the ground.</summary>
sealed class Fury : Effect
{
    public Fury(Anchor by, float heading, int life = 20) : base(life: 1) { }

    public override void Tick() { }
}

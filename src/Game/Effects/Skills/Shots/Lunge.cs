namespace Orvane;

/// <summary>Sparks that gather in the weapon, and spears that shoot out ahead.</summary>
sealed class Lunge : Effect
{
    public Lunge(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

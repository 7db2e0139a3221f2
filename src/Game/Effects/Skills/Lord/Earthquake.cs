namespace Orvane;

/// <summary>The ground heaves in rings around the caster. Who rides the dark horse leaves it to the horse.</summary>
sealed class Earthquake : Effect
{
    public Earthquake(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

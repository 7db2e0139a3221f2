namespace Orvane;

/// <summary>A circle under the caster, and rings that turn around whoever sleeps or is blinded.</summary>
sealed class DazeRings : Effect
{
    public DazeRings(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

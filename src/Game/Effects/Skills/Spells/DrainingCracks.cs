namespace Orvane;

/// <summary>Red cracks around caster and target, and streaks that carry off the target's life.</summary>
sealed class DrainingCracks : Effect
{
    public DrainingCracks(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

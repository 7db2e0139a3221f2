namespace Orvane;

/// <summary>An arrow that freezes whom it hits.</summary>
sealed class FrostArrow : Effect
{
    public FrostArrow(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

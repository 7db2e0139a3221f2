namespace Orvane;

/// <summary>A sweeping kick with the wind behind it.</summary>
sealed class WindKick : Effect
{
    public WindKick(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

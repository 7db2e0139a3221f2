namespace Orvane;

/// <summary>Three javelins that spin, find the target and pound it.</summary>
sealed class Javelins : Effect
{
    public Javelins(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

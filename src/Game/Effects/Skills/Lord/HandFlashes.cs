namespace Orvane;

/// <summary>Flashes at the hands that hold no shield.</summary>
sealed class HandFlashes : Effect
{
    public HandFlashes(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

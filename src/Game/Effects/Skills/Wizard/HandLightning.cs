namespace Orvane;

/// <summary>Lightning that leaps from the casting hand to the target.</summary>
sealed class HandLightning : Effect
{
    public HandLightning(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}

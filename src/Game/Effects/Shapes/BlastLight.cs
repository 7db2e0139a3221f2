using Orvane.Engine;

namespace Orvane;

/// <summary>The glare of an explosion on the ground.</summary>
sealed class BlastLight(GamePoint place) : Effect(life: 10)
{
    public override void Tick()
    {
        float strength = (Left + 1) / 10f;
        Light(place, new(strength, strength * 0.6f, strength * 0.3f), tiles: 3);
    }
}

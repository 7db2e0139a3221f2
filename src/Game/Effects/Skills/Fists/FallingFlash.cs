using Orvane.Engine;

namespace Orvane;

/// <summary>A light that falls from the sky in so many ticks.</summary>
sealed class FallingFlash : Effect
{
    public FallingFlash(GamePoint place, float width, Color color, int ticks) : base(life: 1) { }

    public override void Tick() { }
}

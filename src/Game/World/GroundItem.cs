using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Something that lies on the ground. What was dropped just now still bounces.</summary>
sealed class GroundItem : Component
{
    const float TICKS_A_SECOND = 25, FALL = 6;

    public ushort ServerId { get; set; }
    public StoreItem Item { get; set; }
    /// <summary>Money.</summary>
    public bool IsZen { get; set; }
    public long Amount { get; set; }
    public int TileX { get; set; }
    public int TileY { get; set; }
    public string Label { get; set; } = "";

    /// <summary>Until when the helper and the hand button pass it over: it was refused, or out of reach.</summary>
    public double HelperSkipsUntil { get; set; }
    public double HandSkipsUntil { get; set; }

    /// <summary>The speed upwards, in world units a tick; 0 at rest.</summary>
    public float Gravity { get; set; }
    /// <summary>The height at which it comes to rest.</summary>
    public float BaseY { get; set; }

    protected override void OnUpdate()
    {
        if (Gravity == 0)
            return;
        float ticks = Clock.StepF * TICKS_A_SECOND, height = Owner.Position.Y + Gravity * ticks;
        Gravity -= FALL * ticks;
        if (height <= BaseY)
            (height, Gravity) = (BaseY, 0);
        Owner.Position = Owner.Position with { Y = height };
    }
}

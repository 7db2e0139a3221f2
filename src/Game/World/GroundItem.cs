using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Something that lies on the ground. What was dropped just now still bounces.</summary>
sealed class GroundItem : Component
{
    const float TICKS_A_SECOND = 25, FALL = 6, THROWN = 20;

    /// <summary>Upwards, in world units a tick.</summary>
    float speed;

    public ushort ServerId { get; set; }
    public StoreItem Item { get; set; }
    /// <summary>Money.</summary>
    public bool IsZen { get; set; }
    public int TileX { get; set; }
    public int TileY { get; set; }
    public string Label { get; set; } = "";

    /// <summary>Until when the helper and the hand button pass it over: it was refused, or out of reach.</summary>
    public double HelperSkipsUntil { get; set; }
    public double HandSkipsUntil { get; set; }

    public bool IsFalling { get; private set; }

    /// <summary>The height at which it comes to rest.</summary>
    public float BaseY { get; set; }

    /// <summary>It jumps up from where it is, and comes to rest.</summary>
    public void Throw() => (IsFalling, speed) = (true, THROWN);

    protected override void OnUpdate()
    {
        if (!IsFalling)
            return;
        float ticks = Clock.StepF * TICKS_A_SECOND, height = Owner.Position.Y + speed * ticks;
        speed -= FALL * ticks;
        IsFalling = height > BaseY;
        Owner.Position = Owner.Position with { Y = IsFalling ? height : BaseY };
    }
}

/*
 * Lets a helper drift around its owner at 25 ticks a second. OnUpdate destroys it when the owner
 * is gone, places it anew when it is more than LOST away, and calls Tick, which moves it by ahead
 * and climb and now and then draws new values for both. Until the first draw it only rises or
 * sinks.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The small helpers that flutter around their owner.</summary>
sealed class PetFollower : Component
{
    const float FlyRange = 150, LOST = 1500, LOWEST = 100, HIGHEST = 200;

    float angle, tickAcc, ahead, climb;

    public EquipmentVisual? OwnerVisual { get; set; }

    protected override void OnSetUp()
    {
        if (PetVisuals.WalkerOf(OwnerVisual) is { } followed)
            Place(followed.Position);
    }

    /// <summary>Appears somewhere near the owner.</summary>
    void Place(Vector3 owner)
    {
        Owner.Position = owner + new Vector3(Dice.Main.Range(-128f, 128), Dice.Main.Range(128f, 256), Dice.Main.Range(-128f, 128));
        angle = Dice.Main.Range(0f, 360);
    }

    protected override void OnUpdate()
    {
        if (PetVisuals.WalkerOf(OwnerVisual) is not { } followed)
        {
            Owner.Destroy();
            return;
        }
        if (PetBrain.FlatDistance(Owner.Position, followed.Position) > LOST)
            Place(followed.Position);
        for (tickAcc += Clock.StepF * 25; tickAcc >= 1; tickAcc--)
            Tick(followed.Position);
        Owner.Rotation = RynSpace.Yaw(angle);
    }

    void Tick(Vector3 owner)
    {
        var p = Owner.Position;
        bool isFar = PetBrain.FlatDistance(p, owner) >= FlyRange;
        if (isFar)
            angle = PetBrain.TurnTo(angle, PetBrain.AngleTo(p, owner), 20);

        float radians = angle * Maths.DegreesToRadians;
        // ahead is zero or negative, so these signs move it the way that angle points.
        p += new Vector3(-MathF.Sin(radians) * ahead, climb, MathF.Cos(radians) * ahead);
        // This comes about every 1.3 seconds. Near the owner it picks a new heading; far off it
        // keeps the one being steered towards him.
        if (Dice.Main.Chance(1 / 32f))
        {
            float speed = isFar ? Dice.Main.Range(128f, 192) : Dice.Main.Range(16f, 80);
            if (!isFar)
                angle = Dice.Main.Range(0f, 360);
            (ahead, climb) = (-0.1f * speed, 0.1f * Dice.Main.Range(-32f, 32));
        }
        // The climb is corrected, not the height: a fall of 3 a tick takes two ticks to stop, so
        // the helper can pass the limits for a while.
        if (p.Y < owner.Y + LOWEST)
            climb += 1.5f;
        if (p.Y > owner.Y + HIGHEST)
            climb -= 1.5f;
        Owner.Position = p;
    }
}

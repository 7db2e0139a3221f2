/*
 * Picks the wing's clip each frame from the body above it: "fly" while the body's clip key starts
 * with "walk_fly", otherwise "idle", also without a key.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Wings beat while their owner flies, and rest otherwise.</summary>
sealed class WingFlap : Component
{
    SmdAnimator? wing, body;

    protected override void OnSetUp()
    {
        wing = Owner.Get<SmdAnimator>();
        body = Owner.Parent?.GetAbove<SmdAnimator>();
    }

    protected override void OnUpdate()
    {
        if (body.Alive())
            wing?.Play(body.CurrentKey?.StartsWith("walk_fly", StringComparison.Ordinal) == true ? "fly" : "idle");
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Advances the effects of a scene, and draws them after all its figures and the camera have moved.</summary>
[Order(2000)]
sealed class RynEffectsRunner : Component
{
    protected override void OnUpdate()
    {
        var focus = PlayerController.LocalInstance?.Owner.Position ?? RynEffects.FocusOverride ?? Camera.Main?.Owner.Position ?? default;
        Effects.Advance(Clock.StepF, focus);
    }

    protected override void OnLateUpdate()
    {
        ItemGlow.Tick();
        if (Camera.Main is { } camera)
            Effects.Draw(camera);
    }
}

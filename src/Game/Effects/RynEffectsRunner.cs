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

    /// <summary>The scene goes, and with it what the effects hold on to.</summary>
    protected override void OnDestroy() => RynEffects.ClearWorld();

    protected override void OnLateUpdate()
    {
        Air.Renew();
        ItemGlow.Tick();
        if (Camera.Main is { } camera)
            Effects.Draw(camera);
    }
}

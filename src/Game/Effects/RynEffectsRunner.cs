using Orvane.Engine;

namespace Orvane;

/// <summary>Advances the effects of a scene, after all its figures have moved.</summary>
[Order(2000)]
sealed class RynEffectsRunner : Component
{
    protected override void OnUpdate() => RynEffects.CameraShake = Maths.MoveTowards(RynEffects.CameraShake, 0, Clock.StepF);
    protected override void OnLateUpdate() => ItemGlow.Tick();
}

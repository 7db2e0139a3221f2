using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Advances the effects of a scene, and draws them after all its figures and the camera have moved. Each scene that shows a world has one.
/// </summary>
[Order(2000)]
sealed class EffectsRunner : Component
{
    /// <summary>Around which place of the engine's space effects live while there is no hero; without one around the camera.</summary>
    public Vector3? Focus { get; set; }

    public static EffectsRunner Start() => new SceneObject("[Effects]").Add<EffectsRunner>();

    protected override void OnUpdate() =>
        Effects.Advance(Clock.StepF, Hero.Figure?.Owner.Position ?? Focus ?? Camera.Main?.Owner.Position ?? default);

    /// <summary>The scene goes, and with it what the effects hold on to.</summary>
    protected override void OnDestroy()
    {
        Effects.Clear();
        PlacedThing.All.Clear();
    }

    protected override void OnLateUpdate()
    {
        Air.Renew();
        ItemGlow.Tick();
        if (Camera.Main is { } camera)
            Effects.Draw(camera);
    }
}

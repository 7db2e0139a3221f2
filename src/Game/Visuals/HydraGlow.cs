/*
 * Fades the additive materials of a model in while an attack clip plays and out again afterwards.
 * OnSetUp collects those material slots once, OnUpdate moves Light towards 1 or 0, and SetLight
 * clamps it and lets Apply write the colour.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The shining parts of a hydra light up while it attacks.</summary>
sealed class HydraGlow : Component
{
    /// <summary>
    /// The change of Light in a second: from dark to full takes 1 / 2.5 = 0.4 seconds.
    /// </summary>
    const float A_SECOND = 2.5f;

    readonly List<(Renderer Renderer, ShaderValues Values)> targets = [];
    SmdAnimator? anim;

    /// <summary>0 is dark, 1 full.</summary>
    public float Light { get; private set; }

    /// <summary>Lights up without any attack.</summary>
    public bool ForceAttack { get; set; }

    /// <summary>
    /// A strength set from outside does not hold: the next update moves it on by one step.
    /// </summary>
    public void SetLight(float strength)
    {
        Light = Maths.Clamp01(strength);
        Apply();
    }

    protected override void OnSetUp()
    {
        anim = Owner.GetBelow<SmdAnimator>() ?? Owner.GetAbove<SmdAnimator>();
        var renderers = new List<Renderer>();
        Owner.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            for (int i = 0; i < renderer.MaterialCount; i++)
            {
                if (!ItemGlow.IsAdditive(renderer.GetMaterial(i)))
                    continue;
                // Values the slot already has are reused, so that other settings in them survive.
                var values = renderer.GetOwnValues(i) ?? new();
                renderer.SetOwnValues(i, values);
                targets.Add((renderer, values));
            }
        }
        Apply();
    }

    protected override void OnUpdate()
    {
        bool isAttacking = ForceAttack || anim is { IsFinished: false, CurrentKey: { } key } && key.StartsWith("attack", StringComparison.Ordinal);
        SetLight(Light + (isAttacking ? A_SECOND : -A_SECOND) * Clock.StepF);
    }

    void Apply()
    {
        // Light scales the map's light at this spot, so the glow stays dim on dark ground.
        var ground = MapLoader.LightAt(Owner.Position);
        foreach (var (renderer, values) in targets)
        {
            if (renderer.Alive())
                values.Set(Material.COLOR, new Color(ground.R * Light, ground.G * Light, ground.B * Light, 1));
        }
    }
}

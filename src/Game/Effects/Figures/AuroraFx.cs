/*
 * Puts a scrolling model under a figure and lets its light swell and fade. Attach builds a holder
 * object for the model and adds this component to the holder, which OnUpdate then lights anew.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The shimmer around a figure breathes.</summary>
sealed class AuroraFx : Component
{
    /// <summary>Null when its model is missing.</summary>
    public static SceneObject? Attach(SceneObject owner, bool visible)
    {
        if (!owner.Alive() || EffectModels.Load("Skill/Aurora", shines: 0) is not { } model)
            return null;
        var aurora = new SceneObject("Aurora", owner);
        model.SetParent(aurora);
        RynSpace.ApplyModelBasis(model, 1.2f);
        EffectModels.Scroll(model, 0.5f);
        aurora.Add<AuroraFx>();
        aurora.Active = visible;
        return aurora;
    }

    protected override void OnUpdate()
    {
        // Swings between 0.1 and 0.3, so the shimmer never goes out entirely.
        float level = 0.2f + 0.1f * MathF.Sin((float)Clock.Game);
        RynLighting.Apply(Owner, new(level, level, level), 1);
    }
}

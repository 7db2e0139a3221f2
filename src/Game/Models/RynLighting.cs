using Orvane.Engine;

namespace Orvane;

/// <summary>Tints models with the light of the ground on which they stand.</summary>
static partial class RynLighting
{
    static readonly List<Renderer> renderers = [];

    /// <summary>Shared materials stay as they are: the tint belongs to each renderer. Shining layers keep their colour.</summary>
    public static void Apply(SceneObject? model, Color light, float boost)
    {
        if (!model.Alive())
            return;
        var tint = new Color(MathF.Min(light.R * boost, 1), MathF.Min(light.G * boost, 1), MathF.Min(light.B * boost, 1));
        model.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (!ItemGlow.TryLight(renderer, tint) && !IsGlow(renderer))
                (renderer.OwnValues ??= new()).Set(Material.COLOR, tint);
        }
        renderers.Clear();
    }

    public static void ApplyAtPosition(SceneObject model, float boost) => Apply(model, MapLoader.LightAt(model.Position), boost);

    public static bool IsGlow(Renderer renderer)
    {
        // Parts that do not shine have no material.
        for (int i = 0; i < renderer.MaterialCount; i++)
        {
            if (renderer.GetMaterial(i) is { } material)
                return material.Shader?.Name == "RynMobile/Chrome";
        }
        return false;
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Tints models with the light of the ground on which they stand.</summary>
static partial class RynLighting
{
    public static void Apply(SceneObject model, Color light, float boost) { }

    public static void ApplyAtPosition(SceneObject model, float boost) => Apply(model, MapLoader.LightAt(model.Position), boost);
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The shimmer around a figure breathes.</summary>
sealed class AuroraFx : Component
{
    protected override void OnUpdate()
    {
        float level = 0.2f + 0.1f * MathF.Sin((float)Clock.Game);
        RynLighting.Apply(Owner, new(level, level, level), 1);
    }
}

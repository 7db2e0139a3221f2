using Orvane.Engine;

namespace Orvane;

/// <summary>Two rings that turn against each other over a circle, and a swelling glow.</summary>
sealed class ShieldGlow(Anchor on, int skill) : Effect
{
    public override bool Begin()
    {
        Color color = skill == 218 ? new(1, 0.1f, 0.2f) : new(0.8f, 0.5f, 0.2f);
        Show(Decal.Circle(on, color));
        ShieldRing.ShowPair(on, color);
        Show(new SwellingGlow(on, skill));
        Light(on.Place, color, tiles: 2);
        return false;
    }
}

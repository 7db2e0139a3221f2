using Orvane.Engine;

namespace Orvane;

/// <summary>Draws what lies behind a picture towards a colour, as dust and haze do: first it is darkened, then the colour is added.</summary>
static class Tinge
{
    /// <summary>Two sheets of the same picture, one that darkens and one that adds. The strength goes up to 1.</summary>
    public static void Quad(Sheet dark, Sheet light, GamePoint a, GamePoint b, GamePoint c, GamePoint d, Color color, float strength)
    {
        const float UNSEEN = 0.002f;
        strength = Maths.Clamp01(strength);
        if (strength < UNSEEN || !dark.IsThere || !light.IsThere)
            return;
        dark.Quad(a, b, c, d, new(strength, strength, strength));
        light.Quad(a, b, c, d, (color * strength).WithAlpha(1));
    }
}

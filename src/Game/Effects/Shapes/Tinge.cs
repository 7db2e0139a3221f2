using Orvane.Engine;

namespace Orvane;

/// <summary>Draws what lies behind a picture towards a colour, as dust and haze do: first it is darkened, then the colour is added.</summary>
static class Tinge
{
    /// <summary>Two sheets of the same picture, one that darkens and one that adds. The strength goes up to 1.</summary>
    public static void Quad(Sheet dark, Sheet light, GamePoint a, GamePoint b, GamePoint c, GamePoint d, Color color, float strength)
    {
        if (!Shades(dark, light, color, ref strength, out var shade))
            return;
        dark.Quad(a, b, c, d, new(strength, strength, strength));
        light.Quad(a, b, c, d, shade);
    }

    /// <summary>The same on the ground, see <see cref="Sheet.Drape(GamePoint, float, float, Color, float, float, float)"/>.</summary>
    public static void Drape(Sheet dark, Sheet light, GamePoint place, float width, float height, Color color, float strength, float turn)
    {
        if (!Shades(dark, light, color, ref strength, out var shade))
            return;
        dark.Drape(place, width, height, new(strength, strength, strength), turn);
        light.Drape(place, width, height, shade, turn);
    }

    static bool Shades(Sheet dark, Sheet light, Color color, ref float strength, out Color shade)
    {
        const float UNSEEN = 0.002f;
        strength = Maths.Clamp01(strength);
        shade = (color * strength).WithAlpha(1);
        return strength >= UNSEEN && dark.IsThere && light.IsThere;
    }
}

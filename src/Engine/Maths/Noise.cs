namespace Orvane.Engine;

/// <summary>Smooth random values over a plane, for pictures that the program paints.</summary>
public static class Noise
{
    /// <summary>From 0 to 1, one hill or hollow to a unit. Equal places have equal values.</summary>
    public static float At(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float s = x - column, t = y - row;
        float below = float.Lerp(Slope(column, row, s, t), Slope(column + 1, row, s - 1, t), Ease(s));
        float above = float.Lerp(Slope(column, row + 1, s, t - 1), Slope(column + 1, row + 1, s - 1, t - 1), Ease(s));
        return Maths.Clamp01(0.5f + 0.7f * float.Lerp(below, above, Ease(t)));
    }

    /// <summary>Each corner leans in one of eight directions.</summary>
    static float Slope(int column, int row, float x, float y)
    {
        const float ASLANT = 0.70710677f;
        uint hash = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        return ((hash ^ (hash >> 13)) & 7) switch
        {
            0 => x,
            1 => -x,
            2 => y,
            3 => -y,
            4 => (x + y) * ASLANT,
            5 => (x - y) * ASLANT,
            6 => (y - x) * ASLANT,
            _ => -(x + y) * ASLANT,
        };
    }

    static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);
}

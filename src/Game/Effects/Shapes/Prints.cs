using Orvane.Engine;

namespace Orvane;

/// <summary>Prints of feet on the ground, the oldest first. They follow its slope.</summary>
sealed class Prints(Sheet sheet)
{
    /// <summary>Its corners in the order of <see cref="Sheet.Quad(GamePoint, GamePoint, GamePoint, GamePoint, Color)"/>, and what is left of its life.</summary>
    record struct Print(GamePoint A, GamePoint B, GamePoint C, GamePoint D, float Life);

    const float ABOVE = 2;

    readonly List<Print> all = [];

    public int Count => all.Count;

    /// <summary>Half so long and wide, along a way of length 1. Beyond so many the oldest ones go.</summary>
    public void Add(GamePoint middle, GamePoint way, float length, float width, float life, int most)
    {
        if (all.Count >= most)
            all.RemoveRange(0, Math.Min(all.Count - most + 1, all.Count));
        if (most <= 0)
            return;
        GamePoint ahead = way * length, side = (-way.Y * width, way.X * width, 0);
        all.Add(new(OnSoil(middle - ahead - side), OnSoil(middle - ahead + side), OnSoil(middle + ahead + side), OnSoil(middle + ahead - side), life));
    }

    public void Age(float by)
    {
        int kept = 0;
        for (int i = 0; i < all.Count; i++)
        {
            var print = all[i];
            print.Life -= by;
            if (print.Life > 0)
                all[kept++] = print;
        }
        all.RemoveRange(kept, all.Count - kept);
    }

    /// <summary>Each in this colour, darker by what is left of its life as long as that is below a value.</summary>
    public void Draw(Color color, float fadesBelow)
    {
        foreach (var print in all)
            sheet.Quad(print.A, print.B, print.C, print.D, (color * Maths.Clamp01(print.Life / fadesBelow)).WithAlpha(1));
    }

    public void Clear() => all.Clear();

    static GamePoint OnSoil(GamePoint place) => place.WithZ((MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : place.Z) + ABOVE);
}

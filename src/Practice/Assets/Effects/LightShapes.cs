using System.Numerics;

namespace Orvane.Practice;

/// <summary>Thin shapes that carry a picture of light.</summary>
static class LightShapes
{
    /// <summary>A picture that lies on the ground, as wide as two radii.</summary>
    public static Sculptor Disc(this Sculptor s, string picture, float radius, float height = 3) =>
        s.Paint(picture).Plate(new(-radius, -radius, height), new(radius, -radius, height), new(radius, radius, height), new(-radius, radius, height));

    /// <summary>A band around the z axis through rings of a radius and a height. The picture goes around it so many times, its lower edge on the first ring.</summary>
    public static Sculptor Band(this Sculptor s, string picture, int sides, float repeats, params ReadOnlySpan<(float Radius, float Height)> rings)
    {
        for (int row = 0; row + 1 < rings.Length; row++)
        {
            float low = (float)row / (rings.Length - 1), high = (row + 1f) / (rings.Length - 1);
            for (int side = 0; side < sides; side++)
            {
                s.Paint(picture, new(repeats * side / sides, low, repeats * (side + 1) / sides, high));
                s.Plate(At(rings[row], side), At(rings[row], side + 1), At(rings[row + 1], side + 1), At(rings[row + 1], side));
            }
        }
        return s;

        Vector3 At((float Radius, float Height) ring, int side)
        {
            float angle = MathF.Tau * side / sides;
            return new(MathF.Cos(angle) * ring.Radius, MathF.Sin(angle) * ring.Radius, ring.Height);
        }
    }

    /// <summary>Two crossed plates along y, the head of the picture's streak at the front.</summary>
    public static Sculptor Streak(this Sculptor s, string picture, float front, float back, float width) => s.Paint(picture)
        .Plate(new(-width, -front, 0), new(-width, back, 0), new(width, back, 0), new(width, -front, 0))
        .Plate(new(0, -front, -width), new(0, back, -width), new(0, back, width), new(0, -front, width));

    /// <summary>The same picture on three plates across each other: a light that looks alike from all sides.</summary>
    public static Sculptor Glow(this Sculptor s, string picture, float radius, Vector3 centre = default)
    {
        Vector3 x = new(radius, 0, 0), y = new(0, radius, 0), z = new(0, 0, radius);
        return s.Paint(picture)
            .Plate(centre - x - y, centre + x - y, centre + x + y, centre - x + y)
            .Plate(centre - x - z, centre + x - z, centre + x + z, centre - x + z)
            .Plate(centre - y - z, centre + y - z, centre + y + z, centre - y + z);
    }
}

using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// The evening over the valley: the game has no sky there, and its fog is black. So a vault hangs over the flight, near enough to be
/// seen through the fog, with stars and lanterns below it. Places are in tiles, heights in units.
/// </summary>
static class ValleySky
{
    const string PICTURE = "cielo_R.jpg", HAZE = "bruma_R.jpg", STAR = "estrella_R.jpg";
    const int FIRST_NUMBER = 200;
    /// <summary>How far it reaches from the flight, how wide its cells are, and from where it is looked at.</summary>
    const float REACH = 34, CELL = 3, FOOT = 100, TOP = 1650, EYE = 490;

    /// <summary>The haze lies in thin sheets between these heights: of a single one, trees and slopes would show the edge.</summary>
    const int HAZES = 6;
    const float HAZE_FOOT = 530, HAZE_TOP = 1080;

    static readonly Vector2 low = new(-3, 141), high = new(153, 255);

    /// <summary>Models take the light of the ground below their middle. Nobody sees this place, so it can be as bright as a light.</summary>
    static readonly Vector2 bright = new(250, 8);

    /// <summary>The lanterns: where they hang, and how large they are.</summary>
    public static void Hang(Landscape map, AssetFolder assets, string folder, ReadOnlySpan<Vector2> flight, IEnumerable<(Vector3 Place, float Scale)> lanterns, int seed)
    {
        map.Glow(bright.X, bright.Y, 4, new(9));
        var points = flight.ToArray();
        Add("Cielo", 0, sculptor => Vault(sculptor, PICTURE, points, (x, y) => HeightAt(x, y, points)));
        Add("Estrellas", 1, sculptor => Stars(sculptor, points, seed));
        // Far along the valley the vault is lost in the fog. What hangs lower is seen there.
        Add("Bruma", 3, sculptor =>
        {
            for (int i = 0; i < HAZES; i++)
            {
                float high = float.Lerp(HAZE_FOOT, HAZE_TOP, i / (HAZES - 1f));
                Vault(sculptor, HAZE, points, (_, _) => high);
            }
        });
        Add("Faroles", 2, sculptor =>
        {
            var shape = Scenery.Build("SkyLantern");
            foreach (var (place, scale) in lanterns)
            {
                foreach (var (texture, corners) in shape.Meshes)
                    sculptor.Model.Mesh(texture).AddRange(corners.Select(corner => corner with { Place = corner.Place * scale + From(place) }));
            }
        });
        assets.Paint(folder + PICTURE, Paint(512, 384, (x, y) => Colour(x, y, points, seed) * Seen(x, y, points, map)));
        // Mountains rise through it: there it is clear, or one would see where.
        assets.Paint(folder + HAZE, Paint(128, 96, (x, y) =>
            new Vector3(0.08f, 0.08f, 0.14f) / HAZES * Math.Clamp((HAZE_TOP - map.HeightAt(x, y)) / 400, 0, 1) * Math.Clamp((REACH - Scatter.ToPath(x, y, points)) / 12, 0, 1)));
        assets.Paint(folder + STAR, Picture.Paint(16, 16, (u, v) => new Vector4(0.52f, 0.5f, 0.47f, 1) * MathF.Pow(Math.Clamp(1 - Vector2.Distance(new(u, v), new(0.5f)) * 2.1f, 0, 1), 1.5f)));

        void Add(string name, int number, Action<Sculptor> build)
        {
            var sculptor = new Sculptor(new(new()));
            sculptor.Model.Skeleton.Add("base", null, default);
            build(sculptor);
            map.Place(name, FIRST_NUMBER + number, sculptor.Model, new(bright * 100, 0));
        }
    }

    /// <summary>How high it hangs: flat above the flight, and steep where it ends.</summary>
    public static float HeightAt(float x, float y, ReadOnlySpan<Vector2> flight)
    {
        float share = Math.Clamp(Scatter.ToPath(x, y, flight) / REACH, 0, 1);
        return float.Lerp(TOP, FOOT, share * share * share);
    }

    /// <summary>Where land goes on rising behind the vault, it begins clear: or its edge would run over the slope. Elsewhere there is only black behind it.</summary>
    static float Seen(float x, float y, ReadOnlySpan<Vector2> flight, Landscape map)
    {
        const float SOFT = 300, BEHIND = 6;
        Vector2 at = new(x, y), near = flight[0];
        foreach (var point in flight)
        {
            if (Vector2.DistanceSquared(point, at) < Vector2.DistanceSquared(near, at))
                near = point;
        }
        var behind = at + (at - near) * (BEHIND / MathF.Max(Vector2.Distance(at, near), 1));
        float high = HeightAt(x, y, flight), above = Math.Clamp((high - map.HeightAt(x, y)) / SOFT, 0, 1);
        return float.Lerp(1, above, Math.Clamp((map.HeightAt(behind.X, behind.Y) - high) / SOFT, 0, 1));
    }

    static Vector3 From(Vector3 place) => place - new Vector3(bright * 100, 0);

    static Picture Paint(int width, int height, Func<float, float, Vector3> colour) =>
        Picture.Paint(width, height, (u, v) => new(colour(float.Lerp(low.X, high.X, u), float.Lerp(high.Y, low.Y, v)), 1));

    static void Vault(Sculptor sculptor, string picture, Vector2[] flight, Func<float, float, float> height)
    {
        for (float y = low.Y; y < high.Y; y += CELL)
        {
            for (float x = low.X; x < high.X; x += CELL)
            {
                if (Scatter.ToPath(x + CELL / 2, y + CELL / 2, flight) < REACH + CELL)
                    sculptor.Face(picture, Corner(x, y), Corner(x, y + CELL), Corner(x + CELL, y + CELL), Corner(x + CELL, y));
            }
        }

        (Vector3, Vector2) Corner(float x, float y) => (From(new(x * 100, y * 100, height(x, y))), (new Vector2(x, y) - low) / (high - low));
    }

    static void Stars(Sculptor sculptor, Vector2[] flight, int seed)
    {
        const int COUNT = 900;
        sculptor.Paint(STAR);
        for (int i = 0; i < COUNT; i++)
        {
            var at = low + (high - low) * new Vector2(Noise.Random(i, 31, seed), Noise.Random(i, 32, seed));
            if (Scatter.ToPath(at.X, at.Y, flight) > REACH * 0.97f)
                continue;
            var place = new Vector3(at * 100, HeightAt(at.X, at.Y, flight) - 30);
            var near = flight.MinBy(point => Vector2.DistanceSquared(point, at));
            var way = Vector3.Normalize(new Vector3(near * 100, EYE) - place);
            var across = Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Z) > 0.9f ? Vector3.UnitY : Vector3.UnitZ, way));
            float bright = Noise.Random(i, 33, seed), half = 10 + 16 * bright * bright * bright;
            Vector3 right = across * half, up = Vector3.Cross(way, across) * half;
            place = From(place);
            sculptor.Plate(place - right - up, place + right - up, place + right + up, place - right + up);
        }
    }

    /// <summary>Dark blue above, with the last light of the day over the mountains, and thin clouds.</summary>
    static Vector3 Colour(float x, float y, Vector2[] flight, int seed)
    {
        float share = Math.Clamp(Scatter.ToPath(x, y, flight) / REACH, 0, 1);
        float thick = Math.Clamp((Noise.Clouds(x / 256, y / 256, 16, seed + 41, 5) - 0.48f) * 3, 0, 1);
        var sky = Vector3.Lerp(new(0.055f, 0.085f, 0.21f), new(0.25f, 0.23f, 0.36f), share * share);
        return sky + new Vector3(0.05f, 0.05f, 0.07f) * thick;
    }
}

/*
 * Finds where icicles can hang on a model, by taking the lowest corners of its roof triangles. Of
 * keeps each result by model name, empty ones too, so a model is parsed once until Reset.
 */
namespace Orvane;

/// <summary>Points along the lower edge of a tiled roof, in the space of its model.</summary>
static class Eaves
{
    const string TILES = "titel";
    const float CELL = 22;

    static readonly Dictionary<string, GamePoint[]> known = [];

    /// <summary>None for a model without a roof.</summary>
    public static GamePoint[] Of(string model)
    {
        if (!known.TryGetValue(model, out var points))
            known.Add(model, points = Find(model));
        return points;
    }

    static void Reset() => known.Clear();

    static GamePoint[] Find(string model)
    {
        if (SmdModelLoader.Parse(model) is not { } parsed)
            return [];
        List<GamePoint> corners = [];
        foreach (var (texture, triangles) in parsed.Submeshes)
        {
            if (!texture.Contains(TILES, StringComparison.OrdinalIgnoreCase))
                continue;
            foreach (int i in triangles)
                corners.Add((parsed.Vertices[i].X, parsed.Vertices[i].Y, parsed.Vertices[i].Z));
        }
        if (corners.Count == 0)
            return [];

        float lowest = corners.Min(corner => corner.Z), highest = corners.Max(corner => corner.Z);
        // The lowest 12 percent of the roof, but at least 6 units: a roof from 200 to 300 gives
        // corners up to 212.
        float below = lowest + MathF.Max((highest - lowest) * 0.12f, 6);
        var cells = new HashSet<(int, int)>();
        // Add is false for a cell already taken, so the first corner in each square of 22 stays.
        return [.. corners.Where(corner => corner.Z <= below && cells.Add(((int)MathF.Round(corner.X / CELL), (int)MathF.Round(corner.Y / CELL))))];
    }
}

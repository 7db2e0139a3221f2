namespace Orvane;

/// <summary>Points along the upper rim of a cliff's model, each with the way outwards, in the space of the model.</summary>
sealed record CliffRim((GamePoint Point, GamePoint Outwards)[] Points)
{
    const int MOST = 16;

    /// <summary>Null without its file, or without a rim.</summary>
    public static CliffRim? Read(string model)
    {
        if (SmdModelLoader.Parse(model) is not { Vertices.Length: > 0 } parsed)
            return null;
        const float UPPER = 0.15f, OUTER = 0.45f, CELL = 25;
        var corners = parsed.Vertices;
        GamePoint middle = (corners.Average(corner => corner.X), corners.Average(corner => corner.Y), 0);
        float top = corners.Max(corner => corner.Z), height = top - corners.Min(corner => corner.Z);
        float reach = corners.Max(corner => middle.Along((corner.X, corner.Y, 0)));

        var cells = new HashSet<(int, int)>();
        List<(GamePoint, GamePoint)> rim = [];
        foreach (var corner in corners)
        {
            GamePoint point = (corner.X, corner.Y, corner.Z);
            if (point.Z >= top - UPPER * height && middle.Along(point) >= OUTER * reach && reach > 0 && cells.Add(((int)MathF.Round(point.X / CELL), (int)MathF.Round(point.Y / CELL))))
                rim.Add((point, (point - middle).WithZ(0).Direction()));
        }
        if (rim.Count == 0)
            return null;
        int count = Math.Min(rim.Count, MOST);
        return new([.. Enumerable.Range(0, count).Select(i => rim[i * rim.Count / count])]);
    }
}

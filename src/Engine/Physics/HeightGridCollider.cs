using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// The triangles of a tile: both, one of the four that are left where a corner is cut off, or none. Left and right follow x,
/// bottom and top follow z.
/// </summary>
public enum TileShape : byte { Whole, None, WithoutBottomLeft, WithoutBottomRight, WithoutTopLeft, WithoutTopRight }

/// <summary>
/// Ground from a grid of heights; x and z run with the columns and rows. The arrays can be rewritten at any time.
/// Only rays from above meet it.
/// </summary>
public sealed class HeightGridCollider : Collider
{
    // Between two tiles a ray may seem to be this far below the ground already.
    const float SLACK = 0.01f;

    /// <summary>(Columns + 1) x (Rows + 1) heights, row by row.</summary>
    public float[] Heights { get; set; } = [];
    /// <summary>Columns x Rows shapes, row by row; without any, all tiles are whole.</summary>
    public TileShape[] Tiles { get; set; } = [];
    public int Columns { get; set { field = value; ShapeChanged(); } }
    public int Rows { get; set { field = value; ShapeChanged(); } }
    public float TileSize { get; set { field = value; ShapeChanged(); } } = 100;

    // The heights may change unseen, so the box is as high as any world.
    private protected override Bounds LocalBounds => new(new(0, -1e6f, 0), new(Columns * TileSize, 1e6f, Rows * TileSize));

    /// <summary>Follows the ray from tile to tile; straight down that is one.</summary>
    private protected override bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = 0;
        if (Heights.Length < (Columns + 1) * (Rows + 1))
            return false;

        // From here on x and z count tiles.
        var unit = new Vector3(TileSize, 1, TileSize);
        (origin, direction) = (origin / unit, direction / unit);
        if (!Clip(origin.X, direction.X, Columns, ref distance, ref length) || !Clip(origin.Z, direction.Z, Rows, ref distance, ref length))
            return false;

        var (stepX, stepZ) = (MathF.Sign(direction.X), MathF.Sign(direction.Z));
        int column = Math.Clamp((int)(origin.X + direction.X * distance), 0, Columns - 1);
        int row = Math.Clamp((int)(origin.Z + direction.Z * distance), 0, Rows - 1);
        while ((uint)column < Columns && (uint)row < Rows)
        {
            float leavesColumn = stepX == 0 ? float.PositiveInfinity : (column + (stepX > 0 ? 1 : 0) - origin.X) / direction.X;
            float leavesRow = stepZ == 0 ? float.PositiveInfinity : (row + (stepZ > 0 ? 1 : 0) - origin.Z) / direction.Z;
            float leaves = MathF.Min(length, MathF.Min(leavesColumn, leavesRow));
            var inTile = origin - new Vector3(column, 0, row);
            if (MeetsTile(row * Columns + column, row * (Columns + 1) + column, inTile, direction, distance, leaves, out float met, ref normal))
            {
                distance = met;
                return true;
            }
            if (leaves >= length)
                return false;

            distance = leaves;
            if (leavesColumn <= leavesRow)
                column += stepX;
            else
                row += stepZ;
        }
        return false;
    }

    /// <summary>Shortens the way to the part on which one coordinate lies between 0 and the end.</summary>
    static bool Clip(float place, float speed, float end, ref float from, ref float to)
    {
        if (speed == 0)
            return place >= 0 && place <= end;
        float a = -place / speed, b = (end - place) / speed;
        from = MathF.Max(from, MathF.Min(a, b));
        to = MathF.Min(to, MathF.Max(a, b));
        return from <= to;
    }

    /// <summary>Tests the way through one tile, on each side of its diagonal. The place counts from the tile's first corner.</summary>
    bool MeetsTile(int tile, int corner, Vector3 origin, Vector3 direction, float from, float to, out float distance, ref Vector3 normal)
    {
        distance = 0;
        var shape = tile < Tiles.Length ? Tiles[tile] : TileShape.Whole;
        if (shape == TileShape.None)
            return false;

        float a = Heights[corner], b = Heights[corner + 1], c = Heights[corner + Columns + 1], d = Heights[corner + Columns + 2];
        var (start, end) = (origin + direction * from, origin + direction * to);

        // Corner a is the first, b follows along x, c along z, d lies opposite. The diagonal runs from b to c, but from a to d
        // where b or c is cut off. The slopes of each side are those of its two edges along the axes.
        bool otherDiagonal = shape is TileShape.WithoutBottomRight or TileShape.WithoutTopLeft;
        float sideAtStart = otherDiagonal ? start.X - start.Z : start.X + start.Z - 1;
        float sideAtEnd = otherDiagonal ? end.X - end.Z : end.X + end.Z - 1;
        var first = otherDiagonal ? new Vector3(d - c, a, c - a) : new Vector3(b - a, a, c - a);
        var second = otherDiagonal ? new Vector3(b - a, a, d - b) : new Vector3(d - c, b + c - d, d - b);
        bool hasFirst = shape is not (TileShape.WithoutBottomLeft or TileShape.WithoutTopLeft);
        bool hasSecond = shape is not (TileShape.WithoutTopRight or TileShape.WithoutBottomRight);

        float crosses = sideAtStart * sideAtEnd < 0 ? from + (to - from) * sideAtStart / (sideAtStart - sideAtEnd) : to;
        // Straight down through the middle of a tile runs along the diagonal, which belongs to both.
        bool beginsFirst = sideAtStart < 0 || sideAtStart == 0 && (sideAtEnd < 0 || sideAtEnd == 0 && hasFirst);
        if ((beginsFirst ? hasFirst : hasSecond) && MeetsPlane(beginsFirst ? first : second, origin, direction, from, crosses, out distance, ref normal))
            return true;
        return crosses < to && (beginsFirst ? hasSecond : hasFirst) &&
            MeetsPlane(beginsFirst ? second : first, origin, direction, crosses, to, out distance, ref normal);
    }

    /// <summary>A plane is its slope along x, its height at the first corner and its slope along z.</summary>
    bool MeetsPlane(Vector3 plane, Vector3 origin, Vector3 direction, float from, float to, out float distance, ref Vector3 normal)
    {
        float above = origin.Y - plane.Y - origin.X * plane.X - origin.Z * plane.Z;
        float climb = direction.Y - direction.X * plane.X - direction.Z * plane.Z;
        distance = from;
        if (climb >= 0 || above + climb * from < -SLACK || above + climb * to > 0)
            return false;
        distance = MathF.Max(from, -above / climb);
        normal = new(-plane.X / TileSize, 1, -plane.Z / TileSize);
        return true;
    }
}

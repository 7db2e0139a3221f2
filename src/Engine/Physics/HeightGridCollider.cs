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
    public int Columns { get; set { field = value; Moved(); } }
    public int Rows { get; set { field = value; Moved(); } }
    public float TileSize { get; set { field = value; Moved(); } } = 100;

    bool HasTiles => Columns > 0 && Rows > 0 && Heights.Length >= (Columns + 1) * (Rows + 1);

    // The heights may change unseen, so the box is as high as any world.
    private protected override Bounds LocalBounds => new(new(0, -1e6f, 0), new(Columns * TileSize, 1e6f, Rows * TileSize));

    /// <summary>Upright ground answers from the one tile below the point.</summary>
    internal override bool MeetsBelow(Vector3 from, float length, out float distance, out Vector3 normal)
    {
        ref readonly var m = ref ToLocal;
        if (m.M21 != 0 || m.M23 != 0 || m.M22 <= 0 || !HasTiles || IsDestroyed)
            return base.MeetsBelow(from, length, out distance, out normal);

        distance = 0;
        normal = default;
        var place = Vector3.Transform(from, m);
        float x = place.X / TileSize, z = place.Z / TileSize;
        int column = Math.Clamp((int)x, 0, Columns - 1), row = Math.Clamp((int)z, 0, Rows - 1);
        x -= column;
        z -= row;
        if (x is < 0 or > 1 || z is < 0 or > 1)
            return false;

        var tile = new Tile(this, column, row);
        if (!tile.GetPlane(tile.SideOf(x, z), out var plane))
            return false;
        distance = (place.Y - plane.Y - x * plane.X - z * plane.Z) / m.M22;
        normal = NormalToWorld(NormalOf(plane));
        return distance >= 0 && distance <= length;
    }

    /// <summary>Follows the ray from tile to tile.</summary>
    private protected override bool MeetsLocal(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = 0;
        if (!HasTiles)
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
            if (MeetsTile(new(this, column, row), origin - new Vector3(column, 0, row), direction, ref distance, leaves, ref normal))
                return true;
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

    /// <summary>Tests the way through one tile, on each side of its diagonal. The origin counts from the tile's first corner.</summary>
    bool MeetsTile(in Tile tile, Vector3 origin, Vector3 direction, ref float distance, float to, ref Vector3 normal)
    {
        var (start, end) = (origin + direction * distance, origin + direction * to);
        float sideAtStart = tile.SideOf(start.X, start.Z), sideAtEnd = tile.SideOf(end.X, end.Z);
        float from = distance;
        float crosses = sideAtStart * sideAtEnd < 0 ? from + (to - from) * sideAtStart / (sideAtStart - sideAtEnd) : to;
        float side = sideAtStart == 0 ? sideAtEnd : sideAtStart;
        return MeetsSide(tile, side, origin, direction, from, crosses, ref distance, ref normal) ||
            crosses < to && MeetsSide(tile, -side, origin, direction, crosses, to, ref distance, ref normal);
    }

    bool MeetsSide(in Tile tile, float side, Vector3 origin, Vector3 direction, float from, float to, ref float distance, ref Vector3 normal)
    {
        if (!tile.GetPlane(side, out var plane))
            return false;
        float above = origin.Y - plane.Y - origin.X * plane.X - origin.Z * plane.Z;
        float climb = direction.Y - direction.X * plane.X - direction.Z * plane.Z;
        if (climb >= 0 || above + climb * from < -SLACK || above + climb * to > 0)
            return false;
        distance = MathF.Max(from, -above / climb);
        normal = NormalOf(plane);
        return true;
    }

    Vector3 NormalOf(Vector3 plane) => new(-plane.X / TileSize, 1, -plane.Z / TileSize);

    /// <summary>
    /// The corners of a tile: a is the first, b follows along x, c along z, d lies opposite. Its diagonal runs from b to c, but
    /// from a to d where b or c is cut off.
    /// </summary>
    readonly struct Tile
    {
        readonly float a, b, c, d;
        readonly TileShape shape;

        internal Tile(HeightGridCollider ground, int column, int row)
        {
            int corner = row * (ground.Columns + 1) + column, tile = row * ground.Columns + column;
            var heights = ground.Heights;
            (a, b, c, d) = (heights[corner], heights[corner + 1], heights[corner + ground.Columns + 1], heights[corner + ground.Columns + 2]);
            shape = tile < ground.Tiles.Length ? ground.Tiles[tile] : TileShape.Whole;
        }

        bool OtherDiagonal => shape is TileShape.WithoutBottomRight or TileShape.WithoutTopLeft;

        /// <summary>Negative on one side of the diagonal, positive on the other.</summary>
        internal float SideOf(float x, float z) => OtherDiagonal ? x - z : x + z - 1;

        /// <summary>
        /// The triangle on one side: its slope along x, its height at corner a and its slope along z, all for one tile's length.
        /// The diagonal itself belongs to both sides.
        /// </summary>
        internal bool GetPlane(float side, out Vector3 plane)
        {
            bool hasFirst = shape is TileShape.Whole or TileShape.WithoutTopRight or TileShape.WithoutBottomRight;
            bool hasSecond = shape is TileShape.Whole or TileShape.WithoutBottomLeft or TileShape.WithoutTopLeft;
            if (side <= 0 && hasFirst)
                plane = new(OtherDiagonal ? d - c : b - a, a, c - a);
            else if (side >= 0 && hasSecond)
                plane = OtherDiagonal ? new(b - a, a, d - b) : new(d - c, b + c - d, d - b);
            else
                plane = default;
            return side <= 0 && hasFirst || side >= 0 && hasSecond;
        }
    }
}

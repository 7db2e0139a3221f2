using Orvane.Engine;

namespace Orvane;

// What is left of each tile where the ground ends.
partial class MapAttributes
{
    /// <summary>
    /// Holes are no tile at all. With cut corners, a tile between two holes that meet at one of its corners ends there in a slant.
    /// </summary>
    public static TileShape ShapeOf(ushort[]? walls, int x, int y, bool cutCorners)
    {
        if (walls is null)
            return TileShape.Whole;
        if ((walls[x + SIZE * y] & TW_NOGROUND) != 0)
            return TileShape.None;
        if (!cutCorners)
            return TileShape.Whole;

        bool left = IsVoid(walls, x - 1, y), right = IsVoid(walls, x + 1, y), below = IsVoid(walls, x, y - 1), above = IsVoid(walls, x, y + 1);
        if (left == right || below == above || !IsVoid(walls, left ? x - 1 : x + 1, below ? y - 1 : y + 1))
            return TileShape.Whole;
        return (left, below) switch
        {
            (true, true) => TileShape.WithoutBottomLeft,
            (false, true) => TileShape.WithoutBottomRight,
            (true, false) => TileShape.WithoutTopLeft,
            _ => TileShape.WithoutTopRight,
        };
    }

    /// <summary>Beyond the last tile there is no ground either.</summary>
    public static bool IsVoid(ushort[] walls, int x, int y) =>
        x is < 0 or >= SIZE - 1 || y is < 0 or >= SIZE - 1 || (walls[x + SIZE * y] & TW_NOGROUND) != 0;
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Light that falls aslant out of the height: a broad strip that always turns to the camera.</summary>
static class Shaft
{
    /// <summary>Where it gets its colours, as shares of its height: both ends are soft.</summary>
    const float FULL_BELOW = 0.12f, FULL_ABOVE = 0.7f;

    /// <summary>The colours are those near the ground and near the top. It leans towards the sun by a share of its height.</summary>
    public static void Draw(GamePoint foot, float height, float widthBelow, float widthAbove, Color below, Color above, float tilt = 0)
    {
        var aside = View.Right.WithZ(0).Direction() / 2;
        var way = GamePoint.Of(Air.Now.ToSun).WithZ(0).Direction() * (tilt * height) + (0, 0, height);

        void Piece(float from, Color first, float to, Color second)
        {
            GamePoint low = foot + way * from, high = foot + way * to;
            GamePoint lowSide = aside * float.Lerp(widthBelow, widthAbove, from), highSide = aside * float.Lerp(widthBelow, widthAbove, to);
            // The middle row of a glow: bright inside, dark at both sides.
            Sheets.Light.Quad(
                new(low - lowSide, 0, 0.5f, first), new(low + lowSide, 1, 0.5f, first),
                new(high + highSide, 1, 0.5f, second), new(high - highSide, 0, 0.5f, second));
        }

        Piece(0, Color.Black, FULL_BELOW, below);
        Piece(FULL_BELOW, below, FULL_ABOVE, above);
        Piece(FULL_ABOVE, above, 1, Color.Black);
    }
}

namespace Orvane;

/// <summary>Snow, trees and gifts in the first town.</summary>
sealed class ChristmasTown : Ambience
{
    const int HOUSE_FLOOR = 4;

    /// <summary>The ground and its light are dressed when the operator asks for it.</summary>
    public static bool IsOn => UiConfig.Num(UiConfig.Navidad, "ziruride", 0) >= 0.5f;

    protected override Section Wish => Section.None;

    /// <summary>One of the four tiles around a corner of the ground is a house's floor.</summary>
    public static bool IsIndoors(MapLoader.Grids grids, int x, int y)
    {
        for (int row = Math.Max(y - 1, 0); row <= y; row++)
        {
            for (int column = Math.Max(x - 1, 0); column <= x; column++)
            {
                if (grids.Layer1(column + MapLoader.SIZE * row) == HOUSE_FLOOR)
                    return true;
            }
        }
        return false;
    }
}

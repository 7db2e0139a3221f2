namespace Orvane.Practice;

/// <summary>Rock below the edges of the ground, which has no thickness of its own.</summary>
static class Precipice
{
    /// <summary>Where the ground may be cut across a corner, the rock stands across it as well. Nobody sees what looks north.</summary>
    public static void Hang(Landscape map, string model, string across, Func<int, int, bool> isHole)
    {
        for (int y = 1; y < MapFiles.SIDE - 1; y++)
        {
            for (int x = 1; x < MapFiles.SIDE - 1; x++)
            {
                if (isHole(x, y))
                    continue;
                bool west = isHole(x - 1, y), east = isHole(x + 1, y), south = isHole(x, y - 1), north = isHole(x, y + 1);
                if (west != east && south != north)
                {
                    if (south)
                        map.Place(across, x + 0.5f, y + 0.5f, west ? -45 : 45);
                    continue;
                }
                if (south)
                    map.Place(model, x + 0.5f, y);
                if (west)
                    map.Place(model, x, y + 0.5f, -90);
                if (east)
                    map.Place(model, x + 1, y + 0.5f, 90);
            }
        }
    }
}

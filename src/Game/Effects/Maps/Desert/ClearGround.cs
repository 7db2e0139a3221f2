/*
 * Stamps each placed object onto the tiles around it, so that every tile ends up with the distance
 * from its centre to the nearest object close by. DesertDecor runs Measure once on entering and
 * then asks At for each tile.
 */
namespace Orvane;

/// <summary>How far each tile of the map is from the nearest object.</summary>
static class ClearGround
{
    const int REACH = 4;

    static readonly float[] distances = new float[MapLoader.CELLS];

    public static void Measure()
    {
        const float FREE = 1e9f;
        // Tiles no object reaches keep this huge value and so pass a least-distance test.
        Array.Fill(distances, FREE);
        foreach (var thing in PlacedThing.All)
        {
            int left = At(thing.Place.X, -REACH), right = At(thing.Place.X, REACH), top = At(thing.Place.Y, REACH);
            for (int y = At(thing.Place.Y, -REACH); y <= top; y++)
            {
                for (int x = left; x <= right; x++)
                {
                    ref float distance = ref distances[x + MapLoader.SIZE * y];
                    distance = MathF.Min(distance, thing.Place.Along((100 * x + 50, 100 * y + 50, 0)));
                }
            }
        }

        static int At(float place, int more) => Math.Clamp((int)(place / 100 + more), 0, MapLoader.SIZE - 1);
    }

    public static float At(int x, int y) => distances[x + MapLoader.SIZE * y];
}

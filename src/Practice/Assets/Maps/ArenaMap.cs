/*
 * Builds map 10, a round arena that is level around its middle and breaks into crags and fire
 * outside. Make sets heights, ground, covers, light and blocked tiles as functions of the place,
 * then sets up the props, and writes the map last with Paint for its ground pictures. Most of
 * these functions start from the distance that From measures, so RADIUS moves floor, limits and
 * pillars together. Heights must be set before HeightAt is asked for the skull and the growth in
 * Around.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>The devil's square: a round arena of black rock between lakes of fire, under the skull of its first champion.</summary>
static class ArenaMap
{
    const int NUMBER = 10;

    const float FLOOR = 200, FIRE = 130, RADIUS = 11;

    static readonly Vector2 middle = new(128, 40);

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        map.Heights((x, y) => Height(x, y, seed));
        map.Ground((x, y) => From(x, y) > RADIUS + 2 ? GroundArt.CLIFF : GroundArt.GRASS);
        // A disc of slabs that ends between 4 and 5 tiles from the middle, and a ring around 7
        // that is full from 6.2 to 7.8.
        map.Cover(GroundArt.SLABS, (x, y) => MathF.Max(Scatter.Fade(From(x, y), 4, 5), Scatter.Fade(MathF.Abs(From(x, y) - 7), 0.8f, 1.8f)));
        map.Cover(GroundArt.WATER, (x, y) => From(x, y) < RADIUS + 2 ? 0 : Scatter.Fade(Height(x, y, seed), FIRE + 14, FIRE + 40));
        map.Light((x, y) => new Vector3(0.62f, 0.56f, 0.56f) * (0.8f + 0.3f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)) + new Vector3(0.5f, 0.18f, 0.03f) * Scatter.Fade(Height(x, y, seed), FIRE, FIRE + 90));
        // Tiles are judged by their centres. Walking ends 9.6 tiles out, before the level floor
        // does at 12.
        map.Block((x, y) => From(x + 0.5f, y + 0.5f) > RADIUS - 1.4f);

        const int PILLARS = 15;
        for (int i = 0; i < PILLARS; i++)
        {
            float angle = (i + 0.5f) * MathF.Tau / PILLARS;
            Vector2 way = new(MathF.Cos(angle), MathF.Sin(angle)), place = middle + way * (RADIUS + 0.4f);
            // Between the eye and the arena all is low.
            bool isBefore = way.Y < -0.2f;
            map.Place(isBefore ? "DungeonPillar03" : "DungeonPillar02", place.X, place.Y, angle * 180 / MathF.PI, isBefore ? 0.9f : 1.5f);
            if (i % 3 == 1)
                Fire(map, middle + way * (RADIUS - 2.4f));
            if (!isBefore && i % 3 != 1)
                map.Place("Bones01", place.X - way.X * 1.6f, place.Y - way.Y * 1.6f, i * 50);
        }
        // The lift takes the height of the ground out again, so the skull's foot is at 180
        // whatever the noise makes there.
        map.Place("GreatSkull01", middle.X, middle.Y + RADIUS + 3.6f, scale: 1.5f, lift: FLOOR - 20 - map.HeightAt(middle.X, middle.Y + RADIUS + 3.6f));
        foreach (int side in (int[])[-1, 1])
        {
            map.Place("LavaFall01", middle.X + side * 8, middle.Y + RADIUS + 2.4f, scale: 1.5f);
            map.Build("DungeonThrone01", middle + new Vector2(side * 4.2f, 8.4f), middle, 2, 2);
        }
        Around(map, seed);
        map.Write(assets, NUMBER, seed, Paint);
    }

    static float From(float x, float y) => Vector2.Distance(new(x, y), middle);

    static float Height(float x, float y, int seed)
    {
        float away = From(x, y) - RADIUS;
        if (away < 1)
            return FLOOR;
        // Noise below about 0.25 would fall under 130 and is raised to it, which makes the lakes
        // level. The slope from floor to crags runs from 12 to 15 tiles out, so 13.5 is half way.
        float crags = FIRE - 60 + 420 * MathF.Pow(Noise.Clouds(x / 256, y / 256, 22, seed, 4), 1.4f);
        return float.Lerp(FLOOR, MathF.Max(crags, FIRE), Math.Clamp((away - 1) / 3, 0, 1));
    }

    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.GRASS => Surfaces.Earth(new(98, 84, 80), new(72, 60, 60), 0.4f, seed),
        GroundArt.SLABS => Surfaces.Blocks(new(112, 100, 102), new(70, 44, 40), 8, 7, seed),
        GroundArt.CLIFF => Surfaces.Rock(new(92, 74, 76), seed),
        // What burns is cracked where it cools.
        GroundArt.WATER => Surfaces.Cobbles(new(150, 44, 18), new(255, 190, 70), 6, seed),
        _ => GroundArt.Paint(tile, seed),
    };

    static void Fire(Landscape map, Vector2 place)
    {
        map.Build("FireBowl01", place, middle, 0.8f, 0.8f, 1.3f);
        map.Glow(place.X, place.Y, 6, new(0.3f, 0.12f, 0.02f));
    }

    static void Around(Landscape map, int seed)
    {
        for (float y = 8; y < 90; y += 5)
        {
            for (float x = 80; x < 176; x += 5)
            {
                int i = (int)(x * 31 + y * 7);
                var place = new Vector2(x, y) + 4 * new Vector2(Noise.Random(i, 0, seed), Noise.Random(i, 1, seed));
                // The second distance keeps the near side low: straight before the arena a place
                // at y 20 is 20 tiles off, but 8 tiles on it would be within 13, and so it is
                // dropped.
                if (From(place.X, place.Y) > RADIUS + 5 && From(place.X, place.Y + 8) > RADIUS + 2 && Noise.Random(i, 2, seed) < 0.5f && map.HeightAt(place.X, place.Y) > FIRE + 30)
                    map.Place(i % 3 == 0 ? "Stalagmite01" : i % 3 == 1 ? "BareTree01" : "Rubble01", place.X, place.Y, i * 40, 1.2f + Noise.Random(i, 3, seed));
            }
        }
    }
}

/*
 * Makes three maps from one recipe, in which a Country supplies the number, plants, light and
 * tint, and then writes two water pictures for the flooded one. The public Make runs the countries
 * side by side and the private one builds each on a Landscape of its own. All share one road, from
 * which the hills, rim, plants and boardwalk take their distance or direction. Number 25 is the
 * exception: it has a higher, flat floor and a boardwalk.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>A country without a town: how its ground, plants and light look. Coarse ones have their heights in a picture.</summary>
record Country(int Number, string[] Trees, string[] Plants, Vector3 Light, Vector3 Tint, bool Coarse = false)
{
    public Picture Paint(byte tile, int seed) => tile switch
    {
        _ => GroundArt.Paint(tile, seed).Times((_, _) => new(Tint, 1)),
    };
}

/// <summary>The maps around the town, and small ones for places where the game does something special with the ground.</summary>
static class WildMaps
{
    static readonly Country[] countries =
    [
        new(10, ["StoneWall06", "Tree07"], ["Stone01", "Tomb01"], new(0.5f, 0.46f, 0.56f), new(0.9f, 0.7f, 0.7f)),
        new(25, ["Stone05", "Stone04"], ["Stone03"], new(0.6f, 0.64f, 0.74f), new(0.8f, 0.86f, 0.96f)),
        new(70, ["StoneWall02", "StoneWall06"], ["Stone01"], new(0.66f, 0.64f, 0.62f), new(0.9f, 0.9f, 0.9f), Coarse: true),
    ];

    static readonly Vector2[] road = [new(128, 16), new(128, 60), new(116, 96), new(128, 128), new(152, 150), new(140, 196), new(128, 240)];

    public static void Make(AssetFolder assets, int seed)
    {
        // The countries share only the asset folder and fields that are read, so anything added to
        // the private Make must not write to shared state. The seeds lie apart by number: 10 adds
        // 1000 and 25 adds 2500.
        Parallel.ForEach(countries, country => Make(assets, country, seed + country.Number * 100));
        var water = Surfaces.Water(new(60, 130, 170), new(200, 236, 246), seed);
        assets.Write("Object25/water1.tga", Tga.WithAlpha(water.Times((_, _) => new(1, 1, 1, 0.9f))));
        assets.Write("Object25/water2.jpg", water.Times((_, _) => new(0.4f, 0.4f, 0.4f, 1)).Jpeg());
    }

    static void Make(AssetFolder assets, Country country, int seed)
    {
        float ToRoad(float x, float y) => Scatter.ToPath(x, y, road);
        float Pond(float x, float y) => Scatter.Fade(Vector2.Distance(new(x, y), new(96, 150)), 9, 12);
        // Mountains grow towards the map's edge but keep 4 tiles away from the road and are whole
        // from 9, so they cannot bury its ends.
        float Rim(float x, float y) => Scatter.Fade(MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), 5, 16) * Math.Clamp((ToRoad(x, y) - 4) / 5, 0, 1);

        var map = new Landscape();
        // In the flooded country the game draws water at 350 in place of the ground.
        float floor = country.Number == 25 ? 385 : 200;
        // On the road hills keep 0.3 of their height, so it still rolls gently; in the pond they
        // vanish and leave it level.
        map.Heights((x, y) => floor + Scatter.Hills(x, y, country.Number == 25 ? 0 : 120, seed) * Math.Clamp(ToRoad(x, y) / 12, 0.3f, 1) * (1 - Pond(x, y)) + Rim(x, y) * (500 + 900 * Noise.Clouds(x / 256, y / 256, 26, seed)));
        map.Ground((x, y) => Rim(x, y) > 0.25f ? GroundArt.CLIFF : GroundArt.GRASS);
        map.Cover(GroundArt.MEADOW, (x, y) => Scatter.Patches(x, y, seed));
        map.Cover(GroundArt.EARTH, (x, y) => Scatter.Fade(ToRoad(x, y), 0.8f, 2.4f));
        map.Cover(GroundArt.WATER, (x, y) => Pond(x, y));
        map.Light((x, y) => country.Light * (0.9f + 0.2f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        // The limit is lower than the 0.25 at which rock begins, so walking ends before the cliff
        // tiles.
        map.Block((x, y) => Rim(x, y) > 0.12f || Pond(x, y) > 0.4f);
        map.Safe(118, 20, 138, 40);

        if (country.Number == 25)
            Boardwalk(map);
        map.Place("StoneWall03", 128, 25);
        // The second condition keeps the start of the road bare, with the safe ground and the wall
        // at 128, 25 inside it.
        float Free(float x, float y) => Pond(x, y) > 0 || y < 44 && x is > 112 and < 144 ? 0 : Math.Clamp((ToRoad(x, y) - 2) / 4, 0, 1);
        Scatter.Over(map, country.Trees, 5, seed, (x, y) => Free(x, y) * 0.55f, 1, 2.2f, solid: true);
        Scatter.Over(map, country.Plants, 5, seed + 4, (x, y) => Free(x, y) * 0.5f);
        map.Write(assets, country.Number, seed, country.Paint, country.Coarse);
    }

    /// <summary>The road over the water.</summary>
    static void Boardwalk(Landscape map)
    {
        const float LENGTH = 8, THICK = 8;
        for (int i = 0; i + 1 < road.Length; i++)
        {
            var way = road[i + 1] - road[i];
            // Rounding up lets the pieces overlap and not gape: the first stretch of 44 tiles gets
            // 6, set 7.3 apart.
            int pieces = (int)MathF.Ceiling(way.Length() / LENGTH);
            for (int piece = 0; piece < pieces; piece++)
            {
                var place = road[i] + way * ((piece + 0.5f) / pieces);
                // Every other piece lies one unit lower, so that overlapping planks do not share a
                // height. A stretch straight towards higher y has a turn of 0.
                map.Place("Bridge02", place.X, place.Y, MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI, lift: -THICK - piece % 2);
            }
        }
    }
}

/*
 * Builds world 8, a sea floor with a road from south to north and a few great things beside it.
 * Make lays down heights, covers, light and blocked tiles, then Places sets up the landmarks and
 * Growth fills what lies far enough from them; after Write come the ground picture for water and
 * 32 frames of moving light. ToPlaces ties it together: hills, reefs and plants shrink back as it
 * nears 0. Paint gives sand, reef and rock their own look and leaves other grounds to GroundArt.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>A sunken land: a road of sand leads past a wreck, a drowned king and a ring of columns, through woods of kelp and gardens of coral.</summary>
static class SeaMap
{
    const int NUMBER = 8;

    /// <summary>The game lets bubbles rise where 22 stands.</summary>
    static readonly (string Model, int Type)[] numbers = [("SeaVent01", 22)];

    static readonly Vector2 wreck = new(115, 58), king = new(131, 82), ring = new(123, 112), bones = new(154, 144);

    /// <summary>
    /// Takes in ring, so ring has to be declared above it: static fields are set in the order of
    /// the text. Places uses road[6], and a point put in before that one shifts it.
    /// </summary>
    static readonly Vector2[] road = [new(128, 16), new(128, 46), new(122, 66), new(118, 84), ring, new(130, 130), new(146, 150), new(140, 196), new(128, 240)];

    public static void Make(AssetFolder assets, int seed)
    {
        var map = new Landscape();
        foreach (var (model, type) in numbers)
            map.Number(model, type);

        map.Heights((x, y) => 200 + Scatter.Hills(x, y, 130, seed) * Math.Clamp(ToPlaces(x, y) / 12, 0.2f, 1) + Rim(x, y) * (500 + 900 * Noise.Clouds(x / 256, y / 256, 26, seed)));
        map.Cover(GroundArt.MEADOW, (x, y) => Reef(x, y, seed) * (1 - Scatter.Fade(ToPlaces(x, y), 1, 3)));
        map.Cover(GroundArt.CLIFF, (x, y) => Scatter.Rock(x, y, (Rim(x, y) - 0.25f) * 11));
        map.Light((x, y) => new Vector3(0.5f, 0.66f, 0.72f) * (0.85f + 0.3f * Noise.Clouds(x / 256f, y / 256f, 18, seed + 1)));
        map.Block((x, y) => Rim(x, y) > 0.12f);
        map.Safe(118, 20, 138, 40);

        Places(map);
        Growth(map, seed);
        map.Write(assets, NUMBER, seed, Paint);
        // The play of light is laid over the ground in the place of this one.
        assets.Paint($"World{NUMBER}/{GroundArt.Names[GroundArt.WATER]}.jpg", Paint(GroundArt.WATER, seed));
        // The frames stand for the times 0 to 31/32. Time 1 would equal time 0, so it is left out
        // and the loop shows no picture twice in a row.
        for (int i = 0; i < 32; i++)
            assets.Write($"Object8/wt{i:00}.jpg", Caustics(i / 32f).Jpeg());
    }

    static Picture Paint(byte tile, int seed) => tile switch
    {
        GroundArt.GRASS => Surfaces.Sand(new(190, 178, 146), 14, 0.9f, seed),
        GroundArt.MEADOW => Surfaces.Earth(new(150, 142, 118), new(206, 150, 134), 0.7f, seed),
        GroundArt.CLIFF => Surfaces.Rock(new(110, 128, 136), seed),
        _ => GroundArt.Paint(tile, seed),
    };

    static float ToRoad(float x, float y) => Scatter.ToPath(x, y, road);

    /// <summary>How far the nearest place is where people walk or something great stands.</summary>
    static float ToPlaces(float x, float y)
    {
        // Landmarks count from 4 tiles around their middle. A spot 10 tiles from the king and
        // farther than 6 from all else gives 6: half the hills in Make, and full growth in Growth.
        float nearest = ToRoad(x, y);
        foreach (var place in (ReadOnlySpan<Vector2>)[wreck, king, ring, bones])
            nearest = MathF.Min(nearest, MathF.Max(Vector2.Distance(new(x, y), place) - 4, 0));
        return nearest;
    }

    /// <summary>
    /// The second factor holds the rim off the road, 0 up to 4 tiles from it and whole from 9 on.
    /// At (128, 12) the edge alone would give 0.36, but the road begins 4 tiles away, so the answer
    /// is 0.
    /// </summary>
    static float Rim(float x, float y) => Scatter.Fade(MathF.Min(MathF.Min(x, 255 - x), MathF.Min(y, 255 - y)), 5, 16) * Math.Clamp((ToRoad(x, y) - 4) / 5, 0, 1);

    /// <summary>1 where coral grows, 0 on bare sand.</summary>
    static float Reef(float x, float y, int seed) => Scatter.Patches(x, y, seed + 7);

    static void Places(Landscape map)
    {
        for (int i = 0; i < 6; i++)
        {
            // The remainder picks the second model on the left for i = 2 and 5 and on the right
            // for 0 and 3, so no pair has it on both sides.
            foreach (int side in (int[])[-1, 1])
                map.Build((i + side) % 3 == 1 ? "SkyColumn02" : "SkyColumn01", new(128 + side * 4.6f, 22 + i * 4.4f), new(128, 22 + i * 4.4f), 0.9f, 0.9f);
        }
        map.Build("Wreck01", wreck, wreck + new Vector2(6, -3), 4, 8);
        map.Build("TreasureChest01", wreck + new Vector2(4.4f, -2.6f), new(128, 52), 0.8f, 0.8f);
        map.Build("Jar01", wreck + new Vector2(3.6f, 3.4f), new(128, 52), 0.8f, 0.8f);
        map.Build("Colossus01", king, new(118, 78), 4, 4);
        for (int i = 0; i < 10; i++)
        {
            float angle = (i + 0.5f) * MathF.Tau / 10;
            var place = ring + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 7;
            // Keeps the road clear: columns 1 and 7 would stand less than 1.8 tiles from it, so
            // eight of the ten are built.
            if (ToRoad(place.X, place.Y) > 1.8f)
                map.Build(i % 3 == 1 ? "SkyColumn02" : "SkyColumn01", place, ring, 0.9f, 0.9f);
        }
        map.Build("GiantBones01", bones, road[6], 4, 6);
    }

    static void Growth(Landscape map, int seed)
    {
        float Free(float x, float y) => Math.Clamp((ToPlaces(x, y) - 2) / 3, 0, 1);
        // Kelp gives way to coral: Reef has the same seed here as in the ground cover of Make, so
        // coral gathers on the painted reefs and kelp beside them.
        float Kelp(float x, float y) => Scatter.Patches(x, y, seed + 40) * (1 - Reef(x, y, seed));
        Scatter.Over(map, ["Stone05", "Stone04"], 7, seed, (x, y) => Free(x, y) * 0.3f, 1, 2.2f, solid: true);
        Scatter.Over(map, ["Kelp01", "Kelp01", "Kelp02"], 2.4f, seed + 1, (x, y) => Free(x, y) * Kelp(x, y) * 0.75f, 1, 0.8f);
        Scatter.Over(map, ["Coral01", "Coral02", "Coral03", "Coral04"], 2.2f, seed + 2, (x, y) => Free(x, y) * (0.06f + 0.7f * Reef(x, y, seed)), 1, 0.8f);
        Scatter.Over(map, ["SeaVent01"], 9, seed + 3, (x, y) => Free(x, y) * 0.6f);
        Scatter.Over(map, ["Stone01", "Kelp02"], 6, seed + 4, (x, y) => Free(x, y) * 0.3f);
    }

    /// <summary>One picture of light that wanders over the bottom of the sea; the last leads back to the first.</summary>
    static Picture Caustics(float time) => Picture.Paint(128, 128, (u, v) =>
    {
        float Net(int cells, float bend, int seed)
        {
            // Time only shifts the phase of a sine and a cosine, so a whole step of 1 comes back
            // to the start. The whole number 2 before u and v makes the bend agree at opposite
            // borders of the picture.
            float x = u + bend * MathF.Sin((2 * v + time) * MathF.Tau), y = v + bend * MathF.Cos((2 * u - time) * MathF.Tau);
            var (near, second, _) = Noise.Cells(x, y, cells, seed);
            // 1 where the two nearest cell points are equally far, which is the line between
            // cells, and 0 once they differ by about 0.45.
            return MathF.Max(1 - (second - near) * 2.2f, 0);
        }
        // Where two nets meet, the light is bright; elsewhere their lines are faint.
        float one = Net(6, 0.035f, 3), other = Net(8, -0.03f, 9), line = 0.3f * MathF.Pow(one, 5) + 0.9f * MathF.Pow(one * other, 2.2f);
        return new Vector4(new Vector3(0.62f, 0.85f, 0.86f) * MathF.Min(line, 1), 1);
    });
}

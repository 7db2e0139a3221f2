using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A shark of rings and fins that looks along z: its back dark, its belly light. Mostly only the fin on its back is seen.</summary>
static class SharkShape
{
    /// <summary>From the middle to the snout, and as far to the tail.</summary>
    public const float SNOUT = 130;

    const int SIDES = 10;
    const float BACK = 0.25f, BELLY = 0.75f;

    static readonly (float Along, float Width, float Above, float Below)[] rings =
    [
        (130, 1, 2, 2), (118, 9, 8, 8), (98, 16, 14, 14), (70, 22, 20, 20), (36, 26, 24, 25), (0, 25, 24, 25),
        (-34, 20, 19, 19), (-62, 13, 13, 12), (-84, 8, 8, 7), (-102, 4, 5, 4), (-112, 2, 3, 2),
    ];

    /// <summary>Fins are flat: their corners one after the other.</summary>
    static readonly Vector3[][] fins =
    [
        [new(0, 18, 34), new(0, 40, 6), new(0, 54.3f, -14), new(0, 20, -12)],
        [new(0, 2, -96), new(0, 30, -122), new(0, 44, -130), new(0, 4, -112)],
        [new(0, 2, -96), new(0, -18, -116), new(0, -26, -122), new(0, 0, -112)],
        [new(18, -8, 50), new(40, -18, 20), new(47.9f, -22, 6), new(18, -10, 22)],
        [new(-18, -8, 50), new(-40, -18, 20), new(-47.9f, -22, 6), new(-18, -10, 22)],
    ];

    /// <summary>Two colours, for all sharks.</summary>
    public static Texture Skin => field.Alive() ? field : field = PaintSkin();

    public static Mesh Make(float scale)
    {
        var places = new List<Vector3>();
        var uv = new List<Vector2>();
        var triangles = new List<int>();
        foreach (var (along, width, above, below) in rings)
        {
            for (int side = 0; side < SIDES; side++)
            {
                var (up, right) = MathF.SinCos(side * MathF.Tau / SIDES);
                places.Add(new(right * width, up * (up > 0 ? above : below), along));
                uv.Add(new(up > -0.3f ? BACK : BELLY, 0.5f));
            }
        }
        for (int ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (int side = 0; side < SIDES; side++)
            {
                int a = ring * SIDES + side, b = ring * SIDES + (side + 1) % SIDES;
                triangles.AddRange([a, b, b + SIDES, a, b + SIDES, a + SIDES]);
            }
        }
        foreach (var fin in fins)
        {
            int first = places.Count;
            places.AddRange(fin);
            uv.AddRange(Enumerable.Repeat(new Vector2(BACK, 0.5f), fin.Length));
            triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }

        var mesh = new Mesh { Name = "Shark", IsDynamic = true, Vertices = [.. places.Select(place => place * scale)], Uv = [.. uv] };
        mesh.SetTriangles([.. triangles]);
        mesh.RecalculateNormals();
        // The tail swings out of its own box.
        mesh.Bounds = Bounds.Around(default, new(400 * scale));
        return mesh;
    }

    static Texture PaintSkin()
    {
        var skin = new Texture(2, 1) { Name = "shark", Wrap = TextureWrap.Clamp, Filter = TextureFilter.Point };
        ((ReadOnlySpan<byte>)[82, 115, 143, 255, 204, 204, 199, 255]).CopyTo(skin.Pixels);
        return skin;
    }
}

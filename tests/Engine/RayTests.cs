/*
 * Checks the casts of Rays against boxes, capsules and height grids, with distances worked out by
 * hand. Place puts a collider on a new object, and Hit casts one ray and turns the outcome into a
 * name and a distance, or an empty text for a miss. No frame runs between placing, changing and
 * casting, so a cast has to see the colliders as they are at that moment.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public class RayTests
{
    const uint ALL = uint.MaxValue;

    static T Place<T>(string name, Vector3 place, Vector3? scale = null) where T : Collider, new() =>
        new SceneObject(name) { LocalPosition = place, LocalScale = scale ?? Vector3.One }.Add<T>();

    /// <summary>
    /// The direction is made a unit vector, so the distance is in world units whatever length a
    /// case gives it.
    /// </summary>
    static string Hit(Vector3 from, Vector3 direction, float length = 1000, uint layers = ALL) =>
        Rays.Cast(new(from, Vector3.Normalize(direction)), length, layers, out var hit) ? $"{hit.Object.Name} {MathF.Round(hit.Distance, 2)}" : "";

    [Theory]
    [InlineData(0, 0, -10, 0, 0, 1, "box 9")]
    [InlineData(0, 0, 10, 0, 0, 1, "")] // behind
    [InlineData(0, 0, 0, 0, 0, 1, "")] // from inside
    [InlineData(0.99f, 0.99f, -10, 0, 0, 1, "box 9")]
    [InlineData(1.01f, 0, -10, 0, 0, 1, "")]
    [InlineData(20, 10, 0, 0, -1, 0, "capsule 8")] // onto the round end
    [InlineData(20, 0, -10, 0, 0, 1, "capsule 9")]
    [InlineData(20.9f, 10, 0, 0, -1, 0, "capsule 8.56")]
    [InlineData(20.9f, 1.9f, -10, 0, 0, 1, "")] // past the round end's shoulder
    [InlineData(20, 0.5f, 0, 0, 1, 0, "")]
    [InlineData(20, -10, -1, 0, 1, 0, "capsule 9")] // along the side
    [InlineData(40, 0, -10, 0, 0, 1, "scaled 7")]
    [InlineData(30, 3.9f, 0, 1, 0, 0, "scaled 8")]
    public void Rays_meet_shapes_from_outside(float x, float y, float z, float dx, float dy, float dz, string expected)
    {
        using var game = new RunningGame();
        Place<BoxCollider>("box", default).Size = new(2, 2, 2);
        // Its middle is (20, 0, 0), the object's place plus Centre. Height 4 includes the round
        // ends, so the straight part runs from y -1 to 1. At x 20.9 the round end is √(1 - 0.81) =
        // 0.44 high: a ray from y 10 meets it at 1.44, after 8.56 units.
        var capsule = Place<CapsuleCollider>("capsule", new(20, -5, 0));
        (capsule.Centre, capsule.Radius, capsule.Height) = (new(0, 5, 0), 1, 4);
        // A mirrored model, drawn out: 4 x 8 x 6 units.
        Place<BoxCollider>("scaled", new(40, 0, 0), new(2, -4, 3)).Size = new(2, 2, 2);
        Assert.Equal(expected, Hit(new(x, y, z), new(dx, dy, dz)));
    }

    [Fact]
    public void Only_what_is_there_now_is_hit()
    {
        using var game = new RunningGame();
        var (near, far) = (Place<BoxCollider>("near", new(0, 0, 10)), Place<BoxCollider>("far", new(0, 0, 20)));
        far.Owner.Layer = 5;
        string Ahead(uint layers = ALL) => Hit(default, Vector3.UnitZ, layers: layers);

        // A box is 1 unit deep unless told otherwise, so the one at 10 begins at 9.5. The mask has
        // one bit for each layer number: 1 << 5 finds far alone.
        Assert.Equal(("near 9.5", "far 19.5", ""), (Ahead(), Ahead(1 << 5), Ahead(1 << 6)));
        near.Owner.LocalPosition = new(0, 0, 30);
        Assert.Equal("far 19.5", Ahead());
        far.Enabled = false;
        Assert.Equal("near 29.5", Ahead());
        // 11 units deep around z 30 puts the front at 30 - 5.5 = 24.5.
        near.Size = new(1, 1, 11);
        near.Owner.Layer = 6;
        Assert.Equal("near 24.5", Ahead(1 << 6));
        near.Owner.Active = false;
        far.Enabled = true;
        Assert.Equal("far 19.5", Ahead());
        far.Owner.LocalScale = new(1, 0, 1);
        Assert.Equal("", Ahead());
        far.Owner.LocalScale = Vector3.One;
        Assert.Equal("far 19.5", Ahead());
        far.Owner.Destroy();
        Assert.Equal("", Ahead());
    }

    [Fact]
    public void A_full_buffer_keeps_the_nearest()
    {
        using var game = new RunningGame();
        foreach (int place in new[] { 50, 10, 40, 20, 30 })
            Place<BoxCollider>(place.ToString(), new(0, 0, place));
        var hits = new RayHit[3];
        // Five boxes compete for three places, created out of order so that the nearest aren't
        // simply the first ones. The names are sorted before comparing, which leaves the order
        // within the buffer open.
        Assert.Equal(3, Rays.CastAll(new(default, Vector3.UnitZ), 1000, ALL, hits));
        Assert.Equal(["10", "20", "30"], hits.Select(hit => hit.Object.Name).Order());
        Assert.Equal(2, Rays.CastAll(new(default, Vector3.UnitZ), 25, ALL, hits));
        Assert.Equal(0, Rays.CastAll(new(default, Vector3.UnitZ), 25, ALL, []));
    }

    /// <summary>Heights 0 at the first corner, 10 along x, 20 along z, 40 opposite.</summary>
    [Theory]
    [InlineData(TileShape.Whole, 25, 25, 7.5f)]
    [InlineData(TileShape.Whole, 75, 75, 27.5f)]
    [InlineData(TileShape.Whole, 50, 50, 15f)]
    [InlineData(TileShape.Whole, 0, 0, 0f)]
    [InlineData(TileShape.Whole, 100, 100, 40f)]
    [InlineData(TileShape.Whole, 100.1f, 50, null)]
    [InlineData(TileShape.None, 25, 25, null)]
    [InlineData(TileShape.WithoutBottomLeft, 25, 25, null)]
    [InlineData(TileShape.WithoutBottomLeft, 75, 75, 27.5f)]
    [InlineData(TileShape.WithoutBottomLeft, 50, 50, 15f)]
    [InlineData(TileShape.WithoutTopRight, 75, 75, null)]
    [InlineData(TileShape.WithoutTopRight, 25, 25, 7.5f)]
    [InlineData(TileShape.WithoutBottomRight, 75, 25, null)]
    [InlineData(TileShape.WithoutBottomRight, 25, 75, 20f)]
    [InlineData(TileShape.WithoutTopLeft, 25, 75, null)]
    [InlineData(TileShape.WithoutTopLeft, 75, 25, 15f)]
    [InlineData(TileShape.WithoutTopLeft, 50, 50, 20f)]
    public void Tiles_are_cut_along_their_triangles(TileShape shape, float x, float z, float? height)
    {
        using var game = new RunningGame();
        // One tile, 100 units wide. A whole tile is cut between the corners of 10 and 20, so its
        // middle is (10 + 20) / 2 = 15. WithoutTopLeft is cut the other way, between 0 and 40,
        // which gives 20 there.
        var ground = Place<HeightGridCollider>("ground", default);
        (ground.Columns, ground.Rows, ground.Heights, ground.Tiles) = (1, 1, [0, 10, 20, 40], [shape]);
        Assert.Equal(height is not null, Rays.Down(new(x, 20000, z), 40000, ALL, out var hit));
        Assert.Equal(height ?? 0, hit.Point.Y, 0.01f);
    }

    [Fact]
    public void A_slanted_ray_meets_the_ground_where_it_lies()
    {
        using var game = new RunningGame();
        const int SIZE = 40;
        var dice = new Dice(3);
        var ground = Place<HeightGridCollider>("ground", new(500, 0, -300));
        (ground.Columns, ground.Rows) = (SIZE, SIZE);
        // 40 by 40 tiles have 41 by 41 corners.
        ground.Heights = Enumerable.Range(0, (SIZE + 1) * (SIZE + 1)).Select(_ => dice.Range(0f, 60)).ToArray();
        for (int i = 0; i < 300; i++)
        {
            var target = new Vector3(dice.Range(600f, 4400), 0, dice.Range(-200f, 3600));
            Assert.True(Rays.Down(target with { Y = 500 }, 1000, ALL, out var below));
            // The start is 900 up and the ground no higher than 60, so the ray comes from above.
            var from = target + new Vector3(dice.Range(-3000f, 3000), 900, dice.Range(-3000f, 3000));
            var direction = Vector3.Normalize(below.Point - from);
            Assert.True(Rays.Cast(new(from, direction), 10000, ALL, out var hit));

            // A hill may stand in the way, but the hit is always on the ground.
            Assert.True(hit.Distance < Vector3.Distance(from, below.Point) + 0.1f);
            Assert.True(Rays.Down(hit.Point with { Y = 500 }, 1000, ALL, out var same));
            Assert.Equal(same.Point.Y, hit.Point.Y, 0.1f);
            Assert.True(Vector3.Dot(hit.Normal, direction) < 0);
            // From one unit under the ground straight up: its underside isn't hit.
            Assert.False(Rays.Cast(new(below.Point - Vector3.UnitY, Vector3.UnitY), 1000, ALL, out _));
        }
    }
}

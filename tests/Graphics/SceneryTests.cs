/*
 * Checks the plants that the HD tier adds to meadows, and SheetCrosser, which turns a flat sheet
 * of grass into a star. The first test plays one world through several configurations and compares
 * counts and the objects themselves. The second builds a mesh by hand and looks at the triangles,
 * directions and height that come out.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class SceneryTests
{
    [Fact]
    public void Meadows_are_full_of_grass_and_plants_until_the_tier_goes_off()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Configure(wind: 1);
        GraphicsLevel.Choose(2);
        Hero.Figure!.TeleportToTile(150, 170);
        game.Seconds(2);

        var (tufts, crossed) = Count();
        Assert.True(tufts > 1000 && crossed > 10, $"{tufts} tufts, {crossed} full plants");
        Assert.Contains(game.Lines, line => line.Contains("120 estelas") && line.Contains("0 tiburones"));
        // New settings plant everything anew, and nothing twice.
        Configure(wind: 2);
        game.Seconds(2);
        // Equal numbers show that the old plants were cleared before the new ones came, and that
        // planting gives the same result again.
        Assert.Equal((tufts, crossed), Count());
        // Settings of something else leave them alone.
        List<CopiesRenderer> blades = [];
        Scenes.FindAll(blades, includeInactive: true);
        Configure(wind: 2, streaks: 130);
        game.Seconds(0.2f);
        Assert.Contains(game.Lines, line => line.Contains("130 estelas"));
        // A count would not notice plants that were replaced by as many new ones, so the very
        // renderers found before must still be alive.
        Assert.All(blades, square => Assert.True(square.Alive()));
        // Their own meshes are still needed.
        SmdModelLoader.EvictMeshes(1);

        GraphicsLevel.Choose(0);
        game.Seconds(0.5f);
        Assert.Equal((0, 0), Count());
        List<SkinnedRenderer> things = [];
        MapLoader.CurrentRoot!.GetAllBelow(things, includeInactive: true);
        // Clearing the plants and evicting meshes must not take those that the map's own things
        // are drawn with.
        Assert.All(things, thing => Assert.True(thing.Mesh.Alive()));

        // The wind is written in two places: 2 gives an "up" of 0.2 and a "wind" of 2. Either
        // change must lead to new planting.
        static void Configure(int wind, int streaks = 120) =>
            Assert.True(UiConfig.ApplyText($$"""{ "gfx": { "n2": { "on": true, "maps": "all" }, "hd": { "maps": "all", "cross": { "up": 0.{{wind}} }, "grass": { "wind": {{wind}} }, "river": { "streaks": "{{streaks}}", "shark": false } } } }""", "prueba"));

        static (int Tufts, int Crossed) Count()
        {
            List<Renderer> all = [];
            // Inactive renderers are included, so a result of (0, 0) means that the plants are
            // gone and not just hidden.
            Scenes.FindAll(all, includeInactive: true);
            return (all.OfType<CopiesRenderer>().Sum(tufts => tufts.Count), all.Count(renderer => renderer.Mesh?.Name.EndsWith("_cruz", StringComparison.Ordinal) == true));
        }
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(30, 1)] // as thick as a box
    public void A_flat_sheet_becomes_a_star_around_its_foot(float depth, int planes)
    {
        var sheet = new Mesh { Name = "Grass01_Mesh", Vertices = [new(-40, 0, 0), new(40, depth, 0), new(40, 0, 60), new(-40, depth, 60)] };
        sheet.SetTriangles([0, 1, 2, 0, 2, 3]);
        sheet.RecalculateBounds();
        var star = new SheetCrosser(Section.Always).Cross(sheet, [true]);

        // A plane has two triangles, or 6 indices, so three planes give 18. For the sheet with a
        // depth of 30 Cross returns null, and the 6 indices of the sheet itself are counted.
        Assert.Equal(planes * 6, (star ?? sheet).GetTriangles(0).Length);
        if (star is null)
            return;
        // The third part of half a turn each, all on the ground.
        Assert.Equal([0, 60, 120], star.Vertices.Chunk(4).Select(plane => (int)MathF.Round(Maths.Repeat(Heading(plane[1] - plane[0]) + 0.1f, 180))).Order());
        Assert.Equal((0, 60), (MathF.Round(star.Bounds.Min.Z), MathF.Round(star.Bounds.Max.Z)));

        static float Heading(Vector3 way) => MathF.Atan2(way.Y, way.X) / Maths.DegreesToRadians;
    }
}

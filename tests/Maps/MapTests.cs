/*
 * Checks how a map is loaded from its files, how its ground is built and changed, and how ways are
 * found on it. SmallMap writes a tiny asset tree for each test, and a test that needs other tiles
 * or light writes them over it before it calls MapLoader.Load. Scenes and stores are static, so
 * they are reset both before and after each test. Tests of ways need only MapAttributes.Enter and
 * no built map.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class MapTests : IDisposable
{
    readonly SmallMap files;

    public MapTests()
    {
        Scenes.Reset();
        Stores.Reset();
        files = new();
    }

    public void Dispose()
    {
        Scenes.Reset();
        Stores.Reset();
        files.Dispose();
    }

    [Fact]
    public void A_jump_on_a_map_with_two_numbers_keeps_everybody_in_view()
    {
        using var game = new RunningGame("GameScene");
        // Hides the field of the same name. Each SmallMap points the asset setting to its own
        // folder, so the one made last, after the game, is the one in use.
        using var files = new SmallMap();
        game.Expect("[TexFalta]", "[Anim] No existe");
        // Map 32 takes its files from folder 10, and so does map 9, the number under which it is
        // reported as loaded.
        files.Copy(folder: 10);
        files.Add("Monster/Monster10.smd");
        PacketRouter.Route([0xC1, 0x07, 0x1C, 1, 32, 80, 80]);
        var world = WorldEntityManager.GetOrCreate();
        world.SpawnOrUpdateNpc(500, 3, 81, 81, 81, 81, 0);
        PacketRouter.Route([0xC1, 0x08, 0xF3, 0x04, 80, 80, 32, 0]);
        // Names map 32 once more, at another place. The loader knows it as 9, so comparing the
        // bare numbers would look like a change of map and clear the figures.
        PacketRouter.Route([0xC1, 0x07, 0x1C, 0, 32, 90, 90]);
        Assert.NotNull(world.Get(500));
        Assert.Equal(9, MapLoader.LoadedMap);
    }

    [Fact]
    public void A_map_is_built_with_its_holes_and_answers_for_its_ground()
    {
        var map = MapLoader.Load(0);

        Assert.NotNull(map);
        Assert.Equal(0, MapLoader.LoadedMap);
        // Far outside the map on both axes, and there is still an answer.
        Assert.True(MapLoader.TryHeightAt(-500, 1e6f, out float height));
        Assert.Equal(15, height);
        // Six indices make a square of two triangles. 254 * 254 + 508 is 65,024, one less than the
        // full 255 * 255, for the hole at 30, 30.
        Assert.Equal(254 * 254 + 508, MapLoader.GroundMeshFor(0)!.GetTriangles(0).Length / 6);
        // Covers two squares, of which 30, 30 is a hole already, so only one more is lost.
        MapAttributes.Change([new(31, 30, 30, 30)], MapAttributes.TW_NOGROUND, add: true);
        Assert.Equal(255 * 255 - 2, MapLoader.GroundMeshFor(0)!.GetTriangles(0).Length / 6);

        // There are no files for map 5. A failed load gives null and leaves the former map
        // standing.
        Assert.Null(MapLoader.Load(5));
        Assert.Equal((0, map), (MapLoader.LoadedMap, MapLoader.CurrentRoot));
    }

    /// <summary>
    /// The finer graphics take away one triangle more, half of a square that touches the holes, so
    /// that the edge runs aslant.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Ground_between_two_holes_ends_in_a_slant(bool finely, int triangles)
    {
        if (finely)
        {
            GameHud.EnsureExists();
            GraphicsLevel.Choose(1);
            Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "maps": "all" }, "hd": { "snow": { "on": true }, "winter": { "abyss": {} } } } }""", "prueba"));
        }
        MapLoader.Load(0);
        int before = MapLoader.GroundMeshFor(0)!.GetTriangles(0).Length / 3;
        int rebuilt = 0;
        Log.Written += Count;
        // Two rectangles follow the count of 2: squares 50, 50 to 50, 51, and square 51, 50. That
        // makes three squares, or six triangles.
        Matches.OnTerrainChange([0xC1, 0x0F, 0x46, 0, MapAttributes.TW_NOGROUND, 0, 2, 50, 50, 50, 51, 51, 50, 51, 50]);
        Log.Written -= Count;
        // Both rectangles must be dealt with in a single rebuild.
        Assert.Equal(1, rebuilt);
        Assert.Equal(before - 6 - triangles, MapLoader.GroundMeshFor(0)!.GetTriangles(0).Length / 3);

        // Recognises a rebuild by the words of its log line, so a change of that message must be
        // made here too.
        void Count(LogLine line) => rebuilt += line.Text.Contains("suelo rehecho", StringComparison.Ordinal) ? 1 : 0;
    }

    [Fact]
    public void The_shore_looks_like_what_lies_around_most_of_the_water()
    {
        const int GRASS = 1, ROAD = 2, WATER = 5;
        // Turns the snow off, which would otherwise take the tiles from another folder than the
        // one written here.
        UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 } } }""", "prueba");
        // Two bytes of head and then three layers of 256 * 256 bytes.
        var layers = new byte[2 + 3 * 65536];
        layers.AsSpan(2, 65536).Fill(GRASS);
        layers.AsSpan(2 + 65536, 65536).Fill(255);
        // A pond of ten by ten squares with road along one side only. Grass borders the other
        // three, so it must win.
        for (int y = 100; y < 110; y++)
        {
            layers.AsSpan(2 + 100 + 256 * y, 10).Fill(WATER);
            layers[2 + 99 + 256 * y] = ROAD;
        }
        files.Write("World1/EncTerrain1.pam", layers);
        foreach (string tile in (string[])["TileGrass02", "TileGround01", "TileWater01"])
            files.Write($"World1/{tile}.jpg", Picture.Paint(4, 4, (_, _) => new(1, 1, 1, 1)).Jpeg());

        MapLoader.Load(0);
        Assert.Equal(("TileGrass02", "TileWater01"), (Shore.Land?.Name, Shore.Water?.Name));
    }

    [Theory]
    [InlineData("""{ "ziruride": 0 }""", 0.8f, 1)]
    [InlineData("""{ "ziruride": 1 }""", 0.56f, 3)]
    [InlineData("false", 0.8f, 1)]
    [InlineData("null", 0.56f, 3)] // the operator says nothing
    public void At_christmas_snow_covers_the_first_town(string wish, float red, int folder)
    {
        // Written before the map is loaded. JPEG does not keep colours exactly, hence the
        // tolerance of 0.03 below.
        files.Write("World1/TerrainLight.jpg", Picture.Paint(8, 8, (_, _) => new(0.8f, 0.2f, 0.2f, 1)).Jpeg());
        UiConfig.ApplyText($$"""{ "gfx": { "navidad": {{wish}} } }""", "prueba");
        MapLoader.Load(0);
        Assert.Equal(red, MapLoader.LightAt(new(1000, 0, 1000)).R, 0.03f);
        Assert.EndsWith($"World{folder}", MapLoader.TileFile(0, 0).Folder);
    }

    [Fact]
    public void Ways_go_around_walls_and_end_where_they_must()
    {
        MapAttributes.Enter(0);
        // The wall at x = 20 bars the straight way, so the path has to turn aside to the gap at
        // 20, 40.
        var path = MapAttributes.FindPath(10, 30, 25, 30, 6000);
        Assert.Equal((25, 30), path[^1]);
        Assert.Contains((20, 40), path);
        Assert.All(path, tile => Assert.True(MapAttributes.IsWalkable(tile.X, tile.Y)));

        Assert.Empty(MapAttributes.FindPath(10, 30, 10, 30, 6000));
        // The goal is a piece of the wall itself, so the path ends on the square before it.
        Assert.Equal((19, 5), MapAttributes.FindPath(10, 5, 20, 5, 6000)[^1]);
        // The goal is 40 squares away, but a straight path stops after 14.
        Assert.Equal(14, MapAttributes.StraightPath(50, 50, 90, 50, checkWalls: true).Count);
        Assert.Equal((19, 12), MapAttributes.StraightPath(10, 12, 25, 12, checkWalls: true)[^1]);
    }

    [Fact]
    public void Somebody_in_the_way_is_passed_by()
    {
        MapAttributes.Enter(0);
        // Squares are kept as x + 256 * y, so this is 52, 50, in the middle of the direct way.
        MapAttributes.Occupied.Add(52 + 256 * 50);
        var path = MapAttributes.FindPath(50, 50, 54, 50, 6000);
        Assert.Equal((54, 50), path[^1]);
        Assert.DoesNotContain((52, 50), path);
    }

    /// <summary>
    /// Most of these are exceptions; the plain rule is the map's number plus one, as for 0, 11 and
    /// 51.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(11, 12)]
    [InlineData(52, 12)]
    [InlineData(53, 19)]
    [InlineData(36, 25)]
    [InlineData(50, 47)]
    [InlineData(51, 52)]
    [InlineData(32, 10)]
    public void Several_maps_share_a_folder(int map, int index) => Assert.Equal(index, MapLoader.FileIndex(map));

    /// <summary>
    /// Numbers without a model give null and do not throw, below zero as well.
    /// </summary>
    [Theory]
    [InlineData(0, "Tree01")]
    [InlineData(13, "Tree01")]
    [InlineData(28, "Grass01")]
    [InlineData(55, "DoungeonGate01")]
    [InlineData(129, "HouseEtc03")]
    [InlineData(47, null)]
    [InlineData(-1, null)]
    [InlineData(154, null)]
    public void Town_objects_have_names(int type, string? name) => Assert.Equal(name, WorldObjectTable.GetModelName(type));
}

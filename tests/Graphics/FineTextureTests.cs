/*
 * Checks how FineTextures puts finer pictures in the place of plain ones, and when it lets go of
 * them. The tests write small picture files into the game's folder, load the plain texture, and
 * announce it with OfModel or OfGround. Finer files are found by their names, such as muro_hd
 * beside muro, and arrive while frames run, so the tests wait for the count in CacheStats. The
 * graphics level, the memory limit and changes of map decide how long they stay.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class FineTextureTests
{
    /// <summary>A picture of one colour, as a file that some texture is read from.</summary>
    static void Write(string file, int side, byte red)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // An 18-byte TGA header: type 2 is uncompressed colour, the sides are stored low byte
        // first, and 24 is the bits of a pixel. A side of 256 is written as 0, 1. Pixels are
        // stored blue, green, red, so red comes last.
        byte[] header = [0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, (byte)side, (byte)(side >> 8), (byte)side, (byte)(side >> 8), 24, 0];
        File.WriteAllBytes(file, [.. header, .. Enumerable.Repeat((byte[])[0, 0, red], side * side).SelectMany(pixel => pixel)]);
    }

    [Fact]
    public void A_finer_picture_takes_the_plain_ones_place_while_the_level_allows_it()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        string folder = Path.Combine(game.Folder, "Object1");
        Write(Path.Combine(folder, "muro.tga"), 16, 10);
        Write(Path.Combine(folder, "muro_hd.tga"), 256, 200);
        File.WriteAllBytes(Path.Combine(folder, "muro_hd_n2.png"), Picture.Paint(256, 256, (_, _) => new(0.5f, 0.5f, 1, 1)).Png());
        Write(Path.Combine(folder, "roto.tga"), 16, 10);
        // The file exists but can't be read as a picture, which must give the announced log line
        // and leave the cache without an entry for it.
        File.WriteAllText(Path.Combine(folder, "roto_hd.tga"), "no picture");
        game.Expect("[Textura] roto_hd");
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "n2": { "on": true, "maps": "all" }, "hd": { "maps": "all", "tex": { "maxHigh": 128, "terrain": false } } } }""", "prueba"));

        var (wall, _) = RynTextures.LoadTexture("muro.tga", game.Folder, folder);
        FineTextures.OfModel(wall);
        FineTextures.OfModel(RynTextures.LoadTexture("roto.tga", game.Folder, folder).Texture);
        // No frame has run since the texture was announced, so its relief is one pixel wide and
        // not yet the picture from the file.
        Assert.Equal(1, FineTextures.ReliefOf(wall)!.Width);
        // A damaged one is told once, however often the level changes.
        for (int i = 0; i < 2; i++)
        {
            GraphicsLevel.Choose(2);
            // The two entries are the finer wall and its relief. Going to level 0 must free them
            // to the last byte, and the second round shows that they can be loaded again.
            game.Until(() => FineTextures.CacheStats().Count >= 2);
            game.Seconds(0.5f);
            GraphicsLevel.Choose(0);
            game.Seconds(0.2f);
            Assert.Equal((0, 0L), FineTextures.CacheStats());
        }

        // Where memory is short, what nobody has seen for long goes, and comes back with the next model that wears it.
        GraphicsLevel.Choose(2);
        FineTextures.OfModel(wall);
        game.Until(() => FineTextures.CacheStats().Count >= 2);
        // With a limit of 0 bytes whatever is held is too much, so time out of sight alone
        // decides. After 5 seconds the pictures are still there; after 25 more they may go.
        FineTextures.MostBytes = 0;
        game.Seconds(5);
        Assert.True(FineTextures.CacheStats().Count >= 2);
        game.Seconds(25);
        game.Until(() => FineTextures.CacheStats() == (0, 0));
        FineTextures.OfModel(wall);
        game.Until(() => FineTextures.CacheStats().Count == 2);

        // Drawn is the texture that is really shown: another one while the finer picture is held,
        // the wall itself once it is gone.
        Assert.NotSame(wall, wall!.Drawn);

        // Who hurries on from map to map doesn't carry along what he saw two maps ago.
        foreach (int map in (int[])[2, 7])
        {
            game.Do($"server \"map {map} 113 48\"");
            game.Until(() => MapLoader.LoadedMap == map);
            game.Seconds(2);
        }
        Assert.Same(wall, wall.Drawn);
    }

    [Fact]
    public void Without_the_HD_tier_the_ground_alone_gets_finer()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        string world = Path.Combine(game.Folder, "World1"), things = Path.Combine(game.Folder, "Object1");
        byte[] Square(int side) => Picture.Paint(side, side, (_, _) => new(0.5f, 0.5f, 1, 1)).Png();
        Directory.CreateDirectory(world);
        Directory.CreateDirectory(things);
        foreach (string file in (string[])["suelo.png", "suelo_r3.png", "suelo_n2.png", "suelo_hd_n2.png"])
            File.WriteAllBytes(Path.Combine(world, file), Square(file.Contains("hd") ? 64 : 32));
        foreach (string file in (string[])["cosa.png", "cosa_hd.png", "cosa_hd_n2.png"])
            File.WriteAllBytes(Path.Combine(things, file), Square(32));
        // The HD tier is limited to map 3, so this map gets level 2 without it.
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "navidad": { "ziruride": 0 }, "n2": { "maps": "all" }, "hd": { "maps": [3] } } }""", "prueba"));

        GraphicsLevel.Choose(2);
        game.Seconds(0.5f);
        Assert.True(Ambiences.Get<WaterSurface>().IsHere && !GraphicsLevel.HasHd);
        var ground = RynTextures.LoadTexture("suelo.png", game.Folder, world).Texture;
        FineTextures.OfGround(ground, isOverlay: false);
        FineTextures.OfModel(RynTextures.LoadTexture("cosa.png", game.Folder, things).Texture);
        game.Until(() => FineTextures.CacheStats().Count >= 2);
        // The extra second gives unwanted pictures time to arrive, so the exact count below also
        // proves that the model's files stayed out.
        game.Seconds(1);
        Assert.Equal(2, FineTextures.CacheStats().Count);
    }

    /// <summary>
    /// The height alone is held against the limit: 256 by 64 stays as it is at 64. Both sides are
    /// halved together, so 10 by 6 becomes 5 by 3, whose height is within 4.
    /// </summary>
    [Theory]
    [InlineData(256, 256, 64, 64, 64)]
    [InlineData(256, 64, 64, 256, 64)] // the height fits already
    [InlineData(10, 6, 4, 5, 3)] // odd sides can't be halved
    public void Pictures_are_halved_until_they_fit(int width, int height, int most, int newWidth, int newHeight)
    {
        var small = FineTextures.Shrink(new Texture(width, height), most);
        Assert.Equal((newWidth, newHeight), (small.Width, small.Height));
    }
}

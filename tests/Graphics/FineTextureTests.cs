using Orvane.Engine;

namespace Orvane.Tests;

public sealed class FineTextureTests
{
    /// <summary>A picture of one colour, as a file that some texture is read from.</summary>
    static void Write(string file, int side, byte red)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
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
        Write(Path.Combine(folder, "muro_hd_n2.tga"), 256, 90);
        Assert.True(UiConfig.ApplyText("""{ "gfx": { "n2": { "on": true, "maps": "all" }, "hd": { "maps": "all", "tex": { "maxHigh": 128 } } } }""", "prueba"));
        GraphicsLevel.Choose(2);

        var (wall, _) = RynTextures.LoadTexture("muro.tga", game.Folder, folder);
        FineTextures.OfModel(wall);
        var relief = FineTextures.ReliefOf(wall);
        Assert.Equal(1, relief!.Width);
        var before = FineTextures.CacheStats();
        game.Until(() => FineTextures.CacheStats().Count >= before.Count + 2);

        GraphicsLevel.Choose(0);
        game.Seconds(0.2f);
        Assert.Equal((0, 0L), FineTextures.CacheStats());
    }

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

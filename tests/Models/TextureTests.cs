/*
 * Writes tiny pictures into the asset folders and checks which one a texture name finds, whether
 * it has alpha, and what happens when there is none. Each picture has its own width, so the width
 * tells which file was taken.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class TextureTests
{
    [Fact]
    public void Textures_are_found_by_name_in_the_asset_folders()
    {
        using var game = new RunningGame();
        string root = ClientConfig.AssetsRoot;
        Write("Item/Hoja.tga", 3);
        Write("Object7/hoja.TGA", 4);
        Write("Interface/partCharge1/boton.tga", 5, alpha: 100);

        // Neither case nor extension has to match. Two files fit, and the one in Item wins over
        // Object7, as the width 3 shows.
        var (leaf, hasAlpha) = RynTextures.LoadTexture("HOJA.jpg", root);
        Assert.Equal((3, false), (leaf!.Width, hasAlpha));
        Assert.Same(leaf, RynTextures.LoadTexture("hoja.jpg", root).Texture);
        Assert.EndsWith("Hoja.tga", RynTextures.PathOf[leaf]);

        Assert.Equal(5, ClassicBar.Picture("partCharge1/boton.jpg")!.Width);
        Assert.True(RynTextures.LoadTexture("boton.tga", root, Path.Combine(root, "Interface", "partCharge1")).HasAlpha);

        Assert.Null(ClassicBar.Picture("nada.tga"));
        Assert.Null(RynTextures.LoadTexture("nada.jpg", root).Texture);
        // Only lines that name nada.tga are counted, so the lookup of nada.jpg can't spoil the
        // count.
        Assert.Single(game.Lines, line => line.StartsWith("[Tex] No se encontró la textura 'nada.tga'"));

        // Makes a picture one row high; its width * 4 data bytes all hold the alpha value.
        void Write(string path, byte width, byte alpha = 255)
        {
            byte[] header = [0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, width, 0, 1, 0, 32, 8];
            string file = Path.Combine(root, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, [.. header, .. Enumerable.Repeat(alpha, width * 4)]);
        }
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The pictures of blades: four clumps side by side.</summary>
static class GrassPicture
{
    /// <summary>One of a map's three, and how high its blades are, which the plain picture says also where a finer one is shown.</summary>
    public static Texture? Read(int map, int number, out float height)
    {
        height = 0;
        string path = Path.Combine(MapLoader.WorldDir(map), $"TileGrass0{number}");
        if (RynTextures.ReadFile(AssetPaths.Find(path + ".tga")).Texture is not { } plain)
            return null;
        height = plain.Height * 2;
        var picture = RynTextures.ReadFile(AssetPaths.Find(path + "_hd.tga") ?? AssetPaths.Find(path + "_hd.png")).Texture ?? plain;
        bool isHigh = GraphicsLevel.Here > 1;
        picture = FineTextures.Shrink(picture, (int)Section.Hd("tex").Number(isHigh ? "maxHigh" : "maxMedium", isHigh ? 512 : 256, 64, 2048));
        (picture.Name, picture.Filter, picture.WrapX, picture.WrapY) = (Path.GetFileName(path), TextureFilter.Trilinear, TextureWrap.Repeat, TextureWrap.Clamp);
        ColourClearParts(picture);
        return picture;
    }

    /// <summary>What is clear is often black, which would show as a dark rim around each blade.</summary>
    static void ColourClearParts(Texture picture)
    {
        const int SOLID = 128;
        byte[] pixels = picture.Pixels;
        long red = 0, green = 0, blue = 0, count = 0;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (pixels[i + 3] >= SOLID)
                (red, green, blue, count) = (red + pixels[i], green + pixels[i + 1], blue + pixels[i + 2], count + 1);
        }
        for (int i = 0; i < pixels.Length && count > 0; i += 4)
        {
            if (pixels[i + 3] == 0)
                (pixels[i], pixels[i + 1], pixels[i + 2]) = ((byte)(red / count), (byte)(green / count), (byte)(blue / count));
        }
        picture.Changed();
    }
}

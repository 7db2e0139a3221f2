using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where the water of a map is, and how the ground around it looks: for a shore that doesn't follow the tiles.</summary>
static class Shore
{
    const int SIDE = 256;

    static byte[] tiles = [];
    static int waterTile;

    /// <summary>The ground around most of the water; null on a map without any.</summary>
    public static Texture? Land { get; private set; }
    public static Texture? Water { get; private set; }

    /// <summary>Told after each build of the ground: the lower tiles, and which of them is water.</summary>
    public static void Remember(byte[] ground, int water, Texture? land, Texture? flowing) => (tiles, waterTile, Land, Water) = (ground, water, land, flowing);

    /// <summary>White where there is water, with soft edges; null without any. It takes a while: call it on a worker.</summary>
    public static Texture? PaintMask(int finer, float blurTiles)
    {
        var (ground, water) = (tiles, waterTile);
        if (Array.IndexOf(ground, (byte)water) < 0)
            return null;
        int side = SIDE * finer;
        var mask = new float[side * side];
        for (int i = 0; i < mask.Length; i++)
            mask[i] = ground[i / side / finer * SIDE + i % side / finer] == water ? 255 : 0;
        if (blurTiles > 0.01f)
            mask = Blurred(Blurred(mask, side, blurTiles * finer, 1), side, blurTiles * finer, side);
        var picture = new Texture(side, side, singleChannel: true) { Name = "RynWaterMask", Wrap = TextureWrap.Clamp, KeepsPixels = false };
        for (int i = 0; i < mask.Length; i++)
            picture.Pixels[i] = (byte)Maths.Clamp(Maths.Round(mask[i]), 0, 255);
        return picture;
    }

    /// <summary>Along rows (step 1) or columns, weighted by the distance.</summary>
    static float[] Blurred(float[] pixels, int side, float width, int step)
    {
        const int MOST = 16;
        int radius = Math.Clamp((int)MathF.Ceiling(2.5f * width), 1, MOST);
        var weights = new float[2 * radius + 1];
        for (int i = 0; i < weights.Length; i++)
            weights[i] = MathF.Exp(-(i - radius) * (i - radius) / (2 * width * width));
        float sum = weights.Sum();
        var blurred = new float[pixels.Length];
        for (int i = 0; i < pixels.Length; i++)
        {
            int at = i / step % side;
            float value = 0;
            for (int k = -radius; k <= radius; k++)
                value += weights[k + radius] * pixels[i + (Math.Clamp(at + k, 0, side - 1) - at) * step];
            blurred[i] = value / sum;
        }
        return blurred;
    }

    static void Reset() => (tiles, Land, Water) = ([], null, null);
}

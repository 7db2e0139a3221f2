using Orvane.Engine;

namespace Orvane;

partial class Ui
{
    /// <summary>A white square picture whose alpha the shape gives, for the middle of each pixel. The first row is the bottom one.</summary>
    public static Texture Shape(string name, int side, Func<float, float, float> alphaAt)
    {
        var picture = new Texture(side, side) { Name = name, Wrap = TextureWrap.Clamp, Filter = TextureFilter.Linear };
        var pixels = picture.Pixels;
        Array.Fill(pixels, (byte)255);
        for (int i = 0; i < side * side; i++)
            pixels[4 * i + 3] = (byte)MathF.Round(255 * alphaAt(i % side + 0.5f, i / side + 0.5f));
        picture.Changed();
        return picture;
    }
}

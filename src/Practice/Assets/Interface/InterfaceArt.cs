using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Draws the pictures of the classic windows.</summary>
static partial class InterfaceArt
{
    // Sprites are drawn finer than the layout, so that they stay sharp on large screens.
    const int FINE = 2;

    public static void Make(AssetFolder assets, int seed)
    {
        Frames(assets, seed);
        Buttons(assets);
        Details(assets);
        Bar(assets, seed);
        Slots(assets);
        Social(assets);
        Hero(assets);
        MasterTree(assets, seed);
        Shop(assets, seed);
        SkillIcons.Make(assets);
    }

    /// <summary>Sizes are in units of the layout; so are the coordinates of what is drawn.</summary>
    static Picture Sprite(float width, float height, Action<SKCanvas> draw) =>
        Picture.Draw((int)(width * FINE), (int)(height * FINE), canvas =>
        {
            canvas.Scale(FINE);
            draw(canvas);
        });

    internal static void Save(AssetFolder assets, string name, Picture picture) =>
        assets.Write("Interface/" + name, name.EndsWith(".jpg") ? picture.Jpeg(92) : Tga.WithAlpha(picture));
}

using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The pictures of all items: a few themes, each with the same materials in the same places.</summary>
static class ItemArt
{
    public const int THEMES = 8;
    public const string WING_GLOW = "ala-brillo.tga";

    // The parts of the texture: left, bottom, right, top.
    public static readonly Vector4 Blade = Area(0, 0), Gold = Area(1, 0), Grip = Area(2, 0), Wood = Area(3, 0), Gem = Area(0, 1), Cloth = Area(1, 1), Paper = Area(2, 1), Crest = Area(3, 1);

    const int CELL = 64;

    static readonly SKColor[] metals = [new(206, 212, 224), new(214, 164, 96), new(146, 196, 232), new(226, 116, 104), new(140, 210, 150), new(250, 214, 120), new(126, 108, 162), new(246, 240, 250)];
    static readonly SKColor[] gems = [Palette.Sky, Palette.Berry, new(110, 130, 250), new(255, 160, 60), Palette.Leaf, new(240, 90, 190), new(170, 100, 240), new(120, 240, 230)];

    public static string Texture(int theme) => $"objeto{theme % THEMES}.jpg";

    public static void Make(AssetFolder assets, int seed)
    {
        for (int theme = 0; theme < THEMES; theme++)
            assets.Paint("Item/" + Texture(theme), Paint(metals[theme], gems[theme], seed + theme));
        assets.Paint("Item/ala0.tga", Feathers(SKColors.White, new(196, 214, 244)));
        assets.Paint("Item/ala1.tga", Membrane(new(92, 44, 66), new(200, 90, 80)));
        assets.Paint("Item/ala2.tga", Butterfly(new(120, 210, 150), new(250, 230, 130)));
        assets.Paint("Item/ala3.tga", Feathers(new(80, 70, 110), new(200, 150, 250)));
        assets.Paint("Item/" + WING_GLOW, Picture.Paint(64, 64, (u, v) => new(0.75f, 0.85f, 1, 0.4f * MathF.Max(0, 1 - 2 * new Vector2(u - 0.5f, v - 0.5f).Length()))));
        assets.Paint("Item/NCcape.tga", Cape(new(170, 60, 56), Palette.Gold));
        assets.Paint("Player/DarklordRobe.tga", Cape(new(86, 52, 122), Palette.Gold));
    }

    static Vector4 Area(int column, int row)
    {
        const float EDGE = 0.015f;
        return new(column / 4f + EDGE, 1 - (row + 1) / 2f + EDGE, (column + 1) / 4f - EDGE, 1 - row / 2f - EDGE);
    }

    static Picture Paint(SKColor metal, SKColor gem, int seed) => Picture.Draw(CELL * 4, CELL * 2, canvas =>
    {
        void Cell(int column, int row, SKColor top, SKColor bottom, Action? details = null)
        {
            canvas.Save();
            canvas.Translate(column * CELL, row * CELL);
            canvas.ClipRect(new(0, 0, CELL, CELL));
            canvas.Fill(new(0, 0, CELL, CELL), top, bottom);
            details?.Invoke();
            canvas.Restore();
        }

        Cell(0, 0, Palette.Mix(metal, SKColors.White, 0.4f), Palette.Mix(metal, SKColors.Black, 0.2f), () =>
        {
            canvas.Line(SKColors.White.WithAlpha(150), 5, new(20, 0), new(20, CELL));
            canvas.Line(SKColors.Black.WithAlpha(60), 4, new(44, 0), new(44, CELL));
        });
        Cell(1, 0, Palette.Cream, Palette.Bronze);
        Cell(2, 0, new(120, 74, 46), new(70, 42, 30), () =>
        {
            for (int y = 0; y < CELL; y += 12)
                canvas.Line(SKColors.Black.WithAlpha(100), 4, new(0, y), new(CELL, y + 8));
        });
        Cell(3, 0, new(176, 124, 76), new(116, 76, 46), () =>
        {
            for (int i = 0; i < 14; i++)
                canvas.Line(SKColors.Black.WithAlpha(36), 2, new(Noise.Random(i, 0, seed) * CELL, 0), new(Noise.Random(i, 1, seed) * CELL, CELL));
        });
        Cell(0, 1, Palette.Mix(gem, SKColors.White, 0.6f), Palette.Mix(gem, SKColors.Black, 0.3f), () =>
        {
            canvas.Polygon(SKColors.White.WithAlpha(90), new(8, 0), new(30, 0), new(20, CELL), new(14, CELL));
            canvas.Polygon(SKColors.White.WithAlpha(60), new(42, 0), new(50, 0), new(46, CELL), new(40, CELL));
        });
        Cell(1, 1, Palette.Mix(gem, SKColors.White, 0.1f), Palette.Mix(gem, SKColors.Black, 0.45f));
        Cell(2, 1, new(250, 240, 210), new(214, 190, 140), () =>
        {
            for (int y = 14; y < 54; y += 9)
                canvas.Line(new(120, 90, 60), 2.4f, new(12, y), new(52 - y % 4 * 5, y));
        });
        Cell(3, 1, Palette.Mix(metal, SKColors.White, 0.1f), Palette.Mix(metal, SKColors.Black, 0.35f), () =>
        {
            canvas.Polygon(Palette.Gold, new(32, 8), new(38, 26), new(56, 32), new(38, 38), new(32, 56), new(26, 38), new(8, 32), new(26, 26));
            canvas.Gem(gem, 32, 32, 10);
        });
    });

    /// <summary>Pictures repeat: what touches an edge would show at the other one, as a dotted line in the air.</summary>
    static void LeaveRim(SKCanvas canvas) => canvas.ClipRect(new(2, 3, 125, 124));

    /// <summary>A wing that is fixed at its left edge.</summary>
    static Picture Feathers(SKColor light, SKColor dark) => Picture.Draw(128, 128, canvas =>
    {
        LeaveRim(canvas);
        for (int row = 2; row >= 0; row--)
        {
            for (int i = 0; i < 10; i++)
            {
                float share = i / 9f, angle = 1.35f - share * 1.5f, length = (50 + 36 * share) * (1 - row * 0.24f);
                SKPoint root = new(6 + share * 28, 46 - share * 22), tip = new(root.X + MathF.Cos(angle) * length, root.Y + MathF.Sin(angle) * length);
                canvas.Line(Palette.Mix(light, SKColors.Black, 0.32f), 13, root, tip);
                canvas.Line(Palette.Mix(light, dark, 0.8f - row * 0.35f), 10, root, tip);
            }
        }
        canvas.Line(light, 12, new(6, 50), new(22, 26), new(46, 20));
    });

    static Picture Membrane(SKColor skin, SKColor light) => Picture.Draw(128, 128, canvas =>
    {
        LeaveRim(canvas);
        SKPoint root = new(4, 56), joint = new(44, 10);
        SKPoint[] tips = [new(124, 28), new(112, 78), new(74, 108), new(30, 112)];
        canvas.Polygon(skin, root, joint, tips[0], new(102, 52), tips[1], new(82, 78), tips[2], new(50, 88), tips[3]);
        foreach (var tip in tips)
            canvas.Line(light, 4, joint, tip);
        canvas.Line(light, 7, root, joint, tips[0]);
    });

    static Picture Butterfly(SKColor skin, SKColor spots) => Picture.Draw(128, 128, canvas =>
    {
        LeaveRim(canvas);
        foreach (var (x, y, wide, high, lean) in new[] { (62f, 40f, 60f, 34f, -24f), (46f, 88f, 42f, 28f, 26f) })
        {
            canvas.Save();
            canvas.RotateDegrees(lean, x, y);
            canvas.Fill(new(x - wide, y - high, x + wide, y + high), Palette.Mix(skin, SKColors.Black, 0.4f), Palette.Mix(skin, SKColors.Black, 0.5f), high);
            canvas.Fill(new(x - wide + 5, y - high + 5, x + wide - 5, y + high - 5), Palette.Mix(skin, SKColors.White, 0.5f), skin, high - 5);
            canvas.Dot(spots, x + wide * 0.5f, y, high * 0.36f);
            canvas.Dot(SKColors.White, x + wide * 0.5f, y, high * 0.16f);
            canvas.Restore();
        }
    });

    /// <summary>Cloth with a torn lower edge.</summary>
    static Picture Cape(SKColor cloth, SKColor trim) => Picture.Draw(128, 128, canvas =>
    {
        var edge = new SKPoint[13];
        for (int i = 0; i < 11; i++)
            edge[i] = new(i * 12.8f, i % 2 == 0 ? 124 : 110);
        (edge[11], edge[12]) = (new(128, 0), new(0, 0));
        canvas.Polygon(cloth, edge);
        for (int x = 10; x < 128; x += 22)
            canvas.Line(SKColors.Black.WithAlpha(50), 7, new(x, 6), new(x + 3, 106));
        canvas.Fill(new(0, 0, 128, 9), trim, Palette.Bronze);
        canvas.Line(trim, 4, new(0, 100), new(128, 100));
        canvas.Gem(Palette.Sky, 64, 52, 16);
    });
}

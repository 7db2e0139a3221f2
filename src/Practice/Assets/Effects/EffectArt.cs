using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>
/// The pictures of which skills, fires and auras are made. They are light on black, which the game adds to what lies behind it.
/// Most are sprites: in the world they are as many units wide as the picture has pixels.
/// </summary>
static partial class EffectArt
{
    const int SIDE = 64;

    public static void Make(AssetFolder assets, int seed)
    {
        Glows(assets);
        Sparks(assets, seed);
        Waves(assets, seed);
        Clouds(assets, seed);
        Flames(assets, seed);
        Sheets(assets, seed);
        Streaks(assets, seed);
        Runes(assets, seed);
        Water(assets, seed);
        Weather(assets, seed);
    }

    static void Save(AssetFolder assets, string name, Picture picture) =>
        assets.Write((name.Contains('/') ? "" : "Effect/") + name + ".jpg", picture.Jpeg(94));

    /// <summary>Asks for the light of each pixel; x and y go from -1 to 1, right and up.</summary>
    static Picture Shine(int width, int height, Func<float, float, Vector3> light) =>
        Picture.Paint(width, height, (u, v) => new(light(u * 2 - 1, 1 - v * 2), 1));

    static Picture Shine(Func<float, float, Vector3> light) => Shine(SIDE, SIDE, light);

    /// <summary>Draws with lines on black; the middle is at 0, 0 and the edges are 100 away.</summary>
    static Picture Drawn(int side, Action<SKCanvas> draw) => Picture.Draw(side, side, canvas =>
    {
        canvas.Clear(SKColors.Black);
        canvas.Translate(side / 2f, side / 2f);
        canvas.Scale(side / 200f);
        draw(canvas);
    });

    /// <summary>A line that shines: a wide soft glow and a bright core.</summary>
    static void Neon(SKCanvas canvas, SKColor colour, float width, params ReadOnlySpan<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: false);
        using var path = builder.Detach();
        Neon(canvas, colour, width, path);
    }

    static void Neon(SKCanvas canvas, SKColor colour, float width, SKPath path)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * 1.5f);
        using var glow = new SKPaint { Color = colour.WithAlpha(170), Style = SKPaintStyle.Stroke, StrokeWidth = width * 3, MaskFilter = blur, BlendMode = SKBlendMode.Plus, IsAntialias = true };
        using var core = new SKPaint { Color = Palette.Mix(colour, SKColors.White, 0.65f), Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
        canvas.DrawPath(path, glow);
        canvas.DrawPath(path, core);
    }

    static void NeonCircle(SKCanvas canvas, SKColor colour, float width, float radius, float x = 0, float y = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius);
        using var path = builder.Detach();
        Neon(canvas, colour, width, path);
    }

    /// <summary>The colours of fire, from black (0) by red and yellow to white (1).</summary>
    static Vector3 Heat(float warmth)
    {
        warmth = Math.Clamp(warmth, 0, 1);
        return Vector3.Clamp(new(warmth * 2.6f, warmth * 2.5f - 0.55f, warmth * 3 - 1.9f), Vector3.Zero, Vector3.One) * MathF.Min(warmth * 4, 1);
    }

    /// <summary>The colour of one hue, turning white where it is brightest.</summary>
    static Vector3 Glare(SKColor colour, float light)
    {
        var hue = colour.ToVector().AsVector3();
        return hue * MathF.Min(light, 1) + (Vector3.One - hue) * MathF.Pow(Math.Clamp(light - 0.35f, 0, 1) / 0.65f, 2);
    }

    /// <summary>1 in the middle, 0 at the edge of the round and beyond.</summary>
    static float Near(float x, float y) => MathF.Max(1 - MathF.Sqrt(x * x + y * y), 0);

    /// <summary>Rises smoothly from 0 to 1 between two values, which may stand in either order.</summary>
    static float Rise(float from, float to, float value)
    {
        float t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    static Vector3 Grey(float light) => new(light);
}

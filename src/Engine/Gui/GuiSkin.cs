/*
 * Builds the default styles and paints their backgrounds in memory, pixel by pixel, when a skin is
 * constructed. Plate makes each background as a small square, and the Border of a style keeps its
 * round corners from being stretched with the middle. The constructor runs after the initializers,
 * because it derives one more style from the finished text field.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>The usual styles, from which callers make their own.</summary>
public sealed class GuiSkin
{
    static readonly Vector4 edge = Grey(0.46f), light = Rgb(0x8FB4E0);

    public GuiStyle Label { get; set; } = new();

    public GuiStyle Box { get; set; } = new()
    {
        Align = TextAlign.TopCentre, Padding = new(4), Border = new(4),
        Normal = new(Color.White, Plate("box", 4, Rgb(0x0B0D12, 0.58f), Rgb(0x0B0D12, 0.58f), default)),
    };

    /// <summary>
    /// The border of 5 covers the radius of 4 and one pixel more; of the plate's 12 pixels the
    /// middle 2 stretch.
    /// </summary>
    public GuiStyle Button { get; set; } = new()
    {
        Align = TextAlign.MiddleCentre, Padding = new(6, 3, 6, 3), Border = new(5),
        Normal = new(Grey(0.94f), Plate("button", 4, Rgb(0x505A6C), Rgb(0x3A4252), edge)),
        Hover = new(Color.White, Plate("button under the pointer", 4, Rgb(0x627088), Rgb(0x485366), Grey(0.62f))),
        Active = new(Color.White, Plate("pressed button", 4, Rgb(0x2B3240), Rgb(0x384254), light)),
    };

    public GuiStyle TextField { get; set; } = new()
    {
        Align = TextAlign.MiddleLeft, Padding = new(6, 3, 6, 3), Border = new(5), Clip = true,
        Normal = new(Color.White, Plate("text field", 4, Rgb(0x12151C, 0.92f), Rgb(0x1A1E28, 0.92f), Grey(0.36f))),
        Hover = new(default, Plate("text field under the pointer", 4, Rgb(0x151923, 0.92f), Rgb(0x1E2430, 0.92f), Grey(0.52f))),
        Active = new(default, Plate("text field in use", 4, Rgb(0x12151C, 0.96f), Rgb(0x1A1E28, 0.96f), light)),
    };

    internal GuiStyle Tick { get; }
    internal GuiStyle TickLabel { get; } = new() { Align = TextAlign.MiddleLeft };
    internal GuiStyle Track { get; } = new()
    {
        Border = new(2),
        Normal = new(default, Plate("track", 2, Rgb(0x12151C), Rgb(0x1A1E28), default)),
        Active = new(default, Plate("used track", 2, light, light, default)),
    };
    /// <summary>
    /// Without a border the whole plate of 28 pixels is scaled, round corners included.
    /// </summary>
    internal GuiStyle Thumb { get; } = new()
    {
        Normal = new(default, Plate("thumb", 12, Rgb(0xD3DAE6), Rgb(0xA9B4C6), Rgb(0x2B3240))),
        Hover = new(default, Plate("thumb under the pointer", 12, Rgb(0xFFFFFF), Rgb(0xC9D2E0), Rgb(0x2B3240))),
        Active = new(default, Plate("pressed thumb", 12, light, light, Rgb(0x2B3240))),
    };
    internal GuiStyle ScrollThumb { get; } = new()
    {
        Border = new(3),
        Normal = new(default, Plate("scroll thumb", 3, Grey(0.7f, 0.45f), Grey(0.7f, 0.45f), default)),
        Hover = new(default, Plate("scroll thumb under the pointer", 3, Grey(0.85f, 0.65f), Grey(0.85f, 0.65f), default)),
        Active = new(default, Plate("pressed scroll thumb", 3, light, light, default)),
    };

    /// <summary>
    /// This copies the style as it is now: a TextField that is set later doesn't change Tick.
    /// </summary>
    public GuiSkin() => Tick = TextField with { Align = TextAlign.MiddleCentre, Padding = default, Clip = false, TextColor = light };

    /// <summary>
    /// Slightly blue: 0.46 gives 0.46, 0.469 and 0.488. From about 0.944 on, blue would exceed 1.
    /// </summary>
    static Vector4 Grey(float value, float alpha = 1) => new(value, value * 1.02f, value * 1.06f, alpha);

    /// <summary>
    /// Red isn't masked, so the number must not exceed 0xFFFFFF.
    /// </summary>
    static Vector4 Rgb(int rgb, float alpha = 1) => new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>A plate with round corners, a colour that changes downwards, and an edge of one pixel unless that is clear.</summary>
    static Texture Plate(string name, int radius, Vector4 top, Vector4 bottom, Vector4 edge)
    {
        // Two radii and four straight pixels between them: radius 4 gives 12.
        int size = radius * 2 + 4;
        var plate = new Texture(size, size) { Name = name, Wrap = TextureWrap.Clamp };
        for (int y = 0; y < size; y++)
        {
            for (int x = 0; x < size; x++)
            {
                // How far the pixel's middle lies within the outline.
                var corner = Vector2.Max(Vector2.Abs(new Vector2(x + 0.5f, y + 0.5f) - new Vector2(size / 2f)) - new Vector2(size / 2f - radius), default);
                // With radius 4, the middle of pixel (6, 0) lies 0.5 within the outline and that
                // of pixel (0, 0) about 0.95 outside.
                float inside = radius - corner.Length();
                // Row 0 is the lowest, so the blend starts at the bottom colour.
                var color = Vector4.Lerp(bottom, top, (y + 0.5f) / size);
                // At 0.5 inside it is all edge, at 1.5 all plate. A clear edge is skipped, since
                // blending towards it would fade the rim.
                if (edge.W > 0)
                    color = Vector4.Lerp(edge, color, Maths.Clamp01(inside - 0.5f));
                // Comes after the edge is mixed in, so that plate and edge both fade out over the
                // one pixel around the outline.
                color.W *= Maths.Clamp01(inside + 0.5f);
                BitConverter.TryWriteBytes(plate.Pixels.AsSpan((y * size + x) * 4), ((Color)color).ToRgba());
            }
        }
        return plate;
    }
}

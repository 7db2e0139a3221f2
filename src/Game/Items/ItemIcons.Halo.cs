/*
 * Draws the light behind the icons of the lucky items: a pulsing disc, then a turning star over
 * it. Draw in ItemIcons calls DrawLuckHalo before it paints the item's picture, so the light stays
 * behind. MakeLight makes both textures on first use, and they are kept in static fields.
 */
using Orvane.Engine;

namespace Orvane;

// Lucky things shine in the bag too.
partial class ItemIcons
{
    const int HALO_SIDE = 64;

    static Texture? halo, star;

    static void DrawLuckHalo(Rect area, bool talisman)
    {
        double now = Clock.RealNow;
        float pulse = ((float)Math.Sin(3 * now) + 1) / 2, side = MathF.Min(area.Width, area.Height);
        // The tint and the turn would otherwise stay in force for everything the GUI draws
        // afterwards.
        var (color, matrix) = (Gui.Color, Gui.Matrix);

        float glow = 0.4f * pulse + 0.45f, shine = 0.35f * pulse + 0.55f;
        Gui.Color = color * (talisman ? new Color(1, 1, 0.9f, glow * 0.55f) : new(0.1f, 1, 0.5f, glow));
        Gui.Picture(Square(side * (1.5f + 0.25f * pulse)), halo ??= MakeLight(isStar: false));

        // 50 degrees a second, so a full turn takes 7.2 seconds; the disc is painted before this
        // and isn't turned.
        Gui.Turn((float)(now * 50 % 360), new(area.X + area.Width / 2, area.Y + area.Height / 2));
        Gui.Color = color * (talisman ? new Color(1, 1, 0.92f, shine * 0.4f) : new(0.55f, 1, 0.75f, shine));
        Gui.Picture(Square(side * (0.8f + 0.25f * pulse)), star ??= MakeLight(isStar: true));
        (Gui.Color, Gui.Matrix) = (color, matrix);

        Rect Square(float size) => new(area.X + (area.Width - size) / 2, area.Y + (area.Height - size) / 2, size, size);
    }

    /// <summary>A soft disc, or a bright core with four arms.</summary>
    static Texture MakeLight(bool isStar)
    {
        var light = new Texture(HALO_SIDE, HALO_SIDE) { Name = isStar ? "luck star" : "luck halo", Wrap = TextureWrap.Clamp };
        // All white; the loop writes just the alpha, so Gui.Color decides the tint.
        light.Pixels.AsSpan().Fill(255);
        for (int i = 0; i < HALO_SIDE * HALO_SIDE; i++)
        {
            float x = (i % HALO_SIDE + 0.5f) / HALO_SIDE * 2 - 1, y = (i / HALO_SIDE + 0.5f) / HALO_SIDE * 2 - 1;
            float distance = MathF.Sqrt(x * x + y * y), rim = Maths.Clamp01(1 - distance), core = Maths.Clamp01(1 - 3 * distance);
            // This is 1 on both axes and falls quickly beside them, to about 0.25 at a distance of
            // 0.1, which makes the four arms.
            float arms = MathF.Exp(-14 * MathF.Min(MathF.Abs(x), MathF.Abs(y)));
            light.Pixels[i * 4 + 3] = (byte)(Maths.Clamp01(isStar ? arms * rim + core * core : rim * rim) * 255);
        }
        return light;
    }
}

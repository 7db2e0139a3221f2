/*
 * Lays two drifting layers of flakes and a frosty border over the screen. Enter adds a Pane, which
 * calls Paint on each repaint; Paint moves the flakes on by the time since the last one and draws
 * with the strength of the gust. Tick runs apart from that and only plays the sound of the wind.
 * Both pictures are painted when first needed and kept when the effect leaves.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Snow before the eye, and frost that creeps in from the edges of the picture while a gust blows.</summary>
sealed class ScreenSnow : Ambience
{
    /// <summary>Lies over the world and below all that one can touch.</summary>
    sealed class Pane : Component
    {
        public Action? Paint { get; set; }

        protected override void OnCreate() => GuiDepth = 95;

        protected override void OnGui()
        {
            // OnGui also runs for input and layout; painting then would be wasted.
            if (Gui.Event.IsRepaint)
                Paint?.Invoke();
        }
    }

    const int FLAKES_SIDE = 256, FLAKES = 140, FROST_WIDE = 256, FROST_HIGH = 128, CRYSTALS = 900;

    Texture? flakes, frost;
    float drift, fall, before;
    bool blows;

    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("snow") : Section.None;

    protected override void Enter()
    {
        // Without this, the first Paint would count all the time since the last one as passed.
        before = Now;
        Home.Add<Pane>().Paint = Paint;
    }

    /// <summary>
    /// A gust that blows at the next Enter is then heard as a new one.
    /// </summary>
    protected override void Leave() => blows = false;

    public override void Tick()
    {
        // Once for each gust, also for one that falters.
        if (!blows && Wind.Gust > 0.15f)
            Sound("Sound/aWind", volume: 0.55f);
        // A gust begins above 0.15 and ends only at 0.05, so a dip to 0.1 and back makes no second
        // sound. This has to follow the test above, which needs the old value.
        blows = Wind.Gust > (blows ? 0.05f : 0.15f);
    }

    void Paint()
    {
        float gust = Wind.Gust, passed = Now - before;
        before = Now;
        // The wind changes, so what lies behind is kept: the flakes never leap.
        drift = (drift + passed * MathF.Cos(Settings.Number("windDir", 45) * Maths.DegreesToRadians) * (0.04f + 0.08f * gust)) % 5;
        // The wraps at 5 and 100 can't be seen, as each layer has then moved by whole pictures:
        // 0.6 * 5 = 3 sideways, 0.09 * 100 = 9 and 0.05 * 100 = 5 down.
        fall = (fall + passed) % 100;

        var whole = new Rect(0, 0, Screen.Width, Screen.Height);
        Color color = Gui.Color, light = Air.Now.Daylight;
        // ratio repeats the picture more often across a wide screen, so that flakes stay round.
        float snow = Settings.Number("screen", 0, 0, 1) * (0.7f + 0.6f * gust), ratio = whole.Width / MathF.Max(whole.Height, 1);
        if (snow > 0.01f)
        {
            flakes ??= PaintFlakes();
            Gui.Color = light.WithAlpha(MathF.Min(snow, 1));
            Gui.PicturePart(whole, flakes, new(-drift, 0.09f * fall, 2.2f * ratio, 2.2f));
            Gui.Color = light.WithAlpha(MathF.Min(0.6f * snow, 1));
            // A second layer with smaller, fainter and slower flakes looks farther away.
            Gui.PicturePart(whole, flakes, new(0.37f - 0.6f * drift, 0.21f + 0.05f * fall, 3.4f * ratio, 3.4f));
        }
        // Frost starts at a gust of 0.2 and is full at 1, so 0.6 gives half of the set alpha.
        float cold = Maths.Clamp01((gust - 0.2f) / 0.8f) * Section.OfMap("frost").Number("alpha", 0, 0, 1);
        if (cold > 0.01f)
        {
            Gui.Color = light.WithAlpha(cold);
            Gui.Picture(whole, frost ??= PaintFrost());
        }
        // Gui.Color is shared, so what is drawn afterwards would be tinted without this.
        Gui.Color = color;
    }

    /// <summary>Soft dots; they go on at the other edge.</summary>
    static Texture PaintFlakes()
    {
        const int REACH = 3;
        var picture = new Texture(FLAKES_SIDE, FLAKES_SIDE, mipmaps: true) { Name = "flakes" };
        var dice = new Dice(11);
        for (int i = 0; i < FLAKES; i++)
        {
            int x = dice.Range(0, FLAKES_SIDE), y = dice.Range(0, FLAKES_SIDE);
            // At most 2.6, so a dot fits within REACH and isn't cut off square.
            float radius = 0.8f + 1.8f * dice.Next();
            for (int row = -REACH; row <= REACH; row++)
            {
                for (int column = -REACH; column <= REACH; column++)
                {
                    float light = Maths.Clamp01(1 - MathF.Sqrt(row * row + column * column) / radius);
                    // Adding the side before the remainder keeps it from going negative: column -3
                    // from x = 0 lands on 253.
                    var pixel = picture.Pixels.AsSpan(((x + column + FLAKES_SIDE) % FLAKES_SIDE + (y + row + FLAKES_SIDE) % FLAKES_SIDE * FLAKES_SIDE) * 4, 4);
                    // Where dots overlap, the stronger alpha stays.
                    if (light > 0)
                        Set(pixel, 240, 245, 255, Math.Max(pixel[3], (byte)(light * light * 255)));
                }
            }
        }
        return picture;
    }

    /// <summary>Ice flowers, thickest in the corners.</summary>
    static Texture PaintFrost()
    {
        const float HOW_FAR_IN = 0.28f;
        var dice = new Dice(77);
        float[] crystals = new float[FROST_WIDE * FROST_HIGH];
        for (int i = 0; i < CRYSTALS; i++)
        {
            int x = dice.Range(0, FROST_WIDE), y = dice.Range(0, FROST_HIGH);
            float strength = dice.Next();
            for (int branch = 0; branch < 6; branch++)
            {
                // Six specks land within 3 columns and 2 rows of the crystal's middle; those
                // beyond the picture are pushed back to its edge.
                ref float cell = ref crystals[Math.Clamp(x + dice.Range(-3, 4), 0, FROST_WIDE - 1) + FROST_WIDE * Math.Clamp(y + dice.Range(-2, 3), 0, FROST_HIGH - 1)];
                cell = MathF.Max(cell, strength);
            }
        }

        var picture = new Texture(FROST_WIDE, FROST_HIGH) { Name = "frost", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < crystals.Length; i++)
        {
            int x = i % FROST_WIDE, y = i / FROST_WIDE;
            // 0 at the border and 1 in the middle, by whichever side is nearest; frost ends where
            // this reaches 0.28.
            float toEdge = MathF.Min(MathF.Min(x, FROST_WIDE - 1 - x) / (FROST_WIDE / 2f), MathF.Min(y, FROST_HIGH - 1 - y) / (FROST_HIGH / 2f));
            // y is divided by the width as well, so the clouds are as high as they are wide in
            // pixels.
            float near = Maths.Clamp01(1 - toEdge / HOW_FAR_IN), clouds = PaintedNoise.Clouds((float)x / FROST_WIDE, (float)y / FROST_WIDE, 15, 2);
            Set(picture.Pixels.AsSpan(i * 4, 4), 225, 238, 255, (byte)(Maths.Clamp01(near * near * (0.55f + 0.7f * clouds + 0.8f * crystals[i])) * 255));
        }
        return picture;
    }

    static void Set(Span<byte> pixel, byte red, byte green, byte blue, byte alpha) => (pixel[0], pixel[1], pixel[2], pixel[3]) = (red, green, blue, alpha);
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Two veils of sand that blow past, right before the eye. They are there whatever the quality; a storm thickens them.</summary>
sealed class SandVeils : Ambience
{
    static readonly Sheet fine = new("sand01.jpg", folder: "Object9"), coarse = new("sand02.jpg", folder: "Object9");

    float wandered;

    // Where the desert has settings, they say whether there are veils.
    protected override Section Wish => Desert.Wish().IsOn ? Desert.Wish("sand") : Section.OnMap(MapNumbers.DESERT);

    public override void Draw()
    {
        if (Camera.Main is not { } camera)
            return;
        const float AROUND = 1.25f, PERIOD = 100;
        var storm = Section.OfMap("desert").Part("storm");
        float strength = PassingStorm.Strength, most = storm.Number("sandMax", 0.75f);
        var color = Color.Lerp(Settings.Color("color", new(0.3f, 0.3f, 0.25f)), storm.Color("sandColor", new(0.36f, 0.27f, 0.18f)), strength);
        var light = Color.Lerp(Color.White, Air.Now.DustLight, Settings.Number("phase", Desert.Wish().IsOn ? 0.8f : 0, 0, 1));
        light *= Settings.Number("alpha", 1) * (1 + Wind.Gust * Settings.Number("gust", 0.8f)) * (1 + strength * (storm.Number("sand", 2.2f) - 1));
        color = new(MathF.Min(color.R * light.R, most), MathF.Min(color.G * light.G, most), MathF.Min(color.B * light.B, most));

        wandered = Maths.Repeat(wandered + Clock.StepF * Settings.Number("speed", 1) * (1 + strength * (storm.Number("sandSpeed", 4) - 1)), PERIOD);
        float distance = MathF.Max(camera.Near * 1.5f, 1), high = MathF.Tan(camera.FieldOfView / 2 * Maths.DegreesToRadians) * distance * AROUND;
        GamePoint middle = View.Eye + View.Forward * distance, up = View.Up * high, right = View.Right * (high * camera.PixelSize.X / MathF.Max(camera.PixelSize.Y, 1));
        // A hundred seconds are whole widths of both pictures, so nothing jumps when they begin anew.
        Lay(fine, wandered * 0.2f, 0.3f, 0.3f);
        Lay(coarse, wandered, 3, 2);

        void Lay(Sheet sheet, float u, float wide, float tall) => sheet.Quad(
            new(middle - right - up, u, 0, color), new(middle + right - up, u + wide, 0, color),
            new(middle + right + up, u + wide, tall, color), new(middle - right + up, u, tall, color));
    }
}

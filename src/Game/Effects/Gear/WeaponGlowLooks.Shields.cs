/*
 * Lights the shields 3087 to 3093 that have an entry, by callbacks that draw on numbered bones.
 * SlowPulse and Swing are read inside the callbacks, at each draw; read while the table is built,
 * they would freeze. Only 3090 also throws particles, from its Tick.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class WeaponGlowLooks
{
    static readonly Particle shieldFlame = new(Sheets.Wisps[0], 27) { Dims = 0.9f, Swells = 0.97f };

    static Dictionary<int, WeaponGlowLook> Shields => new()
    {
        [3087] = new(glow =>
        {
            var blue = new Color(0.6f, 0.6f, 2) * glow.Flicker;
            var place = glow.Bones.At(1, 15, -15);
            glow.Glow(Sheets.Shiny2, place, 1.5f, blue);
            glow.Glow(Sheets.Light, place, glow.Flicker + 1.5f, blue);
        }),
        [3089] = new(glow =>
        {
            LightsOn(glow, 4, 10, 1.5f, new(0.8f, 0.6f, 0.2f));
            // Taken once so that the three flares beat together, from black to white and back in
            // about 6.3 seconds.
            var pulse = Grey(MathF.Abs(Swing(0.5f)));
            glow.Glow(Sheets.FlareRed, 1, 0.5f, pulse);
            glow.Glow(Sheets.FlareRed, 2, 0.3f, pulse);
            glow.Glow(Sheets.FlareRed, 3, 0.3f, pulse);
        }),
        [3090] = new(glow => glow.Glow(Sheets.Light, 1, 2, new(0.9f, 0, 0.2f)))
        {
            // Sheet and life of the template are replaced here, so only its Dims and Swells last.
            // The flames rise at 64 * 0.025 = 1.6 or more.
            Tick = glow => Emit(shieldFlame with
            {
                Sheet = Sheets.Wisps[Whole(3)], Place = glow.Bones.At(1), Life = Whole(27, 32), Scale = Whole(72, 144) * 0.007f, Turn = Whole(360),
                Speed = (0, 0, Whole(64, 88) * 0.025f),
            }),
        },
        [3092] = new(glow => LightsOn(glow, 1, 9, 1.5f, new Color(0.8f, 0.3f, 0.8f) * SlowPulse)),
        [3093] = new(glow =>
        {
            LightsOn(glow, 4, 7, 1.2f, new Color(0.2f, 0.2f, 0.8f) * SlowPulse);
            LightsOn(glow, 8, 13, 1.4f, new Color(0.2f, 0.6f, 0.6f) * SlowPulse);
        }),
    };

    /// <summary>
    /// Stays between 0.1 and 1.1, so the lights dim without going out.
    /// </summary>
    static float SlowPulse => MathF.Abs(Swing(1)) + 0.1f;

    /// <summary>
    /// Both ends are lit; a first above last lights nothing.
    /// </summary>
    static void LightsOn(WeaponGlow glow, int first, int last, float scale, Color color)
    {
        for (int bone = first; bone <= last; bone++)
            glow.Glow(Sheets.Light, bone, scale, color);
    }
}

/*
 * Tells the shader how water looks, and has a mask painted for its shore. Enter sends the values
 * that stay for the visit and may start Paint, which works on while the game runs and switches the
 * shore on when its mask is there. Draw sends the mirrored colour, which changes with the air. The
 * counter entered ties a running Paint to its visit, so that a mask that comes too late is thrown
 * away.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Water shows the sky and glitters in the sun, and its shore doesn't follow the tiles.</summary>
sealed class WaterSurface : Ambience
{
    static readonly ValueId isOn = "_WaterShines", look = "_WaterLook", waves = "_WaterWaves", sky = "_WaterSky", hasShore = "_HasShore", falling = "_FallingWater", edge = "_ShoreEdge", mask = "_ShoreMask", land = "_ShoreTex", water = "_WaterTex";

    int entered;
    Texture? painted;
    Section hd;

    // Only the HD tier can switch it off.
    protected override Section Wish => GraphicsLevel.HasHd && !Section.Hd("terrainWater").IsOn ? Section.None : Section.N2("water");

    protected override void Enter()
    {
        hd = Section.Hd("water");
        Tell(isOn, 1);
        Tell(look, new Vector4(Settings.Number("amount", 0.8f, 0, 1), hd.IsOn ? hd.Number("reflect", 0.6f, 0, 1) : 0.3f,
            hd.IsOn ? hd.Number("glint", 1.5f, 0, 8) : Settings.Number("spec", 0.9f, 0, 4), Settings.Number("gloss", 60, 2, 256)));
        Tell(waves, new Vector4(Settings.Number("bump", 0.55f, 0, 2), Settings.Number("wave", 0.02f, 0, 0.2f), 0, 0));
        Tell(falling, hd.IsOn ? hd.Number("fountain", 0.35f, 0, 2) : 0);
        // Water that shows nothing of its look gets no shore either: an amount of 0.001 or less
        // makes the strength 0, and Paint isn't started.
        float strength = Settings.Number("amount", 0.8f, 0, 1) > 0.001f ? Settings.Number("edge", 1, 0, 1) : 0;
        if (strength > 0.001f && Shore.Land is not null && Shore.Water is not null)
            _ = Paint(++entered, strength);
    }

    protected override void Leave()
    {
        // Raised before anything else is cleared: a Paint still waiting for its mask then finds
        // another number and destroys its result.
        entered++;
        painted?.Destroy();
        painted = null;
    }

    /// <summary>It mirrors what is above it, whatever the hour.</summary>
    public override void Draw()
    {
        var low = DayAndNight.IsOn ? Air.Now.Fog : hd.Color("horizon", Air.Now.Fog);
        var high = PaintedSky.OverWater(hd.Color("zenith", Settings.Color("sky", new(0.37f, 0.5f, 0.58f)))) * Air.Now.Daylight;
        Tell(sky, Color.Lerp(low, high, 0.5f).WithAlpha(1));
    }

    async Task Paint(int mine, float strength)
    {
        var shore = Section.Hd("shore");
        int finer = shore.IsOn ? (int)shore.Number("res", 4, 1, 4) : 1;
        float blur = shore.IsOn ? shore.Number("blur", 0.55f, 0, 2) : 0;
        double start = Clock.RealNow;
        var shape = await Worker.Run(() => Shore.PaintMask(finer, blur));
        // The visit may have ended during the wait, so the number is compared only now, before
        // anything is told.
        if (shape is null || mine != entered)
        {
            shape?.Destroy();
            return;
        }
        if (finer > 1 || blur > 0.01f)
            Log.Info(string.Format(Cultures.Player, "[HD] orilla mapa {0}: máscara {1}x{1} desenfoque {2:0.##} casillas, {3:0} ms", MapLoader.LoadedMap, shape.Width, blur, (Clock.RealNow - start) * 1000));
        // From here on the mask belongs to painted, through which Leave destroys it.
        Tell(mask, painted = shape);
        Tell(land, Shore.Land);
        Tell(water, Shore.Water);
        Tell(edge, new Vector4(strength, Settings.Number("edgeSoft", 0.12f, 0.01f, 0.5f), Settings.Number("edgeNoise", 0.18f, 0, 0.5f), 0));
        Tell(hasShore, 1);
    }
}

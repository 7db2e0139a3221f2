/*
 * Hands the shaders their values for sky, far land, snow, stars, moon and fog sheets, and pulls
 * the fog in before the camera's far plane. Enter resets the smoothed ground height and prepares
 * the moon, on which Tint then relies. Tint settles the fog's distances first, because the sheets
 * fade by them. TellLand finds the ground height and the soil colour and passes control on to
 * TellSheets, which needs both. Under a painted sky these land and sheet steps are left out.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where the ground ends: far land, the sky with stars and moon, and sheets of fog that drift over it.</summary>
sealed class Horizon : Ambience
{
    const int SHEETS = 3;

    static readonly ValueId zenith = "_SkyZenith", land = "_SkyLand", shape = "_SkyShape", stars = "_Stars", snow = "_SnowFx", sheets = "_FogSheets", sheetColors = "_FogSheetColors", fade = "_FogSheetFade";

    readonly FogLayers fog = new(SHEETS);
    readonly Vector4[] places = new Vector4[SHEETS], colors = new Vector4[SHEETS];
    readonly Moon moon = new();
    Color usualZenith;
    /// <summary>
    /// Smoothed height of the land below the eye; NaN means none is known yet, and the next one is
    /// taken over at once.
    /// </summary>
    float ground = float.NaN;

    protected override Section Wish => Section.On("horizon");

    protected override void Enter()
    {
        ground = float.NaN;
        // The water section's zenith serves as the day colour where the horizon names none.
        usualZenith = Section.OfMap("water").Color("zenith", new(0.29f, 0.43f, 0.56f));
        moon.Prepare(Settings.Part("moon"));
        Tell(Moon.PICTURE, moon.Picture);
    }

    protected override void Tint(ref Air air)
    {
        // Without a camera the air stays as it came, and the values told before remain.
        if (Camera.Main is not { } camera)
            return;
        HideTheEnd(ref air, camera);
        air.Sky ??= SkyPicture.Material;
        float night = NightOf(air.Night);
        TellSnow(night);
        // Only stars and moon are seen over a painted sky.
        if (!PaintedSky.IsShown)
        {
            TellSky(air);
            TellLand(air, camera);
        }
        Tell(stars, new Vector4(night * MathF.Max(Settings.Number("stars", 0), 0), Settings.Number("starDensity", 0.975f, 0.5f, 0.999f), Settings.Number("starScale", 170, 40, 600), 0));
        // Place has to run before the three values below are told, since it works them out.
        moon.Place(camera, air.ToSun, night);
        Tell(Moon.WAY, moon.Way);
        Tell(Moon.ASIDE, moon.Aside);
        Tell(Moon.COLOR, moon.Color);
    }

    /// <summary>Sparkling snow and soft mounds, where the map asks for them.</summary>
    void TellSnow(float night)
    {
        var wish = Settings.Part("snowFx");
        // At full night the sparkle is multiplied by nightSparkle, so 0.6 falls to 0.27 with 0.45.
        // Once automatic quality has stepped down, zeros switch the effect off.
        if (wish.IsOn)
            Tell(snow, AutoQuality.Step > 0 ? Vector4.Zero : new Vector4(wish.Number("sparkle", 0.6f) * (1 + night * (wish.Number("nightSparkle", 0.45f) - 1)),
                wish.Number("mounds", 0.18f), wish.Number("moundScale", 260, 50, 1e6f), wish.Number("density", 0.93f, 0.5f, 0.999f)));
    }

    /// <summary>The fog closes before the far plane, or the world ends in a hard line.</summary>
    void HideTheEnd(ref Air air, Camera camera)
    {
        float share = Settings.Number("fogClamp", 0.9f, 0.5f, 1.2f);
        // A share of 1.19 or more leaves the fog alone. Otherwise it is only ever drawn closer:
        // with a far plane at 1000 and the usual settings it ends by 900 and starts by 540.
        if (share < 1.19f)
        {
            air.FogEnd = MathF.Min(air.FogEnd, share * camera.Far);
            air.FogStart = MathF.Min(air.FogStart, Settings.Number("fogStartK", 0.6f, 0.2f, 0.95f) * air.FogEnd);
        }
    }

    void TellSky(in Air air)
    {
        var usual = usualZenith * air.Daylight;
        var high = Color.Lerp(Settings.Color("zenithDay", usual), Settings.Color("zenithNight", usual * 0.4f), air.Night);
        // Distance from the dusk hour in widths. At 18:15 with the usual settings it is 0.5, which
        // the smooth curve below turns into half of the dusk colour; from 1 on there is none.
        float toDusk = MathF.Abs(DayAndNight.Hour - Settings.Number("duskHour", 19)) / Settings.Number("duskWidth", 1.5f, 0.1f, 24);
        if (DayAndNight.IsOn && toDusk < 1)
            high = Color.Lerp(high, Settings.Color("zenithDusk", high), (1 - toDusk) * (1 - toDusk) * (1 + 2 * toDusk));
        Tell(zenith, high.WithAlpha(Settings.Number("sky", 1, 0, 1) * Settings.Number("zenith", 0.8f, 0, 1)));
    }

    void TellLand(in Air air, Camera camera)
    {
        var eye = camera.Owner.Position;
        // Where the map gives no height, the last smoothed one serves, or at first a guess 1300
        // below the eye. The easing below closes about 45 percent of the gap in a second, whatever
        // the frame rate.
        float below = (MapLoader.TryHeightAt(eye.X, eye.Z, out float height) ? height : float.IsNaN(ground) ? eye.Y - 1300 : ground) + Settings.Number("groundOffset", 0);
        // Slowly, or the fog jumps with each hill.
        ground = float.IsNaN(ground) ? below : ground + (below - ground) * Maths.Clamp01(1 - MathF.Pow(0.98f, 30 * (float)Clock.UnscaledStep));
        var soil = Color.Lerp(Settings.Color("land", new(0.2f, 0.27f, 0.18f)) * air.Daylight, air.Fog, Settings.Number("landFog", 0.45f, 0, 1));
        Tell(land, soil.WithAlpha(Settings.Number("landAmount", 0.55f, 0, 1)));
        Tell(shape, new Vector4(Settings.Number("skyPow", 0.6f, 0.1f, 10), MathF.Sin(Settings.Number("landDeg", 9, 1, 40) * Maths.DegreesToRadians), 0, 0));
        TellSheets(air, eye, soil);
    }

    void TellSheets(in Air air, Vector3 eye, Color soil)
    {
        // Each step of automatic quality takes away one sheet. The count is told even when it is
        // 0, before returning, so that the shader learns of it.
        int count = Math.Clamp(LayerCount() - AutoQuality.Step, 0, SHEETS);
        Tell(fade, new Vector4(air.FogEnd * Settings.Number("layerStart", 0.75f, 0, 1), air.FogEnd, count, 0));
        if (count == 0)
            return;
        fog.Drift((float)Clock.UnscaledStep, Settings.Number("scroll", 14), new(Settings.Number("windX", 1), Settings.Number("windY", 0.35f)));
        // Brightness of the daylight by the usual weights for red, green and blue. White light
        // gives 1.3, held to 1.15; darkness still leaves 0.5.
        float light = Maths.Clamp(1.3f * (0.299f * air.Daylight.R + 0.587f * air.Daylight.G + 0.114f * air.Daylight.B), 0.5f, 1.15f);
        var top = (Color.Lerp(air.Fog, Color.White, Settings.Number("layerLift", 0.25f, 0, 1) * (1 - air.Night)) * light).WithAlpha(Settings.Number("alphaTop", 0.35f));
        var low = Color.Lerp(air.Fog, soil, 0.2f).WithAlpha(Settings.Number("alphaLow", 0.6f));
        float size = Settings.Number("tile", 2600, 300, 1e6f), highest = Settings.Number("layerTop", 380), lowest = Settings.Number("layerLow", 60);
        // Runs over all sheets, not just the counted ones, as the arrays go out whole. Depths are
        // 1/6, 1/2 and 5/6, so by the usual settings the sheets lie about 327, 220 and 113 above
        // the smoothed ground, however many are counted.
        for (int i = 0; i < SHEETS; i++)
        {
            var sheet = fog.Get(i, top, low, size);
            // The picture begins at the world's corner, places in the shader at the eye.
            var offset = sheet.Offset + new Vector2(eye.X, eye.Z) / sheet.Size;
            // Height is measured from the eye. Only the fraction of the offset is kept, which
            // stays small however far the eye is from the world's corner.
            places[i] = new(ground + float.Lerp(highest, lowest, sheet.Depth) - eye.Y, 1 / sheet.Size, Maths.Repeat(offset.X, 1), Maths.Repeat(offset.Y, 1));
            colors[i] = sheet.Color;
        }
        Tell(sheets, places);
        Tell(sheetColors, colors);
    }

    /// <summary>A number, or one for each quality.</summary>
    int LayerCount() => Settings.List("layers") is { Count: > 0 } list
        ? list[Math.Min(GameSettings.Quality, list.Count - 1)] is double count ? (int)count : SHEETS
        : (int)Settings.Number("layers", SHEETS);

    /// <summary>Stars and moon may begin later than the night.</summary>
    float NightOf(float night)
    {
        // With nightFrom at 0.5, a night of 0.6 gives a share of 0.2 and a result of 0.104. The
        // upper limit of 0.95 keeps the divisor above zero.
        float from = Settings.Number("nightFrom", 0, 0, 0.95f), share = Maths.Clamp01((night - from) / (1 - from));
        return from > 0 ? share * share * (3 - 2 * share) : night;
    }
}

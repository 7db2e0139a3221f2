/*
 * Tells the shader what it needs to show mountains at the horizon, and publishes in Crest how high
 * they stand. Enter picks the picture: the one named in the settings if it loads, else a painted
 * one that all visits share. Tint then works out height, colour and haze from the air it is
 * handed, or tells zeros when there is nothing to show. Leave destroys only the picture loaded by
 * name.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Far mountains around the world; they never come nearer.</summary>
sealed class Mountains : Ambience
{
    static readonly ValueId picture = "_MountainTex", shape = "_Mountains", tint = "_MountainTint", foot = "_MountainFog", layers = "_MountainLayers", far = "_MountainFar", behind = "_FarAbove";

    /// <summary>How high most of them stand in the sky, as a tangent; 0 without any. What shines behind them begins there.</summary>
    public static float Crest { get; private set; }

    /// <summary>How light their picture is on average.</summary>
    const float STONE = 0.65f;

    static Texture? painted;
    Texture? own;
    Color usualSky;

    protected override Section Wish => Section.Hd("sky", "mountains");

    protected override void Enter()
    {
        usualSky = Section.OfMap("water").Color("horizon", new(0.62f, 0.71f, 0.75f));
        string file = Settings.Text("texture", "");
        if (file.Length > 0)
        {
            string? path = AssetPaths.Find(CharacterModelFactory.ConvertedAssetsRoot, file);
            own = path is null ? null : Texture.FromFile(path, mipmaps: false);
            if (own is null)
                Log.Warning($"[HD] montañas: no se pudo cargar {file} (uso la de siempre)");
            else
                own.WrapY = TextureWrap.Clamp;
        }
        // The painted picture arrives through the callback; until it has, Tint finds none alive
        // and keeps the mountains hidden.
        if (own is not null || painted.Alive())
            Tell(picture, own ?? painted);
        else
            Prepare(MountainArt.Paint, made => Tell(picture, painted = made));
        Tell(layers, new Vector4(
            Settings.Number("layerFog", 0, 0, 1), Settings.Number("baseFog", 0.12f, 0.02f, 0.9f), Settings.Number("backlit", 0, 0, 1), Settings.Number("contrast", 0, 0, 1)));
        Tell(far, Settings.Color("farTint", Color.White));
    }

    protected override void Tint(ref Air air)
    {
        if (PaintedSky.IsShown || own is null && !painted.Alive() || Settings.Number("alpha", 1, 0, 1) is not (> 0.001f and var alpha))
        {
            Crest = 0;
            Tell(shape, Vector4.Zero);
            Tell(behind, Vector4.Zero);
            return;
        }
        air.Sky ??= SkyPicture.Material;
        // By day they have the light of their side, else that of the sky.
        float amount = MathF.Max(air.Daylight.R, MathF.Max(air.Daylight.G, air.Daylight.B)), sun = 0.6f + 0.4f * Maths.Clamp01(air.Shine);
        // Keeps the hue of the daylight but brings its brightest channel into 0.5 to 1.2: 0.25 is
        // doubled to 0.5, 2 is cut to 1.2. The floor of 0.01 avoids dividing by zero, and black
        // stays black.
        var light = air.Daylight * (Maths.Clamp(amount, 0.5f, 1.2f) / MathF.Max(amount, 0.01f));
        // Without hours the fog is the map's own, which may be black.
        var sky = DayAndNight.IsOn ? air.Fog : usualSky;
        var colour = Color.Lerp(sky * light, light * sun, Settings.Number("lit", 0, 0, 1)) * Settings.Color("tint", new(0.62f, 0.7f, 0.86f));
        float height = MathF.Tan(Settings.Number("height", 14, 3, 40) * Maths.DegreesToRadians);
        // At 14 degrees the tangent is about 0.25 and this about 0.22.
        Crest = 0.9f * height;
        Tell(shape, new Vector4(height, alpha, Settings.Number("side", 0, 0, 1), 0));
        Tell(tint, colour.WithAlpha(1));
        var fog = DayAndNight.IsOn && air.Mist.Amount > 0 ? Color.Lerp(air.Mist.Color, sky, Settings.Number("fogSky", 0, 0, 1)) : sky;
        float haze = Maths.Clamp01(Settings.Number("fog", 0.45f, 0, 1) * air.Haze);
        Tell(foot, fog.WithAlpha(haze));
        // One colour for all of them, with STONE in place of the picture: without haze 0.65 of
        // their colour, at full haze only the fog's.
        Tell(behind, Color.Lerp(colour * STONE, fog, haze).WithAlpha(alpha));
    }

    protected override void Leave()
    {
        own?.Destroy();
        own = null;
        Crest = 0;
    }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A painted sky that a map brings along. It takes the place of the drawn one.</summary>
sealed class PaintedSky : Ambience
{
    const int LEAST_SIDE = 16, HORIZON_ROWS = 8;

    static readonly ValueId picture = "_SkyTex", painted = "_SkyPainted", light = "_SkyLight";

    // The mean colour of all of it, and how much of that water mirrors.
    static Color whole;
    static float inWater;

    Texture? sky;
    Color horizon;

    /// <summary>Whether there is one here: the drawn parts of the sky then stay away.</summary>
    public static bool IsShown { get; private set; }

    /// <summary>What water below it mirrors, where it would mirror this colour otherwise.</summary>
    public static Color OverWater(Color usual) => IsShown ? Color.Lerp(usual, whole, inWater) : usual;

    protected override Section Wish => Section.N2("sky") is var wish && wish.IsOn && !wish.HasMap("skipMaps", MapNumbers.WINTER) ? wish : Section.None;

    protected override void Enter()
    {
        if (AssetPaths.Find(MapLoader.WorldDir(MapLoader.LoadedMap), "sky_r3.jpg") is not { } file || Texture.FromFile(file, mipmaps: false) is not { } found)
            return;
        if (found.Width < LEAST_SIDE)
        {
            found.Destroy();
            return;
        }
        sky = found;
        (sky.WrapY, sky.Filter) = (TextureWrap.Clamp, TextureFilter.Linear);
        horizon = AverageOf(sky, Math.Min(sky.Height, HORIZON_ROWS), step: 1);
        (whole, inWater) = (AverageOf(sky, sky.Height, step: 13), Settings.Number("water", 1, 0, 1));
        IsShown = true;
        Tell(picture, sky);
        Tell(painted, new Vector4(1, Settings.Number("bright", 1, 0.2f, 3), Settings.Number("band", 0.12f, 0.005f, 1), 0));
        Log.Info($"[N2] cielo {Path.GetFileName(file)} {sky.Width}x{sky.Height} horizonte #{(int)(horizon.R * 255):X2}{(int)(horizon.G * 255):X2}{(int)(horizon.B * 255):X2}");
    }

    protected override void Tint(ref Air air)
    {
        if (sky is null)
            return;
        air.Sky = SkyPicture.Material;
        air.Fog = Color.Lerp(air.Fog, horizon * Settings.Number("bright", 1, 0.2f, 3), Settings.Number("fog", 0.55f, 0, 1)).WithAlpha(1);
        air.FogStart += (air.FogEnd - air.FogStart) * Settings.Number("fogStart", 0.5f, 0, 0.95f);
    }

    /// <summary>The hour colours it: it is known only when all others have tinted the air. Nights are darker above than among people.</summary>
    public override void Draw()
    {
        if (sky is not null)
            Tell(light, (Air.Now.Daylight * (1 - 0.3f * Air.Now.Night)).WithAlpha(1));
    }

    protected override void Leave()
    {
        sky?.Destroy();
        (sky, IsShown) = (null, false);
    }

    /// <summary>Of some pixels of the lowest rows.</summary>
    static Color AverageOf(Texture texture, int rows, int step)
    {
        var sum = Vector3.Zero;
        int count = 0;
        for (int i = 0; i < rows * texture.Width; i += step, count++)
            sum += new Vector3(texture.Pixels[i * 4], texture.Pixels[i * 4 + 1], texture.Pixels[i * 4 + 2]);
        sum /= count * 255f;
        return new(sum.X, sum.Y, sum.Z);
    }
}

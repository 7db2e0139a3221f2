using Orvane.Engine;

namespace Orvane;

partial class MapLoader
{
    static readonly ValueId EXPOSURE = "_RynExposure";

    /// <summary>The map whose fog and sky are shown; below 0 before the first one.</summary>
    public static int CurrentMapForAtmosphere { get; private set; } = -1;

    /// <summary>Exposure, fog, sky and camera of the current map. To be called again after an option that it uses changed.</summary>
    public static void ApplyAtmosphere()
    {
        GameSettings.EnsureLoaded();
        ShaderValues.Global.Set(EXPOSURE, Exposure);
        var color = ClearColorFor(CurrentMapForAtmosphere);
        Atmosphere.HasFog = true;
        Atmosphere.FogColor = color;
        Atmosphere.FogStart = GameSettings.FogStart;
        Atmosphere.FogEnd = GameSettings.FogEnd;
        Atmosphere.Ambient = new(0.55f, 0.55f, 0.55f);
        Atmosphere.Sky = null;

        if ((Camera.Main ?? Scenes.FindFirst<Camera>()) is not { } camera)
            return;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = color;
        camera.Samples = Math.Max(1, GameSettings.Msaa);
        camera.Far = GameSettings.FarClip;
    }

    public static Color ClearColorFor(int map) => map switch
    {
        // The haze of a clear day over the town.
        0 => new(0.56f, 0.66f, 0.68f),
        2 => new(0.75f, 0.85f, 1),
        10 => new(0.01171875f, 0.09765625f, 0.171875f),
        >= 24 and <= 29 or 36 => new(0.1171875f, 0.15625f, 0.15625f),
        51 => new(0.6953125f, 0.6953125f, 0.6953125f),
        _ => Color.Black,
    };
}

using Orvane.Engine;

namespace Orvane;

/// <summary>What is behind the world is one picture, to which several ambiences give their part. What nobody tells its shader isn't seen.</summary>
static class SkyPicture
{
    static bool isMissing;

    /// <summary>Null without its shader: then the fog's colour is behind everything.</summary>
    public static Material? Material
    {
        get
        {
            if (field.Alive() || isMissing)
                return field;
            if (Shader.Find("RynMobile/Horizon") is { } shader)
                return field = new(shader) { Name = "RynHorizon", MainTexture = FogLayers.Noise };
            isMissing = true;
            Log.Warning("[HD] horizonte: shader RynMobile/Horizon no está en el build");
            return null;
        }
        private set;
    }

    static void Reset() => (Material, isMissing) = (null, false);
}

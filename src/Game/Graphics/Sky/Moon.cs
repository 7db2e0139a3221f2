/*
 * Works out the moon's direction, size, colour and halo as vectors for a shader. Prepare takes the
 * settings and picks the picture; Place comes after it and renews the rest from camera, light and
 * night. When the moon is off or the night hardly begun, Place only sets Color to zero, and Way
 * and Aside keep their former values.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The moon stands where one looks, on the side from which its light comes.</summary>
sealed class Moon
{
    public static readonly ValueId PICTURE = "_MoonTex", WAY = "_Moon", ASIDE = "_MoonAside", COLOR = "_MoonColor";

    Section wish;

    public Texture Picture { get; private set; } = Texture.White;

    /// <summary>Towards it, and its size in radians.</summary>
    public Vector4 Way { get; private set; }

    /// <summary>To its right side, and how many times larger its halo is.</summary>
    public Vector4 Aside { get; private set; }

    /// <summary>Its colour times its brightness, and the halo's strength.</summary>
    public Vector4 Color { get; private set; }

    public void Prepare(Section settings)
    {
        wish = settings;
        string file = wish.Text("texture", "Effect/vazezamoon.jpg");
        // Reset first, so that a moon switched off or a file not found doesn't keep the previous
        // picture.
        Picture = Texture.White;
        if (wish.IsOn && AssetPaths.Find(CharacterModelFactory.ConvertedAssetsRoot, file) is { } path && RynTextures.ReadFile(path).Texture is { } found)
            Picture = found;
        if (wish.IsOn)
            Log.Info($"[HD] luna v1.90: textura {(Picture == Texture.White ? "(ninguna, disco liso)" : file)}");
    }

    public void Place(Camera camera, Vector3 toLight, float night)
    {
        float bright = wish.IsOn ? night * MathF.Max(wish.Number("intensity", 1), 0) : 0;
        Color = default;
        if (bright <= 0.001f)
            return;
        // A view straight up or down has no heading and falls back to (0, 1); a light without one
        // takes the view's, which makes the yaw 0.
        Vector2 ahead = Flat(camera.Owner.Forward, Vector2.UnitY), light = Flat(toLight, ahead);
        float most = wish.Number("maxYaw", 35, 0, 180) * Maths.DegreesToRadians;
        // Signed angle from view to light. A light 90 degrees aside turns the moon by only 35 with
        // the usual maxYaw, which keeps it near the view.
        float yaw = Maths.Clamp(MathF.Atan2(ahead.X * light.Y - ahead.Y * light.X, Vector2.Dot(ahead, light)), -most, most);
        var (sine, cosine) = MathF.SinCos(yaw);
        var (up, along) = MathF.SinCos(wish.Number("elev", 14, 1, 80) * Maths.DegreesToRadians);
        // The heading is shortened by the cosine of the elevation, so that the whole direction has
        // length 1.
        var way = new Vector3((ahead.X * cosine - ahead.Y * sine) * along, up, (ahead.X * sine + ahead.Y * cosine) * along);

        Way = new(way, wish.Number("size", 2.2f, 0.3f, 15) * Maths.DegreesToRadians);
        Aside = new(Vector3.Cross(Vector3.UnitY, way).Normalised(), wish.Number("haloSize", 3, 0.2f, 20));
        var colour = wish.Color("color", new(0.91f, 0.94f, 0.98f)) * bright;
        Color = new(colour.R, colour.G, colour.B, night * wish.Number("halo", 0.6f, 0, 1));
    }

    static Vector2 Flat(Vector3 way, Vector2 otherwise) =>
        new Vector2(way.X, way.Z) is var flat && flat.LengthSquared() < 0.0001f ? otherwise : Vector2.Normalize(flat);
}

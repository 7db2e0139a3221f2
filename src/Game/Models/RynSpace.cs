using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Between the game's data and the engine. Data and server count tiles of 100 units, headings in degrees and eight directions;
/// models are made with z up. A point (x, y) at a height is (x, height, y) here.
/// </summary>
static partial class RynSpace
{
    public const float TerrainScale = 100;

    static readonly (int X, int Y)[] DirTable = [(-1, -1), (0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0)];

    static bool loggedMiss;

    /// <summary>Stands a model up: it comes out mirrored, which turns the file's z up into the engine's y up.</summary>
    public static void ApplyModelBasis(SceneObject root, float scale)
    {
        root.LocalRotation = Turn.About(Vector3.UnitX, -90);
        root.LocalScale = new(scale, -scale, scale);
    }

    /// <summary>The rotation of a placed object from its stored angles in degrees.</summary>
    public static Quaternion ToEngine(Vector3 degrees)
    {
        var radians = degrees * Maths.DegreesToRadians;
        var q = SmdModelLoader.RynRotation(radians.X, radians.Y, radians.Z);
        return new(-q.X, -q.Z, -q.Y, q.W);
    }

    /// <summary>The rotation for a heading in degrees.</summary>
    public static Quaternion Yaw(float degrees) => Turn.About(Vector3.UnitY, -degrees);

    /// <summary>The heading from one point of the ground to another, 0 up to 360.</summary>
    public static float CreateAngle(float x1, float y1, float x2, float y2)
    {
        float x = x2 - x1, y = y2 - y1;
        if (MathF.Abs(x) < 0.0001f && MathF.Abs(y) < 0.0001f)
            return 0;
        float degrees = MathF.Atan2(x, -y) * Maths.RadiansToDegrees;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    public static float AngleFromDirByte(int direction) => (direction - 1) * 45;

    public static int DirByteFromAngle(float heading)
    {
        float degrees = heading % 360;
        if (degrees < 0)
            degrees += 360;
        return (int)((degrees + 22.5f) / 360 * 8 + 1) % 8;
    }

    /// <summary>The number of a step to a neighbouring tile; 0 for any other step.</summary>
    public static int DirIndex(int dx, int dy) => Math.Max(0, Array.IndexOf(DirTable, (dx, dy)));

    public static (int X, int Y) Step(int direction) => DirTable[direction];

    public static Vector3 TileCenter(int x, int y) => new((x + 0.5f) * TerrainScale, 0, (y + 0.5f) * TerrainScale);

    public static (int X, int Y) TileOf(Vector3 position) =>
        (Maths.Clamp((int)MathF.Floor(position.X / TerrainScale), 0, 255), Maths.Clamp((int)MathF.Floor(position.Z / TerrainScale), 0, 255));

    /// <summary>The height of whatever one stands on: bridges and steps included, else the bare ground.</summary>
    public static float GroundHeight(float x, float z, float otherwise)
    {
        uint ground = Layers.MaskOf("Ground");
        if (ground != 0 && Rays.Down(new(x, 20000, z), 40000, ground, out var hit))
            return hit.Point.Y;
        if (!MapLoader.TryHeightAt(x, z, out float height))
            return otherwise;
        if (ground != 0 && !loggedMiss)
        {
            loggedMiss = true;
            Log.Info($"[Suelo] raycast Ground sin impacto en ({x:F0},{z:F0}) mapa {MapLoader.LoadedMap}: se usa la altura del terreno {height:F0}");
        }
        return height;
    }
}

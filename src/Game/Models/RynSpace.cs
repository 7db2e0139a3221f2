using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Between tiles, headings and the engine's space.</summary>
static partial class RynSpace
{
    public static Vector3 TileCenter(int x, int y) => new((x + 0.5f) * 100, 0, (y + 0.5f) * 100);
    public static float GroundHeight(float x, float z, float otherwise) => MapLoader.TryHeightAt(x, z, out float height) ? height : otherwise;

    /// <summary>The rotation for a heading in degrees.</summary>
    public static Quaternion Yaw(float degrees) => Turn.Euler(0, -degrees, 0);
}

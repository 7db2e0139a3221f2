using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>What one picture is drawn from. All places are relative to the eye, or far stages would tremble.</summary>
struct DrawView
{
    [InlineArray(6)]
    internal struct SixPlanes
    {
        Vector4 first;
    }

    // As the block "View" in Common.glsl.
    [StructLayout(LayoutKind.Sequential)]
    struct Block
    {
        internal Matrix4x4 ViewProjection;
        internal Vector4 CameraPlace, CameraRight, CameraUp, CameraForward;
        internal Vector4 FogColor, FogRange, AmbientColor, SunDirection, ScreenSize, Time;
        internal Matrix4x4 ShadowPlaces;
        internal Vector4 ShadowRange;
    }

    Block block;

    internal DrawView(Camera camera, int width, int height, bool hasFog)
    {
        var (owner, far) = (camera.Owner, MathF.Max(camera.Far, camera.Near + 0.001f));
        var (right, up, forward) = (owner.Right, owner.Up, owner.Forward);
        float slope = camera.IsOrthographic ? camera.HalfHeight : MathF.Tan(camera.FieldOfView * Maths.DegreesToRadians / 2);
        float aspect = (float)width / Math.Max(height, 1);
        Eye = owner.Position;
        Forward = forward;
        IsOrthographic = camera.IsOrthographic;

        var matrix = ForOpenGl(Matrix4x4.CreateLookToLeftHanded(default, forward, up) * camera.ProjectionFor(aspect));
        FindPlanes(matrix);

        float fogLength = Atmosphere.FogEnd - Atmosphere.FogStart;
        double seconds = camera.UsesNeutralLight ? 0 : Clock.Game;
        block = new()
        {
            ViewProjection = matrix,
            CameraPlace = new(Eye, 1),
            CameraRight = new(right, slope * aspect),
            CameraUp = new(up, slope),
            CameraForward = new(forward, camera.IsOrthographic ? 1 : 0),
            FogColor = ((Vector4)Atmosphere.FogColor) with { W = hasFog && Atmosphere.HasFog ? 1 : 0 },
            FogRange = new(Atmosphere.FogStart, fogLength > 0 ? 1 / fogLength : 1e6f, 0, 0),
            AmbientColor = Atmosphere.Ambient,
            SunDirection = new(Atmosphere.SunDirection.Normalised(), 0),
            ScreenSize = new(width, height, camera.Near, far),
            // Pictures on request know neither hour nor weather.
            ShadowRange = new(0, 0, 0, hasFog ? 1 : 0),
            Time = new((float)(seconds % 3600), (float)Math.Sin(seconds), (float)Math.Cos(seconds), 0),
        };
    }

    /// <summary>The same moment as the sun sees it: whatever throws a shadow into the area.</summary>
    internal DrawView(in DrawView seen, in ShadowArea area)
    {
        this = seen;
        IsOfSun = true;
        block.ViewProjection = ForOpenGl(ShadowPicture.Projection(area, Atmosphere.SunDirection.Normalised(), Eye));
        block.ShadowRange = new(0, 0, 0, -1);
        FindPlanes(block.ViewProjection);
        // What stands nearer to the sun is drawn as if it stood at the edge.
        Planes[4] = default;
    }

    /// <summary>Draws the shadows that the sun's view has found.</summary>
    internal void TakeShadows(in DrawView sun, in ShadowArea area)
    {
        // From -1 to 1 to places in the picture and its depth.
        block.ShadowPlaces = sun.block.ViewProjection * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);
        block.ShadowRange = new(area.Strength, ShadowPicture.TexelOf(area), 1f / ShadowPicture.SIZE, 1);
    }

    /// <summary>The distance from which on everything that fades is lost in the fog, where nothing else is behind it.</summary>
    internal float FogReach { get; private set; } = float.PositiveInfinity;

    /// <summary>Behind everything is the colour of the fog.</summary>
    internal void EndInFog() => FogReach = Atmosphere.FogEnd;

    /// <summary>Seen by the sun, not by a camera.</summary>
    internal bool IsOfSun { get; }

    internal Vector3 Eye { get; }
    internal Vector3 Forward { get; }
    internal bool IsOrthographic { get; }

    /// <summary>Their normals point inwards.</summary>
    internal SixPlanes Planes;

    /// <summary>The distance by which blended things are ordered.</summary>
    internal readonly float DistanceTo(Vector3 relative) => IsOrthographic ? Vector3.Dot(relative, Forward) : relative.Length();

    /// <summary>Writes it into the stream, and gives the place for <see cref="Bind"/>.</summary>
    internal readonly int Write()
    {
        FrameStream.Reserve<Block>(1, Graphics.UniformAlignment, out int at).Take(new(in block));
        return at;
    }

    /// <summary>OpenGL's depth goes from -1 to 1.</summary>
    static Matrix4x4 ForOpenGl(Matrix4x4 matrix)
    {
        for (int i = 0; i < 4; i++)
            matrix[i, 2] = matrix[i, 2] * 2 - matrix[i, 3];
        return matrix;
    }

    void FindPlanes(in Matrix4x4 matrix)
    {
        var columns = Matrix4x4.Transpose(matrix);
        Planes[0] = columns.W + columns.X;
        Planes[1] = columns.W - columns.X;
        Planes[2] = columns.W + columns.Y;
        Planes[3] = columns.W - columns.Y;
        Planes[4] = columns.W + columns.Z;
        Planes[5] = columns.W - columns.Z;
    }

    internal static void Bind(int at) => Graphics.BindUniforms(Graphics.VIEW_BLOCK, FrameStream.BufferId, at, Unsafe.SizeOf<Block>());
}

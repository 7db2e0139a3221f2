using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Draws the world: all cameras once a frame, single ones on request, and what callers add by hand.</summary>
public static partial class Renderers
{
    /// <summary>How much smaller than the window the world is drawn, 0.25 to 1. The GUI never is.</summary>
    public static float WorldScale { get; set; } = 1;

    /// <summary>Draws a mesh for this frame only, for all cameras or one.</summary>
    public static void DrawMesh(Mesh mesh, int subMesh, Material material, in Matrix4x4 place, ShaderValues? values = null, Camera? camera = null, int layer = 0) { }

    /// <summary>Draws up to 1,023 copies for this frame, each with its place and colour.</summary>
    public static void DrawInstanced(Mesh mesh, int subMesh, Material material, ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Vector4> colors, Camera? camera = null, int layer = 0) { }

    /// <summary>Copies a picture through one pass of a material; null as target is the screen.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, int pass = 0) { }

    /// <summary>A target from the pool; give it back within the frame.</summary>
    public static RenderTexture RentTarget(int width, int height) => new(width, height);
    public static void ReturnTarget(RenderTexture target) => target.Destroy();

    internal static void DrawFrame()
    {
        if (!Graphics.IsReady)
            return;
        Graphics.BindFrameBuffer(0);
        Graphics.SetViewport(0, 0, Screen.Width, Screen.Height);
        Graphics.NoScissor();
        Graphics.SetDepth(true, true);
        Graphics.Gl.ClearColor(0.2f, 0.3f, 0.4f, 1);
        Graphics.Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    internal static void DrawOnRequest(Camera camera) { }
}

using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Draws the world: all cameras once a frame, single ones on request, and what callers add by hand.</summary>
public static partial class Renderers
{
    static DrawView lastView;

    /// <summary>How much smaller than the window the world is drawn, 0.25 to 1. The GUI never is.</summary>
    public static float WorldScale { get; set; } = 1;

    /// <summary>Draws a mesh for this frame only, for all cameras or one.</summary>
    public static void DrawMesh(Mesh mesh, int subMesh, Material material, in Matrix4x4 place, ShaderValues? values = null, Camera? camera = null, int layer = 0)
    {
        var color = GlobalValues.UNSET;
        var look = material.Look;
        if (values is not null)
        {
            if (values.TryGet(Material.COLOR, out Vector4 own))
                color = own;
            // The caller goes on using the values for other things.
            if (values.HasMoreThan(Material.COLOR))
                look = new(material, values.Copy());
        }
        DrawList.AddOnce(mesh, subMesh, look, new(in place), new(in color), camera, layer);
    }

    /// <summary>Draws up to 1,023 copies for this frame, each with its place and colour.</summary>
    public static void DrawInstanced(Mesh mesh, int subMesh, Material material, ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Vector4> colors, Camera? camera = null, int layer = 0) =>
        DrawList.AddOnce(mesh, subMesh, material.Look, places, colors, camera, layer);

    internal static void DrawFrame()
    {
        RenderCounts.Reset();
        Screenshot.BeginFrame();
        if (Graphics.IsReady)
        {
            // What was destroyed in the last frame has been shown by now.
            GpuName.DeleteUnused();
            FrameStream.BeginFrame();
            if (Camera.Main is null)
                ClearScreen();
        }
        WorldText.DrawAll();
        var cameras = Camera.InOrder;
        for (int i = 0; i < cameras.Count; i++)
        {
            if (!cameras[i].IsDestroyed)
                Draw(cameras[i], hasFog: true);
        }
        DrawList.EndFrame();
        if (!Graphics.IsReady)
            return;
        ForgetOldTargets();
        ReturnToScreen();
    }

    /// <summary>Draws a camera at once, without the fog and the post-processing of the world.</summary>
    internal static void DrawOnRequest(Camera camera)
    {
        if (camera.IsDestroyed)
            return;
        GuiPainter.Flush();
        Draw(camera, hasFog: false);
        if (Graphics.IsReady)
            ReturnToScreen();
    }

    static void Draw(Camera camera, bool hasFog)
    {
        Guard(camera, static (camera, _, _) => camera.RaiseAboutToCull());
        DrawList.Refresh();

        int width = camera.Target?.Width ?? Screen.Width, height = camera.Target?.Height ?? Screen.Height;
        if (!Graphics.IsReady || camera.Target is null && !Window.IsVisible)
        {
            // Renderers still know whether they would be seen.
            DrawList.MarkSeen(new(camera, width, height, hasFog), camera.LayerMask);
            return;
        }

        float scale = camera.Target is null ? Maths.Clamp(WorldScale, 0.25f, 1) : 1;
        // On the whole screen, smooth edges would take software five times as long.
        int samples = camera.Target?.Samples ?? (Graphics.IsSoftware ? 1 : camera.Samples);
        bool isClear = camera.Clear == CameraClear.Color && camera.ClearColor.A < 1;
        // Four pixels for one: that smooths the edges of cut-out leaves and feathers too.
        if (isClear && camera.Target is { Samples: 1 } && camera.Samples > 1)
            scale = 2;

        // What needs another step is drawn into a picture of its own first, unless it belongs on top of the last camera's.
        bool isOnTop = camera.Clear is CameraClear.DepthOnly or CameraClear.Nothing;
        bool needsStep = !isOnTop && (isClear || camera.PostProcess is not null || camera.Target is null && (scale < 1 || samples > 1));
        var picture = needsStep ? RentTarget((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale), samples, isWide: camera.PostProcess is not null) : camera.Target;
        lastView = new(camera, picture?.Width ?? width, picture?.Height ?? height, hasFog);
        var sky = SkyFor(camera);
        if (hasFog && Atmosphere.HasFog && sky is null && (camera.Clear == CameraClear.Sky || camera.Clear == CameraClear.Color && camera.ClearColor == Atmosphere.FogColor))
            lastView.EndInFog();
        GlobalValues.Bind(camera.UsesNeutralLight);
        GlobalTextures.Bind();
        if (hasFog && Atmosphere.Shadows is { Strength: > 0, Reach: > 0 } area)
            DrawShadows(camera, area);
        Begin(picture);
        Clear(camera);
        DrawList.Draw(lastView, camera, sky);
        picture?.Finish();

        if (!needsStep)
            return;
        if (isClear)
            Blit(picture!, camera.Target, CopyMaterial, 1);
        else if (camera.PostProcess is not null)
            Guard(camera, static (camera, source, target) => camera.PostProcess!(source!, target), picture, camera.Target);
        else
            Blit(picture!, camera.Target);
        ReturnTarget(picture!);
    }

    static void DrawShadows(Camera camera, in ShadowArea area)
    {
        var sun = new DrawView(lastView, area);
        ShadowPicture.Begin();
        DrawList.Draw(sun, camera, sky: null);
        ShadowPicture.Finish();
        lastView.TakeShadows(sun, area);
    }

    /// <summary>Callers' code in the middle of a picture: its mistakes must not end the frame.</summary>
    static void Guard(Camera camera, Action<Camera, RenderTexture?, RenderTexture?> call, RenderTexture? source = null, RenderTexture? target = null)
    {
        try
        {
            call(camera, source, target);
        }
        catch (Exception error)
        {
            Log.Exception(error, "cámara " + camera.Name);
        }
    }

    static void Begin(RenderTexture? target)
    {
        if (target is not null)
            target.Begin();
        else
            ReturnToScreen();
    }

    static void ReturnToScreen()
    {
        Graphics.BindFrameBuffer(0);
        Graphics.SetViewport(0, 0, Screen.Width, Screen.Height);
    }

    static void Clear(Camera camera)
    {
        if (camera.Clear == CameraClear.Nothing)
            return;
        Graphics.SetDepth(true, true);
        var mask = ClearBufferMask.DepthBufferBit;
        if (camera.Clear != CameraClear.DepthOnly)
        {
            // Colours are multiplied by alpha until the picture is finished.
            var color = camera.Clear == CameraClear.Color ? camera.ClearColor : Atmosphere.FogColor with { A = 1 };
            Graphics.Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
            mask |= ClearBufferMask.ColorBufferBit;
        }
        Graphics.Gl.Clear(mask);
    }

    static void ClearScreen()
    {
        ReturnToScreen();
        Graphics.SetDepth(true, true);
        Graphics.Gl.ClearColor(0, 0, 0, 1);
        Graphics.Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    static DrawLook? SkyFor(Camera camera)
    {
        if (camera.Clear != CameraClear.Sky || !Atmosphere.Sky.Alive())
            return null;
        var look = Atmosphere.Sky.Look;
        look.Refresh();
        return look.IsDrawn ? look : null;
    }
}

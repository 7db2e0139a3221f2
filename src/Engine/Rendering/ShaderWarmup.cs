using System.Diagnostics;
using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws one pixel with each shader: drivers finish their work only then, and no first fight or rain has to wait for it.</summary>
public static class ShaderWarmup
{
    const int LAYER = 31;

    /// <summary>Software takes long for each shader, and makes others for each use: there nothing is done.</summary>
    public static void Run()
    {
        if (!Graphics.IsReady || Graphics.IsSoftware)
            return;
        long start = Stopwatch.GetTimestamp();
        int count = DrawAll();
        Log.Info($"[Shader] {count} preparados en {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
    }

    /// <summary>Gives how many shaders there are.</summary>
    internal static int DrawAll()
    {
        var pixel = Renderers.RentTarget(1, 1);
        var eye = new SceneObject("Precalentador");
        var camera = eye.Add<Camera>();
        (camera.Enabled, camera.Target, camera.LayerMask, camera.Clear) = (false, pixel, 1u << LAYER, CameraClear.Color);
        var triangle = new Mesh
        {
            Vertices = [new(-9, -9, 1), new(0, 9, 1), new(9, -9, 1)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            SubMeshCount = 1,
        };
        triangle.SetTriangles([0, 1, 2], 0);
        triangle.RecalculateBounds();

        var materials = Shader.All().Select(shader => new Material(shader)).ToList();
        foreach (var material in materials)
        {
            if (!material.Shader!.CoversScreen(0))
                Renderers.DrawMesh(triangle, 0, material, Matrix4x4.Identity, camera: camera, layer: LAYER);
        }
        camera.DrawNow();
        foreach (var material in materials)
        {
            for (int pass = 0; pass < material.Shader!.PassCount; pass++)
                Renderers.Blit(Texture.White, pixel, material, pass);
        }
        eye.DestroyNow();
        triangle.Destroy();
        Renderers.ReturnTarget(pixel);
        return materials.Count;
    }
}

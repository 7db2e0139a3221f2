using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Draws one model into a picture, at once and also in the middle of a GUI pass: an item's icon, the hero's face, a boss.
/// Nobody else gets in, nor does the fog of the world; what lies around the model stays clear.
/// </summary>
sealed class PictureStage(string name)
{
    static readonly List<Renderer> renderers = [];
    static readonly Mesh posed = new();

    Camera? camera;

    /// <summary>To be placed before each picture. It lives as long as the program and never draws by itself.</summary>
    public Camera Camera => camera.Alive() ? camera : camera = MakeCamera();

    public void Draw(SceneObject model, RenderTexture picture)
    {
        (Camera.Subject, Camera.Target) = (model, picture);
        Camera.DrawNow();
        (Camera.Subject, Camera.Target) = (null, null);
    }

    /// <summary>Puts the camera somewhere, looking at a point.</summary>
    public void LookAt(Vector3 from, Vector3 at) => Camera.Owner.Place(from, Turn.Look(at - from));

    /// <summary>The box around what is seen of a model in its present pose, exact also when it is turned.</summary>
    public static Bounds BoundsOf(SceneObject model)
    {
        var bounds = Bounds.Empty;
        model.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            // Shining layers lie on what is there anyway.
            if (!renderer.Mesh.Alive() || RynLighting.IsGlow(renderer))
                continue;
            var mesh = renderer.Mesh;
            if (renderer is SkinnedRenderer skinned)
                skinned.BakeInto(mesh = posed);
            for (int part = 0; part < mesh.SubMeshCount; part++)
            {
                if (renderer.GetMaterial(part) is null)
                    continue;
                foreach (int vertex in mesh.GetTriangles(part))
                    bounds = bounds.With(Vector3.Transform(mesh.Vertices[vertex], renderer.Owner.WorldMatrix));
            }
        }
        renderers.Clear();
        return bounds;
    }

    Camera MakeCamera()
    {
        var owner = new SceneObject(name);
        owner.KeepAcrossScenes();
        var made = owner.Add<Camera>();
        made.Enabled = false;
        (made.Clear, made.ClearColor) = (CameraClear.Color, Color.Clear);
        return made;
    }
}

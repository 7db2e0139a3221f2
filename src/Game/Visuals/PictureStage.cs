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

    /// <summary>The box around what is seen of a model that was built just now, exact also when it is turned.</summary>
    public static Bounds BoundsOf(SceneObject model)
    {
        var bounds = Bounds.Empty;
        model.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            // Shining layers lie on what is there anyway.
            if (!renderer.Mesh.Alive() || RynLighting.IsGlow(renderer))
                continue;
            var world = (renderer as SkinnedRenderer)?.Bones?.Pose.Root.WorldMatrix ?? renderer.Owner.WorldMatrix;
            var vertices = renderer.Mesh.Vertices;
            for (int part = 0; part < renderer.Mesh.SubMeshCount; part++)
            {
                if (renderer.GetMaterial(part) is null)
                    continue;
                if (part < renderer.MaterialCount && renderer.GetMaterial(part) is null)
                    continue;
                foreach (int vertex in renderer.Mesh.GetTriangles(part))
                    bounds = bounds.With(Vector3.Transform(vertices[vertex], world));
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

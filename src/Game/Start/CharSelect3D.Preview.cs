/*
 * Renders the chosen class into a texture that the create panel shows as a picture. UpdatePreview
 * runs each frame while that panel is open: it rebuilds the model when the class changes, turns
 * it, moves the pedestal's light and then draws the camera by hand. The model is dropped as soon
 * as the panel closes, but the camera, texture and pedestal are kept for the next time until
 * ReleasePreview.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The chosen class turns on a shining pedestal, far away from any map, seen by a camera of its own.
partial class CharSelect3D
{
    const int PreviewLayer = 30, PREVIEW_WIDTH = 600, PREVIEW_HEIGHT = 760;

    /// <summary>
    /// -70000 on all three axes, well past the 30000 far plane of the main camera.
    /// </summary>
    static readonly Vector3 PreviewStage = new(-70000);
    static readonly Vector3[] pedV = new Vector3[8];
    static readonly Vector4[] pedC = new Vector4[8];

    SceneObject? previewGo, previewPed;
    Camera? previewCam;
    RenderTexture? previewRT;
    Mesh? pedMesh;
    int previewClass = -1;
    float previewYaw;

    void UpdatePreview()
    {
        int index = Array.IndexOf(Classes, Chosen);
        // previewClass starts at -1, so the first call always builds; that is what makes the model
        // and the camera non-null below.
        if (index != previewClass || !previewGo.Alive())
            BuildPreview(index);

        // 20 degrees a second, a full turn in 18 seconds. It uses unscaled time, and the angle
        // carries over when the class changes.
        previewYaw = (previewYaw + (float)Clock.UnscaledStep * 20) % 360;
        previewGo!.LocalRotation = RynSpace.Yaw(previewYaw);
        UpdatePedestal();
        previewCam!.DrawNow();
    }

    void BuildPreview(int index)
    {
        DropPreviewModel();
        // Must follow DropPreviewModel, which resets it to -1.
        previewClass = index;
        previewGo = new SceneObject("[VistaClase]") { LocalPosition = PreviewStage };
        CharacterModelFactory.BuildPlayer("Visual", RynAppearance.Empty(newClass), safeZone: true)?.SetParent(previewGo);
        RynLighting.Apply(previewGo, Color.White, 1.485f);
        // Done after the model is attached, so its parts get the layer as well; the preview camera
        // sees no other layer.
        previewGo.SetLayerOfAll(PreviewLayer);
        if (previewCam is null)
            MakePreviewCamera();
        // Tests the object and not the mesh, so a missing glow material is not tried again with
        // each class.
        if (previewPed is null)
            BuildPedestal();
    }

    void MakePreviewCamera()
    {
        const float FIELD = 22, HALF_HEIGHT = 142.6f, MIDDLE = 96.6f, TILT = 9;
        previewRT = new RenderTexture(PREVIEW_WIDTH, PREVIEW_HEIGHT, samples: 4);
        previewCam = new SceneObject("[CamVistaClase]").Add<Camera>();
        // Disabled, so it does not draw by itself; DrawNow in UpdatePreview triggers each picture.
        previewCam.Enabled = false;
        previewCam.LayerMask = 1u << PreviewLayer;
        previewCam.Clear = CameraClear.Color;
        previewCam.ClearColor = Color.Clear;
        previewCam.FieldOfView = FIELD;
        previewCam.Near = 10;
        previewCam.Far = 20000;
        previewCam.Target = previewRT;

        (float sin, float cos) = MathF.SinCos(TILT * Maths.DegreesToRadians);
        var direction = new Vector3(0, -sin, cos);
        // The distance at which half the view height covers 142.6 units: 142.6 / tan(11 degrees)
        // is about 734. Stepping back along the tilted line of sight puts the camera about 211
        // units above the stage, looking down at the point 96.6 above it.
        float distance = HALF_HEIGHT / MathF.Tan(FIELD / 2 * Maths.DegreesToRadians);
        previewCam.Owner.Place(PreviewStage + new Vector3(0, MIDDLE, 0) - direction * distance, Turn.Look(direction));
    }

    void BuildPedestal()
    {
        previewPed = new SceneObject("[PedestalClase]") { Layer = PreviewLayer };
        if (GlowMaterial() is not { } material)
            return;
        pedMesh = new Mesh
        {
            Name = "pedestal", IsDynamic = true, Vertices = pedV, Colors = pedC,
            Uv = [new(0, 0), new(1, 0), new(1, 1), new(0, 1), new(0, 0), new(1, 0), new(1, 1), new(0, 1)],
        };
        // Two squares, each from both sides.
        pedMesh.SetTriangles([0, 2, 1, 0, 3, 2, 4, 6, 5, 4, 7, 6, 0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);
        var renderer = previewPed.Add<MeshRenderer>();
        renderer.Mesh = pedMesh;
        renderer.Material = material;
    }

    void UpdatePedestal()
    {
        if (pedMesh is null)
            return;
        float t = (float)(Clock.Game * 1000), shine = 0.6f + 0.3f * MathF.Sin(0.0015f * t);
        Array.Fill(pedC, new(shine, 0.92f * shine, 0.75f * shine, 1));
        for (int i = 0; i < pedV.Length; i++)
        {
            // Vertex 6 is square 1, corner 2: x and z are both 60 before turning, and the height
            // is 2. The corner order matches the texture coordinates in BuildPedestal, and the two
            // squares turn opposite ways.
            int square = i / 4, corner = i % 4;
            float half = square == 0 ? 90 : 60;
            (float sin, float cos) = MathF.SinCos((square == 0 ? 0.01f : -0.01f) * t * Maths.DegreesToRadians);
            float x = corner is 1 or 2 ? half : -half, z = corner >= 2 ? half : -half;
            // These are world positions, since the pedestal object itself is never moved; the
            // bounds have to be computed again afterwards.
            pedV[i] = PreviewStage + new Vector3(x * cos - z * sin, square + 1, x * sin + z * cos);
        }
        pedMesh.Changed();
        pedMesh.RecalculateBounds();
    }

    /// <summary>
    /// Called in every frame without the create panel, so it must do nothing when no model exists.
    /// The reset class makes the next opening build again.
    /// </summary>
    void DropPreviewModel()
    {
        previewGo?.Destroy();
        previewGo = null;
        previewClass = -1;
    }

    /// <summary>
    /// For the final teardown only: the camera, pedestal and texture fields stay set, so
    /// UpdatePreview must not run afterwards.
    /// </summary>
    void ReleasePreview()
    {
        DropPreviewModel();
        previewCam?.Owner.Destroy();
        previewPed?.Destroy();
        previewRT?.Destroy();
    }
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The engine's own demo: what a newcomer copies from.</summary>
static partial class Demo
{
    internal static void Build()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -3) }.Add<Camera>();

        var triangle = new SceneObject("Triangle").Add<MeshRenderer>();
        triangle.Mesh = new Mesh { Vertices = [new(-1, -1, 0), new(0, 1, 0), new(1, -1, 0)] };
        triangle.Mesh.SetTriangles([0, 1, 2]);
        triangle.Mesh.RecalculateNormals();
        triangle.Mesh.RecalculateBounds();
        triangle.Material = new Material(Shader.Find("Standard")) { Color = Color.Yellow };

        new SceneObject("Windows").Add<DemoWindow>();
    }
}

sealed class DemoWindow : Component
{
    int presses;

    protected override void OnGui()
    {
        Gui.Label(new Rect(20, 20, 300, 30), "La plaza");
        if (Gui.Button(new Rect(20, 60, 120, 30), "Púlsame"))
            presses++;
    }
}

using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>
/// The engine's own demo: a plaza to walk through, and a page that shows every control and drawing call beside its code.
/// All is made in code, for newcomers to copy from.
/// </summary>
static class World
{
    public static void Build()
    {
        SetLight();
        Layers.Name(8, "Ground");
        _ = new Ground(Things.Paint(PaintedPictures.Grass()), Things.Paint(PaintedPictures.Paving()));

        var people = new People(Things.Paint(Texture.White));
        new Plaza().Build(people);
        AddSky();
        AddCamera();

        SamplePage.SetStage(people.Add().Owner);
        var page = new SceneObject("Samples").Add<SamplePage>();
        page.Enabled = false;
        new SceneObject("Windows").Add<WindowBar>().Page = page;
    }

    static void SetLight()
    {
        Atmosphere.SunDirection = new(-0.45f, -0.75f, 0.48f);
        Atmosphere.Ambient = new(0.56f, 0.57f, 0.62f);
        Atmosphere.HasFog = true;
        Atmosphere.FogColor = new(0.72f, 0.84f, 0.92f);
        Atmosphere.FogStart = 5000;
        Atmosphere.FogEnd = 15_000;
    }

    /// <summary>A dome around the whole map, without light and fog.</summary>
    static void AddSky()
    {
        var shape = new Shape();
        shape.Round(default, 32, (-2000, 15_000), (0, 15_000), (4000, 14_000), (8000, 11_000), (11_000, 6000), (12_000, 0));
        var sky = new SceneObject("Sky") { LocalPosition = new(Ground.CENTRE, 0, Ground.CENTRE) }.Add<MeshRenderer>();
        sky.Mesh = shape.ToMesh("sky");
        sky.Material = new(Shader.Find("Sprites/Default")) { Name = "sky", MainTexture = PaintedPictures.Sky(Atmosphere.FogColor), Queue = 2501 };
    }

    static void AddCamera()
    {
        var place = new SceneObject("Camera") { LocalPosition = new(Ground.CENTRE, 520, Ground.CENTRE - 2100) };
        var camera = place.Add<Camera>();
        camera.Near = 10;
        camera.Far = 30_000;
        place.Add<ViewCamera>();
    }
}

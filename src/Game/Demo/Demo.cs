using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The engine's own demo: a plaza to walk through, and a page that shows every control and drawing call beside its code.
/// All is made in code, for newcomers to copy from.
/// </summary>
static class Demo
{
    public static void Build()
    {
        SetLight();
        Layers.Name(8, "Ground");
        _ = new DemoGround(DemoThings.Paint(DemoPictures.Grass()), DemoThings.Paint(DemoPictures.Paving()));

        var people = new DemoPeople(DemoThings.Paint(Texture.White));
        new DemoPlaza().Build(people);
        AddCamera();

        DemoPage.SetStage(people.Add().Owner);
        var page = new SceneObject("Samples").Add<DemoPage>();
        page.Enabled = false;
        new SceneObject("Windows").Add<DemoBar>().Page = page;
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

    static void AddCamera()
    {
        var place = new SceneObject("Camera") { LocalPosition = new(DemoGround.CENTRE, 520, DemoGround.CENTRE - 2100) };
        var camera = place.Add<Camera>();
        camera.Near = 10;
        camera.Far = 15_000;
        place.Add<DemoCamera>();
    }
}

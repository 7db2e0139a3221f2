using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The engine's own demo: a plaza to walk through, and a page that shows every control and drawing call beside its name.
/// All is made in code, for newcomers to copy from.
/// </summary>
static class Demo
{
    public static void Build()
    {
        Layers.Name(8, "Ground");
        Atmosphere.SunDirection = new(-0.45f, -0.75f, 0.48f);
        Atmosphere.Ambient = new(0.56f, 0.57f, 0.62f);
        Atmosphere.HasFog = true;
        Atmosphere.FogColor = new(0.72f, 0.84f, 0.92f);
        Atmosphere.FogStart = 5000;
        Atmosphere.FogEnd = 15_000;

        var solid = Shader.Find("Standard");
        _ = new DemoGround(
            new Material(solid) { Name = "grass", MainTexture = DemoPictures.Grass() },
            new Material(solid) { Name = "paving", MainTexture = DemoPictures.Paving() });
        new DemoPlaza().Build();

        var camera = new SceneObject("Camera") { LocalPosition = new(DemoGround.CENTRE, 520, DemoGround.CENTRE - 2100) };
        camera.Add<Camera>().Near = 10;
        camera.Get<Camera>()!.Far = 15_000;
        camera.Add<DemoCamera>();
        new SceneObject("Windows").Add<DemoWindow>();
    }
}

sealed class DemoWindow : Component
{
    protected override void OnGui()
    {
        Gui.Label(new Rect(20, 20, 300, 30), "La plaza");
    }
}

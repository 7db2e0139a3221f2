using Orvane.Engine;

namespace Orvane;

/// <summary>Server list and account form in front of a flight over a map.</summary>
static class LoginScene
{
    internal static void Build()
    {
        new SceneObject("Main Camera").Add<Camera>();
        EffectsRunner.Start();
        var screen = new SceneObject("Login");
        screen.Add<LoginBackground3D>();
        screen.Add<LoginSceneController>();
    }
}

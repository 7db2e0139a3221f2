using Orvane.Engine;

namespace Orvane;

/// <summary>The world.</summary>
static class GameScene
{
    internal static void Build()
    {
        GameSettings.SetUpCamera(new SceneObject("Main Camera").Add<Camera>());
        GameHud.EnsureExists();
    }
}

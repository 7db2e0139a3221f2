/*
 * Sets up play in one call to Build, in an order that matters: the hero comes first because the
 * camera follows its owner, and the camera comes before the input objects because the pointer is
 * handed it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The world: the hero, the camera that follows it, and the HUD.</summary>
static class GameScene
{
    internal static void Build()
    {
        Air.Start = MapLoader.OwnAir;
        GameHud.EnsureExists();
        EffectsRunner.Start();
        // A target that exists already is kept, so there are not two.
        if (Target.Instance is null)
            new SceneObject("[Target]").Add<Target>();

        var hero = new SceneObject("Player").Add<PlayerController>();
        var eye = new SceneObject("Main Camera");
        GameSettings.SetUpCamera(eye.Add<Camera>());
        var follow = eye.Add<CameraController>();
        follow.Target = hero.Owner;
        follow.Offset = new(0, 900, -900);
        follow.MinZoom = 500;
        follow.MaxZoom = 1400;
        follow.CurrentZoom = 900;
        var input = new SceneObject("Input");
        input.Add<WorldPointer>().MainCamera = eye.Get<Camera>();
        input.Add<LevelWatch>();
        input.Add<SampleWindows>();
        input.Add<ItemIconsView>();
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>Turns touches and clicks in the world into the hero's deeds.</summary>
sealed partial class TouchControls : Component
{
    public static TouchControls? Instance { get => field.Alive() ? field : null; private set; }

    public static void EnsureExists()
    {
        if (Instance is null)
            new SceneObject("[TouchControls]").Add<TouchControls>();
    }

    protected override void OnCreate() => Instance = this;
}

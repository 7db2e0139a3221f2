using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The HUD of the world. The component goes with each scene; what the player has set up in it stays.</summary>
sealed partial class GameHud : Component
{
    public static GameHud? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>Creates the HUD of this scene if it is missing.</summary>
    public static void EnsureExists()
    {
        if (Instance is null)
            new SceneObject("[GameHud]").Add<GameHud>();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnGui()
    {
        Guide.TakeKeys();
        bool wasDown = RynAudio.GuiBegin();
        ClassicBar.Compute();
        DrawAll();
        RynAudio.GuiEnd(wasDown);
    }
}

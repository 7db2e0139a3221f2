using Orvane.Engine;

namespace Orvane;

/// <summary>What the program needs before its first frame: the scenes, and the objects that outlive them.</summary>
static class GameStart
{
    /// <summary>What taps and feet look for.</summary>
    public static void NameLayers()
    {
        Layers.Name(8, "Ground");
        Layers.Name(9, "Entity");
    }

    public static void RegisterScenes()
    {
        NameLayers();
        Scenes.Register("StartScene", BuildStart);
        Scenes.Register("LoginScene", LoginScene.Build);
        Scenes.Register("CharSelectScene", CharSelectScene.Build);
        Scenes.Register("LoadingScene", () => { });
        Scenes.Register("GameScene", GameScene.Build);
    }

    /// <summary>Before the first scene: from here on the log is kept for sending.</summary>
    public static void BeforeFirstScene() => RynRemoteLog.Boot();

    /// <summary>When the first scene's objects exist: what lives as long as the program.</summary>
    public static void AfterFirstScene()
    {
        UiConfig.Init();
        RynHitch.Boot();
        AutoQuality.Boot();
        ServerClock.Boot();
        RynAudio.Boot();
        EventOverlay.Boot();
        News.Boot();
        NoticeOverlay.Boot();
    }

    static void BuildStart()
    {
        new SceneObject("GameStateManager").Add<GameStateManager>();
        new SceneObject("NetworkManager").Add<NetworkManager>();
        new SceneObject("PacketRouter").Add<PacketRouter>();
    }
}

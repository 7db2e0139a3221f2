using Orvane.Engine;

namespace Orvane;

/// <summary>What the program needs before its first frame: the scenes, and the objects that outlive them.</summary>
static class GameStart
{
    public static void RegisterScenes()
    {
        // What taps and feet look for.
        Layers.Name(8, "Ground");
        Layers.Name(9, "Entity");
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
        ServerClock.Boot();
        RynAudio.Boot();
        WinDrag.Boot();
    }

    /// <summary>Every store as it is at the program's start. A test that starts the client begins with it.</summary>
    public static void Reset()
    {
        RynRemoteLog.Reset();
        RynHitch.Reset();
        ServerClock.Reset();
        GameSettings.Reset();
        ClientConfig.Reset();
        UiConfig.Reset();
        RynAudio.Reset();
        EventMusic.ClearAll();
        GameStateManager.Reset();
        Protocol.Reset();
        PacketRouter.Reset();
        AutoReconnect.Reset();
        ServerListClient.Reset();

        GameHud.Reset();
        TradeUI.Reset();
        ShopUI.Reset();
        HealthBars.Reset();
        MixRecipes.Reset();
        RynTextures.Reset();
        SmdModelLoader.Reset();
        SmdAnimator.Reset();
        ItemGlow.Reset();
        RynGameData.Reset();
        QuestTexts.Reset();
        EquipmentVisual.Reset();
        WinDrag.Reset();
        StartUi.Reset();
        NetworkManager.Reset();

        MapLoader.Reset();
        MapAttributes.Reset();
        GateTable.Reset();
        GroundItems.Reset();
        ManualPickup.Reset();
        DamagePopup.Reset();
        PcAttackSpeed.Reset();
        RynEffects.Reset();

        CharWindow.Reset();
        MasterTreeUI.Reset();
        MasterResetUI.Reset();
        PaseUI.Reset();
        PvpUI.Reset();

        SocialUI.Reset();
        GuildUI.Reset();
        QuestUI.Reset();
        NpcDialogue.Reset();

        EventUI.Reset();
        GoldenArcherUI.Reset();
        LahapUI.Reset();
        ImperialGuardianUI.Reset();
        QelUI.Reset();

        RynHelper.Reset();
        RynBackground.Reset();
    }

    static void BuildStart()
    {
        new SceneObject("GameStateManager").Add<GameStateManager>();
        new SceneObject("NetworkManager").Add<NetworkManager>();
        new SceneObject("PacketRouter").Add<PacketRouter>();
    }
}

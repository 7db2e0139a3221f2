using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The HUD of the world, and the store of the player's state: packet handlers write it, everybody reads it.
/// The component goes with each scene, the store stays.
/// </summary>
sealed partial class GameHud : Component
{
    public static GameHud? Instance { get => field.Alive() ? field : null; private set; }

    public static int Hp { get; set; }
    public static int MaxHp { get; set; } = 1;
    public static int Mp { get; set; }
    public static int MaxMp { get; set; } = 1;
    /// <summary>Stamina.</summary>
    public static int Ag { get; set; }
    public static int MaxAg { get; set; } = 1;
    /// <summary>Shield.</summary>
    public static int Sd { get; set; }
    public static int MaxSd { get; set; } = 1;

    public static int Level { get; set; }
    public static int Points { get; set; }
    public static int Str { get; set; }
    public static int Agi { get; set; }
    public static int Vit { get; set; }
    public static int Ene { get; set; }
    public static int Cmd { get; set; }
    /// <summary>-1 until the server has told.</summary>
    public static int Resets { get; set; } = -1;
    public static int AttackSpeed { get; set; }
    public static int MagicSpeed { get; set; }

    public static long Money { get; set; }
    public static long VaultMoney { get; set; }

    /// <summary>Creates the HUD of this scene if it is missing.</summary>
    public static void EnsureExists()
    {
        if (Instance is null)
            new SceneObject("[GameHud]").Add<GameHud>();
    }

    /// <summary>Back to the values at the program's start.</summary>
    public static void Reset()
    {
        Hp = Mp = Ag = Sd = 0;
        MaxHp = MaxMp = MaxAg = MaxSd = 1;
        Level = Points = Str = Agi = Vit = Ene = Cmd = AttackSpeed = MagicSpeed = 0;
        Resets = -1;
        Money = VaultMoney = 0;
        ResetExperience();
        LocalBuffs.Clear();
        ResetSkills();
        ResetItems();
        ResetNpcWindow();
        ResetWindows();
        StatusMessage = "";
        statusUntil = 0;
        uiTex.Clear();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnGui()
    {
        bool wasDown = RynAudio.GuiBegin();
        ComputeBar();
        DrawStatus(UiConfig.WindowScale * Screen.Width / 640);
        RynAudio.GuiEnd(wasDown);
    }
}

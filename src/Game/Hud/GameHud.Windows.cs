namespace Orvane;

partial class GameHud
{
    static HudWindows? windows;

    /// <summary>All windows, open or not.</summary>
    public static HudWindows Windows => windows ??= new();

    public static bool MiniMapOpen { get; set; } = true;
    public static bool BigMapOpen { get; set; }

    /// <summary>Another hero begins with closed windows that know nothing of the last one.</summary>
    static void ForgetHeroWindows() => windows = null;

    static void ResetWindows()
    {
        windows = null;
        BigMapOpen = false;
        MiniMapOpen = true;
    }
}

namespace Orvane;

partial class GameHud
{
    static HudWindows? windows;

    /// <summary>All windows, open or not.</summary>
    public static HudWindows Windows => windows ??= new();

    /// <summary>Another hero begins with closed windows that know nothing of the last one.</summary>
    static void ForgetHeroWindows() => windows = null;

    static void ResetWindows() => windows = null;
}

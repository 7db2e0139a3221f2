namespace Orvane;

// The windows that steps open and close. In the end each is as the player had left it.
partial class Guide
{
    static readonly List<(GameWindow Window, bool WasOpen)> changed = [];

    static GameWindow Bag() => HudWindows.Now.Bag;
    static GameWindow Bosses() => HudWindows.Now.Bosses;
    static GameWindow Character() => HudWindows.Now.Character;
    static GameWindow ChatBox() => HudWindows.Now.Chat;
    static GameWindow Commands() => HudWindows.Now.Commands;
    static GameWindow Countdown() => HudWindows.Now.Countdown;
    static GameWindow Emotes() => HudWindows.Now.Emotes;
    static GameWindow Helper() => HudWindows.Now.Helper;
    static GameWindow MasterReset() => HudWindows.Now.MasterReset;
    static GameWindow Party() => HudWindows.Now.Party;
    static GameWindow PlayerMenu() => HudWindows.Now.PlayerMenu;
    static GameWindow Warp() => HudWindows.Now.Warp;

    static Action Opening(Func<GameWindow> window) => () => Change(window(), isOpen: true);
    static Action Hiding(Func<GameWindow> window) => () => Change(window(), isOpen: false);

    static Action HelperPage(int page) => () =>
    {
        Change(HudWindows.Now.Helper, isOpen: true);
        HudWindows.Now.Helper.ShowPage(page);
    };

    static void LeaveHelper() => PutBack(HudWindows.Now.Helper);

    static void ShowPotions()
    {
        HelperPage(0)();
        HudWindows.Now.Helper.ShowPotions();
    }

    static Action GuildPage(int page) => () =>
    {
        Change(HudWindows.Now.Guild, isOpen: true);
        HudWindows.Now.Guild.ShowPage(page);
    };

    static void Change(GameWindow window, bool isOpen)
    {
        if (window.IsOpen == isOpen)
            return;
        if (!changed.Exists(change => change.Window == window))
            changed.Add((window, window.IsOpen));
        window.Toggle();
    }

    /// <summary>Before the chapter has ended: a window that was there before stays open.</summary>
    static void PutBack(GameWindow window)
    {
        foreach (var (known, wasOpen) in changed)
        {
            if (known == window && window.IsOpen != wasOpen)
                window.Toggle();
        }
    }

    /// <summary>The last one first. A window that throws is logged, and the others go on.</summary>
    static void PutWindowsBack()
    {
        for (int i = changed.Count - 1; i >= 0; i--)
        {
            var window = changed[i].Window;
            GameHud.Part(() => PutBack(window));
        }
        changed.Clear();
    }
}

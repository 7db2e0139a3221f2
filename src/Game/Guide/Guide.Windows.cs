namespace Orvane;

// The windows that steps open and close. In the end each is as the player had left it.
partial class Guide
{
    static readonly List<(GameWindow Window, bool WasOpen)> changed = [];

    static GameWindow Bag() => GameHud.Windows.Bag;
    static GameWindow Bosses() => GameHud.Windows.Bosses;
    static GameWindow Character() => GameHud.Windows.Character;
    static GameWindow Chat() => GameHud.Windows.Chat;
    static GameWindow Commands() => GameHud.Windows.Commands;
    static GameWindow Countdown() => GameHud.Windows.Countdown;
    static GameWindow Deal() => GameHud.Windows.Deal;
    static GameWindow Emotes() => GameHud.Windows.Emotes;
    static GameWindow Guild() => GameHud.Windows.Guild;
    static GameWindow Helper() => GameHud.Windows.Helper;
    static GameWindow MasterReset() => GameHud.Windows.MasterReset;
    static GameWindow Party() => GameHud.Windows.Party;
    static GameWindow PlayerMenu() => GameHud.Windows.PlayerMenu;
    static GameWindow Warp() => GameHud.Windows.Warp;

    static Action Opening(Func<GameWindow> window) => () => Change(window(), isOpen: true);
    static Action Hiding(Func<GameWindow> window) => () => Change(window(), isOpen: false);

    static Action HelperPage(int page) => () =>
    {
        Change(GameHud.Windows.Helper, isOpen: true);
        GameHud.Windows.Helper.ShowPage(page);
    };

    static void LeaveHelper() => PutBack(GameHud.Windows.Helper);

    static void ShowPotions()
    {
        HelperPage(0)();
        GameHud.Windows.Helper.ShowPotions();
    }

    static Action GuildPage(int page) => () =>
    {
        Change(GameHud.Windows.Guild, isOpen: true);
        GameHud.Windows.Guild.ShowPage(page);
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

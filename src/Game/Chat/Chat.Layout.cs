using Orvane.Engine;

namespace Orvane;

// How large each character has made the chat's letters and its window, and where that stands on this device.
partial class Chat
{
    const float LEAST_LETTERS = 0.8f, MOST_LETTERS = 1.6f;

    static readonly string[] sizeNames = ["chica", "normal", "grande"];

    static string? layoutOf;
    static Rect? windowArea;

    /// <summary>How much larger than usual the letters are.</summary>
    public static float LetterFactor { get; private set; } = 1;

    /// <summary>0 to 2, from small to large.</summary>
    public static int WindowSize { get; private set; } = 1;

    /// <summary>What the player chose for the window's ground until the program ends; negative for nothing.</summary>
    internal static float WindowOpacity { get; set; } = -1;

    /// <summary>What the chat stands on, in pixels from the top: the classic bar or the edge of the screen.</summary>
    internal static float ChatFloor => MobileHud.On ? Ui.SafeArea.Bottom : Screen.Height - ClassicBar.BarHeight;

    /// <summary>What the open chat stands on: the keyboard on the screen comes first.</summary>
    internal static float FloorWhileWriting(float letters, float gap) =>
        ChatKeyboard.RoomFor(letters) is > 0 and var keyboard ? Screen.Height - keyboard - 6 * Ui.ScreenDp : ChatFloor - gap;

    /// <summary>Where the player has put the window, in pixels; what is negative is as usual.</summary>
    internal static Rect WindowArea
    {
        get => windowArea ??= new(Preferences.GetFloat("chat.win.x", -1), Preferences.GetFloat("chat.win.y", -1),
            Preferences.GetFloat("chat.win.w", -1), Preferences.GetFloat("chat.win.h", -1));
        set => windowArea = value;
    }

    /// <summary>The chat window returns to its usual place and size.</summary>
    public static void ResetWindow()
    {
        WindowArea = new(-1, -1, -1, -1);
        StoreWindowArea();
    }

    internal static void StoreWindowArea()
    {
        Preferences.Set("chat.win.x", WindowArea.X);
        Preferences.Set("chat.win.y", WindowArea.Y);
        Preferences.Set("chat.win.w", WindowArea.Width);
        Preferences.Set("chat.win.h", WindowArea.Height);
        Preferences.Save();
    }

    /// <summary>Each character has its own.</summary>
    internal static void LoadLayout()
    {
        string hero = Hero.Name;
        if (hero == layoutOf)
            return;
        layoutOf = hero;
        LetterFactor = Maths.Clamp(Preferences.GetFloat("chat.font." + hero, 1), LEAST_LETTERS, MOST_LETTERS);
        WindowSize = Math.Clamp(Preferences.GetInt("chat.size." + hero, 1), 0, sizeNames.Length - 1);
    }

    internal static bool CanChangeLetters(int way) => way < 0 ? LetterFactor > LEAST_LETTERS + 0.01f : LetterFactor < MOST_LETTERS - 0.01f;

    /// <summary>A tenth larger, or smaller.</summary>
    internal static void ChangeLetters(int way)
    {
        if (!CanChangeLetters(way))
            return;
        LetterFactor = Maths.Clamp(MathF.Round(10 * LetterFactor + way) / 10, LEAST_LETTERS, MOST_LETTERS);
        StoreLayout();
        Status.Show($"Letra del chat {MathF.Round(100 * LetterFactor):0}%");
    }

    /// <summary>Normal, large, small and again.</summary>
    internal static void ChangeWindowSize()
    {
        WindowSize = (WindowSize + 1) % sizeNames.Length;
        StoreLayout();
        Status.Show("Ventana del chat " + sizeNames[WindowSize]);
    }

    static void StoreLayout()
    {
        Preferences.Set("chat.font." + layoutOf, LetterFactor);
        Preferences.Set("chat.size." + layoutOf, WindowSize);
        Preferences.Save();
    }

    static void ResetLayout()
    {
        (layoutOf, windowArea) = (null, null);
        (LetterFactor, WindowSize, WindowOpacity) = (1, 1, -1);
    }
}

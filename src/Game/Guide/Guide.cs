using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Explains the screen with the phone's HUD: a tour that each account gets once, and chapters for whoever wants to know more. A step leaves
/// bright only what it is about, and says what that does.
/// </summary>
static partial class Guide
{
    const int MOST_FAILURES = 3, MOST_SILENT_FRAMES = 30;

    static Chapter? chapter;
    static int step, enteredStep, failures, drawnFrame;
    static bool isFromPanel;

    public static bool IsEnabled => IsAllowed("enabled");

    /// <summary>The HUD has a button for its help.</summary>
    public static bool HasButton => IsEnabled && IsAllowed("button");

    public static bool IsPanelOpen { get; private set; }

    /// <summary>A chapter is being played.</summary>
    public static bool IsPlaying => chapter is not null;

    /// <summary>It takes all presses and keys.</summary>
    public static bool IsActive => IsPlaying || IsPanelOpen;

    /// <summary>Null while none is shown.</summary>
    internal static string? StepName => chapter?.Steps[step].Id;

    internal static bool IsLastStep => step + 1 == chapter?.Steps.Length;

    public static void OpenPanel()
    {
        if (!MobileHud.On)
            return;
        Close("menu Ayuda");
        (IsPanelOpen, drawnFrame, failures) = (true, Clock.Frame, 0);
        MobileHud.CloseMenus();
        Log.Info("[Guia] menu Ayuda");
    }

    /// <summary>Above all else, once for each GUI event.</summary>
    public static void Draw()
    {
        // The frame's last event: what the player has pressed before was not meant for the tour.
        if (Gui.Event.IsRepaint)
            OfferTour();
        if (!IsActive)
            return;
        drawnFrame = Clock.Frame;
        if (!MobileHud.On)
        {
            Close("HUD de PC");
            return;
        }
        // What fails here must not take the player's presses for ever.
        if (failures++ == MOST_FAILURES)
        {
            Close("errores");
            return;
        }
        using (Pane.Begin("guide", new(0, 0, Screen.Width, Screen.Height)))
        {
            if (IsPanelOpen)
                DrawPanel();
            else
                DrawStep();
        }
        failures = 0;
    }

    /// <summary>Before all windows: no key reaches what lies under the guide. Escape ends it.</summary>
    public static void TakeKeys()
    {
        var e = Gui.Event;
        if (!IsActive || e.Kind is not (GuiEventKind.KeyDown or GuiEventKind.KeyUp))
            return;
        if (e.Kind == GuiEventKind.KeyDown && e.Key == Key.Escape)
            Close("Escape");
        e.Use();
    }

    /// <summary>Once in each frame: it ends with the world in which it was opened.</summary>
    public static void Watch()
    {
        bool isInWorld = GameStateManager.Instance is { State: GameState.InGame };
        if (IsActive && (!isInWorld || Clock.Frame - drawnFrame > MOST_SILENT_FRAMES))
            Close("sin capa o fuera del juego");
    }

    internal static void Play(Chapter next, bool fromPanel = false)
    {
        Close("otra corrida");
        (chapter, step, enteredStep, failures, drawnFrame) = (next, 0, -1, 0, Clock.Frame);
        isFromPanel = fromPanel;
        MobileHud.CloseMenus();
        Log.Info($"[Guia] inicio {next.Id} ({next.Steps.Length} pasos, idioma {Language})");
    }

    static void Close(string reason, bool toPanel = false)
    {
        if (chapter is { } ended)
        {
            Log.Info($"[Guia] fin {ended.Id} en paso {step + 1}/{ended.Steps.Length} ({reason})");
            chapter = null;
            PutWindowsBack();
        }
        IsPanelOpen = toPanel;
    }

    static void ForgetHero()
    {
        chapter = null;
        IsPanelOpen = false;
        changed.Clear();
    }

    public static void Reset()
    {
        ForgetHero();
        (arrivedAt, isDecided, group) = (-1, false, 0);
    }
}

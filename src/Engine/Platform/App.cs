namespace Orvane.Engine;

/// <summary>How the program was asked to run.</summary>
public sealed record AppSettings
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>Draws off the screen, with real OpenGL but no window.</summary>
    public bool Headless { get; init; }
    /// <summary>No window, no OpenGL, no sound, and clocks that a test turns.</summary>
    public bool Test { get; init; }
    public string? DataFolder { get; init; }
    public string FirstScene { get; init; } = "";
    /// <summary>Before the first scene exists.</summary>
    public Action? BeforeFirstScene { get; init; }
    /// <summary>After the objects of the first scene were made, before their set-up.</summary>
    public Action? AfterFirstScene { get; init; }
}

/// <summary>The program as a whole: starts, runs frame after frame, ends.</summary>
public static partial class App
{
    public static string Version { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);
    public static bool IsPaused { get; private set; }
    public static bool HasFocus { get; private set; } = true;
    public static bool IsQuitting { get; private set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Opens a link in the system's browser; only absolute http and https ones.</summary>
    public static bool OpenLink(string address) => false;

    /// <summary>Shows a folder in the system's file manager.</summary>
    public static bool ShowFolder(string path) => false;

    public static int Run(AppSettings settings)
    {
        if (!Window.Open(settings, out string reason))
        {
            Console.Error.WriteLine(reason);
            return 1;
        }
        Start(settings);
        while (!IsQuitting)
        {
            FramePace.SleepUntilDue();
            Window.ReadEvents();
            RunFrame();
            Screenshot.SaveWanted();
            if (Window.IsVisible)
                Window.Swap();
        }
        Stop();
        Window.Close();
        return 0;
    }

    internal static void Start(AppSettings settings)
    {
        MainThread.Claim();
        Clock.Reset(settings.Test);
        if (!Window.IsOpen)
        {
            Screen.Width = settings.Width;
            Screen.Height = settings.Height;
        }
        DataFolder.Root = settings.DataFolder ?? "";
        IsQuitting = false;
        settings.BeforeFirstScene?.Invoke();
        Scenes.Start(settings.FirstScene, settings.AfterFirstScene);
    }

    /// <summary>One frame, in the order that the game relies on.</summary>
    internal static void RunFrame()
    {
        Input.BeginFrame();
        Clock.Advance();
        TellFocus();
        Wait.Resume();
        MainThread.Drain();
        Callbacks.SetUpNew();
        Callbacks.RunUpdates();
        Callbacks.SetUpNew();
        Callbacks.RunLateUpdates();
        Renderers.DrawFrame();
        Gui.RunFrame();
        Scenes.EndFrame();
        Preferences.WriteIfDue();
    }

    internal static void Stop()
    {
        Callbacks.TellAllQuit();
        Preferences.WriteNow();
        Scenes.Reset();
        Callbacks.Reset();
        Wait.Reset();
        MainThread.Reset();
        Input.Reset();
        HasFocus = true;
    }

    static void TellFocus()
    {
        if (HasFocus == Input.HasFocus)
            return;
        HasFocus = Input.HasFocus;
        Callbacks.TellAllFocus(HasFocus);
    }
}

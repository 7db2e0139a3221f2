using System.Globalization;
using System.Runtime.InteropServices;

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
    const string LOG = "log.txt";

    public static string Version { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);
    public static bool HasFocus { get; private set; } = true;
    public static bool IsQuitting { get; private set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Runs the program until somebody ends it; gives its exit code. What the player has to know is said in one sentence.</summary>
    public static int Run(AppSettings settings)
    {
        AppDomain.CurrentDomain.UnhandledException += (_, failure) => Environment.Exit(Fail((Exception)failure.ExceptionObject));
        // Who ends the program from outside, as a terminal does, loses nothing either.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInstead);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInstead);
        try
        {
            if (!DataFolder.Open(settings, out string problem) || !Window.Open(settings, out problem))
            {
                Console.Error.WriteLine(problem);
                return 1;
            }
            Audio.Open(settings);
            Start(settings);
            while (!IsQuitting)
                ShowFrame();
            Stop();
            SocketLine.AwaitFarewells();
            return 0;
        }
        catch (Exception error)
        {
            return Fail(error);
        }
        finally
        {
            Audio.Close();
            Window.Close();
            Log.CloseFile();
        }
    }

    internal static void Start(AppSettings settings)
    {
        // The system's language must not change how numbers stand in files, requests and shaders.
        Thread.CurrentThread.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        MainThread.Claim();
        Clock.Reset(settings.Test);
        if (settings.Test)
        {
            Screen.Width = settings.Width;
            Screen.Height = settings.Height;
            DataFolder.Root = settings.DataFolder ?? "";
        }
        if (DataFolder.Root != "")
        {
            Log.OpenFile(DataFolder.PathOf(LOG));
            Preferences.Load(DataFolder.PathOf("preferences.json"));
        }
        IsQuitting = false;
        pauseSeconds = 0;
        settings.BeforeFirstScene?.Invoke();
        Scenes.Start(settings.FirstScene, settings.AfterFirstScene);
    }

    static void ShowFrame()
    {
        FramePace.SleepUntilDue();
        Window.ReadEvents();
        RunFrame();
        Screenshot.SaveDue();
        if (Window.IsVisible)
            Window.Swap();
        TakePause(Window.SleepThrough);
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
        Audio.Update();
        Preferences.WriteIfDue();
    }

    internal static void Stop()
    {
        Callbacks.TellAllQuit();
        Preferences.WriteNow();
        Scenes.Reset();
        Audio.Close();
        Callbacks.Reset();
        Wait.Reset();
        MainThread.Reset();
        Input.Reset();
        Gui.Reset();
        HasFocus = true;
        Log.CloseFile();
    }

    /// <summary>The program cannot go on. What was saved still reaches the disk.</summary>
    static int Fail(Exception error)
    {
        // It may have come before the start.
        Log.OpenFile(DataFolder.PathOf(LOG));
        Log.Exception(error, "motor");
        if (MainThread.IsCurrent)
            Preferences.WriteNow();
        Console.Error.WriteLine("El juego se ha cerrado por un error. Los detalles están en " + DataFolder.PathOf(LOG));
        return 3;
    }

    /// <summary>The second signal ends it at once.</summary>
    static void QuitInstead(PosixSignalContext signal)
    {
        signal.Cancel = !IsQuitting;
        Quit();
    }

    static void TellFocus()
    {
        if (HasFocus == Input.HasFocus)
            return;
        HasFocus = Input.HasFocus;
        Callbacks.TellAllFocus(HasFocus);
    }
}

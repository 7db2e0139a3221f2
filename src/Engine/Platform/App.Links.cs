using static SDL.SDL3;

namespace Orvane.Engine;

partial class App
{
    /// <summary>Opens a link in the system's browser; only absolute http and https ones.</summary>
    public static bool OpenLink(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var link) && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps) && Open(link);

    /// <summary>Shows a folder in the system's file manager.</summary>
    public static bool ShowFolder(string path) => Directory.Exists(path) && Open(new(Path.GetFullPath(path)));

    /// <summary>Makes the window flash, for a player who looks elsewhere. Any thread may call it.</summary>
    public static void AskForAttention() => Window.Flash();

    /// <summary>The system starts the right program itself, without a shell. Where nobody looks at a window, the log says what would have opened.</summary>
    static bool Open(Uri place)
    {
        if (Window.HasViewer)
            return SDL_OpenURL(place.AbsoluteUri);
        Log.Info("[App] Se abriría " + place.AbsoluteUri);
        return true;
    }
}

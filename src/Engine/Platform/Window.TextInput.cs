using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

unsafe partial class Window
{
    static string clipboardWithoutWindow = "";
    static Rect textPlace;

    /// <summary>The text that all programs share; without a window, one of our own.</summary>
    internal static string Clipboard
    {
        get => IsOpen ? SDL_GetClipboardText() ?? "" : clipboardWithoutWindow;
        set
        {
            if (IsOpen)
                SDL_SetClipboardText(value);
            else
                clipboardWithoutWindow = value;
        }
    }

    /// <summary>From now on keys also arrive as letters; phones show their keyboard.</summary>
    internal static void BeginTextInput()
    {
        textPlace = default;
        if (IsOpen)
            SDL_StartTextInput(window);
    }

    internal static void EndTextInput()
    {
        if (IsOpen)
            SDL_StopTextInput(window);
    }

    /// <summary>Where the text is being written, in pixels from the top left: input methods open their windows beside it.</summary>
    internal static void PlaceTextInput(Rect place)
    {
        if (!IsOpen || place == textPlace)
            return;
        textPlace = place;
        float density = SDL_GetWindowPixelDensity(window);
        var area = new SDL_Rect { x = (int)(place.X / density), y = (int)(place.Y / density), w = (int)(place.Width / density), h = (int)(place.Height / density) };
        SDL_SetTextInputArea(window, &area, 0);
    }
}

using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>The window and its OpenGL context.</summary>
static unsafe partial class Window
{
    static SDL_Window* window;
    static SDL_GLContextState* context;

    static bool isHeadless;

    internal static bool IsOpen => window is not null;

    /// <summary>Whether somebody sits in front of it.</summary>
    internal static bool HasViewer => IsOpen && !isHeadless;

    /// <summary>False, with the reason in one Spanish sentence, when the machine cannot show the game.</summary>
    internal static bool Open(AppSettings settings, out string reason)
    {
        isHeadless = settings.Headless;
        if (isHeadless)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);

        // A touch must never arrive a second time as mouse, nor the other way round.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);

        reason = "No se puede abrir una ventana: ";
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return Fail(ref reason);

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(settings.Title, settings.Width, settings.Height, flags);
        if (window is null)
            return Fail(ref reason);

        reason = "El sistema no ofrece OpenGL 3.3: ";
        context = SDL_GL_CreateContext(window);
        if (context is null)
            return Fail(ref reason);

        SDL_GL_SetSwapInterval(0);
        Graphics.Open(name => SDL_GL_GetProcAddress(name));
        ReadSize();
        FindDevices();
        return true;
    }

    internal static void Swap() => SDL_GL_SwapWindow(window);

    internal static void Close()
    {
        if (window is null)
            return;
        Graphics.Close();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        // Not all of the library: its sound may hang.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        window = null;
        context = null;
    }

    static bool Fail(ref string reason)
    {
        reason += SDL_GetError();
        return false;
    }
}

/*
 * Empties SDL's event queue in ReadEvents and turns what it finds into input for the game. Read
 * picks a case by event type and either injects the input itself or hands the event to a helper
 * for keys, buttons, fingers, size or devices. Mouse and finger places both end up as pixels from
 * the bottom left, worked out with the size that ReadSize last stored in Screen. SleepThrough runs
 * the same path during a pause.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

unsafe partial class Window
{
    /// <summary>The system's numbers of the fingers that are down; the place in the list is ours.</summary>
    static readonly List<SDL_FingerID?> fingers = [];

    /// <summary>
    /// Volatile because Flash writes it from any thread while ReadEvents reads it. The SDL call
    /// stays with ReadEvents, and several requests between two reads become one flash.
    /// </summary>
    static volatile bool wantsAttention;

    /// <summary>
    /// True until the first ReadEvents has asked for the window's flags. When headless it is false
    /// from then on, and IsVisible depends on Screenshot.IsDue alone.
    /// </summary>
    static bool isSeen = true;

    /// <summary>
    /// False while nobody can see it: then everything but the drawing of the window itself goes on. Off the screen, only the
    /// frames that are saved as pictures are seen.
    /// </summary>
    internal static bool IsVisible => isSeen || Screenshot.IsDue;

    /// <summary>Turns what the system has told the window since the last frame into input, and follows its size.</summary>
    internal static void ReadEvents()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Read(happened);
        if (wantsAttention)
        {
            // Cleared before the flash starts, so a request that comes in meanwhile is kept for
            // the next call.
            wantsAttention = false;
            SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        }
        // Asked after the queue is empty, so it reflects the events just handled. One of the three
        // flags is enough to count as unseen.
        isSeen = !isHeadless && (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;
    }

    /// <summary>The window flashes until somebody looks at it. Any thread may ask for it.</summary>
    internal static void Flash() => wantsAttention = true;

    /// <summary>The program is paused for so long; only ending it works.</summary>
    internal static void SleepThrough(double seconds)
    {
        // Reads events about every 10 ms, so a request to quit ends the pause early. With zero or
        // negative seconds nothing is read.
        for (double end = Clock.RealNow + seconds; Clock.RealNow < end && !App.IsQuitting; SDL_Delay(10))
            ReadEvents();
    }

    static void Read(in SDL_Event happened)
    {
        // Event types without a case are dropped.
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                App.Quit();
                break;
            // The scale can change while the pixel size stays, so either event reads both again.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                ReadSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Input.Inject(new(InputKind.FocusGained));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.Inject(new(InputKind.FocusLost));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_ADDED:
            case SDL_EventType.SDL_EVENT_MOUSE_REMOVED:
            case SDL_EventType.SDL_EVENT_KEYBOARD_ADDED:
            case SDL_EventType.SDL_EVENT_KEYBOARD_REMOVED:
                FindDevices();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                ReadKey(happened.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Inject(new(InputKind.Text) { Text = happened.text.GetText() });
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.Inject(new(InputKind.Composing) { Text = happened.edit.GetText() });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Inject(new(InputKind.MouseMove) { Position = PlaceOf(happened.motion.x, happened.motion.y) });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                ReadButton(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Inject(new(InputKind.MouseWheel)
                {
                    Position = PlaceOf(happened.wheel.mouse_x, happened.wheel.mouse_y),
                    Wheel = new(happened.wheel.x, happened.wheel.y),
                });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                ReadFinger(happened.tfinger);
                break;
        }
    }

    static void ReadKey(in SDL_KeyboardEvent key)
    {
        // Keys without a counterpart stop here. A held key arrives as further KeyDown inputs with
        // IsRepeat set.
        var known = KeyOf(key.key, key.scancode);
        if (known != Key.None)
            Input.Inject(new(key.down ? InputKind.KeyDown : InputKind.KeyUp) { Key = known, IsRepeat = key.repeat });
    }

    /// <summary>
    /// SDL counts left 1, middle 2, right 3, but the game gets 0 for left, 1 for right, 2 for
    /// middle. Further buttons move down by one, so SDL's 4 becomes 3 and meets none of these.
    /// </summary>
    static void ReadButton(in SDL_MouseButtonEvent button) => Input.Inject(new(button.down ? InputKind.MouseDown : InputKind.MouseUp)
    {
        Id = button.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => 0,
            SDLButton.SDL_BUTTON_RIGHT => 1,
            SDLButton.SDL_BUTTON_MIDDLE => 2,
            _ => button.button - 1,
        },
        Position = PlaceOf(button.x, button.y),
    });

    /// <summary>
    /// A finger keeps its number from its first event until it lifts or is cancelled. With 0 and 1
    /// down, lifting 0 frees that place: the next finger becomes 0 while the other stays 1.
    /// </summary>
    static void ReadFinger(in SDL_TouchFingerEvent finger)
    {
        Input.HasTouchscreen = true;
        var id = finger.fingerID;
        int number = fingers.IndexOf(id);
        if (number < 0)
        {
            // The first free number: the game counts fingers from 0.
            number = fingers.IndexOf(null);
            // The list grows only when no place is free, and it never shrinks.
            if (number < 0)
            {
                number = fingers.Count;
                fingers.Add(null);
            }
            fingers[number] = id;
        }
        var kind = finger.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => InputKind.TouchDown,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => InputKind.TouchMove,
            SDL_EventType.SDL_EVENT_FINGER_UP => InputKind.TouchUp,
            _ => InputKind.TouchCancel,
        };
        // Only the place in the list is freed; the input below still carries the number.
        if (kind is InputKind.TouchUp or InputKind.TouchCancel)
            fingers[number] = null;
        // SDL gives fingers as fractions of the window from the top left, so density plays no
        // part. On 1280 by 720, (0.25, 0.25) becomes (320, 540).
        Input.Inject(new(kind) { Id = number, Position = new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height) });
    }

    /// <summary>The system counts in its own units and from the top.</summary>
    static ScreenPoint PlaceOf(float x, float y)
    {
        // With density 2 and a height of 1440 pixels, a mouse at (100, 50) lands at (200, 1340).
        float density = SDL_GetWindowPixelDensity(window);
        return new(x * density, Screen.Height - y * density);
    }

    static void ReadSize()
    {
        int width, height;
        // A failed or empty answer keeps the last size, so no zero from here reaches code that
        // divides by it.
        if (!SDL_GetWindowSizeInPixels(window, &width, &height) || width <= 0 || height <= 0)
            return;
        Screen.Width = width;
        Screen.Height = height;
        // SDL answers 0 on failure, and the former value stays. A scale of 1.5 gives 240.
        if (SDL_GetWindowDisplayScale(window) is > 0 and var scale)
            Device.SystemDpi = scale * 160;
    }

    /// <summary>
    /// Runs at opening and when a mouse or keyboard comes or goes. A touchscreen missing from the
    /// list is still noticed by ReadFinger at its first touch.
    /// </summary>
    static void FindDevices()
    {
        Input.HasMouse = SDL_HasMouse();
        using var screens = SDL_GetTouchDevices();
        Input.HasTouchscreen = screens is { Count: > 0 };
    }
}

/*
 * Translates SDL's keys into the game's Key for ReadKey. KeyOf tries the printed character first,
 * so letters and digits follow the keyboard layout, and leaves the rest to KeyAt, which goes by
 * position. The ranges add the distance from their first member, as C is A + 2, so Key must hold
 * letters, digits, F1 to F12 and Pad1 to Pad9 in unbroken ascending runs.
 */
using SDL;

namespace Orvane.Engine;

partial class Window
{
    /// <summary>Letters and digits by what they print, all others by their place.</summary>
    static Key KeyOf(SDL_Keycode printed, SDL_Scancode place) => printed switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(printed - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.Digit0 + (int)(printed - SDL_Keycode.SDLK_0),
        _ => KeyAt(place),
    };

    /// <summary>
    /// Pad0 has its own line because SDL numbers it after the pad's 9. Left and right modifiers
    /// give the same Key, so the game can't tell them apart. Punctuation is named after the US
    /// layout: the place of the equals sign gives Key.Plus whatever is printed there. Letters and
    /// digits of the main rows are not listed, so such a place gives Key.None when its printed code
    /// lies outside both ranges of KeyOf, and ReadKey then drops it.
    /// </summary>
    static Key KeyAt(SDL_Scancode place) => place switch
    {
        >= SDL_Scancode.SDL_SCANCODE_F1 and <= SDL_Scancode.SDL_SCANCODE_F12 => Key.F1 + (place - SDL_Scancode.SDL_SCANCODE_F1),
        >= SDL_Scancode.SDL_SCANCODE_KP_1 and <= SDL_Scancode.SDL_SCANCODE_KP_9 => Key.Pad1 + (place - SDL_Scancode.SDL_SCANCODE_KP_1),
        SDL_Scancode.SDL_SCANCODE_KP_0 => Key.Pad0,
        SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.PadEnter,
        SDL_Scancode.SDL_SCANCODE_KP_PLUS => Key.PadPlus,
        SDL_Scancode.SDL_SCANCODE_KP_MINUS => Key.PadMinus,
        SDL_Scancode.SDL_SCANCODE_KP_MULTIPLY => Key.PadTimes,
        SDL_Scancode.SDL_SCANCODE_KP_DIVIDE => Key.PadDivide,
        SDL_Scancode.SDL_SCANCODE_KP_PERIOD => Key.PadPeriod,
        SDL_Scancode.SDL_SCANCODE_RETURN => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_ESCAPE => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
        SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
        SDL_Scancode.SDL_SCANCODE_INSERT => Key.Insert,
        SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
        SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
        SDL_Scancode.SDL_SCANCODE_END => Key.End,
        SDL_Scancode.SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_Scancode.SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_Scancode.SDL_SCANCODE_LEFT => Key.Left,
        SDL_Scancode.SDL_SCANCODE_RIGHT => Key.Right,
        SDL_Scancode.SDL_SCANCODE_UP => Key.Up,
        SDL_Scancode.SDL_SCANCODE_DOWN => Key.Down,
        SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
        SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL => Key.Control,
        SDL_Scancode.SDL_SCANCODE_LALT or SDL_Scancode.SDL_SCANCODE_RALT => Key.Alt,
        SDL_Scancode.SDL_SCANCODE_LGUI or SDL_Scancode.SDL_SCANCODE_RGUI => Key.Command,
        SDL_Scancode.SDL_SCANCODE_MINUS => Key.Minus,
        SDL_Scancode.SDL_SCANCODE_EQUALS => Key.Plus,
        SDL_Scancode.SDL_SCANCODE_COMMA => Key.Comma,
        SDL_Scancode.SDL_SCANCODE_PERIOD => Key.Period,
        SDL_Scancode.SDL_SCANCODE_SLASH => Key.Slash,
        SDL_Scancode.SDL_SCANCODE_BACKSLASH => Key.Backslash,
        SDL_Scancode.SDL_SCANCODE_SEMICOLON => Key.Semicolon,
        SDL_Scancode.SDL_SCANCODE_APOSTROPHE => Key.Quote,
        SDL_Scancode.SDL_SCANCODE_LEFTBRACKET => Key.LeftBracket,
        SDL_Scancode.SDL_SCANCODE_RIGHTBRACKET => Key.RightBracket,
        SDL_Scancode.SDL_SCANCODE_GRAVE => Key.Backquote,
        _ => Key.None,
    };
}

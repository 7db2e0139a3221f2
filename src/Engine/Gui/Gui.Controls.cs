using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>True in the event in which it is released after being pressed.</summary>
    public static bool Button(Rect area, ReadOnlySpan<char> text, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => false;
    public static bool Button(Rect area, ReadOnlySpan<char> text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Button(area, text, Skin.Button, file, line);

    /// <summary>A button that draws nothing.</summary>
    public static bool Button(Rect area, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => false;

    /// <summary>Gives back the new value.</summary>
    public static bool Toggle(Rect area, bool on, ReadOnlySpan<char> text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => on;

    public static float Slider(Rect area, float value, float min, float max, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => value;

    /// <summary>A line of text to edit; gives back the new text. A limit of 0 is none.</summary>
    public static string TextField(Rect area, string text, int limit, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => text;
    public static string TextField(Rect area, string text, int limit = 0, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        TextField(area, text, limit, Skin.TextField, file, line);

    /// <summary>As a text field, but shows only dots and gives nothing to the clipboard.</summary>
    public static string PasswordField(Rect area, string text, int limit, in GuiStyle style, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => text;
}

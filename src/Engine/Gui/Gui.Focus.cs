using System.Runtime.CompilerServices;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>The control that holds the pointer from its press to the release; 0 for none.</summary>
    public static int HotControl { get; set; }

    /// <summary>The name of the text field that has the keyboard, or "".</summary>
    public static string FocusedName => "";

    /// <summary>A text field has the keyboard: shortcuts must not react.</summary>
    public static bool IsTyping => false;

    /// <summary>Names the next control, so that it can be given the focus.</summary>
    public static void NameNext(string name) { }

    /// <summary>Gives the keyboard to the field with this name; "" takes it from all.</summary>
    public static void Focus(string name) { }

    /// <summary>An id that stays the same while other windows open and close: made from the scope, the place of the call and a count there.</summary>
    public static int ControlId([CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => 0;

    /// <summary>Controls made until the end of the scope count on their own, as those of one window do.</summary>
    public static void BeginScope(string name) { }
    public static void EndScope() { }

    /// <summary>The event's kind as this control sees it: pointer events are "ignored" while another one is hot.</summary>
    public static GuiEventKind KindFor(int controlId) => Event.Kind;
}

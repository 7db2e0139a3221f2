namespace Orvane;

enum KeyboardState { Visible, Done, Cancelled, LostFocus }

/// <summary>What a keyboard on the screen needs to know about the text that it edits.</summary>
readonly record struct KeyboardRequest(string Text, string Hint, int Limit, bool Corrects, bool ShowsItsOwnLine);

/// <summary>The keyboard that a phone shows on its screen. Some of them refuse calls, with an exception.</summary>
interface IScreenKeyboard
{
    KeyboardState State { get; }
    string? Text { get; set; }
    (int Start, int Length) Selection { get; set; }

    /// <summary>Pixels that it covers at the lower edge of the screen; not all devices know.</summary>
    float Height { get; }
    /// <summary>It is really there, not only asked for.</summary>
    bool IsOnScreen { get; }

    void Open(KeyboardRequest request);
    void Close();
}

/*
 * Draws a keyboard in the lower part of the screen and keeps the edited text, the selection and
 * the state that its user reads back. Open sets all of them anew; from then on each OnGui pass
 * first takes a key of the desk, then draws the rows and takes clicks on them. Both ways lead to
 * Insert and Erase, which change Text, or to a new State, which ends the drawing.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Stands in for a phone's keyboard where the looks of a phone are tried on another device. The keys of the desk work too.</summary>
sealed class DrawnKeyboard : Component, IScreenKeyboard
{
    const string BACK = "Borrar", SHIFT = "Mayús", SPACE = "espacio", DONE = "Listo";

    /// <summary>Each row is ten letters wide.</summary>
    static readonly string[][] rows =
    [
        ["1", "2", "3", "4", "5", "6", "7", "8", "9", "0"],
        ["q", "w", "e", "r", "t", "y", "u", "i", "o", "p"],
        ["a", "s", "d", "f", "g", "h", "j", "k", "l", "ñ"],
        [SHIFT, "z", "x", "c", "v", "b", "n", "m", BACK],
        ["/", ",", "¿", SPACE, "?", ".", DONE],
    ];

    /// <summary>
    /// The selection is start and length in characters; with length 0, start is the caret. Callers
    /// may set both freely, so Insert clamps them before use.
    /// </summary>
    int limit, start, length;
    bool isUpperCase;

    public KeyboardState State { get; private set; } = KeyboardState.Done;
    public string? Text { get; set; } = "";
    public float Height => IsOnScreen ? 0.45f * Screen.Height : 0;
    public bool IsOnScreen => State == KeyboardState.Visible;

    public (int Start, int Length) Selection
    {
        get => (start, length);
        set => (start, length) = value;
    }

    /// <summary>One for the whole run.</summary>
    public static DrawnKeyboard Make()
    {
        var keyboard = new SceneObject("[Keyboard]");
        keyboard.KeepAcrossScenes();
        return keyboard.Add<DrawnKeyboard>();
    }

    public void Open(KeyboardRequest request)
    {
        (Text, limit, isUpperCase) = (request.Text, request.Limit, false);
        (start, length) = (Text.Length, 0);
        State = KeyboardState.Visible;
    }

    public void Close() => State = KeyboardState.Done;

    protected override void OnCreate() => GuiDepth = -400;

    protected override void OnGui()
    {
        if (!IsOnScreen)
            return;
        TakeKey();
        var area = new Rect(0, Screen.Height - Height, Screen.Width, Height);
        using var pane = Pane.Begin("keyboard", area);
        Gui.Fill(area, new(0.13f, 0.14f, 0.17f));
        float high = Height / rows.Length;
        for (int i = 0; i < rows.Length; i++)
            DrawRow(rows[i], area with { Y = area.Y + i * high, Height = high });
    }

    void DrawRow(string[] keys, Rect row)
    {
        float x = row.X, unit = row.Width / 10;
        foreach (string key in keys)
        {
            var place = new Rect(x, row.Y, unit * WidthOf(key), row.Height);
            x = place.Right;
            bool isPressed = Ui.Clicked(place, true, out bool isDown);
            Flat.Round(place.Inset(0.05f * row.Height), isDown ? new(0.5f, 0.55f, 0.65f) : new(0.27f, 0.29f, 0.34f), 0.1f * row.Height);
            // Only single characters change case, so that names such as SHIFT still match in
            // Press.
            string name = isUpperCase && key.Length == 1 ? key.ToUpper(Cultures.Player) : key;
            Gui.Label(place, name, Ui.Text((key.Length == 1 ? 0.45f : 0.3f) * row.Height, Color.White, TextAlign.MiddleCentre));
            if (isPressed)
                Press(name);
        }
    }

    /// <summary>
    /// In tenths of a row. Rows with wide keys still add up to 10: 1.5 + 7 + 1.5 for the letters, 3
    /// + 3.5 + 2 + 1.5 for the lowest.
    /// </summary>
    static float WidthOf(string key) => key == SPACE ? 3.5f : key.Length > 1 ? 1.5f : 1;

    void Press(string key)
    {
        switch (key)
        {
            case SHIFT: isUpperCase = !isUpperCase; break;
            case BACK: Erase(); break;
            case DONE: State = KeyboardState.Done; break;
            case SPACE: Insert(" "); break;
            default: Insert(key); break;
        }
    }

    void TakeKey()
    {
        var e = Gui.Event;
        if (e.Kind != GuiEventKind.KeyDown)
            return;
        // Backspace and Enter can come with a control character, which must not get into the text
        // but be handled by its key.
        if (e.Character != 0 && !char.IsControl(e.Character))
            Insert(e.Character.ToString());
        else if (e.Key == Key.Backspace)
            Erase();
        else if (e.Key is Key.Enter or Key.PadEnter)
            State = KeyboardState.Done;
        else if (e.Key == Key.Escape)
            State = KeyboardState.Cancelled;
        e.Use();
    }

    void Insert(string added)
    {
        string text = Text ?? "";
        start = Math.Clamp(start, 0, text.Length);
        length = Math.Clamp(length, 0, text.Length - start);
        text = text.Remove(start, length);
        length = 0;
        // The selection is gone by now even if the new text does not fit: with limit 5, "abcde"
        // and "b" selected, "xy" leaves "acde".
        if (text.Length + added.Length <= limit)
        {
            text = text.Insert(start, added);
            start += added.Length;
        }
        Text = text;
    }

    void Erase()
    {
        // Without a selection the character before the caret becomes one, and Insert removes it:
        // at caret 3 of "abc", (2, 1) is cut and "ab" stays. At 0 nothing happens.
        if (length == 0 && start > 0)
            (start, length) = (start - 1, 1);
        Insert("");
    }
}

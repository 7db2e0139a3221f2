using Orvane.Engine;

namespace Orvane;

/// <summary>On phones the chat's two fields are written with the keyboard on the screen.</summary>
static partial class ChatKeyboard
{
    public enum Field { None = -1, Message, Recipient }

    const int LONGEST_NAME = 10, LONGEST_LINE = 89;
    const double CARET_SETTLES = 0.3, CARET_LIMIT = 1.5, REPEATS_WITHIN = 3;

    static IScreenKeyboard? device;

    static string last = "", initial = "";
    static double openedAt, caretAskedAt;
    static bool wasOnScreen, isRepaired, corrects;

    // Where the caret still has to go: some keyboards forget it while they appear.
    static int wantedCaret = -1;

    public static IScreenKeyboard Device { get => device ??= DrawnKeyboard.Make(); set => device = value; }

    /// <summary>The fields are written with it.</summary>
    public static bool Exists => Engine.Device.IsPhone;

    public static Field Edited { get; private set; } = Field.None;

    /// <summary>Once it was seen, it counts as long as it is really on the screen.</summary>
    public static bool IsUp => Edited != Field.None && Device.State == KeyboardState.Visible && (!wasOnScreen || IsOnScreen);

    static bool IsOnScreen => Device.IsOnScreen || Device.Height > 1;

    /// <summary>The caret goes to the end when it is negative.</summary>
    public static void Open(Field field, int caret = -1)
    {
        Poll();
        if (Edited == field && IsUp)
            return;
        Close();
        string text = field == Field.Recipient ? Chat.WhisperTo : Chat.Draft;
        corrects = UiConfig.ChatAutocorrect && (field == Field.Recipient || !UiConfig.ChatSlashNoAutocorrect || !Chat.IsSlashText(text));
        RynHitch.Note("teclado", "chat", 0);
        Device.Open(field == Field.Recipient
            ? new(text, "Susurrar a (nombre)", LONGEST_NAME, corrects, UiConfig.ChatNativeInput)
            : new(text, Chat.IsGlobal ? "Mensaje global (/post)" : "Escribe un mensaje…", LONGEST_LINE, corrects, UiConfig.ChatNativeInput));
        Edited = field;
        (last, initial, openedAt, wasOnScreen, isRepaired) = (text, text, Clock.Unscaled, false, false);
        MoveCaret(caret < 0 ? text.Length : Math.Min(caret, text.Length));
    }

    /// <summary>Once in each GUI event while the player writes: the field follows the keyboard.</summary>
    public static void Poll()
    {
        if (Edited == Field.None)
            return;
        wasOnScreen |= Device.State == KeyboardState.Visible && IsOnScreen;
        if (!IsUp)
        {
            if (Device is { State: KeyboardState.Done, Text: { } written })
                last = Fitting(WithoutRepetition(written));
            Close();
            return;
        }
        string text = Fitting(WithoutRepetition(Device.Text ?? ""));
        // Who has begun to write moves the caret himself.
        if (text != last)
            wantedCaret = -1;
        last = text;
        FillField();
        if (wantedCaret >= 0)
            PushCaret();
        if (Edited != Field.Message || !corrects || !UiConfig.ChatSlashNoAutocorrect || !Chat.IsSlashText(last))
            return;
        Log.Info("[Chat] comando con autocorrector: se reabre el teclado sin autocorrector");
        Close();
        Open(Field.Message);
    }

    public static void Close()
    {
        if (Edited == Field.None)
            return;
        FillField();
        if (Device.State == KeyboardState.Visible)
            Device.Close();
        Edited = Field.None;
    }

    /// <summary>Other code has written into the message.</summary>
    public static void Replace(string text)
    {
        if (Edited != Field.Message)
            return;
        last = text;
        Try(() => Device.Text = text);
        MoveCaret(text.Length);
    }

    public static void MoveCaret(int place)
    {
        (wantedCaret, caretAskedAt) = (place, Clock.Unscaled);
        Try(() => Device.Selection = (place, 0));
    }

    static void FillField()
    {
        if (Edited == Field.Message)
            Chat.Draft = last;
        else if (Edited == Field.Recipient)
            Chat.WhisperTo = last.Trim();
    }

    static void PushCaret()
    {
        int place = Math.Min(wantedCaret, last.Length);
        double seconds = Clock.Unscaled - caretAskedAt;
        bool isThere = false;
        bool isTaken = Try(() =>
        {
            isThere = Device.Selection == (place, 0);
            if (!isThere)
                Device.Selection = (place, 0);
        });
        if (!isTaken || isThere && seconds > CARET_SETTLES || seconds > CARET_LIMIT)
            wantedCaret = -1;
    }

    /// <summary>The device counts letters, the server bytes.</summary>
    static string Fitting(string text)
    {
        string fitting = Edited == Field.Message ? Chat.Fitting(last, text) : text;
        if (fitting != text)
            Try(() => Device.Text = fitting);
        return fitting;
    }

    /// <summary>Right after they appear, some keyboards report the text with which they were opened twice.</summary>
    static string WithoutRepetition(string text)
    {
        if (isRepaired || initial.Length < 2 || last != initial || Clock.Unscaled - openedAt > REPEATS_WITHIN
            || !text.StartsWith(initial + initial, StringComparison.Ordinal))
            return text;
        isRepaired = true;
        string repaired = text[initial.Length..];
        Try(() => Device.Text = repaired);
        Log.Info("[Chat] teclado: texto inicial duplicado reparado");
        return repaired;
    }

    /// <summary>False when the device refused.</summary>
    static bool Try(Action call)
    {
        try
        {
            call();
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    public static void Reset()
    {
        (device, Edited, wantedCaret) = (null, Field.None, -1);
        last = initial = "";
    }
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The words on the two buttons. The classic look has pictures in their place, unless the words say more than those.</summary>
readonly record struct Answers(string Yes, string No, bool AreAlwaysWritten = false)
{
    public static Answers YesOrNo => new("Sí", "No", AreAlwaysWritten: true);
}

/// <summary>A question that the player answers with yes or no. <see cref="GameWindow"/> has its own way to ask one in front of itself.</summary>
sealed class Question(string text, Action ifYes, Action? ifNo = null, float top = 0.3f)
{
    const float MARGIN = 20, BUTTON_WIDTH = 54, WORDS_WIDTH = 72, BUTTON_HEIGHT = 30;

    static readonly List<Question> asked = [];

    /// <summary>The one that the player sees. All others wait, those of windows too.</summary>
    static Question? shown;

    static int count;

    /// <summary>A press that began on one question can't answer the next.</summary>
    readonly string name = "question " + ++count;

    PressGuard guard;
    bool isReady, isClosed;
    int shownIn;

    public bool IsOpen => !isClosed && Clock.Game < Until;

    /// <summary>In game time. Whoever has not answered by then is not asked any longer.</summary>
    public double Until { get; init; } = double.PositiveInfinity;

    public Answers Answers { get; init; } = new("Aceptar", "Cancelar");

    /// <summary>Asks above all windows. The top is a part of the screen's height.</summary>
    public static Question Ask(string text, Action ifYes, Action? ifNo = null, float top = 0.3f) => Ask(new Question(text, ifYes, ifNo, top));

    public static Question Ask(Question question)
    {
        asked.Add(question);
        return question;
    }

    /// <summary>Takes the question back; nobody has answered it.</summary>
    public void Close() => isClosed = true;

    public static void Reset()
    {
        asked.Clear();
        shown = null;
    }

    /// <summary>Those without a window, in the order in which they were asked.</summary>
    internal static void RunAll()
    {
        asked.RemoveAll(static question => !question.IsOpen);
        if (asked.Count > 0)
            asked[0].Run();
    }

    /// <summary>The one that is seen, in the same way as <see cref="Refuse"/>.</summary>
    internal static bool RefuseFirst() => First?.Refuse() == true;

    /// <summary>The one that is seen lies above all windows, and not in one.</summary>
    internal static bool IsAboveWindows => First is { } first && asked.Contains(first);

    static Question? First => IsAnyShown ? shown : asked.Find(static question => question.IsOpen);

    static bool IsAnyShown => shown is { IsOpen: true } && Clock.Frame - shown.shownIn <= 1;

    /// <summary>Answers with "no"; false when nobody waits for an answer any longer.</summary>
    internal bool Refuse()
    {
        if (!IsOpen)
            return false;
        End(ifNo);
        return true;
    }

    /// <summary>One GUI event.</summary>
    internal void Run()
    {
        // What a window asks can wait for the player, and may lie behind others. Who else asks can't.
        if (shown != this && IsAnyShown && (asked.Contains(shown!) || !asked.Contains(this)))
            return;
        (shown, shownIn) = (this, Clock.Frame);
        using var state = Gui.KeepState();
        float width = MathF.Min(Classic.MsgW * Ui.Scale, Screen.Width - 16), scale = width / Classic.MsgW;
        Gui.SetScale(scale, new((Screen.Width - width) / 2, Screen.Height * top));

        var style = Classic.Style(MathF.Max(9, Ui.Dp(13)), Color.White, TextAlign.MiddleCentre);
        float textWidth = Classic.MsgW - 2 * MARGIN, textHeight = style.HeightOf(text, textWidth);
        int middles = Classic.MsgBoxMiddles(textHeight);
        var box = new Rect(0, 0, Classic.MsgW, Classic.MsgBoxHeight(middles));
        using var pane = Pane.Begin(name, box);
        Gui.BeginScope(name);
        isReady = guard.Settle();

        if (Classic.IsOn)
            Classic.MsgBox(box, middles);
        else
            Flat.Box(box, Flat.Panel.WithAlpha(1), Flat.Gold, 1);
        Classic.Label(new(MARGIN, 33, textWidth, textHeight), text, style);

        bool isWritten = !Classic.IsOn || Answers.AreAlwaysWritten;
        float y = box.Height - 50, buttonWidth = isWritten ? WORDS_WIDTH : BUTTON_WIDTH;
        if (Answer("yes", new(box.Width / 2 - 10 - buttonWidth, y, buttonWidth, BUTTON_HEIGHT), Classic.Sprite.Ok, isWritten ? Answers.Yes : ""))
            End(ifYes);
        if (Answer("no", new(box.Width / 2 + 10, y, buttonWidth, BUTTON_HEIGHT), Classic.Sprite.Cancel, isWritten ? Answers.No : ""))
            End(ifNo);
    }

    /// <summary>The sprites bring their words along.</summary>
    bool Answer(string mark, Rect area, Classic.Sprite sprite, string word)
    {
        if (isReady)
            Marks.Set(mark, area);
        if (!Classic.IsOn)
            return Flat.Button(area, word, 9);
        return word.Length > 0
            ? Classic.Button(area, Classic.Sprite.EmptySmall, word, 9, expand: true)
            : Classic.Button(area, sprite, expand: true);
    }

    void End(Action? answer)
    {
        Close();
        answer?.Invoke();
    }
}

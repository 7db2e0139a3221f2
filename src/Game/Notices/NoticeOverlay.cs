/*
 * Picks one notice from UiConfig.Notices and draws it in a frame that suits the classic or the
 * flat look. OnGui lets Choose change current in the layout event, then Draw measures, paints and
 * looks for a tap. A notice goes when its seconds are over or it is tapped, and both put its id
 * into closed, which Pick skips. A tap on one with Once is also kept in Preferences, which Reset
 * does not touch.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Short announcements of the operators near the top of every screen, over all else. One at a time; a tap closes it.</summary>
sealed class NoticeOverlay : Component
{
    static readonly HashSet<string> closed = [];
    static NoticeOverlay? instance;

    UiConfig.Notice? current;
    int version = -1;
    double shownAt;
    string text = "";
    /// <summary>
    /// The size that text was built for. Choose sets it to 0 to have Draw build the text anew.
    /// </summary>
    float textSize;
    PressGuard guard;

    public static void Boot()
    {
        if (instance.Alive())
            return;
        var home = new SceneObject("[NoticeOverlay]");
        home.KeepAcrossScenes();
        instance = home.Add<NoticeOverlay>();
    }

    public static void Reset() => closed.Clear();

    /// <summary>The first that belongs on this screen now.</summary>
    public static UiConfig.Notice? Pick()
    {
        if (UiConfig.Notices.Count == 0)
            return null;
        var now = DateTime.UtcNow;
        string place = PlaceOf(Scenes.ActiveName);
        foreach (var notice in UiConfig.Notices)
        {
            // The order of the configuration is the priority: the first match wins. Both ends of
            // the time span are included.
            if (!closed.Contains(notice.Id) && now >= notice.From && now <= notice.Until && IsFor(notice.Where, place) && !(notice.Once && Preferences.GetInt(Key(notice)) == 1))
                return notice;
        }
        return null;
    }

    protected override void OnCreate() => GuiDepth = -10000;

    protected override void OnGui()
    {
        // The choice is made in the layout event alone, so the events that follow it work on the
        // same notice that was laid out.
        if (Gui.Event.RawKind == GuiEventKind.Layout)
            Choose();
        if (current is { } notice)
            Draw(notice);
    }

    /// <summary>A new configuration begins the time anew.</summary>
    void Choose()
    {
        // Seconds of 0 or less means it stays until tapped. Running out is not written to
        // Preferences, even with Once, so after Reset such a notice can come again.
        if (current is { Seconds: > 0 } old && version == UiConfig.Version && Clock.Unscaled - shownAt > old.Seconds)
            closed.Add(old.Id);
        var next = Pick();
        // Ids are compared, not objects, and null equals null. Without this return shownAt would
        // be set anew each time and no notice would ever run out.
        if (next?.Id == current?.Id && version == UiConfig.Version)
            return;
        (current, version, shownAt) = (next, UiConfig.Version, Clock.Unscaled);
        (textSize, guard) = (0, default);
    }

    void Draw(UiConfig.Notice notice)
    {
        const int longText = 90;
        float dp = Ui.ScreenDp, width = MathF.Min(0.7f * Screen.Width, dp * (Classic.IsOn ? 460 : 720));
        // Whoever says much says it in smaller letters: the game goes on below.
        bool isLong = notice.Text.Length > longText;
        // A text of 91 characters counts as long. With dp 2 and a height of 1080, a short text
        // gets max(26, 30.24), rounded to 30, and a long one 21.
        float size = MathF.Round(isLong ? 10.5f * dp : MathF.Max(13 * dp, 0.028f * Screen.Height)), margin = Classic.IsOn ? 34 * dp : 12;
        var style = Ui.Text(size, notice.Color, TextAlign.MiddleCentre, bold: true, wrap: true) with { Markup = true };
        // Built again only for a new notice or another letter size. At size 30 the hint to tap
        // gets 21.
        if (textSize != size)
            (text, textSize) = ($"{notice.Text}\n<size={(int)(0.7f * size)}><color=#bbbbbb>(toca para cerrar)</color></size>", size);
        // The classic box keeps its proportions: where little is said, a narrow one hides less.
        if (Classic.IsOn)
            width = MathF.Min(width, style.SizeOf(text).X + 2 * margin + 1);
        // Measured after the width is settled, because the wrapping, and so the height, depends on
        // it.
        float inner = width - 2 * margin, textHeight = style.HeightOf(text, inner);

        // The classic box grows in whole pieces.
        float unit = width / Classic.MsgW;
        // One unit of the box's own measure is unit pixels wide here. The text height is divided
        // by it to count the pieces, and the box height is multiplied by it again below.
        int middles = Classic.MsgBoxMiddles(textHeight / unit - 41);
        bool isBox = Classic.IsOn && !isLong;
        float frame = Classic.IsOn ? 14 * dp : 16;
        // A long notice sits higher, 4 dp below the safe edge instead of 42, and does without the
        // box even in the classic look.
        var area = new Rect((Screen.Width - width) / 2, Ui.SafeArea.Y + (isLong ? 4 : 42) * dp, width, isBox ? Classic.MsgBoxHeight(middles) * unit : textHeight + frame);
        using var pane = Pane.Begin("notice", area, notice.Id.GetHashCode());
        if (guard.Settle())
            Marks.Set("notice", area);
        if (isBox)
        {
            Classic.MsgBox(area, middles);
        }
        else if (Classic.IsOn)
        {
            Classic.Table(area, 0.85f, 14 * dp);
        }
        else
        {
            Gui.Fill(area, Color.Black.WithAlpha(0.82f));
            Gui.Fill(area with { Height = 2 }, notice.Color.WithAlpha(0.9f));
            Gui.Fill(area with { Y = area.Bottom - 2, Height = 2 }, notice.Color.WithAlpha(0.9f));
        }
        Gui.Label(new(area.X + margin, area.Y, inner, area.Height), text, style);
        if (Ui.Clicked(area))
            Close(notice);
    }

    /// <summary>
    /// current is emptied at once, and the id in closed keeps the next Choose from picking the same
    /// notice again.
    /// </summary>
    void Close(UiConfig.Notice notice)
    {
        closed.Add(notice.Id);
        current = null;
        if (!notice.Once)
            return;
        Preferences.Set(Key(notice), 1);
        Preferences.Save();
    }

    /// <summary>"all", one screen, or several with "," or "|" between them. Blanks count.</summary>
    static bool IsFor(string where, string place)
    {
        if (where == "all")
            return true;
        foreach (var part in where.AsSpan().SplitAny(',', '|'))
        {
            // Parts are compared whole and with their case: "login,game" matches the place "game",
            // while "login, game" and "Game" do not.
            if (where.AsSpan()[part].SequenceEqual(place))
                return true;
        }
        return false;
    }

    /// <summary>
    /// A scene without an entry goes by its name in small letters, so "MapScene" is reached with
    /// "mapscene".
    /// </summary>
    static string PlaceOf(string scene) => scene switch
    {
        "LoginScene" => "login",
        "CharSelectScene" => "charselect",
        "LoadingScene" => "loading",
        "GameScene" => "game",
        _ => scene.ToLowerInvariant(),
    };

    static string Key(UiConfig.Notice notice) => "zk.notice." + notice.Id;
}

using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The classic chat: a bar to write in with the history above it. Its units are those of its pictures, and its origin is the bar's
/// upper left corner, so that the history lies above 0.
/// </summary>
static partial class ClassicChat
{
    const float WIDTH = 281, BAR_HEIGHT = 47, BANNER = 13, STRIP = 10;

    static readonly WindowMemory memory = new("chat");

    // What the player chose until the program ends.
    static int rows = 6;
    static float opacity = 0.6f;
    static bool showsHistory = true, showsFrame = true;

    // What passes the channel, oldest first.
    static readonly List<ChatLine> lines = [];
    static (int Changes, ChatKind Speaking, bool IsGlobal, bool WithSystemLines) collectedFor;

    /// <summary>In pixels; empty while the player does not write.</summary>
    public static Rect BoxRect { get; private set; }
    public static Rect ButtonRect { get; private set; }

    static float Banner => Chat.IsGlobal ? BANNER : 0;

    public static void Draw()
    {
        Collect();
        ButtonRect = DrawButton();
        float scale = Scale;
        // The button may have opened or closed it.
        bool isOpen = Chat.Typing;
        if (!isOpen && UiConfig.PcFrames)
        {
            BoxRect = default;
            DrawHistoryPane();
            return;
        }

        var usual = UsualPlace(scale);
        var placed = WindowMemory.OnScreen(usual.Moved(memory.Offset.X, memory.Offset.Y));
        var corner = new GuiPoint(MathF.Round(placed.X), MathF.Round(placed.Bottom - 4 - BAR_HEIGHT * scale));
        Gui.SetScale(scale, corner);
        if (!isOpen)
        {
            BoxRect = default;
            DrawLastLines();
            return;
        }
        var block = Rect.FromEdges(0, -HeightAbove, SendButton.Right + 6 / scale, BAR_HEIGHT);
        Pane.Shield(block);
        BoxRect = new(corner.X, corner.Y + block.Y * scale, block.Width * scale, block.Height * scale);
        DrawBar();
        if (showsHistory)
            DrawHistory();
        DrawStrip(usual, placed);
    }

    static void Collect()
    {
        var now = (Chat.HistoryChanges, Chat.Speaking, Chat.IsGlobal, Chat.ShowsSystemLines);
        if (now == collectedFor)
            return;
        collectedFor = now;
        Chat.CollectOnChannel(lines);
    }

    /// <summary>Pixels a unit.</summary>
    static float Scale => MathF.Min(
        MathF.Max(UiConfig.ChatScale * Ui.Scale, Ui.ScreenDp * 28 / 26),
        UiConfig.ChatMaxWidthPct * Screen.Width / WIDTH);

    /// <summary>The whole block, in pixels: it stands on the bar of the HUD.</summary>
    static Rect UsualPlace(float scale)
    {
        Gui.SetScale(scale);
        float height = MathF.Max(20, (BAR_HEIGHT + HeightAbove) * scale + 4);
        return new(ButtonRect.Right + 4, Chat.FloorWhileWriting(KeyboardLetters, gap: 0) - height, 299 * scale, height);
    }

    /// <summary>What stands above the bar, with the strip on top.</summary>
    static float HeightAbove => Banner + (showsHistory ? HistoryHeight : 0) + STRIP;

    static Rect DrawButton()
    {
        float k = Ui.Scale, dp = Ui.ScreenDp, height = MathF.Max(22 * k, 36 * dp);
        var area = new Rect(ClassicBar.BarX0 + 6 * k, Chat.ChatFloor - height - 4, MathF.Max(34 * k, 40 * dp), height);
        Pane.Shield(area);
        Marks.Set("chat.button", area);
        if (!Ui.Button(area, Chat.Typing ? "×" : "Chat"))
            return area;
        if (Chat.Typing)
            Chat.CloseInput();
        else
            Chat.OpenInput();
        return area;
    }

    /// <summary>Without the frames of the classic windows: what was said in the last half minute.</summary>
    static void DrawLastLines()
    {
        const int most = 6;
        const double seconds = 30;
        if (!Gui.Event.IsRepaint)
            return;
        float high = LineHeight, y = BAR_HEIGHT - Ui.Pixels(2);
        for (int i = lines.Count - 1; i >= Math.Max(0, lines.Count - most) && Clock.Game - lines[i].Time <= seconds; i--)
        {
            y -= high;
            ShowLine(lines[i], new(0, y, WIDTH, high));
        }
    }

    static void ShowLine(ChatLine line, Rect row) => ChatLinks.Draw(line, line.Labelled, row, LineText with { TextColor = Chat.ColorOf(line.Kind) }, edge: 0);

    /// <summary>Moves the chat.</summary>
    static void DrawStrip(Rect usual, Rect placed)
    {
        var strip = new Rect(0, -HeightAbove, WIDTH, STRIP);
        Classic.Picture(strip, "newui_Scrollbar_stretch.jpg");
        var press = Press.On(Input.HasTouchscreen ? strip with { Y = strip.Bottom - Ui.Dp(32), Height = Ui.Dp(32) } : strip, still: 0);
        if (press.Way != Vector2.Zero)
        {
            var way = press.Way * Ui.Unit;
            memory.Offset = WindowMemory.OnScreen(placed.Moved(way.X, way.Y)).Corner - usual.Corner;
        }
        if (press.IsDrop)
            memory.StoreOffset();
    }

    public static void Reset()
    {
        (rows, opacity, showsHistory, showsFrame) = (6, 0.6f, true, true);
        (scrolledBack, paneBack, isPaneTall) = (0, 0, false);
        lines.Clear();
        (collectedFor, BoxRect, ButtonRect) = (default, default, default);
    }
}

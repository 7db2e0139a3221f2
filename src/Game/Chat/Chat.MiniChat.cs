using Orvane.Engine;

namespace Orvane;

// While the chat window is closed, its last lines stand in the corner of the screen, in pixels. Taps go through them into the world.
partial class Chat
{
    /// <summary>What shall be drawn, how many rows it takes, and how far up it begins.</summary>
    readonly record struct MiniLine(ChatLine Line, int Rows, int RowsBelow, float Height);

    static readonly List<MiniLine> miniLines = [];

    static float MiniLeft => Ui.SafeArea.X + UiConfig.ChatMinX * Ui.ScreenDp;
    static float MiniRight => MathF.Max(UiConfig.ChatMinWidth * Screen.Width, MiniLeft + 100 * Ui.ScreenDp);
    static float ClosedChatBottom => ChatFloor - UiConfig.ChatMinBottom * Ui.ScreenDp;

    static void DrawMiniChat()
    {
        if (!Gui.Event.IsRepaint)
            return;
        float dp = Ui.ScreenDp, top = MathF.Max(Ui.SafeArea.Y, UiConfig.ChatMinTop * Screen.Height);
        var area = Rect.FromEdges(MiniLeft, top, MiniRight, ClosedChatBottom);
        if (area.Width < 40 || area.Height < 20)
            return;
        Marks.Set("chat.mini", area);

        int mostRows = (int)MathF.Max(1, MathF.Round(UiConfig.ChatMinLines));
        float letters = MiniLetters(area.Height / (1.22f * mostRows));
        var style = Ui.Text(MathF.Round(letters), Color.White, wrap: true);
        float row = MathF.Max(1, style.HeightOf("Ag", area.Width)), edge = MathF.Max(1, MathF.Round(0.8f * dp));
        float height = CollectMiniLines(area, style, row, MathF.Round(0.12f * letters), mostRows);
        float alpha = miniLines.Count == 0 ? 0 : Fading(miniLines[0].Line, UiConfig.ChatFadeSeconds, over: 3);
        if (alpha <= 0)
        {
            DrawSystemPane(area, style, row, edge);
            return;
        }
        DrawSystemPane(area with { Height = area.Height - height - 4 * dp }, style, row, edge);
        DrawShade(new(area.X - 6 * dp, area.Bottom - height - 6 * dp, area.Width + 30 * dp, height + 10 * dp), alpha * UiConfig.ChatMinBgAlpha);
        foreach (var (line, rows, rowsBelow, up) in miniLines)
        {
            var place = new Rect(area.X, area.Bottom - up, area.Width, rows * row);
            ChatLook.Outlined(place, line.Shown, style with { TextColor = Paler(ColorOf(line.Kind), alpha, rows, rowsBelow, mostRows), Clip = true }, edge);
        }
    }

    /// <summary>The operator's size is made for dense screens held in the hand; a desktop needs larger letters, and has fewer rows then.</summary>
    static float MiniLetters(float most)
    {
        const float readable = 11;
        float letters = MathF.Min(UiConfig.ChatFontSize * Ui.ScreenDp * 0.92f * UiConfig.ChatMinFont, most);
        return MathF.Max(Device.IsPhone ? 7 : readable * Ui.ScreenDp, letters);
    }

    /// <summary>The newest ones for which there is room; the newest of all is at least begun. Gives the height that they take.</summary>
    static float CollectMiniLines(Rect area, in GuiStyle style, float row, float gap, int mostRows)
    {
        miniLines.Clear();
        int used = 0;
        float height = 0;
        for (int i = history.Count - 1; i >= 0 && used < mostRows; i--)
        {
            var line = history[i];
            if (line.Kind == ChatKind.System && !ShowsSystemLines)
                continue;
            int rows = RowsOf(line, area.Width, style, row);
            bool isFirst = miniLines.Count == 0;
            if (!isFirst && (used + rows > mostRows || height + rows * row > area.Height))
                break;
            rows = Math.Min(rows, mostRows - used);
            height += gap + rows * row;
            miniLines.Add(new(line, rows, used, height - gap));
            used += rows;
        }
        return height;
    }

    /// <summary>Above the mini chat: what the game itself said, for a while.</summary>
    static void DrawSystemPane(Rect area, in GuiStyle style, float row, float edge)
    {
        int mostRows = (int)MathF.Round(UiConfig.ChatSysLines), used = 0;
        if (!HasSystemPane || !ShowsSystemLines)
            return;
        float top = Ui.SafeArea.Y + 4 * Ui.ScreenDp, bottom = area.Bottom;
        for (int i = systemLog.Count - 1; i >= 0; i--)
        {
            var line = systemLog[i];
            float alpha = Fading(line, UiConfig.ChatSysFadeSeconds, over: 2);
            int rows = RowsOf(line, area.Width, style, row);
            float height = rows * row;
            if (alpha <= 0 || used + rows > mostRows || bottom - height < top)
                return;
            var color = Paler(ChatLook.SystemBlue, alpha, rows, used, mostRows);
            ChatLook.Outlined(new(area.X, bottom - height, area.Width, height), line.Shown, style with { TextColor = color, Clip = true }, edge);
            bottom -= MathF.Round(0.12f * style.Size) + height;
            used += rows;
        }
    }

    static int RowsOf(ChatLine line, float width, in GuiStyle style, float row) => (int)MathF.Max(1, MathF.Round(line.HeightAt(width, style) / row));

    /// <summary>1 until its time is over, then less and less. A pinned chat stays, and so does one without a time.</summary>
    static float Fading(ChatLine line, float seconds, float over) =>
        seconds <= 0 || IsPinned ? 1 : 1 - Maths.Clamp01((float)(Clock.Game - line.Time - seconds) / over);

    /// <summary>Older lines, which stand higher, are paler.</summary>
    static Color Paler(Color color, float alpha, int rows, int rowsBelow, int mostRows)
    {
        float height = mostRows < 2 ? 0 : Maths.Clamp01((0.5f * rows + rowsBelow) / mostRows);
        return color.WithAlpha(alpha * (1 + height * (UiConfig.ChatFadeTop - 1)));
    }

    static void DrawShade(Rect area, float alpha)
    {
        if (alpha <= 0)
            return;
        var before = Gui.Color;
        Gui.Color = before * Color.Black.WithAlpha(alpha);
        Gui.Picture(area, ChatLook.Shade);
        Gui.Color = before;
    }
}

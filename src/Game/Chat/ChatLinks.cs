using Orvane.Engine;

namespace Orvane;

/// <summary>Names of items within a line that is shown in one row, perhaps with its speaker before it.</summary>
static class ChatLinks
{
    /// <summary>So many pixels around a name also mean it.</summary>
    const float MARGIN = 4;

    /// <summary>The whole line, piece by piece: names are underlined and have the colour of their item.</summary>
    public static void Draw(ChatLine line, string shown, Rect row, in GuiStyle style, float edge)
    {
        if (!Gui.Event.IsRepaint)
            return;
        int before = shown.Length - line.Text.Length, at = 0;
        foreach (var link in line.Links)
        {
            DrawPiece(shown, at, before + link.Start, row, style, edge);
            at = before + link.End;
            var area = AreaOf(line, shown, link, row, style);
            if (area.Width <= 0)
                continue;
            var colored = style with { TextColor = ColorOf(link.Item) };
            DrawPiece(shown, before + link.Start, at, row, colored, edge: 0);
            float pixel = Ui.Pixels(1);
            Gui.Fill(new(area.X, area.Bottom - MathF.Max(0.12f * area.Height, pixel), area.Width, pixel), colored.TextColor);
        }
        DrawPiece(shown, at, shown.Length, row, style, edge);
    }

    static void DrawPiece(string shown, int start, int end, Rect row, in GuiStyle style, float edge)
    {
        float x = row.X + style.WidthOf(shown, start);
        if (start < end && x < row.Right)
            ChatLook.Outlined(row with { X = x, Width = row.Right - x }, shown.AsSpan(start, end - start), style, edge);
    }

    /// <summary>Shows the item whose name lies under the pointer.</summary>
    public static void Tap(ChatLine line, string shown, Rect row, in GuiStyle style)
    {
        foreach (var link in line.Links)
        {
            var area = AreaOf(line, shown, link, row, style);
            if (area.Width > 0 && area.Inset(-Ui.Pixels(MARGIN)).Contains(Gui.Event.Position))
                ItemTooltip.Show(link.Item, Storage.Chat, -1);
        }
    }

    /// <summary>Without a width where the row is too short to show it.</summary>
    static Rect AreaOf(ChatLine line, string shown, in ChatLink link, Rect row, in GuiStyle style)
    {
        int before = shown.Length - line.Text.Length;
        float x = row.X + style.Padding.Left + style.WidthOf(shown, before + link.Start);
        float width = style.WidthOf(line.Text.AsSpan(link.Start, link.End - link.Start));
        return row with { X = x, Width = MathF.Min(width, row.Right - x) };
    }

    static Color ColorOf(in StoreItem item) =>
        item.Excellent ? new(0.35f, 1, 0.35f) : item.Ancient ? new(0.25f, 1, 0.85f) : item.Level >= 7 ? new(1, 0.85f, 0.25f) : new(0.6f, 0.8f, 1);
}

using Orvane.Engine;

namespace Orvane;

/// <summary>The small texts over an item's picture.</summary>
static class CellTags
{
    const int NEWS_FROM_LEVEL = 10;

    static readonly GuiStyle tagStyle = new() { Size = 9, Bold = true }, smallTagStyle = tagStyle with { Size = 7 },
        countStyle = tagStyle with { Size = 8, Align = TextAlign.BottomRight };
    static readonly HashSet<(int Slot, int Code)> missingIcons = [];

    // Made once: cells are drawn several times a frame.
    static readonly string[] levelTexts = [.. Enumerable.Range(0, 16).Select(static level => $"+{level}")];
    static readonly string[] countTexts = [.. Enumerable.Range(0, 256).Select(static count => count.ToString(Cultures.Player))];

    /// <summary>"+7" in the upper left corner; small in a merchant's list.</summary>
    public static void LevelTag(Rect cell, int level, bool small)
    {
        string text = levelTexts[Math.Clamp(level, 0, 15)];
        if (small)
        {
            var at = new Rect(cell.X + 1, cell.Y, 20, 10);
            Gui.Label(at.Moved(0.6f, 0.8f), text, smallTagStyle with { TextColor = new(0, 0, 0, 0.85f) });
            Gui.Label(at, text, smallTagStyle with { TextColor = level >= 13 ? new(1, 0.8f, 0.3f) : new(1, 0.95f, 0.8f) });
            return;
        }
        var size = tagStyle.SizeOf(text);
        var area = new Rect(cell.X + 2, cell.Y + 2, size.X + 2, size.Y);
        Gui.Fill(area, new(0, 0, 0, 0.55f));
        Gui.Label(area.Moved(1.5f, 0.5f), text, tagStyle with { TextColor = Color.Black });
        Gui.Label(area.Moved(1, 0), text, tagStyle with { TextColor = level switch { < 7 => Color.White, < 13 => new(1, 0.95f, 0.6f), _ => new(1, 0.8f, 0.3f) } });
    }

    /// <summary>How many lie there, in the lower right corner.</summary>
    public static void CountTag(Rect cell, int count)
    {
        if (!Gui.Event.IsRepaint)
            return;
        string text = countTexts[Math.Clamp(count, 0, 255)];
        var size = countStyle.SizeOf(text);
        var area = new Rect(cell.Right - size.X - 1, cell.Bottom - size.Y, size.X + 1, size.Y);
        Gui.Label(area.Moved(0.8f, 0.8f), text, countStyle with { TextColor = Color.Black });
        Gui.Label(area.Moved(-0.6f, 0), text, countStyle with { TextColor = Color.Black });
        Gui.Label(area, text, countStyle);
    }

    /// <summary>Items whose durability is how many there are.</summary>
    public static bool HasCountTag(in StoreItem item) => item.Durability > 1 && (item.Group == 14 || item.Group == 4 && item.Number is 7 or 15);

    /// <summary>Worn pieces are drawn a little smaller than their place, each kind in its own measure.</summary>
    public static Rect EquipFit(Rect place, in StoreItem item)
    {
        float part = item.Group switch { 7 or 9 => 0.85f, 8 => 1, 10 or 11 => 0.8f, _ => 0.98f };
        var size = place.Size * part;
        return new(place.Centre.X - size.X / 2, place.Centre.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>Tells the log once about an item without a picture.</summary>
    public static void NoIconLog(in StoreItem item)
    {
        if (item.Level >= NEWS_FROM_LEVEL && missingIcons.Add((item.Slot, item.Code)))
            Log.Warning($"[Inv] SIN ÍCONO 3D: casilla {item.Slot} grupo {item.Group} número {item.Number} '{item.Name}' +{item.Level} tamaño {RynGameData.ItemSize(item.Group, item.Number)}");
    }

    static void ResetCellTags() => missingIcons.Clear();
}

/*
 * Draws the sheet of one boss, with a head, its picture above its specimens on the left, and
 * DrawDetails on the right. DrawSheet may run only while Bosses.SheetOf has a value. Until the
 * full sheet is there, the boss from the list supplies name, rank and picture, and the other areas
 * say that they are waiting. DrawSheetHead comes first because its buttons can leave this boss,
 * and then nothing else is drawn in that pass.
 */
using Orvane.Engine;

namespace Orvane;

// One boss: on the left its picture and its specimens, on the right all else.
partial class BossWindow
{
    const float MARGIN = 16;
    /// <summary>
    /// The last place, which no card of the list uses, so that sheet and cards do not replace each
    /// other's picture.
    /// </summary>
    const int SHEET_PICTURE = BossPictures.PLACES - 1;

    readonly Scroller specimens = new();
    (int Boss, int Tab) scrolledSheet;

    void DrawSheet()
    {
        var (listed, sheet) = (Bosses.Find(Bosses.SheetOf), Bosses.Sheet);
        Bosses.Boss? boss = sheet ?? (Bosses.Boss?)listed;
        // A boss that is not in this tab gets a number of -1, and then the arrows have no
        // neighbour to go to. On false the sheet may be closed already, and SheetOf!.Value below
        // would fail.
        if (!DrawSheetHead(boss, listed is null ? -1 : Bosses.Tab.Bosses.IndexOf(listed)))
            return;
        if (scrolledSheet != (Bosses.SheetOf!.Value, Bosses.TabNumber))
        {
            scrolledSheet = (Bosses.SheetOf.Value, Bosses.TabNumber);
            specimens.Place = details.Place = 0;
        }

        float top = HEAD + MARGIN, bottom = Area.Height - MARGIN, width = MathF.Min(440, 0.4f * Area.Width);
        // Room for 1 to 5 specimens: 68 high for one or none, 212 for five. Any more have to be
        // scrolled, so that the picture keeps its share.
        float panel = 32 + 36 * Math.Clamp(sheet?.Specimens.Count ?? 0, 1, 5);
        var picture = Rect.FromEdges(MARGIN, top, MARGIN + width, bottom - panel - 12);
        DrawSheetPicture(picture, boss, sheet);
        DrawSpecimens(new(MARGIN, bottom - panel, width, panel), sheet);
        var rest = Rect.FromEdges(picture.Right + MARGIN, top, Area.Width - MARGIN, bottom);
        if (sheet is null)
            Flat.Text(rest, "Consultando...", 15, Flat.Soft, TextAlign.MiddleCentre);
        else
            DrawDetails(rest, sheet);
    }

    /// <summary>False when the player goes elsewhere.</summary>
    bool DrawSheetHead(Bosses.Boss? boss, int number)
    {
        if (HeadButton(new(14, 8, 150, 36), "< Volver a la lista", 13))
        {
            Bosses.ShowSheet(null);
            return false;
        }
        int step = 0;
        if (HeadButton(new(Area.Width - 144, 8, 40, 36), "<", 18))
            step = -1;
        if (HeadButton(new(Area.Width - 100, 8, 40, 36), ">", 18))
            step = 1;
        // At both ends of the list the arrow stays but does nothing.
        if (step != 0 && number >= 0 && number + step >= 0 && number + step < Bosses.Tab.Bosses.Count)
        {
            Bosses.ShowSheet(Bosses.Tab.Bosses[number + step].Id);
            return false;
        }

        string name = boss?.Name ?? "";
        // The rank and the hint move along with the name, which gets at most 32 % of the width.
        float width = MathF.Min(Flat.Style(22, Flat.GoldL, bold: true).WidthOf(name) + 1, 0.32f * Area.Width), rank = 176 + width + 12;
        Flat.Text(new(176, 0, width, HEAD), name, 22, Flat.GoldL, TextAlign.MiddleLeft, bold: true);
        DrawRank(new(rank, 7, 54, 38), boss?.Rank ?? 0);
        Flat.Text(Rect.FromEdges(rank + 64, 0, MathF.Max(rank + 64, Area.Width - 152), HEAD),
            boss is { FullDamageResets: > 0 } ? "Con menos resets haces menos daño" : "Recomendado (sin penalización)", 11, Flat.Dim, TextAlign.MiddleLeft, wrap: true);
        return true;
    }

    void DrawSheetPicture(Rect area, Bosses.Boss? boss, Bosses.BossSheet? sheet)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var inner = area.Inset(1);
        // With no boss known yet, monster 0 makes BossPictures.Get return null, and the dark
        // ground stays empty.
        DrawPicture(inner, SHEET_PICTURE, boss?.Monster ?? 0);
        Flat.Border(area, Flat.Gold.WithAlpha(0.5f), 1);
        // No next respawn is passed, as it would change just the clock, and here the badge alone
        // is drawn.
        if (sheet is not null)
            BossLook.Of(sheet.Specimens.Count, sheet.Alive, default, sheet.Traits, Bosses.InvasionOf(sheet), Bosses.Tab.IsGolden).DrawBadge(inner, 13);
    }

    void DrawSpecimens(Rect area, Bosses.BossSheet? sheet)
    {
        Flat.Box(area, Color.Black.WithAlpha(0.3f), Flat.Gold.WithAlpha(0.45f), 1);
        if (sheet is null)
        {
            Flat.Text(area, "Consultando...", 13, Flat.Soft, TextAlign.MiddleCentre);
            return;
        }
        Flat.Text(new(area.X + 12, area.Y + 4, 0.5f * area.Width, 18), SummaryOf(sheet), 12, Flat.Dim, TextAlign.MiddleLeft);
        Flat.Text(new(area.X + 0.4f * area.Width, area.Y + 4, 0.6f * area.Width - 12, 18), $"Respawn {Numbers.Duration(sheet.RespawnSeconds)}", 12, Flat.Dim, TextAlign.MiddleRight);

        const float gap = 6;
        var view = new Rect(area.X + 8, area.Y + 24, area.Width - 16, area.Height - 30);
        var rows = SpecimenRow.Of(sheet, view.Width);
        // Starts one gap below zero, since the loop adds a gap after each row and the last needs
        // none: two rows of 30 give 66.
        float height = -gap, y = 0;
        foreach (var row in rows)
            height += row.Height + gap;
        specimens.Begin(view, height);
        specimens.Drag();
        // Runs in every pass, not just in a repaint, unlike the tables in DrawDetails.
        foreach (var row in rows)
        {
            var place = new Rect(0, y, view.Width, row.Height);
            if (specimens.Shows(place))
                row.Draw(place);
            y += row.Height + gap;
        }
        specimens.End();
    }

    static Caption SummaryOf(Bosses.BossSheet sheet) => sheet.Specimens.Count switch
    {
        0 => sheet.Traits.HasFlag(Bosses.BossTraits.HasNeverAppeared) ? "No ha aparecido" : "Sin ejemplares",
        1 => sheet.Alive == 1 ? "Vivo" : "Muerto",
        _ => $"{sheet.Alive} vivos de {sheet.Specimens.Count}",
    };
}

/*
 * Draws the list of bosses: tabs and a summary in the head, below them up to three cards side by
 * side, with arrows and a slider to move along. DrawList goes from the tabs to the summary and
 * then to the cards, or to a line that says why there are none. Each tab keeps its own position in
 * firstCards. A tap on a card opens that boss's sheet through Bosses.ShowSheet. LimitOf and
 * FullDamageOf word values for the cards and for the sheet's table of numbers alike.
 */
using Orvane.Engine;

namespace Orvane;

// Three tabs with cards.
partial class BossWindow
{
    /// <summary>
    /// Cards take the picture places 0 to 2, and the sheet has the one after them. More cards need
    /// more places in BossPictures.
    /// </summary>
    const int SHOWN = 3;
    const double TAB_PATIENCE = 4.5;

    static readonly float[] tabWidths = [112, 196, 112];

    /// <summary>The first card that is shown, for each tab.</summary>
    readonly int[] firstCards = new int[3];

    void DrawList()
    {
        float end = DrawTabs();
        // The summary gets what is left between the tabs and the last 60 of the head. In a narrow
        // window its width goes down to zero, not below.
        DrawSummary(Rect.FromEdges(end + 16, 0, MathF.Max(end + 16, Area.Width - 60), HEAD));
        if (Bosses.Tab.Bosses.Count > 0)
            DrawCards(Bosses.Tab.Bosses);
        else
            Flat.Text(new(0, HEAD, Area.Width, Area.Height - HEAD), WhyEmpty(Bosses.Tab), 15, Flat.Soft, TextAlign.MiddleCentre);
    }

    /// <summary>
    /// Gives back the right edge of the last tab, without the gap after it: 14 + 112 + 8 + 196 + 8
    /// + 112 = 450.
    /// </summary>
    static float DrawTabs()
    {
        float x = 14;
        for (int i = 0; i < tabWidths.Length; i++)
        {
            var area = new Rect(x, 8, tabWidths[i], 36);
            bool isChosen = i == Bosses.TabNumber;
            if (Flat.Button(area, Bosses.Tabs[i].Name, 14, isChosen ? Flat.Hex(0x6B5320, 0.9f) : Flat.Dark, isChosen ? Flat.GoldL : Flat.GoldA, isChosen ? Flat.White : Flat.GoldL))
                Bosses.ChooseTab(i);
            x = area.Right + 8;
        }
        return x - 8;
    }

    /// <summary>
    /// The first line that fits wins. For the golden tab the invasion comes before the hint about
    /// the order, and with no bosses and no known invasion nothing is written.
    /// </summary>
    static void DrawSummary(Rect area)
    {
        var tab = Bosses.Tab;
        if (tab.IsGolden && Bosses.GoldenInvasion.IsRunning)
            Write("Invasión en curso", Flat.GoldT);
        else if (tab.IsGolden && Bosses.GoldenInvasion.Next.IsKnown)
            Write($"Próxima invasión en {Numbers.Clock(Bosses.GoldenInvasion.Next.SecondsLeft)}", Flat.Soft);
        else if (tab.Bosses.Count > 0)
            Write(tab.IsGolden ? (Caption)"Del más débil al más fuerte" : $"Del más débil al más fuerte · {tab.Bosses.Count} {tab.Kind}", Flat.Soft);

        void Write(Caption text, Color color) => Flat.Text(area, text, 13, color, TextAlign.MiddleRight, wrap: true);
    }

    static string WhyEmpty(Bosses.BossTab tab)
    {
        // Silence of the server outweighs what is known of the tab; after that, an answer without
        // bosses differs from no answer yet.
        if (Bosses.IsWithoutAnswer)
            return "Sin datos del servidor";
        if (tab.HasAnswer)
            return tab.IsGolden ? "La Invasión Dorada no tiene monstruos configurados" : "Sin bosses en esta pestaña";
        // The first tab is never called late; it goes on saying "Consultando...".
        bool isLate = Bosses.TabNumber > 0 && Clock.Game - tab.FirstAskedAt > TAB_PATIENCE;
        return isLate ? "El servidor todavía no tiene esta pestaña" : "Consultando...";
    }

    void DrawCards(List<Bosses.ListedBoss> bosses)
    {
        const float top = HEAD + 20, left = 76, gap = 18;
        float bar = Area.Height - 46, height = bar - top - 6, width = (Area.Width - 188) / SHOWN;
        // The highest index the first card may have, so that the row stays full: 2 for 5 bosses, 0
        // for 3 or fewer.
        int last = Math.Max(0, bosses.Count - SHOWN);
        // By reference, so that what the arrows and the slider change is still there in the next
        // pass and when the player comes back to this tab.
        ref int first = ref firstCards[Bosses.TabNumber];

        float middle = top + height / 2 - 60;
        if (HeadButton(new(18, middle, 44, 120), "<", 26))
            first--;
        if (HeadButton(new(Area.Width - 62, middle, 44, 120), ">", 26))
            first++;
        Flat.Text(new(left, bar, 80, 32), "Más débil", 12, Flat.Soft, TextAlign.MiddleLeft);
        Flat.Text(new(Area.Width - left - 80, bar, 80, 32), "Más fuerte", 12, Flat.Soft, TextAlign.MiddleRight);
        // The slider takes the value the arrows have just changed, and its result is the index
        // used below. It must lie between 0 and last, or the cards would reach outside the list.
        first = Flat.Slider(new(164, bar + 5, Area.Width - 328, 22), first, last, 64);

        for (int i = 0; i < Math.Min(SHOWN, bosses.Count); i++)
        {
            var card = new Rect(left + i * (width + gap), top, width, height);
            // The picture place is the position on the screen, not the index in the list: after a
            // move, the same place shows another monster.
            DrawCard(card, bosses[first + i], i);
            // DrawCard does nothing outside a repaint, so the tap is looked for here, in every
            // pass.
            if (!Press.On(card).IsTap)
                continue;
            Bosses.ShowSheet(bosses[first + i].Id);
            return;
        }
    }

    void DrawCard(Rect card, Bosses.ListedBoss boss, int place)
    {
        if (!Gui.Event.IsRepaint)
            return;
        Flat.Box(card, Flat.Card, Flat.GoldA, 1);
        // At most 210 high, or 48 % of a lower card: 192 for a card of 400.
        var picture = new Rect(card.X + 1, card.Y + 1, card.Width - 2, MathF.Min(210, 0.48f * card.Height));
        DrawPicture(picture, place, boss.Monster);
        Flat.Fill(new(card.X, picture.Bottom, card.Width, 1), Flat.Gold.WithAlpha(0.35f));
        // In the golden tab the common invasion counts, whatever the boss itself says.
        var look = BossLook.Of(boss.Total, boss.Alive, boss.Next, boss.Traits, Bosses.Tab.IsGolden ? Bosses.GoldenInvasion : boss.Invasion, Bosses.Tab.IsGolden);
        look.DrawBadge(picture, 12);

        var text = new Rect(card.X + 16, picture.Bottom + 12, card.Width - 32, 36);
        DrawRank(new(text.Right - 54, text.Y, 54, 36), boss.Rank);
        Flat.Text(text with { Width = text.Width - 60 }, boss.Name, 19, Flat.GoldL, TextAlign.MiddleLeft, bold: true, wrap: true);
        Flat.Text(new(text.X, text.Y + 40, text.Width, 18), $"{boss.Map} · Nivel {boss.Level}", 13, Flat.Soft, TextAlign.MiddleLeft);

        float y = text.Y + 64, end = card.Bottom - 44;
        string limit = LimitOf(boss);
        Value("Vida", $"{limit}{boss.Health:N0}");
        Value("Defensa", $"{limit}{boss.Defence:N0}");
        Value("100 % daño desde", FullDamageOf(boss));
        Value("Respawn", $"{Numbers.Duration(boss.RespawnSeconds)}");

        // Follows the last value, but ends at least 8 above the lower edge of the card.
        var strip = new Rect(text.X - 4, MathF.Min(y + 4, card.Bottom - 40), text.Width + 8, 32);
        Flat.Fill(strip, Color.Black.WithAlpha(0.28f));
        Flat.Text(new(strip.X + 10, strip.Y, 0.55f * strip.Width, strip.Height), look.ClockTitle, 13, Flat.Dim, TextAlign.MiddleLeft);
        Flat.Text(new(strip.X + 0.4f * strip.Width, strip.Y, 0.6f * strip.Width - 10, strip.Height), look.Clock, 13, look.ClockColor, TextAlign.MiddleRight, bold: true);

        // As many as there is room for.
        void Value(string name, Caption value)
        {
            // Once a value finds no room, y stays where it is, and those after it are left out as
            // well. The order of the calls is thus the order of importance.
            if (y + 20 > end)
                return;
            Flat.Text(new(text.X, y, 0.6f * text.Width, 20), name, 13, Flat.Dim, TextAlign.MiddleLeft);
            Flat.Text(new(text.X + 0.4f * text.Width, y, 0.6f * text.Width, 20), value, 13, Flat.White, TextAlign.MiddleRight, bold: true);
            y += 22;
        }
    }

    /// <summary>A living one, as large as it appears on the screen.</summary>
    void DrawPicture(Rect area, int place, int monster)
    {
        Flat.Fill(area, Flat.Hex(0x08101F, 1));
        // The window counts in scaled units, the texture in pixels; without Scale it would be
        // blurred or needlessly large.
        Gui.Picture(area, BossPictures.Get(place, monster, area.Width * Scale, area.Height * Scale));
    }

    static void DrawRank(Rect area, int rank)
    {
        if (rank > 0)
            Flat.RankBadge(area, $"{rank}");
        else
            Flat.RankBadge(area, "—");
    }

    static string LimitOf(Bosses.Boss boss) => boss.Traits.HasFlag(Bosses.BossTraits.ValuesAreLimits) ? "hasta " : "";

    static Caption FullDamageOf(Bosses.Boss boss)
    {
        // Below 1 there is no such rule to show, hence the dash.
        if (boss.FullDamageResets < 1)
            return "—";
        return boss.Traits.HasFlag(Bosses.BossTraits.DamageRuleIsPerMap) ? (Caption)$"{boss.FullDamageResets} (mapa)" : $"{boss.FullDamageResets} resets";
    }
}

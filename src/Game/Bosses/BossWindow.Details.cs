/*
 * Lays out the scrolled right side of a sheet: description, table of numbers, then one table for
 * each section. DrawDetails first adds up the heights, because the scroller must know the whole
 * length before anything is drawn, and then walks down the same blocks in the same order.
 * NumbersHeight and SectionHeight therefore have to agree with what DrawNumbers and DrawSection
 * really draw; change them in pairs.
 */
using Orvane.Engine;

namespace Orvane;

// The right side of a boss's sheet: its description, its numbers and whatever tables the server adds.
partial class BossWindow
{
    const float GAP = 10, ROW_GAP = 4, REWARD_WIDTH = 150;

    static readonly Color tableBack = Flat.Hex(0x0C1830, 0.55f), tableEdge = Flat.Gold.WithAlpha(0.4f), story = Flat.Hex(0xDBE4F7, 1);

    readonly Scroller details = new();

    void DrawDetails(Rect area, Bosses.BossSheet sheet)
    {
        float width = area.Width - 8;
        // The gap below the description is part of its height, so without a description the
        // numbers start right at the top.
        float description = sheet.Description == "" ? 0 : Flat.HeightOf(sheet.Description, 13, width) + GAP;
        // The GAP at the start is not used up by any block below; it stays free under the last
        // one.
        float height = GAP + description + NumbersHeight(sheet);
        foreach (var section in sheet.Sections)
            height += GAP + SectionHeight(section, width);

        details.Begin(area, height);
        details.Drag();
        if (Gui.Event.IsRepaint)
        {
            Flat.Text(new(0, 0, width, description), sheet.Description, 13, story, wrap: true);
            DrawNumbers(new(0, description, width, NumbersHeight(sheet)), sheet);
            float y = description + NumbersHeight(sheet);
            foreach (var section in sheet.Sections)
            {
                var place = new Rect(0, y + GAP, width, SectionHeight(section, width));
                // Tables out of view are not drawn, but y still moves past them, or the later ones
                // would slide up.
                if (details.Shows(place))
                    DrawSection(place, section);
                y = place.Bottom;
            }
        }
        details.End();
    }

    static float NumbersHeight(Bosses.BossSheet sheet)
    {
        // Seven values are always there; the other three follow the same conditions as in
        // DrawNumbers. A value added there must be counted here too.
        int count = 7 + (sheet.FullDamageResets > 0 ? 1 : 0) + (sheet.Killer != "" ? 1 : 0) + (Bosses.InvasionOf(sheet) is null ? 0 : 1);
        // Two values share a line, rounded up: 7 or 8 values take 4 lines and 124 in height, 9
        // take 5 lines and 144.
        return 44 + 20 * ((count + 1) / 2);
    }

    static void DrawNumbers(Rect area, Bosses.BossSheet sheet)
    {
        DrawTableFrame(area, "ESTADÍSTICAS");
        // Four columns, name and value twice, between side margins of 14.
        float cell = (area.Width - 28) / 4;
        int count = 0;
        Value("Nivel", $"{sheet.Level}");
        Value("Vida", $"{LimitOf(sheet)}{sheet.Health:N0}");
        Value("Daño", $"{sheet.LeastDamage:N0} – {sheet.MostDamage:N0}");
        Value("Defensa", $"{LimitOf(sheet)}{sheet.Defence:N0}");
        Value("Tasa defensa", $"{Numbers.Tenths(sheet.DefenceRate)}");
        Value("Tasa ataque", $"{Numbers.Tenths(sheet.AttackRate)}");
        if (sheet.FullDamageResets > 0)
            Value("100 % daño", FullDamageOf(sheet));
        Value("Respawn", $"{Numbers.Duration(sheet.RespawnSeconds)}");
        // A negative time since the kill would become a huge number as uint, so it is held at zero
        // first.
        if (sheet.Killer != "")
            Value("Matado por", $"{sheet.Killer} · hace {Numbers.Duration((uint)Math.Max(0, Clock.Unscaled - sheet.KilledAt))}");
        if (Bosses.InvasionOf(sheet) is { } invasion)
            Value("Invasión", invasion.IsRunning ? (Caption)"En curso" : invasion.Next.IsKnown ? (Caption)$"en {Numbers.Clock(invasion.Next.SecondsLeft)}" : "—");

        void Value(string name, Caption value)
        {
            // Fills from left to right, then down: the third value has count 2 and lands in the
            // left half, 54 below the top of the table.
            float x = area.X + 14 + 2 * cell * (count % 2), y = area.Y + 34 + 20 * (count / 2);
            Flat.Text(new(x, y, cell, 20), name, 13, Flat.Dim, TextAlign.MiddleLeft);
            Flat.Text(new(x + cell, y, cell, 20), value, 13, Flat.White, TextAlign.MiddleLeft, bold: true);
            count++;
        }
    }

    static float SectionHeight(Bosses.BossSection section, float width)
    {
        // The 34 above the first row in DrawSection and 8 more at the bottom.
        float height = 42;
        foreach (var (_, left, _) in section.Rows)
            height += RewardHeight(left, width) + ROW_GAP;
        return height;
    }

    /// <summary>
    /// The left text wraps in what the margins and the reward column leave: with a width of 500
    /// that is 322. Measuring and drawing both come here, so a long text pushes the next row down
    /// by the same amount in both.
    /// </summary>
    static float RewardHeight(string text, float width) => MathF.Max(20, Flat.HeightOf(text, 13, width - 28 - REWARD_WIDTH));

    static void DrawSection(Rect area, Bosses.BossSection section)
    {
        DrawTableFrame(area, section.Title);
        float y = area.Y + 34;
        foreach (var (kind, left, right) in section.Rows)
        {
            float height = RewardHeight(left, area.Width);
            Flat.Text(new(area.X + 14, y, area.Width - 28 - REWARD_WIDTH, height), left, 13, Flat.White, TextAlign.MiddleLeft, wrap: true);
            var color = kind switch { Bosses.RewardKind.Good => Flat.Green, Bosses.RewardKind.Golden => Flat.GoldT, _ => Flat.White };
            Flat.Text(new(area.Right - 14 - REWARD_WIDTH, y, REWARD_WIDTH, height), right, 13, color, TextAlign.MiddleRight, bold: true);
            y += height + ROW_GAP;
        }
    }

    static void DrawTableFrame(Rect area, string title)
    {
        Flat.Box(area, tableBack, tableEdge, 1);
        Flat.Text(new(area.X + 14, area.Y + 8, area.Width - 28, 20), title, 13, Flat.GoldL, TextAlign.MiddleLeft, bold: true);
    }
}

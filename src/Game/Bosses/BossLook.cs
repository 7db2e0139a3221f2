/*
 * Turns the counts, the next respawn and the invasion of a boss into ready texts and colours, so
 * that cards and sheets word the same state alike. Of takes the first case that fits, in a fixed
 * order, and hands living ones to Alive and those that wait for an invasion to Awaited. DrawBadge
 * paints the badge alone; the clock and its title are left for the caller to place.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>How a boss is doing, as cards and sheets say it: a badge on its picture, and a clock with a title.</summary>
readonly ref struct BossLook
{
    public static readonly Color Absent = Flat.Hex(0x55607A, 1);

    public Caption Badge { get; private init; }
    public Color BadgeColor { get; private init; }
    public Caption ClockTitle { get; private init; }
    public Caption Clock { get; private init; }
    public Color ClockColor { get; private init; }

    /// <summary>A golden one comes only with its invasion, however many there were.</summary>
    public static BossLook Of(int total, int alive, Due next, Bosses.BossTraits traits, Bosses.BossInvasion? invasion, bool isGolden)
    {
        if (isGolden && alive > 0)
            return Alive($"ACTIVO {alive}", $"{alive} {(alive == 1 ? "vivo" : "vivos")} ahora");
        // A golden one ends here whenever none is alive, even with no invasion given, so the cases
        // below deal with ordinary bosses alone. Those come here too if they have no specimens but
        // do have an invasion.
        if (isGolden || total == 0 && invasion is not null)
            return Awaited(invasion ?? default);
        if (total == 0)
            return new() { Badge = "SIN APARECER", BadgeColor = Absent, ClockTitle = "Estado", Clock = traits.HasFlag(Bosses.BossTraits.HasNeverAppeared) ? "No ha aparecido" : "Sin aparecer", ClockColor = Flat.Dim };
        // Total is no longer zero here: 2 alive of 3 give "VIVO 2/3", while a single specimen
        // needs no count.
        if (alive > 0)
            return total == 1 ? Alive("VIVO", "Vivo ahora") : Alive($"VIVO {alive}/{total}", $"{alive} de {total} vivos");
        return new()
        {
            Badge = total == 1 ? (Caption)"MUERTO" : $"MUERTO 0/{total}",
            BadgeColor = Flat.RedBg,
            ClockTitle = total == 1 ? "Revive en" : "Próximo revive en",
            Clock = next.IsKnown ? TimeTo(next, "reapareciendo...") : "—",
            ClockColor = Flat.Red,
        };
    }

    static BossLook Alive(Caption badge, Caption state) =>
        new() { Badge = badge, BadgeColor = Flat.GreenBg, ClockTitle = "Estado", Clock = state, ClockColor = Flat.Green };

    static BossLook Awaited(Bosses.BossInvasion invasion)
    {
        if (invasion.IsRunning)
            return Of("Invasión", "En curso", Flat.GoldT);
        if (!invasion.Next.IsKnown)
            return Of("Estado", "No ha aparecido", Flat.Dim);
        return Of("Próxima invasión en", TimeTo(invasion.Next, "empezando..."), Flat.GoldT);

        // Inside Awaited this hides the outer Of, so the three calls above land here and share one
        // badge.
        static BossLook Of(Caption title, Caption clock, Color color) =>
            new() { Badge = "NO HA APARECIDO", BadgeColor = Absent, ClockTitle = title, Clock = clock, ClockColor = color };
    }

    /// <summary>
    /// Below one second the word takes the place of the clock, also when the moment has passed.
    /// </summary>
    static Caption TimeTo(Due moment, string now) => moment.SecondsLeft < 1 ? (Caption)now : $"{Numbers.Clock(moment.SecondsLeft)}";

    /// <summary>In the upper right corner of a picture.</summary>
    public void DrawBadge(Rect picture, float size)
    {
        if (!Gui.Event.IsRepaint)
            return;
        const float margin = 10;
        float width = Ui.Text(size, Color.White, bold: true).WidthOf(Badge.Text) + 2 * margin;
        var area = new Rect(picture.Right - width - margin, picture.Y + margin, width, 1.9f * size);
        Flat.Fill(area, BadgeColor);
        Gui.Label(area, Badge, Ui.Text(size, Color.White, TextAlign.MiddleCentre, bold: true));
    }
}

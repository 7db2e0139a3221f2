/*
 * Turns the specimens of a sheet into ready-made lines of text and draws them. Of returns the
 * lines and makes them anew when sheet, width or second has changed; Make joins the place with the
 * texts from StateOf and decides whether the timer needs a second line. Draw relies on that
 * decision, so a row should be drawn at the width it was made for.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A line of a boss's sheet: one specimen, where it lives, and when it revives. What finds no room goes into a second line.</summary>
sealed record SpecimenRow(string Place, string Status, string Timer, Color Color, Bosses.Specimen Specimen, bool HasTwoLines)
{
    const float LINE = 30, SECOND_LINE = 16, SIZE = 13;

    // The texts change once a second at most.
    static SpecimenRow[] rows = [];
    /// <summary>
    /// BossSheet is a record, but its lists compare by reference, so a newly read sheet counts as
    /// different even when its values are the same.
    /// </summary>
    static (Bosses.BossSheet? Sheet, float Width, int Second) madeFor;

    public float Height => HasTwoLines ? LINE + SECOND_LINE : LINE;

    public static SpecimenRow[] Of(Bosses.BossSheet sheet, float width)
    {
        var wanted = (sheet, width, (int)Clock.Unscaled);
        if (madeFor != wanted)
            (rows, madeFor) = ([.. sheet.Specimens.Select(one => Make(one, width))], wanted);
        return rows;
    }

    public static void Reset() => (rows, madeFor) = ([], default);

    public void Draw(Rect area)
    {
        // Waiting for an invasion is tested first, so it sets the colours whatever IsAlive says.
        var (back, border) = Specimen switch
        {
            { State: Bosses.SpecimenState.WaitsForInvasion } => (new Color(0.33f, 0.38f, 0.48f, 0.22f), new Color(0.62f, 0.69f, 0.83f, 0.35f)),
            { IsAlive: true } => (Flat.Hex(0x1F7A44, 0.22f), Flat.Hex(0x6FE39B, 0.45f)),
            _ => (Flat.Hex(0x8A2424, 0.25f), Flat.Hex(0xFF7B7B, 0.4f)),
        };
        Flat.Box(area, back, border, 1);
        Flat.Fill(new(area.X + 8, area.Y + 10, 10, 10), Color);

        string right = HasTwoLines ? Status : Together(Status, Timer);
        float width = WidthOf(right) + 1;
        // The cap leaves room for the place: in a row 300 wide the status gets at most 180, and
        // the place 300 - 40 - 180 = 80.
        if (HasTwoLines)
            width = MathF.Min(width, 0.6f * area.Width);
        Flat.Text(new(area.X + 26, area.Y, MathF.Max(0, area.Width - 40 - width), LINE), Place, SIZE, Color.White, TextAlign.MiddleLeft, bold: true);
        Flat.Text(new(area.Right - 8 - width, area.Y, width, LINE), right, SIZE, Color, TextAlign.MiddleRight, bold: true);
        if (HasTwoLines)
            Flat.Text(new(area.X + 26, area.Y + 26, area.Width - 34, 18), Timer, 12, Color, TextAlign.MiddleRight, bold: true);
    }

    static SpecimenRow Make(Bosses.Specimen one, float width)
    {
        var (status, timer, color) = StateOf(one);
        // Coordinates 0, 0 count as not given, and the map stands alone.
        string place = one.X != 0 || one.Y != 0 ? $"{one.Map} ({one.X}, {one.Y})" : one.Map;
        string line = $"{one.Name} · {place}";
        // The 48 covers the 40 of margins and 1 of slack in Draw, with a little over. Texts of 200
        // and 160 in a width of 400 make 408, so the timer moves down.
        bool isTooLong = timer != "" && one.Killer != "" && WidthOf(line) + WidthOf(Together(status, timer)) + 48 > width;
        return new(line, status, timer, color, one, isTooLong);
    }

    static (string Status, string Timer, Color Color) StateOf(Bosses.Specimen one)
    {
        if (one.IsAlive)
            return ("Vivo", "", Flat.Green);
        // Unknown and past moments both give 0 and an empty clock; the arms below tell them apart
        // through IsKnown.
        int left = one.Next.IsKnown ? one.Next.SecondsLeft : 0;
        string clock = left > 0 ? Numbers.ShortClock(left) : "", dead = one.Killer == "" ? "Muerto" : $"Muerto · by {one.Killer}";
        // The order matters: invasion states come before any countdown, and the last two arms are
        // reached only when the moment is known and has passed.
        return one.State switch
        {
            Bosses.SpecimenState.WaitsForInvasion => (Together("Esperando invasión", clock), "", Flat.Dim),
            Bosses.SpecimenState.RevivesWithInvasion => (dead, Together("revive con la invasión", clock), Flat.GoldT),
            _ when left > 0 => (dead, "revive en " + clock, Flat.Red),
            _ when !one.Next.IsKnown => (dead, "", Flat.Red),
            _ when one.Killer != "" => (dead, "reapareciendo...", Flat.GoldT),
            _ => ("Reapareciendo...", "", Flat.GoldT),
        };
    }

    static string Together(string first, string second) => second == "" ? first : $"{first} · {second}";

    static float WidthOf(string text) => Flat.Style(SIZE, Color.White, bold: true).WidthOf(text);
}

/*
 * Finds the places a step is about and draws the dark screen and the rings around them. FindHoles
 * fills the shared list holes, and Darken and DrawRings only read it, so it has to run before them
 * whenever the step or the layout changes. CornerOf gives both the same corners, so that the ring
 * follows the edge of the dark.
 */
using Orvane.Engine;

namespace Orvane;

// The screen is dark except for what the step is about, which has a golden ring. All in pixels.
partial class Guide
{
    static readonly List<(Rect Area, bool IsRound)> holes = [];

    static void FindHoles(Step now)
    {
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        holes.Clear();
        foreach (var spot in now.About)
        {
            // Spots that aren't found, are thinner than 2 pixels or lie off the screen get no
            // hole.
            if (spot.Find() is not { Width: >= 2, Height: >= 2 } area || !area.Overlaps(screen))
                continue;
            if (spot.IsRound)
                area = area.AtLeast(MathF.Max(area.Width, area.Height));
            area = area.Inset(-6 * Unit);
            // On whole pixels, or the dark parts leave gaps.
            holes.Add((Rect.FromEdges(MathF.Round(area.X), MathF.Round(area.Y), MathF.Round(area.Right), MathF.Round(area.Bottom)), spot.IsRound));
        }
    }

    /// <summary>The edges of all holes cut the screen into cells. Those in a hole stay as they are.</summary>
    static void Darken(float alpha)
    {
        if (!Gui.Event.IsRepaint)
            return;
        // Two lines for each hole and two for the screen's edges: one hole from 100 to 300 on a
        // width of 1000 gives 0, 100, 300 and 1000. The 0 is the one entry that isn't assigned
        // below.
        int count = 2 * holes.Count + 2;
        Span<float> columns = stackalloc float[count], rows = stackalloc float[count];
        (columns[^1], rows[^1]) = (Screen.Width, Screen.Height);
        for (int i = 0; i < holes.Count; i++)
        {
            var hole = holes[i].Area;
            (columns[2 * i], columns[2 * i + 1]) = (Edge(hole.X, Screen.Width), Edge(hole.Right, Screen.Width));
            (rows[2 * i], rows[2 * i + 1]) = (Edge(hole.Y, Screen.Height), Edge(hole.Bottom, Screen.Height));
        }
        columns.Sort();
        rows.Sort();
        for (int x = 1; x < count; x++)
        {
            for (int y = 1; y < count; y++)
            {
                var cell = Rect.FromEdges(columns[x - 1], rows[y - 1], columns[x], rows[y]);
                // Holes that overlap or are cut off at the screen's edge give lines in the same
                // place, and so empty cells. No line runs through a cell, so its centre speaks for
                // all of it.
                if (cell is { Width: > 0, Height: > 0 } && !IsInHole(cell.Centre))
                    Gui.Fill(cell, Color.Black.WithAlpha(alpha));
            }
        }
        // Cells are square-cornered, so the corners of each hole are darkened afterwards.
        foreach (var (area, isRound) in holes)
            Flat.Corners(area, Color.Black.WithAlpha(alpha), CornerOf(area, isRound));

        static float Edge(float place, int end) => Maths.Clamp(place, 0, end);
    }

    static bool IsInHole(System.Numerics.Vector2 point)
    {
        foreach (var (area, _) in holes)
        {
            if (area.Contains(new(point.X, point.Y)))
                return true;
        }
        return false;
    }

    static void DrawRings()
    {
        // While pulse goes from 0 to 1, the halo moves from 4 to 11 units away and fades from 0.45
        // to 0.1.
        float u = Unit, pulse = 0.5f + 0.5f * (float)Math.Sin(4 * Clock.Unscaled), far = (4 + 7 * pulse) * u;
        Color ring = new(1, 0.82f, 0.3f, 0.75f + 0.25f * pulse), halo = new(1, 0.86f, 0.42f, 0.45f - 0.35f * pulse);
        foreach (var (area, isRound) in holes)
        {
            float corner = CornerOf(area, isRound);
            if (isRound)
            {
                var (centre, radius) = (new GuiPoint(area.Centre.X, area.Centre.Y), corner);
                HudShapes.Ring(centre, radius, MathF.Max(3, 4 * u), ring);
                HudShapes.Ring(centre, radius + far, MathF.Max(1.5f, 2 * u), halo);
            }
            else
            {
                Flat.Round(area, ring, corner, MathF.Max(3, 3.5f * u));
                Flat.Round(area.Inset(-far), halo, corner + 6 * u, MathF.Max(1.5f, 2 * u));
            }
        }
    }

    static float CornerOf(Rect area, bool isRound)
    {
        // Half the shorter side is the most that fits: a hole of 20 by 60 gets 10, not 14, at a
        // Unit of 1.
        float most = MathF.Min(area.Width, area.Height) / 2;
        return isRound ? most : MathF.Min(14 * Unit, most);
    }
}

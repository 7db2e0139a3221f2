/*
 * Draws a side panel in immediate mode, one row per call. The caller passes a row number and the
 * present value, and stores what comes back: a click or a new number. Row places the title, the
 * tick lines and the sliders alike, so a caller only counts rows.
 */
using Orvane.Engine;

namespace Orvane;

// The rows of a panel beside the window, counted from its title.
partial class HelperWindow
{
    /// <summary>
    /// Snap rounds to the nearest multiple for this step alone: at step 5 a pointer value of 13
    /// gives 15, while at step 10 a value of 19 gives 10.
    /// </summary>
    const int FINE_STEP = 5;

    static Rect Row(float row, float height = 1) => new(8, 4 + ROW * row, PANEL - 16, ROW * height);

    static void DrawPanelTitle(string title) => Write(Row(0), title, Color.White, TextAlign.MiddleCentre, bold: true);

    static bool IsTickClicked(float row, string label, bool on, string picture = TICKS)
    {
        var area = Row(row);
        Classic.State(new(area.X, area.Centre.Y - 7.5f, 15, 15), picture, on ? 0 : 1, 2);
        Write(Rect.FromEdges(area.X + 15, area.Y, area.Right, area.Bottom), label, Color.White, TextAlign.MiddleLeft);
        return Ui.Clicked(area);
    }

    /// <summary>Gives the new value. It stays as it is until somebody moves the slider.</summary>
    static int Slider(float row, string label, string unit, int value, int least, int most, int step, Color color)
    {
        const float KNOB = 8;
        var area = Row(row, 1.5f);
        var track = new Rect(area.X + 6, area.Y + 0.62f * area.Height, area.Width - 12, 6);
        var press = Press.On(new(area.X, area.Y + 0.4f * area.Height, area.Width, 0.6f * area.Height));
        // The pointer's place on the track is held between 0 and 1, so a drag past either end
        // gives the least or the most before snapping.
        if (press.Began || press.IsHeld || press.IsDrop || press.IsTap)
            value = Snap(Maths.Lerp(least, most, Maths.Clamp01((Gui.Event.Position.X - track.X) / track.Width)), step);
        if (!Gui.Event.IsRepaint)
            return value;

        // Just the drawing is clamped: a stored value outside the range is returned unchanged
        // until the slider is moved.
        int shown = Maths.Clamp(value, least, most);
        Write(new(area.X, area.Y + 2, area.Width - 34, 12), label, Color.White);
        Write(new(area.Right - 34, area.Y + 2, 34, 12), $"{shown}{unit}", Color.White, TextAlign.TopRight, bold: true);
        float part = Maths.InverseLerp(least, most, shown) * track.Width;
        Gui.Fill(track, new(0.15f, 0.15f, 0.15f));
        Gui.Fill(track with { Width = part }, color);
        Gui.Fill(new(track.X + part - KNOB / 2, track.Y - 3, KNOB, track.Height + 6), new(1, 0.85f, 0.4f));
        return value;
    }

    /// <summary>Fine steps go to the nearest one, coarse ones down.</summary>
    static int Snap(float value, int step) => step == FINE_STEP ? Maths.Round(value / step) * step : Maths.Round(value) / step * step;
}

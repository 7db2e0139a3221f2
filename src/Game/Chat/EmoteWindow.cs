/*
 * Shows the gesture table as a grid and plays the cell that is tapped. UsualPlace sizes the window
 * from the length of Gestures.All, and Draw places the cells with the same row step of 34, so the
 * two must change together. DrawCell both paints a cell and reads its tap.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>All gestures, three in a row; a tap plays one and closes the window.</summary>
sealed class EmoteWindow() : GameWindow("emote")
{
    const int COLUMNS = 3;
    const float CELL_WIDTH = 96, CELL_HEIGHT = 30;

    static readonly Color gold = new(1, 0.85f, 0.45f);

    protected override Rect CloseCross => new(Area.Width - 24, 4, 18, 16);
    protected override Rect ZoomButtons => new(8, 6, 34, 15);

    protected override WindowPlace UsualPlace(float zoom)
    {
        float scale = MathF.Max(1, Screen.Height / 720f) * zoom;
        // Rounds up, so that a last row that is not full still gets its height: 27 gestures make
        // (27 + 2) / 3 = 9 rows, 28 would make 10.
        int rows = (Gestures.All.Length + COLUMNS - 1) / COLUMNS;
        return new(Ui.SafeArea.X + 12 * scale, Ui.SafeArea.Y + 70 * scale, 316, 60 + 34 * rows, scale);
    }

    protected override void Draw()
    {
        Classic.Table(Area, 0.85f, 10);
        Classic.Label(new(0, 4, Area.Width, 20), "Emociones", Classic.Style(13, gold, TextAlign.MiddleCentre, bold: true));
        for (int i = 0; i < Gestures.All.Length; i++)
            DrawCell(Gestures.All[i], new(10 + 100 * (i % COLUMNS), 30 + 34 * (i / COLUMNS), CELL_WIDTH, CELL_HEIGHT));
        Classic.Label(new(10, Area.Height - 24, Area.Width - 20, 18), "También en el chat: /hola, /baile, /aplauso...",
            Classic.Style(9, new(0.8f, 0.8f, 0.75f), TextAlign.MiddleCentre));
    }

    void DrawCell(in Emote emote, Rect cell)
    {
        Classic.Fill(cell, Color.Black.WithAlpha(0.4f));
        Classic.Label(new(cell.X + 2, cell.Y, 24, cell.Height), emote.Sign, Classic.Style(14, gold, TextAlign.MiddleCentre));
        Classic.Label(new(cell.X + 27, cell.Y, 67, cell.Height), emote.Name, Classic.Style(10, Color.White, TextAlign.MiddleLeft));
        // Play returns false when the hero cannot do the gesture now; the window then stays open
        // for another try.
        if (Press.On(cell).IsTap && Gestures.Play(emote))
            Close();
    }
}

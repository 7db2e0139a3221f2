/*
 * Draws the unfolded settings of the chat window and writes the opacity and the two switches
 * straight into Chat. Draw calls DrawSettings after the history, only while areSettingsOpen is
 * true, and OnOpen folds the panel up again. One rectangle, moved down a row height at a time,
 * places all four rows, and DrawOpacity fills the right half of the first.
 */
using Orvane.Engine;

namespace Orvane;

// The panel that unfolds below the buttons.
partial class ChatWindow
{
    const float LEAST_OPACITY = 0.2f;

    bool areSettingsOpen;

    /// <summary>The player's choice, or else the operator's.</summary>
    static float Opacity => Chat.WindowOpacity >= 0 ? Chat.WindowOpacity : UiConfig.ChatBgAlpha;

    void DrawSettings(Rect head)
    {
        // Four rows, with 6 units above and below them: letters of 20 give rows 46 high and a
        // panel of 260 by 196.
        float width = MathF.Max(250, 13 * letters), high = MathF.Max(40, 2.3f * letters);
        var panel = new Rect(head.Right - width, head.Bottom + GAP, width, 4 * high + 12);
        using var pane = Pane.Begin("settings", panel);
        Flat.Round(panel, new(0.04f, 0.035f, 0.05f, 0.97f), 12);
        Flat.Round(panel, ChatLook.Gold, 12, ChatLook.Line);

        var row = new Rect(panel.X + 12, panel.Y + 6, width - 24, high);
        var text = Ui.Text(0.9f * letters, ChatLook.Cream, TextAlign.MiddleLeft) with { Clip = true };
        Gui.Label(row with { Width = 0.45f * row.Width }, "Transparencia", text);
        DrawOpacity(row);

        row = row.Moved(0, high);
        Gui.Label(row, $"Mensajes del sistema: {(Chat.ShowsSystemLines ? "Sí" : "No")}", text);
        if (Ui.Clicked(row))
            Chat.ShowsSystemLines = !Chat.ShowsSystemLines;

        row = row.Moved(0, high);
        Gui.Label(row, $"Bloquear susurros: {(Chat.AreWhispersBlocked ? "Sí" : "No")}", text);
        if (Ui.Clicked(row))
            Chat.ToggleWhisperBlock();

        row = row.Moved(0, high);
        Gui.Label(row, $"Letra {MathF.Round(100 * Chat.LetterFactor):0}%", text);
        float side = high - 10;
        var larger = new Rect(row.Right - side, row.Y + 5, side, side);
        DrawLetterButton(larger, 1, 8);
        DrawLetterButton(larger.Moved(-side - 8, 0), -1, 8);
    }

    static void DrawOpacity(Rect row)
    {
        var track = new Rect(row.X + 0.48f * row.Width, row.Centre.Y - 3, 0.5f * row.Width, 6);
        // The inverse of the Lerp below: an opacity of 0.6 gives (0.6 - 0.2) / 0.8 = 0.5, the
        // middle of the track.
        float part = Maths.Clamp01((Opacity - LEAST_OPACITY) / (1 - LEAST_OPACITY));
        Flat.Round(track, new(1, 1, 1, 0.15f), 3);
        Flat.Round(track with { Width = part * track.Width }, ChatLook.Gold, 3);
        Flat.Round(new(track.X + part * track.Width - 9, track.Centre.Y - 9, 18, 18), new(1, 0.85f, 0.45f), 9);
        // The touch area reaches 12 units past both ends, so that the knob can be caught there
        // too; the value is still measured from the track.
        if (Press.On(row with { X = track.X - 12, Width = track.Width + 24 }, still: 0).IsHeld)
            Chat.WindowOpacity = Maths.Lerp(LEAST_OPACITY, 1, (Gui.Event.Position.X - track.X) / track.Width);
    }
}

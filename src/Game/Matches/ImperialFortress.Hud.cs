/*
 * Paints the small fortress panel: a title and up to three lines below it. Once timer packets have
 * come, DrawTimer shows the time and the monsters during waiting and playing. Otherwise DrawPhase
 * and DrawRooms show the phase with its own clock and the rooms cleared. The values are fields
 * shared with the other parts of ImperialFortress, and apart from the call to KnowStage the
 * drawing just reads them.
 */
using Orvane.Engine;

namespace Orvane;

partial class ImperialFortress
{
    /// <summary>How the fortress event stands.</summary>
    public static void DrawHud()
    {
        if (!Gui.Event.IsRepaint || phase == Phase.None || !MapNumbers.IsFortress(MapAttributes.CurrentMap))
            return;
        KnowStage();
        float line = 20 * Ui.ScreenDp, width = MathF.Min(200 * Ui.Scale, Screen.Width / 2);
        // Four lines and 10 pixels of margin, half of them above the first row.
        var panel = Matches.MatchPanelPlace(width, 4 * line + 10);
        EventLook.Panel(panel, 0.6f);
        var row = panel with { Y = panel.Y + 5, Height = line };
        Gui.Label(row, $"Fortaleza Imperial · Mapa {stage}", EventLook.Text(8, EventLook.Orange, bold: true));

        var last = new Rect(panel.X + 4, row.Y + 3 * line, panel.Width - 8, line);
        var small = EventLook.Text(7, new(0.85f, 0.85f, 0.6f));
        // A zone result sets timerKind to -1, which brings back the phase and rooms until the next
        // timer. Won and failed take that way too, as their clock is exitAt.
        if (hasTimer && timerKind >= 0 && phase is Phase.Waiting or Phase.Playing)
        {
            DrawTimer(row.Moved(0, line), row.Moved(0, 2 * line));
            if (toldStage >= 1)
            {
                Gui.Label(last, $"Ronda {toldStage} · Zona {Math.Max(toldZone, 1)}", small);
                // The round and zone take the last line, so the progress text must not be drawn
                // over them.
                return;
            }
        }
        else
        {
            DrawPhase(row.Moved(0, line));
            DrawRooms(row.Moved(0, 2 * line));
        }
        Gui.Label(last, progress, small);
    }

    /// <summary>
    /// Rounds up, so 0.2 seconds left still read as 1, and a time gone by gives 0 instead of a
    /// negative number.
    /// </summary>
    static int SecondsTo(double time) => (int)Math.Max(0, Math.Ceiling(time - Clock.Unscaled));

    static void DrawTimer(Rect title, Rect time)
    {
        if (timerKind < 2)
            Gui.Label(title, "Tiempo de espera", EventLook.Text(7, Color.FromBytes(10, 200, 10)));
        else
            Gui.Label(title, "Tiempo restante (Monstruos restantes)", EventLook.Text(7, Color.FromBytes(255, 150, 0)));
        int left = SecondsTo(endAt);
        // Less green makes the orange redder as time runs out: 150 from 180 seconds up, 70 from 60
        // to 179, and 0 below 60.
        byte green = left < 60 ? (byte)0 : left < 180 ? (byte)70 : (byte)150;
        Gui.Label(time, $"{left / 60:00}:{left % 60:00}({Math.Max(monsters, 0)})", EventLook.Text(10, Color.FromBytes(255, green, 0), bold: true));
    }

    static void DrawPhase(Rect row)
    {
        // Won and failed share exitAt, the time until the player is taken out.
        int left = SecondsTo(phase switch { Phase.Playing => endAt, Phase.Waiting => startAt, _ => exitAt });
        var (words, color) = phase switch
        {
            Phase.Won => ("¡Completada! Sales en ", EventLook.Green),
            Phase.Playing => ("Tiempo ", left < 300 ? new(1, 0.13f, 0.13f) : Color.White),
            Phase.Waiting => ("Empieza en ", new(0.75f, 0.8f, 1)),
            _ => ("Fallida. Sales en ", new(1, 0.45f, 0.4f)),
        };
        Gui.Label(row, $"{words}{left / 60:00}:{left % 60:00}", EventLook.Text(9, color, bold: true));
    }

    static void DrawRooms(Rect row)
    {
        var style = EventLook.Text(8, Color.White);
        // The field remaining goes before monsters when it is known; -1 means unknown in both, and
        // then no number is drawn.
        int cleared = Math.Min(roomsCleared, roomsTotal), left = remaining >= 0 ? remaining : monsters;
        string who = remaining >= 0 ? "Quedan" : "Monstruos";
        if (roomsTotal >= 1 && left >= 0)
            Gui.Label(row, $"Salas {cleared}/{roomsTotal}   {who} {left}", style);
        else if (roomsTotal >= 1)
            Gui.Label(row, $"Salas {cleared}/{roomsTotal}", style);
        else if (left >= 0)
            Gui.Label(row, $"{who} {left}", style);
    }
}

using Orvane.Engine;

namespace Orvane;

// What is seen of a match: half a minute counted down before something happens, and a small panel with the time.
partial class Matches
{
    const int COUNTDOWN_SECONDS = 30;
    const float PANEL_GAP = 8;

    /// <summary>What is counted down; -1 for nothing.</summary>
    static int countdownKind = -1;
    static double countdownAt;

    static Rect panel;
    static int panelFrame = -2;

    /// <summary>Where a match, or the fortress, shows how it stands; empty when neither does.</summary>
    public static Rect PanelArea => Clock.Frame - panelFrame <= 1 ? panel : default;

    public static void OnMiniGameState(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 4)
            (countdownKind, countdownAt) = (packet[3] + 1, Clock.Unscaled);
    }

    /// <summary>How the match stands that the hero takes part in.</summary>
    public static void DrawMatch()
    {
        if (!Gui.Event.IsRepaint)
            return;
        if (countdownKind > 0)
            DrawCountdown();
        if (matchState >= 0 && matchMap != MapAttributes.CurrentMap)
            matchState = -1;
        if (matchState >= 0)
            DrawMatchPanel();
    }

    static void DrawCountdown()
    {
        int seconds = COUNTDOWN_SECONDS - (int)(Clock.Unscaled - countdownAt);
        if (seconds < 1)
        {
            countdownKind = -1;
            return;
        }
        float width = EventLook.Width(360);
        var strip = new Rect((Screen.Width - width) / 2, Ui.SafeArea.Y + 0.1f * Screen.Height, width, 28 * Ui.ScreenDp);
        Gui.Fill(strip, Color.Black.WithAlpha(0.5f));
        var style = EventLook.Text(10, seconds <= 10 ? new(1, 0.45f, 0.4f) : new(0.75f, 0.8f, 1), bold: true);
        var (before, after) = countdownKind switch
        {
            1 => ("Entrarás en Devil Square en ", " s"),
            2 => ("La puerta de Devil Square se cerrará en ", " s"),
            3 => ("La puerta de Devil Square se está cerrando (", " s)"),
            4 => ("Blood Castle: se cierra la entrada, empieza en ", " s"),
            5 => ("Blood Castle: infiltración en ", " s"),
            6 => ("Blood Castle: el evento termina en ", " s"),
            7 => ("Blood Castle: sales del castillo en ", " s"),
            11 => ("Chaos Castle: se cierra la entrada, empieza en ", " s"),
            12 => ("Chaos Castle: infiltración en ", " s"),
            13 => ("Chaos Castle: el evento termina en ", " s"),
            14 => ("Chaos Castle: sales del castillo en ", " s"),
            15 => ("Illusion Temple: se cierra la entrada en ", " s"),
            16 => ("Illusion Temple: empieza en ", " s"),
            _ => ("Evento: ", " s"),
        };
        Gui.Label(strip, $"{before}{seconds}{after}", style);
    }

    static void DrawMatchPanel()
    {
        bool isBloodCastle = matchState < CHAOS_BEGINS;
        float row = 22 * Ui.ScreenDp, width = MathF.Min(170 * Ui.Scale, 0.45f * Screen.Width);
        var panel = MatchPanelPlace(width, 3 * row + 8);
        EventLook.Panel(panel, 0.6f);

        var line = panel with { Y = panel.Y + 4, Height = row };
        Gui.Label(line, MapNumbers.IsDevilSquare(matchMap) ? "Devil Square" : isBloodCastle ? "Blood Castle" : "Chaos Castle", EventLook.Text(8, EventLook.Orange, bold: true));
        DrawMatchTask(line.Moved(0, row), isBloodCastle, EventLook.Text(8, EventLook.Orange));
        int left = Math.Max(0, matchSeconds - (int)(Clock.Unscaled - matchAt));
        Gui.Label(line.Moved(0, 2 * row), $"Tiempo {left / 60:00}:{left % 60:00}", EventLook.Text(9, left < 300 ? new(1, 0.13f, 0.13f) : Color.White, bold: true));
    }

    /// <summary>
    /// Castles and fortress show there how they stand: at the right edge below the map and its buttons, or beside what lies there.
    /// </summary>
    internal static Rect MatchPanelPlace(float width, float height)
    {
        float top = MathF.Max(Ui.SafeArea.Y + 0.22f * Screen.Height, CornerButtons.Bottom);
        var usual = new WindowPlace(Screen.Width - width - PANEL_GAP, top, width, height, 1).InSafeArea().Area;
        // An item's box comes and goes with the pointer.
        var place = ItemTooltip.IsOpen && PanelArea is { Width: > 0 } last ? last : FindPanelRoom(usual) ?? usual;
        (panel, panelFrame) = (place, Clock.Frame);
        return panel;
    }

    /// <summary>The hero stands in the middle of the screen, name and bars above him.</summary>
    static Rect AroundHero => new(0.44f * Screen.Width, 0.25f * Screen.Height, 0.12f * Screen.Width, 0.4f * Screen.Height);

    static Rect? InTheWay(Rect area) =>
        Pane.Over(area) ?? (area.Overlaps(AroundHero) ? AroundHero : area.Overlaps(MobileHud.ButtonsArea) ? MobileHud.ButtonsArea : null);

    /// <summary>Row by row from the right to the left; null when everything is covered.</summary>
    static Rect? FindPanelRoom(Rect usual)
    {
        for (var row = usual; row.Bottom < Ui.SafeArea.Bottom; row.Y += usual.Height / 2)
        {
            var area = row;
            while (area.X >= Ui.SafeArea.X)
            {
                if (InTheWay(area) is not { } other)
                    return area;
                area.X = other.X - area.Width - PANEL_GAP;
            }
        }
        return null;
    }

    static void DrawMatchTask(Rect line, bool isBloodCastle, in GuiStyle style)
    {
        bool isStatueFight = matchState == STATUE_FIGHT;
        if (isBloodCastle && bloodCastleTask.Length > 0 && !(isStatueFight && matchNow < matchMost))
            Gui.Label(line, bloodCastleTask, style);
        else if (matchMost < 1)
            Gui.Label(line, isStatueFight ? "Destruye la estatua de cristal" : "", style);
        else if (isStatueFight)
            Gui.Label(line, $"Esqueletos mágicos {matchNow}/{matchMost}", style);
        else if (isBloodCastle)
            Gui.Label(line, $"Monstruos {matchNow}/{matchMost}", style);
        else
            Gui.Label(line, $"Quedan {matchNow}/{matchMost}", style);
    }
}

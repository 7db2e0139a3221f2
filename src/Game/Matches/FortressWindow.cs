/*
 * Draws the assistant's window, with today's map, the ticket and level it needs, and buttons to
 * enter or leave. Whether it is open is decided by Dealings, and closing it ends the talk there.
 * The facts come from ImperialFortress and Hero and are asked for again at each drawing, so the
 * window keeps no state of its own.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The assistant at the fortress: today's map, what one needs for it, and the way in.</summary>
sealed class FortressWindow() : EventWindow("fortress")
{
    static readonly Color closed = new(1, 0.4f, 0.35f), missing = new(1, 0.5f, 0.45f), small = new(0.8f, 0.8f, 0.8f);

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    protected override WindowPlace UsualPlace(float zoom)
    {
        // Must agree with Draw and DrawTexts. The texts count down from the top and end at 8 + 210
        // dp; the buttons count up from the bottom and begin at 250 dp + 10, so they don't meet.
        float height = 250 * Ui.ScreenDp + 2 * EventLook.ButtonHeight + 24;
        return EventLook.Place((Screen.Height - height) / 2, EventLook.Width(280), height);
    }

    protected override void Draw()
    {
        int today = ImperialFortress.Today;
        float button = EventLook.ButtonHeight;
        EventLook.Panel(Area, 0.92f);
        // Texts are needed only when painting, but the buttons below must run for other events
        // too, or they would miss the press.
        if (Gui.Event.IsRepaint)
            DrawTexts(today);
        // Today's map is above 0 only on open days, so "Entrar" is disabled on the others.
        if (EventLook.Button(new(12, Area.Height - 2 * button - 14, Area.Width - 24, button), "Entrar", 10, today > 0))
            ImperialFortress.Enter();
        if (EventLook.Button(new(12, Area.Height - button - 8, Area.Width - 24, button), "Cerrar"))
            Close();
    }

    void DrawTexts(int today)
    {
        float dp = Ui.ScreenDp, width = Area.Width - 20, y = 8 + 28 * dp;
        Gui.Label(new(0, 8, Area.Width, 26 * dp), "Jerint el Asistente", EventLook.Text(11, EventLook.Gold, bold: true));
        Gui.Label(new(10, y, width, 50 * dp), "Sin la orden de Gaion no puedes entrar a la Fortaleza del Guardián Imperial. ¿Me muestras la orden?", EventLook.Text(7, EventLook.Soft));

        var stage = ImperialFortress.StageOf(today);
        if (today > 0)
            Gui.Label(new(10, y + 52 * dp, width, 22 * dp), $"Hoy ({stage.Day}): Mapa {today}", EventLook.Text(9, new(1, 0.94f, 0), bold: true));
        else
            Gui.Label(new(10, y + 52 * dp, width, 22 * dp), "Hoy está CERRADA (abre de jueves a domingo).", EventLook.Text(9, closed, bold: true));

        // Moves down on closed days as well, so the note about the days keeps its place when the
        // two requirement lines are missing.
        y += 76 * dp;
        if (today > 0)
        {
            bool hasTicket = ImperialFortress.HasTicket(today), hasLevel = Hero.Level >= ImperialFortress.LeastLevel(today);
            Gui.Label(new(10, y, width, 20 * dp), $"Ítem: {stage.TicketName}  {(hasTicket ? "✔ lo tienes" : "✘ no lo tienes")}", Need(hasTicket));
            Gui.Label(new(10, y + 21 * dp, width, 20 * dp), $"Nivel mínimo: {ImperialFortress.LeastLevel(today)}  {(hasLevel ? "✔" : "✘")}", Need(hasLevel));
        }
        Gui.Label(new(10, y + 42 * dp, width, 64 * dp),
            "Jueves Mapa 1 · Viernes Mapa 2 · Sábado Mapa 3 · Domingo Mapa 4 (Gaion, con Complete Secromicon). Hora de Chile. Hasta 5 jugadores, 30 minutos. Rompe la puerta de cada sala para que aparezcan sus guardianes.",
            EventLook.Text(7, small));
    }

    static GuiStyle Need(bool isMet) => EventLook.Text(8, isMet ? EventLook.Green : missing);
}

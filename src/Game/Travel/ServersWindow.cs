/*
 * Lists the servers with their load and switches to the one the player picks. Draw hands each
 * entry to DrawServer, which works out mark, colour and bar and passes a click to Choose. Choose
 * says why a server can't be entered, or asks the player; only his yes leads to Change, which
 * closes the window and starts the switch. AutoReconnect holds the progress: while it is busy,
 * rows take no clicks and the note below reports on it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Changes to another server without leaving the game. Only the phone's HUD has it.</summary>
sealed class ServersWindow() : GameWindow("servers")
{
    /// <summary>
    /// ROW is the step from one row to the next: 40 for the row itself and 6 for the gap.
    /// </summary>
    const float WIDTH = 300, ROW = 46, FULL = 100;

    static readonly Color gold = new(1, 0.85f, 0.45f), here = new(0.45f, 1, 0.5f), closed = new(0.6f, 0.6f, 0.6f);

    static bool IsBusy => AutoReconnect.Switching || AutoReconnect.Busy;

    protected override Rect CloseCross => new(WIDTH - 24, 4, 18, 16);
    protected override Rect ZoomButtons => new(8, 6, 34, 15);

    protected override WindowPlace UsualPlace(float zoom)
    {
        // Grows with screens higher than 720 but doesn't shrink below them: 1080 gives 1.5 and 600
        // gives 1, each times the zoom.
        float scale = MathF.Max(1, Screen.Height / 720f) * zoom;
        // An empty list still gets the height of one row, 132 in all, for the message that stands
        // there instead.
        return new(Ui.SafeArea.X + 12 * scale, Ui.SafeArea.Y + 120 * scale, WIDTH, Math.Max(1, ServerListClient.Servers.Count) * ROW + 86, scale);
    }

    protected override void OnOpen()
    {
        // Until the answer comes, VIP servers count as locked and their rows say that the status
        // is being checked.
        if (!Vip.IsKnown)
            Vip.RequestStatus();
    }

    protected override void Draw()
    {
        Classic.Table(Area, 0.85f, corner: 10);
        Gui.Label(new(0, 4, WIDTH, 20), "Servidores", Ui.Text(13, gold, TextAlign.MiddleCentre, bold: true));
        var servers = ServerListClient.Servers;
        if (servers.Count == 0)
            Gui.Label(new(10, 30, 280, 30), "Sin lista (entraste directo). Vuelve al login para elegir.", Ui.Text(10, Color.White, TextAlign.MiddleCentre, wrap: true));
        for (int i = 0; i < servers.Count; i++)
        {
            Gui.BeginScope(servers[i].Id);
            DrawServer(servers[i], new(10, 30 + ROW * i, 280, 40));
            Gui.EndScope();
        }

        string note = !IsBusy ? "Ocupación tomada al entrar. Toca un servidor para cambiar."
            : AutoReconnect.Progress.Length > 0 ? AutoReconnect.Progress : "Cambiando...";
        Gui.Label(new(10, Area.Height - 26, 280, 20), note, Ui.Text(9, new(0.8f, 0.8f, 0.75f), TextAlign.MiddleCentre));
    }

    void DrawServer(ServerListClient.Entry server, Rect row)
    {
        bool isHere = server.Id == ServerListClient.SelectedId, isFull = server.Load >= FULL, isLocked = server.Vip && !Vip.IsActive;
        Gui.Fill(row, new(0, 0, 0, isHere ? 0.55f : 0.35f));
        // The first reason that fits wins: a full VIP server reads as full, and the hero's own
        // server is never marked as full or locked.
        string mark = isHere ? "  (estás aquí)" : isFull ? "  LLENO" : !isLocked ? "" : Vip.IsKnown ? "  requiere VIP" : "  verificando VIP...";
        var color = isHere ? here : isFull || isLocked ? closed : Color.White;
        var text = new Rect(row.X + 8, row.Y, 170, row.Height);
        if (isLocked && !isHere && !isFull)
        {
            DrawLock(text.X, text.Centre.Y - 5, color);
            // Makes room for the lock, 8 wide, and a gap of 5.
            text.X += 13;
        }
        Gui.Label(text, $"{server.Name}{(server.Vip ? " ★" : "")}{mark}", Ui.Text(11, color, TextAlign.MiddleLeft));

        var bar = new Rect(row.X + 184, row.Y + 15, 86, 10);
        Gui.Fill(bar, new(0.1f, 0.1f, 0.1f, 0.9f));
        // The inside of the bar is 84 wide, so a load of 50 fills 42. Loads above 100 fill no more
        // than the whole.
        Gui.Fill(bar.Inset(1) with { Width = (bar.Width - 2) * Maths.Clamp01(server.Load / FULL) }, server.Load switch
        {
            > 99 => new(1, 0, 0),
            >= 70 => new(1, 0.7f, 0.2f),
            _ => new(0.3f, 0.9f, 0.3f),
        });
        KeepStill(row);
        // Full and locked rows take clicks too, so that Choose can tell the reason.
        if (Ui.Clicked(row, !isHere && !IsBusy))
            Choose(server, isFull, isLocked);
    }

    /// <summary>No font has one: a shackle over a body, 8 wide and 10 high.</summary>
    static void DrawLock(float x, float y, Color color)
    {
        Gui.Fill(new(x, y + 4, 8, 6), color);
        Gui.Fill(new(x + 1, y + 1, 1.5f, 3), color);
        Gui.Fill(new(x + 5.5f, y + 1, 1.5f, 3), color);
        Gui.Fill(new(x + 1, y, 6, 1.5f), color);
    }

    /// <summary>
    /// Checks full before locked, as the row's mark does. An open shop of the hero's own prevents
    /// the switch even when its window is closed.
    /// </summary>
    void Choose(ServerListClient.Entry server, bool isFull, bool isLocked)
    {
        if (isFull)
            Status.Show($"{server.Name}: servidor lleno.");
        else if (isLocked)
            Status.Show("El servidor VIP necesita VIP Access (tecla J o la Tienda X).");
        else if (Dealings.NpcWindow is Dealings.WinTrade or Dealings.WinMyShop || PlayerShops.MyShopOpen)
            Status.Show("Cierra el comercio o tu tienda personal antes de cambiar de servidor.");
        else
            Ask($"¿Cambiar a {server.Name}? Tu personaje sale y vuelve a entrar en ese servidor.", () => Change(server));
    }

    void Change(ServerListClient.Entry server)
    {
        Close();
        AutoReconnect.SwitchServer(server);
    }
}

/*
 * Shows the server picker and the small menu of the login scene, and moves the scene on to the
 * account form. StartUi.Stage is the switch: at 0 the picker is drawn, at 1 LoginSceneController
 * draws its form, while the menu stays in both. Pick sets it to 1 once a game server is connected,
 * and OnUpdate does so when no list is available. Servers, status and busy flags come from
 * ServerListClient and are read anew in each GUI call, so nothing here has to be refreshed by
 * hand.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The login scene's first stage: the list of game servers.</summary>
sealed class ServerSelectUI : Component
{
    /// <summary>
    /// Measured in layout units, which are multiplied by StartUi.U. PanelRect, DrawPicker and
    /// DrawServers share them, so the panel's height and the list inside it change together.
    /// </summary>
    const float ROW = 114, ABOVE_ROWS = 108, BELOW_ROWS = 50;

    bool menuOpen;
    float scrolled, scrolledAtPress;

    protected override void OnCreate()
    {
        GuiDepth = -1; // the menu lies over the account form
        // An open game connection or a forced login skips the picker. ForceLogin is used up here,
        // so it counts for one visit.
        StartUi.Stage = ServerListClient.GameConnected || StartUi.ForceLogin ? 1 : 0;
        StartUi.ForceLogin = false;
    }

    /// <summary>
    /// The Fetching test keeps the picker open while the list is still on its way.
    /// </summary>
    protected override void OnUpdate()
    {
        // Without a list there is nothing to choose.
        if (StartUi.Stage == 0 && !ServerListClient.Fetching && ServerListClient.Servers.Count == 0)
            StartUi.Stage = 1;
    }

    protected override void OnGui()
    {
        bool wasDown = RynAudio.GuiBegin();
        // The menu lies on top: it is asked first and painted last.
        if (!Gui.Event.IsRepaint)
            DrawMenu();
        if (StartUi.Stage == 0)
            DrawPicker(PanelRect());
        if (Gui.Event.IsRepaint)
            DrawMenu();
        RynAudio.GuiEnd(wasDown);
    }

    /// <summary>Grows with the fourth server, as far as the screen allows.</summary>
    public static Rect PanelRect()
    {
        // Three servers need 108 + 50 + 3 * 114 = 500 units, the minimum, and a fourth makes it
        // 614.
        float u = StartUi.U, height = MathF.Max(500, ABOVE_ROWS + BELOW_ROWS + ROW * ServerListClient.Servers.Count) * u;
        // With u = 1 on 1920 by 1080, left is 440 and top is 330. The panel clears the buttons at
        // the sides, so room is 1080 - 330 - 16 = 734: five servers fit with 728, and six make the
        // list scroll. Otherwise 130 units stay free at the bottom, 10 more than the buttons reach
        // up.
        float left = (Screen.Width - 1040 * u) / 2, top = MathF.Max(Screen.Height / 4f, Screen.Height / 2f - 210 * u);
        // On narrow screens the buttons at the bottom need their place.
        float room = Screen.Height - top - (left > 0.05f * Screen.Width + 190 * u ? 16 : 130) * u;
        return new(left, top, 1040 * u, MathF.Min(height, room));
    }

    void DrawMenu()
    {
        float u = StartUi.U, left = 0.05f * Screen.Width;
        if (StartUi.DarkButton(new(left, Screen.Height - 120 * u, 150 * u, 78 * u), "MENÚ", 26))
            menuOpen = !menuOpen;

        // A fetch would pull the socket away from under a choice or a login.
        bool idle = !ServerListClient.IsBusy && !LoginSceneController.IsPressing;
        if (StartUi.DarkButton(new(0.95f * Screen.Width - 190 * u, Screen.Height - 120 * u, 190 * u, 78 * u), "ACTUALIZAR", 24, idle))
            ServerListClient.Refresh();
        if (!menuOpen)
            return;

        // Ends 130 units above the lower edge, which leaves a gap of 10 to the button that opens
        // it.
        var frame = new Rect(left, Screen.Height - 290 * u, 300 * u, 160 * u);
        StartUi.Frame(frame, null);
        if (StartUi.DarkButton(new(frame.X + 14 * u, frame.Y + 14 * u, 272 * u, 62 * u), UiConfig.StartCreateText, 24))
        {
            App.OpenLink(UiConfig.StartCreateUrl);
            menuOpen = false;
        }
        if (StartUi.DarkButton(new(frame.X + 14 * u, frame.Y + 84 * u, 272 * u, 62 * u), "Cerrar", 24))
            menuOpen = false;
    }

    void DrawPicker(Rect panel)
    {
        float u = StartUi.U;
        StartUi.Frame(panel, UiConfig.StartPickTitle);
        var left = new Rect(panel.X + 34 * u, panel.Y, 280 * u, panel.Height);
        // Takes what the left column leaves: 1040 - 34 - 280 - 30 - 34 = 662 units.
        var right = Rect.FromEdges(left.Right + 30 * u, panel.Y, panel.Right - 34 * u, panel.Bottom);
        DrawHeading(left, "SERVIDOR");
        DrawHeading(right, "CANAL");
        DrawRealm(new(left.X, panel.Y + 112 * u, left.Width, 96 * u));

        if (ServerListClient.Fetching && ServerListClient.Servers.Count == 0)
            StartUi.Label(right with { Y = panel.Y + 108 * u, Height = 60 * u }, "Buscando servidores...", 26, StartUi.Dim);
        DrawServers(Rect.FromEdges(right.X, panel.Y + ABOVE_ROWS * u, right.Right, panel.Bottom - BELOW_ROWS * u));

        if (!ServerListClient.IsOldNews)
            StartUi.Label(new(panel.X + 34 * u, panel.Bottom - 44 * u, panel.Width - 68 * u, 34 * u), ServerListClient.Status, 22, StartUi.GoldLight, TextAlign.MiddleCentre);
    }

    static void DrawHeading(Rect column, string text)
    {
        float u = StartUi.U;
        StartUi.Label(column with { Y = column.Y + 52 * u, Height = 34 * u }, text, 22, StartUi.Gold, bold: true);
        StartUi.Fill(column with { Y = column.Y + 88 * u, Height = MathF.Max(1, 2 * u) }, StartUi.Gold.WithAlpha(0.6f));
    }

    static void DrawRealm(Rect card)
    {
        float u = StartUi.U;
        StartUi.Vg(card, new(0.30f, 0.22f, 0.08f), new(0.15f, 0.11f, 0.04f));
        StartUi.Border(card, StartUi.Gold, MathF.Max(1, 3 * u));
        StartUi.Label(new(card.X + 22 * u, card.Y + 12 * u, 220 * u, 44 * u), "Orvane", 32, Color.White, bold: true, shadow: true);
        StartUi.Label(new(card.X + 22 * u, card.Y + 54 * u, 220 * u, 30 * u), UiConfig.StartSubtitle, 22, StartUi.GoldLight);
        StartUi.Label(new(card.X + 234 * u, card.Y, 32 * u, 96 * u), ">", 34, StartUi.Gold, TextAlign.MiddleCentre, bold: true);
    }

    void DrawServers(Rect view)
    {
        float u = StartUi.U, height = ROW * u * ServerListClient.Servers.Count;
        // Tested before BeginScroll, while pointer and view share the panel's coordinates. The
        // rows below are placed from 0 within the scrolled content.
        bool isPointerInside = view.Contains(Gui.Event.Position);
        scrolled = Gui.BeginScroll(view, new(0, scrolled), new(0, height)).Y;
        // Remembers where the list stood when the press began, so that the release can be told
        // from the end of a drag.
        if (Gui.Event.RawKind == GuiEventKind.Press)
            scrolledAtPress = scrolled;

        // A finger that moved the list has chosen nothing, nor has one beside the visible part.
        if (Gui.Event.IsRepaint || isPointerInside && MathF.Abs(scrolled - scrolledAtPress) < 8 * u)
        {
            float width = height > view.Height ? view.Width - 16 : view.Width;
            // Rows start 114 units apart and are 104 high, which leaves gaps of 10.
            for (int i = 0; i < ServerListClient.Servers.Count; i++)
                DrawServer(new(0, ROW * i * u, width, 104 * u), ServerListClient.Servers[i]);
        }
        // Stands outside the condition, because BeginScroll has to be closed even when the rows
        // were skipped.
        Gui.EndScroll();
    }

    void DrawServer(Rect row, ServerListClient.Entry server)
    {
        float u = StartUi.U;
        StartUi.Vg(row, new(0.10f, 0.11f, 0.15f, 0.95f), new(0.05f, 0.06f, 0.09f, 0.95f));
        StartUi.Border(row, new(0.34f, 0.28f, 0.14f), MathF.Max(1, 2 * u));
        StartUi.Label(new(row.X + 22 * u, row.Y + 8 * u, 330 * u, 50 * u), server.Name, 30, Color.White, bold: true, shadow: true);

        // The first match wins: a VIP server with No-PvP in its name is tagged VIP, and a name
        // without either mark counts as PvP.
        var (tag, width, color) =
            server.Vip ? ("VIP", 76, new Color(0.72f, 0.52f, 0.12f)) :
            server.Name.Contains("No-PvP") ? ("No-PvP", 106, new(0.17f, 0.52f, 0.25f)) :
            ("PvP", 70, new(0.65f, 0.14f, 0.14f));
        // The name starts at 22 units and the tag at 36 plus the name's width, so 14 units lie
        // between them whatever the name's length.
        StartUi.Tag(new(row.X + 36 * u + StartUi.TextWidth(server.Name, 30), row.Y + 18 * u, width * u, 32 * u), tag, color);

        // 69 is green, 70 to 99 amber, and from 100 the bar is red and the button below is locked.
        var load = server.Load >= 100 ? new Color(0.85f, 0.20f, 0.20f) : server.Load >= 70 ? new(0.95f, 0.65f, 0.20f) : new(0.25f, 0.80f, 0.30f);
        StartUi.Bar(new(row.X + 22 * u, row.Y + 66 * u, 250 * u, 14 * u), server.Load / 100f, load);
        StartUi.Label(new(row.X + 286 * u, row.Y + 56 * u, 90 * u, 34 * u), $"{server.Load} %", 22, StartUi.Txt);

        bool isFull = server.Load > 99;
        // A second choice during a connection attempt or a login would compete for the same
        // connection.
        bool enabled = !isFull && !ServerListClient.IsBusy && !LoginSceneController.IsPressing;
        if (StartUi.GoldButton(new(row.Right - 204 * u, row.Y + 12 * u, 190 * u, 80 * u), isFull ? "Lleno" : "Entrar", 32, enabled))
            _ = Pick(server);
    }

    static async Task Pick(ServerListClient.Entry server)
    {
        // A server that is already connected is not selected again. When SelectAsync fails, the
        // stage stays at 0 and the player can choose once more.
        bool isConnected = ServerListClient.GameConnected && server.Id == ServerListClient.SelectedId;
        if (isConnected || await ServerListClient.SelectAsync(server))
            StartUi.Stage = 1;
    }
}

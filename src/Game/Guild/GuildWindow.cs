/*
 * Shows the player's guild on three pages: its data, its members and its alliance; someone without
 * a guild sees how to get one instead. Draw paints the frame and title, then the tabs, then the
 * page that the field page selects. Turning a page through a tab asks the server for what that
 * page shows, and the pages read whatever Guilds holds at the moment. Leaving, dissolving,
 * demoting and expelling go through Confirm, so their requests are sent after a yes.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The own guild, its members and its allies.</summary>
sealed partial class GuildWindow() : GameWindow(new("guild", 0.6f, 2.2f, "guild.scale"))
{
    const float WIDTH = 190, HEIGHT = 429;
    const int GUILD = 0, MEMBERS = 1, UNION = 2;

    /// <summary>
    /// The index of a caption is its page number, so the order must match GUILD, MEMBERS and UNION.
    /// </summary>
    static readonly string[] pages = ["Guild", "Miembros", "Unión"];

    static GuiStyle Header => Ui.Text(8, new(0.85f, 0.85f, 0.85f), TextAlign.MiddleLeft, bold: true) with { Clip = true };
    static GuiStyle Value => Ui.Text(9, Color.White, TextAlign.MiddleLeft) with { Clip = true };

    int page = MEMBERS;

    protected override Rect TitleBar => new(0, 0, WIDTH, 26);
    protected override Rect CloseCross => new(164, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 6, 34, 14);

    protected override void OnOpen() => Guilds.RequestList();

    /// <summary>The guided tour turns the pages.</summary>
    public void ShowPage(int number) => page = Math.Clamp(number, GUILD, UNION);

    /// <summary>Whom the player has chosen, and what he was asked, belong to the old connection.</summary>
    public void Forget()
    {
        // Clearing the names also closes the box for roles; Ask(null) withdraws a pending
        // question, whose answer would otherwise act on the old guild.
        chosen = roleFor = null;
        Ask(null);
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        float k = Ui.Scale, high = Screen.Height / k, wide = Screen.Width / k;
        // The zoom is first reduced on low screens, then capped so that 10 units stay free. At 400
        // units high, zoom 1 gives 370 / 429 = 0.86, while zoom 2 is held at 390 / 429 = 0.91.
        float scale = k * MathF.Min(zoom * MathF.Min(1, (high - 30) / HEIGHT), MathF.Min((high - 10) / HEIGHT, (wide - 10) / WIDTH));
        float left = Ui.SafeArea.Right - WIDTH * scale - 16 * Ui.ScreenDp;
        // The guild's vault opens in the same corner, and the bag beside it.
        if (Guilds.VaultMode && Memory.Offset == default && HudWindows.Now.Bag.ScreenArea is { Width: > 0 } bag)
            left = MathF.Min(left, MathF.Max(0, bag.X - WIDTH * scale - 10 * Ui.ScreenDp));
        return new(left, 8 * k, WIDTH, HEIGHT, scale);
    }

    protected override void Draw()
    {
        Classic.Stone(Area, withTitlePlate: false);
        // Membership can be known before the guild's name has arrived; until then the plain title
        // stands.
        if (Guilds.IsMember && Guilds.MyGuild is { Name.Length: > 0 } guild)
            ItemWindows.DrawTitle($"Guild {guild.Name}", 6);
        else
            ItemWindows.DrawTitle("Guild", 6);
        if (!Guilds.IsMember)
        {
            DrawWayIn();
            return;
        }
        // The tabs come before the switch, so a click shows the new page within the same pass.
        DrawTabs();
        switch (page)
        {
            case GUILD: DrawGuild(); break;
            case MEMBERS: DrawMembers(); break;
            default: DrawUnion(); break;
        }
    }

    static void DrawWayIn()
    {
        // The indentation up to the closing quotes is not part of the text, so moving them changes
        // what is shown.
        const string text = """
            No tienes guild.

            - Para crear uno: habla con el NPC Guild Master (Ziruride/Ruzuvo).
            - Para entrar a uno: toca al jefe del guild y elige "Pedir entrar a su guild".
            """;
        Gui.Label(new(16, 40, 158, 160), text, Value with { Wrap = true, Align = TextAlign.TopLeft });
        if (ItemWindows.Button(new(55, 393, 80, 22), "Actualizar"))
            Guilds.RequestList();
    }

    void DrawTabs()
    {
        for (int i = 0; i < pages.Length; i++)
        {
            var area = new Rect(12 + 56 * i, 30, 55, 20);
            Gui.Fill(area, i == page ? new(0.75f, 0.55f, 0.15f, 0.95f) : new(0.1f, 0.08f, 0.06f, 0.85f));
            Gui.Label(area, pages[i], Ui.Text(9, i == page ? Color.White : new(0.75f, 0.75f, 0.75f), TextAlign.MiddleCentre, bold: true));
            if (Ui.Clicked(area))
                Turn(i);
        }
    }

    void Turn(int next)
    {
        // A click on the current tab keeps the marking and the scroll position, but the request
        // below still goes out, so it works as a refresh.
        if (next != page)
        {
            (page, chosen, list.Place) = (next, null, 0);
        }
        if (next == MEMBERS)
            Guilds.RequestList();
        else if (next == UNION)
            Guilds.RequestAlliance(force: false);
    }

    void DrawGuild()
    {
        // Needed for master and online, which would be out of date if the member page had not been
        // drawn since the last list.
        UpdateRows();
        var guild = Guilds.MyGuild;
        Gui.Picture(new(71, 58, 48, 48), guild?.Picture);
        float y = 114;
        Line(ref y, "Guild", guild?.Name ?? "-");
        Line(ref y, "Líder", master);
        Line(ref y, "Miembros", $"{Guilds.Members.Count}  (en línea {online})");
        Line(ref y, "Puntaje", $"{Guilds.TotalScore}");
        // Rival and alliance take a line when there is one, and the rest moves up otherwise: "Tu
        // cargo" stands at 178 without them and at 210 with both.
        if (Guilds.Rival.Length > 0)
            Line(ref y, "Rival", Guilds.Rival);
        if (guild is { Alliance.Length: > 0 })
            Line(ref y, "Alianza", guild.Alliance);
        Line(ref y, "Tu cargo", Guilds.RoleName(Guilds.MyRole));

        if (ItemWindows.Button(new(14, 393, 76, 22), "Actualizar"))
            Guilds.RequestList();
        bool isMaster = Guilds.MyRole == Guilds.MASTER;
        // Both wordings lead to the same Guilds.Leave; here the role changes just the text.
        if (ItemWindows.Button(new(100, 393, 76, 22), isMaster ? "Disolver" : "Salir"))
            Confirm(isMaster ? "¿Disolver el guild? Todos quedan sin guild (el baúl de guild debe estar vacío)." : "¿Salir del guild?", Guilds.Leave);
    }

    /// <summary>
    /// Moves y on by 16, so the order of the calls is the order on the page.
    /// </summary>
    static void Line(ref float y, string name, Caption text)
    {
        Gui.Label(new(24, y, 70, 15), name, Header);
        Gui.Label(new(90, y, 80, 15), text, Value);
        y += 16;
    }

    static void DrawUnion()
    {
        const float bottom = 369;
        if (Guilds.MyGuild is { Alliance: { Length: > 0 } alliance })
            Gui.Label(new(24, 58, 142, 16), $"Alianza: {alliance}", Value);
        else
            Gui.Label(new(24, 58, 142, 16), "Tu guild no está en una alianza.", Value);
        Gui.Label(new(34, 78, 60, 14), "Nombre", Header);
        Gui.Label(new(140, 78, 40, 14), "Miembros", Header);
        float y = 94;
        foreach (var ally in Guilds.Alliance)
        {
            // Rows run from 94 in steps of 16, so the eighteenth at 366 is the last one drawn,
            // above the button at 393.
            if (y > bottom)
                break;
            Gui.Picture(new(20, y, 12, 12), ally.Mark);
            Gui.Label(new(36, y - 1, 100, 15), ally.Name, Value);
            Gui.Label(new(140, y - 1, 30, 15), $"{ally.Members}", Value);
            y += 16;
        }
        if (ItemWindows.Button(new(55, 393, 80, 22), "Actualizar"))
            Guilds.RequestAlliance(force: true);
    }

    void Confirm(string text, Action ifYes) => Ask(new Question(text, ifYes, top: 0.22f) { Answers = Answers.YesOrNo });
}

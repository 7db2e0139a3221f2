/*
 * Shows the guild's members as a table with class, level, map and last connection. Opening the
 * window, the button and a timer in Draw all go through Refresh, which asks the server; the answer
 * arrives elsewhere and raises Guilds.MembersVersion. UpdateRows compares that number with its own
 * copy and rebuilds the sorted rows and their texts when it differs, so drawing merely reads
 * prepared strings. It has to run before the title and the list, which use its results.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What the server knows about each member of the guild.</summary>
sealed class GuildMembersWindow() : GameWindow(new("ginfo", 0.6f, 2.2f, "ginfo.scale"))
{
    const float WIDTH = 452, HEIGHT = 243, TITLE = 22, ROW = 14;
    const double ASK_EVERY = 30;

    // Header, and how wide the column is.
    static readonly (string Name, float Width)[] columns =
    [
        ("Nombre", 56.1f), ("Cargo", 40.8f), ("Clase", 76.5f), ("Nivel", 25.5f),
        ("Resets", 30.6f), ("Estado / Mapa", 122.4f), ("Última conexión", 66.3f), ("PK", 20.4f),
    ];

    static readonly Rect view = new(2, 38, 448, 196);
    static readonly Color gold = new(0.95f, 0.78f, 0.25f, 0.8f), light = new(0.95f, 0.85f, 0.5f);

    readonly Scroller list = new();
    readonly List<(Guilds.Member Member, string[] Cells)> rows = [];
    int rowsVersion = -1, online;
    double askedAt;

    public override bool IsOpen
    {
        get => base.IsOpen;
        set
        {
            // Opening without a guild is answered with a message; closing still goes through,
            // which Draw relies on when membership ends while the window is open.
            if (value && !Guilds.IsMember)
                Status.Show("No perteneces a ninguna guild.");
            else
                base.IsOpen = value;
        }
    }

    protected override Rect TitleBar => new(0, 0, WIDTH, TITLE);
    protected override Rect CloseCross => new(430, 3, 16, 16);

    protected override void OnOpen()
    {
        list.Place = 0;
        Refresh();
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        float k = Ui.Scale;
        // Ten units are kept free, so with the top at 8 the bottom edge stays at least 2 units
        // inside the screen however large the zoom is.
        float scale = k * MathF.Min(zoom, MathF.Min((Screen.Height / k - 10) / HEIGHT, (Screen.Width / k - 10) / WIDTH));
        return new(MathF.Max(0, Screen.Width - WIDTH * scale - 230 * k - 24 * Ui.ScreenDp), 8 * k, WIDTH, HEIGHT, scale);
    }

    protected override void Draw()
    {
        if (!Guilds.IsMember)
        {
            Close();
            return;
        }
        if (Clock.Game - askedAt > ASK_EVERY)
            Refresh();
        UpdateRows();

        Flat.Box(Area, new(0.02f, 0.03f, 0.06f, 0.85f), gold, 0.8f);
        Gui.Fill(new(1, 1, WIDTH - 2, TITLE - 1), Color.Black.WithAlpha(0.35f));
        Classic.Label(new(8, 2, 436, 18), $"Información de miembros  ({online}/{rows.Count} en línea)", Style(new(1, 0.85f, 0.45f), TextAlign.MiddleCentre) with { Bold = true });
        DrawRefresh(new(6, 3, 52, 16));
        float x = 8;
        foreach (var (name, width) in columns)
        {
            Classic.Label(new(x, 23, width - 2, 15), name, Style(new(0.95f, 0.8f, 0.4f)) with { Bold = true, Size = 8 });
            x += width;
        }
        DrawList();
    }

    void DrawRefresh(Rect area)
    {
        Gui.Fill(area, new(0.1f, 0.14f, 0.22f, 0.85f));
        Classic.Label(area, "Actualizar", Style(light, TextAlign.MiddleCentre));
        if (Ui.Clicked(area))
            Refresh();
    }

    void Refresh()
    {
        // The time is that of the question, not of the answer. If no answer comes, the next one
        // goes out after ASK_EVERY instead of at the next draw.
        askedAt = Clock.Game;
        Guilds.RequestGinfo(force: true);
    }

    void DrawList()
    {
        float height = ROW * rows.Count;
        KeepStill(view);
        list.Begin(view, height);
        list.Drag();
        for (int i = 0; i < rows.Count; i++)
        {
            if (list.Shows(new(0, ROW * i, view.Width, ROW)))
                DrawRow(rows[i].Member, rows[i].Cells, ROW * i);
        }
        list.End();
        if (rows.Count == 0)
            Classic.Label(new(8, 42, 436, ROW), "Cargando...", Style(Color.White));
        // Fourteen rows fill 196 exactly and need no thumb. Leaving here also keeps the divisions
        // below from meeting a height of zero or a scroll range of zero.
        if (height <= view.Height)
            return;
        // The thumb's share of the view equals the view's share of the list: 20 rows are 280 high,
        // so it is 196 * 196 / 280 = 137.2 long and travels 58.8 while the list scrolls 84.
        float thumb = view.Height * view.Height / height;
        Gui.Fill(new(447, view.Y + (view.Height - thumb) * list.Place / (height - view.Height), 3, thumb), new(1, 0.8f, 0.35f, 0.7f));
    }

    static void DrawRow(in Guilds.Member member, string[] cells, float y)
    {
        const int ROLE = 1;
        var style = Style(member.IsOnline ? new(0.6f, 1, 0.6f) : new(0.8f, 0.8f, 0.8f));
        // Measured inside the list, whose view starts at 2, so the cells line up with the headers
        // at 8.
        float x = 6;
        for (int i = 0; i < cells.Length; i++)
        {
            bool isRank = i == ROLE && member.Role != Guilds.MEMBER;
            Classic.Label(new(x, y, columns[i].Width - 2, ROW), cells[i], isRank ? style with { TextColor = GuildWindow.RoleColor(member.Role) } : style);
            x += columns[i].Width;
        }
    }

    /// <summary>Those who play now come first, then the higher ranks.</summary>
    void UpdateRows()
    {
        if (rowsVersion == Guilds.MembersVersion)
            return;
        rowsVersion = Guilds.MembersVersion;
        rows.Clear();
        rows.AddRange(Guilds.Members
            .OrderBy(member => !member.IsOnline)
            .ThenBy(member => Rank(member.Role))
            .ThenBy(member => member.Name, StringComparer.OrdinalIgnoreCase)
            .Select(member => (member, Cells(member))));
        online = rows.Count(row => row.Member.IsOnline);
    }

    /// <summary>
    /// Turns role codes into a sort order; an unlisted code ranks with the plain members.
    /// </summary>
    static int Rank(byte role) => role switch { Guilds.MASTER => 0, Guilds.SECOND => 1, Guilds.GENERAL => 2, _ => 3 };

    static string[] Cells(Guilds.Member member)
    {
        // The map is known for some online members and missing for others. Without details the
        // numeric columns get dashes, so the row keeps its eight cells.
        string state = !member.IsOnline ? "Desconectado" : member.MapName is { } map ? "En línea - " + map : "En línea";
        if (member.Details is not { } known)
            return [member.Name, Guilds.RoleName(member.Role), "-", "-", "-", state, member.IsOnline ? "En línea" : "sin datos", "-"];
        return
        [
            member.Name, Guilds.RoleName(member.Role), ClassNames.Of(known.Class), $"{known.Level}", $"{known.Resets}", state,
            member.IsOnline ? "En línea" : Guilds.LastSeen(known.MinutesAway), $"{known.Kills}",
        ];
    }

    static GuiStyle Style(Color color, TextAlign align = TextAlign.MiddleLeft) => Ui.Text(9, color, align) with { Clip = true };
}

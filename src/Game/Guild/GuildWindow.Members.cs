/*
 * Draws the member page: a scrolling list in which one member can be marked, and below it the
 * buttons that act on him if the player is the master. The list is copied from Guilds.Members when
 * MembersVersion changes, with the role name and shortened state ready for drawing. The marked
 * member and the one awaiting a role are kept as names and looked up again by MemberCalled, so
 * they survive a rebuild of the rows. Role changes and expulsions go out as requests through
 * Guilds; the rows change when a new list arrives.
 */
using Orvane.Engine;

namespace Orvane;

// The page with the members: the master gives roles and sends away.
partial class GuildWindow
{
    const float ROW = 15;

    /// <summary>What the list shows of a member.</summary>
    readonly record struct Row(Guilds.Member Member, string Role, string State);

    static readonly Rect view = new(18, 92, 154, 262);
    static readonly Color present = new(0.55f, 1, 0.55f), away = new(0.7f, 0.7f, 0.7f);

    readonly List<Row> rows = [];
    readonly Scroller list = new();
    int rowsVersion = -1, online;
    string master = "?";

    // Names: the one that is marked, and the one who gets a role.
    string? chosen, roleFor;

    void UpdateRows()
    {
        // The page with the guild's data calls this too, because online and master are worked out
        // here. Starting at -1 makes the first call build the rows.
        if (rowsVersion == Guilds.MembersVersion)
            return;
        rowsVersion = Guilds.MembersVersion;
        rows.Clear();
        (online, master) = (0, "?");
        foreach (var member in Guilds.Members)
        {
            // The text is cut to 52 because its label is 54 wide. Measuring happens once per
            // rebuild, not at each draw.
            rows.Add(new(member, Guilds.RoleName(member.Role), Fit(StateOf(member), 52, Small(Color.White))));
            online += member.IsOnline ? 1 : 0;
            // The first master found counts; without one the "?" stays.
            if (member.Role == Guilds.MASTER && master == "?")
                master = member.Name;
        }
    }

    static string StateOf(in Guilds.Member member)
    {
        if (member.IsOnline)
            return member.MapName ?? "En línea";
        return member.Details is { } details ? Guilds.LastSeen(details.MinutesAway) : "desconectado";
    }

    /// <summary>What is too long ends in dots.</summary>
    static string Fit(string text, float width, in GuiStyle style)
    {
        if (style.WidthOf(text) <= width)
            return text;
        // Tries the longest cut first and stops at two letters; if even that is too wide, the
        // whole text comes back and the label clips it. Trailing spaces go before the dots: "Lost
        // Tower" cut to five characters becomes "Lost...", not "Lost ...".
        for (int length = text.Length - 1; length >= 2; length--)
        {
            string cut = text[..length].TrimEnd() + "...";
            if (style.WidthOf(cut) <= width)
                return cut;
        }
        return text;
    }

    void DrawMembers()
    {
        UpdateRows();
        if (SmallButton(new(13, 54, 78, 17), "Información", HudWindows.Now.GuildMembers.IsOpen))
            HudWindows.Now.GuildMembers.Toggle();
        if (SmallButton(new(95, 54, 82, 17), "Baúl de guild", Guilds.VaultMode))
            Guilds.OpenVault();
        Gui.Label(new(24, 76, 60, 14), "Nombre", Header);
        Gui.Label(new(81, 76, 40, 14), "Cargo", Header);
        Gui.Label(new(118, 76, 60, 14), "Estado", Header);
        DrawList();

        // The master's three buttons take the same strip as "Actualizar", so one or the other is
        // drawn. He can still refresh from the guild page.
        if (Guilds.MyRole == Guilds.MASTER)
            DrawMastersButtons();
        else if (ItemWindows.Button(new(55, 393, 80, 22), "Actualizar"))
            Guilds.RequestList();
        // Drawn last so that the box lies over the list and the buttons.
        if (roleFor is not null)
            DrawRoles(roleFor);
    }

    void DrawList()
    {
        Gui.Fill(view, Color.Black.WithAlpha(0.35f));
        KeepStill(view);
        float height = ROW * rows.Count;
        list.Begin(view, height);
        list.Drag();
        string? tapped = null;
        for (int i = 0; i < rows.Count; i++)
        {
            var area = new Rect(0, ROW * i, view.Width, ROW);
            // Rows out of view skip the drawing but not the tap test below.
            if (list.Shows(area))
                DrawRow(rows[i], area);
            Gui.BeginScope(rows[i].Member.Name);
            if (list.IsTapped(area))
                tapped = rows[i].Member.Name;
            Gui.EndScope();
        }
        // Applied after the loop, so the marking doesn't change halfway through drawing. A second
        // tap on the marked member clears the mark.
        if (tapped is not null)
            chosen = tapped == chosen ? null : tapped;
        else if (list.IsTapped(new(0, height, view.Width, view.Height)))
            chosen = null;
        list.End();
        // Seventeen rows take 255 of the 262 and fit; the eighteenth brings the bar.
        if (height > view.Height)
        {
            float thumb = 4454 / height * ROW;
            Gui.Fill(new(169, view.Y + (view.Height - thumb) * list.Place / (height - view.Height), 3, thumb), new(1, 0.8f, 0.35f, 0.7f));
        }
    }

    void DrawRow(in Row row, Rect area)
    {
        var (name, role, isOnline, _) = row.Member;
        if (name == chosen)
            Gui.Fill(area, new(0.9f, 0.7f, 0.2f, 0.35f));
        var style = Small(isOnline ? present : away);
        Gui.Label(new(3, area.Y, 60, ROW), name, style);
        Gui.Label(new(63, area.Y, 37, ROW), row.Role, style with { TextColor = RoleColor(role) });
        Gui.Label(new(100, area.Y, 54, ROW), row.State, style);
    }

    /// <summary>The master stands out, and so do his officers.</summary>
    internal static Color RoleColor(byte role) => role switch
    {
        Guilds.MEMBER => Color.White,
        Guilds.MASTER => new(1, 0.8f, 0.3f),
        _ => new(0.6f, 0.85f, 1),
    };

    /// <summary>Nothing can be done to a master, nor to oneself.</summary>
    void DrawMastersButtons()
    {
        // With nobody marked, or when the marked one has left the list, this is a default Member
        // whose Name is null, and isTarget becomes false.
        var target = MemberCalled(chosen);
        bool isTarget = target.Name is not null && target.Role != Guilds.MASTER && target.Name != Hero.Name;
        if (ItemWindows.Button(new(12, 393, 54, 22), "Cargo", isTarget))
            roleFor = target.Name;
        // The "or" belongs to the pattern, so isTarget is required for both ranks.
        if (ItemWindows.Button(new(68, 393, 54, 22), "Quitar", isTarget && target.Role is Guilds.SECOND or Guilds.GENERAL))
            ConfirmDemotion(target);
        if (ItemWindows.Button(new(124, 393, 54, 22), "Echar", isTarget))
            ConfirmExpulsion(target.Name!);
    }

    // Apart, because what a question remembers costs memory in each event.
    void ConfirmDemotion(Guilds.Member member) =>
        Confirm($"¿Quitar el cargo a {member.Name}?", () => Guilds.AssignRole(member.Name, Guilds.MEMBER, member.Role));

    void ConfirmExpulsion(string name) => Confirm($"¿Expulsar a {name} del guild?", () => Guilds.Expel(name));

    /// <summary>Without a name when there is nobody of that name.</summary>
    Guilds.Member MemberCalled(string? name)
    {
        foreach (var row in rows)
        {
            if (row.Member.Name == name)
                return row.Member;
        }
        return default;
    }

    void DrawRoles(string name)
    {
        // Both panes last until the method returns and then end in reverse order, the box before
        // the one around it.
        using var rest = Pane.Begin("around", Area);
        var box = new Rect(13, 180, WIDTH - 26, 66);
        using var pane = Pane.Begin("roles", box);
        if (Classic.IsOn)
            Classic.Table(box, 0.95f);
        else
            Flat.Box(box, Flat.Panel.WithAlpha(1), Flat.Gold, 1);
        Gui.Label(new(box.X, box.Y + 4, box.Width, 26), $"Cargo para {name}", Ui.Text(9, Color.White, TextAlign.MiddleCentre));
        if (ItemWindows.Button(new(18, box.Y + 34, 50, 22), "Segundo"))
            Assign(name, Guilds.SECOND);
        if (ItemWindows.Button(new(70, box.Y + 34, 50, 22), "General"))
            Assign(name, Guilds.GENERAL);
        if (ItemWindows.Button(new(122, box.Y + 34, 50, 22), "Cancelar"))
            roleFor = null;
    }

    void Assign(string name, byte role)
    {
        // The box closes at once, without waiting for the server. The outcome is reported by
        // Guilds.OnRoleAssignResult, which asks for the list again.
        roleFor = null;
        Guilds.AssignRole(name, role, MemberCalled(name).Role);
    }

    static GuiStyle Small(Color color) => Ui.Text(8, color, TextAlign.MiddleLeft) with { Clip = true };

    /// <summary>
    /// The compiler fills in the caller's line, and passing it on gives Ui.Clicked a different
    /// number for each place that calls this helper.
    /// </summary>
    static bool SmallButton(Rect area, string text, bool isOn, [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
    {
        Flat.Box(area, new(0.1f, 0.14f, 0.22f, isOn ? 0.95f : 0.8f), new(0.95f, 0.78f, 0.25f), 0.7f);
        Gui.Label(area, text, Ui.Text(9, isOn ? Color.White : new(0.95f, 0.85f, 0.5f), TextAlign.MiddleCentre, bold: true));
        return Ui.Clicked(area, line: line);
    }
}

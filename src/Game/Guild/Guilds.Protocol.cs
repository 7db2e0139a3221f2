/*
 * Reads the server's guild packets into the shared state that the guild windows draw from. The
 * handlers check the length first, and the loops stop at the announced count or at the last whole
 * entry, whichever comes first. The plain list rebuilds the members, and the detailed answer is
 * merged into them; both raise MembersVersion, which tells the windows to rebuild their rows.
 * Answers that change the membership either clear the own guild or request a fresh list.
 */
using Orvane.Engine;

namespace Orvane;

// What the server tells about guilds.
partial class Guilds
{
    public static void OnJoinResponse(ReadOnlySpan<byte> packet)
    {
        const int JOINED = 1;
        if (packet.Length < 4)
            return;
        Status.Show(packet[3] switch
        {
            0 => "El jefe rechazó tu pedido.",
            JOINED => "¡Entraste al guild!",
            2 => "El guild está lleno.",
            3 => "El jugador se desconectó.",
            4 => "Ese jugador no es el jefe del guild.",
            5 => "Ya tienes guild.",
            6 => "El jefe o tú están ocupados.",
            7 => "Necesitas nivel 6 o más.",
            var other => $"Guild: respuesta {other}",
        });
        if (packet[3] == JOINED)
            RequestList();
    }

    /// <summary>The own guild. What was known in detail about its members stays known.</summary>
    public static void OnGuildList(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 24, ENTRY = 13;
        // This packet carries no details, so those already received are set aside by name before
        // the list is emptied and attached again below.
        var known = new Dictionary<string, Details>();
        foreach (var member in members)
        {
            if (member.Details is { } details)
                known[member.Name] = details;
        }
        members.Clear();
        // Raised before the length check, because even a packet that is too short has just emptied
        // the list.
        MembersVersion++;
        if (packet.Length < HEAD)
            return;

        (inGuild, TotalScore, Rival) = (packet[4] != 0, packet.I32LE(8), packet.CString(13, GUILD_NAME));
        listCameAt = Clock.Game;
        // With 50 bytes and a count of 3, entries at 24 and 37 are read; the next would end at 63
        // and is left out.
        for (int i = 0, at = HEAD; i < packet[5] && at + ENTRY <= packet.Length; i++, at += ENTRY)
        {
            string name = packet.CString(at, NAME);
            bool isOnline = (packet[at + 11] & 0x80) != 0;
            // The last known map no longer holds for someone who went offline, but his level and
            // the rest do.
            Details? details = !known.TryGetValue(name, out var old) ? null : isOnline ? old : old with { Map = NO_MAP };
            members.Add(new(name, packet[at + 12], isOnline, details));
        }
        if (inGuild)
            LearnMyRole();
        else
            (MyGuildId, MyRole) = (0, MEMBER);
        Log.Info($"[Guild] lista: en guild={inGuild}, {members.Count} miembro(s)");
    }

    /// <summary>The answer to "/ginfo".</summary>
    public static void OnMemberInfo(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 5, ENTRY = 30;
        if (packet.Length < HEAD)
            return;
        // The layout differs from the plain list: here the role is at 10 and the online flag is
        // bit 0 of byte 11, there they are at 12 and in bit 7.
        for (int i = 0, at = HEAD; i < packet[4] && at + ENTRY <= packet.Length; i++, at += ENTRY)
        {
            var details = new Details(packet[at + 12], packet.U16LE(at + 14), packet.U16LE(at + 16), packet.U16LE(at + 18),
                packet.U16LE(at + 20), packet.I32LE(at + 22));
            var member = new Member(packet.CString(at, NAME), packet[at + 10], (packet[at + 11] & 1) != 0, details);
            int place = members.FindIndex(one => one.Name == member.Name);
            // A known name is replaced where it stands and a new one appended; members missing
            // from this packet stay.
            if (place < 0)
                members.Add(member);
            else
                members[place] = member;
        }
        MembersVersion++;
        // Entries prove membership, but a count of zero does not end it.
        inGuild |= packet[4] != 0;
        LearnMyRole();
        Log.Info($"[Guild] info 0xEC: {packet[4]} miembro(s)");
    }

    static void LearnMyRole()
    {
        string name = Hero.Name;
        // If the hero's name is still empty or not in the list, the role known so far is kept.
        if (name.Length > 0 && members.FindIndex(member => member.Name == name) is >= 0 and var place)
            MyRole = members[place].Role;
    }

    public static void OnKickResponse(ReadOnlySpan<byte> packet)
    {
        const int LEFT = 1, DISSOLVED = 4, EXPELLED = 5;
        if (packet.Length < 4)
            return;
        Status.Show(packet[3] switch
        {
            0 => "Código de seguridad incorrecto.",
            LEFT => "Saliste del guild.",
            2 => "Solo el jefe puede hacer eso.",
            3 => "No se pudo.",
            DISSOLVED => "El guild fue disuelto.",
            EXPELLED => "Miembro expulsado.",
            var other => $"Guild: {other}",
        });
        // Leaving or dissolving ends the player's own membership; expelling someone else just
        // makes the list out of date.
        if (packet[3] is LEFT or DISSOLVED)
            ClearOwn();
        else if (packet[3] == EXPELLED)
            RequestList();
    }

    public static void OnCreationResult(ReadOnlySpan<byte> packet)
    {
        const byte NAME_TAKEN = 0xB3;
        if (packet.Length < 4)
            return;
        // Zero means failure. IsCreating stays true then, so the form remains open with its name
        // and mark for another try.
        if (packet[3] == 0)
        {
            Status.Show(packet.Length > 4 && packet[4] == NAME_TAKEN ? "Ese nombre de guild ya existe." : "No se pudo crear el guild.");
            return;
        }
        Status.Show($"¡Guild {newName} creado!");
        IsCreating = false;
        RequestList();
    }

    /// <summary>A player in view is in no guild any more.</summary>
    public static void OnMemberLeft(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        ushort id = PacketRouter.Id(packet, 3);
        playerGuild.Remove(id);
        // The server reports the hero's own departure in the same way as that of others.
        if (Hero.Id == id)
            ClearOwn();
    }

    /// <summary>Which guild players in view belong to.</summary>
    public static void OnAssign(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 5, ENTRY = 12;
        if (packet.Length < HEAD)
            return;
        for (int i = 0, at = HEAD; i < packet[4] && at + ENTRY <= packet.Length; i++, at += ENTRY)
        {
            uint guild = packet.U32LE(at);
            byte role = packet[at + 4];
            ushort player = PacketRouter.Id(packet, at + 7);
            // A later assignment for the same player replaces the earlier one.
            playerGuild[player] = (guild, role);
            if (Hero.Id == player)
                OnOwnGuild(guild, role);
            RequestInfo(guild);
        }
    }

    static void OnOwnGuild(uint guild, byte role)
    {
        // Has to be read before the next statement sets inGuild. Otherwise no assignment would
        // count as new, and the list would not be requested from here.
        bool isNew = !inGuild;
        (MyGuildId, MyRole, inGuild) = (guild, role, true);
        if (!isNew)
            return;
        // Only the list names the rival.
        if (HudWindows.Now.Guild.IsOpen)
            RequestList();
        else
            AskForList();
    }

    /// <summary>A guild's name and mark.</summary>
    public static void OnInfo(ReadOnlySpan<byte> packet)
    {
        // The mark starts at 25, so this length leaves 32 bytes for it.
        if (packet.Length < 57)
            return;
        uint id = packet.U32LE(4);
        byte[] mark = UnpackMark(packet.Slice(25, MARK_BYTES));
        // The old picture is destroyed while the dictionary still leads to it; the next statement
        // overwrites that entry. For a guild seen for the first time there is nothing to destroy.
        guilds.GetValueOrDefault(id)?.Picture.Destroy();
        var guild = guilds[id] = new(id, packet.CString(9, GUILD_NAME), packet.CString(17, GUILD_NAME), mark, MarkTexture(mark));
        Log.Info($"[Guild] info guild {id}: {guild.Name}");
    }

    public static void OnRoleAssignResult(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        // Byte 4 tells whether it worked and byte 3 what was done. The list is requested after a
        // failure too, so the rows match the server again.
        Status.Show((packet[4], packet[3]) switch
        {
            (1, 1) => "Cargo asignado.",
            (1, 2) => "Cargo cambiado.",
            (1, _) => "Cargo quitado.",
            _ => "No se pudo cambiar el cargo.",
        });
        RequestList();
    }

    public static void OnAllianceList(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 8, ENTRY = 41;
        // Cleared before the checks, so a refusal or a short packet leaves the alliance empty
        // instead of showing the previous one.
        ClearAlliance();
        if (packet.Length < HEAD || packet[5] == 0)
            return;
        for (int i = 0, at = HEAD; i < packet[4] && at + ENTRY <= packet.Length; i++, at += ENTRY)
            alliance.Add(new(packet.CString(at + 33, GUILD_NAME), packet[at], MarkTexture(UnpackMark(packet.Slice(at + 1, MARK_BYTES)))));
        Log.Info($"[Guild] alianza: {alliance.Count} guild(s)");
    }
}

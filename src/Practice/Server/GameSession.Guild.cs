/*
 * Answers the clients' guild messages, from founding and joining to alliances, hostility and the
 * shared vault. Joining runs through two sessions: AskToJoinGuild in the applicant's passes the
 * wish to the master's client, and AnswerGuildWish in the master's session adds the member.
 * Membership lives in the Guild and in the Guild and GuildRole of its characters, who may be
 * offline, so a session is looked up by name before anything is announced. GuildsOf tells others
 * about a membership or a role and must run after the change.
 */
namespace Orvane.Practice;

/// <summary>Guilds, their members and their vault.</summary>
partial class GameSession
{
    /// <summary>
    /// The level applies to joining and to founding alike. NAME_TAKEN goes into the second byte of
    /// CreateGuild's answer, behind the yes or no.
    /// </summary>
    const int LEAST_GUILD_LEVEL = 6, NAME_TAKEN = 0xB3;

    // Answers to the wish to join, and to leaving.
    const int REJECTED = 0, JOINED = 1, NOT_MASTER = 4, HAS_GUILD = 5, TOO_YOUNG = 7;
    /// <summary>
    /// Leave returns these for message 0x53. LEFT shares its number with JOINED, which belongs to
    /// message 0x51.
    /// </summary>
    const int LEFT = 1, MASTER_ONLY = 2, IMPOSSIBLE = 3, DISSOLVED = 4, EXPELLED = 5;

    /// <summary>
    /// The first reason that applies is sent: no master near, then a guild of one's own, then a
    /// level below 6. With no refusal the pattern has matched, so master can't be null, and the
    /// master's client receives the applicant's id to answer with.
    /// </summary>
    void AskToJoinGuild(Character hero, byte[] message)
    {
        var master = PlayerNear(hero, message.U16BE(3));
        int refusal = master?.Hero is not { Guild: not null, GuildRole: Guild.MASTER } ? NOT_MASTER : hero.Guild is not null ? HAS_GUILD : hero.Level < LEAST_GUILD_LEVEL ? TOO_YOUNG : 0;
        if (refusal != 0)
            Send(Packet.Short(4, 0x51).Byte(3, refusal));
        else
            master!.Send(Packet.Short(5, 0x50).Bytes16BE(3, id));
    }

    void AnswerGuildWish(Character hero, byte[] message)
    {
        // The applicant may have walked off or joined another guild since asking; then the answer
        // is dropped without a message.
        if (hero is not { Guild: { } guild, GuildRole: Guild.MASTER } || PlayerNear(hero, message.U16BE(4)) is not { Hero: { Guild: null } member } player)
            return;
        bool isAccepted = message.U8(3) != 0;
        if (isAccepted)
            guild.Add(member, Guild.MEMBER);
        player.Send(Packet.Short(4, 0x51).Byte(3, isAccepted ? JOINED : REJECTED));
        // Must follow guild.Add, because GuildsOf relies on the member's Guild being set. A
        // rejection changes nothing that others see.
        if (isAccepted)
            Tell(_ => GuildsOf([player]), toSelf: true);
    }

    /// <summary>Which guild each of these players belongs to.</summary>
    static Packet GuildsOf(GameSession[] players)
    {
        // Within an entry the guild's id is at 0, the role at 4 and the player's id at 7, so a
        // second entry has them at 17, 21 and 24. Each player must have a hero with a guild.
        const int ENTRY = 12;
        var list = Packet.Long(5 + ENTRY * players.Length, 0x65).Byte(4, players.Length);
        for (int i = 0; i < players.Length; i++)
        {
            var member = players[i].Hero!;
            list.Bytes32LE(5 + ENTRY * i, member.Guild!.Id).Byte(9 + ENTRY * i, member.GuildRole).Bytes16BE(12 + ENTRY * i, players[i].id);
        }
        return list;
    }

    /// <summary>
    /// A hero without a guild gets the bare head of 24 bytes, with zeros for the flag and the
    /// count. DeclareHostility also calls this, as the head carries the rival's name.
    /// </summary>
    void ListGuild(Character hero, byte[] message)
    {
        const int HEAD = 24, ENTRY = 13;
        var members = hero.Guild?.Members ?? [];
        var list = Packet.Long(HEAD + ENTRY * members.Count, 0x52).Byte(4, hero.Guild is null ? 0 : 1).Byte(5, members.Count).Bytes32LE(8, hero.Guild?.Score ?? 0).Text(13, hero.Guild?.Rival ?? "", 8);
        for (int i = 0; i < members.Count; i++)
        {
            int at = HEAD + ENTRY * i;
            list.Text(at, members[i].Name, 10).Byte(at + 11, server.FindPlayer(members[i].Name) is null ? 0 : 0x80).Byte(at + 12, members[i].GuildRole);
        }
        Send(list);
    }

    /// <summary>
    /// For absent members the last field is 95 plus the whole minutes of server.Now: at 600 seconds
    /// it is 105. Those present get 0.
    /// </summary>
    void ListGuildInformation(Character hero, string text)
    {
        const int ENTRY = 30;
        var members = hero.Guild?.Members ?? [];
        var list = Packet.Long(5 + ENTRY * members.Count, 0xEC).Byte(4, members.Count);
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            int at = 5 + ENTRY * i;
            bool isHere = server.FindPlayer(member.Name) is not null;
            list.Text(at, member.Name, 10).Byte(at + 10, member.GuildRole).Byte(at + 11, isHere ? 1 : 0).Byte(at + 12, member.Class)
                .Bytes16LE(at + 14, member.Level).Bytes16LE(at + 16, member.Resets).Bytes16LE(at + 18, member.Map)
                .Bytes32LE(at + 22, isHere ? 0 : 95 + (int)(server.Now / 60));
        }
        Send(list);
    }

    /// <summary>One's own name leaves the guild, a master's dissolves it; other names are sent away.</summary>
    void LeaveGuild(Character hero, byte[] message)
    {
        int result = hero.Guild is { } guild ? Leave(hero, guild, message.Text(3, 10)) : IMPOSSIBLE;
        Send(Packet.Short(4, 0x53).Byte(3, result));
    }

    /// <summary>
    /// Members may name only themselves, the master anybody in the guild. The result describes the
    /// case: a master naming himself gives DISSOLVED, a member naming himself LEFT, a master naming
    /// another EXPELLED.
    /// </summary>
    int Leave(Character hero, Guild guild, string name)
    {
        bool isMaster = hero.GuildRole == Guild.MASTER;
        if (name != hero.Name && !isMaster)
            return MASTER_ONLY;
        if (guild.Members.Find(member => member.Name == name) is not { } leaving)
            return IMPOSSIBLE;
        bool isEnd = leaving == hero && isMaster;
        // The copy keeps the loop valid while guild.Remove takes members out of the list it came
        // from.
        foreach (var member in isEnd ? guild.Members.ToArray() : [leaving])
        {
            guild.Remove(member);
            if (server.FindPlayer(member.Name) is { } player)
                server.Tell(member.Map, _ => Packet.Short(5, 0x5D).Bytes16BE(3, player.id));
        }
        // Off the server's list, the guild no longer blocks its name in CreateGuild or appears
        // among allies.
        if (isEnd)
            server.Guilds.Remove(guild);
        return isEnd ? DISSOLVED : leaving == hero ? LEFT : EXPELLED;
    }

    /// <summary>Whoever says yes to the guild master gets the form for a new guild.</summary>
    void AnswerGuildMaster(Character hero, byte[] message)
    {
        if (message.U8(3) == 1 && hero.Guild is null)
            Send(Packet.Short(3, 0x55));
    }

    void CreateGuild(Character hero, byte[] message)
    {
        string name = message.Text(4, 8);
        // Case is ignored, so "Wolves" blocks "WOLVES".
        bool isTaken = server.Guilds.Exists(guild => guild.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        // The mark is cut from bytes 12 to 43, so a message shorter than 44 can't found a guild.
        bool isMade = !isTaken && name.Length > 0 && hero.Guild is null && hero.Level >= LEAST_GUILD_LEVEL && message.Length >= 44;
        if (isMade)
        {
            var guild = server.Found(name, message[12..44]);
            guild.Add(hero, Guild.MASTER);
        }
        Send(Packet.Short(5, 0x56).Byte(3, isMade ? 1 : 0).Byte(4, isTaken ? NAME_TAKEN : 0));
        if (isMade)
            Tell(_ => GuildsOf([this]), toSelf: true);
    }

    /// <summary>
    /// Nothing is stored before CreateGuild runs, so there is nothing to undo.
    /// </summary>
    void CancelGuildCreation(Character hero, byte[] message) { }

    /// <summary>
    /// Looks up the id that GuildsOf sent; an unknown one gets no answer. The 32 bytes of the mark
    /// from 25 on fill the message to 57.
    /// </summary>
    void TellGuild(Character hero, byte[] message)
    {
        if (server.Guilds.Find(guild => guild.Id == message.U32LE(4)) is { } guild)
            Send(Packet.Short(57, 0x66).Bytes32LE(4, guild.Id).Text(9, guild.Name, 8).Text(17, guild.Alliance, 8).Block(25, guild.Mark));
    }

    void AssignGuildRole(Character hero, byte[] message)
    {
        const int REMOVE = 3;
        // Removing a role makes a plain member, whatever the role byte says.
        int mode = message.U8(3), role = mode == REMOVE ? Guild.MEMBER : message.U8(4);
        // Only the master finds anybody here, and never himself, so a guild can't lose its master
        // this way. Absent members change too, but only present ones are announced.
        var member = hero.GuildRole == Guild.MASTER ? hero.Guild?.Members.Find(one => one.Name == message.Text(5, 10) && one != hero) : null;
        if (member is not null)
            member.GuildRole = role;
        Send(Packet.Short(5, 0xE1).Byte(3, mode).Byte(4, member is null ? 0 : 1));
        if (member is not null && server.FindPlayer(member.Name) is { } player)
            server.Tell(member.Map, _ => GuildsOf([player]));
    }

    void ListAlliance(Character hero, byte[] message)
    {
        const int HEAD = 8, ENTRY = 41;
        // Allies are the guilds that share one alliance name, the hero's own included. Without the
        // test of Length, all guilds outside any alliance would count as allies of each other.
        Guild[] allies = hero.Guild is { Alliance: { Length: > 0 } name } ? [.. server.Guilds.Where(guild => guild.Alliance == name)] : [];
        var list = Packet.Long(HEAD + ENTRY * allies.Length, 0xE9).Byte(4, allies.Length).Byte(5, allies.Length > 0 ? 1 : 0);
        for (int i = 0; i < allies.Length; i++)
            list.Byte(HEAD + ENTRY * i, allies[i].Members.Count).Block(HEAD + 1 + ENTRY * i, allies[i].Mark).Text(HEAD + 33 + ENTRY * i, allies[i].Name, 8);
        Send(list);
    }

    /// <summary>The other master's guild, when both are masters.</summary>
    Guild? OtherGuild(Character hero, byte[] message) => hero is { Guild: not null, GuildRole: Guild.MASTER }
        && PlayerNear(hero, message.U16BE(5))?.Hero is { Guild: { } guild, GuildRole: Guild.MASTER } && guild != hero.Guild ? guild : null;

    void AskForAlliance(Character hero, byte[] message)
    {
        if (OtherGuild(hero, message) is not { } other)
        {
            SayAsServer("Solo los líderes de dos guilds pueden aliarse.");
            return;
        }
        // An alliance takes the name of the first guild asked. If "Wolves" has none, both guilds
        // now carry "Wolves", and a third that asks either of them gets the same name.
        other.Alliance = other.Alliance.Length > 0 ? other.Alliance : other.Name;
        hero.Guild!.Alliance = other.Alliance;
        SayAsServer($"Tu guild entró en la alianza {other.Alliance}.");
        ListAlliance(hero, message);
    }

    /// <summary>1 begins it, 2 ends it.</summary>
    void DeclareHostility(Character hero, byte[] message)
    {
        const int BEGIN = 1;
        if (OtherGuild(hero, message) is not { } other)
        {
            SayAsServer("Solo los líderes de dos guilds pueden enfrentarse.");
            return;
        }
        // Any other number ends it. Both guilds are written together, so each names the other or
        // neither has a rival.
        bool begins = message.U8(4) == BEGIN;
        (hero.Guild!.Rival, other.Rival) = begins ? (other.Name, hero.Guild.Name) : ("", "");
        SayAsServer(begins ? $"Tu guild se enfrenta a {other.Name}." : $"Terminó la hostilidad con {other.Name}.");
        ListGuild(hero, message);
    }

    /// <summary>Every member may look into the guild's vault, the officers also move things.</summary>
    void OpenGuildVault(Character hero, string text)
    {
        if (hero.Guild is not { } guild)
        {
            SayAsServer("No perteneces a ninguna guild.");
            return;
        }
        if (window != NONE || trade is not null)
        {
            SayAsServer("Cierra las ventanas abiertas antes de abrir el baúl de guild.");
            return;
        }
        // The guild's vault uses the same window as the hero's own. Shelf tells them apart by
        // comparing vault with hero.Guild's.
        Open(hero, VAULT, guild.Vault);
        SayAsServer(MayMoveInGuildVault(hero) ? "Baúl de guild abierto" : "Baúl de guild (solo lectura)");
    }

    /// <summary>
    /// Shelf asks this again at each move, so a changed role counts even while the vault is open.
    /// </summary>
    static bool MayMoveInGuildVault(Character hero) => hero.GuildRole is Guild.MASTER or Guild.SECOND or Guild.GENERAL;
}

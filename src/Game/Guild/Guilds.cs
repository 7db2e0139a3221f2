using Orvane.Engine;

namespace Orvane;

/// <summary>The player's guild, its members and allies, and the guilds of players in view.</summary>
static partial class Guilds
{
    /// <summary>What a member may do, as the server counts it. Everything else is an ordinary member.</summary>
    public const byte MEMBER = 0, GENERAL = 0x20, SECOND = 0x40, MASTER = 0x80;

    /// <summary>A map that the server does not know.</summary>
    public const int NO_MAP = 0xFFFF;

    /// <summary>What the server tells only when it is asked for it.</summary>
    public readonly record struct Details(int Class, int Level, int Resets, int Map, int Kills, int MinutesAway);

    public readonly record struct Member(string Name, byte Role, bool IsOnline, Details? Details)
    {
        /// <summary>Where somebody is who plays now; null when that is not known.</summary>
        public string? MapName => IsOnline && Details is { Map: not NO_MAP and var map } ? MapNames.Of(map) : null;
    }

    /// <summary>A guild of the own alliance.</summary>
    public readonly record struct Ally(string Name, int Members, Texture Mark);

    static readonly List<Member> members = [];
    static readonly List<Ally> alliance = [];
    static bool inGuild;
    static double infoAskedAt = double.NegativeInfinity, allianceAskedAt = double.NegativeInfinity;

    public static uint MyGuildId { get; private set; }
    public static byte MyRole { get; private set; }
    public static int TotalScore { get; private set; }

    public static IReadOnlyList<Member> Members => members;
    public static IReadOnlyList<Ally> Alliance => alliance;

    /// <summary>Grows with every change of the members: lists made from them are old then.</summary>
    public static int MembersVersion { get; private set; }

    /// <summary>The hero belongs to a guild, as far as anything told so.</summary>
    public static bool IsMember => inGuild || members.Count > 0;

    public static GuildInfo? MyGuild => guilds.GetValueOrDefault(MyGuildId);


    public static string RoleName(byte role) => role switch { GENERAL => "General", SECOND => "Segundo", MASTER => "Líder", _ => "Miembro" };

    public static string LastSeen(int minutes) => minutes switch
    {
        < 0 => "sin datos",
        < 60 => $"hace {minutes} min",
        < 24 * 60 => $"hace {minutes / 60} h",
        _ => $"hace {minutes / (24 * 60)} d",
    };

    /// <summary>Forgets the own guild, and what its windows have begun.</summary>
    public static void ResetOwn()
    {
        ForgetHero();
        HudWindows.Now.Guild.Forget();
        HudWindows.Now.GuildMembers.IsOpen = false;
    }

    static void ForgetHero()
    {
        ClearOwn();
        ClearAlliance();
        ForgetWar();
        TotalScore = 0;
        infoAskedAt = allianceAskedAt = double.NegativeInfinity;
        CloseQuestions();
        IsCreating = false;
        ForgetVault();
    }

    public static void Reset()
    {
        ForgetHero();
        guilds.Clear();
        ClearScope();
    }

    /// <summary>The hero is in no guild any more.</summary>
    static void ClearOwn()
    {
        (inGuild, MyGuildId, MyRole) = (false, 0, MEMBER);
        members.Clear();
        MembersVersion++;
        if (Hero.Id is { } id)
            playerGuild.Remove(id);
    }

    static void ClearAlliance()
    {
        foreach (var ally in alliance)
            ally.Mark.Destroy();
        alliance.Clear();
    }
}

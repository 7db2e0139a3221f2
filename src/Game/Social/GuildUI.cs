namespace Orvane;

/// <summary>The player's guild, its members and allies, and the guilds of players in view.</summary>
static partial class GuildUI
{
    static void ForgetHero() => ResetOwn();

    public static void Reset() { }
}

namespace Orvane;

/// <summary>The player's guild, its members and allies, and the guilds of players in view.</summary>
static partial class GuildUI
{
    /// <summary>Asks a master to take the hero into his guild.</summary>
    public static void RequestJoin(GameEntity master) { }
    static void ForgetHero() => ResetOwn();

    public static void Reset() { }
}

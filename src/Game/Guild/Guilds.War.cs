using Orvane.Engine;

namespace Orvane;

// Nobody tells when a war begins or ends: only the guild's list names the rival.
partial class Guilds
{
    /// <summary>After so many seconds the list is asked for again while it matters.</summary>
    const double OLD = 15;

    static double listAskedAt = double.NegativeInfinity, listCameAt = double.NegativeInfinity;

    /// <summary>The guild at war with the own one; empty for none.</summary>
    public static string Rival { get; private set; } = "";

    /// <summary>The player belongs to the guild that fights the own one, as far as both are known.</summary>
    public static bool IsAtWarWith(int playerId) => inGuild && Rival.Length > 0 && TryGetGuildOf(playerId, out var info, out _) && info.Name == Rival;

    /// <summary>The war was still on just now. Asked for in time, the answer holds up no fight.</summary>
    public static bool IsWarCertain()
    {
        const double TOO_OLD = 30;
        double age = Clock.Game - listCameAt;
        if (age > OLD)
            RefreshList();
        return age <= TOO_OLD;
    }

    /// <summary>Another player strikes at the hero: their guilds may be at war since the list came.</summary>
    public static void OnAttackBy(ushort player)
    {
        if (inGuild && playerGuild.TryGetValue(player, out var other) && other.Guild != MyGuildId && !IsAtWarWith(player))
            RefreshList();
    }

    /// <summary>Another player strikes where the hero stands. Perhaps only at monsters, as whoever hunts beside him does all the time.</summary>
    public static void OnAttackNear(ushort player)
    {
        if (Clock.Game - listCameAt > OLD)
            OnAttackBy(player);
    }

    static void RefreshList()
    {
        const double PATIENCE = 5;
        if (Clock.Game - listAskedAt > PATIENCE)
            AskForList();
    }

    static void ForgetWar()
    {
        Rival = "";
        listAskedAt = listCameAt = double.NegativeInfinity;
    }
}

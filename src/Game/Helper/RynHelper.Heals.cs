/*
 * Heals the hero and the party, and strengthens party members in reach. AutoHeal puts the hero
 * first and turns to the others when the hero is above the threshold, with one heal in 1.2 s. For
 * strengthening, KeepBuffs has QueuePartyBuffs fill a queue from time to time, and CastPartyBuff
 * takes one entry from it per call. Heals and party skills both go out through CastOn, which also
 * reports them to NoteSent.
 */
using Orvane.Engine;

namespace Orvane;

// Healing, and strengthening the party.
partial class RynHelper
{
    const int HEAL = 26, HEAL_MASTER = 413, REACH = 6, MOST_QUEUED = 24;

    static readonly Queue<(int Skill, ushort Target)> partyBuffs = new();
    static double healedAt, partyBuffAt;

    static void AutoHeal(PlayerController hero)
    {
        if (!Cfg.AutoHeal || Clock.Game - healedAt < 1.2)
            return;
        int skill = CanCast(HEAL) ? HEAL : CanCast(HEAL_MASTER) ? HEAL_MASTER : 0;
        if (skill == 0)
            return;
        // MaxHp is still 0 before the hero's values are known, and a percentage would mean nothing
        // then.
        if (Hero.Id is { } own && Hero.MaxHp > 0 && HpPercent <= Percent(Cfg.HealThreshold))
        {
            CastOn(skill, own, "curar (yo)");
            healedAt = Clock.Game;
        }
        else if (Cfg.AutoHealParty && Party.Members.Count > 1)
        {
            HealParty(hero, skill);
        }
    }

    static void HealParty(PlayerController hero, int skill)
    {
        foreach (var member in Party.Members)
        {
            // Health comes in tenths, so it moves in steps of 10 %: with a threshold of 45, a
            // member at 4 tenths is healed and one at 5 is not. The first match in the party's
            // order gets the heal, not the weakest.
            if (member.HpTenths * 10 > Percent(Cfg.HealPartyThreshold) || FindMember(hero, member) is not { } friend)
                continue;
            CastOn(skill, (ushort)friend.ServerId, $"curar a {member.Name} ({member.HpTenths * 10}%)");
            healedAt = Clock.Game;
            return;
        }
    }

    /// <summary>Every party skill for everybody near; they are cast one after the other.</summary>
    static void QueuePartyBuffs(PlayerController hero)
    {
        if (!Cfg.SupportParty || Party.Members.Count < 2)
            return;
        foreach (int skill in Cfg.Buffs)
        {
            if (skill <= 0 || !Knows(skill) || SkillIds.Root(skill) is not (16 or 27 or 28))
                continue;
            foreach (var member in Party.Members)
            {
                // Once 24 entries wait, the rest of the round is dropped. Entries left from an
                // earlier round stay in front.
                if (partyBuffs.Count < MOST_QUEUED && FindMember(hero, member) is { } friend)
                    partyBuffs.Enqueue((skill, (ushort)friend.ServerId));
            }
        }
    }

    static void CastPartyBuff(PlayerController hero)
    {
        if (partyBuffs.Count == 0 || Clock.Game - partyBuffAt < 0.7)
            return;
        // Taken out before the checks, so an entry whose target has died or walked off is lost,
        // not retried. partyBuffAt then stays as it was, and the next call may try the next entry
        // at once.
        var (skill, target) = partyBuffs.Dequeue();
        if (!CanCast(skill) || Figures.Find(target) is not { IsDead: false } friend || Distance(hero, friend) > REACH)
            return;
        CastOn(skill, target, "buff de grupo");
        partyBuffAt = Clock.Game;
    }

    /// <summary>Another member of the party who is alive and near.</summary>
    static GameEntity? FindMember(PlayerController hero, Party.Member member) =>
        Figures.FindPlayer(member.Name) is { IsHero: false, IsDead: false } friend && Distance(hero, friend) <= REACH ? friend : null;

    static void CastOn(int skill, ushort target, string why)
    {
        if (NetworkManager.Instance is not { } network)
            return;
        network.Send(PlayerController.SkillOn(skill, target));
        NoteSent(skill, target);
        // The reason is the key of the limit. It holds the member's percentage, so a changed value
        // is written without waiting 5 s.
        LogRate(why, 5, $"[Helper] {why}: {RynGameData.SkillName(skill)} ({skill}) -> {target}");
    }

    static void ResetHeals()
    {
        partyBuffs.Clear();
        healedAt = partyBuffAt = 0;
    }
}

/*
 * Chooses the target and the skill for each step of the hunt. Hunt first calls
 * CheckTargetProgress, which may drop a target that loses no life, then PickTarget and, for a
 * normal fight, ChooseSkill. Between the steps OnMonsterAttack notes who strikes the hero.
 * Monsters are remembered by id and looked up again in Figures, so one that has disappeared is
 * simply not found. Those in setAside are passed over until their time is up.
 */
using Orvane.Engine;

namespace Orvane;

// Whom the helper attacks, and with what.
partial class RynHelper
{
    const double DEFENDS = 3, REMEMBERS_ATTACKERS = 8, NO_DAMAGE = 10, SET_ASIDE = 20;
    const int MOST_SET_ASIDE = 64, NEAR = 3;
    /// <summary>Ids begin with 0.</summary>
    const int NOBODY = -1;

    // By the server's id: when it attacked the hero last, and until when it is left alone.
    static readonly Dictionary<ushort, double> attackers = [], setAside = [];
    /// <summary>
    /// Shared by both clean-ups: ids are gathered while a dictionary is walked through, and Forget
    /// then removes them and leaves this list empty for the next use.
    /// </summary>
    static readonly List<ushort> gone = [];

    /// <summary>
    /// Wider than the ushort ids, so that NOBODY can't be taken for one of them.
    /// </summary>
    static int defendAgainst = NOBODY, watched = NOBODY;
    static double attackedAt, watchedSince, lifeChangedAt, progressCheckedAt, skill1At = LONG_AGO, skill2At = LONG_AGO;

    public static void OnMonsterAttack(ushort monster, ushort target)
    {
        if (!Running || !Hero.Is(target))
            return;
        attackers[monster] = Clock.Game;
        // The latest attacker replaces the one before, and each blow starts the time for defence
        // anew.
        if (Cfg.UseSelfDefense)
            (defendAgainst, attackedAt) = (monster, Clock.Game);
    }

    /// <summary>Urgent is whoever must be attacked at once.</summary>
    static (GameEntity? Target, bool IsUrgent) PickTarget(PlayerController hero)
    {
        ForgetOldAttackers();
        if (Cfg.UseSelfDefense && defendAgainst != NOBODY && Clock.Game - attackedAt < DEFENDS)
        {
            if (MayHunt(hero, (ushort)defendAgainst) is { } enemy)
                return (enemy, true);
            // Dead, too far, set aside or in a safe zone: the hero turns to the other choices
            // until he is struck again.
            defendAgainst = NOBODY;
        }
        if (Cfg.LongRangeCounterAttack && !hero.HasAttackTarget && FarthestAttacker(hero) is { } attacker)
            return (attacker, false);
        // Not urgent, so Attack takes this one up when the hero has no target and otherwise leaves
        // him with the one he has.
        return (NearestMonster(hero), false);
    }

    /// <summary>
    /// The range is measured from the hero here, but from the origin in NearestMonster. An attacker
    /// may therefore be followed beyond the hunting ground.
    /// </summary>
    static GameEntity? MayHunt(PlayerController hero, ushort id) =>
        Figures.Find(id) is { IsDead: false } figure && !IsSetAside(id) && !MapAttributes.IsSafeZone(figure.TileX, figure.TileY)
            && Distance(hero, figure) <= Math.Max(Cfg.HuntingRange, 1) ? figure : null;

    static GameEntity? FarthestAttacker(PlayerController hero)
    {
        GameEntity? found = null;
        foreach (var (id, _) in attackers)
        {
            if (MayHunt(hero, id) is { } figure && (found is null || Distance(hero, figure) > Distance(hero, found)))
                found = figure;
        }
        return found;
    }

    /// <summary>The nearest one to the hero within the hunting ground.</summary>
    static GameEntity? NearestMonster(PlayerController hero)
    {
        GameEntity? found = null;
        int range = Math.Max(Cfg.HuntingRange, 1), nearest = int.MaxValue;
        foreach (var figure in Figures.All)
        {
            // The origin limits the ground, the hero's own distance decides. Among equally near
            // ones the first stays.
            if (!IsLivingMonster(figure) || Distance(figure, origin.X, origin.Y) > range || Distance(hero, figure) is var distance && distance >= nearest)
                continue;
            if (!IsSetAside((ushort)figure.ServerId) && !MapAttributes.IsSafeZone(figure.TileX, figure.TileY))
                (found, nearest) = (figure, distance);
        }
        return found;
    }

    /// <summary>
    /// Those set aside or in a safe zone are counted too.
    /// </summary>
    static int CountMonsters(PlayerController hero, int radius)
    {
        int count = 0;
        foreach (var figure in Figures.All)
        {
            if (IsLivingMonster(figure) && Distance(hero, figure) <= radius)
                count++;
        }
        return count;
    }

    static bool IsLivingMonster(GameEntity figure) => figure.IsMonster && !figure.IsDead && figure.Alive();

    static bool IsSetAside(ushort id) => setAside.TryGetValue(id, out double until) && until > Clock.Game;

    static void ForgetOldAttackers()
    {
        foreach (var (id, since) in attackers)
        {
            // Who is silent for more than 8 s, dead or gone is dropped. This matters for the
            // skills as well, as IsDue may go by the number of attackers.
            if (Clock.Game - since > REMEMBERS_ATTACKERS || Figures.Find(id) is null or { IsDead: true })
                gone.Add(id);
        }
        Forget(attackers);
    }

    /// <summary>Removes those that were noted as gone.</summary>
    static void Forget(Dictionary<ushort, double> from)
    {
        foreach (ushort id in gone)
            from.Remove(id);
        gone.Clear();
    }

    /// <summary>A target that loses no life is left alone for a while. The time in which the server is late doesn't count.</summary>
    static void CheckTargetProgress(PlayerController hero)
    {
        if (!hero.HasAttackTarget)
        {
            watched = NOBODY;
            return;
        }
        ushort id = (ushort)hero.AttackTargetId;
        // A new target gets the full time: the count starts now, and no earlier loss of life is
        // carried over.
        if (id != watched)
        {
            (watched, watchedSince, lifeChangedAt, progressCheckedAt) = (id, Clock.Game, LONG_AGO, Clock.Game);
            return;
        }
        double passed = Clock.Game - progressCheckedAt;
        progressCheckedAt = Clock.Game;
        // During a pause both times move along with the clock. A target watched since 100 s, with
        // a pause of 5 s, is given up at about 115 s instead of 110 s.
        if (pausedSince >= 0)
        {
            watchedSince += passed;
            lifeChangedAt += passed;
            return;
        }
        if (Clock.Game - Math.Max(watchedSince, lifeChangedAt) < NO_DAMAGE)
            return;

        // Done before the hero stops, so that PickTarget, later in the same step, already passes
        // over this one.
        setAside[id] = Clock.Game + SET_ASIDE;
        LogRate("giveup", 3, $"[Helper] objetivo {id} descartado 20 s: sin cambio de vida en {NO_DAMAGE:F0} s (en vuelo {pending.Count})");
        hero.StopAttack();
        watched = NOBODY;
        if (setAside.Count <= MOST_SET_ASIDE)
            return;
        // Just those whose time is up are removed, so the dictionary can still hold more than 64.
        foreach (var (old, until) in setAside)
        {
            if (until <= Clock.Game)
                gone.Add(old);
        }
        Forget(setAside);
    }

    /// <summary>0 is the plain attack.</summary>
    static int ChooseSkill(PlayerController hero)
    {
        int near = CountMonsters(hero, NEAR);
        // The first skill goes before the second. When it is due, the second isn't asked, and its
        // time stays as it was.
        if (IsDue(Cfg.Skill1, near, ref skill1At))
            return Cfg.Skill1.Number;
        if (IsDue(Cfg.Skill2, near, ref skill2At))
            return Cfg.Skill2.Number;
        return Cfg.BasicSkill > 0 && CanCast(Cfg.BasicSkill) ? Cfg.BasicSkill : 0;
    }

    static bool IsDue(HelperSkill skill, int near, ref double usedAt)
    {
        if (skill.Number <= 0 || !CanCast(skill.Number))
            return false;
        double since = Clock.Game - usedAt;
        // A SubCondition of 0 needs more than 2, that is at least 3 monsters; 1 needs at least 4.
        bool areMany = (skill.CountsAttackers ? attackers.Count : near) > skill.SubCondition + 2;
        // Timer and condition are alternatives: one of them is enough. With neither, the skill is
        // due once a second, and a delay below 1 counts as 1.
        bool isDue = skill.OnTimer && since >= Math.Max(skill.Delay, 1)
            || skill.OnCondition && areMany && since >= 1
            || !skill.OnTimer && !skill.OnCondition && since >= 1;
        // Noted when the skill is chosen, not when the server has answered.
        if (isDue)
            usedAt = Clock.Game;
        return isDue;
    }

    static void ForgetTargets()
    {
        attackers.Clear();
        setAside.Clear();
        defendAgainst = NOBODY;
    }

    static void ResetTargets()
    {
        ForgetTargets();
        // Lets the timers of both skills start afresh, which ForgetTargets alone doesn't do.
        skill1At = skill2At = LONG_AGO;
        watched = NOBODY;
    }
}

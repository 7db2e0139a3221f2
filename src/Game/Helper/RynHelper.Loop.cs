using Orvane.Engine;

namespace Orvane;

// What the helper does in each step, the most urgent first.
partial class RynHelper
{
    const double STEP = 0.2;
    const int DRAIN_LIFE = 214, DRAIN_LIFE_MASTER = 458;

    static double nextStep, awaySince = -1;

    public static void Step()
    {
        EndSilentOfflevel();
        if (!Running || Hero.Figure is not { } hero)
            return;
        if (NetworkManager.Instance is not { IsConnected: true })
        {
            // Nothing can be done until the line is back.
            hero.StopAttack();
            hero.ClearPickup();
            return;
        }
        ActivatePet(hero);
        if (originMap != MapAttributes.CurrentMap)
            (origin, originMap) = ((hero.TileX, hero.TileY), MapAttributes.CurrentMap);
        if (hero.IsDead)
            Stop("RYN Helper detenido: personaje muerto.", notifyServer: true);
        else if (MapAttributes.IsSafeZone(hero.TileX, hero.TileY) && !hero.HasAttackTarget && !hero.IsWalkingPath)
            Stop("RYN Helper detenido: zona segura.", notifyServer: true);
        else if (Clock.Game >= nextStep)
            Hunt(hero);
    }

    static void Hunt(PlayerController hero)
    {
        nextStep = Clock.Game + STEP;
        DrinkPotions();
        AutoHeal(hero);
        CastPartyBuff(hero);
        RepairEquipment();
        KeepBuffs(hero);
        LogSummary();
        CheckTargetProgress(hero);
        if (hero.StickHeld)
        {
            // The player leads, and fights with what he has chosen.
            hero.HelperSkill = -1;
            return;
        }

        var (target, isUrgent) = PickTarget(hero);
        if (DrainLife(hero, target, isUrgent))
            return;
        // Right after a blow he can't bend down yet. He waits for it, or among many monsters he would never pick up anything.
        bool mayLoot = (!Cfg.AttackPriority || target is null) && !hero.HasAttackTarget;
        if (mayLoot && (hero.IsActing ? NearestThing(hero) is not null : CollectLoot(hero)) || hero.HasPickTarget)
            return;
        if (target is not null)
            Fight(hero, target, ChooseSkill(hero), isUrgent);
        else
            ReturnToOrigin(hero);
    }

    static bool DrainLife(PlayerController hero, GameEntity? target, bool isUrgent)
    {
        if (!Cfg.DrainLife || target is null || hero.HasPickTarget || Hero.MaxHp < 1 || HpPercent > Percent(Cfg.HealThreshold))
            return false;
        int skill = CanCast(DRAIN_LIFE) ? DRAIN_LIFE : CanCast(DRAIN_LIFE_MASTER) ? DRAIN_LIFE_MASTER : 0;
        if (skill == 0)
            return false;
        Attack(hero, target, skill, isUrgent);
        return true;
    }

    static void Fight(PlayerController hero, GameEntity target, int skill, bool isUrgent)
    {
        LogDecision(target, skill);
        Attack(hero, target, skill, isUrgent);
    }

    static void Attack(PlayerController hero, GameEntity target, int skill, bool isUrgent)
    {
        awaySince = -1;
        hero.HelperSkill = skill;
        if (!hero.HasAttackTarget)
            hero.Attack(target);
        else if (isUrgent)
            hero.SwitchAttack(target);
    }

    static void ReturnToOrigin(PlayerController hero)
    {
        int distance = Distance(hero, origin.X, origin.Y);
        if (distance < 2 || !Cfg.ReturnToOriginalPosition || hero.IsWalkingPath)
            return;
        if (awaySince < 0)
            awaySince = Clock.Game;
        if (Clock.Game - awaySince < Math.Max(Cfg.MaxSecondsAway, 1) && distance <= Math.Max(Cfg.HuntingRange, 1))
            return;
        hero.WalkTo(origin.X, origin.Y);
        awaySince = -1;
    }

    /// <summary>In tiles, the longer of the two ways.</summary>
    static int Distance(GameEntity from, int x, int y) => Math.Max(Math.Abs(from.TileX - x), Math.Abs(from.TileY - y));
    static int Distance(GameEntity from, GameEntity to) => Distance(from, to.TileX, to.TileY);

    /// <summary>A threshold as it is used.</summary>
    static int Percent(int threshold) => Math.Clamp(threshold, 10, 90);

    /// <summary>The server passes over a cast without mana and says nothing: it would only hold back the next blows.</summary>
    static bool CanCast(int skill) => Knows(skill) && Hero.Mp >= RynGameData.SkillMana(skill);

    static bool Knows(int skill)
    {
        foreach (var learned in Hero.Skills)
        {
            if (learned.Number == skill)
                return true;
        }
        return false;
    }

    static void ResetLoop() => (nextStep, awaySince) = (0, -1);
}

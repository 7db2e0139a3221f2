using Orvane.Engine;

namespace Orvane;

/// <summary>Knows whom the player means, and what a tap on somebody is for.</summary>
sealed class Target : Component
{
    public static Target? Instance { get => field.Alive() ? field : null; private set; }

    public GameEntity? CurrentTarget { get => field.Alive() ? field : null; set; }

    /// <summary>Whom the keys of blessings mean: the player who was chosen last, until a click on the ground. Null for the hero.</summary>
    public GameEntity? Friend => isFriendMeant && CurrentTarget is { IsPlayer: true, IsDead: false } friend && !IsFoe(friend) ? friend : null;

    bool isFriendMeant;

    public void ClearTarget() => CurrentTarget = null;

    public void LetGoOfFriend() => isFriendMeant = false;

    /// <summary>Whom the hero may fight: monsters always, players in a duel, at war, where all fight, or when the player wants it.</summary>
    public static bool IsFoe(GameEntity figure) => IsFoeInPeace(figure) || figure is { IsPlayer: true, IsHero: false } && Guilds.IsAtWarWith(figure.ServerId);

    /// <summary>Whom a blow may hit now. One that only a war allows waits until it is certain that the war goes on.</summary>
    public static bool MayStrike(GameEntity figure) => IsFoeInPeace(figure) || IsFoe(figure) && Guilds.IsWarCertain();

    static bool IsFoeInPeace(GameEntity figure) => figure.IsMonster || figure is { IsPlayer: true, IsHero: false } && (IsPrey(figure) || Duels.IsOpponent(figure.ServerId));

    /// <summary>Who wants to fight players doesn't mean those of his party, unless nobody is spared there.</summary>
    static bool IsPrey(GameEntity player) => MobileHud.PlayersAttackable && (MapAttributes.InChaosCastle || !Party.Has(player));

    public void SetTarget(GameEntity? entity)
    {
        if (!entity.Alive() || Hero.Figure is not { } hero || entity.Owner == hero.Owner)
            return;
        CurrentTarget = entity;
        isFriendMeant = true;
        Log.Info($"[Target] Tocado: {entity.DisplayName} (id {entity.ServerId}, monstruo={entity.IsMonster}, npc={entity.IsNpc})");
        if (entity.IsNpc)
        {
            hero.Talk(entity);
        }
        else if (IsFoe(entity))
        {
            hero.BasicOnly = MobileHud.On && !MobileHud.ClickRight;
            hero.Attack(entity);
        }
        else
        {
            PlayerMenu.Player = entity;
        }
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        Owner.KeepAcrossScenes();
    }
}

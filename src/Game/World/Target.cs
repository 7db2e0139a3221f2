using Orvane.Engine;

namespace Orvane;

/// <summary>Knows whom the player means, and what a tap on somebody is for.</summary>
sealed class Target : Component
{
    public static Target? Instance { get => field.Alive() ? field : null; private set; }

    public GameEntity? CurrentTarget { get => field.Alive() ? field : null; set; }

    public void ClearTarget() => CurrentTarget = null;

    public void SetTarget(GameEntity? entity)
    {
        if (!entity.Alive() || PlayerController.LocalInstance is not { } hero || entity.Owner == hero.Owner)
            return;
        CurrentTarget = entity;
        Log.Info($"[Target] Tocado: {entity.DisplayName} (id {entity.ServerId}, monstruo={entity.IsMonster}, npc={entity.IsNpc})");
        if (entity.IsNpc)
        {
            hero.Talk(entity);
        }
        else if (entity.IsMonster || MobileHud.PlayersAttackable)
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

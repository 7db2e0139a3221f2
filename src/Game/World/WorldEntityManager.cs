using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Everybody whom the server announced, by object id. The hero is not among them.</summary>
sealed partial class WorldEntityManager : Component
{
    const float SKIN_BOOST = 1.35f;

    readonly Dictionary<ushort, NetEntity> entities = [];

    // Players who are shown as a monster.
    readonly HashSet<ushort> transformed = [];

    public static WorldEntityManager? Instance { get => field.Alive() ? field : null; private set; }

    public static WorldEntityManager GetOrCreate() => Instance ?? new SceneObject("[WorldEntityManager]").Add<WorldEntityManager>();

    /// <summary>All of them; add and remove nobody while walking over it.</summary>
    public Dictionary<ushort, NetEntity>.ValueCollection All => entities.Values;

    public NetEntity? Get(ushort id) => entities.TryGetValue(id, out var entity) && entity.Alive() ? entity : null;

    public bool IsTransformed(ushort id) => transformed.Contains(id);

    /// <summary>What a character wears; null for strangers and monsters.</summary>
    public RynAppearance? AppearanceOf(ushort id) => Get(id)?.Equipment?.Appearance;

    public void Teleport(ushort id, int x, int y) => Get(id)?.PlaceAt(x, y);
    public void Walk(ushort id, int targetX, int targetY, int direction) => Get(id)?.WalkTo(targetX, targetY, RynSpace.AngleFromDirByte(direction));
    public void Kill(ushort id) => Get(id)?.Die();

    public void Remove(ushort id)
    {
        transformed.Remove(id);
        if (entities.Remove(id, out var entity) && entity.Alive())
            entity.Owner.Destroy();
    }

    public void ClearAll()
    {
        foreach (var entity in entities.Values)
        {
            if (entity.Alive())
                entity.Owner.Destroy();
        }
        entities.Clear();
        transformed.Clear();
    }

    /// <summary>A direction below 0 faces the target.</summary>
    public void Animate(ushort id, int direction, int action, ushort target)
    {
        const int ATTACK = 120, ATTACK_2 = 121;
        if (Get(id) is not { } entity)
            return;
        if (direction >= 0)
        {
            entity.SetAngle(RynSpace.AngleFromDirByte(direction), instant: true);
        }
        else if (Get(target) is { } aim)
        {
            Vector3 from = entity.Owner.Position, to = aim.Owner.Position;
            entity.SetAngle(RynSpace.CreateAngle(from.X, from.Z, to.X, to.Z), instant: true);
        }

        if (action is ATTACK or ATTACK_2)
        {
            RynEffects.OnEntityAttack(entity);
            entity.PlayAction("attack");
            if (entity.Owner.Get<GameEntity>() is { IsMonster: true })
                RynHelper.OnMonsterAttack(id, target);
        }
        else if (entity.Equipment is { } worn && (MapAttributes.IsSafeZone(entity.TileX, entity.TileY) || worn.Appearance.Mount != RynAppearance.MountDarkHorse) &&
            EmoteUI.RemoteAction(action, CharacterModelFactory.IsFemale(worn.Appearance.ServerClass)) is { } emote)
        {
            entity.PlayEmote(emote.Action, emote.Speed);
        }
    }

    public void ShowHit(ushort id, int damage, int kind, bool isLocal, Vector3? localPosition, int shield)
    {
        Vector3 place;
        if (isLocal && localPosition is { } own)
        {
            place = own;
        }
        else
        {
            if (Get(id) is not { } entity)
                return;
            place = entity.Owner.Position;
            if (damage + shield > 0)
            {
                if (!entity.IsDead)
                    entity.PlayAction("shock");
                RynAudio.HitSound(place, bow: false);
            }
        }
        DamagePopup.Spawn(place + new Vector3(0, 220, 0), damage < 1 ? "MISS" : damage.ToString(), kind, isLocal, id);
        if (shield >= 1)
            DamagePopup.Spawn(place + new Vector3(0, 245, 0), shield.ToString(), DamagePopup.KindShield, isLocal, id);
    }

    protected override void OnCreate() => Instance = this;
}

/*
 * Keeps the announced entities by id and carries out the server's later orders on them: walking,
 * turning, attacking, gesturing and leaving. Orders look their entity up through Get and do
 * nothing when it is missing. Removal destroys the scene object and also clears the id from
 * transformed, which the spawning methods rely on when an id is used again.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Everybody whom the server announced, by object id. The hero is not among them.</summary>
sealed partial class WorldEntityManager : Component
{
    /// <summary>
    /// May still hold entities whose object was destroyed elsewhere. Get hides these, but whoever
    /// walks over All has to check Alive.
    /// </summary>
    readonly Dictionary<ushort, NetEntity> entities = [];

    // Players who are shown as a monster.
    readonly HashSet<ushort> transformed = [];

    public static WorldEntityManager? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>
    /// Relies on OnCreate to set Instance, so later calls return the same manager until it is
    /// destroyed.
    /// </summary>
    public static WorldEntityManager GetOrCreate() => Instance ?? new SceneObject("[WorldEntityManager]").Add<WorldEntityManager>();

    /// <summary>All of them; add and remove nobody while walking over it.</summary>
    public Dictionary<ushort, NetEntity>.ValueCollection All => entities.Values;

    public NetEntity? Get(ushort id) => entities.TryGetValue(id, out var entity) && entity.Alive() ? entity : null;

    public void Walk(ushort id, int targetX, int targetY, int direction) => Get(id)?.WalkTo(targetX, targetY, RynSpace.AngleFromDirByte(direction));

    /// <summary>
    /// Calling it for an unknown id is harmless, so spawning can call it without checking first.
    /// </summary>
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
        // A direction of 0 or more is turned into an angle; below 0 the angle runs from this
        // entity to the target on the X and Z axes. If the target can't be found, the old angle
        // stays.
        if (direction >= 0)
        {
            entity.SetAngle(RynSpace.AngleFromDirByte(direction), instant: true);
        }
        else if (Figures.Find(target) is { } aim)
        {
            Vector3 from = entity.Owner.Position, to = aim.Owner.Position;
            entity.SetAngle(RynSpace.CreateAngle(from.X, from.Z, to.X, to.Z), instant: true);
        }

        if (action is ATTACK or ATTACK_2)
        {
            Ambiences.Get<DarkEyes>().Spring(entity);
            entity.PlayAction("attack");
            // Monsters are reported whomever they hit, others only when the target is the hero.
            if (entity.IsMonster)
                RynHelper.OnMonsterAttack(id, target);
            else if (Hero.Is(target))
                Guilds.OnAttackBy(id);
        }
        else if (entity.Equipment is { } worn && (MapAttributes.IsSafeZone(entity.TileX, entity.TileY) || worn.Appearance.Mount != RynAppearance.MountDarkHorse) &&
            Gestures.RemoteAction(action, CharacterModelFactory.IsFemale(worn.Appearance.ServerClass)) is { } emote)
        {
            // Reached only for an action other than an attack that has a gesture, by an entity
            // with Equipment. Outside safe zones a rider of MountDarkHorse plays none.
            entity.PlayEmote(emote.Action, emote.Speed);
        }
    }

    protected override void OnCreate() => Instance = this;
}

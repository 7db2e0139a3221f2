/*
 * Turns announcements of players, transformed players and numbered creatures into entities. Each
 * way in first tries MoveLiving, which reuses a living entity under the same id; otherwise a model
 * is built, Wrap puts it under a new root and registers it in entities, the caller fills in what
 * is special to its kind, and Arrive places it. The set transformed tells which players currently
 * wear a monster's shape, and must change together with entities.
 */
using Orvane.Engine;

namespace Orvane;

partial class WorldEntityManager
{
    const int PLAYER_SPEED = 300, NPC_SPEED = 250;

    public void SpawnOrUpdateCharacter(ushort id, int x, int y, int targetX, int targetY, int direction, string name, RynAppearance appearance)
    {
        // A player announced with an ordinary appearance has lost the monster shape. Without this
        // removal MoveLiving would find the old entity alive and keep the monster's model.
        if (transformed.Contains(id))
        {
            Remove(id);
            Log.Info($"[Transform] '{name}' (id {id}) vuelve a su modelo normal");
        }
        if (MoveLiving(id, x, y, targetX, targetY, direction))
            return;

        double start = Clock.RealNow;
        // When no model can be built a StandIn takes its place, so the id is still registered and
        // later calls to Walk or Animate find an entity.
        var model = CharacterModelFactory.BuildPlayer("Visual", CharacterModelFactory.ForCurrentMap(appearance), MapAttributes.IsSafeZone(x, y)) ?? CharacterModelFactory.StandIn();
        RynHitch.Note("jugador", name, (Clock.RealNow - start) * 1000);
        var entity = Wrap(model, $"Player_{name}_{id}", id, name, isMonster: false, isNpc: false);
        entity.Speed = PLAYER_SPEED;
        entity.Equipment = model.GetBelow<EquipmentVisual>(includeInactive: true);
        Arrive(entity, x, y, targetX, targetY, direction);
        Log.Info($"[Scope] jugador '{name}' (id {id}) casilla ({x},{y}) pos {entity.Owner.Position}. {appearance.Describe()}");
    }

    /// <summary>A player in the shape of a monster.</summary>
    public void SpawnTransformed(ushort id, int skin, int x, int y, int targetX, int targetY, int direction, string name, bool create)
    {
        // Only the same skin may be reused. A player who goes from skin 7 to skin 8 is still alive
        // under the id, but needs another model and so is built anew.
        bool isSame = transformed.Contains(id) && Get(id)?.TypeNumber == skin;
        if (isSame && MoveLiving(id, x, y, targetX, targetY, direction))
            return;

        Remove(id);
        if (CharacterModelFactory.BuildMonster(skin, "Visual", MapAttributes.IsSafeZone(x, y)) is not { } model)
        {
            Log.Warning($"[Transform] sin modelo para el skin {skin} ({name})");
            model = CharacterModelFactory.StandIn();
        }
        var entity = Wrap(model, $"Player_{name}_{id}_T{skin}", id, name, isMonster: false, isNpc: false);
        entity.TypeNumber = skin;
        entity.SoundModel = model.Get<ModelOrigin>()?.SoundNumber ?? -1;
        entity.Speed = PLAYER_SPEED;
        // Has to come after Remove, which wipes the mark for this id along with the old entity.
        transformed.Add(id);
        // With create set, the target becomes the starting tile, so Arrive orders no walk.
        Arrive(entity, x, y, create ? x : targetX, create ? y : targetY, direction);
        Log.Info($"[Transform] '{name}' (id {id}) transformado en {skin} modelo {ModelOrigin.Of(model)} casilla ({x},{y})");
    }

    public void SpawnOrUpdateNpc(ushort id, int type, int x, int y, int targetX, int targetY, int direction)
    {
        if (MoveLiving(id, x, y, targetX, targetY, direction))
            return;

        int kind = ObjectKind(type);
        bool isSafe = MapAttributes.IsSafeZone(x, y), isTrap = CharacterModelFactory.IsInvisibleTrap(type);
        double start = Clock.RealNow;
        var model = CharacterModelFactory.BuildMonster(type, "Visual", kind == KindNpc || isSafe) ?? CharacterModelFactory.StandIn();
        RynHitch.Note("aparece", $"#{type}", (Clock.RealNow - start) * 1000);
        ModelPreload.Learn(type);
        // An invisible trap gets an empty name and never counts as a monster, whatever ObjectKind
        // said, so Target.IsFoe doesn't take it for one.
        var entity = Wrap(model, $"Npc_{type}_{id}", id, isTrap ? "" : $"#{type}", kind == KindMonster && !isTrap, kind == KindNpc);

        entity.TypeNumber = type;
        // Takes away the capsule that Wrap has just added, at once, so that the trap leaves
        // nothing to tap.
        if (isTrap)
            entity.Owner.Get<Collider>()?.DestroyNow();
        // Animate plays emotes only for entities whose Equipment is set, so this is what lets
        // these two types gesture.
        if (type is 710 or 257)
            entity.Equipment = model.GetBelow<EquipmentVisual>(includeInactive: true);
        entity.SoundModel = model.Get<ModelOrigin>()?.SoundNumber ?? -1;
        entity.Speed = NPC_SPEED;
        Arrive(entity, x, y, targetX, targetY, direction);
        if (type is 524 or 525 or 527 or 528)
            ImperialGates.Fit(entity, model, type, x, y);
        string what = kind == KindNpc ? "NPC" : kind == KindMonster && !isTrap ? "monstruo" : "otro";
        Log.Info($"[{(kind == KindNpc ? "NPC" : "Scope")}] creado num {type} (id {id}) modelo {ModelOrigin.Of(model)} casilla ({x},{y}) pos {entity.Owner.Position} tipo={what} zona segura={isSafe}");
    }

    /// <summary>Somebody who is already there only moves, whatever else is announced.</summary>
    bool MoveLiving(ushort id, int x, int y, int targetX, int targetY, int direction)
    {
        // A dead or destroyed entity is cleared away before the caller builds a new one, so the id
        // is free and no old mark in transformed remains.
        if (Get(id) is not { IsDead: false } entity)
        {
            Remove(id);
            return false;
        }
        entity.PlaceAt(x, y);
        if ((x, y) != (targetX, targetY))
            entity.WalkTo(targetX, targetY, RynSpace.AngleFromDirByte(direction));
        return true;
    }

    /// <summary>
    /// Callers set Speed and the other fields first, since the walk may begin here. The angle is
    /// set before the walk so that a figure that stays on its tile also faces the announced way.
    /// </summary>
    static void Arrive(NetEntity entity, int x, int y, int targetX, int targetY, int direction)
    {
        entity.PlaceAt(x, y);
        entity.SetAngle(RynSpace.AngleFromDirByte(direction), instant: true);
        if ((x, y) != (targetX, targetY))
            entity.WalkTo(targetX, targetY);
        FigureLooks.Show(entity);
    }

    /// <summary>Gives a model its place in the world: a body that can be tapped, and a will to move.</summary>
    NetEntity Wrap(SceneObject model, string rootName, ushort id, string displayName, bool isMonster, bool isNpc)
    {
        var root = new SceneObject(rootName, Owner);
        model.Name = "Visual";
        model.SetParent(root);
        if (Layers.Find("Entity") is >= 0 and var layer)
            root.SetLayerOfAll(layer);
        // The centre lies at half the height, 180 / 2 = 90, so the capsule stands on the root's
        // origin instead of being cut in half by it.
        var body = root.Add<CapsuleCollider>();
        (body.Centre, body.Radius, body.Height) = (new(0, 90, 0), 50, 180);

        var entity = root.Add<NetEntity>();
        entity.ServerId = id;
        entity.DisplayName = displayName;
        entity.IsMonster = isMonster;
        entity.IsNpc = isNpc;
        // Sits on the root, so bone distances are measured from where the entity stands.
        root.Add<StretchGuard>();
        entity.Animator = model.GetBelow<SmdAnimator>(includeInactive: true);
        // Overwrites whatever the id held without destroying it. Callers must have removed the
        // former entity, or its object would stay in the scene with no entry leading to it.
        entities[id] = entity;
        HealthBars.Forget(id);
        return entity;
    }
}

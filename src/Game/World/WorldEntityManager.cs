using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Everybody whom the server announced, by object id.</summary>
sealed partial class WorldEntityManager : Component
{
    public static WorldEntityManager? Instance { get => field.Alive() ? field : null; private set; }

    public static WorldEntityManager GetOrCreate() => Instance ??= new SceneObject("[WorldEntities]").Add<WorldEntityManager>();

    public NetEntity? Get(ushort id) => null;
    public RynAppearance? AppearanceOf(ushort id) => null;

    public void SpawnOrUpdateCharacter(ushort id, int x, int y, int targetX, int targetY, int direction, string name, RynAppearance appearance) { }
    public void SpawnTransformed(ushort id, int skin, int x, int y, int targetX, int targetY, int direction, string name, bool create) { }
    public void SpawnOrUpdateNpc(ushort id, int type, int x, int y, int targetX, int targetY, int direction) { }
    public void UpdateAppearance(ushort id, RynAppearance appearance) { }
    public void Remove(ushort id) { }
    public void ClearAll() { }

    public void Teleport(ushort id, int x, int y) { }
    public void Walk(ushort id, int targetX, int targetY, int direction) { }

    /// <summary>A direction below 0 faces the target.</summary>
    public void Animate(ushort id, int direction, int action, ushort target) { }
    public void ShowHit(ushort id, int damage, int kind, bool isLocal, Vector3? localPosition, int shield) { }
    public void Kill(ushort id) { }
}

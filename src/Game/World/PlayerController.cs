using Orvane.Engine;

namespace Orvane;

/// <summary>The hero whom the player leads.</summary>
sealed partial class PlayerController : Component
{
    public static PlayerController? LocalInstance { get => field.Alive() ? field : null; private set; }

    protected override void OnCreate() => LocalInstance = this;

    public void TeleportToTile(int x, int y) { }
    public void SetAppearance(RynAppearance appearance) { }

    /// <summary>Shows the hero as a monster; -1 is the own look.</summary>
    public void SetTransform(int skin, bool rebuild) { }

    public void OnHit(int damage, int kind) { }
    public void OnKilled() { }
    public void OnRespawn(int x, int y) { }
    public void OnTargetKilled(ushort id) { }
}

namespace Orvane;

/// <summary>What one can do with another player: trade, invite, follow, …</summary>
static partial class CommandUI
{
    /// <summary>A command was chosen and waits for a player.</summary>
    public static bool HasPending => false;

    public static void OpenFor(GameEntity player) { }

    /// <summary>True when the tap belonged to the waiting command.</summary>
    public static bool TryExecuteOn(GameEntity entity) => false;

    public static void CancelFollow() { }
}

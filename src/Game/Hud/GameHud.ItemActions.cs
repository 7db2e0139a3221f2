namespace Orvane;

partial class GameHud
{
    public static void OnDropResult(bool ok, byte slot) { }
    public static void OnMoveResult(bool ok, byte storage, byte slot, StoreItem item) { }
    public static void OnSellResult(bool ok, long money) { }
    public static void OnPickupFailed(byte reason) { }
    public static void OnUseFailed() { }
    public static void OnSkillAdded(int skill) { }
}

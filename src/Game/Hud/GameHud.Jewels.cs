namespace Orvane;

partial class GameHud
{
    public static void OnItemUpgraded(byte slot, StoreItem item) { }
}

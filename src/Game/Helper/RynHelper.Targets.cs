namespace Orvane;

partial class RynHelper
{
    public static void OnServerAck(AckKind kind, int target) { }
    public static void OnTargetHit(ushort id, int amount) { }
}

namespace Orvane;

partial class RynHelper
{
    public static void OnFriendRequest(ReadOnlySpan<byte> packet) { }
}

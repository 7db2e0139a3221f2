namespace Orvane;

partial class SocialUI
{
    public static void OnPartyRequest(ReadOnlySpan<byte> packet) { }
    public static void OnPartyList(ReadOnlySpan<byte> packet) { }
    public static void OnPartyRemoved(ReadOnlySpan<byte> packet) { }
    public static void OnPartyHealth(ReadOnlySpan<byte> packet) { }
    public static void OnFriendState(string name, byte state) { }
}

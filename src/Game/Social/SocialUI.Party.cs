namespace Orvane;

partial class SocialUI
{
    /// <summary>Somebody of the party, and where the server saw him last.</summary>
    public sealed record Member(string Name, int Map, int X, int Y);

    public static List<Member> Party { get; } = [];

    /// <summary>Asks another player into the party.</summary>
    public static void Invite(GameEntity target) { }

    public static void OnPartyRequest(ReadOnlySpan<byte> packet) { }
    public static void OnPartyList(ReadOnlySpan<byte> packet) { }
    public static void OnPartyRemoved(ReadOnlySpan<byte> packet) { }
    public static void OnPartyHealth(ReadOnlySpan<byte> packet) { }
    public static void OnFriendState(string name, byte state) { }
}

namespace Orvane;

partial class GuildUI
{
    public static void OnJoinRequest(ReadOnlySpan<byte> packet) { }
    public static void OnJoinResponse(ReadOnlySpan<byte> packet) { }
    public static void OnGuildList(ReadOnlySpan<byte> packet) { }
    public static void OnKickResponse(ReadOnlySpan<byte> packet) { }
    /// <summary>The guild master asks whether a guild shall be founded.</summary>
    public static void OnMasterDialog() { }
    /// <summary>The editor for a new guild opens.</summary>
    public static void OnCreationDialog() { }
    public static void OnCreationResult(ReadOnlySpan<byte> packet) { }
    public static void OnMemberLeft(ReadOnlySpan<byte> packet) { }
    public static void OnAssign(ReadOnlySpan<byte> packet) { }
    public static void OnInfo(ReadOnlySpan<byte> packet) { }
    public static void OnRoleAssignResult(ReadOnlySpan<byte> packet) { }
    public static void OnAllianceList(ReadOnlySpan<byte> packet) { }
    public static void OnMemberInfo(ReadOnlySpan<byte> packet) { }

    /// <summary>Forgets whose guild is whose among the players in view.</summary>
    public static void ClearScope() { }
    /// <summary>Forgets the own guild.</summary>
    public static void ResetOwn() { }
}

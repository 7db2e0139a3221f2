namespace Orvane;

partial class RynHelper
{
    /// <summary>Not too many attacks wait for the server's answer.</summary>
    public static bool CanSendAttack => true;

    public static void NoteSent(int skill, ushort target) { }
    /// <summary>An effect begins or ends on the hero.</summary>
    public static void OnLocalEffect(int effect, bool begins) { }
    public static void OnMonsterAttack(ushort monster, ushort target) { }

    /// <summary>The player presses the button that starts and ends the hunt.</summary>
    public static void RequestToggle() { }

    public static void OnStatus(ReadOnlySpan<byte> packet) { }
    /// <summary>The server hunts already: the client joins in.</summary>
    public static void OnServerAlreadyRunning() { }
    /// <summary>Stops the hunt on this side only.</summary>
    public static void ResetLocal() { }
    public static void OnReconnected() { }
}

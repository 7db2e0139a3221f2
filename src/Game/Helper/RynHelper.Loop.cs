namespace Orvane;

partial class RynHelper
{
    public static void OnStatus(ReadOnlySpan<byte> packet) { }
    /// <summary>The server hunts already: the client joins in.</summary>
    public static void OnServerAlreadyRunning() { }
    /// <summary>Stops the hunt on this side only.</summary>
    public static void ResetLocal() { }
    public static void OnReconnected() { }
}

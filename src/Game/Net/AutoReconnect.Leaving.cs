namespace Orvane;

partial class AutoReconnect
{
    /// <summary>The program is about to end, because the character goes on levelling on the server.</summary>
    public static bool OfflineQuit { get; private set; }
    public static bool Switching { get; private set; }

    public static void LogoutToLogin() { }
    public static void ChangeCharacter() { }
    public static void OnLogOutToCharacterSelect() { }
    public static void SwitchServer(ServerListClient.Entry to) { }

    /// <summary>The reason is only for the log.</summary>
    public static void QuitForOffline(string why) { }
    public static void CancelOfflineQuit(string why) { }
}

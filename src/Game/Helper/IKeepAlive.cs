namespace Orvane;

/// <summary>
/// What keeps a program in the background alive on a phone: a service with a notice of its own. The requests give what the system
/// said, for the log.
/// </summary>
interface IKeepAlive
{
    bool IsRunning { get; }
    /// <summary>The system does not stop the program to save the battery.</summary>
    bool IsIgnoringBattery { get; }

    string Start(string title, string text);
    string Stop();
    string RequestIgnoreBattery();
    string RequestNotifications();
    string OpenAutostart();
    string OpenAppDetails();

    /// <summary>Tells the player something while the game is out of sight, in place of what it told before. Any thread may call it.</summary>
    void Notify(string title, string text);
    void CancelNotice();
}

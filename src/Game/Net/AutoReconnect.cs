namespace Orvane;

/// <summary>Brings a player who lost the connection back into the same character, and leads the ways out of the world.</summary>
static partial class AutoReconnect
{
    public static string Account { get; private set; } = "";

    /// <summary>A reconnection or a change of server is under way.</summary>
    public static bool Busy { get; private set; }
    public static bool Failed { get; private set; }
    /// <summary>How it goes, for the player.</summary>
    public static string Status { get; private set; } = "";

    public static void Start() { }
    public static void Cancel() { }
    public static void ResetAfterLogin() { }

    /// <summary>True when a running reconnection took the answer.</summary>
    public static bool OnLoginResponse(int code) => false;
    public static void OnCharacterList() { }
    public static void OnCharacterInformation() { }

    public static void Reset()
    {
        Account = Status = "";
        Busy = Failed = false;
    }
}

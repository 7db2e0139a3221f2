namespace Orvane;

/// <summary>Chat, party and friends.</summary>
static partial class SocialUI
{
    /// <summary>The player whose menu is open.</summary>
    public static GameEntity? MenuTarget { get; set; }

    /// <summary>The chat's window gets its usual size and place again.</summary>
    public static void ResetWindow() { }

    public static void Reset() { }
}

namespace Orvane;

/// <summary>Chat, party and friends.</summary>
static partial class SocialUI
{
    /// <summary>The player whose menu is open.</summary>
    public static GameEntity? MenuTarget { get; set; }

    public static void Reset() { }
}

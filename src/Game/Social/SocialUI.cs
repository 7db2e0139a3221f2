namespace Orvane;

/// <summary>Chat, party and friends.</summary>
static partial class SocialUI
{
    public static void Reset() { }
}

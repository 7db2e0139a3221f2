namespace Orvane;

partial class SocialUI
{
    /// <summary>Party, friends and chat lines that grow old.</summary>
    public static void Step() { }
}

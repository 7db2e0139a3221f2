namespace Orvane;

partial class SocialUI
{
    /// <summary>The player begins to write a line.</summary>
    public static void OpenInput() { }
}

namespace Orvane;

partial class SocialUI
{
    /// <summary>The player begins to write to somebody.</summary>
    public static void StartWhisper(string name) { }
    /// <summary>Adds an item of the bag to the line that the player writes.</summary>
    public static void AppendItemLink(int slot) { }
    /// <summary>The player begins to write a line.</summary>
    public static void OpenInput() { }
}

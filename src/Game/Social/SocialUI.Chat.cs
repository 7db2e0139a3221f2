namespace Orvane;

partial class SocialUI
{
    /// <summary>The player writes a line now, in this box.</summary>
    public static bool Typing => false;
    public static Engine.Rect BoxRect => default;

    /// <summary>A line from another player, or from the server when the sender is empty.</summary>
    public static void Receive(string sender, string text, bool whisper) { }
    /// <summary>A line of the game itself.</summary>
    public static void AddSystem(string text) { }
}

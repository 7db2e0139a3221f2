using Orvane.Engine;

namespace Orvane;

partial class GameHud
{
    /// <summary>A line that came in. The log leaves the player's computer, so it gets no word of a whisper.</summary>
    public static void AddChat(string sender, string text, bool whisper)
    {
        SocialUI.Receive(sender, text, whisper);
        Log.Info(whisper ? $"[Chat] (susurro) {sender}" : $"[Chat] {sender}: {text}");
    }
}

using Orvane.Engine;

namespace Orvane;

partial class Chat
{
    /// <summary>A line that came in. The log leaves the player's computer, so it gets no word of what only some shall read.</summary>
    public static void AddChat(string sender, string text, bool whisper)
    {
        Chat.Receive(sender, text, whisper);
        Log.Info(Chat.KindOf(sender, text, whisper) switch
        {
            ChatKind.Whisper => $"[Chat] (susurro) {sender}",
            ChatKind.Party => $"[Chat] (party) {sender}",
            ChatKind.Guild => $"[Chat] (guild) {sender}",
            ChatKind.Gens => $"[Chat] (gens) {sender}",
            _ => $"[Chat] {sender}: {Chat.WithoutMarks(text)}",
        });
    }
}

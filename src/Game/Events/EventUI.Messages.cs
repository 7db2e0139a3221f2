namespace Orvane;

// Messages that the player has to confirm, and the server's texts.
partial class EventUI
{
    const int MOST_MESSAGES = 6;

    static readonly Queue<string> messages = [];

    /// <summary>The one that the player reads now.</summary>
    public static string? Message => messages.TryPeek(out string? text) ? text : null;

    /// <summary>Shows a text until the player confirms it; further ones wait behind it.</summary>
    public static void MessageBox(string text)
    {
        if (!string.IsNullOrEmpty(text) && messages.Count < MOST_MESSAGES)
            messages.Enqueue(text);
    }

    public static void ConfirmMessage() => messages.TryDequeue(out _);

    public static void OnServerMessage(byte type, string text)
    {
        const int ANNOUNCEMENT = 0;
        if (text.Length == 0)
            return;
        if (type == ANNOUNCEMENT)
            ShowBanner(text, new(1, 0.84f, 0.3f), 6);
        ImperialGuardianUI.OnServerMessage(type, text);
        ReadCastleTask(text);
        if (type == ANNOUNCEMENT)
            ReadInvasion(text);
    }
}

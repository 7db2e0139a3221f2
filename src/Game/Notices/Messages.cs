namespace Orvane;

/// <summary>Messages that wait for an answer or a look, one after another.</summary>
static class Messages
{
    const int MOST_MESSAGES = 6;

    public static readonly Queue<string> Waiting = [];

    /// <summary>The one that the player reads now.</summary>
    public static string? First => Waiting.TryPeek(out string? text) ? text : null;

    /// <summary>Shows a text until the player confirms it; further ones wait behind it.</summary>
    public static void Show(string text)
    {
        if (!string.IsNullOrEmpty(text) && Waiting.Count < MOST_MESSAGES)
            Waiting.Enqueue(text);
    }

    /// <summary>How many the player has read.</summary>
    public static int Confirmed { get; private set; }

    public static void Confirm()
    {
        if (Waiting.TryDequeue(out _))
            Confirmed++;
    }

    public static void OnServerMessage(byte type, string text)
    {
        const int ANNOUNCEMENT = 0;
        if (text.Length == 0)
            return;
        if (type == ANNOUNCEMENT)
            Banners.Show(text, new(1, 0.84f, 0.3f), 6);
        ImperialFortress.OnServerMessage(type, text);
        Matches.ReadCastleTask(text);
        if (type == ANNOUNCEMENT)
            Invasions.ReadInvasion(text);
    }
}

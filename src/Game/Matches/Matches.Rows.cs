using Orvane.Engine;

namespace Orvane;

// When each event begins. The server is asked now and then, and its answer changes the list without a word to the player.
partial class Matches
{
    /// <summary>An event of the list. The castles and the square are only asked about while somebody reads it.</summary>
    public record struct EventRow(string Name, byte Type, bool IsWatched)
    {
        public bool IsKnown, IsOpen;
        public int Minutes, Users;
        /// <summary>When the last answer came, and how many questions still wait for theirs.</summary>
        public double At;
        public int Asked;

        public readonly int MinutesNow => Math.Max(0, Minutes - (int)((Clock.Unscaled - At) / 60));
    }

    public const byte DEVIL_SQUARE = 1, BLOOD_CASTLE = 2, CHAOS_CASTLE = 4, ILLUSION_TEMPLE = 5;
    public const int CHAOS_CASTLE_ROW = 2;

    public static readonly EventRow[] AllRows =
    [
        // name              type         watched
        new("Blood Castle",      BLOOD_CASTLE, false),
        new("Devil Square",      DEVIL_SQUARE, false),
        new("Chaos Castle",      CHAOS_CASTLE, false),
        new("Happy Hour",        7,            true),
        new("White Wizard",      8,            true),
        new("Invasión Dorada",   9,            true),
        new("Invasión Plateada", 10,           true),
        new("Ridaru",            11,           true),
        new("Red Dragon",        12,           true),
    ];

    public static ReadOnlySpan<EventRow> Rows => AllRows;

    /// <summary>Newer kinds of events tell their minutes in two bytes, with the players between them.</summary>
    public static void OnOpeningState(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 7)
            return;
        byte type = packet[3];
        int minutes = type is CHAOS_CASTLE or > 6 ? packet[4] << 8 | packet[6] : packet[4], users = packet[5];
        int row = Array.FindIndex(AllRows, one => one.Type == type);
        if (row >= 0 && AllRows[row].Asked > 0)
            Update(ref AllRows[row], minutes, users);
        else if (type == CHAOS_CASTLE)
            EventEntry.AskAboutCastle(minutes, users);
        else
            Messages.Show(minutes > 0 ? $"Faltan {minutes} minutos para entrar a {NameOf(type)}." : $"Ya puedes entrar a {NameOf(type)}.");
    }

    static string NameOf(byte type) => type switch
    {
        DEVIL_SQUARE => "Devil Square",
        BLOOD_CASTLE => "Blood Castle",
        ILLUSION_TEMPLE => "Illusion Temple",
        _ => "el evento",
    };

    static void Update(ref EventRow row, int minutes, int users)
    {
        var before = row;
        row = row with { IsKnown = true, IsOpen = minutes == 0, Minutes = minutes, Users = users, At = Clock.Unscaled, Asked = before.Asked - 1 };
        if (!row.IsWatched)
            return;

        // Compared with the former answer: the minutes that were counted since mostly equal the new ones already.
        bool isNews = !before.IsKnown || before.Minutes > 5 || before.Minutes >= 2 && minutes == 1;
        if (minutes is >= 1 and <= 5 && isNews)
            Banners.Show($"{row.Name} empieza en {minutes} min", new(1, 0.6f, 0.35f), 7);
        else if (minutes == 0 && before is { IsKnown: true, IsOpen: false })
            Banners.Show($"¡{row.Name} comenzó!", new(1, 0.84f, 0.3f), 6);
    }

    static void AskFor(ref EventRow row)
    {
        row.Asked++;
        Send(Request.Of(0x91).Byte(row.Type).Byte(0x01));
    }

    /// <summary>Their answers are lost with the connection.</summary>
    static void ForgetQuestions()
    {
        foreach (ref var row in AllRows.AsSpan())
            row.Asked = 0;
    }

    static void ResetRows()
    {
        foreach (ref var row in AllRows.AsSpan())
            row = new(row.Name, row.Type, row.IsWatched);
        lastAskedAt = lastWatchedAt = LONG_AGO;
    }
}

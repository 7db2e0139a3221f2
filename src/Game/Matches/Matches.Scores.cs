/*
 * Turns the packet that closes an event into a MatchResult for the player to read. OnScore drops
 * the former result and picks the reader by map, length and fifth byte: ReadCastleResult for the
 * hero's single row, ReadRanking for a list. Both get their rows from ReadScore and let AreCrossed
 * judge whether experience and zen must change places. That judgement is best when NoteZenGain has
 * recorded the money shortly before the packet is read.
 */
using Orvane.Engine;

namespace Orvane;

// How an event ended: the hero's own result in a castle, or everybody's place in Devil Square.
partial class Matches
{
    public readonly record struct ScoreRow(string Name, int Score, int Experience, int Zen);

    /// <summary>In the order in which it is shown. Mine is the hero's own row, or -1.</summary>
    public sealed record MatchResult(string Event, ScoreRow[] Rows, bool IsRanking, bool IsWon = false, int Mine = -1)
    {
        internal double Until { get; } = Clock.Game + 3600;
    }

    const int SCORE_ROW = 24, MOST_SCORES = 10;

    static long lastZenGain;
    static double lastZenGainAt = LONG_AGO;

    /// <summary>The last one, until the player has seen it.</summary>
    public static MatchResult? Result
    {
        get => field is { } result && Clock.Game < result.Until ? result : null;
        internal set;
    }

    /// <summary>Remembers the last money gained: it tells which column of a result is the money.</summary>
    public static void NoteZenGain(long amount)
    {
        if (amount > 0)
            (lastZenGain, lastZenGainAt) = (amount, Clock.Game);
    }

    static void ResetScores() => lastZenGainAt = LONG_AGO;

    public static void OnScore(ReadOnlySpan<byte> packet)
    {
        int map = MapAttributes.CurrentMap;
        bool isSquare = MapNumbers.IsDevilSquare(map), isCastle = MapNumbers.IsBloodCastle(map) || MapNumbers.IsChaosCastle(map);
        // Cleared first, so that a packet too short for either reader leaves no result instead of
        // the former one.
        Result = null;
        if (!isSquare && packet.Length == 29 && (packet[4] == 0xFF || isCastle))
            Result = ReadCastleResult(packet, MapNumbers.IsChaosCastle(map));
        else if (packet.Length > 4)
            Result = ReadRanking(packet);
    }

    /// <summary>
    /// Uses 24 bytes from the given place: ten for the name, two skipped, then three numbers.
    /// Callers check the length beforehand; 5 + 24 makes the 29 that a castle result must have.
    /// </summary>
    static ScoreRow ReadScore(ReadOnlySpan<byte> packet, int at) => new(packet.CString(at, 10), packet.I32LE(at + 12), packet.I32LE(at + 16), packet.I32LE(at + 20));

    static MatchResult ReadCastleResult(ReadOnlySpan<byte> packet, bool isChaosCastle)
    {
        var row = ReadScore(packet, 5);
        // Chaos Castle keeps its columns as they came. In Blood Castle, zen beside zero experience
        // counts as crossed when nothing better tells.
        bool isCrossed = !isChaosCastle && AreCrossed("bcScoreSwap", row.Experience, row.Zen, otherwise: row is { Experience: 0, Zen: > 0 });
        if (isCrossed)
            row = Cross(row);
        var result = new MatchResult(isChaosCastle ? "Chaos Castle" : "Blood Castle", [row], IsRanking: false, IsWon: packet[3] != 0, Mine: 0);
        Log.Info($"[Evento] C1 93 {result.Event}: éxito {result.IsWon}, puntos {row.Score}, exp {row.Experience}, zen {row.Zen}{(isCrossed ? " (columnas cruzadas por el servidor)" : "")}");
        return result;
    }

    static MatchResult ReadRanking(ReadOnlySpan<byte> packet)
    {
        var told = new List<ScoreRow>();
        for (int i = 0, at = 5; i < Math.Min((int)packet[4], MOST_SCORES) && at + SCORE_ROW <= packet.Length; i++, at += SCORE_ROW)
            told.Add(ReadScore(packet, at));

        string? name = Hero.Name;
        // The name decides first. Only without a match does the server's rank, counted from 1,
        // point to a row in the packet's order.
        int mine = told.FindIndex(row => row.Name == name), rank = packet[3];
        if (mine < 0 && rank >= 1 && rank <= told.Count)
            mine = rank - 1;

        // Without an own row these two differ from each other and from a recorded gain, which is
        // above zero, so the totals decide unless the setting does.
        var (experience, zen) = mine < 0 ? (-1, -2) : (told[mine].Experience, told[mine].Zen);
        bool isCrossed = AreCrossed("dsScoreSwap", experience, zen, told.Sum(row => (long)row.Experience) > told.Sum(row => (long)row.Zen));
        int[] order = [.. Enumerable.Range(0, told.Count).OrderByDescending(i => told[i].Score)];
        ScoreRow[] shown = [.. order.Select(i => isCrossed ? Cross(told[i]) : told[i])];
        // The hero's index must follow the sorting: scores 50, 90, 70 give the order 1, 2, 0, so
        // index 0 becomes 2. A -1 is not found and stays -1.
        mine = Array.IndexOf(order, mine);
        Log.Info($"[Evento] C1 93 Devil Square: {shown.Length} fila(s), mi puesto del servidor {rank}, mío en pantalla {mine + 1}{(isCrossed ? ", EXP/zen cruzados por el servidor" : "")}");
        return new("Devil Square", shown, IsRanking: true, Mine: mine);
    }

    static ScoreRow Cross(in ScoreRow row) => row with { Experience = row.Zen, Zen = row.Experience };

    /// <summary>Some servers put experience and zen into each other's columns. A setting tells, or the money that the hero has just got.</summary>
    static bool AreCrossed(string setting, int experience, int zen, bool otherwise)
    {
        if (Section.Of("events").Amount(setting, -1) is >= 0 and var forced)
            return forced >= 0.5f;
        // Equal columns tell nothing, and an older gain may have come from something else.
        if (experience == zen || Clock.Game - lastZenGainAt >= 20)
            return otherwise;
        // With a gain of 5000, experience 5000 and zen 800 are crossed; experience 800 and zen
        // 5000 are not, whatever the fallback says.
        return zen != lastZenGain && (experience == lastZenGain || otherwise);
    }
}

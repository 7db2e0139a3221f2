/*
 * Looks up quest texts by number and monster names by type, out of three files that are parsed at
 * first need and kept until Reset. The progress table holds only numbers of texts, so Subject,
 * Summary, NpcText and Answers find the step through TryProgress and then turn its numbers into
 * text through Word. MonsterName asks its fixed names first, then BossClones, then the name file,
 * and last a few names that count only where the others have none.
 */
using System.Globalization;
using System.Text;

namespace Orvane;

/// <summary>What NPCs say, what quests are about, and the names of monsters.</summary>
static class QuestTexts
{
    const int HEADER = 6, RECORD = 41;

    /// <summary>One step of a quest; numbers of texts, 0 for none.</summary>
    public readonly record struct Progress(int NpcWords, int Subject, int Summary, int[] Answers);

    static readonly LateFile wordsFile = Source("Eng/QuestWords_eng.bmd"), progressFile = Source("QuestProgress.bmd"), namesFile = Source("Eng/NpcName_Eng.txt");
    static Dictionary<int, string>? words, npcNames;
    static Dictionary<uint, Progress>? progress;

    /// <summary>
    /// While Read gives null, the field stays null too, so the next call asks the file again.
    /// </summary>
    public static string? Word(int number) => number == 0 ? null : (words ??= wordsFile.Read() is { } file ? ReadWords(file) : null)?.GetValueOrDefault(number);

    public static bool TryProgress(int group, int number, out Progress found)
    {
        found = default;
        progress ??= progressFile.Read() is { } file ? ReadProgress(file) : null;
        // Group in the high 16 bits, number in the low 16, as the first four bytes of a record
        // hold them: group 2, number 5 gives 131077.
        return progress is not null && progress.TryGetValue((uint)(group << 16 | number & 0xFFFF), out found);
    }

    public static string? Subject(int group, int number) => TryProgress(group, number, out var step) ? Word(step.Subject) : null;
    public static string? Summary(int group, int number) => TryProgress(group, number, out var step) ? Word(step.Summary) : null;
    public static string? NpcText(int group, int number) => TryProgress(group, number, out var step) ? Word(step.NpcWords) : null;

    /// <summary>What the player can answer, with the numbers that the server knows, from 1.</summary>
    public static List<(int Number, string Text)> Answers(int group, int number)
    {
        var answers = new List<(int, string)>();
        if (!TryProgress(group, number, out var step))
            return answers;
        for (int i = 0; i < step.Answers.Length; i++)
        {
            // An answer without text is left out but keeps its place in the count: with texts only
            // in the first and third place, the numbers are 1 and 3.
            if (Word(step.Answers[i]) is { } text)
                answers.Add((i + 1, text));
        }
        return answers;
    }

    /// <summary>What a kind of monster or NPC is called, by the server's number for it. Some names stand in no file.</summary>
    public static string? MonsterName(int type) => type switch
    {
        467 => "Snowman",
        590 => "Master Reset",
        710 => "Lord Emperor",
        711 => "Blade Master",
        712 => "Tolvek Jr",
        _ => BossClones.NameOf(type) ?? (npcNames ??= namesFile.Read() is { } file ? ReadNpcNames(file) : null)?.GetValueOrDefault(type) ?? type switch
        {
            257 => "Shadow Phantom Soldier",
            375 => "Chaos Card Master",
            543 => "Gens Duprian Steward",
            544 => "Gens Vanert Steward",
            568 => "Wandering Merchant Zyro",
            _ => null,
        },
    };

    public static void Reset()
    {
        (words, progress, npcNames) = (null, null, null);
        foreach (var file in (ReadOnlySpan<LateFile>)[wordsFile, progressFile, namesFile])
            file.Reset();
    }

    static LateFile Source(string file) => new(file, "[Quest] falta");

    /// <summary>
    /// Records differ in length: a head of 6 bytes with the text's number (4) and length (2), then
    /// the text. Both are unscrambled apart, since the head must tell the length first. With length
    /// 10, the next head lies 16 bytes on.
    /// </summary>
    static Dictionary<int, string> ReadWords(byte[] file)
    {
        var found = new Dictionary<int, string>();
        for (int at = 0; at + HEADER <= file.Length;)
        {
            ReadOnlySpan<byte> head = DataTable.Unscrambled(file.AsSpan(at, HEADER));
            int length = head.U16LE(4);
            at += HEADER;
            if (at + length > file.Length)
                break;
            var text = DataTable.Unscrambled(file.AsSpan(at, length));
            int end = text.IndexOf((byte)0);
            // The text ends at its first zero byte, if it has one, and a semicolon stands for a
            // line break. A number that comes twice keeps the later text.
            found[head.I32LE(0)] = Encoding.UTF8.GetString(end < 0 ? text : text[..end]).Replace(';', '\n');
            at += length;
        }
        return found;
    }

    static Dictionary<uint, Progress> ReadProgress(byte[] file)
    {
        var found = new Dictionary<uint, Progress>();
        for (int at = 0; at + RECORD <= file.Length; at += RECORD)
        {
            ReadOnlySpan<byte> row = DataTable.Unscrambled(file.AsSpan(at, RECORD));
            // The order of the five answers, at 13 to 29, gives the numbers that Answers hands
            // out.
            found[row.U32LE(0)] = new(row.I32LE(5), row.I32LE(33), row.I32LE(37),
                [row.I32LE(13), row.I32LE(17), row.I32LE(21), row.I32LE(25), row.I32LE(29)]);
        }
        return found;
    }

    static Dictionary<int, string> ReadNpcNames(byte[] file)
    {
        var found = new Dictionary<int, string>();
        foreach (string row in Encoding.Latin1.GetString(file).Split('\n'))
        {
            string line = row.Trim();
            if (line == "end")
                break;
            string[] parts = line.Split('"');
            // A usable row looks like 12 1 "Guard": the first word before the quotes is the
            // number, what stands between them the name. Fewer than three parts means that a quote
            // is missing.
            if (line.StartsWith("//", StringComparison.Ordinal) || parts.Length < 3 || parts[0].Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries) is not [var first, ..])
                continue;
            // Here the first of two equal numbers wins, unlike in the other two tables.
            if (int.TryParse(first, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
                found.TryAdd(number, parts[1]);
        }
        return found;
    }
}

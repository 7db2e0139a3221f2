/*
 * Checks the words of quests and the names of monsters that QuestTexts reads from three files.
 * Each test writes the files it needs through OwnTables before its first question, or leaves them
 * out to see what is said then. Steps of a quest hold only numbers of words, so a text is found
 * through two tables.
 */
using System.Buffers.Binary;
using System.Text;
using Orvane.Engine;
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class QuestTextsTests : IDisposable
{
    readonly OwnTables tables = new();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Quests_have_their_words_and_monsters_their_names()
    {
        // Each word tries one rule: a semicolon with its blank becomes a line break, a zero
        // character ends the text, and the later of two equal numbers wins. The cut one must stay
        // last, or its reader would take bytes of the next word.
        byte[][] words = [Word(0, "nada"), Word(7, "Hola, señor;¿qué tal?"), Word(8, "Adiós\0para siempre"), Word(9, "Sí"), Word(9, "No"), Word(70_000, "Lejos"), Word(11, "Cortado")[..^3]];
        tables.Write("Eng/QuestWords_eng.bmd", [.. words.SelectMany(word => word)]);
        // Answers lie four bytes apart from offset 13 and keep the number of their place: 13 is
        // answer 1 and 21 is answer 3. The fourth points to the cut word 11 and is left out. The
        // two loose bytes are an unfinished record.
        byte[][] steps = [Record(41, "", (0, 2, 3), (2, 2, 1), (4, 1, 2), (5, 4, 7), (13, 4, 8), (21, 4, 9), (25, 4, 11), (33, 4, 70_000), (37, 4, 5)), [1, 2]];
        tables.Write("QuestProgress.bmd", [.. steps.SelectMany(Scrambled)]);
        // A name counts only with a second number before it, so the line for 590 is passed over
        // and the built-in name stands.
        tables.Write("Eng/NpcName_Eng.txt", Encoding.Latin1.GetBytes("// 3 \"No\"\n\r\n 3\t0 \"Araña\" x\n3 \"Otra\"\nx \"Y\"\n5 Z\n590 \"Nadie\"\nend\n6 \"Tarde\"\n"));

        (object? Expected, object? Found)[] cases =
        [
            (null, QuestTexts.Word(0)), ("Hola, señor\n¿qué tal?", QuestTexts.Word(7)), ("Adiós", QuestTexts.Word(8)), ("No", QuestTexts.Word(9)), (null, QuestTexts.Word(11)),
            ("Hola, señor\n¿qué tal?", QuestTexts.NpcText(1, 3)), ("Lejos", QuestTexts.Subject(1, 3)), (null, QuestTexts.Summary(1, 3)), (null, QuestTexts.Subject(3, 1)),
            ("1 Adiós, 3 No", string.Join(", ", QuestTexts.Answers(1, 3).Select(answer => $"{answer.Number} {answer.Text}"))), (0, QuestTexts.Answers(2, 3).Count),
            ("Araña", QuestTexts.MonsterName(3)), (null, QuestTexts.MonsterName(5)), (null, QuestTexts.MonsterName(6)), ("Master Reset", QuestTexts.MonsterName(590)), ("Snowman", QuestTexts.MonsterName(467)),
        ];
        Assert.All(cases, row => Assert.Equal(row.Expected, row.Found));
    }

    [Theory]
    [InlineData(3, true, "Araña")]
    [InlineData(5, true, "#5")]
    [InlineData(568, true, "Zyro")] // the file comes before the built-in name
    [InlineData(543, true, "Gens Duprian Steward")]
    [InlineData(3, false, "Ana")] // a player in the shape of a monster
    public void Whoever_has_no_name_of_his_own_is_called_as_his_kind(int type, bool isNpc, string name)
    {
        tables.Write("Eng/NpcName_Eng.txt", Encoding.Latin1.GetBytes("3 0 \"Araña\"\n568 0 \"Zyro\""));
        // A figure still called "#" and its type stands for one without a name, and reading
        // DisplayName then gives the name of its kind, if there is one.
        var figure = new SceneObject("Figura").Add<NetEntity>();
        (figure.TypeNumber, figure.IsNpc, figure.DisplayName) = (type, isNpc, isNpc ? $"#{type}" : "Ana");
        Assert.Equal(name, figure.DisplayName);
    }

    [Fact]
    public void Missing_files_are_told_once()
    {
        // Asks twice, so that a warning repeated with each question would show in the count below.
        for (int i = 0; i < 2; i++)
            Assert.Equal((null, null, 0, "Tolvek Jr"), (QuestTexts.Word(1), QuestTexts.Subject(1, 1), QuestTexts.Answers(1, 1).Count, QuestTexts.MonsterName(712)));
        Assert.Null(QuestTexts.MonsterName(1));
        // One warning for each of the three files: words, steps and names.
        Assert.Equal(3, tables.Warnings("[Quest] falta"));
    }

    /// <summary>
    /// A head of six bytes, number and length, and then the text. The length counts bytes and not
    /// letters, so "Sí" has 3. Head and text are scrambled apart, each from the start of the key.
    /// </summary>
    static byte[] Word(int number, string text)
    {
        byte[] content = Encoding.UTF8.GetBytes(text), head = new byte[6];
        BinaryPrimitives.WriteInt32LittleEndian(head, number);
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(4), (ushort)content.Length);
        return [.. Scrambled(head), .. Scrambled(content)];
    }
}

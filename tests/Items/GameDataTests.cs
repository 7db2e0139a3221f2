/*
 * Checks what RynGameData and QuestTexts give back from the item, skill and monster name tables,
 * and what they fall back to while a table is absent or held open. Each test fills an OwnTables,
 * then compares lookups with plain values. The lookups keep state between calls: a failed read is
 * remembered and reported once, so time has to pass before a retry can be seen.
 */
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class GameDataTests : IDisposable
{
    readonly OwnTables tables = new();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Names_sizes_and_skills_come_from_the_tables()
    {
        // Thirty Latin-1 letters fill the name up to offset 30, where the next field starts with a
        // 1. No zero ends such a name, so the reader must stop by length.
        string longName = new('ñ', 30);
        tables.Add(5, longName, (30, 1, 1), (38, 1, 0), (39, 1, 9));
        // The zero ends the name, so only "Hacha" comes back.
        tables.Add(6, "Hacha\0vieja", (38, 1, 2), (39, 1, 3));
        tables.Add(8191, "Último", (34, 1, 255));
        tables.Save();
        // Values above 255 need both bytes, and 65000 shows that damage is unsigned. "Salto"
        // leaves offset 60 at zero, which reads as distance 3. The last three bytes are no whole
        // record, so skill 2 gets the fallbacks.
        byte[][] skills = [Record(108, "Golpe", (54, 2, 300), (60, 2, 7), (75, 1, 4), (76, 2, 260), (91, 1, 2), (92, 2, 513)), Record(108, "Salto", (52, 2, 65000)), [1, 2, 3]];
        tables.Write("Eng/skill_eng.bmd", [.. skills.SelectMany(Scrambled)]);

        (object Expected, object Found)[] cases =
        [
            (longName, RynGameData.ItemName(0, 5)),
            ("Hacha", RynGameData.ItemName(0, 6)),
            ("Último", RynGameData.ItemName(15, 511)),
            ("Item 16/0", RynGameData.ItemName(16, 0)),
            ("Item 0/7", RynGameData.ItemName(0, 7)),
            ("Hacha", RynGameData.ItemName(-1, 518)),
            ((1, 4), RynGameData.ItemSize(0, 5)),
            ((2, 3), RynGameData.ItemSize(0, 6)),
            ((1, 1), RynGameData.ItemSize(16, 0)),
            ((0, 9), (RynGameData.Attr(0, 5).Width, RynGameData.Attr(0, 5).Height)),

            ("Golpe", RynGameData.SkillName(0)),
            ((7, 300, 4, 260, 2, 513), (RynGameData.SkillDistance(0), RynGameData.SkillMana(0), RynGameData.SkillUseType(0), RynGameData.SkillBrand(0), RynGameData.SkillRank(0), RynGameData.SkillIconNumber(0))),
            ((3, 65000), (RynGameData.SkillDistance(1), RynGameData.SkillDamage(1))),
            // Cut short.
            (("Skill 2", 3, 0), (RynGameData.SkillName(2), RynGameData.SkillDistance(2), RynGameData.SkillMana(2))),
            ("Skill -1", RynGameData.SkillName(-1)),
        ];
        // Items are found at group * 512 + number: 15/511 is 8191, and -1/518 lands on 6. ItemSize
        // turns the stored 0 by 9 into 1 by 4, while Attr keeps the raw numbers.
        Assert.All(cases, row => Assert.Equal(row.Expected, row.Found));
    }

    [Fact]
    public void A_missing_table_is_told_once_and_may_still_come()
    {
        Assert.Equal("Item 0/5", RynGameData.ItemName(0, 5));
        Assert.Equal((1, 1), RynGameData.ItemSize(0, 5));
        Assert.Equal(1, tables.Warnings("[Data] Falta"));

        Assert.Equal("Skill 0", RynGameData.SkillName(0));
        // The table arrives after a failed lookup, so the next call still answers from the
        // remembered failure; only after six seconds is it read.
        tables.Write("Eng/skill_eng.bmd", Scrambled(Record(108, "Golpe")));
        Assert.Equal("Skill 0", RynGameData.SkillName(0));
        tables.Pass(seconds: 6);
        Assert.Equal("Golpe", RynGameData.SkillName(0));
    }

    [Fact]
    public void A_table_that_another_program_holds_is_read_later()
    {
        tables.Write("Eng/skill_eng.bmd", Scrambled(Record(108, "Golpe")));
        tables.Write("Eng/NpcName_Eng.txt", "3 0 \"Gota\""u8.ToArray());
        RynGameData.Reset();
        using (tables.Hold("Eng/skill_eng.bmd"))
        using (tables.Hold("Eng/NpcName_Eng.txt"))
        {
            // Asking twice gives the warning counts below their meaning: two failures in a row
            // must log one line for each table.
            for (int i = 0; i < 2; i++)
                Assert.Equal(("Skill 0", null), (RynGameData.SkillName(0), QuestTexts.MonsterName(3)));
        }
        tables.Pass(seconds: 6);
        Assert.Equal(("Golpe", "Gota"), (RynGameData.SkillName(0), QuestTexts.MonsterName(3)));
        Assert.Equal((1, 1), (tables.Warnings("[Data] Falta"), tables.Warnings("[Quest] falta")));
    }
}

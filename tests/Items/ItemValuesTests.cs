/*
 * Checks what ItemOptions makes of an item: the damage, defence and requirements it computes, and
 * whether the hero may use or learn it. The first test hands over the base attributes itself,
 * while the second writes records into an item table and saves them before asking. xUnit builds
 * the class anew for each test, so each one starts with its own tables and running game, and
 * Dispose takes them down. The hero belongs to the game and not to this class, so it is set again
 * for each row.
 */
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class ItemValuesTests : IDisposable
{
    readonly OwnTables tables = new();

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// The expected sums stay unfolded so that each part shows: base first, then level, then
    /// extras. Up to level 9 a level adds 3, then the steps grow, so armour gains 27 at level 9 and
    /// the sword 31 at level 10 and 36 at level 11. Divisions are of whole numbers: 17 + 17 * 20 /
    /// 50 + 2 is 17 + 6 + 2 = 25.
    /// </summary>
    [Fact]
    public void Values_and_requirements_grow_with_level_and_options()
    {
        // A type is group * 512 + number, the split that OwnTables.Item makes: 2063 is group 4,
        // number 15, and 7680 is group 15, number 0.
        const int sword = 0, strange = 30, arrows = 2063, staff = 2560, grimoire = 2581, shield = 3072, armour = 4096, wing2 = 6147, wing3 = 6180, raven = 6661, cape = 6686, book = 7680;
        var attr = new ItemOptions.Attr { Valid = true, Level = 20, DamageMin = 10, DamageMax = 20, ReqStr = 40, ReqLevel = 30 };
        var worn = new ItemOptions.Attr { Valid = true, Level = 20, Defense = 10, Blocking = 10, MagicDefense = 10, ReqLevel = 100 };

        (int Expected, int Found)[] cases =
        [
            (10 + 31, Of(sword, attr, level: 10).DamageMin),
            (10 + 36, Of(sword, attr, level: 11).DamageMin),
            (10 + 31, Of(strange, attr, level: 10).DamageMin),
            (10 + 32, Of(strange, attr, level: 11).DamageMin),
            (20 + 20 * 25 / 20 + 5, Of(strange, attr, exc: 1).DamageMax),
            (20 + 15, Of(518, attr, exc: 1).DamageMax),
            (20 + 50 / 40 + 5, Of(strange, attr, ancient: 1).DamageMax),

            (5, Of(staff, new() { MagicPower = 10 }).MagicPower),
            ((10 + 31) / 2 + 20, Of(staff, new() { MagicPower = 10 }, level: 10).MagicPower),
            ((10 + 31) / 2, Of(1032, new() { MagicPower = 10 }, level: 10).MagicPower),

            (0, Of(shield, new() { Level = 20 }, level: 9).Defense),
            (10, Of(shield, worn).Defense),
            (10 + 7, Of(shield, worn, level: 9).Defense),
            (17 + 17 * 20 / 50 + 2, Of(shield, worn, level: 9, ancient: 1).Defense),
            (10 + 27, Of(armour, worn, level: 9).Defense),
            (10 + 4 + 6 + 4, Of(armour, worn, exc: 1).Defense),
            (10 + 10 + 0 + 1 + 2, Of(armour, worn, ancient: 1).Defense),
            (10 + 18 + 9, Of(wing2, worn, level: 15).Defense),
            (10 + 36 + 10, Of(wing3, worn, level: 15).Defense),
            (15, Of(cape, default).Defense),
            // These two follow the kind of item, not its level.
            (10 + 34, Of(armour, worn with { Level = 13 }, level: 1).Blocking),
            (10 + 34, Of(armour, worn with { Level = 13 }, level: 1).MagicDefense),

            (30, Of(strange, attr, level: 10).ReqLevel),
            (50, Of(strange, attr, exc: 1).ReqLevel),
            (0, Of(strange, new() { Level = 20 }, exc: 1).ReqLevel),
            (100 + 5 * 9, Of(wing2, worn, level: 9, exc: 1).ReqLevel),
            (100 + 4 * 9, Of(6144, worn, level: 9).ReqLevel),
            (0, Of(6187, worn, level: 9).ReqLevel),
            (40 * (20 + 30) * 3 / 100 + 20, Of(strange, attr, level: 10).ReqStr),
            (40 * (20 + 25) * 3 / 100 + 20 + 10, Of(strange, attr, exc: 1, option: 2).ReqStr),
            (40 * 20 * 3 / 100 + 20, Of(arrows, attr, option: 2).ReqStr),
            (10 * 30 * 3 / 100 + 20, Of(grimoire, new() { Level = 20, ReqEne = 10 }, level: 10).ReqEne),
            (10 * 50 * 4 / 100 + 20, Of(staff, new() { Level = 20, ReqEne = 10 }, level: 10).ReqEne),
            (10 * 80 * 4 / 100 + 20, Of(book, new() { Level = 20, ReqEne = 10, ReqLevel = 80 }).ReqEne),
            (335, Of(raven, new() { ReqCha = 10 }).ReqCha),
        ];
        // Each Compute call has run while the array was built, so an exception there ends the test
        // early; wrong values are gathered here and reported together by row.
        Assert.All(cases, row => Assert.Equal(row.Expected, row.Found));

        static ItemOptions.Calc Of(int type, ItemOptions.Attr attr, int level = 0, int exc = 0, int ancient = 0, int option = 0) =>
            ItemOptions.Compute(new() { Type = type, Level = level, Exc = exc, AncientSet = ancient, OptionLevel = option }, attr);
    }

    /// <summary>
    /// The two answers are independent: a hero of the wrong class still meets the requirements, and
    /// only the reason tells him of his class.
    /// </summary>
    [Fact]
    public void The_hero_is_told_what_is_missing()
    {
        const int scroll = 7680, known = 7681, unknown = 7682;
        const string hint = "revisa nivel, energía, fuerza y clase, o quizá ya lo conoces";
        // For wizards of the second stage, from level 50 on.
        tables.Add(scroll, "Pergamino", (36, 2, 9), (58, 2, 20), (64, 2, 50), (73, 1, 2));
        // Offset 36 holds the number of the skill that the item teaches, so this one teaches skill
        // 7, which the hero is given below. The scroll's energy of 60 comes from its fields: 20 *
        // 50 * 4 / 100 + 20.
        tables.Add(known, "Orbe", (36, 2, 7));
        tables.Save();
        Hero.Skills.Add(new(0, 7, 1));

        (int Type, byte Class, int Level, int Energy, bool Fits, string Reason)[] cases =
        [
            (scroll, 2, 50, 60, true, hint),
            (scroll, 2, 49, 59, false, "necesitas nivel 50 (tienes 49), necesitas energía 60 (tienes 59)"),
            (scroll, 0, 50, 60, true, "tu clase no puede aprenderlo"),
            (scroll, 6, 50, 60, true, "tu clase no puede aprenderlo"),
            (known, 6, 50, 60, true, "ya conoces Skill 7"),
            (unknown, 0, 1, 1, true, hint),
        ];
        foreach (var (type, serverClass, level, energy, fits, reason) in cases)
        {
            // The level chosen here is not the one that counts: the message says 49 where
            // ToldHero.Is gave 49, so the stats must be told after the choice.
            Hero.Choose(new() { ServerClass = serverClass, Level = 1 });
            ToldHero.Is(level, strength: 10, energy: energy);
            Assert.Equal((fits, reason), (ItemOptions.MeetsRequirements(Item(type)), ItemOptions.WhyCannotLearn(Item(type))));
        }

        // Nothing is refused before the stats have come.
        ToldHero.Is(level: 1);
        // The scroll asks for level 50 and the hero has level 1, yet it passes because his other
        // stats were left out.
        Assert.True(ItemOptions.MeetsRequirements(Item(scroll)));
    }
}

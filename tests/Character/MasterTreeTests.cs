/*
 * Checks the master skill tree: how values are put into format texts from files, when a skill may
 * be raised, and where its button is drawn. The tests of the tree first write sample tables, then
 * forget the known asset paths and choose a hero, so that his skills come from those tables.
 * Packets then give the points (F3 52) and the levels (F3 53).
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class MasterTreeTests
{
    const int SHIELD = 304, SLASH = 328, FIRST_RANK = 300;

    /// <summary>
    /// Whole numbers round halves to the even neighbour: 12.5 gives 12 and 3.5 gives 4. There is
    /// one value, so a second place gets 0. Decimals stop at nine, an unfinished place such as %12
    /// vanishes, and a lone percent sign at the end stays.
    /// </summary>
    [Theory]
    [InlineData("+%d%%", 12.5, "+12%")]
    [InlineData("%.2f%%", 0.5, "0,50%")]
    [InlineData("%f", 2, "2,000000")]
    [InlineData("%-+5.1.0d y %i", 3.5, "4 y 0")]
    [InlineData("%.999999999999f", 0.25, "0,250000000")]
    [InlineData("100%", 1, "100%")]
    [InlineData("quedan %12", 1, "quedan ")]
    [InlineData("%s", 1.5, "1,5")]
    [InlineData("", 1, "")]
    public void Values_are_filled_into_texts_from_files(string format, double value, string text) => Assert.Equal(text, MasterTree.Format(format, value));

    [Fact]
    public void A_skill_needs_its_rank_its_forerunner_and_its_base()
    {
        using var server = new QuietServer();
        SampleTables.Make(new(CharacterModelFactory.ConvertedAssetsRoot), 7);
        AssetPaths.Forget();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = 4 });
        // Points are -1 until the server tells them, which differs from having none.
        Assert.Equal((12, -1), (MasterTree.Skills.Count, MasterTree.Points));

        // An arrow leads down to the skill that needs this one.
        const int DOWN = 3;
        // A skill has an arrow only if the one a rank below, in the same column, names it as its
        // first need; otherwise the value is 0.
        Assert.All(MasterTree.Skills, skill => Assert.Equal(MasterTree.Skills.Exists(other => other.FirstNeed == skill.Number && (other.Rank, other.Column) == (skill.Rank + 1, skill.Column)) ? DOWN : 0, skill.Arrow));

        Assert.Equal((true, false, false), (IsUsable(FIRST_RANK), IsUsable(SHIELD), IsUsable(SLASH)));
        // 13 hex is skill 19, the base of SLASH. Learning it is all that SLASH still lacked.
        server.Says("C1 0A F3 11 01 00 00 13 00 01");
        Assert.True(IsUsable(SLASH));
        server.Says($"C1 1C F3 52 01 00 07 00 00 00 00 00 {Word(FIRST_RANK)} 00 00 09 00 00 00 00 00 10 41 00 00 20 41");
        // 00 00 10 41 is the float 9 and 00 00 20 41 is 10. Level 9 in the first rank does not yet
        // open SHIELD; level 10 in the next message does.
        Assert.Equal((7, new MasterProgress(9, 9, 10), false), (MasterTree.Points, MasterTree.Progress(FIRST_RANK), IsUsable(SHIELD)));

        // The list names places: the first skill of each of the first two groups, one that does not exist, and a record that is cut.
        server.Says("C2 00 34 F3 53 00 00 00 04 00 00 00  01 0A 00 00 00 00 20 41 00 00 30 41  25 03 00 00 00 00 10 42 00 00 40 42  FA 01 00 00 00 00 00 00 00 00 00 00  02 01 00 00");
        Assert.Equal((10, 3, true), (MasterTree.Progress(FIRST_RANK).Level, MasterTree.Progress(SLASH).Level, IsUsable(SHIELD)));
        // 00 00 10 42 is the float 36. The bonus belongs to the master skill, and its base, 19,
        // has none.
        Assert.Equal((36, 0, 0), (MasterTree.FlatBonus(SLASH), MasterTree.FlatBonus(FIRST_RANK), MasterTree.FlatBonus(19)));

        Stores.ForgetHero();
        Assert.Equal((-1, 0), (MasterTree.Points, MasterTree.Progress(SLASH).Level));

        static bool IsUsable(int number) => MasterTree.IsUsable(MasterTree.Skills.Find(skill => skill.Number == number));
        static string Word(int number) => $"{number & 255:X2} {number >> 8:X2}";
    }

    [Fact]
    public void The_button_that_raises_a_skill_stays_under_the_finger()
    {
        using var server = new QuietServer();
        SampleTables.Make(new(CharacterModelFactory.ConvertedAssetsRoot), 7);
        AssetPaths.Forget();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = 4 });
        var skill = MasterTree.Skills.Find(static skill => skill.Number == FIRST_RANK);
        server.Game.Do("open master");
        // A group is 210 wide and a column 49; the 25 moves the click into the skill's cell.
        server.Game.Do(FormattableString.Invariant($"click in master {11 + 210 * skill.Group + 49 * skill.Column + 25} 75"));
        server.Game.Frame();
        var before = Button();
        // With level 1 the panel gains the lines on the next level. The button must not move, or
        // repeated taps would miss it.
        server.Says("C1 1C F3 52 01 00 07 00 00 00 00 00 2C 01 00 00 01 00 00 00 00 00 10 41 00 00 20 41");
        server.Game.Frame();
        Assert.True(server.Game.Shows("Siguiente nivel:"));
        Assert.Equal(before, Button());

        Rect Button() => server.Game.Drawn.First(static item => item.Text == "Subir +1").Visible;
    }
}

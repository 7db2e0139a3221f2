/*
 * Asks RulesCommand to explain items given as hexadecimal bytes and looks for pieces of its
 * answer. The constructor writes the item and skill tables into a temporary folder of assets for
 * the command to read, and Dispose deletes that folder.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The game's rules, compiled without the game, over the sample items.</summary>
public sealed class RulesCommandTests : IDisposable
{
    /// <summary>
    /// One item is 12 bytes, 24 digits. The cases show that spaces may stand between bytes or
    /// items, or be left out.
    /// </summary>
    const string SWORD = "03CF1E00000000FFFFFFFFFF", CHAOS = "0F00010000C000FFFFFFFFFF", BLESS = "0D00010000E000FFFFFFFFFF", SOUL = "0E00010000E000FFFFFFFFFF";

    readonly string assets = Directory.CreateTempSubdirectory("orvane").FullName;

    public RulesCommandTests()
    {
        string folder = Path.Combine(assets, "Local", "Eng");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, "item_eng.bmd"), ItemTable.Write());
        File.WriteAllBytes(Path.Combine(folder, "skill_eng.bmd"), SkillTable.Write());
    }

    public void Dispose() => Directory.Delete(assets, recursive: true);

    [Theory]
    [InlineData("item", SWORD, true, "#FFD940 * Espada de la aldea +9\n", "#FFFFFF   Strength requirement: 96\n", "Bought for 1.999.500 zen, sold for 566.500 zen.")]
    [InlineData("item", "03 CF 1E 00 00 00 00 FF FF FF FF FF", true, "#80B3FF   Additional Dmg +12\n")]
    [InlineData("mix", $"{SWORD} {CHAOS} {BLESS} {SOUL}", true, "Chaos Machine (NPC 238): Create +10 item\n  75 % for 2.000.000 zen\n  [x] Equipment item +9 x1\n")]
    [InlineData("mix", CHAOS + BLESS, true, "Chaos Machine (NPC 238): Improper items for combination\n", "[ ]")]
    [InlineData("item", "03CF", false, "24 hexadecimal digits")]
    [InlineData("item", "", false, "24 hexadecimal digits")]
    [InlineData("item", "Z3CF1E00000000FFFFFFFFFF", false, "24 hexadecimal digits")]
    public void Any_items_are_explained(string command, string bytes, bool isKnown, params string[] parts)
    {
        // False still comes with an answer, which must then say how many digits are expected. That
        // holds for too few, for none and for a letter that is no digit.
        Assert.Equal(isKnown, RulesCommand.TryAnswer(command, bytes, assets, paints: false, out string answer));
        Assert.All(parts, part => Assert.Contains(part, answer));
    }
}

/*
 * Checks the decoding of the twelve-byte item record, and small lookups from server class to
 * stage, body and appearance, and from master skill to base skill. StoreItem.Read takes the plain
 * fields from the record, and ItemOptions.Read then takes the ancient, harmony and socket parts
 * from the resulting item.
 */
namespace Orvane.Tests;

public class ItemRecordTests
{
    public ItemRecordTests() => Stores.Reset();

    // Group, number, level, durability, option, excellent bits; ancient set and bonus; harmony type and level, socket bonus; sockets.
    [Theory]
    [InlineData("05 FF 28 C1 06 C8 3A FF FE 07 FF FF", "12 261 15 40 7 1; 2 1; 0 0 58; -1 -2 7 -1 -1", true)]
    [InlineData("05 FF 28 80 00 C0 3A FF FF FF FF FF", "12 261 15 40 3 0; 0 0; 3 10 0; -1 -1 -1 -1 -1", false)]
    [InlineData("07 00 00 3F 0D 00 11 FF FE FF FF FF", "0 7 0 0 0 63; 1 3; 0 0 17; -1 -2 -1 -1 -1", false)]
    // Missing bytes are 0, which is the first seed.
    [InlineData("07 00 00 00 00 F0", "15 7 0 0 0 0; 0 0; 0 0 0; 0 0 0 0 0", false)]
    public void The_twelve_bytes_are_read_bit_by_bit(string record, string expected, bool has380)
    {
        // The leading FF must be skipped by the offset 1; 12 is the slot. In the first row C1
        // holds 0x80 for number + 256, 0x40 for option + 4 and excellent bit 0, so 5 becomes 261
        // and option 3 becomes 7.
        var item = StoreItem.Read(Convert.FromHexString("FF" + record.Replace(" ", "")), 1, 12);
        var opt = ItemOptions.Read(item);
        // Byte 6 has two meanings: 3A is harmony type 3, level 10 without sockets, but socket
        // bonus 58 when a socket byte is other than FF.
        Assert.Equal(expected, $"{item.Group} {item.Number} {item.Level} {item.Durability} {item.OptionLevel} {item.ExcBits}; {opt.AncientSet} {opt.AncientBonus}; {opt.HarmonyType} {opt.HarmonyLevel} {opt.SocketBonus}; {string.Join(' ', Enumerable.Range(0, 5).Select(i => opt.Sockets[i]))}");
        Assert.Equal((12, (int)item.Code, has380), (item.Slot, opt.Type, opt.Has380));
        Assert.Equal((item.ExcBits != 0, opt.AncientSet != 0), (item.Excellent, item.Ancient));
        // Index 3 of the text is the high digit of the second byte. The rows use only FF or 00
        // there, so skill and luck are both set or both clear.
        Assert.Equal((record[3] == 'F', record[3] == 'F'), (item.Skill, item.Luck));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    [InlineData(13, 3)]
    [InlineData(17, 3)]
    [InlineData(25, 3)]
    public void A_class_has_come_so_far(int serverClass, int stage) => Assert.Equal(stage, ItemOptions.StageOf(serverClass));

    [Theory]
    [InlineData(517, 515, 64)]
    [InlineData(64, 64, 64)]
    [InlineData(422, 420, 28)]
    [InlineData(100, 100, 100)]
    public void Master_skills_lead_back_to_their_base(int skill, int next, int root) => Assert.Equal((next, root), (SkillIds.Next(skill), SkillIds.Root(skill)));

    [Fact]
    public void A_set_of_skills_takes_in_their_masters()
    {
        // Sorted before comparing, so the test does not depend on the order of the set.
        Assert.Equal([43, 336, 339, 342], SkillIds.WithMasters([43]).Order());
        Assert.Equal([48, 356, 360, 363], SkillIds.WithMasters([48]).Order());
    }

    [Theory]
    [InlineData(22, 5, true, "206")]
    [InlineData(26, 1, false, "302")]
    [InlineData(-1, 1, false, "302")]
    [InlineData(0, 0, false, "01")]
    [InlineData(25, 6, false, "307")]
    public void Server_classes_have_a_body(int serverClass, int baseClass, bool female, string suffix)
    {
        Assert.Equal((baseClass, female), ((int)CharacterModelFactory.BaseClass(serverClass), CharacterModelFactory.IsFemale(serverClass)));
        // The last two digits of the suffix are the base class + 1, as in 5 and "206". Classes -1
        // and 26 get the same body, "302".
        Assert.Equal(suffix, CharacterModelFactory.BodySuffix(CharacterModelFactory.SkinIndexForServerClass(serverClass)));
    }
}

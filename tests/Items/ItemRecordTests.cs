namespace Orvane.Tests;

public class ItemRecordTests
{
    public ItemRecordTests() => GameStart.Reset();

    [Fact]
    public void The_twelve_bytes_are_read_bit_by_bit()
    {
        var item = GameHud.ParseItem([0, 0x05, 0xFF, 40, 0xC1, 0x06, 0xC8, 0x3A, 255, 254, 7, 255, 255], 1, 12);
        Assert.Equal((12, 12, 261, 15, 40, 7, 1), (item.Slot, item.Group, item.Number, item.Level, item.Durability, item.OptionLevel, item.ExcBits));
        Assert.True(item is { Skill: true, Luck: true, Excellent: true, Ancient: true });

        var opt = ItemOptions.Read(item);
        Assert.Equal((12 * 512 + 261, 2, 1, 0x3A, 0), (opt.Type, opt.AncientSet, opt.AncientBonus, opt.SocketBonus, opt.HarmonyType));
        Assert.Equal([-1, -2, 7, -1, -1], opt.Sockets);
        Assert.True(opt.Has380);
    }

    [Fact]
    public void Without_sockets_the_same_byte_is_the_harmony()
    {
        var opt = ItemOptions.Read(GameHud.ParseStd([0, 0, 0, 0, 0, 0, 0x3A, 255, 255, 255, 255, 255], 0, 0));
        Assert.Equal((3, 10, 0), (opt.HarmonyType, opt.HarmonyLevel, opt.SocketBonus));
    }

    [Theory]
    [InlineData(517, 64)]
    [InlineData(326, 22)]
    [InlineData(22, 22)]
    public void Master_skills_lead_back_to_their_base(int skill, int root) => Assert.Equal(root, SkillIds.Root(skill));

    [Theory]
    [InlineData(22, 5, true, "206")]
    [InlineData(26, 1, false, "302")]
    [InlineData(-1, 1, false, "302")]
    [InlineData(0, 0, false, "01")]
    [InlineData(25, 6, false, "307")]
    public void Server_classes_have_a_body(int serverClass, int baseClass, bool female, string suffix)
    {
        Assert.Equal((baseClass, female), (CharacterModelFactory.BaseClass(serverClass), CharacterModelFactory.IsFemale(serverClass)));
        Assert.Equal(suffix, CharacterModelFactory.BodySuffix(CharacterModelFactory.SkinIndexForServerClass(serverClass)));
    }
}

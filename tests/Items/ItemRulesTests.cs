/*
 * Runs the item rules against a table built in memory: lookups, prices, computed values,
 * descriptions, links, drop and storage bans, and mix recipes. The constructor points the asset
 * root at a temporary directory and fills the table with blank records. A test calls Add for each
 * record it needs and then Save, which writes the table and drops what was cached; without Save
 * the table does not exist on disk. Dispose ends the game and deletes the directory.
 */
using System.Buffers.Binary;
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Rules over an item table of the test's own.</summary>
public sealed class ItemRulesTests : IDisposable
{
    readonly RunningGame game = new();
    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;
    /// <summary>
    /// Sixteen groups of 512 items, 88 bytes each.
    /// </summary>
    readonly byte[] table = new byte[16 * 512 * 88];

    public ItemRulesTests()
    {
        // Set before the reset, so that the configuration is read again with this root.
        Preferences.Set("zk.assets", root);
        ClientConfig.Reset();
        Directory.CreateDirectory(Path.Combine(root, "Local", "Eng"));
        // XOR with zero leaves the key itself, so each untouched record decodes to zeros. The key
        // starts anew at every record: 88 is not a multiple of 3, and running on would shift it.
        for (int i = 0; i < table.Length; i++)
            table[i] = OperatorSettings.Xor3[i % 88 % 3];
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>
    /// Splits the type into group and number: 7168 is 14/0. Raw is not built from the other
    /// arguments; by default it has zeros and five FF bytes, meaning no sockets. A test of ancient,
    /// harmony or 380 options must pass its own raw bytes.
    /// </summary>
    static GameHud.StoreItem Item(int type, int level = 0, int durability = 0, int exc = 0, int option = 0, bool luck = false, byte[]? raw = null, byte slot = 0) => new()
    {
        Slot = slot, Group = type / 512, Number = type % 512, Level = level, Durability = durability, ExcBits = exc, Excellent = exc != 0, OptionLevel = option, Luck = luck,
        Raw = raw ?? [0, 0, 0, 0, 0, 0, 0, 255, 255, 255, 255, 255],
    };

    /// <summary>Fields are offset, width and value.</summary>
    void Add(int type, string name, params ReadOnlySpan<(int At, int Width, int Value)> fields)
    {
        // Starts from zeros, so a second Add for the same type replaces the whole record. The name
        // goes in first, and fields written later win where they overlap it.
        var record = new byte[88];
        Encoding.Latin1.GetBytes(name, record);
        foreach (var (at, width, value) in fields)
        {
            if (width == 1)
                record[at] = (byte)value;
            else if (width == 2)
                BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(at), (ushort)value);
            else
                BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(at), value);
        }
        // The index i restarts at each record, matching the key order used for the blank ones.
        for (int i = 0; i < record.Length; i++)
            table[type * 88 + i] = (byte)(record[i] ^ OperatorSettings.Xor3[i % 3]);
    }

    void Save()
    {
        // The write comes before the two resets, so that the next lookup finds the new file
        // instead of a remembered path or table.
        File.WriteAllBytes(Path.Combine(root, "Local", "Eng", "item_eng.bmd"), table);
        AssetPaths.Forget();
        RynGameData.Reset();
    }

    [Fact]
    public void Names_and_sizes_come_from_the_table_and_a_missing_one_is_told_once()
    {
        Assert.Equal("Item 0/5", RynGameData.ItemName(0, 5));
        Assert.Equal((1, 1), RynGameData.ItemSize(0, 5));
        // Two lookups have failed by now, but only one line is logged.
        Assert.Single(game.Lines, line => line.StartsWith("[Data] Falta", StringComparison.Ordinal));

        Add(5, new string('ñ', 30), (30, 1, 1), (38, 1, 0), (39, 1, 9));
        Save();
        Assert.Equal(new string('ñ', 30), RynGameData.ItemName(0, 5));
        // The stored 0 by 9 becomes 1 by 4 here, while Attr still shows the 9.
        Assert.Equal((1, 4), RynGameData.ItemSize(0, 5));
        Assert.Equal(9, RynGameData.Attr(0, 5).Height);
        Assert.Equal("Skill 7", RynGameData.SkillName(7));
    }

    [Fact]
    public void Prices_follow_level_wear_and_count()
    {
        const int sword = 30, gift = 31, apple = 7168;
        Add(sword, "sword", (32, 2, 20), (49, 1, 20));
        Add(gift, "gift", (68, 4, 1550));
        Add(apple, "apple", (66, 1, 5));
        Save();

        (long Expected, long Found)[] cases =
        [
            (2400, ItemPrice.Buy(Item(sword, durability: 20))),
            (570, ItemPrice.Sell(Item(sword, durability: 10))),
            (1500, ItemPrice.Buy(Item(gift))),
            (510, ItemPrice.Sell(Item(gift))),
            (630, ItemPrice.Buy(Item(apple, durability: 3))),
            (210, ItemPrice.Sell(Item(apple, durability: 3))),
            (9_000_000, ItemPrice.Buy(Item(7181))),
            (ItemPrice.Buy(Item(sword)), ItemPrice.Buy(Item(sword, option: 5))),
        ];
        // The gift's stored 1550 buys at 1500 and sells for a third, 516, rounded down to 510. The
        // last row compares two results: an option of 5 must not change the price.
        Assert.All(cases, row => Assert.Equal(row.Expected, row.Found));
        Assert.Equal(20 + 4 + 10 + 3 + 4 + 5 + 6 + 7 + 8, ItemPrice.MaxDurability(Item(sword, level: 15), RynGameData.Attr(0, sword), sword));
    }

    [Fact]
    public void Values_grow_with_level_and_marks()
    {
        var sword = new ItemOptions.Attr { Valid = true, DamageMin = 10, DamageMax = 20, Level = 20, ReqStr = 40, ReqLevel = 30 };
        var plain = ItemOptions.Compute(new() { Type = 30, Level = 10 }, sword);
        // Level 10 adds 31 damage. Strength is 40 * (20 + 3 * 10) * 3 / 100 + 20 = 80, and the
        // level requirement stays at 30.
        Assert.Equal((41, 51, 30, 80), (plain.DamageMin, plain.DamageMax, plain.ReqLevel, plain.ReqStr));
        var marked = ItemOptions.Compute(new() { Type = 30, Exc = 1, OptionLevel = 2 }, sword);
        // Excellence adds 10 * 25 / 20 + 5 = 17 damage, 20 to the level requirement and 25 to the
        // item level used for strength. Each option step adds 5 strength: 54 + 20 + 10 = 84.
        Assert.Equal((10 + 17, 50, 40 * 45 * 3 / 100 + 20 + 10), (marked.DamageMin, marked.ReqLevel, marked.ReqStr));

        // Some types have rules of their own: 6661 raises the charisma requirement from 10 to 335,
        // a staff halves its magic power, and 6686 has 15 defense even with empty attributes.
        Assert.Equal(335, ItemOptions.Compute(new() { Type = 6661 }, new() { ReqCha = 10 }).ReqCha);
        Assert.Equal(5, ItemOptions.Compute(new() { Type = 2560 }, new() { MagicPower = 10 }).MagicPower);
        Assert.Equal(15, ItemOptions.Compute(new() { Type = 6686 }, default).Defense);
        Assert.True(ItemLevelBonus.Damage(0, 10, out int bonus) && bonus == 31);
        Assert.False(ItemLevelBonus.Defense(3584 + 15, 5, out _));
        Assert.Equal([1, 2, 3, 3, 3, 3], ((int[])[0, 2, 3, 13, 17, 25]).Select(ItemOptions.StageOf));
    }

    [Fact]
    public void The_description_has_a_section_for_each_kind_of_option()
    {
        Add(30, "Sable", (40, 2, 10), (42, 2, 20), (32, 2, 20), (49, 1, 20));
        Save();
        // Raw byte 4 is ancient set 1, the 8 in byte 5 marks the 380 option, and 0x23 is harmony
        // option 2 at level 3.
        var item = Item(30, level: 3, durability: 0, exc: 1, option: 1, luck: true, raw: [0, 0, 0, 0, 1, 8, 0x23, 255, 255, 255, 255, 255]);
        // Item leaves this flag unset whatever the raw bytes say, and the title needs it for
        // "Ancient".
        item.Ancient = true;
        var lines = ItemOptions.Build(item, storage: 0, npcShopOpen: true);

        Assert.StartsWith("Selling price: ", lines[0].Text);
        Assert.Equal("Excellent Ancient Sable +3", lines[2].Text);
        Assert.Contains(lines, line => line.Text.StartsWith("Durability: [0/", StringComparison.Ordinal) && line.Color == new Color(1, 0.25f, 0.2f));
        Assert.Contains("Additional Dmg +4", lines.Select(line => line.Text));
        Assert.Contains("Maximum attack power increase (refine level 3)", lines.Select(line => line.Text));
        Assert.Contains("Additional Damage +200", lines.Select(line => line.Text));
        // Sections are parted by one blank line, even when a section between two others is absent.
        Assert.DoesNotContain(lines.Zip(lines.Skip(1)), pair => pair.First.Text.Length == 0 && pair.Second.Text.Length == 0);
        Assert.Equal("Absolute Staff of Archangel", ItemOptions.Build(Item(6675), 1, false)[0].Text);
        Assert.Equal("Lightning seed option 27 (sphere level 2)", ItemOptions.SocketText(127));
    }

    [Fact]
    public void Links_are_read_in_both_forms_and_refused_when_damaged()
    {
        (string Hex, bool IsItem, int Group, int Number, int Level)[] cases =
        [
            ("C105031400", true, 12, 261, 3),
            ("C205031400", false, 0, 0, 0),
            ("0105031400FF", false, 0, 0, 0),
            ("051800000010000FFFFFFFFF", true, 1, 5, 3),
            ("00050010", false, 0, 0, 0),
        ];
        foreach (var (hex, isItem, group, number, level) in cases)
        {
            // The single & runs both calls, so raw and item are assigned even when the first one
            // fails, and the next line can compare the item's zeros.
            bool found = ItemOptions.TryParseHex(hex, out byte[] raw) & ItemOptions.TryParseLinkPayload(raw, out var item);
            Assert.Equal((isItem, group, number, level), (found, item.Group, item.Number, item.Level));
        }
        // Brackets inside a name become round ones, so the link keeps one pair of its own.
        Add(30, "El [Gran] Sable");
        Save();
        Assert.Equal("[El (Gran) Sable +3]", ItemOptions.LinkVisible(Item(30, level: 3)));
    }

    [Fact]
    public void Valuable_things_are_not_dropped()
    {
        (GameHud.StoreItem Item, string Reason)[] cases =
        [
            (Item(30), ""),
            (Item(30, level: 7), "You are not allowed to drop this expensive item."),
            (Item(30, exc: 1, raw: [0, 0, 0, 0, 0, 0, 0x11, 255, 255, 255, 255, 255]), "Reinforced item can't be dropped."),
            (Item(6720, exc: 1), ""),
            (Item(6753), "This item cannot be dropped."),
        ];
        // The harmony byte 0x11 is judged before excellence: that item is excellent too, yet gets
        // the "Reinforced" reason. Type 6720 may be dropped although it is excellent.
        Assert.All(cases, row => Assert.Equal(row.Reason, ItemOptions.DropBlockReason(row.Item)));
        Assert.Equal("", ItemOptions.StoreBanReason(Item(7189, level: 3)));
        // The ban depends on the level: the same type is allowed at 3 and refused at 1.
        Assert.NotEqual("", ItemOptions.StoreBanReason(Item(7189, level: 1)));
    }

    [Fact]
    public void A_mix_box_knows_its_recipe_and_what_is_missing()
    {
        Add(30, "Sable", (32, 2, 20), (66, 1, 0));
        Save();
        Assert.Equal((109, 53), (MixRecipes.Bmd.Length, MixRecipes.Srv.Length));

        // A sword at +9 with one each of the three other ingredients, exactly what the +10 recipe
        // asks for.
        List<GameHud.StoreItem> box = [Item(30, level: 9, luck: true), Item(6159), Item(7181), Item(7182)];
        var result = MixRecipes.Evaluate(box);
        Assert.Equal(("Create +10 item", 85, 2_000_000L), (result.NameLine1, result.BmdRate, result.BmdZen));
        // The result carries two recipes side by side. The one from Bmd promises 85 percent, the
        // Srv one 75, and Rate follows the latter.
        Assert.Equal(("+10 Item Combination", 75, 2_000_000L), (result.Server?.Name, result.Rate, result.Zen));
        Assert.All(result.Sources, source => Assert.Equal(MixRecipes.SourceState.Yes, source.State));

        box.Add(Item(MixRecipes.QEL_LUCKY_CHARM));
        // One charm lifts the rate from 75 to 78.
        Assert.Equal((78, true), (MixRecipes.Evaluate(box).Rate, MixRecipes.Evaluate(box).CharmApplied));
        for (int i = 0; i < 5; i++)
            box.Add(Item(MixRecipes.QEL_JEWEL_OF_LUCK));
        // Five jewels are in the box but only four count, at 2.5 each.
        Assert.Equal((4, 10f), (MixRecipes.Evaluate(box).LuckJewels, MixRecipes.Evaluate(box).LuckBonus));

        var half = MixRecipes.Evaluate([Item(30, level: 9)]);
        Assert.Equal((false, "Improper items for combination"), (half.Ready, half.NameLine1));
        Assert.Equal("Equipment item +9 x1", half.Sources[0].Text);
        // With the sword alone the nearest recipe is still listed, so the three missing sources
        // can be shown.
        Assert.Equal([MixRecipes.SourceState.Yes, MixRecipes.SourceState.No, MixRecipes.SourceState.No, MixRecipes.SourceState.No], half.Sources.Select(source => source.State));

        var empty = MixRecipes.Evaluate([]);
        Assert.True(empty is { Empty: true, Similar: null, ServerError: "" });
    }
}

/*
 * Checks which items may be dropped or stored, and how an item link is turned into the classic
 * twelve-byte record and shown as text. The rules are asked through ItemOptions with items made by
 * OwnTables; only the link text needs a saved table, for the item's name.
 */
using static Orvane.Tests.OwnTables;

namespace Orvane.Tests;

public sealed class ItemTradeTests : IDisposable
{
    readonly OwnTables tables = new();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Some_things_are_neither_dropped_nor_stored()
    {
        const string refined = "Reinforced item can't be dropped.", dear = "You are not allowed to drop this expensive item.", banned = "This item cannot be dropped.";
        (StoreItem Item, string Reason)[] drops =
        [
            (Item(30, level: 6), ""), (Item(30, level: 7), dear), (Item(30, exc: 1, harmony: 0x11), refined), (Item(30, ancient: 1), dear), (Item(19), dear),
            (Item(6720, exc: 1), ""), (Item(6676), dear), (Item(6676, level: 1), ""), (Item(6753), banned), (Item(6753, exc: 1), dear), (Item(7289), dear),
        ];
        // The reasons have an order: harmony comes before excellence, and excellence before the
        // fixed ban, so 6753 changes its reason once it is excellent. Type 6676 is dear at level 0
        // only.
        Assert.All(drops, row => Assert.Equal(row.Reason, ItemOptions.DropBlockReason(row.Item)));

        (StoreItem Item, bool IsStored)[] stored =
        [
            (Item(30), true), (Item(6675), false), (Item(7189), true), (Item(7189, level: 1), false), (Item(7189, level: 3), true), (Item(7179, level: 13), false),
            (Item(6676), true), (Item(6676, level: 1), false), (Item(6726, durability: 1), false), (Item(6726, durability: 2), true), (Item(7324), false),
        ];
        // For 6676 storage is the reverse of dropping: level 0 may be stored, level 1 may not.
        // Type 6726 turns on its durability, where 1 is refused and 2 accepted.
        Assert.All(stored, row => Assert.Equal(row.IsStored ? "" : "Estos ítems no se pueden guardar en el baúl.", ItemOptions.StoreBanReason(row.Item)));
    }

    // The classic record that a link stands for; empty when it is refused.
    [Theory]
    [InlineData("C105031400", "05 18 14 80 00 C0 00 FF FF FF FF FF")]
    [InlineData("c1050a14FF 67 3F 21 3A 31 07", "05 D7 14 FF 09 C8 03 07 FF FF FF FF")]
    [InlineData("C2 05 03 14 00", "")]
    [InlineData("00 05 03 14 46", "05 9C 14 00 00 08 00 FF FF FF FF FF")]
    [InlineData("00 05 03 14 39 07 3f 21 3A", "05 1B 14 7F 09 00 3A FF FF FF FF FF")]
    // Wings say which option they have, unless excellent options need the place.
    [InlineData("C0 05 03 14 01 21", "05 19 14 20 00 C0 00 FF FF FF FF FF")]
    [InlineData("C0 05 03 14 09 21 10", "05 19 14 10 00 C0 00 FF FF FF FF FF")]
    [InlineData("00 05 03 14 80 35 01 02 FE FF 05", "05 18 14 00 00 00 03 01 02 FE FF 05")]
    [InlineData("00 05 03 14 80 30", "05 18 14 00 00 00 03 FF FF FF FF FF")]
    // The classic form itself.
    [InlineData("05 18 00 00 00 10 00 FF FF FF FF FF", "05 18 00 00 00 10 00 FF FF FF FF FF")]
    [InlineData("01 05 03 14 00 FF", "")]
    [InlineData("00 05 00 10", "")]
    [InlineData("00 05 03 14 0", "")]
    [InlineData("00 05 03 14 0G", "")]
    [InlineData("00 05 03 14 80 3A 01 02 03 04 05 06 07 08 09 0A", "")]
    public void Links_are_read_in_both_forms_and_refused_when_damaged(string hex, string record)
    {
        // In the short form C1 05 03 14 means group 12, number 256 + 5, level 3, durability 20.
        // The next byte says what follows: 01 option, 08 excellent, 10 ancient, 20 harmony, 80
        // sockets; 02, 04 and 40 are bare flags for luck, skill and the 380 option. In the socket
        // byte 35, 3 is the bonus and 5 the count, so 3A claims ten and is refused. The single &
        // makes both calls run, which leaves raw and item assigned.
        bool isItem = ItemOptions.TryParseHex(hex.Replace(" ", ""), out byte[] raw) & ItemOptions.TryParseLinkPayload(raw, out var item);
        // A refused link must leave Raw null or empty, which compares equal to the empty record.
        Assert.Equal((record.Length > 0, record.Replace(" ", "")), (isItem, Convert.ToHexString(item.Raw ?? [])));
    }

    [Fact]
    public void A_link_has_one_pair_of_brackets()
    {
        tables.Add(30, "El [Gran]\tSable");
        tables.Save();
        // The tab turns into a space and the inner brackets into round ones; the level is added
        // only above 0.
        Assert.Equal("[El (Gran) Sable +3]", ItemOptions.LinkVisible(Item(30, level: 3)));
        Assert.Equal("[El (Gran) Sable]", ItemOptions.LinkVisible(Item(30)));
    }
}
